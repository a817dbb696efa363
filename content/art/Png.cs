namespace Varnlake.Content;

/// <summary>From drawn pictures to those of the engine, whose colors are not multiplied and whose rows go upwards.</summary>
static class Png
{
    /// <summary>Kept for those who ask again for the same pixels.</summary>
    public static byte[] Of(Texture picture)
    {
        var (width, height, pixels) = (picture.Width, picture.Height, picture.Pixels.ToArray());
        return BuildCache.Bytes(() => PngFile.Write(width, height, pixels));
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
