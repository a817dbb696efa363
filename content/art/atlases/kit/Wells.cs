using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Counters, bars and switches, and what stands on paper.</summary>
static class Wells
{
    static readonly Color White = Color.White;

    /// <summary>Heights of wells: counters and the clock; bars in windows.</summary>
    public const int Tall = 68, Low = 44;

    /// <summary>Between a well's edge and what fills it.</summary>
    public const int Gap = 4;

    /// <summary>Clear pixels all round, or edges would be hard wherever they don't meet those of the screen.</summary>
    static readonly Border Soft = new(2, 2, 2, 2);

    public static IEnumerable<SpritePlan> Sprites() =>
    [
        Well("well", Tall), Well("well_low", Low),
        .. Hue.All.Take(5).SelectMany(hue => (SpritePlan[])[Fill(hue, Tall), Fill(hue, Low)]),
        Paper("row", 30, 5, "F3DCB0", "FFFDF6", "FFF8E9"), Paper("card", 40, 6, "EACFA0", "FFFBF0", "FFFFFB"),
        Inset(), Chosen(), Dark("dark", 72), Dark("dark_low", 44), Badge(), Dot(),
        Talk("talk", hasTail: true), Talk("talk_plain", hasTail: false), Track("switch_on", Hue.Leaf), Track("switch_off", Hue.Gray), Knob(),
    ];

    static SpritePlan Well(string name, int height) =>
        Pill(name, height, new Border(14, 18, 14, 8), s => s.Well(0, 0, s.Width, height, height / 2f));

    /// <summary>Round at both ends, whatever its length.</summary>
    static SpritePlan Pill(string name, int height, Border bleed, Action<Sketch> draw) => new(name, height + 16, height, draw)
    {
        Border = new Border(height / 2f, height / 2f - 1, height / 2f, height / 2f - 1),
        Bleed = bleed,
    };

    static SpritePlan Fill(Hue hue, int well)
    {
        var height = well - Gap * 2;
        return new($"fill_{hue.Name}{(well == Low ? "_low" : "")}", height + 16, height, s =>
        {
            var body = Shape.Box(0, 0, s.Width, height, height / 2f);
            s.Fill(body, new Tone(hue.High, 0), new Tone(hue.Face, .42f), new Tone(hue.Low, 1));
            s.Inside(body, () => s.Edge(body, 5, 1, new Tone(White.WithAlpha(.5f), 0), new Tone(hue.Lip.WithAlpha(.55f), 1)));
            var gloss = Shape.Box(height * .32f, height * .14f, s.Width - height * .64f, height * .24f, height * .12f);
            s.Fill(gloss, White.WithAlpha(.58f));
        })
        { Border = new Border(height / 2f, 0, height / 2f, 0) };
    }

    /// <summary>Thick paper on paper: list rows and cards.</summary>
    static SpritePlan Paper(string name, int round, int lip, string edge, string high, string low)
    {
        void Draw(Sketch s)
        {
            s.Fill(Shape.Box(0, 0, s.Width, s.Height, round), Color.Parse(edge));
            s.Fill(Shape.Box(0, 0, s.Width, s.Height - lip, round), Color.Parse(high), Color.Parse(low));
        }
        var border = new Border(round, round + lip, round, round);
        return new(name, round * 2 + 10, round * 2 + 20, Draw) { Border = border, Bleed = Soft };
    }

    static SpritePlan Inset() => new("inset", 80, 80, s =>
    {
        var hollow = Shape.Box(0, 0, s.Width, s.Height, 32);
        s.Fill(hollow, new Tone(Color.Parse("EFD8AC"), 0), new Tone(Color.Parse("F7E6C4"), 1));
        s.Inside(hollow, () => s.Edge(hollow.Moved(0, 3), Color.Parse("C9A468").WithAlpha(.75f), 8, 2.4f));
    })
    { Border = new Border(34, 34, 34, 34), Bleed = Soft };

