using static Varnlake.Content.Modelling.Blend;

namespace Varnlake.Content.Modelling;

/// <summary>What the simplifier compares at a point, besides its place.</summary>
readonly record struct Look(Vector3 Normal, float Brightness);

/// <summary>Merges neighbouring points, the least noticed first, until the next merge would be seen.</summary>
sealed class Simplifier
{
    // How much a turned normal or another brightness weighs against a shifted point.
    const double NormalWeight = .05, BrightnessWeight = .25;
    const double PaintBorder = 8, OpenRim = 3;

    readonly Vector3[] points;
    readonly Facet[] facets;
    readonly bool[] gone;
    readonly List<int>[] around;
    readonly int[] version;
    readonly double[] looks;
    readonly float[] importance;
    readonly double[] areas;
    readonly Quadrics quadrics;
    readonly PriorityQueue<(int A, int B, int VersionA, int VersionB, float Way), double> queue = new();
    readonly int[] seen;
    readonly List<int> nearB = [];
    int living, mark;

    Simplifier(Skin skin, Look[] look, float[] importance)
    {
        this.importance = importance;
        points = [.. skin.Points];
        facets = [.. skin.Facets];
        living = facets.Length;
        gone = new bool[facets.Length];
        around = new List<int>[points.Length];
        version = new int[points.Length];
        areas = new double[points.Length];
        seen = new int[points.Length];
        quadrics = new Quadrics(points.Length);
        looks = new double[points.Length * Quadrics.Dimensions];
        for (var i = 0; i < points.Length; i++)
        {
            around[i] = new List<int>(8);
            var at = At(i);
            for (var k = 0; k < 3; k++)
            {
                at[k] = points[i][k];
                at[3 + k] = look[i].Normal[k] * NormalWeight;
            }
            at[6] = look[i].Brightness * BrightnessWeight;
        }
    }

    /// <param name="importance">A weight for each point: what nobody looks at may be coarser.</param>
    /// <param name="error">Mean error that may be seen, in units of the model.</param>
    public static Skin Run(Skin skin, Look[] look, float[] importance, double error, int most)
    {
        var simplifier = new Simplifier(skin, look, importance);
        using var lent = simplifier.quadrics;
        simplifier.Weigh();
        simplifier.Merge(error * error, most);
        return new Skin { Points = [.. simplifier.points], Facets = [.. simplifier.facets.Where((_, i) => !simplifier.gone[i])] }
            .Where(_ => true);
    }

    Span<double> At(int i) => looks.AsSpan(i * Quadrics.Dimensions, Quadrics.Dimensions);

    Vector3 Normal(in Facet f) => Vector3.Cross(points[f.B] - points[f.A], points[f.C] - points[f.A]);

    void Weigh()
    {
        var edges = new Dictionary<(int, int), (int Facet, int Count)>();
        for (var i = 0; i < facets.Length; i++)
        {
            var f = facets[i];
            double area = Normal(f).Length() / 2;
            foreach (var corner in (ReadOnlySpan<int>)[f.A, f.B, f.C])
            {
                around[corner].Add(i);
                areas[corner] += area;
                quadrics.AddPlane(corner, At(f.A), At(f.B), At(f.C), area);
            }
            foreach (var (a, b) in (ReadOnlySpan<(int, int)>)[(f.A, f.B), (f.B, f.C), (f.C, f.A)])
            {
                var edge = a < b ? (a, b) : (b, a);
                var known = edges.GetValueOrDefault(edge, (Facet: i, Count: 0));
                if (known.Count == 1 && facets[known.Facet].Paint != f.Paint)
                {
                    Fence(edge, i, PaintBorder);
                    Fence(edge, known.Facet, PaintBorder);
                }
                edges[edge] = (known.Facet, known.Count + 1);
            }
        }
        foreach (var (edge, (facet, count)) in edges)
            if (count == 1) Fence(edge, facet, OpenRim);
        foreach (var (a, b) in edges.Keys) Offer(a, b);
    }

    // A plane that stands upright on the border keeps its line.
    void Fence((int A, int B) edge, int facet, double weight)
    {
        var along = points[edge.B] - points[edge.A];
        var upright = Vector3.Cross(along, Normal(facets[facet]));
        var length = upright.Length();
        if (length < 1e-12f) return;
        upright /= length;
        quadrics.AddPlane(edge.A, upright, points[edge.A], along.LengthSquared() * weight);
        quadrics.AddPlane(edge.B, upright, points[edge.A], along.LengthSquared() * weight);
    }

