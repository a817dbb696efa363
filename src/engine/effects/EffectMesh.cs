namespace Awning;

/// <summary>The shapes that effects are made of.</summary>
static class EffectMesh
{
    public static readonly Material Light = new("light", ShaderNames.Light);

    static Box AreaOf(Sprite? sprite) => sprite?.Texture.Uv(sprite.Area) ?? new Box(Vector2.Zero, Vector2.One);

    /// <summary>A square around a point. The vector leads from there to the middle of its right side.</summary>
    public static void AddTurned(UiMesh mesh, Vector2 at, Vector2 right, Sprite? sprite, uint color)
    {
        var up = new Vector2(-right.Y, right.X);
        var uv = AreaOf(sprite);
        var first = mesh.Count;
        Add(mesh, at - right + up, uv.Min.X, uv.Max.Y, color);
        Add(mesh, at + right + up, uv.Max.X, uv.Max.Y, color);
        Add(mesh, at + right - up, uv.Max.X, uv.Min.Y, color);
        Add(mesh, at - right - up, uv.Min.X, uv.Min.Y, color);
        mesh.AddTriangle(first, first + 1, first + 2);
        mesh.AddTriangle(first + 2, first + 3, first);
    }

    static void Add(UiMesh mesh, Vector2 at, float u, float v, uint color) => mesh.Add(UiMesh.Corner(at.X, at.Y, u, v, color));

    /// <summary>The next two edge points of a ribbon, joined to the two before.</summary>
    public static void AddRib(UiMesh mesh, Vector3 left, Vector3 right, Sprite? sprite, float along, uint color)
    {
        var uv = AreaOf(sprite);
        var u = uv.Min.X + uv.Width * along;
        var first = mesh.Count;
        mesh.Add(UiMesh.Corner(0, 0, u, uv.Max.Y, color) with { Position = left });
        mesh.Add(UiMesh.Corner(0, 0, u, uv.Min.Y, color) with { Position = right });
        if (first == 0) return;
        mesh.AddTriangle(first - 2, first, first + 1);
        mesh.AddTriangle(first + 1, first - 1, first - 2);
    }
}
