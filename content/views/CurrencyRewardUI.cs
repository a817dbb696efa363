using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>A box flies open, and what it held stands below it.</summary>
sealed class CurrencyRewardView : WindowView<CurrencyRewardUI>
{
    const float Size = 230;

    protected override RectNode Make() => View(
        Deep().Called("Bg"),
        Glow(1500, .5f).At(0, 330),
        Shows.Of("Box_1").At(0, 330), Shows.Of("Box_2").At(0, 330).Off(),
        Group(10, 10).At(0, 330).Called("StartPos"),
        Group(900, 520, Item<GiftItem>(Size, Size,
                Card(Size, Size), Picture(Live("Icon", "item_2001"), 150).At(0, 28),
                Text(Live("Count", "x80"), 54, Size - 20).At(0, -76),
                Picture("item_2003", 62).At(84, 84).Called("TimeBg").Off()).Called("RewardItem"),
            Side(130).Called("BG_1"), Side(-130).Called("BG_2")).At(0, -210).Called("RewardBG"),
        Group(0, 0).Having(new EmptyGraphic(), new Button()).Stretch().Called("BtnNext"),
        Group(700, 130, Button<UIVideoBtn>(Hue.Grape, "Ui.Double", 520, 124, "ic_video").ForVideo(1014).Called("BtnAD"))
            .At(0, -540).Called("BtnGroup"),
        Button(Hue.Leaf, "Claim", 560, 160).At(0, -720).Called("collectBtn"))
        .Having(new CanvasGroup());

    /// <summary>Darker than elsewhere: no button behind it may look like one of its own.</summary>
    static RectNode Deep()
    {
        var cover = Dark();
        cover.Get<Image>()!.Color = Style.Cover.WithAlpha(.9f);
        return cover;
    }

    static RectNode Side(float y) => Group(900, Size).Having(new Row { Spacing = 30, Align = new Vector2(.5f) }).At(0, y);
}
