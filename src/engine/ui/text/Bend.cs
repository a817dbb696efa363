namespace Awning;

/// <summary>Bends the graphic beside it along an arc, as titles lie on a ribbon.</summary>
public sealed class Bend : MeshEffect, IMeshShaper
{
    [Saved] float rise = 26;

    /// <summary>How much higher the ends of the rectangle lie than its middle; below 0 the middle is the top.</summary>
    public float Rise { get => rise; set { rise = value; Rebuild(); } }

    public void Modify(UiMesh mesh)
    {
        var half = Rect.Width / 2;
        if (rise == 0 || half <= 0) return;
        // The circle through the middle and both ends.
        var radius = (half * half + rise * rise) / (2 * rise);
        var center = Rect.Box.Center;
        foreach (ref var vertex in mesh.Vertices)
        {
            var (x, y) = (vertex.Position.X - center.X, vertex.Position.Y - center.Y);
            var (sin, cos) = MathF.SinCos(x / radius);
            vertex.Position.X = center.X + (radius - y) * sin;
            // As much down in the middle as up at the ends: the whole stays where it was.
            vertex.Position.Y = center.Y - rise / 2 + radius - (radius - y) * cos;
        }
    }
}
