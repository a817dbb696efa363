namespace Varnlake.UI.MainMenu;

/// <summary>The moves are used up.</summary>
public sealed class StepFailUI : ReviveUI
{
    [Part] Button BtnGiveUp;
    [Part] Label MovesCount;

    protected override Button GiveUp => BtnGiveUp;

    protected override void OnCreate()
    {
        base.OnCreate();
        Game.HideBanner();
        AtEnd(() => { if (!Game.IsInTheMainUI) Game.ShowBanner(); });
    }

    protected override void ShowTexts() => MovesCount.Text = $"{Lang("StepCount")} + {BoxContent.RevivingMoves}";

    protected override void Revive() => Game.StepRevive();
    protected override bool EndsHardLevel => false;
}
