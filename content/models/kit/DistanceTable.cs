/*
 * Samples a distance function once, in the constructor, and later answers from the stored grid by
 * blending four by four values.
 */
namespace Varnlake.Content.Modelling;

/// <summary>Distances on a grid, read with a cubic spline, so that surfaces made of them have no facets.</summary>
sealed class DistanceTable
{
    readonly float[] values;
    readonly Vector2 corner, inner, outer;
    readonly float step;
    readonly int width, height;
    readonly bool mirrored;

    public DistanceTable(Func<Vector2, float> distance, Bounds2 area, int width, bool mirrored)
    {
        this.width = width;
        this.mirrored = mirrored;
        // A mirrored figure is only kept from a little left of the middle.
        step = mirrored ? area.Max.X / (width - 4) : area.Size.X / (width - 1);
        // Column 3 falls on x = 0 and the last column on area.Max.X, so reads near the middle find
        // true values to its left.
        corner = new(mirrored ? -3 * step : area.Min.X, area.Min.Y);
        height = (int)MathF.Ceiling(area.Size.Y / step) + 1;
        values = new float[width * height];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                values[y * width + x] = distance(corner + new Vector2(x, y) * step);
        inner = corner + new Vector2(step * 1.5f);
        outer = corner + new Vector2(width - 2.5f, height - 2.5f) * step;
    }

    public float Distance(Vector2 p)
    {
        if (mirrored) p.X = MathF.Abs(p.X);
        var inside = Vector2.Clamp(p, inner, outer);
        var place = (inside - corner) / step;
        // Reads span x - 1 to x + 2, so these limits keep them inside the grid.
        int x = Math.Clamp((int)place.X, 1, width - 3), y = Math.Clamp((int)place.Y, 1, height - 3);
        Vector4 across = Weights(place.X - x), up = Weights(place.Y - y);
        var sum = 0f;
        for (var row = 0; row < 4; row++)
        {
            var i = (y - 1 + row) * width + x - 1;
            sum += up[row] * Vector4.Dot(across, new Vector4(values[i], values[i + 1], values[i + 2], values[i + 3]));
        }
        // Beyond the readable area .8 of the remaining way is added, less than its full length.
        return inside == p ? sum : sum + (p - inside).Length() * .8f;
    }

    static Vector4 Weights(float t)
    {
        // The weights add up to 1. At t = 0 they are 1/6, 4/6, 1/6 and 0, so even on a grid point
        // the neighbours count and the result is smoothed.
        float t2 = t * t, t3 = t2 * t;
        return new Vector4(1 - 3 * t + 3 * t2 - t3, 4 - 6 * t2 + 3 * t3, 1 + 3 * t + 3 * t2 - 3 * t3, t3) / 6;
    }
}
