using static Varnlake.Content.Blend;

namespace Varnlake.Content;

/// <summary>How solids are placed, turned, stretched and repeated. Angles in degrees, against the clock as the player sees them.</summary>
public sealed partial class Solid
{
    public Solid At(double x, double y, double z = 0) => At(new Vector3((float)x, (float)y, (float)z));

    public Solid At(Vector3 place) => new(p => Distance(p - place));

    /// <summary>Tips the top towards the player.</summary>
    public Solid TurnX(double degrees)
    {
        var (s, c) = MathF.SinCos((float)degrees * Degree);
        return new(p => Distance(new(p.X, c * p.Y + s * p.Z, -s * p.Y + c * p.Z)));
    }

    /// <summary>Turns the front to the right.</summary>
    public Solid TurnY(double degrees)
    {
        var (s, c) = MathF.SinCos((float)degrees * Degree);
        return new(p => Distance(new(c * p.X - s * p.Z, p.Y, s * p.X + c * p.Z)));
    }

    /// <summary>Leans to the left.</summary>
    public Solid TurnZ(double degrees)
    {
        var (s, c) = MathF.SinCos((float)degrees * Degree);
        return new(p => Distance(new(c * p.X + s * p.Y, -s * p.X + c * p.Y, p.Z)));
    }

    public Solid Scale(double factor)
    {
        float k = (float)factor, inverse = 1 / k;
        return new(p => Distance(p * inverse) * k);
    }

    public Solid Stretch(double x, double y, double z)
    {
        var inverse = new Vector3(1 / (float)x, 1 / (float)y, 1 / (float)z);
        var smallest = (float)Math.Min(x, Math.Min(y, z));
        return new(p => Distance(p * inverse) * smallest);
    }

    /// <summary>What stands on the right stands on the left too.</summary>
    public Solid MirrorX() => new(p => Distance(new(MathF.Abs(p.X), p.Y, p.Z)));

    /// <summary>What stands in front stands behind too.</summary>
    public Solid MirrorZ() => new(p => Distance(new(p.X, p.Y, MathF.Abs(p.Z))));

    /// <summary>Copies in a circle round the upright axis. Model the one that faces the player.</summary>
    public Solid Around(int copies, double start = 0)
    {
        float sector = MathF.Tau / copies, first = (float)start * Degree;
        return new(p =>
        {
            float angle = MathF.Atan2(p.X, p.Z) - first, r = MathF.Sqrt(p.X * p.X + p.Z * p.Z);
            var (s, c) = MathF.SinCos(angle - sector * MathF.Round(angle / sector));
            return Distance(new(r * s, p.Y, r * c));
        });
    }

    /// <summary>Copies like the hours of a clock. Model the one at twelve.</summary>
    public Solid LikeHours(int copies, double start = 0)
    {
        float sector = MathF.Tau / copies, first = (float)start * Degree;
        return new(p =>
        {
            float angle = MathF.Atan2(p.X, p.Y) - first, r = MathF.Sqrt(p.X * p.X + p.Y * p.Y);
            var (s, c) = MathF.SinCos(angle - sector * MathF.Round(angle / sector));
            return Distance(new(r * s, r * c, p.Z));
        });
    }

    /// <summary>Bends space: the formula tells where a point was before.</summary>
    /// <param name="care">How far the result may still be trusted as a distance.</param>
    public Solid Warp(Func<Vector3, Vector3> before, double care = .8)
    {
        var trust = (float)care;
        return new(p => Distance(before(p)) * trust);
    }
}
