using SkiaSharp;

namespace Varnlake.Content;

/// <summary>The stuff that the interface is made of: glossy tiles on a thick lip, and dark wells in a cream rim.</summary>
static class Candy
{
    public const float Line = 4;
    static readonly Color White = Color.White;

    /// <summary>The thick lower part of a tile, with outline and shadow.</summary>
    /// <param name="shadow">How far the shadow falls; it needs three times that room.</param>
    public static void Lip(this Sketch s, SKPath shape, Hue hue, float shadow = 7)
    {
        var outline = shape.Grow(Line);
        s.Shadow(outline, shadow, shadow * .85f, .32f);
        s.Fill(outline, hue.Line);
        s.Fill(shape, new Tone(hue.Lip, .7f), new Tone(Color.Mix(hue.Lip, hue.Line, .5f), 1));
    }

    /// <summary>
    /// The face of a tile: lighter on top, with a bright edge and gloss over its upper half. Its outline ends where that of
    /// the lip begins, so that the two can move against each other.
    /// </summary>
    public static void Face(this Sketch s, SKRect box, float round, float lip, Hue hue)
    {
        var shape = Shape.Box(box.Left, box.Top, box.Width, box.Height, round);
        s.Inside(Shape.Box(box.Left - Line, box.Top - Line, box.Width + Line * 2, Line + round + lip), () =>
            s.Fill(shape.Grow(Line), hue.Line));
        s.Fill(shape, new Tone(hue.High, 0), new Tone(hue.Face, .46f), new Tone(hue.Low, 1));
        s.Inside(shape, () =>
        {
            // Light from above catches the upper edge, light from the ground the lower one.
            s.Edge(Shape.Box(box.Left + 1, box.Top + 2, box.Width - 2, box.Height + round, round), 6, .9f,
                new Tone(White.WithAlpha(.85f), 0), new Tone(White.WithAlpha(.4f), .16f), new Tone(White.WithAlpha(0), .5f));
            s.Edge(Shape.Box(box.Left - 1, box.Top - round, box.Width + 2, box.Height + round, round), 7, 1.6f,
                new Tone(hue.High.WithAlpha(0), .6f), new Tone(hue.High.WithAlpha(.5f), 1));
        });
        var side = MathF.Min(box.Width, box.Height);
        var (edge, top) = (side * .085f, side * .075f);
        var gloss = Shape.Box(box.Left + edge, box.Top + top, box.Width - edge * 2, box.Height * .40f, round * .78f);
        s.Fill(gloss, new Tone(White.WithAlpha(.46f), 0), new Tone(White.WithAlpha(.08f), 1));
    }

    /// <summary>A dark well in a cream rim.</summary>
    public static void Well(this Sketch s, float x, float y, float width, float height, float round)
    {
        var shape = Shape.Box(x, y, width, height, round);
        var rim = shape.Grow(Line);
        s.Shadow(rim, 5, 4, .3f);
        s.Fill(rim, new Tone(Color.Parse("FFFFFF"), 0), new Tone(Color.Parse("FFF0D2"), 1));
        s.Fill(shape, new Tone(Color.Parse("163F57"), 0), new Tone(Color.Parse("1D4C66"), .25f),
            new Tone(Color.Parse("2F7590"), 1));
        s.Inside(shape, () =>
            s.Edge(Shape.Box(x - 3, y + 1, width + 6, height + round, round + 3), Sketch.Ink.WithAlpha(.35f), 8, 3));
    }
}
