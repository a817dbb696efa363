using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>A rack runs against the clock: so long, and so many stars for who is quicker.</summary>
sealed class TagTipView : WindowView<TagTipUI>
{
    protected override RectNode Make() => View(
        Dark(),
        Window(Hue.Lagoon, "Ui.TagTipTitle", 860, 1104,
            Text("Ui.TagTip", 50, 700, 2).AtTop(190),
            Across(40,
                Prize("item_2003", Live("TimeTxt", "60S"), 290, 310).Drawn(LetterCase.Lower),
                Prize("item_2002", Live("StarCountTxt", "+20"), 290, 310)).AtTop(336),
            Text(Live("CloseTxt", "The clock starts once you touch this rack. Too late? You only miss the stars."), 40, 720, 3).Tinted(Style.OnPaperQuiet).AtTop(676),
            MainButton("Sure").AtBottom(Style.Foot).Called("CloseBtn")));
}

/// <summary>Its time is up: a little more of it, or let it go.</summary>
sealed class TagFailView : WindowView<TagFailUI>
{
    protected override RectNode Make() => View(
        Dark(),
        Window("Ui.Missed", 820, 1140,
            CloseButton("BtnClose"),
            Text("Ui.TagFail", 48, 700, 2).AtTop(190),
            Across(40,
                Prize("item_2003", Live("StarCountTxt", "+30"), 290, 310),
                Prize("item_2002", Live("RewardTxt", "+20"), 290, 310)).AtTop(336),
            Text("Ui.TagOpen", 40, 720).Tinted(Style.OnPaperQuiet).AtTop(676),
            VideoButton(1008).AtBottom(200).Called("BtnAD"),
            QuietButton("Ui.NoThanks").AtBottom(62).Called("BtnGiveUp")));
}
