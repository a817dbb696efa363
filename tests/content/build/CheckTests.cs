using Varnlake.Content.Tests.Shop;

namespace Varnlake.Content.Tests;

/// <summary>Each check refuses its bad case, names its source and says what is wrong.</summary>
public class CheckTests : TinyContent
{
    sealed class Unheard : Component;

    sealed class BareView(Func<RectNode> make) : WindowView<Hello>
    {
        protected override RectNode Make() => make();
    }

    static Piece View(params string[] nodes) =>
        new BareView(() => new() { With = { nodes.Select(n => new RectNode(n) { With = { new Label() } }) } }).ToPiece();

    static Piece Thing(string path, Func<Component>? part = null) =>
        Piece.Template(path, () => new RectNode { With = { part?.Invoke() ?? new Image() } });

    static Piece Wall(string folder) => Piece.Picture($"textures/{folder}/wall.png", Dot("wall", 4));
    static Atlas Dots(string name, params string[] sprites) => new(name, sprites.Select(s => Dot(s, 4)));

    static RectNode Twice()
    {
        var (view, outlet) = (new RectNode(), new UIOutlet());
        for (var i = 0; i < 2; i++) outlet.OutletInfos.Add(new OutletInfo { Name = "go", Object = view });
        view.Add(outlet);
        return view;
    }

    static Image Late(string atlas, string sprite)
    {
        var image = new Image();
        image.SetLate(atlas, sprite);
        return image;
    }

    static readonly Dictionary<string, Func<Piece[]>> BadPieces = new()
    {
        ["UI/Shop/Hello: The view of Hello does not fit it: 'icon' has to be a Image, no node is called 'greeting'."] =
            () => [View("icon")],
        ["2 nodes are called 'greeting'"] = () => [View("icon", "greeting", "greeting")],
        ["UI/Shop/Old: its root needs a UIOutlet"] = () => [Thing("UI/Shop/Old")],
        ["UI/Shop/Two: its outlets hold 'go' twice"] = () => [Piece.Template("UI/Shop/Two", Twice)],
        ["shows the text 'Shop.Bye', which no language has"] = () => [Thing("a", () => new UILangText { Key = "Shop.Bye" })],
        ["unknown component Unheard"] = () => [Thing("a", () => new Unheard())],
        ["a|b: a name can't hold"] = () => [Thing("a|b")],
        ["'A/b' and 'a/B' would be the same bundle"] = () => [Thing("A/b"), Thing("a/B")],
        ["another picture is called 'wall' too"] = () => [Wall("a"), Wall("b")],
        ["The atlas 'twins' has two sprites 'a'"] = () => [Dots("twins", "a", "a")],
        ["UIAtlas/PublickIcon: it has to hold a sprite 'Default'"] = () => [Dots("PublickIcon", "a")],
        ["shows 'dots' of the atlas 'late'"] = () => [Dots("late", "dot"), Thing("a", () => Late("late", "dots"))],
        ["'UIAtlas/lost' is shown, but it is not in the catalogue"] =
            () => [Thing("a", () => new Image { Sprite = Dots("lost", "b")["b"] })],
        ["The atlas 'here' has no sprite 'c'. (tests/"] =
            () => [Thing("a", () => new Image { Sprite = Dots("here", "b")["c"] })],
        ["No atlas has a sprite 'lost'. (tests/"] = () => [Thing("a", () => Kit.Picture("lost").Get<Image>()!)],
    };

    public static TheoryData<string> Expected => [.. BadPieces.Keys];

    [Theory]
    [MemberData(nameof(Expected))]
    public void Refuses_pieces(string expected)
    {
        Build(BadPieces[expected]());
        Assert.Contains(expected, string.Join("\n", Problems.All));
        Assert.False(Directory.Exists(Out));
    }

