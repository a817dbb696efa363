using SkiaSharp;
using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>The game's name in plump letters of its own, under the awning and over the lake.</summary>
static class Logo
{
    const int Width = 800, Height = 420;
    const float Stroke = 34;

    // Each letter as lines, 130 from the base to the top of a small one's stem, and how far the next one stands.
    static readonly (string Lines, float Step, float Lean, float Lift)[] Letters =
    [
        ("M2 -8 L48 128 L94 -8", 126, -5, 0),
        ("M76 92 A37 38 0 1 1 76 91 Z M76 56 L76 128", 122, 3, 4),
        ("M0 56 L0 128 M0 86 Q6 54 42 57", 84, -3, -3),
        ("M0 56 L0 128 M0 90 Q2 55 36 55 Q70 55 70 92 L70 128", 116, 3, 2),
        ("M0 -10 L0 128", 46, -4, 0),
        ("M76 92 A37 38 0 1 1 76 91 Z M76 56 L76 128", 122, 3, 3),
        ("M0 -10 L0 128 M58 58 L6 98 M26 84 L62 128", 108, -3, -2),
        ("M82 88 Q78 42 44 42 Q0 44 0 90 Q2 138 48 138 Q70 138 84 122", 0, 4, 0),
    ];

    public static Func<Snapshot> Drawing()
    {
        var duck = Thing("toy_4");
        return () => Draw(duck);
    }

    static Snapshot Draw(ModelEntry duck)
    {
        using var s = new Sketch(Width, Height);
        var name = Name().Scaled(.83f, .83f).Moved(66, 170);
        var plate = name.Grow(25).Join(Shape.Box(80, 290, 640, 78, 39));
        Roof(s);
        s.Shadow(plate, 12, 9, .38f);
        s.Fill(plate, Color.White, Color.Parse("FFEFD0"));
        Lake(s);
        s.Fill(name.Grow(12).Join(name.Grow(12).Moved(0, 11)), Hue.Coral.Line);
        s.Fill(name, new Tone(Color.Parse("FFF7BE"), 0), new Tone(Color.Parse("FFD83E"), .45f),
            new Tone(Color.Parse("FF9D1C"), 1));
        s.Inside(name, () =>
        {
            s.Edge(name.Moved(0, 3), 8, 1.4f, new Tone(Color.White.WithAlpha(.95f), 0),
                new Tone(Color.White.WithAlpha(.25f), .6f), new Tone(Color.White.WithAlpha(0), 1));
            s.Edge(name.Moved(0, -3), 7, 1.6f, new Tone(Color.Parse("E8650A").WithAlpha(0), .3f),
                new Tone(Color.Parse("E8650A").WithAlpha(.55f), 1));
        });
        s.Put(duck, 706, 286, 92, 92);
        return s.ToPicture();
    }

    static SKPath Name()
    {
        var name = new SKPath();
        var x = 0f;
        foreach (var (lines, step, lean, lift) in Letters)
        {
            name = name.Join(Shape.Drawn(lines).Thick(step == 0 ? 28 : Stroke).Turned(lean, 36, 90).Moved(x, lift));
            x += step;
        }
        return name.Join(Shape.Drawn("M8 92 L80 90").Thick(17).Turned(4, 36, 90).Moved(x, 3));
    }

    static void Roof(Sketch s)
    {
        const int Stripes = 11;
        const float Stripe = 54, Left = (Width - Stripes * Stripe) / 2, Top = 26, Foot = 150;
        var cloth = Shape.Polygon((Left + 26, Top), (Width - Left - 26, Top), (Width - Left, Foot - 24), (Left, Foot - 24))
            .Grow(8);
        for (var i = 0; i < Stripes; i++) cloth = cloth.Join(Shape.Box(Left + i * Stripe, Foot - 50, Stripe, 50, 26));
        s.Shadow(cloth.Grow(6), 8, 7, .34f);
        s.Fill(cloth.Grow(6), Hue.Coral.Line);
        for (var i = 0; i < Stripes; i++)
        {
            // Narrower at the top, as cloth is seen that comes towards one.
            float At(int n, float inset) => Left + inset + (Width - 2 * Left - 2 * inset) * n / Stripes;
            var (high, low) = i % 2 == 0 ? (Hue.Coral.High, Hue.Coral.Face) : (Color.White, Color.Parse("FFEBCB"));
            var strip = Shape.Polygon((At(i, 24), Top - 8), (At(i + 1, 24), Top - 8), (At(i + 1, -8), Foot - 26),
                (At(i, -8), Foot - 26)).Join(Shape.Box(Left + i * Stripe, Foot - 50, Stripe, 50, 26));
            s.Inside(cloth, () => s.Fill(strip, high, low));
        }
        s.Inside(cloth, () => s.Soft(Shape.Box(Left - 10, Foot - 34, Width - 2 * Left + 20, 8), Sketch.Ink.WithAlpha(.22f), 3));
        s.Fill(Shape.Box(Left + 30, Top, Width - 2 * Left - 60, 7, 3.5f), Color.White.WithAlpha(.55f));
    }

    static void Lake(Sketch s)
    {
        var water = Shape.Box(94, 308, 612, 48, 24);
        s.Fill(water, Color.Parse("7FE0FB"), Color.Parse("2A9BDD"));
        s.Inside(water, () =>
            s.Edge(Shape.Drawn("M70 342 q20 -12 40 0" + string.Concat(Enumerable.Repeat(" t40 0", 15))),
                Color.White.WithAlpha(.7f), 5));
    }
}