    void Offer(int a, int b)
    {
        var error = quadrics.Along(a, b, At(a), At(b));
        var way = error.Lowest;
        // The mean over the surface touched; but a broken corner of a large board is no smaller for the board's size.
        var cost = error.At(way) / Math.Pow(Math.Min(areas[a] + areas[b], .6) + 1e-9, .9);
        // Long, thin triangles catch the light badly.
        cost += Vector3.DistanceSquared(points[a], points[b]) * 1e-6;
        queue.Enqueue((a, b, version[a], version[b], (float)way), cost * MathF.Max(importance[a], importance[b]));
    }

    void Merge(double error, int most)
    {
        var neighbours = new List<int>();
        while (queue.TryDequeue(out var edge, out var cost))
        {
            // Too many triangles are better than a broken thing.
            if (cost > error * (living <= most ? 1 : 30)) break;
            var (a, b, versionA, versionB, way) = edge;
            if (version[a] != versionA || version[b] != versionB) continue;
            var place = Vector3.Lerp(points[a], points[b], way);
            if (!Simple(a, b) || Folds(a, b, place) || Folds(b, a, place)) continue;

            Span<double> from = At(a), to = At(b);
            for (var k = 0; k < from.Length; k++) from[k] += (to[k] - from[k]) * way;
            points[a] = place;
            quadrics.Merge(a, b);
            areas[a] += areas[b];
            importance[a] = MathF.Max(importance[a], importance[b]);
            version[a]++;
            version[b] = -1;
            foreach (var i in around[b])
            {
                if (gone[i]) continue;
                var f = facets[i];
                if (f.A == a || f.B == a || f.C == a)
                {
                    gone[i] = true;
                    living--;
                    continue;
                }
                facets[i] = f with { A = f.A == b ? a : f.A, B = f.B == b ? a : f.B, C = f.C == b ? a : f.C };
                around[a].Add(i);
            }
            around[a].RemoveAll(i => gone[i]);
            neighbours.Clear();
            Collect(a, neighbours);
            foreach (var other in neighbours) Offer(a, other);
        }
    }

    // All points that share a triangle with this one, each once.
    int Collect(int point, List<int>? into = null)
    {
        mark++;
        seen[point] = mark;
        var count = 0;
        foreach (var i in around[point])
        {
            if (gone[i]) continue;
            var f = facets[i];
            Meet(f.A);
            Meet(f.B);
            Meet(f.C);
        }
        return count;

        void Meet(int other)
        {
            if (seen[other] == mark) return;
            seen[other] = mark;
            count++;
            into?.Add(other);
        }
    }

    // Two points may merge when they share no more neighbours than triangles: else the surface would pinch.
    bool Simple(int a, int b)
    {
        nearB.Clear();
        Collect(b, nearB);
        var total = Collect(a) + nearB.Count;
        int shared = 0, triangles = 0;
        foreach (var other in nearB)
            if (other != a && seen[other] == mark) shared++;
        foreach (var i in around[a])
            if (!gone[i] && (facets[i].A == b || facets[i].B == b || facets[i].C == b)) triangles++;
        return shared == triangles && total - shared >= 6;
    }

    // Moving a corner must not turn any of its other triangles over.
    bool Folds(int moved, int merged, Vector3 place)
    {
        foreach (var i in around[moved])
        {
            var f = facets[i];
            if (gone[i] || f.A == merged || f.B == merged || f.C == merged) continue;
            Vector3 a = f.A == moved ? place : points[f.A], b = f.B == moved ? place : points[f.B],
                c = f.C == moved ? place : points[f.C];
            Vector3 before = Normal(f), after = Vector3.Cross(b - a, c - a);
            float was = before.Length(), becomes = after.Length();
            if (becomes < 1e-9f || Vector3.Dot(before, after) < .25f * was * becomes) return true;
            // It must not lean away from the surface either, bit by bit.
            if (Vector3.Dot(Outwards(f.A) + Outwards(f.B) + Outwards(f.C), after) < .9f * becomes) return true;
        }
        return false;
    }

    Vector3 Outwards(int point)
    {
        var at = At(point);
        return Vector3.Normalize(new((float)at[3], (float)at[4], (float)at[5]));
    }
}
