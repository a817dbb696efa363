/*
 * Converts between degrees about x, y and z and quaternions, and finds the turn between two
 * directions. ToRotation turns about z first, then x, then y, and Of undoes exactly that order.
 */
namespace Awning;

/// <summary>Degrees, rotations and directions.</summary>
public static class Angles
{
    const float ToRadians = MathF.PI / 180;

    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    /// <summary>Angles of a rotation, each from 0 up to 360.</summary>
    public static Vector3 Of(Quaternion q)
    {
        // Rounding can push the sine past 1, where Asin would give NaN.
        var sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1f, 1f);
        float x, y, z;
        if (MathF.Abs(sinX) > 0.99999f)
        {
            // Looking straight up or down, y and z turn about the same axis: all of it goes to y.
            x = MathF.CopySign(MathF.PI / 2, sinX);
            // With x at 90, (90, 50, 20) comes back as (90, 30, 0), the same rotation.
            y = 2 * MathF.Atan2(q.Y, q.W);
            z = 0;
        }
        else
        {
            x = MathF.Asin(sinX);
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(Round(x / ToRadians), Round(y / ToRadians), Round(z / ToRadians));
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        if (from.LengthSquared() < 1e-12f || to.LengthSquared() < 1e-12f) return Quaternion.Identity;
        from = Vector3.Normalize(from);
        to = Vector3.Normalize(to);
        var dot = Vector3.Dot(from, to);
        if (dot > 0.999999f) return Quaternion.Identity;
        if (dot < -0.999999f)
        {
            // Opposite directions have no usable cross product, so a perpendicular axis is made
            // with X, or with Y when from lies close to X.
            var side = Vector3.Cross(from, MathF.Abs(from.X) < 0.9f ? Vector3.UnitX : Vector3.UnitY);
            return Quaternion.CreateFromAxisAngle(Vector3.Normalize(side), MathF.PI);
        }
        // Using 1 + dot as w halves the angle: X to Y gives (0, 0, 1, 1), normalized a quarter
        // turn about z.
        return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + dot));
    }

    /// <summary>
    /// A zero divisor gives 0 instead of infinity or NaN.
    /// </summary>
    internal static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);

    static float Round(float degrees)
    {
        // The remainder keeps its sign, so -30 needs the 360 added to become 330.
        degrees %= 360;
        if (degrees < 0) degrees += 360;
        return degrees >= 359.9999f ? 0 : degrees;
    }
}
