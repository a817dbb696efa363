/*
 * Splits triangles where a function changes sign and gives the negative side a paint number.
 * Painting and trimming share this one cut; trimming then removes the facets it has marked. Each
 * cut replaces the skin's facet list and adds border points to its point list.
 */
namespace Varnlake.Content.Modelling;

/// <summary>Cuts triangles along the borders of painted regions, so that borders are sharp without any texture.</summary>
static class PaintCutter
{
    public static void Cut(Skin skin, Part part)
    {
        // Where regions overlap, the later paint wins, as it overwrites the number.
        for (var i = 0; i < part.Paints.Count; i++) Cut(skin, part.Paints[i].Where, i + 1);
    }

    /// <summary>Drops what lies a little deep inside another solid. The cut follows the seam and keeps it clean.</summary>
    public static void Trim(Skin skin, Solid other, float depth)
    {
        // With a depth of .09, a point at distance -.1 gives -.01 and goes; one at -.05 stays.
        Cut(skin, p => other.Bounds.SquaredDistance(p) > 0 ? 1 : other.Distance(p) + depth, Dropped);
        skin.Facets.RemoveAll(f => f.Paint == Dropped);
    }

    const int Dropped = -1;

    static void Cut(Skin skin, Func<Vector3, float> where, int paint)
    {
        var points = skin.Points;
        var values = new List<float>(points.Count);
        foreach (var p in points)
        {
            var value = where(p);
            // Points almost on the border count as outside, so no corner has the value zero.
            values.Add(MathF.Abs(value) < 1e-5f ? 1e-5f : value);
        }
        var cuts = new Dictionary<(int, int), int>();
        var facets = new List<Facet>(skin.Facets.Count);
        foreach (var f in skin.Facets)
        {
            bool a = values[f.A] < 0, b = values[f.B] < 0, c = values[f.C] < 0;
            if (a == b && b == c)
            {
                facets.Add(a ? f with { Paint = paint } : f);
                continue;
            }
            // The corner that is alone on its side comes first.
            var (tip, next, last) = b != a && b != c ? (f.B, f.C, f.A) : c != a && c != b ? (f.C, f.A, f.B) : (f.A, f.B, f.C);
            int first = Border(tip, next), second = Border(tip, last);
            int tipPaint = values[tip] < 0 ? paint : f.Paint, restPaint = values[tip] < 0 ? f.Paint : paint;
            facets.Add(new(tip, first, second, f.Part, tipPaint));
            facets.Add(new(first, next, last, f.Part, restPaint));
            facets.Add(new(first, last, second, f.Part, restPaint));
        }
        skin.Facets = facets;

        int Border(int from, int to)
        {
            // Both triangles at an edge ask for it in opposite directions; one order and one
            // stored point keep them joined without a crack.
            if (from > to) (from, to) = (to, from);
            if (cuts.TryGetValue((from, to), out var known)) return known;
            Vector3 a = points[from], b = points[to];
            var inside = values[from] < 0;
            // Twelve halvings narrow the crossing to 1/4096 of the edge.
            for (var i = 0; i < 12; i++)
            {
                var middle = (a + b) / 2;
                if (where(middle) < 0 == inside) a = middle;
                else b = middle;
            }
            points.Add((a + b) / 2);
            // Keeps values in step with points.
            values.Add(0);
            return cuts[(from, to)] = points.Count - 1;
        }
    }
}
