/*
 * Pins down the dialect of JSON that the game reads and writes, above all where it departs from
 * the standard. Texts are read in two ways, as a tree of nodes and into a Record, and some are
 * written again. The tests cover what gives null, what is tolerated, what throws, and that neither
 * odd brackets nor the system language upset the reader.
 */
using System.Globalization;
using GameFrame.Tools;

namespace Varnlake.Tests.Core;

public class JsonDialectTests
{
    class Record
    {
        public string? name;
        public bool flag;
        public long n;
        public int[]? b;
        public List<Record>? list;
        public Dictionary<int, string?>? map;
        public double part = 0.25;
    }

    /// <summary>
    /// Both ways of reading answer with null instead of an exception. The bare 5 is refused
    /// although the standard allows it, and so is a tab after the colon, where a space is accepted.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("   ")]
    [InlineData("5")]
    [InlineData("{\"flag\":yes}")]
    [InlineData("{\"name\":\t\"x\"}")]
    [InlineData("{\"name\":")]
    public void Texts_that_do_not_read_give_nothing(string text)
    {
        Assert.Null(Json.ToObject(text));
        Assert.Null(Json.ToObject<Record>(text));
    }

    /// <summary>
    /// Capitals do not matter, but a space after the word or a missing letter makes it false
    /// without an error. A comma at the very start loses the flag, while a doubled one in the
    /// middle or one at the end does not.
    /// </summary>
    [Theory]
    [InlineData("{\"flag\":TRUE}", true)]
    [InlineData("{\"flag\":true }", false)]
    [InlineData("{\"flag\":fals}", false)]
    [InlineData("{,\"flag\":true,}", false)]
    [InlineData("{\"n\":1,,\"flag\":true,}", true)]
    public void Words(string text, bool expected) => Assert.Equal(expected, Json.ToObject<Record>(text)!.flag);

    [Fact]
    public void Odd_texts_keep_their_meaning()
    {
        var tree = Json.ToObject("{\"a\":1,\"b\":[1,null,2],\"c\":null}")!;
        Assert.Equal(["a", "b", "c"], tree.GetKeys()!);
        // A null in a list is dropped, so three entries become two; a null under a key keeps its
        // key.
        Assert.Equal([1, 2], tree["b"]!.GetList()!.Select(node => node.ToInt()));
        Assert.Null(tree["c"]);
        Assert.Equal("{\"a\":1,\"b\":[1,2],\"c\":null}", Json.ToJson(tree));

        Assert.Equal("x y", Json.ToObject<Record>("{\"name\" : \"x y\"}")!.name);
        // The line break inside the string vanishes together with the space after it, while the
        // space in "x y" above stays.
        Assert.Equal("onetwo", Json.ToObject<Record>("{\"name\":\"one\r\n two\"}")!.name);
        Assert.Equal(0, Json.ToObject("[]")!.Count);
        Assert.Empty(Json.ToObject("{}")!.GetKeys()!);

        // Numbers pass through a double: the last digits go, but it is no error.
        Assert.Equal(12345678901234568, Json.ToObject<Record>("{\"n\":12345678901234567}")!.n);
        Assert.Throws<FormatException>(() => Json.ToObject<Record>("{\"n\":1.5}"));
    }

    [Fact]
    public async Task Whatever_the_brackets_are_the_reader_ends()
    {
        // Two beginnings, lengthened six times by one of five characters, make 2 * 5^6 = 31250
        // texts.
        IEnumerable<string> texts = ["{\"a\":", "["];
        for (var length = 0; length < 6; length++) texts = [.. texts.SelectMany(text => "{}[],".Select(next => text + next))];
        // What is read does not matter here. The reader runs as a task so that an endless loop
        // fails the test after 30 seconds.
        await Task.Run(() =>
        {
            foreach (var text in texts) Json.ToObject(text);
        }).WaitAsync(TimeSpan.FromSeconds(30));
    }

    [Fact]
    public void Records_come_back_whatever_the_system_language()
    {
        // The name holds characters that structure a text, which must count as plain ones inside a
        // string.
        var record = new Record
        {
            name = "a:b, {c}",
            b = [3, 4],
            list = [new Record { flag = true, n = -5, part = 1.5 }],
            map = new() { [7] = "seven", [8] = null },
        };
        var before = CultureInfo.CurrentCulture;
        try
        {
            foreach (var culture in new[] { "en-US", "de-DE", "fr-FR", "ar-SA" })
            {
                CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(culture);
                var text = Json.ToJson(record);
                // Number keys are written without quotes, the entry 8 with its null is left out,
                // and a comma stays before the bracket. The reader below has to accept all this.
                // The point in 0.25 shows that the culture, with its decimal comma in German, has
                // no say.
                Assert.Contains("\"map\":{7:\"seven\",},\"part\":0.25}", text);
                var back = Json.ToObject<Record>(text)!;
                Assert.Equal((record.name, 1.5, -5), (back.name, back.list![0].part, back.list[0].n));
                Assert.Equal("seven", back.map![7]);
            }
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }
}
