using SkiaSharp;

namespace Varnlake.Content.Modelling;

/// <summary>Pixels from the top left, four bytes each: red, green, blue, all already multiplied by the fourth, alpha.</summary>
public sealed class Snapshot(int width, int height)
{
    public int Width { get; } = width;
    public int Height { get; } = height;
    public byte[] Pixels { get; } = new byte[width * height * 4];

    public SKImage ToImage() => SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul),
        Pixels);
}
