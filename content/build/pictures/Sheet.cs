using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Many pictures side by side, each with its name.</summary>
static class Sheet
{
    const int Widest = 2400, Caption = 24;

    public static SKBitmap Draw(IReadOnlyList<(string Name, SKBitmap Picture)> pictures)
    {
        var (width, height) = (pictures[0].Picture.Width, pictures[0].Picture.Height);
        var columns = Math.Min(pictures.Count, Math.Max(1, Widest / width));
        var rows = (pictures.Count + columns - 1) / columns;
        var sheet = new SKBitmap(columns * width, rows * (height + Caption));
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 14);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.Clear(SKColor.Parse("#17303F"));
        for (var i = 0; i < pictures.Count; i++)
        {
            var (x, y) = (i % columns * width, i / columns * (height + Caption));
            canvas.DrawBitmap(pictures[i].Picture, x, y, SKSamplingOptions.Default);
            canvas.DrawText(pictures[i].Name, x + width / 2f, y + height + Caption - 7, SKTextAlign.Center, font, ink);
        }
        return sheet;
    }
}
