namespace GameFrame;

/// <summary>Turns without end, also while the game stands: rays behind a prize, a wheel of spokes.</summary>
public sealed class Turning : Component, IEachFrame
{
    /// <summary>Degrees a second, against the clock.</summary>
    public float speed = 14;

    /// <summary>Jumps by so many degrees at a time; 0 turns smoothly.</summary>
    public float step;

    float angle;

    public void EachFrame()
    {
        angle = (angle + speed * Engine.Clock.UnscaledDelta) % 360;
        var shown = step > 0 ? MathF.Round(angle / step) * step : angle;
        Node.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, shown * MathF.PI / 180);
    }
}
