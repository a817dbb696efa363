namespace Varnlake.UI.MainMenu;

/// <summary>A cloud: it comes in at one side of the market and leaves at the other, so slowly that few pictures do.</summary>
public sealed class Drift : Component, IEachFrame
{
    /// <summary>From its middle, where it turns up and where it is gone.</summary>
    const float Edge = 760;

    /// <summary>Units a second.</summary>
    public float speed = 4;

    float ahead;

    public Pace Pace => Pace.Slow;

    public void EachFrame()
    {
        if (Engine.View.IsShaded(Node)) return;
        ahead += speed * Engine.Clock.UnscaledDelta;
        if (ahead < .6f) return;
        var x = Rect.Anchored.X + ahead;
        ahead = 0;
        Rect.Anchored = Rect.Anchored with { X = x > Edge ? -Edge : x };
    }
}
