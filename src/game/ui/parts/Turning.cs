namespace GameFrame;

/// <summary>Turns without end, also while the game stands: rays behind a prize, a wheel of spokes.</summary>
public sealed class Turning : Component, IEachFrame
{
    /// <summary>Degrees a second, against the clock.</summary>
    public float speed = 14;

    /// <summary>Jumps by so many degrees at a time; 0 turns smoothly.</summary>
    public float step;

    float angle;

    public Pace Pace => Pace.Slow;

    public void EachFrame()
    {
        angle = (angle + speed * Engine.Clock.UnscaledDelta) % 360;
        if (!Engine.Clock.IsSlowStep) return;
        var shown = step > 0 ? MathF.Round(angle / step) * step : angle;
        Node.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, shown * MathF.PI / 180);
    }
}

/// <summary>Turns clockwise, a full turn in five seconds, and stands while the game does.</summary>
public sealed class RotateLightCycle : Component
{
    protected override void OnStarted() =>
        Node.SpinTo(Node.LocalAngles - new Vector3(0, 0, 360), 5).Ease(Ease.Linear).Endless();
}
