using GameFrame.Debugger;
using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The first scene: the entry of the game, its canvas, and a picture until the first window is there.</summary>
static class StartScene
{
    public static readonly Piece<SceneAsset> Piece = new(nameof(VireRaziMain), "", name => new SceneAsset(name, Roots));

    static IReadOnlyList<Node> Roots()
    {
        var canvas = UICanvas.Make();
        new RectNode(LoadUI.Opening) { With = { MarketScene.Morning().Stretch(), GameName() } }.Stretch().SetParent(canvas);
        return
        [
            canvas,
            new Node("AtlasLoader") { With = { new AtlasLoader() } },
            new Node("ResourcePoolMono") { With = { new ResourcePoolMono() } },
            new Node("MyCustomTool") { With = { new MyCustomTool { colorList = RisingTexts() } } },
            new Node("DebuggerSystem") { With = { new DebuggerSystem() } },
            new Node("VireRaziMain")
            {
                With =
                {
                    new VireRaziMain
                    {
                        AppName = "Varnlake",
                        gameId = 3001,
                        langLibrary = LocalELangLibrary.EN | LocalELangLibrary.ZH_CN | LocalELangLibrary.ZH_TW
                            | LocalELangLibrary.JA | LocalELangLibrary.KO | LocalELangLibrary.Ge | LocalELangLibrary.Fr
                            | LocalELangLibrary.SP,
                        appDefaultLangType = ELangType.EN,
                    },
                },
            },
        ];
    }

    /// <summary>The fourth is that of stars.</summary>
    static List<Color> RisingTexts() => [Hue.Leaf.Face, Hue.Sky.Face, Hue.Coral.Face, Hue.Sun.Face, Hue.Grape.Face];
}
