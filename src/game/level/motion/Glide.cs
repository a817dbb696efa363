namespace Varnlake;

/// <summary>The way of a good to its cell: across before the racks, and then into its own.</summary>
/// <param name="Across">Seconds of the first part.</param>
public record struct Glide(float Across)
{
    /// <summary>So much of the way is done when it touches: after a stop its landing would be a second, separate motion.</summary>
    const float Touch = .6f;

    /// <summary>Seconds of the second part, if there is one.</summary>
    public float Into { get; init; }

    /// <summary>How high it rises on its way.</summary>
    public float Arc { get; init; } = .06f;

    /// <summary>Seen from its cell.</summary>
    public Vector3 From { get; init; }
    public double Since { get; init; }

    /// <summary>It hesitates for a moment before it goes.</summary>
    public bool IsReluctant { get; init; }

    /// <summary>Called when it touches.</summary>
    public Action? Landed { get; set; }

    public readonly float Length => Across + Into;

    /// <summary>Where it is now, from its cell.</summary>
    public Vector3 At(double now)
    {
        var time = (float)(now - Since);
        if (Length == 0) return Vector3.Zero;
        if (time >= Length * Touch && Landed is { } touch)
        {
            Landed = null;
            touch();
        }
        if (time >= Length - 1e-5f) return Vector3.Zero;
        var way = Along(Math.Clamp(time / Across, 0, 1));
        var deep = Into > 0 ? Ease.OutQuad.At(Math.Clamp((time - Across) / Into, 0, 1)) : way;
        // What is nearer is seen lower. It flies to where its place is seen, over the lip, and only then sinks into the rack.
        var near = From.Z * (1 - deep);
        var arc = 4 * way * (1 - way) * Arc * MathF.Min(1, MathF.Abs(From.X) * 2);
        return new Vector3(From.X * (1 - way), (From.Y + Sight.Rise * From.Z) * (1 - way) - Sight.Rise * near + arc, near);
    }

    /// <summary>Nine tenths of the way are done in half of the time.</summary>
    readonly float Along(float part)
    {
        var fast = 1 - MathF.Pow(1 - part, 3);
        return IsReluctant ? part * part * (3 - 2 * part) * .7f + fast * .3f : fast;
    }
}
