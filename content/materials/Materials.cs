namespace Varnlake.Content;

/// <summary>Surfaces that many things share.</summary>
static class Materials
{
    /// <summary>Everything that stands on racks. The game tints copies of it.</summary>
    public static readonly Piece<Material> Goods =
        Piece.Material("Materials/Goods", ShaderNames.Standing, m => m.SetColor("_Color", Color.White));

    /// <summary>The shop room. The game lays the pictures of the player's theme on them.</summary>
    public static readonly Piece<Material>
        WallMat = Skin("WallMat"), FloorMat = Skin("FloorMat"), SlotMat = Skin("SlotMat", tile: 1.1f), BaseMat = Skin("BaseMat");

    /// <summary>Whatever hangs, flies or lies in the room. Things on racks are darker at their foot, these are not.</summary>
    public static readonly Piece<Material> Props = Piece.Material("Materials/Props", ShaderNames.Skin);

    /// <summary>What is seen of that room, and of the market, beside the game.</summary>
    public static readonly Piece<Material> RoomVista = Skin("RoomVista"), MarketVista = Skin("MarketVista");

    /// <summary>The same for the picture of the start.</summary>
    public static readonly Piece<Material> MorningVista = Piece.Material("Materials/MorningVista", ShaderNames.Skin,
        m => m.MainTexture = LoosePicture.Vista.Sprite.Texture);

    public static IEnumerable<Piece> All => [Goods, Props, WallMat, FloorMat, SlotMat, BaseMat, RoomVista, MarketVista];

    /// <summary>Looks that any part of a window can take on.</summary>
    public static IEnumerable<Piece> BuiltIn { get; } =
    [
        MorningVista,
        Piece.Material("Materials/UIGray", ShaderNames.Gray),
        Piece.Material("Materials/UIMarkGray", ShaderNames.DarkGray),
        Piece.Material("Materials/UILight", ShaderNames.Bright, m => m.SetFloat("_Bright", 1.5f)),
        Piece.Material("Materials/UIFlash", ShaderNames.Sheen),
    ];

    /// <summary>A model with this surface.</summary>
    public static ModelView On(this Piece<Material> surface, string model) =>
        new() { Mesh = Meshes.Of(Models.Find(model)), SharedMaterial = surface.Asset };

    /// <param name="tile">How wide the picture is where it repeats; else it is laid over the whole once.</param>
    static Piece<Material> Skin(string name, float tile = 0) => Piece.Material("Materials/" + name, ShaderNames.Skin, m =>
    {
        if (tile > 0) m.SetFloat("_Tile", tile);
    });
}
