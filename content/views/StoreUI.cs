using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The shop inside its own stall. As a page of the menu it leaves the tabs free.</summary>
sealed class StoreView : WindowView<StoreUI>
{
    const float Wide = 820, Tall = 880;

    protected override RectNode Make() => View(
        Picture("load_back").At(0, 150).Called("Bg"), Dark().Called("Mask_Game"), View(
        Across(14, Picture(Live("BtnName", "land_1"), 96), IconButton(Hue.Lagoon, "ic_gear", 104).Called("BtnSet")).AtTopRight(26, 23),
        Window(Hue.Lagoon, "Ui.Shop", 940, 1270,
            Counter(Live("CoinIcon", "item_2001"), Live("CoinTxt", "1240"), 290).AtTop(184, -190).Called("Coins"),
            Counter("item_2002", Live("StarTxt", "48"), 250).AtTop(184, 210),
            Down(26, Offer()).AtTop(290).Called("AllContent"), SoldOut().AtTop(290).Called("SoldOut").Off(),
            Button(Hue.Sky, "Ui.More", 360, 110).AtBottom(80).Called("BtnMore").Off(),
            CloseButton().AtTopRight(-30, -30).Called("Btn_Close")).At(0, 56)));

    /// <summary>Coins to be had for nothing are the best that a shop can show.</summary>
    static RectNode Offer() => Item<StoreADCoinItem>(Wide, Tall,
        Ground("card"), Group(Wide, Tall, Glow(980, .8f).At(0, 90)).Having(new ClipRect()),
        Picture(Live("CoinIcon_2", "coin_video"), 380).At(0, 226),
        Text(Hue.Sun, Live("countTxt", "x40"), 120, 500).At(0, 0),
        Text("Ui.LeftToday", Style.Small, 600).At(0, -92), Across(12, Picture(Live("LeftCoin", "item_2001"), 84)).At(0, -156),
        VideoButton(1018, "Ui.Free", 620, 170).AtBottom(40).Called("BtnAD"),
        Button(Hue.Gray, Live("cdTxt", "09:32"), 620, 170, "ic_clock").AtBottom(40).Called("BtnGrey").Off()).Called("StoreADCoinItem");

    static RectNode SoldOut() => Card(Wide, Tall, Picture("item_2003", 300).At(0, 100), Text("Ui.SoldOut", 52, 700, 2).At(0, -150));
}
