namespace Varnlake;

/// <summary>How fast a finger was when it let go: a good can be thrown to a rack.</summary>
sealed class Flick
{
    /// <summary>Seconds that count for the speed.</summary>
    const double Moment = .07;

    /// <summary>The last two frames, and pixels a second in them that nobody reaches who only moves a good along its rack.</summary>
    const double Glance = .03, Sure = 2100;

    /// <summary>Pixels a second; seconds that it would fly on, and how far at most.</summary>
    const float Least = 1100, Ahead = .14f, Farthest = 420;

    readonly Queue<(double Time, Vector2 At)> trail = [];

    public void Begin() => trail.Clear();

    public void Follow(Vector2 at, double now)
    {
        trail.Enqueue((now, at));
        while (trail.Peek().Time < now - Moment) trail.Dequeue();
    }

    /// <summary>It was fast to the last. A hand that has come to its goal brakes.</summary>
    public bool IsSure(Vector2 at, double now)
    {
        var before = trail.LastOrDefault(seen => seen.Time <= now - Glance, trail.Peek());
        return Vector2.Distance(at, before.At) > Sure * (now - before.Time);
    }

    /// <summary>The way on from where it was let go; none if it was no throw.</summary>
    public Vector2 Way(Vector2 at, double now)
    {
        if (!trail.TryPeek(out var first) || now - first.Time < .016) return Vector2.Zero;
        var speed = (at - first.At) / (float)(now - first.Time);
        if (speed.Length() < Least) return Vector2.Zero;
        var way = speed * Ahead;
        return way.Length() > Farthest ? way * Farthest / way.Length() : way;
    }
}
