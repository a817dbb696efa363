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
        s.Fill(wall, new Tone(theme.WallHigh, 0), new Tone(Color.Mix(theme.WallHigh, theme.WallLow, .62f), .45f),
            new Tone(theme.WallLow, 1));
        for (var x = 0; x < Width; x += Step) s.Fill(Shape.Box(x, 0, Step / 2f, Height), theme.Pattern.WithAlpha(.045f));
        for (var row = 0; row * Step / 2 < Height + Step; row++)
            for (var x = row % 2 * Step / 2 + Step / 4; x < Width + Step; x += Step)
                Mark(s, theme, x, row * Step / 2f, (x / Step + row) % 3);
        s.Glow(wall, 300, 260, 1500, new Tone(Color.White.WithAlpha(theme == Theme.Night ? .10f : .22f), 0),
            new Tone(Color.White.WithAlpha(0), 1));
        s.Glow(wall, Width / 2f, Height * .45f, 1300, new Tone(theme.WallHigh.WithAlpha(0), .6f),
            new Tone(theme.WallHigh.WithAlpha(.42f), 1));
        if (theme == Theme.Night) Lights(s);
        return s.ToPicture();
    }

    static void Mark(Sketch s, Theme theme, float x, float y, int kind) =>
        s.Fill(MarkOf(theme, kind).Moved(x, y), theme.Pattern.WithAlpha(theme == Theme.Night ? .10f : .17f));

    /// <summary>Small figures round the origin; each theme has up to three.</summary>
    static SKPath MarkOf(Theme theme, int kind) => (theme.Number, kind) switch
    {
        (0, _) => Shape.Clover(0, 0, 17),
        (1, 0) => Shape.Drawn("M-3 -22 L-3 6 L-22 6 Z M3 -14 L18 6 L3 6 Z M-24 11 L22 11 L12 23 L-14 23 Z"),
        (1, _) => Shape.Drawn("M-24 0 q8 -11 16 0 t16 0 t16 0").Thick(6),
        (2, _) => Flake(kind == 0 ? 22 : 13),
        (3, 0) => Shape.Drawn("M0 20 Q-34 -6 -17 -17 Q-5 -20 0 -7 Q5 -20 17 -17 Q34 -6 0 20 Z"),
        (3, _) => Shape.Disc(0, 0, kind == 1 ? 12 : 7),
        (4, _) => Shape.Drawn("M0 -24 Q22 -4 0 22 Q-22 -4 0 -24 Z").Turned(kind * 60 - 45, 0, 0),
        _ => Shape.Star(0, 0, kind == 0 ? 17 : 9, kind == 0 ? 5 : 3, 4).Grow(1.5f),
    };

    static SKPath Flake(float size)
    {
        var arm = Shape.Drawn("M0 0 L0 -10 M0 -5 L-3 -8 M0 -5 L3 -8").Scaled(size / 10, size / 10).Thick(4.5f);
        var flake = arm;
        for (var i = 1; i < 6; i++) flake = flake.Join(arm.Turned(i * 60, 0, 0));
        return flake;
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
                s.Glow(Shape.Disc(x, low, 80), x, low, 80, new Tone(Color.Parse("FFD98A").WithAlpha(.34f), 0),
                    new Tone(Color.Parse("FFB45A").WithAlpha(0), 1));
                s.Fill(Shape.Oval(x - 10, low - 10, 20, 25), Color.Parse("FFF3C8"), Color.Parse("FFC95E"));
            }
        }
    }
}
