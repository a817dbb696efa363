using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>What a won level brings, and below it the climb in the ranking of the week, which has the middle to itself.</summary>
sealed class RankSuccessView : WinView<RankSuccessUI>
{
    protected override RectNode[] Boxes => [StarBox(Beside), SuccessView.WinBox(Beside, "3/5"), SuccessView.Pig(Beside)];

    protected override RectNode Make() => View(Crown(
        Won().Scaled(.76f).AtTop(144, -10), Across(24, [.. Boxes]).AtTop(318), Standings().AtTop(538), Times()),
        SuccessView.PigCoins());

    /// <summary>Small, for the ranking needs the room. Both parts beat at their own size.</summary>
    static RectNode Beside(RectNode picture, RectNode text) => Group(250, 150,
        Card(250, 150), Group(0, 0, picture).Scaled(.62f).At(0, 22), Group(0, 0, text).Scaled(.86f).At(0, -46));

    static RectNode Standings() => Group(800, 484,
        Inset(800, 484), Week.Podium().AtTop(40), Week.Rows(3).Scaled(.7f).AtBottom(-56),
        // As high as the number that says for a moment what was paid.
        Group(560, 86, Ground("dark"), Group(560, 56, Text(Hue.Lagoon, "Ui.WeekRank", 34, 330).At(-90, 0),
            Text(Hue.Sun, Live("RankTimeTxt", "3d5h"), 34, 170).At(180, 0)).Called("Title")).AtTop(-51));
}
