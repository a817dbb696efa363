namespace Varnlake.UI.MainMenu;

// The button of the car race.
public sealed partial class MainUI
{
    void ShowBarrierRace()
    {
        var isRacing = Events.IsBarrierRacing;
        var own = isRacing ? Events.GetSortBarrierPlayerList().Find(racer => racer.isPlayer) : null;
        // A result, or a way in for those who may not know it yet.
        var waits = isRacing ? Events.CheckBarrierEnd() : !IsCalm;
        Show(BtnBarrier, Events.IsBarrierRaceOpen, BarrierTimeTxt, ActControl.I.GetLeftTime(ActivitySystem.Barrier), BarrierRed, waits,
            BarrierRankTxt, own?.rank + 1 ?? 0);
    }
}
