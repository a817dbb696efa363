/*
 * Turns short text designs into round badges. Sprites numbers the designs by position and makes a
 * plan for each; Draw splits the text into six words, finds the colors with Tint, and lets Pattern
 * and then Emblem paint inside the badge before gloss and rim go on top. Words are looked up while
 * drawing, so a wrong pattern or color fails then and not when the list is made.
 */
using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Thirty flags of places that don't exist, as round badges.</summary>
static class Flags
{
    /// <summary>
    /// Pattern and Emblem hold many plain numbers meant for 120, with the badge's center at (60,
    /// 58). Another size needs them reworked.
    /// </summary>
    const int Size = 120;

    // Pattern, up to three colors, emblem and its color. No two share pattern and colors, and none is a real country's.
    static readonly string[] Designs =
    [
        "slant grape sun - clover cream", "waves sky cream - star coral", "cross leaf grape - - -",
        "halves grape cream - clover coral", "ring sun grape - star cream",
        "chevron lagoon sun - clover cream", "stripes grape sun lagoon star cream", "quarters coral grape - star cream",
        "slant leaf cream - drop coral", "disc lagoon coral - clover sun",
        "waves coral sun - - -", "pillars sun lagoon grape clover cream", "cross grape sun - - -",
        "chevron coral lagoon - star sun", "rays lagoon sun - clover cream",
        "halves lagoon grape - star sun", "stripes lagoon cream grape clover coral", "ring coral leaf - clover cream",
        "quarters sun leaf - drop grape", "slant sky grape - star cream",
        "rays grape cream - disc sun", "waves leaf sun - clover cream", "pillars grape leaf sun drop coral",
        "chevron sky cream - star grape", "disc sun sky - leaf cream",
        "cross sun grape - - -", "ring lagoon sun - drop coral", "halves leaf sun - clover coral",
        "quarters grape lagoon - clover sun", "rays leaf cream - disc sun",
    ];

    /// <summary>
    /// The position is the name: a design inserted in the middle renames all that follow.
    /// </summary>
    public static IEnumerable<SpritePlan> Sprites() =>
        Designs.Select((design, i) => new SpritePlan($"land_{i}", Size, Size, s => Draw(s, design.Split(' '))));

    /// <summary>
    /// A name that no hue has makes First throw. Cream and sun keep their plain face color; the
    /// others go 45 percent of the way to their darker tone.
    /// </summary>
    static Color Tint(string name)
    {
        var hue = Hue.All.First(h => h.Name == name);
        return Color.Mix(hue.Face, hue.Low, name is "cream" or "sun" ? 0 : .45f);
    }

    static void Draw(Sketch s, string[] design)
    {
        const float Middle = Size / 2f, Radius = 50;
        // The center lies 2 above the middle: with its rim the badge spans y 3 to 113, which
        // leaves more room below for the shadow.
        var badge = Shape.Disc(Middle, Middle - 2, Radius);
        s.Shadow(badge.Grow(5), 4, 2.5f, .34f);
        s.Fill(badge.Grow(5), Color.White, Color.Parse("FFEBC8"));
        s.Inside(badge, () =>
        {
            // In "slant grape sun - clover cream" the fourth word is "-", so third is null, and a
            // clover in cream follows.
            Pattern(s, design[0], Tint(design[1]), Tint(design[2]), design[3] == "-" ? null : Tint(design[3]));
            // Without an emblem the last word is "-" too, and it must not reach Tint.
            if (design[4] != "-") Emblem(s, design[4], Tint(design[5]));
            s.Fill(Shape.Oval(12, -22, 96, 78), Color.White.WithAlpha(.42f), Color.White.WithAlpha(.05f));
            s.Edge(badge, 5, 1.5f, new Tone(Color.White.WithAlpha(.2f), 0), new Tone(Sketch.Ink.WithAlpha(.30f), 1));
        });
    }

    /// <summary>
    /// The first color floods the canvas and the others cover parts of it; the caller's clip makes
    /// it round. Stripes and pillars need a third color and throw without one.
    /// </summary>
    static void Pattern(Sketch s, string pattern, Color first, Color second, Color? third)
    {
        s.Fill(Shape.Box(0, 0, Size, Size), first);
        switch (pattern)
        {
            case "slant": s.Fill(Shape.Polygon((0, 88), (88, 0), (120, 0), (120, 30), (30, 120), (0, 120)), second); break;
            case "halves": s.Fill(Shape.Box(0, 58, Size, 62), second); break;
            case "disc": s.Fill(Shape.Disc(60, 58, 31), second); break;
            case "ring": s.Edge(Shape.Disc(60, 58, 43), second, 13); break;
            case "cross":
                s.Fill(Shape.Box(38, 0, 19, Size).Join(Shape.Box(0, 48, Size, 19)), second);
                break;
            case "chevron": s.Fill(Shape.Polygon((0, 0), (62, 58), (0, 116)), second); break;
            case "quarters": s.Fill(Shape.Box(60, 0, 60, 58).Join(Shape.Box(0, 58, 60, 62)), second); break;
            case "rays":
                // Each ray starts at the center and ends 88 above it, far outside the radius of
                // 50, so its flat end stays hidden.
                for (var i = 0; i < 8; i++) s.Fill(Shape.Polygon((60, 58), (46, -30), (74, -30)).Turned(i * 45, 60, 58), second);
                break;
            case "waves":
                // T mirrors the bend before it, so crests and troughs take turns, each 30 wide.
                // For y 26 the first bends toward 13.
                foreach (var y in (float[])[26, 58, 90])
                    s.Edge(Shape.Drawn($"M0 {y} Q15 {y - 13} 30 {y} T60 {y} T90 {y} T120 {y}"), second, 12);
                break;
            case "stripes":
                // Within the badge, y 8 to 108, the bands show as 30, 40 and 30.
                s.Fill(Shape.Box(0, 38, Size, 40), second);
                s.Fill(Shape.Box(0, 78, Size, 42), third!.Value);
                break;
            case "pillars":
                // Here the third color stands in the middle and the second on the right, unlike in
                // stripes.
                s.Fill(Shape.Box(42, 0, 36, Size), third!.Value);
                s.Fill(Shape.Box(78, 0, 42, Size), second);
                break;
            default: throw new ContentException($"No flag has the pattern '{pattern}'.");
        }
    }

    static void Emblem(Sketch s, string emblem, Color color)
    {
        // Any word not named here, "leaf" among them, gets the pointed leaf.
        var figure = emblem switch
        {
            "clover" => Shape.Clover(60, 58, 21),
            "star" => Shape.Star(60, 60, 20, 9.5f).Grow(2.5f),
            "disc" => Shape.Disc(60, 58, 20),
            "drop" => Shape.Drawn("M60 32 Q84 62 76 74 Q60 92 44 74 Q36 62 60 32 Z"),
            _ => Shape.Drawn("M60 32 Q88 56 60 86 Q32 56 60 32 Z"),
        };
        s.Soft(figure.Moved(0, 2), Sketch.Ink.WithAlpha(.3f), 1.5f);
        s.Fill(figure, color);
    }
}
