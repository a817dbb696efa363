using SkiaSharp;

namespace Varnlake.Content;

/// <summary>A color at a share of the way down, 0 to 1.</summary>
readonly record struct Tone(Color Color, float At);

/// <summary>A flat picture that is being drawn, in pixels from its top left corner. Whatever comes later lies on top.</summary>
sealed class Sketch : IDisposable
{
    /// <summary>Shadows and dark frames; never black.</summary>
    public static readonly Color Ink = Color.Parse("3A2A55");

    readonly SKBitmap bitmap;
    readonly SKCanvas canvas;
    readonly SKPaint paint = new()
    {
        IsAntialias = true,
        IsDither = true,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    /// <param name="bleed">Room around it for outlines and shadows; the corner lies inside of that.</param>
    public Sketch(int width, int height, Border bleed = default)
    {
        (Width, Height) = (width, height);
        var (fullWidth, fullHeight) = (width + (int)(bleed.Left + bleed.Right), height + (int)(bleed.Bottom + bleed.Top));
        bitmap = new SKBitmap(new SKImageInfo(fullWidth, fullHeight, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        canvas = new SKCanvas(bitmap);
        canvas.Translate(bleed.Left, bleed.Top);
    }

    /// <summary>Seen from further away.</summary>
    /// <param name="width">In pixels.</param>
    /// <param name="seen">What fits into it; all drawing counts from the origin of that.</param>
    public Sketch(int width, SKRect seen) : this(width, (int)(width * seen.Height / seen.Width))
    {
        canvas.Scale(width / seen.Width);
        canvas.Translate(-seen.Left, -seen.Top);
    }

    public int Width { get; }
    public int Height { get; }

    internal void Fill(SKPath shape, Color color) => Draw(shape, color);

    /// <summary>Evenly from one color at the top of the shape to another at its foot.</summary>
    internal void Fill(SKPath shape, Color high, Color low) => Fill(shape, new Tone(high, 0), new Tone(low, 1));

    /// <summary>Colors from the top of the shape to its foot.</summary>
    internal void Fill(SKPath shape, params ReadOnlySpan<Tone> tones) =>
        Fill(shape, shape.Bounds.Top, shape.Bounds.Bottom, tones);

    internal void Fill(SKPath shape, float from, float to, params ReadOnlySpan<Tone> tones)
    {
        paint.Shader = Down(from, to, tones);
        Draw(shape, Color.White);
    }

    /// <summary>Each color runs along a slope, a little higher with each step to the right. Heights are those at the left edge.</summary>
    internal void FillAlong(float slope, SKPath shape, float from, float to, params ReadOnlySpan<Tone> tones)
    {
        var way = (to - from) / (1 + slope * slope);
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, from), new SKPoint(slope * way, from + way), Colors(tones),
            Places(tones), SKShaderTileMode.Clamp);
        Draw(shape, Color.White);
    }

    /// <summary>Colors from a point outwards.</summary>
    internal void Glow(SKPath shape, float x, float y, float radius, params ReadOnlySpan<Tone> tones)
    {
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(x, y), radius, Colors(tones), Places(tones),
            SKShaderTileMode.Clamp);
        Draw(shape, Color.White);
    }

    /// <summary>A line along the edge, half of it inside.</summary>
    internal void Edge(SKPath shape, Color color, float width, float soft = 0)
    {
        paint.IsStroke = true;
        paint.StrokeWidth = width;
        Draw(shape, color, soft);
    }

    /// <summary>The same in colors from the top of the shape to its foot.</summary>
    internal void Edge(SKPath shape, float width, float soft, params ReadOnlySpan<Tone> tones)
    {
        paint.IsStroke = true;
        paint.StrokeWidth = width;
        paint.Shader = Down(shape.Bounds.Top, shape.Bounds.Bottom, tones);
        Draw(shape, Color.White, soft);
    }

    internal void Soft(SKPath shape, Color color, float soft) => Draw(shape, color, soft);

    internal void Shadow(SKPath shape, float down, float soft, float strength) =>
        Draw(shape.Moved(0, down), Ink.WithAlpha(strength), soft);

