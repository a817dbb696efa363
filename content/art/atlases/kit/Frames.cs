using SkiaSharp;

namespace Varnlake.Content;

/// <summary>What holds other things: window sheets, awnings, ribbons, cards.</summary>
static class Frames
{
    static readonly Color White = Color.White, Paper = Color.Parse("FFFBF0"), PaperLow = Color.Parse("FFEED0"),
        Sand = Color.Parse("E9CFA0");
    const float SheetRound = 62, SheetLip = 14;

    /// <summary>How wide the colored frame round the paper is.</summary>
    public const float SheetFrame = 20;

    public static IEnumerable<SpritePlan> Sprites() =>
    [
        Sheet("sheet_lagoon", Hue.Lagoon), Sheet("sheet_coral", Hue.Coral), Sheet("sheet_grape", Hue.Grape),
        .. Awning("lagoon", "5CCBD0", "9BE4E4"), .. Awning("coral", "FF9C8C", "FFC8B8"), .. Awning("grape", "C3A4FA", "E0CFFF"),
        .. Ribbon(Hue.Coral), .. Ribbon(Hue.Sky), .. Ribbon(Hue.Sun), .. Ribbon(Hue.Grape),
    ];

    /// <summary>Cream paper in a colored frame. All windows are this one, stretched.</summary>
    public static SpritePlan Sheet(string name, Hue hue) => new(name, 240, 260, s => DrawSheet(s, 0, 0, s.Width, s.Height, hue))
    {
        Border = new Border(84, 96, 84, 84),
        Bleed = new Border(40, 62, 40, 24),
    };

    static void DrawSheet(Sketch s, float x, float y, float width, float height, Hue hue)
    {
        var body = Shape.Box(x, y, width, height, SheetRound);
        var outline = body.Grow(5);
        s.Shadow(outline, 22, 14, .42f);
        s.Fill(outline, hue.Line);
        s.Fill(body, new Tone(hue.Lip, .5f), new Tone(Color.Mix(hue.Lip, hue.Line, .6f), 1));
        var face = Shape.Box(x, y, width, height - SheetLip, SheetRound);
        s.Fill(face, y, y + height, new Tone(hue.High, 0), new Tone(hue.Face, .22f), new Tone(hue.Low, 1));
        s.Inside(face, () =>
        {
            s.Edge(Shape.Box(x + 1, y + 2, width - 2, height + 60, SheetRound), 7, 1,
                new Tone(White.WithAlpha(.8f), 0), new Tone(White.WithAlpha(.35f), .2f), new Tone(White.WithAlpha(.12f), 1));
            s.Edge(Shape.Box(x, y - 60, width, height - SheetLip + 60, SheetRound), 6, 1.5f,
                new Tone(hue.High.WithAlpha(0), .6f), new Tone(hue.High.WithAlpha(.5f), 1));
        });
        var sheet = Shape.Box(x + SheetFrame, y + SheetFrame, width - SheetFrame * 2, height - SheetFrame * 2 - SheetLip,
            SheetRound - SheetFrame * .6f);
        s.Edge(sheet, hue.Lip, 7);
        s.Fill(sheet, new Tone(Paper, 0), new Tone(PaperLow, 1));
        s.Inside(sheet, () => s.Edge(sheet.Moved(0, 2), Sand.WithAlpha(.9f), 9, 2.5f));
    }

    public const int AwningStripe = 58, AwningHeight = 146;

    /// <summary>Two stripes of the market awning, to be repeated, and the corner at its left end.</summary>
    static IEnumerable<SpritePlan> Awning(string name, string stripe, string stripeHigh)
    {
        const int Width = AwningStripe, Height = AwningHeight;
        (Color, Color) cream = (Color.Parse("FFF1D8"), White), tint = (Color.Parse(stripe), Color.Parse(stripeHigh));
        yield return new($"awning_{name}", Width * 2, Height, s =>
        {
            Stripe(s, 0, Width, Height, 0, cream);
            Stripe(s, Width, Width, Height, 0, tint);
        })
        { Bleed = new Border(0, 18, 0, 0) };
        yield return new($"awning_{name}_end", Width, Height, s =>
            Stripe(s, 0, Width, Height, SheetRound - SheetFrame * .6f, tint))
        { Bleed = new Border(0, 18, 0, 0) };
    }

