namespace Varnlake.Content;

/// <summary>Pictures as the game gets them.</summary>
static class PictureFiles
{
    /// <summary>What the game gets when it loads a <see cref="Piece.Picture"/>.</summary>
    public static Texture Read(Piece picture)
    {
        var stored = (StoredAsset)picture.Assets[0];
        var (width, height, pixels) = PngFile.Read(stored.Bytes);
        return new Texture(stored.Name, width, height, pixels)
        {
            Tiles = stored.Traits.Contains("tiles"),
            HasMipmaps = stored.Traits.Contains("shrinks"),
        };
    }
}
