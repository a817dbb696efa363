using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Colors of a tile from the top down, its side and its edge.</summary>
readonly record struct TileHues(string Top, string Face, string Low, string Lip, string Line)
{
    /// <summary>For what is written on it.</summary>
    public Color Edge => Color.Parse("#" + Line);
}

/// <summary>The few pictures that are there before any atlas.</summary>
static class StartPictures
{
    const float Edge = 4, Lip = 9, Shine = 3;

    public static readonly TileHues Leaf = new("9BEB5C", "5FD045", "3DB33B", "268A34", "1C6B30");
    public static readonly TileHues Coral = new("FF9F86", "FF6B57", "EE4747", "BD2C3F", "8C1F38");
    public static readonly TileHues Paper = new("FFFDF6", "FFF6E3", "FFEFD2", "D9B985", "A87F4C");

    public static readonly Sprite Light = Drawing.Flat("light", 32, 32, canvas =>
    {
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawCircle(16, 16, 15, white);
    }).ToSprite();

    /// <summary>A thick, rounded tile with light on its upper half. Stretched, it keeps its corners.</summary>
    public static Sprite Tile(TileHues hues, int radius)
    {
        var size = radius * 2 + 40;
        var drawing = Drawing.Flat("tile", size, size, canvas => Paint(canvas, new SKRect(0, 0, size, size), radius, hues));
        return (drawing with { Border = new Border(radius, radius, radius, radius) }).ToSprite();
    }

    static void Paint(SKCanvas canvas, SKRect all, float radius, TileHues hues)
    {
        using var paint = new SKPaint { IsAntialias = true };
        void Fill(SKRect rect, float round, SKColor color)
        {
            paint.Color = color;
            canvas.DrawRoundRect(rect, round, round, paint);
        }
        Fill(all, radius, SKColor.Parse(hues.Line));
        Fill(SKRect.Inflate(all, -Edge, -Edge), radius - Edge, SKColor.Parse(hues.Lip));
        var face = new SKRect(all.Left + Edge, all.Top + Edge, all.Right - Edge, all.Bottom - Edge - Lip);
        Fill(face, radius - Edge, SKColors.White.WithAlpha(150));
        face.Inflate(-Shine, -Shine);
        SKColor[] colors = [SKColor.Parse(hues.Top), SKColor.Parse(hues.Face), SKColor.Parse(hues.Low)];
        using var fade = SKShader.CreateLinearGradient(
            new SKPoint(0, face.Top), new SKPoint(0, face.Bottom), colors, [0, .45f, 1], SKShaderTileMode.Clamp);
        paint.Shader = fade;
        Fill(face, radius - Edge - Shine, SKColors.White);
    }
}
