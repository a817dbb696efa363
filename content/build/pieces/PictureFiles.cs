namespace Varnlake.Content;

/// <summary>From drawn pictures to those of the engine, whose colors are not multiplied and whose rows go upwards.</summary>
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

    public static byte[] ToPng(this Snapshot picture)
    {
        var (width, height) = (picture.Width, picture.Height);
        var pixels = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                Straighten(picture.Pixels.AsSpan((y * width + x) * 4, 4), pixels.AsSpan(((height - 1 - y) * width + x) * 4));
        return PngFile.Write(width, height, pixels);
    }

    static void Straighten(ReadOnlySpan<byte> from, Span<byte> to)
    {
        int alpha = from[3];
        if (alpha == 0) return;
        for (var i = 0; i < 3; i++) to[i] = (byte)Math.Min(255, (from[i] * 255 + alpha / 2) / alpha);
        to[3] = (byte)alpha;
    }
}
