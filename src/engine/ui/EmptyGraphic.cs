namespace Awning;

/// <summary>Shows nothing and takes hits: a touch area, of any shape when it has a polygon.</summary>
public class EmptyGraphic : Graphic
{
    [Saved] List<Vector2> polygon = [];

    /// <summary>Corners in the rectangle's own space; none is the whole rectangle.</summary>
    public IReadOnlyList<Vector2> Polygon { get => polygon; set { Alive(); polygon = [.. value]; } }

    protected override void Build(UiMesh into) { }

    public override bool IsHit(Vector2 local)
    {
        if (polygon.Count < 3) return true;
        var inside = false;
        for (int i = 0, j = polygon.Count - 1; i < polygon.Count; j = i++)
        {
            var (a, b) = (polygon[i], polygon[j]);
            if (a.Y > local.Y != b.Y > local.Y && local.X < a.X + (b.X - a.X) * (local.Y - a.Y) / (b.Y - a.Y)) inside = !inside;
        }
        return inside;
    }
}
