using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The shop inside its own stall: coins for nothing first, then what they buy. As a page of the menu it leaves the tabs free.</summary>
sealed class StoreView : WindowView<StoreUI>
{
    const float Wide = 840, Tall = 350, Gap = 16;
    const int InRow = 4;

    static readonly Vector2 Pack = new((Wide - (InRow - 1) * Gap) / InRow, 296);

    protected override RectNode Make() => View(
        MarketScene.Ground().Called("Bg"), Dark().Called("Mask_Game"),
        Across(14, MainView.Flag(), IconButton(Hue.Lagoon, "ic_gear", 104).Called("BtnSet")).AtTopRight(26, 23).Called("Head"),
        View(Window("Ui.Shop", 940, "Btn_Close",
            Counter(Live("CoinIcon", "item_2001"), Live("CoinTxt", "1240"), 290).Called("Coins"),
            Down(26, Offer()).Called("AllContent"), SoldOut().Called("SoldOut").Off(),
            Button(Hue.Sky, "Ui.More", 360, 110).Called("BtnMore").Off(),
            Shelf(), Ways()).At(0, 56)));

    /// <summary>Coins to be had for nothing are the best that a shop can show.</summary>
    static RectNode Offer() => Item<StoreADCoinItem>(Wide, Tall,
        Ground("card"), Group(Wide, Tall, Glow(900, .8f).At(-230, 20)).Having(new ClipRect()),
        Picture(Live("CoinIcon_2", "coin_video"), 300).At(-230, 28),
        Text(Hue.Sun, Live("countTxt", "x40"), 84, 360).At(-230, -122),
        Group(400, 140, Text("Ui.LeftToday", Style.Small, 400).At(0, 30), Across(8, Picture(Live("LeftCoin", "item_2001"), 68)).At(0, -30))
            .At(190, 88).Called("LeftToday"),
        VideoButton(1018, 400, 150).At(190, -72).Called("BtnAD"),
        Button(Hue.Gray, Live("cdTxt", "09:32"), 380, 140, "ic_clock").At(190, -72).Called("BtnGrey").Off()).Called("StoreADCoinItem");

    static RectNode SoldOut() => Card(Wide, Tall, Picture("item_2003", 200).At(-250, 0), Text("Ui.SoldOut", 44, 500, 2).At(110, 0));

    /// <summary>Boosters, also those that are still to come.</summary>
    static RectNode Shelf() => Group(Wide, 2 * Pack.Y + Gap, Booster()).Having(
        new Grid { Cell = Pack, Spacing = new Vector2(Gap), Columns = InRow, Align = new Vector2(.5f, 1) },
        new SizeFitter { Height = true }).Called("Boosters");

    /// <summary>In the place of what costs coins, for those who lack some.</summary>
    static RectNode Ways() => Down(26, Text(Live("WishTxt", "10 more coins and it's yours!"), 46, Wide, 2),
        Way("pig", Live("PigTxt", "Piggy bank: 80"), "Ui.Break", "BtnPig"),
        Way("ev_sign", "Ui.Sign", "Ui.Collect", "BtnGift"),
        Way("box_star", "Ui.ChestCoins", "Ui.Play", "BtnPlay"),
        Button(Hue.Sky, "Ui.Back", 360, 110).Called("BtnBack")).Called("Ways").Off();

    static RectNode Way(string icon, Shown what, string words, string name) => Row(Wide, 120,
        Picture(icon, 104).AtLeft(22, 2), Text(what, Style.Body, 410, 2).Align(TextAlign.Left).AtLeft(146, 2),
        Button(Hue.Leaf, words, 240, 92).AtRight(18, 2).Called(name));

    static RectNode Booster() => Item<StoreBoosterItem>(Pack.X, Pack.Y,
        Ground("card"), Place().AtTop(16), Text(Hue.Coral, Live("Count", "x3"), 46, 90).At(58, -14),
        Button<Button>(Hue.Leaf, 174, 84, Picture("item_2001", 52).AtLeft(12, 2), Text(Hue.Leaf, Live("Price", "200"), 40, 96).At(28, 2))
            .ForCoins("Price", isSmall: true).AtBottom(14).Called("BtnBuy"),
        Button<Button>(Hue.Gray, 174, 84, Picture("lock", 48).AtLeft(12, 2), Text(Hue.Gray, Live("Level", "Lv.18"), 34, 104).At(28, 2))
            .AtBottom(14).Called("BtnLocked").Off()).Called("StoreBoosterItem");

    /// <summary>What is there already stands on the corner, as it does in a level. What is bought flies there.</summary>
    static RectNode Place()
    {
        var icon = Picture(Live("Icon", "item_3001"), 156);
        return Group(Pack.X, 156, icon, Group(66, 60, Ground("badge"), Text(Hue.Coral, Live("Owned", "5"), 40, 56)).At(-62, 50).Called("OwnedBg"))
            .Having(new ItemCounter { icon = icon.Get<Image>()! }).Called("Place");
    }
}
