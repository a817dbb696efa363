namespace Awning;

/// <summary>
/// How a material's picture lies on a model, from the side that a surface faces: once over all of it,
/// or, if the picture tiles, side by side.
/// </summary>
readonly record struct SkinCover
{
    /// <summary>Units that one tile takes on a solid model whose material has no "_Tile" of its own.</summary>
    const float UsualTile = 0.6f;

    readonly bool isLying, isSideways;

    public SkinCover(Mesh mesh, Material? material)
    {
        var picture = material?.MainTexture;
        var size = mesh.Max - mesh.Min;
        (From, isLying, isSideways) = (mesh.Min, size.Y < MathF.Min(size.X, size.Z), size.X < MathF.Min(size.Y, size.Z));
        Size = Vector3.Max(size, new Vector3(1e-4f));
        Tiles = 1;
        if (picture is not { Tiles: true }) return;
        if (!mesh.IsFlat) Size = new Vector3(material!.Numbers.GetValueOrDefault("_Tile", UsualTile));
        // A skirting board: as high as the wood, again and again along it.
        else if (!isSideways) Size = Size with { X = (isLying ? Size.Z : Size.Y) * picture.Width / picture.Height };
        Tiles = MathF.Max(1, MathF.Round(size.X / Size.X));
    }

    public Vector3 From { get; }
    public Vector3 Size { get; }

    /// <summary>How many whole tiles it is wide. Beyond them the edge goes round its side.</summary>
    public float Tiles { get; }

    /// <summary>For a flat model: along the two axes of its plane.</summary>
    public Vector2 At(Vector3 place)
    {
        var p = (place - From) / Size;
        return isLying ? new Vector2(p.X, p.Z) : isSideways ? new Vector2(p.Z, p.Y) : new Vector2(p.X, p.Y);
    }
}
