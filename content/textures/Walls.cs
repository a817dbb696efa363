using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Shop walls: a wallpaper with small marks of its theme, lit from the upper left.</summary>
static class Walls
{
    const int Width = 1152, Height = 2048, Step = 144;

    public static Snapshot Draw(Theme theme)
    {
        using var s = new Sketch(Width, Height);
        var wall = Shape.Box(0, 0, Width, Height);
        s.Fill(wall, new Tone(theme.WallHigh, 0), new Tone(Color.Mix(theme.WallHigh, theme.WallLow, .62f), .45f), new Tone(theme.WallLow, 1));
        for (var x = 0; x < Width; x += Step) s.Fill(Shape.Box(x, 0, Step / 2f, Height), theme.Pattern.WithAlpha(.045f));
        for (var row = 0; row * Step / 2 < Height + Step; row++)
            for (var x = row % 2 * Step / 2 + Step / 4; x < Width + Step; x += Step) Mark(s, theme, x, row * Step / 2f, (x / Step + row) % 3);
        s.Glow(wall, 300, 260, 1500, new Tone(Color.White.WithAlpha(theme == Theme.Night ? .10f : .22f), 0), new Tone(Color.White.WithAlpha(0), 1));
        s.Glow(wall, Width / 2f, Height * .45f, 1300, new Tone(theme.WallHigh.WithAlpha(0), .6f), new Tone(theme.WallHigh.WithAlpha(.42f), 1));
        if (theme == Theme.Night) Lights(s);
        return s.ToPicture();
    }

    static void Mark(Sketch s, Theme theme, float x, float y, int kind)
    {
        var tint = theme.Pattern.WithAlpha(theme == Theme.Night ? .10f : .17f);
        switch (theme.Number)
        {
            case 0: s.Fill(Shape.Clover(x, y, 17), tint); break;
            case 1 when kind == 0: s.Fill(Shape.Polygon((x - 3, y - 22), (x - 3, y + 6), (x - 22, y + 6)).Join(Shape.Polygon((x + 3, y - 14), (x + 18, y + 6), (x + 3, y + 6))).Join(Shape.Drawn($"M{x - 24} {y + 11} L{x + 22} {y + 11} L{x + 12} {y + 23} L{x - 14} {y + 23} Z")), tint); break;
            case 1: s.Edge(Shape.Drawn($"M{x - 24} {y} q8 -11 16 0 t16 0 t16 0"), tint, 6); break;
            case 2: Flake(s, x, y, kind == 0 ? 22 : 13, tint); break;
            case 3 when kind == 0: s.Fill(Shape.Drawn($"M{x} {y + 20} Q{x - 34} {y - 6} {x - 17} {y - 17} Q{x - 5} {y - 20} {x} {y - 7} Q{x + 5} {y - 20} {x + 17} {y - 17} Q{x + 34} {y - 6} {x} {y + 20} Z"), tint); break;
            case 3: s.Fill(Shape.Disc(x, y, kind == 1 ? 12 : 7), tint); break;
            case 4: s.Fill(Leaf(x, y, kind * 60 - 45), tint); break;
            default: s.Fill(Shape.Star(x, y, kind == 0 ? 17 : 9, kind == 0 ? 5 : 3, 4).Grow(1.5f), tint); break;
        }
    }

    static SKPath Leaf(float x, float y, float degrees) =>
        Shape.Drawn($"M{x} {y - 24} Q{x + 22} {y - 4} {x} {y + 22} Q{x - 22} {y - 4} {x} {y - 24} Z").Turned(degrees, x, y);

    static void Flake(Sketch s, float x, float y, float size, Color tint)
    {
        var arm = Shape.Drawn($"M{x} {y} L{x} {y - size} M{x} {y - size * .5f} L{x - size * .3f} {y - size * .8f} M{x} {y - size * .5f} L{x + size * .3f} {y - size * .8f}").Thick(4.5f);
        var flake = arm;
        for (var i = 1; i < 6; i++) flake = flake.Join(arm.Turned(i * 60, x, y));
        s.Fill(flake, tint);
    }

    /// <summary>Strings of bulbs high up, where no rack hangs.</summary>
    static void Lights(Sketch s)
    {
        foreach (var (y, sag) in (ReadOnlySpan<(float, float)>)[(40, 150), (150, 190)])
        {
            s.Edge(Shape.Drawn($"M-20 {y} Q{Width / 2} {y + sag * 2} {Width + 20} {y}"), Color.Parse("1E1A4A").WithAlpha(.5f), 4);
            for (var i = 0; i < 12; i++)
            {
                var t = (i + .5f) / 12;
                var (x, low) = (Width * t, y + sag * 4 * t * (1 - t) + 12);
                s.Glow(Shape.Disc(x, low, 80), x, low, 80, new Tone(Color.Parse("FFD98A").WithAlpha(.34f), 0), new Tone(Color.Parse("FFB45A").WithAlpha(0), 1));
                s.Fill(Shape.Oval(x - 10, low - 10, 20, 25), Color.Parse("FFF3C8"), Color.Parse("FFC95E"));
            }
        }
    }
}
