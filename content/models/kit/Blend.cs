namespace Varnlake.Content.Modelling;

/// <summary>The few sums that every shape is made of.</summary>
static class Blend
{
    public const float Degree = MathF.PI / 180;

    public static Vector3 ToVector(this (double X, double Y, double Z) p) => new((float)p.X, (float)p.Y, (float)p.Z);

    public static Vector2 ToVector(this (double X, double Y) p) => new((float)p.X, (float)p.Y);

    public static float Clamp(float x) => x < 0 ? 0 : x > 1 ? 1 : x;

    public static float Mix(float a, float b, float t) => a + (b - a) * t;

    /// <summary>0 below a, 1 above b, and a soft way between.</summary>
    public static float Step(float a, float b, float x)
    {
        var t = Clamp((x - a) / (b - a));
        return t * t * (3 - 2 * t);
    }

    /// <summary>The smaller of two distances; where both are alike, the seam is filled over a width of "soft".</summary>
    public static float Near(float a, float b, float soft)
    {
        if (soft <= 0) return a < b ? a : b;
        var h = MathF.Max(soft - MathF.Abs(a - b), 0) / soft;
        return MathF.Min(a, b) - h * h * soft * .25f;
    }

    /// <summary>The larger of two distances, its edge rounded over a width of "soft".</summary>
    public static float Far(float a, float b, float soft) => -Near(-a, -b, soft);

    /// <summary>Distance to a straight shape that goes on for ever, limited to a thickness, with a rounded edge.</summary>
    public static float Slab(float side, float cap, float round)
    {
        side += round;
        cap += round;
        float x = MathF.Max(side, 0), y = MathF.Max(cap, 0);
        return MathF.Min(MathF.Max(side, cap), 0) + MathF.Sqrt(x * x + y * y) - round;
    }
}
