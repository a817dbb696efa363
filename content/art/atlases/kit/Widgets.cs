using SkiaSharp;
using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>Hints, prizes and everything else that several windows show.</summary>
static class Widgets
{
    static readonly Color White = Color.White;

    /// <summary>The multiplier bar's fields, from the left.</summary>
    public static readonly Hue[] Fields = [Hue.Sky, Hue.Leaf, Hue.Sun, Hue.Leaf, Hue.Sky];
    public const int FieldWidth = 136, FieldHeight = 84;

    /// <summary>Pictures beside words on paper, where a flat symbol would look lost.</summary>
    static readonly (string Name, string Model)[] Things =
    [
        ("sound", "speaker"), ("music", "note"), ("shake", "phone"), ("screen", "monitor"), ("mail", "letter"), ("pen", "pencil"),
        ("privacy", "shield"), ("terms", "scroll"), ("save", "cloud"), ("gear", "gear"),
    ];

    public static IEnumerable<SpritePlan> Sprites() =>
    [
        new("white", 8, 8, s => s.Fill(Shape.Box(-1, -1, 10, 10), White)) { Border = new Border(3, 3, 3, 3) },
        // Clear at its edges, which so stay smooth when it is turned.
        new("beam", 32, 26, s => s.Fill(Shape.Box(4, 4, 24, 18), White)) { Border = new Border(12, 12, 12, 12) },
        Multiplier(), Pointer(),
        // The fingertip is what points.
        Icon("hand", "hand", 150, 170) with { Pivot = new Vector2(.22f, .95f) },
        Ring(), Arrow(), Hole(), HoleRim(), Glow(), Spoke(),
        Icon("pig", "piggy_bank", 457, 400), Icon("pig_full", "piggy_bank_full", 457, 400),
        Icon("pig_glass", "piggy_bank_glass", 457, 400), Icon("pig_fill", "piggy_bank_golden", 457, 400),
        Icon("box_star", "star_chest", 437, 400), Icon("box_star_open", "star_chest_open", 437, 400),
        Icon("box_egg", "egg_basket", 437, 400),
        Icon("heart_lost", "heart_broken", 160, 150),
        Icon("ic_video", "theater", 96), Icon("star_big", "star", 300), Icon("rate_on", "star", 128), Icon("rate_off", "star_empty", 128),
        .. Fallback("PublickIcon"),
        .. Things.Select(t => Icon("thing_" + t.Name, t.Model, 96)),
    ];

    /// <summary>What stands in for a picture that is missing.</summary>
    public static IEnumerable<SpritePlan> Fallback(string atlas) =>
    [
        new("Default", 64, 64, s =>
        {
            s.Fill(Shape.Box(2, 2, 60, 60, 14), Hue.Gray.Face);
            if (atlas == "PublickBK") return;
            s.Edge(Shape.Drawn("M22 24 Q22 14 32 14 Q43 14 43 24 Q43 31 32 35 L32 39"), White, 8);
            s.Fill(Shape.Disc(32, 50, 5), White);
        }),
    ];

    static SpritePlan Multiplier() => new("multi", FieldWidth * 5 + 16, FieldHeight + 16, s =>
    {
        var frame = Shape.Box(0, 0, s.Width, s.Height, 34);
        s.Shadow(frame, 6, 6, .32f);
        s.Fill(frame, Color.Parse("51407A"), Sketch.Ink);
        s.Inside(Shape.Box(8, 8, s.Width - 16, FieldHeight, 27), () =>
        {
            for (var i = 0; i < Fields.Length; i++)
            {
                var (x, hue) = (8 + i * FieldWidth, Fields[i]);
                s.Fill(Shape.Box(x, 8, FieldWidth - 4, FieldHeight), new Tone(hue.High, 0), new Tone(hue.Face, .42f),
                    new Tone(hue.Low, 1));
                s.Fill(Shape.Box(x + 8, 15, FieldWidth - 20, 27, 13), new Tone(White.WithAlpha(.5f), 0),
                    new Tone(White.WithAlpha(.12f), 1));
                s.Fill(Shape.Box(x, FieldHeight + 2, FieldWidth - 4, 6), hue.Lip.WithAlpha(.6f));
            }
        });
    })
    { Bleed = new Border(14, 20, 14, 8) };

    static SpritePlan Pointer() => new("multi_pointer", 60, 66, s =>
    {
        var drop = Shape.Drawn("M4 10 Q30 -2 56 10 L34 58 Q30 64 26 58 Z");
        s.Shadow(drop.Grow(5), 6, 4, .4f);
        s.Fill(drop.Grow(5), Hue.Coral.Line);
        s.Fill(drop, Hue.Coral.High, Hue.Coral.Low);
        s.Edge(Shape.Drawn("M13 13 Q30 6 47 13"), White.WithAlpha(.7f), 5);
    })
    { Bleed = new Border(14, 20, 14, 8) };

    static SpritePlan Ring() => new("ring", 180, 180, s =>
    {
        s.Edge(Shape.Disc(90, 90, 74), White.WithAlpha(.5f), 20, 5);
        s.Edge(Shape.Disc(90, 90, 74), White, 10);
    });

    static SpritePlan Arrow() => new("arrow", 90, 110, s =>
    {
        var arrow = Shape.Polygon((31, 14), (59, 14), (59, 50), (76, 50), (45, 88), (14, 50), (31, 50)).Grow(4);
        s.Shadow(arrow.Grow(4), 4, 4, .35f);
        s.Fill(arrow.Grow(4), Hue.Sun.Line);
        s.Fill(arrow, Hue.Sun.High, Hue.Sun.Low);
        s.Fill(Shape.Box(33, 17, 24, 8, 4), White.WithAlpha(.6f));
    });

    /// <summary>The shape of a hole in a cover.</summary>
    static SpritePlan Hole() => new("hole", 300, 300, s => s.Fill(Shape.Disc(150, 150, 146), White));

    static SpritePlan HoleRim() => new("hole_rim", 300, 300, s => s.Edge(Shape.Disc(150, 150, 144), White, 9));

    /// <summary>Rays that turn slowly behind a prize.</summary>
    static SpritePlan Glow() => new("glow", 512, 512, s =>
    {
        const int Rays = 14;
        for (var i = 0; i < Rays; i++)
        {
            var (angle, half) = (i * MathF.Tau / Rays, MathF.PI / Rays * .54f);
            (float, float) Far(float at) => (256 + 256 * MathF.Cos(at), 256 + 256 * MathF.Sin(at));
            s.Glow(Shape.Polygon((256, 256), Far(angle - half), Far(angle + half)), 256, 256, 252,
                new Tone(White.WithAlpha(.75f), 0), new Tone(White.WithAlpha(.34f), .5f), new Tone(White.WithAlpha(0), 1));
        }
        s.Glow(Shape.Disc(256, 256, 150), 256, 256, 150, new Tone(White.WithAlpha(.8f), 0), new Tone(White.WithAlpha(0), 1));
    });

    static SpritePlan Spoke() =>
        new("spin", 20, 56, s => s.Fill(Shape.Box(2, 2, 16, 52, 8), White)) { Pivot = new Vector2(.5f, -1) };
}
