using SkiaSharp;

namespace Varnlake.Content;

/// <summary>The few pictures that are there before any atlas: the sheet and the tiles of a message, and a light of the spinner.</summary>
static class StartPictures
{
    /// <summary>Colors of a tile from the top down, its side and its edge.</summary>
    public readonly record struct Hues(string Top, string Face, string Low, string Lip, string Line);

    public static readonly Hues Leaf = new("9BEB5C", "5FD045", "3DB33B", "268A34", "1C6B30");
    public static readonly Hues Coral = new("FF9F86", "FF6B57", "EE4747", "BD2C3F", "8C1F38");
    static readonly Hues Paper = new("FFFDF6", "FFF6E3", "FFEFD2", "D9B985", "A87F4C");

    public static readonly Sprite Sheet = Paint("sheet", 160, 160, 60, Paper);
    public static readonly Sprite LeafTile = Paint("leaf", 120, 120, 40, Leaf);
    public static readonly Sprite CoralTile = Paint("coral", 120, 120, 40, Coral);
    public static readonly Sprite Light = Drawing.Flat("light", 32, 32, canvas => canvas.DrawCircle(16, 16, 15, new SKPaint { Color = SKColors.White, IsAntialias = true })).ToSprite();

    /// <summary>A thick, rounded tile with light on its upper half. Stretched, it keeps its corners.</summary>
    static Sprite Paint(string name, int width, int height, int radius, Hues hues) =>
        (Drawing.Flat(name, width, height, canvas => Paint(canvas, new SKRect(0, 0, width, height), radius, hues)) with { Border = new Border(radius, radius, radius, radius) }).ToSprite();

    static void Paint(SKCanvas canvas, SKRect all, float radius, Hues hues)
    {
        const float Edge = 4, Lip = 9, Shine = 3;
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
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, face.Top), new SKPoint(0, face.Bottom),
            [SKColor.Parse(hues.Top), SKColor.Parse(hues.Face), SKColor.Parse(hues.Low)], [0, .45f, 1], SKShaderTileMode.Clamp);
        Fill(face, radius - Edge - Shine, SKColors.White);
    }
}
