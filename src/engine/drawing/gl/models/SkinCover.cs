namespace Awning;

/// <summary>
/// How a material's picture lies on a model: once over all of it, or repeated, one picture "_Tile" units wide.
/// It is laid on from the side that a surface faces.
/// </summary>
readonly record struct SkinCover
{
    readonly bool isLying, isSideways;

    public SkinCover(Mesh mesh, Material? material)
    {
        var size = mesh.Max - mesh.Min;
        (From, isLying, isSideways) = (mesh.Min, size.Y < MathF.Min(size.X, size.Z), size.X < MathF.Min(size.Y, size.Z));
        Size = Vector3.Max(size, new Vector3(1e-4f));
        if (material?.GetFloat("_Tile") is not > 0) return;
        var width = material.GetFloat("_Tile");
        var height = material.MainTexture is { } t ? width * t.Height / t.Width : width;
        // Floors run away from the player, so there depth is the picture's height.
        Size = new Vector3(width, height, mesh.IsFlat ? height : width);
    }

    public Vector3 From { get; }
    public Vector3 Size { get; }

    /// <summary>For a flat model: along the two axes of its plane.</summary>
    public Vector2 At(Vector3 place)
    {
        var p = (place - From) / Size;
        return isLying ? new Vector2(p.X, p.Z) : isSideways ? new Vector2(p.Z, p.Y) : new Vector2(p.X, p.Y);
    }
}
