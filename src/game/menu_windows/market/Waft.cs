namespace Varnlake.UI.MainMenu;

/// <summary>A flag in a light wind: it gets shorter and longer from its pole on.</summary>
public sealed class Waft : Component, IEachFrame
{
    const float Grain = .02f;

    double time;
    float shown = 1;

    public Pace Pace => Pace.Slow;

    protected override void OnCreated() =>
        (Rect.Pivot, Rect.Anchored) = (new Vector2(0, .5f), Rect.Anchored - new Vector2(Rect.Width * Rect.Pivot.X, 0));

    public void EachFrame()
    {
        if (Engine.View.IsShaded(Node)) return;
        time += Engine.Clock.WatchedDelta;
        if (!Engine.Clock.IsSlowStep) return;
        var wide = (float)(.92 + .06 * Math.Sin(time * 2.6) + .04 * Math.Sin(time * 1.1));
        if (MathF.Abs(wide - shown) < Grain) return;
        shown = wide;
        Node.LocalScale = new Vector3(wide, 1 + (1 - wide) * .4f, 1);
    }
}
