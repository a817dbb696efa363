/*
 * Runs LevelChecks on a tiny set of tables in which one level can be varied. Check writes the
 * levels, one layout of six racks, one push rate and six goods, and the findings gather in the
 * inherited Problems. Sound_levels_pass shows that the unvaried set has none, so a problem in
 * Refuses comes from the columns that its row replaces.
 */
namespace Varnlake.Content.Tests;

/// <summary>Eleven levels that are sound, and one column of the third that is not.</summary>
public class LevelCheckTests : TinyContent
{
    const string Third =
        "{ \"id\": 3, \"duration\": 60, \"buildID\": 1, \"pop\": 1, \"type\": 4, \"itemCount\": 8, \"easy\": 1 }";

    void Check(string third)
    {
        // Third may hold a single digit 3, its id: a column of 30 would change along with the id
        // in the other levels.
        var levels = Enumerable.Range(1, 11).Select(id => id == 3 ? third : Third.Replace("3", $"{id}")).ToList();
        // Level 1 brings four goods of size 1 and one of size 2, so they are known by level 3. The
        // good 'long' is in the table, but none of the sound levels brings it.
        levels[0] = levels[0].Replace("}", ", \"unlockItems\": [\"a\", \"b\", \"c\", \"d\", \"wide\"] }");
        var racks = string.Join(", ", Enumerable.Range(0, 6).Select(i => $"{{ \"datas\": [0, {i}, 0] }}"));
        Write("tables/LvAConfig.json", $"[{string.Join(", ", levels)}]");
        Write("tables/SceneMapConfig.json", $"[{{ \"id\": 1, \"Size\": [3, 3], \"Info\": [{racks}] }}]");
        Write("tables/PushRateConfig.json", "[{ \"id\": 1, \"percentage\": [0, 0] }]");
        // The length of the name sets the size: 'a' gives 1 / 4 + 1 = 1, 'wide' and 'long' give 4
        // / 4 + 1 = 2.
        var goods = "a b c d wide long".Split(' ').Select((name, i) =>
            $"{{ \"id\": {i}, \"name\": \"{name}\", \"size\": {name.Length / 4 + 1} }}");
        Write("tables/PrefabSizeConfig.json", $"[{string.Join(", ", goods)}]");
        // The base constructor wrote this table for a type declared among the tests, while this
        // package is given the assembly of GameComponents.
        File.Delete(Path.Combine(Data, "tables/FruitConfig.json"));
        new LevelChecks(new Package([], [], Data, typeof(GameComponents).Assembly, Problems), Problems).Run();
    }

    [Fact]
    public void Sound_levels_pass()
    {
        Check(Third);
        Assert.Empty(Problems.All);
    }

    [Theory]
    [InlineData("\"id\": 3", "\"id\": 12", "level 3 is missing")]
    [InlineData("\"buildID\": 1", "\"buildID\": 2", "the layout 2")]
    [InlineData("\"pop\": 1", "\"pop\": 2", "the pop 2")]
    [InlineData("\"duration\": 60", "\"duration\": 0", "no time")]
    [InlineData("\"duration\": 60", "\"duration\": 20", "20 seconds for 8 sets")]
    [InlineData("\"type\": 4", "\"type\": 4, \"scene\": 1", "the fridge")]
    [InlineData("\"type\": 4", "\"type\": 5", "needs 5 kinds of size 1, players know 4")]
    [InlineData("\"itemCount\": 8", "\"itemCount\": 9", "more sets than its kinds and racks allow")]
    [InlineData("\"itemCount\": 8, \"easy\": 1", "\"itemCount\": 6", "without a free place")]
    [InlineData("\"type\": 4", "\"type\": 4, \"sizeList\": [3, 1, 0]", "needs 7 sets for its kinds")]
    [InlineData("\"itemCount\": 8", "\"itemCount\": 7, \"sizeList\": [3, 1, 0]", "no rack for two goods of two places")]
    [InlineData("\"easy\": 1", "\"easy\": 1, \"blindCount\": 5", "exactly when it has surprise boxes")]
    [InlineData("\"easy\": 1", "\"easy\": 1, \"stepCount\": 9", "needs both stepCount and stepInfo")]
    [InlineData("\"easy\": 1", "\"easy\": 1, \"stepCount\": 9, \"stepInfo\": [{ \"datas\": [9, 1, 1] }]", "of the good 9")]
    [InlineData("\"easy\": 1", "\"easy\": 1, \"stepCount\": 9, \"stepInfo\": [{ \"datas\": [1] }]", "a stepInfo that is too short")]
    [InlineData("\"easy\": 1", "\"easy\": 1, \"stepCount\": 3, \"stepInfo\": [{ \"datas\": [1, 4, 4] }]", "more sets than its 3 moves")]
    [InlineData("\"easy\": 1", "\"easy\": 1, \"unlockItems\": [\"a\"]", "brings 'a'")]
    [InlineData("\"easy\": 1", "\"easy\": 1, \"unlockItems\": [\"long\"]", "no place for it")]
    public void Refuses(string column, string wrong, string expected)
    {
        // The column must match Third to the letter, or nothing is replaced and the row fails for
        // want of a problem.
        Check(Third.Replace(column, wrong));
        Assert.Contains(
            Problems.All, problem => problem.StartsWith("content/tables/LvAConfig.json: ") && problem.Contains(expected));
    }
}
