namespace Varnlake.Content;

static class Dressing
{
    /// <summary>Lays the pictures of a theme on the room of a level and fits its wall to the screen, as the game does.</summary>
    public static void Dress(this Theme theme, BoxContent field)
    {
        field.backGround!.Find("Wall")!.LocalScale *= BoxContent.WallSpare;
        Lay(Materials.WallMat, "wall");
        Lay(Materials.FloorMat, "floor");
        Lay(Materials.SlotMat, "slot");
        Lay(Materials.BaseMat, "base");
        void Lay(Piece<Material> surface, string part) =>
            surface.Asset.MainTexture = PictureFiles.Read(Textures.All.First(p => p.Name == $"cloth{part}_{theme.Number}"));
    }
}
