namespace Varnlake.Content.Modelling;

/// <summary>One triangle: three corners, the part it belongs to and the paint on it (0 = the part's own finish).</summary>
readonly record struct Facet(int A, int B, int C, int Part, int Paint)
{
    public bool Has(int point) => A == point || B == point || C == point;
}

/// <summary>Points and triangles while a mesh is being made. Corners run against the clock as seen from outside.</summary>
sealed class Skin
{
    public List<Vector3> Points { get; init; } = [];
    public List<Facet> Facets { get; set; } = [];

    public Vector3 Normal(in Facet f) => Vector3.Cross(Points[f.B] - Points[f.A], Points[f.C] - Points[f.A]);

    /// <summary>Only the triangles asked for, and only the points that they use.</summary>
    public Skin Where(Func<Facet, bool> keep)
    {
        var skin = new Skin();
        skin.Append(this, keep);
        return skin;
    }

    public void Append(Skin other, Func<Facet, bool> keep)
    {
        var moved = new int[other.Points.Count];
        foreach (var f in other.Facets)
            if (keep(f)) Facets.Add(f with { A = Move(f.A), B = Move(f.B), C = Move(f.C) });

        int Move(int i)
        {
            if (moved[i] == 0)
            {
                Points.Add(other.Points[i]);
                moved[i] = Points.Count;
            }
            return moved[i] - 1;
        }
    }
}
