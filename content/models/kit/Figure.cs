using static Varnlake.Content.Modelling.Blend;

namespace Varnlake.Content.Modelling;

/// <summary>A flat figure, seen from the front, told like a <see cref="Solid"/> by the signed distance to its edge.</summary>
public sealed partial class Figure(Func<Vector2, float> distance)
{
    public float Distance(Vector2 p) => distance(p);

    public Figure At(double x, double y)
    {
        var place = new Vector2((float)x, (float)y);
        return new(p => distance(p - place));
    }

    /// <summary>Turns against the clock.</summary>
    public Figure Turn(double degrees)
    {
        var (s, c) = MathF.SinCos((float)degrees * Degree);
        return new(p => distance(new(c * p.X + s * p.Y, -s * p.X + c * p.Y)));
    }

    public Figure Scale(double factor)
    {
        var k = (float)factor;
        return new(p => distance(p / k) * k);
    }

    public Figure Join(Figure other, double soft = 0) => new(p => Near(distance(p), other.Distance(p), (float)soft));

    public Figure Cut(Figure other, double soft = 0) => new(p => Far(distance(p), -other.Distance(p), (float)soft));

    public Figure Keep(Figure other, double soft = 0) => new(p => Far(distance(p), other.Distance(p), (float)soft));

    public Figure Grow(double by) => new(p => distance(p) - (float)by);

    public Figure MirrorX() => new(p => distance(new(MathF.Abs(p.X), p.Y)));

    /// <summary>Copies like the hours of a clock. Draw the one at twelve.</summary>
    public Figure LikeHours(int copies)
    {
        var sector = MathF.Tau / copies;
        return new(p =>
        {
            var angle = MathF.Atan2(p.X, p.Y);
            var (s, c) = MathF.SinCos(angle - sector * MathF.Round(angle / sector));
            return distance(new Vector2(s, c) * p.Length());
        });
    }

    /// <summary>Looks distances up instead of working them out: faster for figures of many corners, and smoother.</summary>
    public Figure Tabulate(Bounds2 area, int width, bool mirrored = false)
    {
        var table = new DistanceTable(distance, area, width, mirrored);
        return new(table.Distance);
    }
}

/// <summary>A rectangle.</summary>
public readonly record struct Bounds2(Vector2 Min, Vector2 Max)
{
    public Vector2 Size => Max - Min;

    public static Bounds2 Around(IEnumerable<Vector2> points, float margin)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var p in points)
        {
            min = Vector2.Min(min, p);
            max = Vector2.Max(max, p);
        }
        return new(min - new Vector2(margin), max + new Vector2(margin));
    }
}
