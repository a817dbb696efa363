namespace Awning;

/// <summary>
/// The projection of a camera: how it maps the world to the game's screen. Screen points are game pixels from the bottom left;
/// their z is the distance along the camera's axis, not along the ray.
/// </summary>
/// <param name="Half">Half of what it shows, in world units: at any distance when flat, else at distance 1.</param>
public readonly record struct Lens(Vector3 Position, Quaternion Rotation, Vector2 Half, bool IsFlat, Vector2 Screen)
{
    const float Nothing = 1e-6f;

    /// <summary>See <see cref="Camera.Rise"/>.</summary>
    public float Rise { get; init; }

    /// <summary>
    /// Distance along the axis to the plane that a rise leaves as it is: the one through the origin of the world.
    /// </summary>
    internal float Focus => -Vector3.Dot(Position, Vector3.Transform(Vector3.UnitZ, Rotation));

    public Vector3 ToScreen(Vector3 world)
    {
        var seen = Vector3.Transform(world - Position, Quaternion.Conjugate(Rotation));
        if (Rise != 0) seen.Y += Rise * (seen.Z - Focus);
        var half = HalfAt(seen.Z);
        return new Vector3((new Vector2(seen.X, seen.Y) / half + Vector2.One) / 2 * Screen, seen.Z);
    }

    public Vector3 ToWorld(Vector3 point)
    {
        var seen = (new Vector2(point.X, point.Y) / Screen * 2 - Vector2.One) * HalfAt(point.Z);
        if (Rise != 0) seen.Y -= Rise * (point.Z - Focus);
        return Position + Vector3.Transform(new Vector3(seen, point.Z), Rotation);
    }

    /// <summary>From the camera through a point of the screen.</summary>
    public Ray RayAt(Vector2 point)
    {
        var from = ToWorld(new Vector3(point, 0));
        if (Rise != 0) return Slanting(from, ToWorld(new Vector3(point, 1)) - from);
        return IsFlat
            ? new Ray(from, Vector3.Transform(Vector3.UnitZ, Rotation))
            : new Ray(Position, ToWorld(new Vector3(point, 1)) - Position);
    }

    /// <summary>
    /// A slanting ray is longer than the way along the axis. It starts so much further ahead that both are the same where the
    /// field lies, for code that takes the one for the other.
    /// </summary>
    Ray Slanting(Vector3 from, Vector3 step) => new(from + step * (Focus * (1 - 1 / step.Length())), step);

    // In the plane of the camera itself everything would lie infinitely far to the side.
    Vector2 HalfAt(float depth) => IsFlat ? Half : Half * (MathF.Abs(depth) < Nothing ? Nothing : depth);
}
