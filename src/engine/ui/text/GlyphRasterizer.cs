/*
 * Turns the outline of one letter, with its growth, depth and shadow, into a picture of one byte a
 * pixel. LetterSketch.Of only measures, so that a page can find room before anything is drawn.
 * GlyphRasterizer.Draw then paints the outline, copies its alpha, adds depth and shadow, and turns
 * the rows over. Surface and arrays are reused and only grow, so a letter's bytes are the first
 * Width * Height of an array.
 */
using SkiaSharp;

namespace Awning;

/// <summary>A letter that is still to be drawn: its outline, and which pixels around the pen its picture takes. Rows go down.</summary>
readonly record struct LetterSketch(SKPath Outline, LetterShape Shape, float Size, float Shift, int Left, int Top, int Width, int Height)
{
    /// <summary>None for a letter without ink.</summary>
    public static LetterSketch? Of(in GlyphKey key)
    {
        // Pixels an em, and the part of a pixel that the letter stands further right.
        var (face, size, shift) = (key.Face, key.Size / 16f, key.Step / 4f);
        if (face.Outline(key.Glyph, size) is not { IsEmpty: false } outline) return null;
        var ink = outline.Bounds;
        // A stroke can only fatten, so a negative sum counts as 0: 0 from the shape and -0.01 from
        // the face give 0.
        var shape = key.Shape with { Grow = MathF.Max(0, key.Shape.Grow + face.Grow) };
        var (side, above, below) = shape.Reach;
        // One more pixel and rounding outward leave a clear edge: ink from 1.3, shift 0.25 and a
        // reach of 2 pixels give floor(-1.45) = -2.
        var left = (int)MathF.Floor(ink.Left + shift - side * size - 1);
        var top = (int)MathF.Floor(ink.Top - above * size - 1);
        var right = (int)MathF.Ceiling(ink.Right + shift + side * size + 1);
        var bottom = (int)MathF.Ceiling(ink.Bottom + below * size + 1);
        return new LetterSketch(outline, shape, size, shift, left, top, right - left, bottom - top);
    }
}

/// <summary>Draws the shapes of single letters, a byte a pixel. Each thread has its own.</summary>
sealed class GlyphRasterizer : IDisposable
{
    readonly SKPaint paint = new()
    {
        IsAntialias = true,
        Color = SKColors.White,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };
    SKSurface? surface;
    int width, height;
    byte[] pixels = [], coverage = [], behind = [], scratch = [];

    int Width { get; set; }
    int Height { get; set; }

    /// <summary>Rows from the bottom up, as pictures of the engine are. Valid until the next one.</summary>
    public ReadOnlySpan<byte> Draw(in LetterSketch letter)
    {
        (Width, Height) = (letter.Width, letter.Height);
        // Moves pixel (Left, Top) to the surface's corner: with Left -2 and Shift 0.25 the pen
        // stands at 2.25.
        Paint(letter.Outline, letter.Size, letter.Shape, letter.Shift - letter.Left, -letter.Top);
        TurnOver();
        return pixels.AsSpan(0, Width * Height);
    }

    void Paint(SKPath outline, float size, LetterShape shape, float x, float y)
    {
        // Lower case is the size of the surface, upper case that of the letter. The 32 spare
        // pixels save a new surface for each slightly larger letter.
        if (surface == null || Width > width || Height > height)
        {
            surface?.Dispose();
            (width, height) = (Math.Max(width, Width + 32), Math.Max(height, Height + 32));
            surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul));
        }
        var canvas = surface.Canvas;
        canvas.Clear(SKColors.Transparent);
        canvas.Save();
        canvas.Translate(x, y);
        paint.Style = shape.Grow > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        // The stroke is centered on the outline, so only half its width sticks out.
        paint.StrokeWidth = shape.Grow * 2 * size;
        canvas.DrawPath(outline, paint);
        canvas.Restore();
        TakeCoverage(surface);
        Dress(size, shape);
    }

    void TakeCoverage(SKSurface from)
    {
        if (coverage.Length < Width * Height)
            (coverage, behind, scratch) = (new byte[Width * Height], new byte[Width * Height], new byte[Width * Height]);
        using var drawn = from.PeekPixels();
        var alpha = drawn.GetPixelSpan();
        // Rows of the surface are RowBytes apart, those of coverage Width, with no gap.
        for (var y = 0; y < Height; y++) alpha.Slice(y * drawn.RowBytes, Width).CopyTo(coverage.AsSpan(y * Width));
    }

    void Dress(float size, LetterShape shape)
    {
        if (shape.Shadow > 0)
        {
            // Copied before Extrude changes coverage; the shadow gets the depth through drop
            // instead.
            coverage.AsSpan(0, Width * Height).CopyTo(behind);
            Coverage.Blur(behind, scratch, Width, Height, LetterShape.BlurPixels(size));
        }
        if (shape.Depth > 0) Coverage.Extrude(coverage.AsSpan(0, Width * Height), Width, Height, shape.Depth * size);
        if (shape.Shadow <= 0) return;
        var drop = (int)MathF.Round((shape.Depth + LetterShape.ShadowDrop) * size);
        Coverage.PutBehind(coverage, behind, Width, Height, drop, shape.Shadow);
    }

    void TurnOver()
    {
        if (pixels.Length < Width * Height) pixels = new byte[Width * Height];
        for (var y = 0; y < Height; y++) coverage.AsSpan((Height - 1 - y) * Width, Width).CopyTo(pixels.AsSpan(y * Width));
    }

    public void Dispose()
    {
        surface?.Dispose();
        paint.Dispose();
    }
}
