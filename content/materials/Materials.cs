namespace Varnlake.Content;

/// <summary>Surfaces that many things share.</summary>
static class Materials
{
    /// <summary>Everything that stands on racks. The game tints copies of it.</summary>
    public static readonly Piece<Material> Goods =
        Piece.Material("Materials/Goods", ShaderNames.Goods, m => m.SetColor("_Color", Color.White));

    public static IEnumerable<Piece> All => [Goods];

    /// <summary>Looks that any part of a window can take on.</summary>
    public static IEnumerable<Piece> BuiltIn { get; } =
    [
        Piece.Material("Materials/UIGray", ShaderNames.Gray),
        Piece.Material("Materials/UIMarkGray", ShaderNames.DarkGray),
        Piece.Material("Materials/UILight", ShaderNames.Bright, m => m.SetFloat("_Bright", 1.5f)),
        Piece.Material("Materials/UIFlash", ShaderNames.Sheen),
    ];
}