    /// <summary>Draws with everything outside of the shape cut off.</summary>
    internal void Inside(SKPath shape, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, antialias: true);
        draw();
        canvas.Restore();
    }

    /// <summary>Puts everything drawn so far out of focus.</summary>
    /// <param name="soft">In pixels.</param>
    internal void Blur(float soft)
    {
        canvas.Flush();
        using var sharp = SKImage.FromBitmap(bitmap);
        using var filter = SKImageFilter.CreateBlur(soft, soft, SKShaderTileMode.Clamp);
        canvas.Save();
        canvas.ResetMatrix();
        paint.Color = SKColors.White;
        paint.ImageFilter = filter;
        canvas.DrawImage(sharp, 0, 0, SKSamplingOptions.Default, paint);
        paint.ImageFilter = null;
        canvas.Restore();
    }

    /// <summary>Takes the colors out of everything drawn so far, as far as told, and leaves shades of one.</summary>
    internal void Fade(Color to, float strength)
    {
        canvas.Flush();
        var pixels = bitmap.GetPixelSpan();
        for (var i = 0; i < pixels.Length; i += 4)
        {
            // Lifted, or dark things would turn to holes.
            var light = (pixels[i] * .30f + pixels[i + 1] * .59f + pixels[i + 2] * .11f) * .55f + pixels[i + 3] * .45f;
            for (var c = 0; c < 3; c++)
            {
                var tone = light * (c == 0 ? to.R : c == 1 ? to.G : to.B);
                pixels[i + c] = (byte)Math.Min(pixels[i + 3], pixels[i + c] + (tone - pixels[i + c]) * strength);
            }
        }
    }

    /// <summary>Another picture with a soft shadow below it.</summary>
    internal void Put(Snapshot picture, float x, float y, float shadow = .3f, float degrees = 0)
    {
        using var image = picture.ToImage();
        canvas.Save();
        canvas.RotateDegrees(degrees, x + picture.Width / 2f, y + picture.Height / 2f);
        var size = Math.Max(picture.Width, picture.Height);
        paint.Color = SKColors.White;
        var (down, soft) = (size * .032f, size * .02f);
        if (shadow > 0) paint.ImageFilter = SKImageFilter.CreateDropShadow(0, down, soft, soft, Ink.WithAlpha(shadow).ToSkia());
        canvas.DrawImage(image, x, y, new SKSamplingOptions(SKFilterMode.Linear), paint);
        paint.ImageFilter = null;
        canvas.Restore();
    }

    /// <summary>Another picture, made to fit.</summary>
    internal void Put(Snapshot picture, SKRect box)
    {
        using var image = picture.ToImage();
        paint.Color = SKColors.White;
        canvas.DrawImage(image, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }

    public Snapshot ToPicture()
    {
        canvas.Flush();
        var picture = new Snapshot(bitmap.Width, bitmap.Height);
        bitmap.GetPixelSpan().CopyTo(picture.Pixels);
        return picture;
    }

    void Draw(SKPath shape, Color color, float soft = 0)
    {
        paint.Color = color.ToSkia();
        if (soft > 0) paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft);
        canvas.DrawPath(shape, paint);
        (paint.MaskFilter, paint.Shader, paint.IsStroke) = (null, null, false);
    }

    static SKShader Down(float from, float to, ReadOnlySpan<Tone> tones) => SKShader.CreateLinearGradient(
        new SKPoint(0, from), new SKPoint(0, to), Colors(tones), Places(tones), SKShaderTileMode.Clamp);

    static SKColor[] Colors(ReadOnlySpan<Tone> tones)
    {
        var colors = new SKColor[tones.Length];
        for (var i = 0; i < colors.Length; i++) colors[i] = tones[i].Color.ToSkia();
        return colors;
    }

    static float[] Places(ReadOnlySpan<Tone> tones)
    {
        var places = new float[tones.Length];
        for (var i = 0; i < places.Length; i++) places[i] = tones[i].At;
        return places;
    }

    public void Dispose()
    {
        canvas.Dispose();
        bitmap.Dispose();
        paint.Dispose();
    }
}

static class SkiaColors
{
    public static SKColor ToSkia(this Color c)
    {
        var packed = c.Packed;
        return new SKColor((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24));
    }
}
