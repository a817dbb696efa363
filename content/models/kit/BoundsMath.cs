/*
 * Offers unions, tests and distances for Bounds as extension methods that build new boxes from the
 * corners.
 */
namespace Varnlake.Content.Modelling;

/// <summary>What the kit asks of boxes.</summary>
static class BoundsMath
{
    /// <summary>
    /// A start for unions: with Min above Max on each axis, it adds nothing to a box it is joined
    /// with.
    /// </summary>
    public static readonly Bounds Nothing = new(new Vector3(float.MaxValue), new Vector3(float.MinValue));

    public static Bounds With(this Bounds box, Bounds other) =>
        new(Vector3.Min(box.Min, other.Min), Vector3.Max(box.Max, other.Max));

    public static Bounds With(this Bounds box, Vector3 point) => new(Vector3.Min(box.Min, point), Vector3.Max(box.Max, point));

    public static Bounds Grown(this Bounds box, float by) => new(box.Min - new Vector3(by), box.Max + new Vector3(by));

    /// <summary>
    /// A union leaves the box unchanged just when the other adds nothing, so a box contains itself
    /// and Nothing.
    /// </summary>
    public static bool Contains(this Bounds box, Bounds other) => box.With(other) == box;

    public static bool Meets(this Bounds box, Bounds other) =>
        Vector3.Max(box.Min, other.Min) is var low && Vector3.Min(low, Vector3.Min(box.Max, other.Max)) == low;

    /// <summary>Square of the way from a point to the box; zero inside.</summary>
    public static float SquaredDistance(this Bounds box, Vector3 p) =>
        Vector3.Max(Vector3.Max(box.Min - p, p - box.Max), Vector3.Zero).LengthSquared();
}
