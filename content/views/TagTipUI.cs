using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>A rack runs against the clock: so long, and so many stars for who is quicker.</summary>
sealed class TagTipView : WindowView<TagTipUI>
{
    protected override RectNode Make() => View(
        Dark(),
        Window(Hue.Lagoon, "Ui.TagTipTitle", 860, 1010,
            Text("Ui.TagTip", 50, 700, 2).AtTop(190),
            Across(40,
                Prize(Hue.Sun, "item_2003", Live("TimeTxt", "60S"), 290, 310),
                Prize(Hue.Sun, "item_2002", Live("StarCountTxt", "+6"), 290, 310)).AtTop(336),
            Text(Live("CloseTxt", "Its clock starts when you touch it."), 40, 700).Tinted(Style.OnPaperQuiet).AtTop(676),
            MainButton("Ui.KeepPlaying").AtBottom(Style.Foot).Called("CloseBtn")));
}

/// <summary>Its time is up: a little more of it, or let it go.</summary>
sealed class TagFailView : WindowView<TagFailUI>
{
    protected override RectNode Make() => View(
        Dark(),
        Window("Ui.TimeFail", 820, 1080,
            CloseButton().AtTopRight(-30, -30).Called("BtnClose"),
            Group(320, 320, Glow(460, .8f), Picture("item_2003", 280)).AtTop(170),
            Text(Hue.Sun, Live("StarCountTxt", "+30"), 96, 320).AtTop(440),
            Text("Ui.TagFail", 48, 700, 2).AtTop(560),
            VideoButton(1008, "Ui.Free").AtBottom(200).Called("BtnAD"),
            QuietButton("Ui.NoThanks").AtBottom(62).Called("BtnGiveUp")));
}
