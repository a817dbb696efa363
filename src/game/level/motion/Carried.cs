namespace Varnlake;

/// <summary>A good in the player's hand: it comes to where the pointer is, and leans into its way.</summary>
public sealed class Carried(Vector3 middle)
{
    /// <summary>Seconds that it stays behind the pointer.</summary>
    const float Lag = .012f;

    /// <summary>Degrees for each unit a second.</summary>
    const float LeanBySpeed = 2.2f, MostLean = 14;

    Vector3 speed;

    /// <summary>Of the good, in the world.</summary>
    public Vector3 Middle { get; private set; } = middle;

    /// <summary>Where the middle shall be.</summary>
    public Vector3 Goal { get; set; } = middle;

    /// <returns>How far it leans, in degrees.</returns>
    public float Follow(float seconds)
    {
        if (seconds <= 0) return 0;
        var before = Middle;
        Middle = Vector3.Lerp(Middle, Goal, 1 - MathF.Exp(-seconds / Lag));
        speed = Vector3.Lerp(speed, (Middle - before) / seconds, 1 - MathF.Exp(-seconds / .03f));
        return Math.Clamp(-speed.X * LeanBySpeed, -MostLean, MostLean);
    }
}
