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

    /// <summary>Nobody is sold moves that can't be enough.</summary>
    protected override bool Helps => BoxContent.Instance?.Board is not { } board || !board.IsBeyond(Settings.AddMoveCount);

    protected override void ShowTexts() => MovesCount.Text = $"{Lang("StepCount")} + {Settings.AddMoveCount}";

    protected override void Revive() => Game.StepRevive();
    protected override bool EndsHardLevel => false;
}
