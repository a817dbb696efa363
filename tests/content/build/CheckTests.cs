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

    static RectNode Named(params string[] names) => new() { With = { names.Select(n => new RectNode(n) { With = { new Label() } }) } };
    static Piece Thing(string path, Component? part = null) => Piece.Template(path, () => new RectNode { With = { part ?? new Image() } });

    static readonly Dictionary<string, Func<Piece[]>> BadPieces = new()
    {
        ["UI/Shop/Hello: The view of Hello does not fit it: 'icon' has to be a Image, no node is called 'greeting'."] = () => [new BareView(() => Named("icon")).ToPiece()],
        ["2 nodes are called 'greeting'"] = () => [new BareView(() => Named("icon", "greeting", "greeting")).ToPiece()],
        ["UI/Shop/Old: its root needs a UIOutlet"] = () => [Thing("UI/Shop/Old")],
        ["unknown component Unheard"] = () => [Thing("a", new Unheard())],
        ["a|b: a name can't hold"] = () => [Thing("a|b")],
        ["'A/b' and 'a/B' would be the same bundle"] = () => [Thing("A/b"), Thing("a/B")],
        ["another picture is called 'wall' as well"] = () => [Piece.Picture("textures/a/wall.png", Dot("wall", 4)), Piece.Picture("textures/b/wall.png", Dot("wall", 4))],
        ["The atlas 'twins' has two sprites 'a'"] = () => [new Atlas("twins", Dot("a", 4), Dot("a", 4))],
        ["UIAtlas/PublickIcon: it has to hold a sprite 'Default'"] = () => [new Atlas("PublickIcon", Dot("a", 4))],
        ["shows the sprite 'dots' of the atlas 'late'"] = () => [new Atlas("late", Dot("dot", 4)), Thing("a", Late("late", "dots"))],
        ["'UIAtlas/lost' is shown, but it is not in the catalogue"] = () => [Thing("a", new Image { Sprite = new Atlas("lost", Dot("dot", 4))["dot"] })],
        ["The atlas 'here' has no sprite 'dto'. (tests/"] = () => [Piece.Template("a", () => new RectNode { With = { new Image { Sprite = new Atlas("here", Dot("dot", 4))["dto"] } } })],
    };

    static Image Late(string atlas, string sprite)
    {
        var image = new Image();
        image.SetLate(atlas, sprite);
        return image;
    }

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
    [InlineData("tables/FruitConfig.json", "[\n{ \"id\": 1, \"nmae\": \"\" }]", "line 2: The JSON property 'nmae' could not be mapped")]
    [InlineData("tables/FruitConfig.json", "[\n{ \"id\": \"one\" }]", "line 2: ")]
    [InlineData("tables/FruitConfig.json", "[\n{ \"id\": 1 }\n{ }]", "line 3: ")]
    [InlineData("tables/Fruits.json", "[]", "the game has no class Fruits")]
    [InlineData("texts/en.json", "{ }", "'Hello' has no text")]
    [InlineData("texts/en.json", "{ \"Hello\": \" \" }", "the text of 'Hello' is empty")]
    [InlineData("texts/zh_cn.json", "{ \"Hello\": \"XY\" }", "'Hello' has to have the marks [XX]")]
    [InlineData("texts/en.json", "{ \"Hello\": \"XX \uE123\" }", "no font has '\uE123'")]
    [InlineData("texts/en.json", "{ \"Hello\": \"XX\", \"Hello\": \"XX\" }", "Hello")]
    [InlineData("texts/klingon.json", "{ }", "there is no such language")]
    public void Refuses_data(string file, string text, string expected)
    {
        Write(file, text);
        Build([]);
        Assert.Contains(Problems.All, p => p.StartsWith($"data/{file}: ") && p.Contains(expected));
    }
}
