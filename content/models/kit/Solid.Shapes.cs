using static Varnlake.Content.Modelling.Blend;

namespace Varnlake.Content.Modelling;

/// <summary>The simple solids. All stand centered on the origin and are moved from there.</summary>
public sealed partial class Solid
{
    public static Solid Ball(double radius)
    {
        var r = (float)radius;
        return new(p => p.Length() - r);
    }

    /// <summary>A ball with three radii of its own.</summary>
    public static Solid Ellipsoid(double x, double y, double z)
    {
        var radii = new Vector3((float)x, (float)y, (float)z);
        var squares = radii * radii;
        var smallest = MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z));
        return new(p =>
        {
            float a = (p / radii).Length(), b = (p / squares).Length();
            return b < 1e-6f ? -smallest : a * (a - 1) / b;
        });
    }

    /// <summary>A box of full width, height and depth, its edges rounded.</summary>
    public static Solid Box(double width, double height, double depth, double round = 0)
    {
        var r = (float)round;
        var core = new Vector3((float)width, (float)height, (float)depth) / 2 - new Vector3(r);
        return new(p =>
        {
            var q = Vector3.Abs(p) - core;
            return Vector3.Max(q, Vector3.Zero).Length() + MathF.Min(MathF.Max(q.X, MathF.Max(q.Y, q.Z)), 0) - r;
        });
    }

    /// <summary>An upright cylinder.</summary>
    public static Solid Cylinder(double radius, double height, double round = 0)
    {
        float r = (float)radius, half = (float)height / 2, edge = (float)round;
        return new(p => Slab(MathF.Sqrt(p.X * p.X + p.Z * p.Z) - r, MathF.Abs(p.Y) - half, edge));
    }

    /// <summary>A cylinder that shows its round face to the player.</summary>
    public static Solid Disc(double radius, double depth, double round = 0) => Cylinder(radius, depth, round).TurnX(90);

    /// <summary>An upright cone with a flat top, like a cup.</summary>
    public static Solid Cone(double bottom, double top, double height, double round = 0)
    {
        var edge = (float)round;
        float low = MathF.Max((float)bottom - edge, 0), high = MathF.Max((float)top - edge, 0), half = (float)height / 2 - edge;
        var corner = new Vector2(high, half);
        var flank = new Vector2(high - low, 2 * half);
        var squared = flank.LengthSquared();
        return new(p =>
        {
            var q = new Vector2(MathF.Sqrt(p.X * p.X + p.Z * p.Z), p.Y);
            var cap = new Vector2(q.X - MathF.Min(q.X, q.Y < 0 ? low : high), MathF.Abs(q.Y) - half);
            var side = q - corner + flank * Clamp(Vector2.Dot(corner - q, flank) / squared);
            var sign = side.X < 0 && cap.Y < 0 ? -1 : 1;
            return sign * MathF.Sqrt(MathF.Min(cap.LengthSquared(), side.LengthSquared())) - edge;
        });
    }

    /// <summary>A stick with round ends, which may differ in thickness.</summary>
    public static Solid Capsule((double X, double Y, double Z) from, (double X, double Y, double Z) to, double radius,
        double? endRadius = null)
    {
        float r1 = (float)radius, r2 = (float)(endRadius ?? radius);
        var start = from.ToVector();
        var along = to.ToVector() - start;
        var squared = along.LengthSquared() + 1e-9f;
        var slant = 1 / MathF.Sqrt(1 + (r1 - r2) * (r1 - r2) / squared);
        return new(p =>
        {
            var way = p - start;
            var t = Clamp(Vector3.Dot(way, along) / squared);
            return ((way - along * t).Length() - Mix(r1, r2, t)) * slant;
        });
    }

    /// <summary>A lying ring.</summary>
    public static Solid Ring(double radius, double thickness)
    {
        float r = (float)radius, thick = (float)thickness;
        return new(p =>
        {
            var away = MathF.Sqrt(p.X * p.X + p.Z * p.Z) - r;
            return MathF.Sqrt(away * away + p.Y * p.Y) - thick;
        });
    }

    /// <summary>A ring that shows its hole to the player.</summary>
    public static Solid Hoop(double radius, double thickness) => Ring(radius, thickness).TurnX(90);

    /// <summary>Everything on one side of a plane that faces "normal", "height" away from the origin. To cut with.</summary>
    public static Solid Below((double X, double Y, double Z) normal, double height)
    {
        var n = Vector3.Normalize(normal.ToVector());
        var h = (float)height;
        return new(p => Vector3.Dot(p, n) - h);
    }

    /// <summary>All that lies above a height.</summary>
    public static Solid Above(double y) => Below((0, -1, 0), -y);

    /// <summary>A flat figure given depth. The outline keeps its size, the edges are rounded.</summary>
    public static Solid Extrude(Figure figure, double depth, double round = 0)
    {
        float half = (float)depth / 2, edge = (float)round;
        return new(p => Slab(figure.Distance(new Vector2(p.X, p.Y)), MathF.Abs(p.Z) - half, edge));
    }

    /// <summary>A figure turned round the upright axis, like clay on a wheel: points of radius and height.</summary>
    public static Solid Turned(double round, params (double Radius, double Y)[] profile) =>
        Spin(Figure.Profile(profile.Select(q => (Math.Max(q.Radius - round, 0), q.Y)), (float)round));

    /// <summary>The same with a smooth curve through the points.</summary>
    public static Solid TurnedSmooth(double round, params (double Radius, double Y)[] profile) =>
        Spin(Figure.SmoothProfile(profile.Select(q => (Math.Max(q.Radius - round, 0), q.Y)).ToArray(), (float)round));

    static Solid Spin(Figure half) => new(p => half.Distance(new Vector2(MathF.Sqrt(p.X * p.X + p.Z * p.Z), p.Y)));

    /// <summary>A leaf that grows from the origin along +y and bends towards the player.</summary>
    public static Solid Leaf(double length, double width, double thickness = .12, double bend = .25)
    {
        float len = (float)length, curl = (float)bend;
        return Extrude(Figure.Leaf(length, width), thickness, thickness * .45)
            .Warp(p =>
            {
                var along = Math.Clamp(p.Y, 0, len);
                return new(p.X, p.Y, p.Z - curl * along * along / len + .1f * MathF.Min(MathF.Abs(p.X), len));
            }, .75);
    }
}
