using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>What the windows with three offers share: the purse, the cards side by side, and the way on.</summary>
static class Offers
{
    const float Wide = 282, Tall = 470;

    public static RectNode Window(Shown title, Shown info, RectNode card) => Kit.Window(Hue.Grape, title, 984, 1150,
        Counter("item_2001", Live("CoinTxt", "1240"), 290).AtTop(186),
        Text(info, Style.Body, 820, 2).AtTop(280),
        Across(18, card).AtTop(392).Called("Content"),
        Text("Ui.Hurry", 36, 700).Tinted(Style.OnPaperQuiet).AtBottom(Style.Foot + 40).Called("Hurry").Off(),
        Kit.MainButton("Ui.Next").AtBottom(Style.Foot).Called("BtnNext"));

    /// <summary>Something to look at, and below it what it costs: coins, or a little show.</summary>
    public static RectNode Card<TItem>(int video, params Node[] shown) where TItem : OfferItem => Item<TItem>(Wide, Tall,
        [Ground("card"), Group(0, 0).Called("ADBG"), Group(0, 0).Called("BuyBG"), .. shown,
            Button<Button>(Hue.Leaf, Wide - 50, 110, Picture("item_2001", 64).AtLeft(16, 2),
                Text(Hue.Leaf, Live("CoinCount", "250"), 46, 130).At(36, 2)).ForCoins("CoinCount", isSmall: true).AtBottom(28).Called("BtnBuy"),
            VideoButton(video, Wide - 50, 110).AtBottom(28).Called("BtnAD").Off(),
            Inset(Wide, Tall, Picture("Tick", 110).AtBottom(28)).Having(new IgnoreLayout()).Called("Taken").Off()]).Called("Offer");
}

sealed class ModelStoreView : WindowView<ModelStoreUI>
{
    protected override RectNode Make() => View(Offers.Window("Ui.NewGoods", "Ui.GoodsInfo", Offers.Card<ModelStoreItem>(1033,
        Group(10, 10).At(0, -80).Scaled(1.3f).Called("ModelParent"), Text(Live("Info", "Camera"), 38, 250).AtTop(22))));
}

sealed class ClothStore2View : WindowView<ClothStore2UI>
{
    protected override RectNode Make()
    {
        var look = Picture(Live("Icon", "cloth_1"), 250).AtTop(26);
        // Above it one sees the room, which wears what is tried on.
        return View(Offers.Window("Ui.SkinOffer", "Ui.SkinInfo", Offers.Card<ClothStore2Item>(1020,
            look, Ground("chosen").Called("Select"), TouchOf(look, 250, 250).AtTop(26).Called("BtnClick"))).At(0, -290));
    }
}

/// <summary>One new look, large enough to want it.</summary>
sealed class ClothTipView : WindowView<ClothTipUI>
{
    protected override RectNode Make() => View(Glow(1300).At(0, 60),
        Window(Hue.Grape, "Ui.NewSkin", 860, 1010,
            CloseButton("BtnClose"),
            Picture(Live("Icon", "cloth_1"), 500).AtTop(180),
            Text("Ui.LooksKept", Style.Body, 760).AtTop(690),
            MainButton("Ui.PutOn").AtBottom(Style.Foot).Called("BtnGet"),
            VideoButton(1021).AtBottom(Style.Foot).Called("BtnAD").Off()));
}

/// <summary>Goods that the player has just met turn on a shelf each. Nothing is given here.</summary>
sealed class ModelShowView : WindowView<ModelShowUI>
{
    const int Most = 8;
    const float Shelf = 236;

    protected override RectNode Make() => View(Glow(1300).At(0, 60),
        Window("Ui.InMarket", 940, 1150,
            Text("Ui.GoodsStay", Style.Body, 820, 2).AtTop(180),
            Group(840, 560, [.. Enumerable.Range(0, Most).Select(_ => Place())])
                .Having(new Grid { Cell = new Vector2(200, Shelf), Spacing = new Vector2(10, 24), Align = new Vector2(.5f) })
                .AtTop(290).Called("ModelParent"),
            MainButton("Ui.Next").AtBottom(Style.Foot).Called("BtnGet")));

    static RectNode Place() => Group(200, Shelf, Inset(196, Shelf), Group(10, 10).At(0, 20 - Shelf / 2));
}
