using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>What a won level brings, and below it the climb in the ranking of the week, which has the middle to itself.</summary>
sealed class RankSuccessView : WinView<RankSuccessUI>
{
    protected override int Video => 1009;
    protected override RectNode[] Boxes => [StarBox(Beside), SuccessView.WinBox(Beside), SuccessView.Pig(Beside)];

    protected override RectNode Make() => View(Crown(
        Won().Scaled(.86f).AtTop(128), Across(10, [.. Boxes]).AtTop(304), Standings().AtTop(426), Times().Scaled(.84f).AtTop(823)),
        SuccessView.PigCoins());

    /// <summary>In one line, so that the three are read at a glance.</summary>
    static RectNode Beside(RectNode picture, RectNode text) => Group(256, 92, picture.Scaled(.58f).At(-80, 4), text.Scaled(.82f).At(44, 0));

    static RectNode Standings() => Group(820, 404,
        Inset(820, 404), Week.Podium().AtTop(26), Week.Rows(3).Scaled(.7f).AtBottom(-58),
        Group(560, 50, Ground("dark_low"), Text(Hue.Lagoon, "Ui.WeekRank", 32, 330).At(-90, 0),
            Text(Hue.Sun, Live("RankTimeTxt", "3d5h"), 32, 170).At(180, 0)).AtTop(-26));
}