    [Theory]
    [InlineData("tables/FruitConfig.json", "[\n{ \"id\": 1 },\n{ \"id\": 1 }]", "two rows have the id 1")]
    [InlineData("tables/FruitConfig.json", "[\n{ \"id\": 1, \"nmae\": \"\" }]", "line 2: The JSON property 'nmae'")]
    [InlineData("tables/FruitConfig.json", "[\n{ \"id\": \"one\" }]", "line 2: ")]
    [InlineData("tables/FruitConfig.json", "[\n{ \"id\": 1 }\n{ }]", "line 3: ")]
    [InlineData("tables/Fruits.json", "[]", "the game has no class Fruits")]
    [InlineData("texts/en.json", "{ \"Bye\": \"Bye\" }", "'Hello' has no text")]
    [InlineData("texts/en.json", "{ \"Hello\": \" \" }", "'Hello' is empty")]
    [InlineData("texts/zh_cn.json", "{ \"Hello\": \"XY\" }", "'Hello' has the marks [], but other languages have [XX]")]
    [InlineData("texts/en.json", "{ \"Hello\": \"XX \uE123\" }", "'\uE123', which no font has")]
    [InlineData("texts/en.json", "{\n\"Hello\": \"XX\",\n\"Hello\": \"XX\" }", "line 3: 'Hello' is there twice")]
    [InlineData("texts/en.json", "{\n\"Hello\": [\"XX\"] }", "line 2: 'Hello' is no text")]
    [InlineData("texts/klingon.json", "{ }", "there is no such language")]
    public void Refuses_data(string file, string text, string expected)
    {
        Write(file, text);
        Build([]);
        Assert.Contains(Problems.All, p => p.StartsWith($"data/{file}: ") && p.Contains(expected));
    }

    [Theory]
    [InlineData("texts/en.json", "{\n\"Hello\": \"XX\"\n\"Bye\": \"\" }", "line 3: ")]
    [InlineData("texts/en.json", "[\"XX\", \"Bye\", \"Bye\"]", "it has to be an object")]
    [InlineData("texts/en.json", "{ }", "there is no text in it")]
    [InlineData("tables/FruitConfig.json", "[\n{ \"id\": 1 },\nnull]", "line 3: there is no value, only null")]
    [InlineData("tables/FruitConfig.json", "{ \"id\": 1 }", "the game reads a list of rows")]
    public void One_slip_is_one_problem(string file, string text, string expected)
    {
        foreach (var language in (string[])["en", "zh_cn"]) Write($"texts/{language}.json", """{ "Hello": "XX", "Bye": "Bye" }""");
        Write(file, text);
        Build([Thing("a", () => new UILangText { Key = "Bye" })]);
        Assert.StartsWith($"data/{file}: {expected}", Assert.Single(Problems.All));
    }

    [Fact]
    public void Refuses_tables_that_ask_for_what_is_not_there()
    {
        Write("tables/EffectConfig.json", """[{ "id": 1, "res": "Burst" }, { "id": 2, "type": 1, "res": "Burst" }]""");
        Piece[] pieces = [Thing("Effect/UI/Burst")];
        TableChecks.Run(new Package([], pieces, Data, typeof(GameComponents).Assembly, Problems), Problems);
        Assert.Single(Problems.All, problem => problem.Contains("tables/EffectConfig.json") && problem.Contains("2 shows 'Effect/Fly/Burst'"));
        Assert.DoesNotContain(Problems.All, problem => problem.Contains("Burst."));
    }

    [Theory]
    [InlineData("StoreConfig", null, "the game does not start without this table")]
    [InlineData("LvBConfig", "[]", "it needs rows")]
    [InlineData("SetConfig", "{ }", "it needs a RevivePrice")]
    public void Refuses_what_the_game_would_not_start_with(string table, string? text, string expected)
    {
        File.Delete(Path.Combine(Data, "tables/FruitConfig.json"));
        foreach (var path in Directory.GetFiles(Path.Combine(Places.Data, "tables"), "*.json"))
            Write("tables/" + Path.GetFileName(path), File.ReadAllText(path));
        File.Delete(Path.Combine(Data, $"tables/{table}.json"));
        if (text != null) Write($"tables/{table}.json", text);
        StartChecks.Run(new Package([], [], Data, typeof(GameComponents).Assembly, Problems, Catalogue.Tables), Problems);
        Assert.StartsWith($"content/tables/{table}.json: {expected}", Assert.Single(Problems.All));
    }

    [Fact]
    public void Names_what_the_game_asks_for_and_nobody_made()
    {
        using var engine = new Engine();
        var package = new Package([], Pieces(), Data, typeof(TinyContent).Assembly, Problems);
        var missing = new Needs(package).Missing("""
            # comment
            [Sprites]
            UIAtlas/icons: dot spot_1..2
            UI/Shop/Hello: icon title
            Scene/Level: Sun Earth

            [Pictures]
            textures/wall.png
            textures/wall_0..1.png

            [Words]
            LanguageConfig: Hello "Good day"
            FruitConfig: 1..3
            VegetableConfig
            """);
        Assert.Equal([
            ("Sprites", "UIAtlas/icons: spot_1 spot_2"), ("Sprites", "UI/Shop/Hello: title"),
            ("Pictures", "textures/wall_0.png"), ("Pictures", "textures/wall_1.png"),
            ("Words", "LanguageConfig: Good day"), ("Words", "FruitConfig: 3"), ("Words", "VegetableConfig"),
        ], missing);
    }
}