    static void Stripe(Sketch s, float x, float width, float height, float corner, (Color Low, Color High) tone)
    {
        var scallop = width * .44f;
        var hem = Shape.Box(x, height - width * 2, width, width * 2, width / 2).Scaled(1, scallop / (width / 2), 0, height);
        // With a corner, one that is round on the left only.
        var straight = Shape.Box(x, 0, width, height - scallop);
        var cloth = hem.Join(corner > 0 ? straight.Keep(Shape.Box(x, 0, width + corner, height * 2, corner)) : straight);
        s.Inside(Shape.Box(x, 0, width, height + 18), () => s.Shadow(cloth, 8, 5, .26f));
        // It lies flat up to the fold at 78 %, and hangs below.
        s.Fill(cloth, new Tone(tone.High, 0), new Tone(tone.Low, .5f), new Tone(Color.Mix(tone.Low, Deep(tone.Low), .4f), .78f),
            new Tone(tone.Low, 1));
        s.Inside(cloth, () =>
        {
            s.Soft(Shape.Box(x + width * .17f, -20, width * .18f, height, width * .09f), White.WithAlpha(.28f), 3);
            s.Fill(Shape.Box(x + width - 2, 0, 2, height), Sketch.Ink.WithAlpha(.07f));
        });
    }

    /// <summary>Shade that stays colorful: the weaker a channel is, the more it loses.</summary>
    static Color Deep(Color color) => new(color.R * color.R, color.G * MathF.Sqrt(color.G), color.B * MathF.Sqrt(color.B));

    /// <summary>The long part of a title's ribbon, and its end, folded back behind it on the left.</summary>
    static IEnumerable<SpritePlan> Ribbon(Hue hue)
    {
        const int Height = RibbonHeight;
        yield return new($"ribbon_{hue.Name}", 96, Height, s =>
        {
            var band = Shape.Box(0, 0, s.Width, Height, 5);
            s.Shadow(band.Grow(5), 10, 7, .34f);
            s.Fill(band.Grow(5), hue.Line);
            s.Fill(band, new Tone(hue.High, 0), new Tone(hue.Face, .38f), new Tone(hue.Low, 1));
            s.Fill(Shape.Box(3, 8, s.Width - 6, 5, 2.5f), White.WithAlpha(.7f));
            s.Fill(Shape.Box(3, Height - 15, s.Width - 6, 5, 2.5f), hue.Lip.WithAlpha(.75f));
        })
        { Border = new Border(30, 30, 30, 30), Bleed = new Border(20, 28, 20, 12) };
        yield return new($"ribbon_{hue.Name}_end", RibbonEnd, Height, s =>
        {
            // It swings out from behind the band: the dark corner is the fold between them.
            var end = Shape.Drawn($"M{RibbonEnd} 0 L0 10 L42 {Height / 2 + 8} L0 {Height + 10} L{RibbonEnd} {Height} Z");
            s.Shadow(end.Grow(5), 9, 7, .32f);
            s.Fill(end.Grow(5), hue.Line);
            s.Fill(end, new Tone(hue.Low, 0), new Tone(hue.Lip, 1));
            s.Inside(end, () =>
            {
                s.Soft(Shape.Box(RibbonEnd - RibbonFold - 4, -10, 90, Height + 30), hue.Line.WithAlpha(.5f), 8);
                s.Fill(Shape.Polygon((RibbonEnd, Height + 2), (RibbonEnd - RibbonFold, Height - RibbonDrop),
                    (RibbonEnd, Height - RibbonDrop - 20)), hue.Line);
            });
        })
        { Bleed = new Border(20, 38, 8, 12) };
    }

    public const int RibbonHeight = 132;

    /// <summary>A ribbon's end: its length, how much of it lies behind the band, and how much lower it hangs.</summary>
    public const int RibbonEnd = 122, RibbonFold = 50, RibbonDrop = 30;
}
