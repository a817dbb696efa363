using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The looks lie below; above them stands the display that wears them.</summary>
sealed class ClothStoreView : WindowView<ClothStoreUI>
{
    /// <summary>Four lie side by side, so that all of a list is seen.</summary>
    const int Columns = 4;
    const float Cell = 230, High = 350, Gap = 18, Wide = Columns * (Cell + Gap) - Gap, Tall = High + 30;

    /// <summary>The frame around the chosen look is larger than its card, and jumps with it.</summary>
    const float Bleed = 28;

    protected override RectNode Make() => View(
        Group(0, 0, MarketScene.Ground().Called("Ground"), Dark().Called("Shade")).Having(new CanvasGroup()).Stretch().Called("Curtain"),
        Counter(Live("CoinIcon", "item_2001"), Live("CoinTxt", "1240"), 290).AtTopLeft(86, 42),
        CloseButton().AtTopRight(36, 36).Called("BtnClose"),
        // Between the display that wears it and the looks.
        Text(Hue.Sun, "Ui.LookYours", 116, 980).At(0, -74).Called("Yours").Off(),
        Sheet(Hue.Lagoon, 1040, Tall + 200,
            OneOf(320, ("ToggleNormal", "Ui.Normal"), ("ToggleRarity", "Ui.Rare")).AtTop(40),
            List("ScrollNormal", "NormalContent", Look()).AtTop(160 - Bleed),
            List("ScrollRarity", "RarityContent").AtTop(160 - Bleed).Off()).AtBottom(186).Called("Bg"));

    static RectNode List(string scroll, string content, params Node[] cells) => Scroll(Wide + 2 * Bleed, Tall + Bleed,
        Group(Wide, Tall, cells).Having(
            new Grid
            {
                Padding = new Border(0, Bleed, 0, Bleed),
                Cell = new Vector2(Cell, High),
                Spacing = new Vector2(Gap),
                Columns = Columns,
                Align = new Vector2(.5f, 1),
            },
            new SizeFitter { Height = true }).Called(content)).Called(scroll);

    static RectNode Look() => Look(Picture(Live("SkinPic", "cloth_1"), 206));

    static RectNode Look(RectNode picture) => Item<ClothStoreItem>(Cell, High,
        Ground("card"), picture.AtTop(14),
        // Seen where there is nothing to pay any more; bright on the one that is worn.
        Picture("Tick", 84).Tinted(Color.White.WithAlpha(.3f)).AtBottom(24),
        Group(0, 0, Ground("chosen"), Picture("Tick", 84).AtBottom(24)).Stretch().Called("SelectImg"),
        TouchOf(picture, 222, 222).AtTop(6).Called("SkinBtn"),
        Button<Button>(Hue.Leaf, 206, 92, Picture("item_2001", 46).AtLeft(10, 2), Text(Hue.Leaf, Live("BuyTxt", "500"), 42, 126).At(25, 2))
            .ForCoins("BuyTxt").AtBottom(18).Called("BtnBuy"),
        Button<UIVideoBtn>(Hue.Grape, 212, 104, ShowWords(Hue.Grape, 212, 92),
            Group(92, 46, Ground("dark_low"), Text(Hue.Lagoon, Live("ADTxt", "0/3"), 32, 80)).At(0, 62)).ForVideo(1019).AtBottom(12)
            .Called("BtnAD").Off())
        .Called("ClothStoreItem");
}
