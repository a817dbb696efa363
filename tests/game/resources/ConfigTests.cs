/*
 * Reads configuration tables through ConfigRead and its relatives and checks what becomes of good,
 * doubled, broken and missing ones. Ship packs texts under table names and hands them to the
 * static ConfigRead.configRes, from which the readers take a table by the name of its row type or
 * by a given name. The nested classes are the row types, and UniqueID supplies the key under which
 * a row is stored.
 */
using System.Text.Json;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Resources;

public sealed class ConfigTests : GameTest
{
    public sealed class FruitConfig : BaseConfig
    {
        public int id;
        public string name = "";
        public override object UniqueID => id;
    }

    public sealed class WordConfig : BaseConfig
    {
        public string id = "";
        public override object UniqueID => id;
    }

    public sealed class SetConfig { public int PigMax; }

    void Ship(params (string Name, string Text)[] tables) =>
        ConfigRead.configRes = OpenTables(tables.Select(table => Package.Text(table.Name, table.Text)));

    [Fact]
    public void The_first_row_of_a_key_counts()
    {
        // The fruit table starts with a byte order mark and a comment line and wraps its rows in
        // "Datas", while the word table is a bare array; both must be read. Row 2 has no name and
        // keeps the field's initial empty string.
        Ship(
            ("FruitConfig", "\uFEFF// fruit\n" + """{"Datas":[{"id":1,"name":"apple"},{"id":1,"name":"pear"},{"id":2}]}"""),
            ("WordConfig", """[{"id":"a"}]"""));
        var fruit = new Dictionary<int, FruitConfig>();
        ConfigRead.readConfigByEngineJson(fruit);
        Assert.Equal(("apple", ""), (fruit[1].name, fruit[2].name));
        Assert.True(Lines.Have("表[FruitConfig]中有相同键(1)"));

        // A table may count its keys in another size than its rows do.
        var wide = new Dictionary<long, FruitConfig>();
        ConfigRead.readConfigByEngineJson(wide);
        Assert.Equal("apple", wide[1].name);

        var words = new Dictionary<string, WordConfig>();
        ConfigRead.readConfig(words);
        // Reading again into a dictionary that is already filled must not fail or add a second
        // entry.
        ConfigRead.ReloadConfig(words);
        Assert.Equal("a", words.Keys.Single());
    }

    [Fact]
    public void Missing_and_broken_tables_are_empty_and_nobody_waits_for_them()
    {
        var fruit = new Dictionary<int, FruitConfig>();
        // Nothing has been shipped yet, so this reports the missing resources and leaves the
        // dictionary empty.
        ConfigRead.readConfigByEngineJson(fruit);
        Assert.True(Lines.Have("ResourcesInfo为NULL"));
        Ship(("FruitConfig", "{\"Datas\":[{\"id\":"), ("SetConfig", "{"));
        ConfigRead.readConfigByEngineJson(fruit);
        ConfigRead.readConfigByEngineJson(new Dictionary<string, WordConfig>());
        Assert.True(Lines.Have("配置文件不存在WordConfig"));
        Assert.Null(ConfigRead.readConfigVByEngineJson<SetConfig>());
        Assert.Empty(fruit);
        // The wait has to be over even after failed reads, or a start that awaits it would hang.
        Assert.True(ConfigRead.waitLoadComplate().IsCompleted);
    }

    [Fact]
    public void Tables_by_name_come_in_two_forms()
    {
        Ship(("A", "[{\"id\":5}]"), ("B", "{\"Datas\":[{\"id\":6}]}"), ("SetConfig", "{\"PigMax\":9}"));
        Assert.Equal(5, ConfigRead.ReadTableByName<FruitConfig>("A")!.Single().id);
        // With this switch on, the rows are read from the object with "Datas"; table A before it
        // was a bare array.
        ConfigRead.IsUserJsonUtility = true;
        Assert.Equal(6, ConfigRead.ReadTableByName<FruitConfig>("B")!.Single().id);
        Assert.Null(ConfigRead.ReadTableByName<FruitConfig>("C"));
        Assert.Equal(9, ConfigRead.readConfigVByEngineJson<SetConfig>()!.PigMax);

        // Text in front of the array is skipped. Broken JSON throws here, unlike in ConfigRead,
        // which gives null or an empty table.
        CustomConfigRead<FruitConfig>.ReadConfig("online: [{\"id\":7}]", out var rows);
        Assert.Equal(7, rows.Single().id);
        Assert.Throws<JsonException>(() => CustomConfigRead<FruitConfig>.ReadConfig("[{", out _));
    }

    [Fact]
    public void Pieces_between_carets()
    {
        // The text is cut at the carets, the part in quotes becomes the key, and the whole piece
        // becomes the value. The empty piece between ^^ is skipped, "no key" is reported, and
        // "tail" adds no entry.
        Ship(("WordConfig", "a:\"k1\",x^^b:\"k2\",y^no key^tail"));
        var table = ConfigRead.readConfigB<WordConfig>()!;
        Assert.Equal(new Dictionary<string, string> { ["k1"] = "a:\"k1\",x", ["k2"] = "b:\"k2\",y" }, table);
        Assert.True(Lines.Have("配置文件WordConfig 中数据[no key]不合法"));
    }

    [Fact]
    public void Words_in_the_language_of_the_player()
    {
        // After C# and JSON have undone their escapes, the text holds a backslash and an n, which
        // Value turns into a real line break. The second "play" row is reported and ignored.
        Ship(("LanguageConfig", "[{\"id\":\"play\",\"en\":\"Play\\\\nnow\"},{\"id\":\"play\",\"en\":\"no\"}]"));
        Assert.Equal("Play\nnow", new Lang("play").Value);
        // A known language without a text gives an empty string, while a language number outside
        // the known ones gives the key itself, as an unknown key does below.
        Assert.Equal(("", "play"), (new Lang("play").GetValue(ELangType.JA), new Lang("play").GetValue((ELangType)18)));
        Assert.Equal(("x", ""), (new Lang("x").Value, new Lang().Value));
        Assert.True(Lines.Have("表[语言表]中有相同键(play)"));
        // 131072 is 1 << 17, a single bit, so the number must stay as it is when languages are
        // added.
        Assert.Equal(131072, (int)LocalELangLibrary.Tr);
    }
}
