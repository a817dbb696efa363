using Varnlake.Tests.Core;

namespace Varnlake.Tests.GameData;

public sealed class DataHelpToolTests : GameTest
{
    [Fact]
    public void Lists_are_mixed_as_much_as_asked_for()
    {
        List<int> numbers = [.. Enumerable.Range(0, 100)];
        int Moved(List<int> mixed)
        {
            Assert.Equal(numbers, mixed.Order());
            return mixed.Where((number, i) => number != i).Count();
        }
        Assert.Equal(0, Moved(DataHelpTool.RangeList(numbers, 0)));
        Assert.InRange(Moved(DataHelpTool.RangeList(numbers, 2)), 1, 20);
        Assert.InRange(Moved(DataHelpTool.RangeList(numbers, 20)), 50, 100);
        Assert.InRange(Moved(DataHelpTool.RangeList(numbers)), 80, 100);
        Assert.Equal((3, 99), (DataHelpTool.Range(3, 3), DataHelpTool.ReverseList(numbers)[0]));
        Assert.Empty(DataHelpTool.RangeList(new List<int>()));
    }

    [Fact]
    public void Goods_of_a_name_come_together()
    {
        List<Image> goods = [.. "b a b c".Split(' ').Select(name => new RectNode(name).Add(new Image()))];
        Assert.Equal(["b", "b", "a", "c"], DataHelpTool.GetSortList(goods).Select(good => good.Node.Name));
        Assert.Equal([goods[0], goods[2]], DataHelpTool.GetSortDic(goods)["b"]);
        Assert.Equal("<color=#FF0080FF>x</color>", DataHelpTool.AddColor("x", 1, 0, .5f, 1));
    }

    sealed class Wanted : BaseConfig { public int price = 1; public string word = "own"; }
    sealed class Given : BaseConfig { public int cost = 5; public string note = "7"; public int price = 3; }

    /// <summary>Tables that were not read by names go over by place.</summary>
    [Theory]
    [InlineData(true, 3, "own")]
    [InlineData(false, 5, "7")]
    public void Rows_become_rows_of_another_table(bool byName, int price, string word)
    {
        ConfigRead.IsUserJsonUtility = byName;
        var rows = new Dictionary<int, Wanted> { [9] = new() };
        DataHelpTool.ReplaceConfig(rows, new Dictionary<int, Given> { [1] = new() });
        Assert.Equal((1, price, word), (rows.Keys.Single(), rows[1].price, rows[1].word));
    }
}
