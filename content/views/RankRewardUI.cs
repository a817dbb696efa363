using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The week's last standings, and below them what the player's place has won.</summary>
sealed class RankRewardView : WindowView<RankRewardUI>
{
    protected override RectNode Make() => View(Glow(1500).At(0, 260),
        Window(Hue.Grape, "Ui.WeekRank", 984, 1410,
            Podium.Of().AtTop(178),
            Inset(Week.Wide, 486, Week.Rows(3.2f)).AtTop(446),
            Across(24, CurrencyRewardView.Gift(190)).AtBottom(264).Called("RewardContent"),
            MainButton("Claim").AtBottom(Style.Foot).Called("BtnGet")));
}
