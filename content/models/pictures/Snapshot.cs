using SkiaSharp;

namespace Varnlake.Content.Modelling;

/// <summary>Pixels from the top left, four bytes each: red, green, blue, all already multiplied by the fourth, alpha.</summary>
public sealed class Snapshot(int width, int height)
{
    public int Width { get; } = width;
    public int Height { get; } = height;
    public byte[] Pixels { get; } = new byte[width * height * 4];

    /// <summary>The first and last columns and rows with anything in them.</summary>
    /// <param name="clear">An alpha up to this counts as nothing.</param>
    public (int Left, int Right, int Top, int Bottom) Edges(int clear)
    {
        var (left, right, top, bottom) = (Width, 0, Height, 0);
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                if (Pixels[(y * Width + x) * 4 + 3] > clear)
                    (left, right, top, bottom) = (Math.Min(left, x), Math.Max(right, x), Math.Min(top, y), y);
        return (left, right, top, bottom);
    }

    public SKImage ToImage() => SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul),
        Pixels);
}
