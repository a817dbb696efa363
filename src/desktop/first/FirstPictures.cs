namespace Varnlake.Desktop;

/// <summary>What the start-up picture is made of.</summary>
static class FirstPictures
{
    static readonly Color Ink = Color.Parse("#3A2A55"), Cream = Color.Parse("#FFF3DC"), Coral = Color.Parse("#FF6B57");

    static Color Blend(float t, params ReadOnlySpan<string> fromBottom)
    {
        var at = Math.Clamp(t, 0, 1) * (fromBottom.Length - 1);
        var i = Math.Min((int)at, fromBottom.Length - 2);
        return Color.Mix(Color.Parse(fromBottom[i]), Color.Parse(fromBottom[i + 1]), at - i);
    }

    /// <summary>Wallpaper with clovers above warm boards.</summary>
    public static Texture Room()
    {
        const float Floor = 184;
        return new Paint(540, 960).Layer(p => p.Y > Floor ? Wall(p, (p.Y - Floor) / (960 - Floor)) : Boards(p, p.Y / Floor)).ToTexture("room");
    }

    static Color Wall(Vector2 p, float height)
    {
        if (height < 0.022f) return Blend(height / 0.022f, "#EBD3A9", "#FFFBF0");
        var cell = new Vector2(p.X + (int)(p.Y / 37) % 2 * 21, p.Y);
        var q = Vector2.Abs(new Vector2(cell.X % 42, cell.Y % 37) - new Vector2(21, 18.5f)) - new Vector2(3.2f);
        var leaf = Math.Clamp(4.6f - q.Length(), 0, 1) * 0.13f;
        return Color.Mix(Blend(height, "#C9ECE3", "#A9DFDC", "#6FBFC8"), Color.White, leaf);
    }

    static Color Boards(Vector2 p, float height)
    {
        var board = (p.X - 270) / (95 - 49 * height);
        var seam = MathF.Abs(board - MathF.Round(board)) * (95 - 49 * height);
        return Color.Mix(Blend(height, "#C97F42", "#E9AE6B"), Color.Parse("#8E4F2A"), Math.Clamp(1.4f - seam, 0, 1) * 0.35f);
    }

    /// <summary>The scalloped edge of a market stall.</summary>
    public static Texture Stall()
    {
        const float Stripe = 60, Fall = 150;
        float Edge(float x) => Fall - MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(x % Stripe / Stripe * 2 - 1, 2))) * 34;
        return new Paint(540, 200).Layer(p =>
        {
            var below = 200 - p.Y - (200 - Edge(p.X));
            return Ink.WithAlpha(Math.Clamp((below + 22) / 22, 0, 1) * Math.Clamp(1 - below / 12, 0, 1) * 0.2f);
        }).Layer(p =>
        {
            var color = (int)(p.X / Stripe) % 2 == 0 ? Coral : Cream;
            var inside = Math.Clamp(p.Y - (200 - Fall) - 34 + (Fall - Edge(p.X)) + 0.5f, 0, 1);
            return Color.Mix(color, Ink, 0.16f * Math.Clamp(1 - (p.Y - 50) / 60, 0, 1)).WithAlpha(inside);
        }).ToTexture("awning");
    }

    /// <summary>A leaf-green button: shadow, outline, lip and a glossy face.</summary>
    public static Texture Tile()
    {
        const float Width = 540, Height = 190, Edge = 30, Lip = 15, Round = 62;
        var body = Box.At(Edge, Edge, Width, Height);
        var face = Box.At(Edge, Edge + Lip, Width, Height - Lip);
        return new Paint((int)(Width + 2 * Edge), (int)(Height + 2 * Edge))
            .Box(body.Grow(4), Round + 4, _ => Ink.WithAlpha(0.3f), soft: 24)
            .Box(body.Grow(4), Round + 4, _ => Color.Parse("#1C6B30"))
            .Box(body, Round, _ => Color.Parse("#268A34"))
            .Box(face, Round, t => Blend(t, "#3DB33B", "#5FD045", "#9BEB5C"))
            .Box(new Box(face.Min + new Vector2(24, 92), face.Max - new Vector2(24, 13)), 36, t => Color.White.WithAlpha(0.06f + 0.36f * t))
            .ToTexture("tile");
    }

    /// <summary>A wooden board for the toy to stand on.</summary>
    public static Texture Shelf() => new Paint(640, 72)
        .Box(Box.At(16, 4, 608, 40), 20, _ => Ink.WithAlpha(0.3f), soft: 24)
        .Box(Box.At(8, 22, 624, 46), 21, t => Blend(t, "#B96F2C", "#D98B3E", "#F2B565", "#F8C981"))
        .ToTexture("shelf");
}
