namespace Varnlake.Content.Modelling;

/// <summary>Triangles that can lose their points one by one, without ever tearing, pinching or turning over.</summary>
sealed class EditableMesh
{
    readonly bool[] gone;

    // The corners that lie at a point form a chain; a corner's number is three times its facet's, plus 0 to 2.
    readonly int[] first, last, next;
    readonly int[] seen;
    readonly Vector3[] outwards;
    readonly List<int> ring = [];
    int mark;

    public Vector3[] Points { get; }
    public Facet[] Facets { get; }

    /// <summary>Triangles left.</summary>
    public int Count { get; private set; }

    public EditableMesh(Skin skin, Look[] looks)
    {
        Points = [.. skin.Points];
        Facets = [.. skin.Facets];
        Count = Facets.Length;
        outwards = Array.ConvertAll(looks, look => look.Normal);
        gone = new bool[Facets.Length];
        next = new int[Facets.Length * 3];
        seen = new int[Points.Length];
        first = new int[Points.Length];
        last = new int[Points.Length];
        Array.Fill(first, -1);
        for (var i = 0; i < Facets.Length; i++)
        {
            Link(Facets[i].A, i * 3);
            Link(Facets[i].B, i * 3 + 1);
            Link(Facets[i].C, i * 3 + 2);
        }
    }

    void Link(int point, int corner)
    {
        next[corner] = -1;
        if (first[point] < 0) first[point] = corner;
        else next[last[point]] = corner;
        last[point] = corner;
    }

    public bool IsGone(int facet) => gone[facet];

    /// <summary>Twice the area of a triangle, pointing outwards.</summary>
    public Vector3 Normal(in Facet f) => Vector3.Cross(Points[f.B] - Points[f.A], Points[f.C] - Points[f.A]);

    /// <summary>The triangle on the other side of an edge, or -1 at an open rim.</summary>
    public int Across(int facet, int a, int b)
    {
        for (var corner = first[a]; corner >= 0; corner = next[corner])
            if (corner / 3 != facet && Facets[corner / 3].Has(b)) return corner / 3;
        return -1;
    }

    /// <summary>All points that share a triangle with this one, each once.</summary>
    public void Neighbors(int point, List<int> into)
    {
        into.Clear();
        mark++;
        seen[point] = mark;
        for (var corner = first[point]; corner >= 0; corner = next[corner])
        {
            if (gone[corner / 3]) continue;
            var f = Facets[corner / 3];
            Meet(f.A);
            Meet(f.B);
            Meet(f.C);
        }

        void Meet(int other)
        {
            if (seen[other] == mark) return;
            seen[other] = mark;
            into.Add(other);
        }
    }

    public bool MayMerge(int a, int b, Vector3 place) => !Pinches(a, b) && !Folds(a, b, place) && !Folds(b, a, place);

    // Two points may merge when they share no more neighbors than triangles.
    bool Pinches(int a, int b)
    {
        Neighbors(a, ring);
        var total = ring.Count;
        var nearA = mark;
        int shared = 0, triangles = 0;
        for (var corner = first[b]; corner >= 0; corner = next[corner])
            if (!gone[corner / 3] && Facets[corner / 3].Has(a)) triangles++;
        // Whoever is met from b while still marked from a is shared.
        mark++;
        seen[b] = mark;
        for (var corner = first[b]; corner >= 0; corner = next[corner])
        {
            if (gone[corner / 3]) continue;
            var f = Facets[corner / 3];
            foreach (var other in (ReadOnlySpan<int>)[f.A, f.B, f.C])
            {
                if (seen[other] == mark) continue;
                if (seen[other] == nearA && other != a) shared++;
                seen[other] = mark;
                total++;
            }
        }
        return shared != triangles || total - shared < 6;
    }

    // Moving a corner must not turn any of its other triangles over, nor lean them away from the surface bit by bit.
    bool Folds(int moved, int merged, Vector3 place)
    {
        for (var corner = first[moved]; corner >= 0; corner = next[corner])
        {
            var f = Facets[corner / 3];
            if (gone[corner / 3] || f.Has(merged)) continue;
            Vector3 a = f.A == moved ? place : Points[f.A], b = f.B == moved ? place : Points[f.B],
                c = f.C == moved ? place : Points[f.C];
            Vector3 before = Normal(f), after = Vector3.Cross(b - a, c - a);
            float was = before.Length(), becomes = after.Length();
            if (becomes < 1e-9f || Vector3.Dot(before, after) < .25f * was * becomes) return true;
            if (Vector3.Dot(outwards[f.A] + outwards[f.B] + outwards[f.C], after) < .9f * becomes) return true;
        }
        return false;
    }

    /// <summary>Puts both points into one place; the second is no more.</summary>
    public void Merge(int a, int b, float way)
    {
        Points[a] = Vector3.Lerp(Points[a], Points[b], way);
        outwards[a] = Vector3.Normalize(Vector3.Lerp(outwards[a], outwards[b], way));
        for (var corner = first[b]; corner >= 0; corner = next[corner])
        {
            if (gone[corner / 3]) continue;
            ref var f = ref Facets[corner / 3];
            if (f.Has(a))
            {
                gone[corner / 3] = true;
                Count--;
            }
            else f = f with { A = f.A == b ? a : f.A, B = f.B == b ? a : f.B, C = f.C == b ? a : f.C };
        }
        next[last[a]] = first[b];
        last[a] = last[b];
        Tidy(a);
    }

    // Takes lost triangles out of a point's chain.
    void Tidy(int point)
    {
        var corner = first[point];
        first[point] = -1;
        while (corner >= 0)
        {
            var following = next[corner];
            if (!gone[corner / 3]) Link(point, corner);
            corner = following;
        }
    }

    public Skin ToSkin()
    {
        var skin = new Skin();
        skin.Append(Points, Facets.Where((_, i) => !gone[i]));
        return skin;
    }
}
