using static Varnlake.Content.Modelling.Blend;

namespace Varnlake.Content.Modelling;

/// <summary>How solids are placed, turned, stretched and repeated. Angles in degrees, against the clock.</summary>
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
            var r = MathF.Sqrt(p.X * p.X + p.Z * p.Z);
            var (near, next) = Neighbors(MathF.Atan2(p.X, p.Z) - first, sector);
            return MathF.Min(Distance(new(r * near.Sin, p.Y, r * near.Cos)), Distance(new(r * next.Sin, p.Y, r * next.Cos)));
        });
    }

    /// <summary>Copies like the hours of a clock. Model the one at twelve.</summary>
    public Solid LikeHours(int copies, double start = 0)
    {
        float sector = MathF.Tau / copies, first = (float)start * Degree;
        return new(p =>
        {
            var r = MathF.Sqrt(p.X * p.X + p.Y * p.Y);
            var (near, next) = Neighbors(MathF.Atan2(p.X, p.Y) - first, sector);
            return MathF.Min(Distance(new(r * near.Sin, r * near.Cos, p.Z)), Distance(new(r * next.Sin, r * next.Cos, p.Z)));
        });
    }

    // The two copies nearest to an angle; one alone would be cut off where it reaches over its sector.
    static ((float Sin, float Cos) Near, (float Sin, float Cos) Next) Neighbors(float angle, float sector)
    {
        var rest = angle - sector * MathF.Round(angle / sector);
        return (MathF.SinCos(rest), MathF.SinCos(rest > 0 ? rest - sector : rest + sector));
    }

    /// <summary>Bends a flat piece round the upright axis, like a label round a bottle. Model it at z = 0.</summary>
    public Solid Wrap(double radius)
    {
        var r = (float)radius;
        return new(p => Distance(new(MathF.Atan2(p.X, p.Z) * r, p.Y, MathF.Sqrt(p.X * p.X + p.Z * p.Z) - r)));
    }

    /// <summary>Lays a piece flat on this surface, where the player sees it at x, y. Model it facing the player.</summary>
    public Solid Pin(Solid piece, double x, double y)
    {
        var place = Front(x, y);
        var turn = Facing(Vector3.Normalize(Slope(place, .03f)));
        return new(p => piece.Distance(Vector3.Transform(p - place, turn)));
    }

    // Turns a direction back towards the player.
    static Quaternion Facing(Vector3 normal)
    {
        var axis = Vector3.Cross(normal, Vector3.UnitZ);
        var turn = new Quaternion(axis, 1 + normal.Z);
        return Quaternion.Normalize(turn);
    }

    /// <summary>Bends space: the formula tells where a point was before.</summary>
    /// <param name="care">How far the result may still be trusted as a distance.</param>
    public Solid Warp(Func<Vector3, Vector3> before, double care = .8)
    {
        var trust = (float)care;
        return new(p => Distance(before(p)) * trust);
    }
}
