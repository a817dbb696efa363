using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>What a won level brings, and the climb in the ranking of the week.</summary>
sealed class RankSuccessView : WinView<RankSuccessUI>
{
    protected override int Video => 1009;
    protected override RectNode[] Boxes => [StarBox(), SuccessView.WinBox(), SuccessView.Pig()];

    protected override RectNode Make() => View(WinCrown.Make("Head", 1440,
        Won().Scaled(.72f).AtTop(104, -230), Across(0, [.. Boxes]).Scaled(.62f).AtTop(96, 190),
        Standings().AtTop(262), Times().Scaled(.92f).AtTop(926), Ways().Scaled(.92f).AtBottom(46), Unseen()).At(0, 130),
        SuccessView.PigCoins());

    static RectNode Standings() => Group(860, 660, Inset(860, 660),
        Week.Winners().AtTop(8), Text(Live("RankTimeTxt", "3d5h"), Style.Small, 160).AtTopRight(10, 8),
        Week.Rows(3).Scaled(.93f).AtBottom(6));
}
