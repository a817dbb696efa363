using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Two halves of the screen that clash before a tournament battle, and the sign between them.</summary>
static class Duel
{
    const int Width = 1080, Height = 1100;

    /// <summary>Of the edges.</summary>
    const float Slope = 260 / 1160f;

    /// <summary>The one comes from the left above, the other from the right below; their edges lie along each other.</summary>
    public static Snapshot Half(Hue hue, bool isLeft)
    {
        using var s = new Sketch(Width, Height);
        var half = isLeft ? Shape.Polygon((-40, -40), (1120, -40), (1120, 800), (-40, 1060))
            : Shape.Polygon((-40, 300), (1120, 40), (1120, 1140), (-40, 1140));
        s.Soft(half.Moved(0, isLeft ? 14 : -14), Sketch.Ink.WithAlpha(.45f), 14);
        // Copies of the picture lie beside it, further along the edge: there it has to go on in the same colors.
        s.FillAlong(Slope, half, isLeft ? -40 : 290, isLeft ? 1060 : 1390, new Tone(hue.High, 0), new Tone(hue.Face, .4f), new Tone(hue.Low, 1));
        s.Inside(half, () =>
        {
            for (var i = 0; i < 9; i++)
                s.Fill(Shape.Polygon((i * 260 - 700, -60), (i * 260 - 590, -60), (i * 260 - 90, 1160), (i * 260 - 200, 1160)),
                    Color.White.WithAlpha(.08f));
            for (var i = 0; i < 28; i++)
                s.Fill(Shape.Clover(i % 4 * 300 + i / 4 % 2 * 150 + 70, i / 4 * 180 + 30, 30), Color.White.WithAlpha(.10f));
            s.Edge(half, hue.Line, 34);
            s.Edge(half, Color.White.WithAlpha(.9f), 16);
        });
        return s.ToPicture();
    }

    /// <summary>A flash with the letters that stand between rivals.</summary>
    public static Snapshot Versus()
    {
        using var s = new Sketch(320, 290);
        var flash = Shape.Star(160, 128, 118, 78, 12).Scaled(1.18f, .94f, 160, 128).Grow(4);
        var letters = Shape.Drawn(
            "M84 86 L108 168 L134 86 M222 96 Q206 82 188 88 Q168 98 184 118 Q196 126 210 134 Q230 150 212 166 Q192 176 172 160")
            .Thick(24).Turned(-5, 160, 128);
        s.Shadow(flash.Grow(9), 9, 7, .4f);
        s.Fill(flash.Grow(9), Color.White);
        s.Fill(flash, Hue.Sun.High, Hue.Sun.Low);
        s.Fill(letters.Grow(11).Join(letters.Grow(11).Moved(0, 7)), Hue.Coral.Line);
        s.Fill(letters, Color.White, Color.Parse("FFE9A8"));
        return s.ToPicture();
    }
}
