namespace Varnlake.Content;

/// <summary>What effects are made of. All lie on one page; what is white takes any colour.</summary>
static class EffectSprites
{
    static readonly Color White = Color.White, Gold = Color.Parse("FFC928"), Amber = Color.Parse("F08A12");

    public static readonly Atlas Atlas = new("effect", All.Select(plan => plan.ToDrawing()));

    static IEnumerable<SpritePlan> All =>
    [
        new("dot", 48, 48, s => s.Glow(Shape.Disc(24, 24, 22), 18, 15, 30, new Tone(White, 0), new Tone(White, .55f), new Tone(Color.Parse("DCE3F4"), 1))),
        new("star", 72, 72, Star),
        new("spark", 96, 96, Spark),
        new("ring", 256, 256, Ring),
        new("flash", 160, 160, s => s.Glow(Shape.Disc(80, 80, 80), 80, 80, 80, new Tone(White, 0), new Tone(White.WithAlpha(.75f), .35f), new Tone(White.WithAlpha(0), 1))),
        new("puff", 128, 128, Puff),
        new("paper", 44, 44, s => s.Fill(Shape.Box(12, 3, 20, 38, 6), new Tone(White, 0), new Tone(White, .48f), new Tone(Color.Parse("CFC9E6"), .54f), new Tone(Color.Parse("E8E4F4"), 1))),
        new("curl", 60, 60, Curl),
        new("flake", 72, 72, Flake),
        new("rays", 384, 384, Rays),
    ];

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
        s.Glow(Shape.Disc(48, 48, 30), 48, 48, 30, new Tone(White.WithAlpha(.5f), 0), new Tone(White.WithAlpha(0), 1));
        s.Soft(Shape.Star(48, 48, 46, 7, 4), White, 1);
        s.Fill(Shape.Disc(48, 48, 8), White);
    }

    static void Ring(Sketch s)
    {
        var (outer, inner) = (Shape.Disc(128, 128, 122), Shape.Disc(128, 128, 98));
        s.Soft(outer.Cut(inner), White.WithAlpha(.45f), 5);
        s.Fill(Shape.Disc(128, 128, 119).Cut(Shape.Disc(128, 128, 104)), White);
    }

    static void Puff(Sketch s)
    {
        var cloud = Shape.Disc(64, 66, 40).Join(Shape.Disc(38, 62, 27)).Join(Shape.Disc(88, 56, 28)).Join(Shape.Disc(56, 38, 26)).Join(Shape.Disc(78, 86, 26)).Join(Shape.Disc(44, 88, 22));
        s.Fill(cloud, new Tone(White, 0), new Tone(White, .45f), new Tone(Color.Parse("C9BDEB"), 1));
        s.Inside(cloud, () => s.Soft(Shape.Disc(52, 46, 26), White, 8));
    }

    static void Curl(Sketch s)
    {
        var ribbon = Shape.Drawn("M9 40 C15 10 27 16 30 30 S45 50 52 20").Thick(10);
        s.Fill(ribbon, new Tone(White, 0), new Tone(White, .4f), new Tone(Color.Parse("CFC8E4"), 1));
    }

    static void Flake(Sketch s)
    {
        for (var arm = 0; arm < 6; arm++)
        {
            var line = Shape.Line((36, 36), (36, 8)).Thick(6).Join(Shape.Line((26, 12), (36, 22)).Thick(5)).Join(Shape.Line((46, 12), (36, 22)).Thick(5));
            s.Fill(line.Turned(arm * 60, 36, 36), White);
        }
    }

    static void Rays(Sketch s)
    {
        const int Count = 12;
        for (var i = 0; i < Count; i++)
        {
            var ray = Shape.Polygon((192, 192), (192 - 22, 0), (192 + 22, 0)).Turned(i * 360f / Count, 192, 192);
            s.Glow(ray, 192, 192, 190, new Tone(White.WithAlpha(.9f), 0), new Tone(White.WithAlpha(.55f), .45f), new Tone(White.WithAlpha(0), 1));
        }
        s.Glow(Shape.Disc(192, 192, 110), 192, 192, 110, new Tone(White, 0), new Tone(White.WithAlpha(0), 1));
    }
}
