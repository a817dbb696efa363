using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Gifts that hang together. Four are seen at a time; the later ones come into sight when one pulls.</summary>
sealed class ContinuousExchangeView : WindowView<ContinuousExchangeUI>
{
    const float Wide = 920, Tall = 1210;

    protected override RectNode Make() => View(
        Window(Hue.Grape, "Ui.GiftChain", 984, 1520,
            Counter("item_2003", Live("TxtTime", "02d05h"), 280).AtTop(186).Called("ImgTimeBg"),
            Scroll(Wide, Tall, Group(Wide, Tall, End(), Gift(), Prize()).Called("Content")).AtTop(272),
            CloseButton("BtnClose")));

    /// <summary>Comes into sight below the last gifts.</summary>
    static RectNode End() => Across(24, Star(100), Star(150), Star(100)).AtBottom(-360);

    static RectNode Star(float size) => Picture("item_2002", size).Tinted(Color.White.WithAlpha(.35f));

    static RectNode Gift()
    {
        var gift = Item<ContinuousExchangeItem>(900, 260,
            Across(544, Picture("ContinuousExchange/link"), Picture("ContinuousExchange/link")).At(0, -132).Called("Links"),
            Picture(Live("ImgBg", "ContinuousExchange/Item1")),
            Group(520, 160).Having(new Row { Spacing = 14, Align = new Vector2(.5f) }).At(-150, 12).Called("PnlItem"),
            Button(Hue.Leaf, Live("TxtReceive", "Free"), 270, 120).At(264, 12).Called("BtnReceive"),
            VideoButton(1029, 270, 120).At(264, 12).Called("BtnReceiveAD").Off(),
            Button(Hue.Gray, "", 270, 120, "lock").At(264, 12).Called("ImgLock").Off());
        gift.Anchor = new Vector2(.5f, 1);
        return gift.At(0, -140).Called("ContinuousExchangeItem");
    }

    static RectNode Prize() => Item<ContinuousExchangePropItem>(150, 176,
        Picture(Live("ImgIcon", "item_3001"), 122).At(0, 24), Text(Live("TxtNum", "1"), 44, 140).At(0, -54))
        .Called("ContinuousExchangePropItem").Off();
}
