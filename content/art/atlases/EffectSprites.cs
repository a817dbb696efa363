namespace Varnlake.Content;

/// <summary>What effects are made of. All lie on one page; what is white takes any color.</summary>
static class EffectSprites
{
    static readonly Color White = Color.White, Bright = White.WithAlpha(.75f), Clear = White.WithAlpha(0);
    static readonly Color Gold = Color.Parse("FFC928"), Amber = Color.Parse("F08A12");
    static readonly Color Lilac = Color.Parse("CFC8E4"), Pale = Color.Parse("E8E4F4");

    public static IEnumerable<SpritePlan> All =>
    [
        new("dot", 48, 48, Dot), new("star", 72, 72, Star), new("spark", 96, 96, Spark), new("ring", 256, 256, Ring),
        new("flash", 160, 160, Flash), new("rays", 384, 384, Rays), new("puff", 128, 128, Puff), new("flake", 72, 72, Flake),
        new("paper", 44, 44, Paper), new("curl", 60, 60, Curl), new("shell", 40, 40, Shell),
        new("petal", 44, 44, Petal), new("beam", 96, 96, Beam), new("wheel", 64, 64, Wheel), new("rail", 64, 20, Rail),
        new("shutter", 88, 64, Shutter), new("kept", 88, 64, Kept),
    ];

    static void Dot(Sketch s) =>
        s.Glow(Shape.Disc(24, 24, 22), 18, 15, 30, new Tone(White, 0), new Tone(White, .55f), new Tone(Color.Parse("DCE3F4"), 1));

    /// <summary>Plump, with light on top, like the stars of the counters.</summary>
    static void Star(Sketch s)
    {
        var star = Shape.Star(36, 38, 23, 13).Grow(5);
        s.Fill(star.Grow(3.5f), Color.Parse("C2610A"));
        s.Fill(star, new Tone(Color.Parse("FFF07A"), 0), new Tone(Gold, .5f), new Tone(Amber, 1));
        s.Inside(star, () => s.Soft(Shape.Oval(18, 14, 36, 24), White.WithAlpha(.55f), 3));
    }

    /// <summary>Four points of light.</summary>
    static void Spark(Sketch s)
    {
        s.Glow(Shape.Disc(48, 48, 30), 48, 48, 30, new Tone(White.WithAlpha(.5f), 0), new Tone(Clear, 1));
        s.Soft(Shape.Star(48, 48, 46, 7, 4), White, 1);
        s.Fill(Shape.Disc(48, 48, 8), White);
    }

    /// <summary>Upright.</summary>
    static void Beam(Sketch s)
    {
        s.Soft(Shape.Oval(41, 6, 14, 84), Bright, 4);
        s.Fill(Shape.Oval(45, 12, 6, 72), White);
    }

    /// <summary>Of a cart, with spokes so that one sees it turn.</summary>
    static void Wheel(Sketch s)
    {
        s.Fill(Shape.Disc(32, 32, 30), Color.Parse("3A2A55"));
        s.Fill(Shape.Disc(32, 32, 26), new Tone(Color.Parse("FFE873"), 0), new Tone(Color.Parse("FFAE1C"), 1));
        s.Fill(Shape.Disc(32, 32, 19), Color.Parse("9C5508"));
        for (var i = 0; i < 2; i++) s.Fill(Shape.Line((32, 12), (32, 52)).Thick(7).Turned(i * 90, 32, 32), Color.Parse("FFCB35"));
        s.Fill(Shape.Disc(32, 32, 7), Color.Parse("FFF6D8"));
    }

    static void Rail(Sketch s)
    {
        s.Fill(Shape.Box(0, 2, 64, 16, 0), Color.Parse("1D4C66"));
        s.Fill(Shape.Box(0, 4, 64, 5, 0), Color.Parse("7FC3CF"));
    }

    /// <summary>The one that racks close with, small.</summary>
    static void Shutter(Sketch s)
    {
        s.Fill(Shape.Box(0, 0, 88, 64, 12), Color.Parse("1A4F66"));
        s.Inside(Shape.Box(4, 4, 80, 56, 9), () =>
        {
            s.Fill(Shape.Box(4, 4, 80, 56, 0), Color.Parse("5CC4CE"), Color.Parse("2E94A6"));
            for (var x = 20; x < 84; x += 16) s.Fill(Shape.Box(x - 1, 4, 2, 56, 0), Color.Parse("1F7187"));
            foreach (var y in (ReadOnlySpan<int>)[4, 52]) s.Fill(Shape.Box(4, y, 80, 8, 0), Color.Parse("FFF1D4"));
        });
        s.Fill(Shape.Disc(44, 32, 23), Color.Parse("FFF6E0"));
        s.Fill(Shape.Clover(44, 32, 18), Color.Parse("2FA84F"));
    }

