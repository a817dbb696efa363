using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>What a won level brings, and the climb in the ranking of the week.</summary>
sealed class RankSuccessView : WinView<RankSuccessUI>
{
    protected override int Video => 1009;
    protected override RectNode[] Boxes => [StarBox(), SuccessView.WinBox(), SuccessView.Pig()];

    protected override RectNode Make() => View(WinCrown.Make("Head", 1350,
        Won().Scaled(.72f).AtTop(142, -230), Across(0, [.. Boxes]).Scaled(.62f).AtTop(134, 190),
        Standings().AtTop(300), Times().Scaled(.85f).AtTop(834), Ways().Scaled(.92f).AtBottom(48), Unseen()),
        SuccessView.PigCoins());

    static RectNode Standings() => Group(820, 540, Inset(820, 540),
        Week.Winners().Scaled(.9f).AtTop(22), Text(Live("RankTimeTxt", "3d5h"), Style.Small, 120).AtTopRight(2, 10),
        // Growing about their middle, they end where the paper does.
        Week.Rows(2.6f).Scaled(.8f).AtBottom(-26));
}
