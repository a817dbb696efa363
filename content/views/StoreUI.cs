using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The shop inside its own stall. As a page of the menu it leaves the tabs free.</summary>
sealed class StoreView : WindowView<StoreUI>
{
    protected override RectNode Make() => View(
        Picture("load_back").At(0, 150).Called("Bg"), Dark().Called("Mask_Game"),
        Across(14, Picture(Live("BtnName", "land_1"), 96), IconButton(Hue.Lagoon, "ic_gear", 104).Called("BtnSet")).AtTopRight(26, 23),
        Window(Hue.Lagoon, "Ui.Shop", 940, 720,
            Counter("item_2001", Live("CoinTxt", "1240"), 290).AtTop(188, -190).Called("Coins"),
            Counter("item_2002", Live("StarTxt", "48"), 250).AtTop(188, 210),
            Down(26, Offer()).AtTop(296).Called("AllContent"),
            Button(Hue.Sky, "Ui.More", 360, 110).AtBottom(80).Called("BtnMore").Off(),
            CloseButton().AtTopRight(-30, -30).Called("Btn_Close")).At(0, 90));

    static RectNode Offer() => Item<StoreADCoinItem>(820, 240,
        Ground("row"), Picture(Live("CoinIcon_2", "coin_video"), 190).AtLeft(36, 4),
        Text("Ui.FreeCoins", Style.Value, 280).Align(TextAlign.Left).At(-30, 44),
        Text(Live("countTxt", "x40"), 64, 280).Align(TextAlign.Left).At(-30, -30),
        Button<UIVideoBtn>(Hue.Leaf, 230, 130, Picture("ic_video", 84)).ForVideo(1018).AtRight(36, 4).Called("BtnAD"),
        Button(Hue.Gray, Live("cdTxt", "09:32"), 230, 130).AtRight(36, 4).Called("BtnGrey").Off()).Called("StoreADCoinItem");
}
