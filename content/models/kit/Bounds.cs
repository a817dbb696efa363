/*
 * Describes a box by two corners and answers questions of union, overlap and distance, returning
 * new values and leaving the box as it is.
 */
namespace Varnlake.Content;

/// <summary>A box along the axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>
    /// Its corners are reversed, so the first With takes over the other's corners: adding (1, 2, 3)
    /// gives a box of just that point.
    /// </summary>
    public static readonly Bounds Nothing = new(new Vector3(float.MaxValue), new Vector3(float.MinValue));

    public Vector3 Size => Max - Min;

    public Vector3 Centre => (Min + Max) / 2;

    public Bounds With(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public Bounds With(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public Bounds Grown(float by) => new(Min - new Vector3(by), Max + new Vector3(by));

    public bool Contains(Bounds other) =>
        Vector3.Min(Min, other.Min) == Min && Vector3.Max(Max, other.Max) == Max;

    /// <summary>
    /// The pattern always matches and merely names the larger lower corner. Boxes that share a face
    /// meet.
    /// </summary>
    public bool Meets(Bounds other) => Vector3.Max(Min, other.Min) is var low && Vector3.Min(low, Vector3.Min(Max, other.Max)) == low;

    /// <summary>Square of the way from a point to the box; zero inside.</summary>
    public float SquaredDistance(Vector3 p) =>
        Vector3.Max(Vector3.Max(Min - p, p - Max), Vector3.Zero).LengthSquared();
}
