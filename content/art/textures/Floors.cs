using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Floors run towards the player, and the skirting board above them.</summary>
static class Floors
{
    const int Width = 1024, Height = 512;

    // Where all lines of a floor meet, above the picture.
    const float Away = -760;

    /// <summary>How far it goes on to each side of its picture.</summary>
    const int More = 1600;

    public static Snapshot Draw(Theme theme)
    {
        using var s = new Sketch(Width, Height);
        Paint(s, theme);
        return s.ToPicture();
    }

    /// <summary>Four times as wide, half as fine.</summary>
    public static Snapshot DrawWide(Theme theme)
    {
        using var s = new Sketch(Width * 2, new SKRect(-Width * 1.5f, 0, Width * 2.5f, Height));
        Paint(s, theme);
        return s.ToPicture();
    }

    static void Paint(Sketch s, Theme theme)
    {
        var floor = Shape.Box(-More, 0, Width + 2 * More, Height);
        s.Fill(floor, theme.FloorFar, theme.FloorNear);
        if (theme == Theme.Sweets) Checks(s, theme);
        else if (theme == Theme.Garden) Lawn(s, theme);
        else Planks(s, theme);
        if (theme == Theme.Autumn) Leaves(s);
        s.Fill(Shape.Box(-More, 0, Width + 2 * More, 90), Sketch.Ink.WithAlpha(.30f), Sketch.Ink.WithAlpha(0));
        s.Glow(floor, 420, 60, 620, new Tone(Color.White.WithAlpha(.16f), 0), new Tone(Color.White.WithAlpha(0), 1));
    }

    /// <summary>Across at a height of the picture, from where it is at the near edge.</summary>
    static float At(float near, float y) => Width / 2f + (near - Width / 2f) * (y - Away) / (Height - Away);

    static SKPath Strip(float from, float to, float top, float foot) =>
        Shape.Polygon((At(from, top), top), (At(to, top), top), (At(to, foot), foot), (At(from, foot), foot));

    static void Planks(Sketch s, Theme theme)
    {
        const float Plank = 128;
        var chance = new Random(theme.Number + 3);
        var (light, dark) = (Color.Mix(theme.FloorFar, Color.White, .35f), Color.Mix(theme.FloorNear, Sketch.Ink, .45f));
        for (var i = -24; i < 32; i++)
        {
            var (from, to) = (i * Plank, (i + 1) * Plank);
            s.Fill(Strip(from, to, 0, Height), (i % 2 == 0 ? light : dark).WithAlpha(.05f + .07f * chance.NextSingle()));
            for (var grain = 0; grain < 3; grain++)
            {
                var x = from + Plank * (.15f + .7f * chance.NextSingle());
                s.Fill(Strip(x, x + 2, 0, Height), dark.WithAlpha(.07f));
            }
            s.Fill(Strip(from - 2, from + 1.5f, 0, Height), dark.WithAlpha(.42f));
            s.Fill(Strip(from + 1.5f, from + 4.5f, 0, Height), light.WithAlpha(.40f));
            var joint = chance.Next(40, 470);
            s.Fill(Strip(from, to, joint, joint + 3.5f), dark.WithAlpha(.36f));
            s.Fill(Strip(from, to, joint + 3.5f, joint + 6), light.WithAlpha(.30f));
        }
    }

    static void Checks(Sketch s, Theme theme)
    {
        // Rows get lower the further away they are.
        ReadOnlySpan<float> rows = [0, 62, 134, 220, 326, 460, 620];
        for (var row = 0; row + 1 < rows.Length; row++)
            for (var i = -24; i < 32; i++)
            {
                var tile = Strip(i * 128, (i + 1) * 128, rows[row], rows[row + 1]);
                if ((i + row) % 2 == 0) s.Fill(tile, Color.White.WithAlpha(.55f));
                s.Edge(tile, theme.FloorNear.WithAlpha(.35f), 3);
            }
    }

    static void Lawn(Sketch s, Theme theme)
    {
        var chance = new Random(8);
        for (var i = -24; i < 32; i += 2) s.Fill(Strip(i * 128, (i + 1) * 128, 0, Height), Color.White.WithAlpha(.10f));
        for (var i = 0; i < 970; i++)
        {
            var (x, y) = (chance.NextSingle() * (Width + 2 * More) - More, 20 + chance.NextSingle() * Height);
            var size = 5 + y / 70;
            s.Edge(Shape.Drawn($"M{x - size} {y - size} L{x} {y} L{x + size * .8f} {y - size * 1.2f}"),
                (i % 3 == 0 ? Color.White : theme.FloorNear).WithAlpha(.30f), 2.5f);
        }
        for (var i = 0; i < 98; i++)
        {
            var (x, y) = (chance.NextSingle() * (Width + 2 * More) - More, 40 + chance.NextSingle() * 460);
            s.Fill(Shape.Clover(x, y, 7 + y / 90), Color.White.WithAlpha(.85f));
            s.Fill(Shape.Disc(x, y, 2.5f + y / 200), Hue.Sun.Face);
        }
    }

