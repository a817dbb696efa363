namespace Awning;

/// <summary>
/// How a model stands on the screen, in real pixels: where its origin is, and how far one unit along each of its axes
/// leads to the right, up and away. Within one model perspective is too weak to see, so that is all there is to know.
/// </summary>
readonly record struct Pose(Vector3 Right, Vector3 Up, Vector3 Away, Vector2 Origin)
{
    public static Pose Of(in Matrix4x4 toWorld, in DrawCamera camera, Vector2 screen)
    {
        var seen = toWorld * camera.View;
        var m = seen * camera.Projection;
        var depth = m.M44 == 0 ? 1e-6f : m.M44;
        var at = new Vector2(m.M41, m.M42) / depth;
        var shrinking = new Vector3(m.M14, m.M24, m.M34);
        var half = screen / 2;
        return new Pose(
            (new Vector3(m.M11, m.M21, m.M31) - shrinking * at.X) * (half.X / depth),
            (new Vector3(m.M12, m.M22, m.M32) - shrinking * at.Y) * (half.Y / depth),
            new Vector3(seen.M13, seen.M23, seen.M33),
            (at + Vector2.One) * half);
    }

    /// <summary>A node scaled to nothing shows nothing, nor does one in the plane of the camera, or with a bad number.</summary>
    public bool IsFlat =>
        !(MathF.Abs(Vector3.Dot(Vector3.Cross(Right, Up), Away)) >= 1e-9f && Right.LengthSquared() + Up.LengthSquared() < 1e12f);
    public bool IsMirrored => Vector3.Dot(Vector3.Cross(Right, Up), Away) < 0;

    /// <summary>Scale of the model in the world: depth is measured there.</summary>
    public float Size => Away.Length();

    /// <summary>The same look wherever it stands.</summary>
    public bool Turned(in Pose other) => Right != other.Right || Up != other.Up;

    public Pose Scaled(float by) => new(Right * by, Up * by, Away * by, Origin);

    public Vector2 Offset(Vector3 point) => new(Vector3.Dot(Right, point), Vector3.Dot(Up, point));

    /// <summary>
    /// The flat change that brings a picture of this pose closest to another one, and how many pixels it is off at worst for a
    /// model that reaches so far from its origin. Moving, leaning in the picture's plane, growing and squashing cost nothing.
    /// </summary>
    public (Matrix3x2 Change, float Error) To(in Pose other, Vector3 reach)
    {
        var weight = reach * reach;
        var (right, up) = (Right * weight, Up * weight);
        float xx = Vector3.Dot(right, Right), xy = Vector3.Dot(right, Up), yy = Vector3.Dot(up, Up);
        var size = xx * yy - xy * xy;
        if (size <= 1e-12f * xx * yy) return (Matrix3x2.Identity, float.MaxValue);
        var x = new Vector2(Vector3.Dot(right, other.Right), Vector3.Dot(up, other.Right));
        var y = new Vector2(Vector3.Dot(right, other.Up), Vector3.Dot(up, other.Up));
        x = new Vector2(x.X * yy - x.Y * xy, x.Y * xx - x.X * xy) / size;
        y = new Vector2(y.X * yy - y.Y * xy, y.Y * xx - y.X * xy) / size;
        var error = MathF.Max(Off(Right * x.X + Up * x.Y - other.Right, reach), Off(Right * y.X + Up * y.Y - other.Up, reach));
        return (new Matrix3x2(x.X, y.X, x.Y, y.Y, other.Origin.X, other.Origin.Y), error);
    }

    static float Off(Vector3 difference, Vector3 reach) => Vector3.Dot(Vector3.Abs(difference), reach);
}
