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

    /// <summary>Takes triangles over, and only the points that they use.</summary>
    public void Append(IReadOnlyList<Vector3> points, IEnumerable<Facet> facets)
    {
        var moved = new int[points.Count];
        foreach (var f in facets) Facets.Add(f with { A = Move(f.A), B = Move(f.B), C = Move(f.C) });

        int Move(int i)
        {
            if (moved[i] == 0)
            {
                Points.Add(points[i]);
                moved[i] = Points.Count;
            }
            return moved[i] - 1;
        }
    }
}