    static SpritePlan Chosen() => new("chosen", 90, 90, s =>
    {
        var ring = Shape.Box(0, 0, s.Width, s.Height, 38);
        s.Edge(ring, Hue.Leaf.Line, 18);
        s.Edge(ring, 11, 0, new Tone(Hue.Leaf.High, 0), new Tone(Hue.Leaf.Low, 1));
        s.Edge(ring.Moved(0, -2), White.WithAlpha(.5f), 2.5f);
    })
    { Border = new Border(42, 42, 42, 42), Bleed = new Border(10, 10, 10, 10) };

    /// <summary>For toasts and small captions over the scene.</summary>
    static SpritePlan Dark(string name, int height) => new(name, height + 12, height, s =>
    {
        var pill = Shape.Box(0, 0, s.Width, s.Height, height / 2f);
        s.Shadow(pill, 6, 6, .3f);
        s.Fill(pill, new Tone(Color.Parse("2C5A74"), 0), new Tone(Color.Parse("1B4059"), 1));
        s.Inside(pill, () =>
            s.Edge(Shape.Box(0, 1, s.Width, s.Height + 30, height / 2f), 4, .6f, new Tone(White.WithAlpha(.35f), 0),
            new Tone(White.WithAlpha(0), .5f)));
    })
    { Border = new Border(height / 2f, height / 2f - 1, height / 2f, height / 2f - 1), Bleed = new Border(14, 20, 14, 8) };

    /// <summary>A speech bubble; its tail points down on the left.</summary>
    static SpritePlan Talk(string name, bool hasTail) => new(name, 150, 110, s =>
    {
        var bubble = Shape.Box(0, 0, s.Width, s.Height, 44);
        if (hasTail) bubble = bubble.Join(Shape.Drawn("M56 96 Q58 128 38 146 Q78 140 96 100 Z"));
        s.Shadow(bubble.Grow(5), 10, 9, .35f);
        s.Fill(bubble.Grow(5), Hue.Cream.Line);
        s.Fill(bubble, new Tone(White, 0), new Tone(Color.Parse("FFF1D6"), 1));
    })
    { Border = new Border(104, 46, 44, 46), Bleed = new Border(18, 62, 18, 10) };

    static SpritePlan Badge() => new("badge", 52, 48, s =>
    {
        var pill = Shape.Box(0, 0, s.Width, s.Height, 24);
        s.Shadow(pill.Grow(5), 4, 4, .35f);
        s.Fill(pill.Grow(5), White);
        s.Fill(pill, new Tone(Hue.Coral.Face, 0), new Tone(Hue.Coral.Low, 1));
        s.Fill(Shape.Box(12, 5, s.Width - 24, 11, 5.5f), White.WithAlpha(.38f));
    })
    { Border = new Border(24, 23, 24, 23), Bleed = new Border(11, 15, 11, 8) };

    /// <summary>Something waits here. It calls nobody: a warning would look like that.</summary>
    static SpritePlan Dot() => new("dot", 36, 36, s =>
    {
        var dot = Shape.Disc(18, 18, 18);
        s.Shadow(dot.Grow(5), 4, 4, .35f);
        s.Fill(dot.Grow(5), White);
        s.Fill(dot, new Tone(Hue.Sun.High, 0), new Tone(Hue.Sun.Low, 1));
        s.Fill(Shape.Box(9, 5, 18, 9, 4.5f), White.WithAlpha(.6f));
    })
    { Bleed = new Border(11, 15, 11, 8) };

    static SpritePlan Track(string name, Hue hue) => new(name, 136, 68, s =>
    {
        var track = Shape.Box(0, 0, s.Width, s.Height, 34);
        s.Fill(track.Grow(4), hue.Line);
        s.Fill(track, new Tone(hue.Lip, 0), new Tone(hue.Low, .3f), new Tone(hue.Face, 1));
    })
    { Bleed = new Border(5, 5, 5, 5) };

    static SpritePlan Knob() => new("switch_knob", 70, 76, s =>
    {
        s.Lip(Shape.Box(0, 7, 70, 69, 35), Hue.Cream);
        s.Face(new SKRect(0, 0, 70, 69), 35, 7, Hue.Cream);
        s.Soft(Shape.Disc(35, 34, 15), Color.Parse("E9D3AC").WithAlpha(.55f), 5);
    })
    { Bleed = new Border(16, 22, 16, 8) };
}
