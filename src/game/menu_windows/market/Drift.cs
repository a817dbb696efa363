namespace Varnlake.UI.MainMenu;

/// <summary>
/// A cloud, or whatever is in the air of a look: it leaves the market at one side and comes in again at the other. What is slow needs few
/// pictures.
/// </summary>
public sealed class Drift : Component, IEachFrame
{
    /// <summary>Beyond it from the middle nothing is seen.</summary>
    static readonly Vector2 Edge = new(760, 860);

    /// <summary>A move below this isn't seen.</summary>
    const float Step = .6f;

    /// <summary>Units a second.</summary>
    public Vector2 speed;

    /// <summary>Units that it sways to each side.</summary>
    public float sway;

    /// <summary>It comes no lower than this, from the middle.</summary>
    public float lowest = -Edge.Y;

    Vector2 at;
    double time;

    public Pace Pace => Pace.Slow;

    protected override void OnCreated() => (at, time) = (Rect.Anchored, Rect.Anchored.X);

    public void EachFrame()
    {
        // Out of sight all is in one point.
        if (Engine.View.IsShaded(Node) || Node.WorldScale.X == 0) return;
        var seconds = Engine.Clock.WatchedDelta;
        time += seconds;
        at += speed * seconds;
        at = new Vector2(Around(at.X, Edge.X), Math.Max(lowest, Around(at.Y, Edge.Y)));
        if (!Engine.Clock.IsSlowStep) return;
        var next = at + sway * new Vector2((float)Math.Sin(time * .9), .4f * (float)Math.Sin(time * 1.7));
        if (Vector2.DistanceSquared(next, Rect.Anchored) >= Step * Step) Rect.Anchored = next;
        FadeAtEdge();
    }

    /// <summary>In a window of another shape the land goes on there, without it: it would be cut off.</summary>
    void FadeAtEdge()
    {
        const float Fades = 40;
        var (screen, picture) = (Engine.Screen, Rect.Get<Graphic>()!);
        var (middle, half) = (Rect.ToScreen(Vector2.Zero), Rect.Size * Rect.LocalScale.X / 2);
        var free = Vector2.Min(middle, screen.Size - middle) - half;
        var room = Math.Min(screen.Area.Min.X > 0 ? free.X : Fades, screen.Area.Min.Y > 0 ? free.Y : Fades);
        picture.Color = picture.Color.WithAlpha(Math.Clamp(room / Fades, 0, 1));
    }

    static float Around(float place, float edge) => place > edge ? place - 2 * edge : place < -edge ? place + 2 * edge : place;
}
