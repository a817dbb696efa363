namespace Varnlake.UI.MainMenu;

// The button of the car race.
public sealed partial class MainUI
{
    [Part] Button BtnBarrier;
    [Part] Label BarrierTimeTxt, BarrierRankTxt;
    [Part] Node BarrierRed;

    Entry CarRace => new(BtnBarrier, Events.QueueBarrierUI, ShowBarrierRace);

    void ShowBarrierRace()
    {
        var isRacing = Events.IsBarrierRacing;
        var own = isRacing ? Events.GetSortBarrierPlayerList().Find(racer => racer.isPlayer) : null;
        var time = isRacing && Events.CheckBarrierEnd() ? Lang("MainMenuUI_Finish") : ActControl.I.GetLeftTime(ActivitySystem.Barrier);
        Show(BtnBarrier, Events.IsBarrierRaceOpen, BarrierTimeTxt, time, BarrierRed, !isRacing, BarrierRankTxt, own?.rank + 1 ?? 0);
    }
}
