using SkiaSharp;
using Varnlake.Content.Modelling;

namespace Varnlake.Content;

/// <summary>White bits that effects color and throw about.</summary>
static class Sparks
{
    const int Size = 64;

    public static IEnumerable<(string Name, Func<Snapshot> Draw)> All =>
    [
        ("dot", () =>
            Draw(s => s.Glow(Shape.Disc(32, 32, 32), 32, 32, 31, new Tone(Color.White, .2f),
            new Tone(Color.White.WithAlpha(.45f), .5f), new Tone(Color.White.WithAlpha(0), 1)))),
        ("star", () => Draw(s => Solid(s, Shape.Star(32, 34, 24, 11.5f).Grow(3.5f)))),
        ("ring", () => Draw(s =>
        {
            s.Edge(Shape.Disc(32, 32, 24), Color.White.WithAlpha(.55f), 9, 2.5f);
            s.Edge(Shape.Disc(32, 32, 24), Color.White, 4);
        })),
        ("flake", () => Draw(s =>
        {
            var arm = Shape.Drawn("M32 32 L32 7 M32 17 L25 10 M32 17 L39 10").Thick(5);
            for (var i = 0; i < 6; i++) s.Fill(arm.Turned(i * 60, 32, 32), Color.White);
        })),
        ("spark", () => Draw(s =>
        {
            s.Glow(Shape.Disc(32, 32, 22), 32, 32, 20, new Tone(Color.White.WithAlpha(.6f), 0),
                new Tone(Color.White.WithAlpha(0), 1));
            s.Fill(Shape.Star(32, 32, 30, 4.5f, 4), Color.White);
        })),
        ("paper", () =>
            Draw(s => s.Fill(Shape.Box(12, 20, 40, 24, 5), new Tone(Color.White, 0), new Tone(Color.Parse("D8D8E4"), 1)))),
        ("puff", () => Draw(s =>
        {
            foreach (
                var (x, y, r) in (ReadOnlySpan<(float, float, float)>)[(32, 36, 15), (20, 30, 11), (44, 30, 11),
                (31, 21, 12)]) s.Soft(Shape.Disc(x, y, r), Color.White.WithAlpha(.85f), 3);
        })),
        ("trail", () => Draw(Trail, 128, 32)),
    ];

    /// <summary>Thin and clear at its end on the left, full at its head.</summary>
    public static void Trail(Sketch s)
    {
        for (var x = 0; x < 128; x++) s.Fill(Shape.Box(x, 16 - x / 10f - 1, 1, x / 5f + 2), Color.White.WithAlpha(x / 127f));
    }

    static void Solid(Sketch s, SKPath shape) => s.Fill(shape, Color.White, Color.Parse("F2EEFF"));

    static Snapshot Draw(Action<Sketch> draw, int width = Size, int height = Size)
    {
        using var s = new Sketch(width, height);
        draw(s);
        return s.ToPicture();
    }
}
