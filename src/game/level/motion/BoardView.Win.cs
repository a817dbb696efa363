namespace Varnlake;

// Racks that nothing stands in any more, and the end of it all.
public sealed partial class BoardView
{
    /// <summary>Here is room now.</summary>
    public void ShowRoom(BoxItem rack)
    {
        const double Pause = .15;
        if (!rack.IsEmpty) return;
        Later(Math.Max(0, lastBurst - Now) + Pause, () =>
        {
            if (!rack.IsEmpty || rack.isHide || board.IsWon || paying.Contains(rack)) return;
            rack.Motion.Squash.Push(-1.1f);
            rack.Motion.Dip.Push(-.7f);
            field.PlayEffect(BoxContent.SparkleEffect, rack.Node.Position);
        });
    }

    /// <summary>A wave runs out from the last burst, and every rack jumps.</summary>
    void ShowWin()
    {
        const float SecondsPerUnit = .09f;
        Later(Math.Max(0, lastBurst - Now), () =>
        {
            field.PlayEffect(BoxContent.BoxBurstEffect, lastPlace with { Z = 0 });
            foreach (var rack in board.slotList)
                Later(.05 + Vector3.Distance(rack.Node.Position, lastPlace) * SecondsPerUnit, () =>
                {
                    rack.Motion.Dip.Push(-1.3f);
                    rack.Motion.Squash.Push(-.5f);
                });
        });
    }
}
