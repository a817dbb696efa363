using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Boxes fly open, and what they held stands below them.</summary>
sealed class CurrencyRewardView : WindowView<CurrencyRewardUI>
{
    const float Size = 230, FineryWidth = 310, FineryHeight = 300;

    protected override RectNode Make() => View(
        Deep().Called("Bg"),
        Glow(1500, .5f).At(0, 330).Called("Backlight"),
        // The box falls past behind the words.
        Shows.Of("Box_1").At(0, 330), Shows.Of("Box_2").At(0, 330).Off(), Shows.Of("Box_3").At(0, 330).Off(),
        Text(Hue.Sun, "Ui.Gift", 84, 960).At(0, 730).Called("Title"),
        Group(10, 10).At(0, 330).Called("StartPos"),
        Down(30, Gift(Size), Side(ForStall()).Called("BG_1"), Side().Called("BG_2")).At(0, -210).Called("RewardBG"),
        Anywhere().Called("BtnNext"),
        Group(700, 130, VideoButton(1014, "Ui.Double", 520, 130).Called("BtnAD"))
            .At(0, -540).Called("BtnGroup"),
        MainButton("Claim").At(0, -720).Called("collectBtn"))
        .Having(new CanvasGroup());

    /// <summary>Larger than what there is many of.</summary>
    static RectNode ForStall() => Group(FineryWidth, FineryHeight,
        [Card(FineryWidth, FineryHeight), .. MarketFinery.MakeGifts().Select(thing => thing.At(0, 34)),
            Text("Ui.ForStall", 44, FineryWidth - 28).At(0, -106)]).Called("ForStall").Off();

    /// <summary>Something that was won, and how much of it.</summary>
    public static RectNode Gift(float size) => Item<GiftItem>(size, size,
        Card(size, size), Picture(Live("Icon", "item_2001"), size * .65f).At(0, size * .12f),
        Text(Live("Count", "x80"), size * .235f, size * .78f).At(0, size * -.33f),
        Picture("hourglass", size * .3f).At(size * .36f, size * .34f).Called("TimeBg").Off()).Called("RewardItem");

    /// <summary>Darker than elsewhere: no button behind it may look like one of its own.</summary>
    public static RectNode Deep()
    {
        var cover = Dark();
        cover.Get<Image>()!.Color = Style.Cover.WithAlpha(.97f);
        return cover;
    }

    /// <summary>Closed up as long as it is empty, so that a single row stands in the middle.</summary>
    static RectNode Side(params Node[] first) =>
        Group(900, 0, first).Having(new Row { Spacing = 30, Align = new Vector2(.5f) }, new SizeFitter { Height = true });
}
