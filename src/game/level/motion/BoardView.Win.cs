namespace Varnlake;

// Racks that nothing stands in any more, and the end of it all.
public sealed partial class BoardView
{
    /// <summary>Here is room now.</summary>
    public void ShowRoom(BoxItem rack)
    {
        const double Breath = .15;
        if (!rack.IsEmpty) return;
        Later(UntilBurst + Breath, () =>
        {
            if (!rack.IsEmpty || rack.isHide || board.IsWon || paying.Contains(rack)) return;
            rack.Motion.Squash.Push(-1.1f);
            rack.Motion.Dip.Push(-.7f);
            field.PlayEffect(EffectParams.Sparkle, rack.Node.Position);
        });
    }

    /// <summary>A wave runs out from the last burst, and every rack jumps.</summary>
    void ShowWin() => Later(UntilBurst, () =>
    {
        field.PlayEffect(EffectParams.BoxBurst, lastPlace with { Z = 0 });
        Wave(lastPlace, .05, 1.3f);
    });

    /// <param name="jump">How hard each rack is pushed up.</param>
    void Wave(Vector3 from, double delay, float jump)
    {
        const float SecondsPerUnit = .09f;
        foreach (var rack in board.slotList)
            Later(delay + Vector3.Distance(rack.Node.Position, from) * SecondsPerUnit, () =>
            {
                rack.Motion.Dip.Push(-jump);
                rack.Motion.Squash.Push(-jump * .4f);
            });
    }
}
