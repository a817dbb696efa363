namespace Varnlake.Content.Modelling;

/// <summary>
/// A shape as a signed distance field (SDF): how far any point lies from its surface, negative inside, zero on it.
/// </summary>
/// <remarks>
/// Everything is modeled as the player sees it: x to the right, y up, z towards the player, the foot at y = 0.
/// Ten units here are one unit of the play field, so a can is 2.7 wide and 4.5 high.
/// <see cref="Mesher"/> turns this into the axes of the game; no model has to think of them.
/// </remarks>
public sealed partial class Solid(Func<Vector3, float> distance)
{
    const float Everywhere = 12.8f;

    Bounds? bounds;

    public float Distance(Vector3 p) => distance(p);

    /// <summary>A shape from a formula of one's own.</summary>
    public static Solid From(Func<Vector3, double> formula) => new(p => (float)formula(p));

    /// <summary>The box around the shape, a little too large rather than too small.</summary>
    public Bounds Bounds => bounds ??= Measure();

    /// <summary>Which way the distance grows fastest, and how fast: the normal of the surface near it.</summary>
    public Vector3 Slope(Vector3 p, float step)
    {
        Vector3 x = new(step, 0, 0), y = new(0, step, 0), z = new(0, 0, step);
        return new Vector3(
            distance(p + x) - distance(p - x),
            distance(p + y) - distance(p - y),
            distance(p + z) - distance(p - z)) / (2 * step);
    }

    /// <summary>Walks a point that lies near the surface onto it.</summary>
    public Vector3 Settle(Vector3 p, float step, float reach, int tries)
    {
        for (var i = 0; i < tries; i++)
        {
            var slope = Slope(p, step);
            var steep = slope.LengthSquared();
            if (steep < 1e-3f) break;
            var way = slope * (distance(p) / steep);
            var length = way.Length();
            if (length > reach) way *= reach / length;
            p -= way;
            if (length < 1e-4f) break;
        }
        return p;
    }

    /// <summary>Where someone who looks from a point in a direction sees the surface.</summary>
    public Vector3 Hit((double X, double Y, double Z) from, (double X, double Y, double Z) towards)
    {
        var start = from.ToVector();
        var direction = Vector3.Normalize(towards.ToVector());
        var way = 0f;
        for (var i = 0; i < 200 && way < 20; i++)
        {
            var d = distance(start + direction * way);
            if (d < .001f) break;
            way += d * .8f;
        }
        return start + direction * way;
    }

    /// <summary>Radians round the upright axis: 0 towards the player, positive to the right.</summary>
    public static double Heading(Vector3 p) => Math.Atan2(p.X, p.Z);

    /// <summary>How far a point lies from the upright axis.</summary>
    public static double Reach(Vector3 p) => Math.Sqrt(p.X * p.X + p.Z * p.Z);

    /// <summary>From one seed of a sunflower to the next, in radians: however many there are, they lie evenly.</summary>
    public const double GoldenAngle = 2.39996;

    /// <summary>The point of the surface that the player sees at x, y.</summary>
    public Vector3 Front(double x, double y) => Hit((x, y, 8), (0, 0, -1));

    Bounds Measure()
    {
        // Bent shapes lie about distances from afar, so the search starts with small steps.
        const float Half = .8f;
        var found = BoundsMath.Nothing;
        for (var z = Half - Everywhere; z < Everywhere; z += 2 * Half)
            for (var y = Half - Everywhere; y < Everywhere; y += 2 * Half)
                for (var x = Half - Everywhere; x < Everywhere; x += 2 * Half)
                    Search(new(x, y, z), Half, ref found);
        return found == BoundsMath.Nothing
            ? throw new InvalidOperationException("A solid without any surface.") : found.Grown(.03f);
    }

    // Halves cubes that may hold a piece of the surface, and skips what lies inside the box found so far.
    void Search(Vector3 center, float half, ref Bounds found)
    {
        var cube = new Bounds(center - new Vector3(half), center + new Vector3(half));
        if (found.Contains(cube) || distance(center) > half * 1.75f) return;
        if (half < .06f)
        {
            found = found.With(cube);
            return;
        }
        half /= 2;
        for (var corner = 0; corner < 8; corner++)
        {
            var side = new Vector3((corner & 1) * 2 - 1, (corner & 2) - 1, (corner & 4) / 2 - 1);
            Search(center + side * half, half, ref found);
        }
    }
}