    /// <summary>The wind has carried some in, most of them to the wall.</summary>
    static void Leaves(Sketch s)
    {
        var chance = new Random(12);
        string[] colors = ["E8702A", "F7B23A", "C8402E"];
        for (var i = 0; i < 130; i++)
        {
            var (x, part) = (chance.NextSingle() * (Width + 2 * More) - More, chance.NextSingle());
            var (y, size, color) = (26 + part * part * 470, 15 + part * part * 14, Color.Parse(colors[i % 3]));
            var leaf = Shape.Leaf(x, y, size).Turned(chance.Next(360), x, y).Scaled(1, .55f, x, y);
            s.Soft(leaf.Moved(0, 4), Sketch.Ink.WithAlpha(.35f), 2.5f);
            s.Fill(leaf, Color.Mix(color, Color.White, .2f), color);
        }
    }

    /// <summary>Goes on without a seam to both sides.</summary>
    public static Snapshot DrawSkirting(Theme theme)
    {
        using var s = new Sketch(Width, 128);
        var low = Color.Mix(theme.Skirting, theme.FloorNear, .45f);
        s.Fill(Shape.Box(-9, 0, 1042, 128), new Tone(Color.Mix(theme.Skirting, Color.White, .5f), 0),
            new Tone(theme.Skirting, .3f), new Tone(low, 1));
        s.Fill(Shape.Box(-9, 0, 1042, 7), Color.White.WithAlpha(.8f));
        s.Fill(Shape.Box(-9, 26, 1042, 4), low.WithAlpha(.8f));
        s.Fill(Shape.Box(-9, 30, 1042, 4), Color.White.WithAlpha(.65f));
        s.Fill(Shape.Box(-9, 104, 1042, 24), Sketch.Ink.WithAlpha(0), Sketch.Ink.WithAlpha(.22f));
        if (theme == Theme.Garden) Border(s);
        else if (theme == Theme.Autumn) Pumpkins(s);
        else
            for (var x = 64; x < 1024; x += 128) s.Fill(Shape.Disc(x, 66, 11), low.WithAlpha(.45f));
        return s.ToPicture();
    }

    /// <summary>In a row, with leaves between them.</summary>
    static void Pumpkins(Sketch s)
    {
        string[] colors = ["F7B23A", "D8462E"];
        for (var i = 0; i < 16; i++)
        {
            var (x, y, color) = (i * 64 + (i % 2 == 0 ? 14 : -14), 88 + i % 2 * 8, Color.Parse(colors[i / 2 % 2]));
            var leaf = Shape.Leaf(x, y, 25).Turned(i * 70 + 20, x, y);
            s.Fill(leaf, Color.Mix(color, Color.White, .25f), color);
        }
        for (var i = 0; i < 8; i++)
        {
            var x = 64 + i * 128;
            s.Soft(Shape.Oval(x - 42, 98, 84, 24), Sketch.Ink.WithAlpha(.3f), 4);
            s.Edge(Shape.Drawn($"M{x} 48 Q{x} 34 {x + 10} 28"), Color.Parse("5E9A3C"), 9);
            foreach (var (aside, wide) in (ReadOnlySpan<(float, float)>)[(-24, 34), (24, 34), (-12, 36), (12, 36), (0, 30)])
                s.Fill(Shape.Oval(x + aside - wide / 2, 44, wide, 70), Color.Parse("FFB54A"), Color.Parse("E2600E"));
        }
    }

    /// <summary>Tulips in a row.</summary>
    static void Border(Sketch s)
    {
        string[] colors = ["F0405E", "FFC42E", "FF86B8", "9A62E8"];
        s.Fill(Shape.Box(-9, 58, 1042, 70), Color.Parse("5DB84E"), Color.Parse("2F8A46"));
        for (var i = 0; i < 16; i++)
        {
            var (x, color) = (32 + i * 64, Color.Parse(colors[i % 4]));
            s.Fill(Shape.Drawn($"M{x} 120 Q{x - 34} 96 {x - 22} 60 Q{x - 4} 84 {x} 120 Q{x + 4} 84 {x + 22} 60 Q{x + 34} 96 {x} 120 Z"),
                Color.Parse("7FD860"), Color.Parse("3E9A4E"));
            s.Fill(Shape.Drawn($"M{x - 19} 14 Q{x - 9} 26 {x} 8 Q{x + 9} 26 {x + 19} 14 Q{x + 26} 58 {x} 62 Q{x - 26} 58 {x - 19} 14 Z"),
                Color.Mix(color, Color.White, .3f), color);
        }
    }
}
