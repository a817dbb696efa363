using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The looks lie below; above them stands the display that wears them.</summary>
sealed class ClothStoreView : WindowView<ClothStoreUI>
{
    const float Cell = 300, Gap = 20, Tall = 410;

    /// <summary>The frame around the chosen look is larger than its card, and jumps with it.</summary>
    const float Bleed = 28;

    protected override RectNode Make() => View(
        Group(0, 0, MarketScene.Ground().Called("Ground"), Dark().Called("Shade")).Having(new CanvasGroup()).Stretch().Called("Curtain"),
        Counter(Live("CoinIcon", "item_2001"), Live("CoinTxt", "1240"), 290).AtTopLeft(86, 42),
        CloseButton().AtTopRight(36, 36).Called("BtnClose"),
        Sheet(Hue.Lagoon, 1040, 610,
            OneOf(320, ("ToggleNormal", "Ui.Normal"), ("ToggleRarity", "Ui.Rare")).AtTop(40),
            List("ScrollNormal", "NormalContent", Look()).AtTop(160 - Bleed),
            List("ScrollRarity", "RarityContent").AtTop(160 - Bleed).Off()).AtBottom(186).Called("Bg"));

    static RectNode List(string scroll, string content, params Node[] cells) => Scroll(960 + 2 * Bleed, Tall + Bleed,
        Group(960, Tall, cells).Having(
            new Grid
            {
                Padding = new Border(0, Bleed, 0, Bleed),
                Cell = new Vector2(Cell, 380),
                Spacing = new Vector2(Gap),
                Columns = 3,
                Align = new Vector2(.5f, 1),
            },
            new SizeFitter { Height = true }).Called(content)).Called(scroll);

    static RectNode Look() => Look(Picture(Live("SkinPic", "cloth_1"), 240));

    static RectNode Look(RectNode picture) => Item<ClothStoreItem>(Cell, 380,
        Ground("card"), picture.AtTop(22),
        // Seen where there is nothing to pay any more; bright on the one that is worn.
        Picture("Tick", 84).Tinted(Color.White.WithAlpha(.3f)).AtBottom(24),
        Group(0, 0, Ground("chosen"), Picture("Tick", 84).AtBottom(24)).Stretch().Called("SelectImg"),
        TouchOf(picture, 260, 260).AtTop(12).Called("SkinBtn"),
        Button<Button>(Hue.Leaf, 250, 96, Picture("item_2001", 60).AtLeft(20, 2), Text(Hue.Leaf, Live("BuyTxt", "500"), 44, 150).At(34, 2))
            .ForCoins("BuyTxt").AtBottom(18).Called("BtnBuy"),
        Button<UIVideoBtn>(Hue.Grape, 250, 96, Picture("ic_video", 60).AtLeft(26, 2),
            Text(Hue.Grape, Live("ADTxt", "0/3"), 44, 130).At(34, 2)).ForVideo(1019).AtBottom(18).Called("BtnAD").Off()).Called("ClothStoreItem");
}
