using System.Text.Json;

namespace Awning.Tests;

public class JsonTextTests
{
    enum Grade { Easy, Hard }

    class Row
    {
        public int id = 7;
        public string? name;
        public long time;
        public float part = 0.1f;
        public Grade grade = Grade.Hard;
        public DateTime day = new(2000, 1, 2, 3, 4, 5);
        public List<int> list = [];
        public Dictionary<int, int> counts = [];
        public int Doubled => id * 2;
    }

    [Fact]
    public void Fields_are_written_in_order_and_read_back()
    {
        var row = new Row
        {
            name = "a \"b\"\n中",
            time = 12345678901234567,
            list = [1, 2],
            counts = { [3] = 4 },
            part = float.NaN,
        };
        var text = JsonText.Write(row);
        Assert.StartsWith("{\"id\":7,\"name\":\"a ", text);
        Assert.EndsWith("\"grade\":1,\"day\":\"01/02/2000 03:04:05\",\"list\":[1,2],\"counts\":{\"3\":4}}", text);

        var back = JsonText.ReadObject<Row>(text)!;
        Assert.Equal((row.name, row.time, row.part, row.day), (back.name, back.time, back.part, back.day));
        Assert.Equal(4, back.counts[3]);
    }

    [Theory]
    [InlineData("\uFEFF// level 3\n{\"id\":3.0} trailing }", 3)]
    [InlineData("{\"id\":3.9,\"unknown\":[1]}", 3)]
    [InlineData("{\"ID\":5}", 7)]
    [InlineData("{}", 7)]
    public void Reading_is_forgiving_about_what_stands_around(string text, int id) =>
        Assert.Equal(id, JsonText.ReadObject<Row>(text)!.id);

    [Fact]
    public void A_list_starts_at_its_own_bracket() =>
        Assert.Equal([1, 2], JsonText.ReadList<List<int>>("rows {} [1,2.0] ]"));

    [Theory]
    [InlineData("")]
    [InlineData("{\"id\":3")]
    [InlineData("{\"id\":\"x\"}")]
    [InlineData("{\"id\":null}")]
    [InlineData("{\"id\":3000000000}")]
    [InlineData("{\"day\":\"tomorrow\"}")]
    public void Bad_text_is_always_the_same_error(string text) =>
        Assert.Throws<JsonException>(() => JsonText.ReadObject<Row>(text));
}
