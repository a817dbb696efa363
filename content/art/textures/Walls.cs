using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Shop walls: a wallpaper with small marks of its theme, lit from the upper left.</summary>
static class Walls
{
    /// <summary>Of the picture.</summary>
    public const int Width = 1152, Height = 2048;

    const int Step = 144;

    public static Snapshot Draw(Theme theme)
    {
        using var s = new Sketch(Width, Height);
        Paint(s, theme, 0, Width);
        return s.ToPicture();
    }

    /// <summary>Steps to its left and right go on with the same paper.</summary>
    public static void Paint(Sketch s, Theme theme, int left, int right)
    {
        (left, right) = (left / Step * Step - Step, right + Step);
        var wall = Shape.Box(left, 0, right - left, Height);
        s.Fill(wall, new Tone(theme.WallHigh, 0), new Tone(Color.Mix(theme.WallHigh, theme.WallLow, .62f), .45f),
            new Tone(theme.WallLow, 1));
        if (theme == Theme.Garden) GlassHouse(s, left, right);
        if (theme == Theme.Autumn) Birches(s, left, right);
        for (var x = left; x < right; x += Step) s.Fill(Shape.Box(x, 0, Step / 2f, Height), theme.Pattern.WithAlpha(.045f));
        for (var row = 0; row * Step / 2 < Height + Step; row++)
            for (var x = left + row % 2 * Step / 2 + Step / 4; x < right; x += Step)
                Mark(s, theme, x, row * Step / 2f, ((x - left) / Step + row) % 3);
        s.Glow(wall, 300, 260, 1500, new Tone(Color.White.WithAlpha(theme == Theme.Night ? .10f : .22f), 0),
            new Tone(Color.White.WithAlpha(0), 1));
        s.Glow(wall, Width / 2f, Height * .45f, 1300, new Tone(theme.WallHigh.WithAlpha(0), .6f),
            new Tone(theme.WallHigh.WithAlpha(.42f), 1));
        for (var from = left / Width * Width - Width; from < right; from += Width)
        {
            if (theme == Theme.Night) Lights(s, from);
            if (theme == Theme.Garden) Roses(s, from);
            if (theme == Theme.Autumn) Foliage(s, from);
        }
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
        (6, _) => Shape.Leaf(0, 0, kind == 0 ? 25 : 16).Turned(kind * 50 - 30, 0, 0),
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
    static void Lights(Sketch s, int from)
    {
        foreach (var (y, sag) in (ReadOnlySpan<(float, float)>)[(40, 150), (150, 190)])
        {
            s.Edge(Shape.Drawn($"M{from} {y} Q{from + Width / 2} {y + sag * 2} {from + Width} {y}"), Color.Parse("1E1A4A").WithAlpha(.5f), 4);
            for (var i = 0; i < 12; i++)
            {
                var t = (i + .5f) / 12;
                var (x, low) = (from + Width * t, y + sag * 4 * t * (1 - t) + 12);
                s.Glow(Shape.Disc(x, low, 80), x, low, 80, new Tone(Color.Parse("FFD98A").WithAlpha(.34f), 0),
                    new Tone(Color.Parse("FFB45A").WithAlpha(0), 1));
                s.Fill(Shape.Oval(x - 10, low - 10, 20, 25), Color.Parse("FFF3C8"), Color.Parse("FFC95E"));
            }
        }
    }

    /// <summary>High panes between white bars, and behind them what grows outside.</summary>
    static void GlassHouse(Sketch s, int left, int right)
    {
        const int Pane = Width / 4;
        var chance = new Random(4);
        for (var x = left; x < right; x += 90)
        {
            var (high, lean) = (chance.Next(500, 1100), chance.Next(-160, 160));
            var leaf = Shape.Drawn($"M{x} 1720 Q{x - 150} {1720 - high / 2} {x + lean} {1720 - high} Q{x + 150} {1720 - high / 2} {x} 1720 Z");
            s.Soft(leaf, Color.Parse(chance.Next(2) == 0 ? "4FB08A" : "8CD08A").WithAlpha(.2f), 16);
        }
        for (var x = left / Pane * Pane - Pane; x < right; x += Pane)
        {
            s.Fill(Shape.Polygon((x + 60, 0), (x + 150, 0), (x - 60, Height), (x - 150, Height)), Color.White.WithAlpha(.10f));
            s.Soft(Shape.Box(x - 6, 0, 22, Height), Color.Parse("2F7A6A").WithAlpha(.22f), 5);
            s.Fill(Shape.Box(x - 10, 0, 20, Height), Color.White.WithAlpha(.85f));
        }
        foreach (var y in (ReadOnlySpan<int>)[430, 1020])
        {
            s.Soft(Shape.Box(left, y - 2, right - left, 20), Color.Parse("2F7A6A").WithAlpha(.22f), 5);
            s.Fill(Shape.Box(left, y - 9, right - left, 18), Color.White.WithAlpha(.85f));
        }
    }

    /// <summary>They stand in the mist, the far ones thinner.</summary>
    static void Birches(Sketch s, int left, int right)
    {
        var chance = new Random(6);
        (float Part, float Wide)[] trunks = [(.07f, 64), (.2f, 30), (.38f, 46), (.55f, 26), (.69f, 58), (.88f, 36)];
        foreach (var (part, wide) in trunks)
        {
            var lean = chance.Next(-40, 40);
            var marks = Enumerable.Range(0, 16).Select(_ => (chance.Next(Height), chance.Next(2))).ToArray();
            for (var x = left / Width * Width - Width + part * Width; x < right + wide; x += Width)
            {
                var trunk = Shape.Polygon((x + lean, 0), (x + lean + wide * .7f, 0), (x + wide, Height), (x, Height));
                s.Fill(trunk, Color.White.WithAlpha(.2f + wide / 400));
                s.Inside(trunk, () =>
                {
                    foreach (var (y, side) in marks)
                        s.Fill(Shape.Box(x + lean * (1 - y / (float)Height) + (side == 0 ? -9 : wide * .5f), y, wide * .5f, 7, 3.5f),
                            Color.Parse("8A5A3A").WithAlpha(.11f));
                });
            }
        }
    }

    /// <summary>The crowns hang in from above, where no rack hangs.</summary>
    static void Foliage(Sketch s, int from)
    {
        var chance = new Random(16);
        Color[] colors = [Color.Parse("E8641E"), Color.Parse("F7A62E"), Color.Parse("D8402E"), Color.Parse("FFCB4A")];
        for (var i = 0; i < 130; i++)
        {
            var t = (i * .618f + .2f) % 1;
            var low = 250 + 620 * (t - .5f) * (t - .5f);
            var (x, y, size) = (from + Width * t, low * (i + 10) / 140 + chance.Next(-24, 24), chance.Next(34, 56));
            var leaf = Shape.Leaf(x, y, size).Turned(chance.Next(360), x, y);
            s.Soft(leaf.Moved(0, 8), Color.Parse("7A3A1E").WithAlpha(.28f), 5);
            s.Fill(leaf, Color.Mix(colors[i % 4], Color.White, .18f), colors[i % 4]);
        }
    }

    /// <summary>They climb along the roof, where no rack hangs.</summary>
    static void Roses(Sketch s, int from)
    {
        var chance = new Random(11);
        Color[] colors = [Color.Parse("FF6F91"), Color.Parse("FFD05A"), Color.Parse("FFF3E6"), Color.Parse("FF9CB8")];
        for (var i = 0; i < 44; i++)
        {
            var t = (i + .5f) / 44;
            var (x, y) = (from + Width * t, 190 + 560 * t * (1 - t) + chance.Next(-46, 46));
            for (var leaf = 0; leaf < 3; leaf++)
                s.Fill(Shape.Oval(x - 15, y - 34, 30, 62).Turned(chance.Next(360), x, y), Color.Parse(leaf == 0 ? "3E9A56" : "63BF62"));
        }
        for (var i = 0; i < 17; i++)
        {
            var t = (i + .5f) / 17;
            var (x, y, size) = (from + Width * t, 194 + 560 * t * (1 - t) + chance.Next(-34, 34), chance.Next(24, 38));
            var color = colors[i % 4];
            s.Soft(Shape.Disc(x, y + 6, size), Color.Parse("1F5A3A").WithAlpha(.35f), 5);
            s.Fill(Shape.Clover(x, y, size * .86f), color, Color.Mix(color, Hue.Coral.Low, .25f));
            s.Fill(Shape.Disc(x, y, size * .55f), Color.Mix(color, Color.White, .35f), color);
            // Leaves around leaves, each turned its own way. A single bow would read as a letter.
            var (line, turn) = (Color.Mix(color, Hue.Coral.Low, .45f).WithAlpha(.6f), i * 67);
            foreach (var (radius, start) in ((float, int)[])[(.46f, 0), (.4f, 190), (.2f, 90), (.14f, 270)])
                s.Edge(Shape.Arc(x, y, size * radius, turn + start, 130), line, 3);
        }
    }
}
