/*
 * Tests the random helpers by drawing often enough that a wrong range or weight would show, and
 * the two-key dictionary by reading a missing key.
 */
namespace Varnlake.Tests.Core;

public sealed class RandomTests
{
    [Fact]
    public void Both_bounds_are_drawn_and_nothing_beyond()
    {
        // With 500 draws from three values, the chance of missing one is negligible.
        var drawn = Enumerable.Range(0, 500).Select(_ => RandomHelper.Random(3, 5)).ToHashSet();
        Assert.Equal([3, 4, 5], drawn.Order());
        // Adding 1 to this upper bound, to include it, would overflow an int.
        Assert.Equal(int.MaxValue, RandomHelper.Random(int.MaxValue, int.MaxValue));
        Assert.DoesNotContain(Enumerable.Range(0, 500), _ => RandomHelper.RandomPercent(0) || !RandomHelper.RandomPercent(100));
    }

    [Fact]
    public void Several_draws_never_repeat()
    {
        // Here the upper bound is left out, unlike in Random: 5 to 8 offers three values, so
        // asking for four gives null and a log line.
        Assert.Equal([5, 6, 7], RandomHelper.Randoms(3, 5, 8)!.Order());
        using var lines = new Lines();
        Assert.Null(RandomHelper.Randoms(4, 5, 8));
        Assert.True(lines.Have("随机次数[4]大于区间值[3]"));

        List<int> list = [1, 2, 3, 4];
        // Asking for 10 of 4 gives all four, and the source list keeps its order.
        Assert.Equal([1, 2, 3, 4], RandomHelper.RandomGetNum(list, 10, true).Order());
        Assert.Equal([1, 2, 3, 4], list);
        RandomHelper.Shuffle(list);
        Assert.Equal([1, 2, 3, 4], list.Order());
    }

    [Fact]
    public void Weight_makes_likelier_but_never_certain()
    {
        List<RandomObject> list = [new() { Weight = 0 }, new() { Weight = 0 }, new() { Weight = 10 }];
        var counts = list.ToDictionary(item => item, _ => 0);
        for (var i = 0; i < 2000; i++) counts[RandomHelper.GetRandomWeight(list, 1)![0]]++;
        // Items of weight 0 must still turn up now and then.
        Assert.True(counts[list[0]] > 0 && counts[list[1]] > 0);
        Assert.True(counts[list[2]] > counts[list[0]] + counts[list[1]]);
        Assert.Same(list, RandomHelper.GetRandomWeight(list, 3));
        Assert.Null(RandomHelper.GetRandomWeight(list, 4));
    }

    [Fact]
    public void Reading_a_new_first_key_adds_its_inner_map()
    {
        var map = new MultiKeyDictionary<string, int, string>();
        // Asking with ContainsKey adds nothing; only the indexer does.
        Assert.False(map.ContainsKey("a", 1));
        Assert.Empty(map);
        map["a"][1] = "x";
        Assert.True(map.ContainsKey("a", 1));
    }
}
