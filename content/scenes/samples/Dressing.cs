namespace Varnlake.Content;

static class Dressing
{
    /// <summary>Lays the pictures of a theme on the room, as the game does.</summary>
    public static void Dress(this Theme theme)
    {
        Lay(Materials.WallMat, "wall");
        Lay(Materials.FloorMat, "floor");
        Lay(Materials.SlotMat, "slot");
        Lay(Materials.BaseMat, "base");
        void Lay(Piece<Material> surface, string part) =>
            surface.Asset.MainTexture = Read($"textures/cloth_{part}/cloth{part}_{theme.Number}.png");
    }

    static Texture Read(string path)
    {
        var stored = (StoredAsset)Textures.All.First(p => p.Path == path).Assets[0];
        var (width, height, pixels) = PngFile.Read(stored.Bytes);
        return new Texture(stored.Name, width, height, pixels)
        {
            Tiles = stored.Traits.Contains("tiles"),
            Shrinks = stored.Traits.Contains("shrinks"),
        };
    }
}
