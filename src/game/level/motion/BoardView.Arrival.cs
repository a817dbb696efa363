namespace Varnlake;

// A level arrives: racks spring up from the top row to the lowest, and their goods drop into them. All of them can be taken meanwhile.
public sealed partial class BoardView
{
    /// <summary>Seconds until everything stands, once the player has come.</summary>
    const double ArrivalTime = .6;

    /// <summary>Of a rack and of its goods.</summary>
    const double Up = .25, Down = .15;

    static readonly Vector3 Lifted = new(0, .067f, 0);

    double arrival;

    /// <summary>Seconds that are left of it.</summary>
    public double UntilArrived => Math.Max(0, arrival - Now);

    /// <summary>Ready to arrive as soon as the player comes.</summary>
    public void Await()
    {
        foreach (var rack in board.slotList) rack.Motion.Grown = .85f;
        foreach (var good in board.itemList) good.Motion.Shift = Lifted;
    }

    void Arrive(double delay)
    {
        const double Between = .03;
        arrival = Now + delay + ArrivalTime;
        var racks = board.slotList.OrderByDescending(rack => rack.mapPos.Y).ThenBy(rack => rack.mapPos.X).ToList();
        var between = Math.Min(Between, (ArrivalTime - Up - Down) / racks.Count);
        for (var i = 0; i < racks.Count; i++)
        {
            var (rack, start) = (racks[i], delay + i * between);
            Later(start, () => rack.Motion.Animate(static m => m.Grown, static (m, size) => m.Grown = size, 1, Up).Ease(Ease.OutBack));
            Later(start + Up, () =>
            {
                foreach (var good in rack.AllGoods) Drop(good.Motion);
            });
        }
    }

    /// <summary>Unless it has been taken already.</summary>
    static void Drop(GoodMotion good)
    {
        if (good.Shift != Lifted) return;
        good.Animate(static _ => 0, static (m, t) => m.Shift = Lifted * (1 - t), 1, Down).Ease(Ease.InQuad).Then(() => good.Squash.Push(3));
    }
}
