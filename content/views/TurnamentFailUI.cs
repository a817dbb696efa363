using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Playing again is the loud button, giving up the quiet one. Between them and the flags stand the battles so far.</summary>
sealed class TurnamentFailView : DuelEndView<TurnamentFailUI>
{
    protected override RectNode Make() => View(
        Window("Ui.RivalWins", 900, 1290,
            Duel().AtTop(180), Text(Live("BattleTxt", "Battle 2 of 3"), 44, 700).AtTop(712),
            Across(36, Slot(1), Slot(2), Slot(3)).AtTop(776),
            Again().Called("BtnBuy").AtBottom(216),
            Across(24, QuietButton("Ui.GiveUp").Called("BtnGiveUp"),
                VideoButton(1025, 400, 112).Called("BtnAD").Off()).AtBottom(78))
            .Called("Sheet"),
        Counter(Live("CoinIcon", "item_2001"), Live("CoinTxt", "1240"), 260).AtTopRight(32, 46));

    static RectNode Slot(int battle) => Picture(Live($"Slot_{battle}", "failslot_1"), 100);

    internal static RectNode Again() => PriceButton("Ui.Again", Live("PriceTxt", "100"));
}
