using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>For the window and the desktop: an apple under the awning. It has to be known from 32 pixels on.</summary>
static class ProgramIcon
{
    public static Func<Snapshot> Drawing()
    {
        var (apple, duck) = (Thing("fruit_1"), Thing("toy_4"));
        return () => Draw(apple, duck);
    }

    static Snapshot Draw(ModelEntry apple, ModelEntry duck)
    {
        const int Stripes = 7;
        using var s = new Sketch(512, 512);
        var tile = Shape.Box(20, 14, 472, 472, 112);
        s.Shadow(tile, 8, 6, .4f);
        s.Fill(tile, Hue.Coral.Line);
        var inside = Shape.Box(32, 26, 448, 440, 100);
        s.Fill(inside, new Tone(Color.Parse("8FE3E8"), .3f), new Tone(Color.Parse("2B92AC"), 1));
        s.Inside(inside, () =>
        {
            s.Glow(inside, 256, 300, 260, new Tone(Color.White.WithAlpha(.6f), 0), new Tone(Color.White.WithAlpha(0), 1));
            s.Fill(Shape.Box(0, 404, 512, 100), Color.Parse("F7BC6E"), Color.Parse("D0812F"));
            s.Fill(Shape.Box(0, 404, 512, 9), Color.White.WithAlpha(.6f));
        });
        s.Stand(apple, 214, 424, 252);
        s.Stand(duck, 378, 430, 150);
        s.Inside(inside, () =>
        {
            for (var i = 0; i < Stripes; i++)
            {
                var (high, low) = i % 2 == 0 ? (Hue.Coral.High, Hue.Coral.Low) : (Color.White, Color.Parse("FFE6BE"));
                var strip = Shape.Box(32 + i * 64, -60, 64, 212, 32);
                s.Shadow(strip, 10, 7, .34f);
                s.Fill(strip, 20, 152, new Tone(high, 0), new Tone(low, 1));
            }
            s.Edge(Shape.Box(34, 28, 444, 520, 100), 10, 2, new Tone(Color.White.WithAlpha(.85f), 0),
                new Tone(Color.White.WithAlpha(0), .3f));
        });
        return s.ToPicture();
    }
}
