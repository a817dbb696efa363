using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>
/// A heart as large as the question, and the time that brings the next one anyway. Its buttons stand higher than that with which a level
/// begins: a second press there must not buy anything.
/// </summary>
sealed class BuyHpView : WindowView<BuyHpUI>
{
    protected override RectNode Make() => View(
        Anywhere().Called("BtnDirect"),
        Purse(),
        Window(Hue.Coral, "Ui.Lives", 820, 1120,
            Group(400, 360, Glow(560, .3f), Picture("item_2006_2", 330),
                Text(Hue.Coral, Live("HpTxt", "0"), 150, 260).At(0, 10)).AtTop(180),
            Group(300, 80, Ground("well"), Picture("item_2003", 96).AtLeft(-30), Text(Hue.Lagoon, Live("HpTimeTxt", "08:24"), 50, 200).At(24, 0))
                .AtTop(550),
            Text("Ui.LifeInfo", 40, 700).Tinted(Style.OnPaperQuiet).AtTop(660),
            PriceButton("Ui.Refill", Live("BuyTxt", "250"), height: 160).AtBottom(222).Called("BtnBuy"),
            VideoButton(1026, "Ui.OneLife", 600, 130).AtBottom(66).Called("BtnAD"),
            MainButton("Ui.Continue").AtBottom(140).Called("BtnPlay").Off(),
            CloseButton("BtnRestart")).At(0, 190));

    /// <summary>Over that of the menu.</summary>
    internal static RectNode Purse() =>
        Counter(Live("CoinIcon", "item_2001"), Live("CoinTxt", "1240"), 290).AtTopLeft(66, 41).Called("Purse");
}

/// <summary>What a booster does, and what a pack of it costs.</summary>
sealed class BuyItemView : WindowView<BuyItemUI>
{
    protected override RectNode Make() => View(BuyHpView.Purse(),
        Window(Live("TittleTxt", "Bright idea"), 800, "BtnClose",
            Group(420, 330, Glow(520, .3f), Picture(Live("Icon", "item_3001"), 280),
                Text(Hue.Coral, Live("ItemCount", "x3"), 72, 160).At(130, -110)),
            Down(6, Text(Live("InfoTxt", "Clears one set for you."), Style.Body, 640, 2),
                Text(Live("HaveTxt", "You have 5"), Style.Body, 640).Tinted(Style.OnPaperQuiet)),
            PriceButton("Ui.Buy", Live("BuyPrice", "200"), height: 160).Called("BtnBuy"),
            Text(Live("PriceTxt", "The next pack costs 300.\nLater it's 200 again."), 34, 680, 3)
                .Tinted(Style.OnPaperQuiet).Tall(),
            VideoButton(1010, 600, 120).Called("BtnAD")));
}