    /// <summary>An anchor, on the same board as the other sign.</summary>
    static void Kept(Sketch s)
    {
        var ink = Color.Parse("4A2F7A");
        s.Fill(Shape.Box(0, 0, 88, 64, 12), Color.Parse("8A4A0C"));
        s.Fill(Shape.Box(4, 4, 80, 56, 9), Color.Parse("FFD65C"), Color.Parse("F7A223"));
        s.Fill(Shape.Disc(44, 32, 25), Color.Parse("FFF6E0"));
        s.Fill(Shape.Disc(44, 15, 6).Cut(Shape.Disc(44, 15, 2.5f)), ink);
        s.Fill(Shape.Line((44, 21), (44, 49)).Thick(5.5f), ink);
        s.Fill(Shape.Line((35, 26), (53, 26)).Thick(5), ink);
        s.Fill(Shape.Line((28, 35), (30, 42), (36, 48), (44, 50), (52, 48), (58, 42), (60, 35)).Thick(5.5f), ink);
    }

    static void Ring(Sketch s)
    {
        s.Soft(Shape.Disc(128, 128, 122).Cut(Shape.Disc(128, 128, 98)), White.WithAlpha(.45f), 5);
        s.Fill(Shape.Disc(128, 128, 119).Cut(Shape.Disc(128, 128, 104)), White);
    }

    static void Flash(Sketch s) =>
        s.Glow(Shape.Disc(80, 80, 80), 80, 80, 80, new Tone(White, 0), new Tone(White, .3f), new Tone(Bright, .5f), new Tone(Clear, 1));

    static void Rays(Sketch s)
    {
        const int Count = 12;
        for (var i = 0; i < Count; i++)
        {
            var ray = Shape.Polygon((192, 192), (170, 0), (214, 0)).Turned(i * 360f / Count, 192, 192);
            s.Glow(ray, 192, 192, 190, new Tone(White, 0), new Tone(White.WithAlpha(.7f), .5f), new Tone(Clear, 1));
        }
        s.Glow(Shape.Disc(192, 192, 110), 192, 192, 110, new Tone(White, 0), new Tone(Clear, 1));
    }

    static void Puff(Sketch s)
    {
        var cloud = Shape.Disc(64, 66, 40);
        (float X, float Y, float Radius)[] bulges = [(38, 62, 27), (88, 56, 28), (56, 38, 26), (78, 86, 26), (44, 88, 22)];
        foreach (var (x, y, radius) in bulges) cloud = cloud.Join(Shape.Disc(x, y, radius));
        s.Fill(cloud, new Tone(White, 0), new Tone(White, .45f), new Tone(Color.Parse("C9BDEB"), 1));
        s.Inside(cloud, () => s.Soft(Shape.Disc(52, 46, 26), White, 8));
    }

    static void Flake(Sketch s)
    {
        var arm = Shape.Line((36, 36), (36, 8)).Thick(6);
        foreach (var side in (ReadOnlySpan<float>)[26, 46]) arm = arm.Join(Shape.Line((side, 12), (36, 22)).Thick(5));
        for (var i = 0; i < 6; i++) s.Fill(arm.Turned(i * 60, 36, 36), White);
    }

    /// <summary>With a fold across its middle.</summary>
    static void Paper(Sketch s) =>
        s.Fill(Shape.Box(12, 3, 20, 38, 6), new Tone(White, 0), new Tone(White, .48f), new Tone(Lilac, .54f), new Tone(Pale, 1));

    static void Curl(Sketch s)
    {
        var ribbon = Shape.Drawn("M9 40 C15 10 27 16 30 30 S45 50 52 20").Thick(10);
        s.Fill(ribbon, new Tone(White, 0), new Tone(White, .4f), new Tone(Lilac, 1));
    }

    static void Petal(Sketch s) =>
        s.Fill(Shape.Drawn("M8 36 C2 14 20 4 38 6 C42 24 28 40 8 36 Z"), new Tone(White, 0), new Tone(White, .4f), new Tone(Lilac, 1));

    static void Shell(Sketch s)
    {
        var bit = Shape.Polygon((6, 12), (20, 5), (35, 15), (27, 23), (31, 34), (16, 31), (11, 22));
        s.Fill(bit.Grow(2), White, Lilac);
    }
}
