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
            surface.Asset.MainTexture = PictureFiles.Read(Textures.All.First(p => p.Name == $"cloth{part}_{theme.Number}"));
    }
}
