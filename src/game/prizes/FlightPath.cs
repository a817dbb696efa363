namespace Varnlake;

/// <summary>The ways in which rewards fly. The last movement ends the flight.</summary>
static class FlightPath
{
    /// <summary>Drops a little, then sweeps to the counter.</summary>
    public const int Drop = 0;

    /// <summary>Straight, in a moment or slowly.</summary>
    public const int Straight = 1, Slow = 3;

    /// <summary>Grows beside the counter of stars before it joins it.</summary>
    public const int ByStars = 2;

    /// <summary>Grows and swings out to one side.</summary>
    public const int Left = 4, Right = 5;

    /// <summary>Bursts downward, then sweeps to the counter. It starts at a point of the display, all others in the world.</summary>
    public const int Burst = 6;

    public static Tween Fly(Node item, int i, int pathType, float scale, Vector3 from, Vector3 target, double delay)
    {
        if (pathType == Burst && item is RectNode icon) icon.Anchored = new Vector2(from.X, from.Y);
        var grows = pathType is ByStars or Left or Right;
        item.LocalScale = new Vector3(grows ? 0 : scale);
        var start = delay + i * (grows ? .2 : .1);
        switch (pathType)
        {
            case Drop:
                return Fall(item, start, 10, 2, .2, target);
            case Burst:
                return Fall(item, start, 5, 1, .4, target);
            case Straight:
                return item.MoveWorldTo(target, .3).Delay(start);
            case ByStars:
                item.ScaleTo(1.6f, .2).Delay(start);
                item.MoveWorldTo(Game.StarPos + new Vector3(.5f, .25f, 0), .2).Delay(start);
                return item.MoveWorldTo(target, .8).Delay(start + .2);
            case Left:
                item.ScaleTo(1, .1).Delay(start);
                return Curve(item, -1, target).Delay(start);
            case Right:
                item.ScaleTo(.9f, .2).Delay(start);
                return Curve(item, 1, target).Delay(start);
            default:
                return item.MoveWorldTo(target, 1).Ease(Ease.InQuad).Delay(start);
        }
    }

    /// <summary>In a wide curve, the faster the nearer.</summary>
    /// <param name="order">From 0 to 1: when it leaves.</param>
    public static Tween Swing(Node item, float order, int side, Vector3 target)
    {
        var corner = side switch
        {
            0 => new Vector3(-1, -3, 0),
            1 => new Vector3(3, -3, 0),
            2 => new Vector3(-3, 3, 0),
            3 => new Vector3(0, -3, 0),
            _ => Vector3.Zero,
        };
        var seconds = Vector3.Distance(item.Position, target) / 9 * .8;
        return item.FlyThrough([item.Position + corner, target], seconds).Ease(Ease.InQuad).Delay(.6 * order);
    }

    static Tween Fall(Node item, double start, int spread, float depth, double seconds, Vector3 target)
    {
        var low = item.Position + .5f * new Vector3(Drawn(), -depth, Drawn());
        item.MoveWorldTo(low, seconds).Ease(Ease.OutQuad).Delay(start);
        return item.MoveWorldTo(target, .6).Ease(Ease.InQuad).Delay(start + seconds);

        float Drawn() => DataHelpTool.Range(-spread, spread) / 10f;
    }

    static Tween Curve(Node item, float side, Vector3 target) =>
        item.FlyThrough([(item.Position + target) / 2 + new Vector3(side, 0, 0), target], .5).Ease(Ease.InQuad);
}
