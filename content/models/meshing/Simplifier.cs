namespace Varnlake.Content.Modelling;

/// <summary>What the simplifier compares at a point, besides its place.</summary>
readonly record struct Look(Vector3 Normal, float Brightness);

/// <summary>
/// Mesh simplification: merges neighboring points, the least noticed first, until the next merge would be seen.
/// </summary>
sealed class Simplifier
{
    // How much a turned normal or another brightness weighs against a shifted point.
    const double NormalWeight = .05, BrightnessWeight = .25;
    const double PaintBorder = 24, OpenRim = 24;

    /// <summary>Least importance of a point on an open rim: it has to stay inside the part that hides it, also at the back.</summary>
    const float RimImportance = 3;

    readonly EditableMesh mesh;
    readonly int[] version;
    readonly double[] looks, areas;
    readonly float[] importance;
    readonly Quadrics quadrics;

    Simplifier(Skin skin, Look[] looks, float[] importance)
    {
        this.importance = importance;
        mesh = new EditableMesh(skin, looks);
        version = new int[looks.Length];
        areas = new double[looks.Length];
        quadrics = new Quadrics(looks.Length);
        this.looks = new double[looks.Length * Quadrics.Dimensions];
        for (var i = 0; i < looks.Length; i++)
        {
            var at = At(i);
            for (var k = 0; k < 3; k++)
            {
                at[k] = skin.Points[i][k];
                at[3 + k] = looks[i].Normal[k] * NormalWeight;
            }
            at[6] = looks[i].Brightness * BrightnessWeight;
        }
    }

    /// <param name="importance">A weight for each point: what nobody looks at may be coarser.</param>
    /// <param name="error">Mean error that may be seen, in units of the model.</param>
    /// <param name="most">More triangles than this are only kept where the thing would break without them.</param>
    public static Skin Run(Skin skin, Look[] looks, float[] importance, double error, int most)
    {
        var simplifier = new Simplifier(skin, looks, importance);
        using var lent = simplifier.quadrics;
        simplifier.Weigh();
        // Most points lie in calm places: they go in quick rounds, without being sorted.
        for (var round = 1; round <= 4; round++) simplifier.Sweep(error * error * .02 * round);
        simplifier.Sort(error * error, most);
        return simplifier.mesh.ToSkin();
    }

    Span<double> At(int i) => looks.AsSpan(i * Quadrics.Dimensions, Quadrics.Dimensions);

    void Weigh()
    {
        for (var i = 0; i < mesh.Facets.Length; i++)
        {
            var f = mesh.Facets[i];
            double area = mesh.Normal(f).Length() / 2;
            foreach (var corner in (ReadOnlySpan<int>)[f.A, f.B, f.C])
            {
                areas[corner] += area;
                quadrics.AddPlane(corner, At(f.A), At(f.B), At(f.C), area);
            }
            Fence(f, i, f.A, f.B);
            Fence(f, i, f.B, f.C);
            Fence(f, i, f.C, f.A);
        }
    }

    // On a paint border or an open rim, a plane that stands upright on the edge keeps its line.
    void Fence(in Facet f, int index, int a, int b)
    {
        var across = mesh.Across(index, a, b);
        if (across >= 0 && mesh.Facets[across].Paint == f.Paint) return;
        if (across < 0)
        {
            importance[a] = MathF.Max(importance[a], RimImportance);
            importance[b] = MathF.Max(importance[b], RimImportance);
        }
        var along = mesh.Points[b] - mesh.Points[a];
        var upright = Vector3.Cross(along, mesh.Normal(f));
        var length = upright.Length();
        if (length < 1e-12f) return;
        var weight = along.LengthSquared() * (across < 0 ? OpenRim : PaintBorder);
        quadrics.AddPlane(a, upright / length, mesh.Points[a], weight);
        quadrics.AddPlane(b, upright / length, mesh.Points[a], weight);
    }

    (double Cost, float Way) Weigh(int a, int b)
    {
        var error = quadrics.Along(a, b, At(a), At(b));
        var way = error.Lowest;
        // The mean over the surface touched; but a broken corner of a large board is no smaller for the board's size.
        var cost = error.At(way) / Math.Pow(Math.Min(areas[a] + areas[b], .6) + 1e-9, .9);
        // Long, thin triangles catch the light badly.
        cost += Vector3.DistanceSquared(mesh.Points[a], mesh.Points[b]) * 1e-6;
        return (cost * MathF.Max(importance[a], importance[b]), (float)way);
    }

    void Sweep(double limit)
    {
        var busy = new bool[version.Length];
        for (var i = 0; i < mesh.Facets.Length; i++)
        {
            if (mesh.IsGone(i)) continue;
            var f = mesh.Facets[i];
            // Each point takes part once a round, or a few would swallow all others.
            if (!Try(f.A, f.B) && !Try(f.B, f.C)) Try(f.C, f.A);
        }

        bool Try(int a, int b)
        {
            if (busy[a] || busy[b]) return false;
            var (cost, way) = Weigh(a, b);
            if (cost > limit || !Merge(a, b, way)) return false;
            return busy[a] = true;
        }
    }

    void Sort(double error, int most)
    {
        var queue = new PriorityQueue<(int A, int B, int VersionA, int VersionB, float Way), double>(mesh.Count * 2);
        var neighbors = new List<int>();
        for (var a = 0; a < version.Length; a++)
        {
            if (version[a] < 0) continue;
            mesh.Neighbors(a, neighbors);
            foreach (var b in neighbors)
                if (a < b) Offer(a, b);
        }
        while (queue.TryDequeue(out var edge, out var cost))
        {
            // Too many triangles are better than a broken thing.
            if (cost > error * (mesh.Count <= most ? 1 : 10)) break;
            var (a, b, versionA, versionB, way) = edge;
            if (version[a] != versionA || version[b] != versionB || !Merge(a, b, way)) continue;
            mesh.Neighbors(a, neighbors);
            foreach (var other in neighbors) Offer(a, other);
        }

        void Offer(int a, int b)
        {
            var (cost, way) = Weigh(a, b);
            queue.Enqueue((a, b, version[a], version[b], way), cost);
        }
    }

    bool Merge(int a, int b, float way)
    {
        if (!mesh.MayMerge(a, b, Vector3.Lerp(mesh.Points[a], mesh.Points[b], way))) return false;
        mesh.Merge(a, b, way);
        Span<double> from = At(a), to = At(b);
        for (var k = 0; k < from.Length; k++) from[k] += (to[k] - from[k]) * way;
        quadrics.Merge(a, b);
        areas[a] += areas[b];
        importance[a] = MathF.Max(importance[a], importance[b]);
        version[a]++;
        version[b] = -1;
        return true;
    }
}
