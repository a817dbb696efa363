namespace GameFrame;

/// <summary>A soft light along the edges of its rectangle. The middle stays clear.</summary>
public sealed class EdgeGlow : Graphic
{
    const int Steps = 6;

    /// <summary>How far it reaches inwards.</summary>
    public float reach = 200;

    protected override void Build(UiMesh into)
    {
        var (place, count, isWide) = (Rect.Box, 2 * Steps + 2, Engine.Screen.Area.Min.X > 0);
        for (var row = 0; row < count; row++)
            for (var column = 0; column < count; column++)
            {
                var (x, left) = Stop(column, place.Width);
                var (y, below) = Stop(row, place.Height);
                // Where two edges meet their lights add up without a seam.
                var light = 1 - (1 - left) * (1 - below);
                // In a wide window there is something beside it, where it would end in a line.
                if (isWide && column % (count - 1) == 0) light = 0;
                into.Add(new UiVertex
                {
                    Position = new Vector3(place.Min + new Vector2(x, y), 0),
                    Color = Color.WithAlpha(Color.A * light).Packed,
                });
            }
        for (var row = 0; row < count - 1; row++)
            for (var column = 0; column < count - 1; column++)
            {
                if (row == Steps && column == Steps) continue;
                var corner = row * count + column;
                into.AddTriangle(corner, corner + count, corner + count + 1);
                into.AddTriangle(corner + count + 1, corner + 1, corner);
            }
    }

    /// <summary>Lines of the mesh, from one edge to the other, and how bright it is there.</summary>
    (float At, float Light) Stop(int number, float length)
    {
        var inwards = MathF.Min(number, 2 * Steps + 1 - number) / Steps;
        var (far, dark) = (reach * inwards, 1 - inwards);
        return (number <= Steps ? far : length - far, dark * dark * dark);
    }
}
