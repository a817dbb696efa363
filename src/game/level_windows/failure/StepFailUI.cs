namespace Varnlake.UI.MainMenu;

/// <summary>The moves are used up. Whoever has not taken one back yet can do so now.</summary>
public sealed class StepFailUI : ReviveUI
{
    [Part] Button BtnGiveUp, BtnTakeBack;
    [Part] Label MovesCount;

    protected override Button GiveUp => BtnGiveUp;

    protected override Button? FreeWay => BoxContent.Instance is { CanTakeBack: true } ? BtnTakeBack : null;

    protected override void OnCreate()
    {
        OnClick(BtnTakeBack, () => Decide(() =>
        {
            Close();
            Game.TakeBackMove();
        }));
        base.OnCreate();
        Game.HideBanner();
        AtEnd(() => { if (!Game.IsInTheMainUI) Game.ShowBanner(); });
    }

    protected override void ShowTexts() => MovesCount.Text = $"{Lang("StepCount")} + {BoxContent.RevivingMoves}";

    protected override void Revive() => Game.StepRevive();
    protected override bool EndsHardLevel => false;
}
