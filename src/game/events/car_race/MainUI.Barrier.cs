namespace Varnlake.UI.MainMenu;

// The button of the car race.
public sealed partial class MainUI
{
    [Part] Button BtnBarrier;
    [Part] Label BarrierTimeTxt;
    [Part] Node BarrierRed;

    Entry CarRace => new(BtnBarrier, Events.QueueBarrierUI, ShowBarrierRace, Settings.BarrierLevel);

    void ShowBarrierRace()
    {
        var isRacing = Events.IsBarrierRacing;
        var isOver = isRacing && Events.CheckBarrierEnd();
        var time = isOver ? Lang("MainMenuUI_Finish") : ActControl.I.GetLeftTime(ActivitySystem.Barrier);
        Show(BtnBarrier, Events.IsBarrierRaceOpen, BarrierTimeTxt, time, isRacing, BarrierRed, isOver);
    }
}
