namespace Varnlake.UI.MainMenu;

/// <summary>No set can be put together any more, unless the goods are shuffled.</summary>
public sealed class TrapFailUI : ReviveUI
{
    [Part] Button BtnClose;

    protected override Button GiveUp => BtnClose;
    protected override bool GivesUpAtOnce => MyCustomTool.Instance is { IsTest: true };

    protected override void Revive() => Game.StuckRevive();
    protected override void ReportCoins() => Game.ReportItemCost(2, "AddTime");
}
