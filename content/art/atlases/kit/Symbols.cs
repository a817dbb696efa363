using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Flat white symbols for tiles of any color, in a box of 64.</summary>
static class Symbols
{
    public static IEnumerable<SpritePlan> Sprites() =>
    [
        Symbol("ic_cross", () => Strokes(13, Shape.Line((17, 17), (47, 47)), Shape.Line((47, 17), (17, 47)))),
        Symbol("ic_plus", () => Strokes(14, Shape.Line((32, 15), (32, 48)), Shape.Line((15, 32), (48, 32)))),
        Symbol("ic_tick", () => Strokes(12, Shape.Line((13, 34), (27, 48), (52, 18)))),
        Symbol("ic_play", () => Shape.Polygon((22, 14), (50, 32), (22, 50)).Grow(5)),
        Symbol("ic_skip", () =>
            Strokes(11, Shape.Line((14, 16), (30, 32)), Shape.Line((30, 32), (14, 48)),
                Shape.Line((35, 16), (51, 32)), Shape.Line((51, 32), (35, 48)))),
        Symbol("ic_info", () => Shape.Disc(32, 14, 7).Join(Strokes(12, Shape.Line((32, 31), (32, 51))))),
        Symbol("ic_gear", Gear),
        Symbol("ic_home", () =>
            Shape.Polygon((32, 11), (56, 32), (8, 32)).Grow(3).Join(Shape.Box(15, 28, 34, 26, 5))
            .Cut(Shape.Box(26, 38, 12, 18, 3))),
        Symbol("ic_pen", () =>
            Shape.Polygon((14, 50), (17, 37), (42, 12), (52, 22), (27, 47)).Grow(3)
            .Cut(Strokes(4, Shape.Line((36, 17), (47, 28))))),
        Symbol("ic_dice", () =>
            Shape.Box(11, 11, 42, 42, 10)
            .Cut(Shape.Disc(22, 22, 4.5f).Join(Shape.Disc(42, 22, 4.5f)).Join(Shape.Disc(32, 32, 4.5f))
                .Join(Shape.Disc(22, 42, 4.5f)).Join(Shape.Disc(42, 42, 4.5f)))
            .Turned(12, 32, 32)),
        Symbol("ic_mail", () => Shape.Box(7, 14, 50, 37, 8).Cut(Strokes(5, Shape.Line((13, 21), (32, 36), (51, 21))))),
        Symbol("ic_friends", () => Person(42, 8).Cut(Person(24, 12).Grow(5)).Join(Person(24, 12))),
        Symbol("ic_lock", () =>
            Strokes(8, Shape.Drawn("M21 32 L21 22 Q21 11 32 11 Q43 11 43 22 L43 32")).Join(Shape.Box(12, 28, 40, 28, 7))
            .Cut(Shape.Disc(32, 39, 5).Join(Shape.Box(29.5f, 40, 5, 10, 2)))),
        Symbol("ic_back", () =>
            Strokes(9, Shape.Drawn("M22 25 L37 25 Q52 25 52 38 Q52 51 37 51 L24 51"))
            .Join(Shape.Polygon((10, 25), (25, 13), (25, 37)).Grow(3))),
        Symbol("ic_clock", () => Shape.Disc(32, 33, 24).Cut(Strokes(6, Shape.Line((32, 19), (32, 34), (42, 40))))),
    ];

    /// <summary>White with a thin soft edge, dark enough to part it from any tile.</summary>
    static SpritePlan Symbol(string name, Func<SKPath> draw) => new(name, 64, 64, s =>
    {
        var figure = draw();
        s.Soft(figure.Grow(2).Moved(0, 3.5f), Sketch.Ink.WithAlpha(.42f), 1.2f);
        s.Fill(figure.Grow(2.5f), Sketch.Ink.WithAlpha(.38f));
        s.Fill(figure, Color.White, Color.Parse("F2F0FF"));
    });

    static SKPath Strokes(float width, params ReadOnlySpan<SKPath> lines)
    {
        var all = lines[0].Thick(width);
        foreach (var line in lines[1..]) all = all.Join(line.Thick(width));
        return all;
    }

    /// <summary>Head and shoulders down to the lower edge.</summary>
    static SKPath Person(float x, float top) => Shape.Disc(x, top + 10, 10)
        .Join(Shape.Polygon((x - 15, 52), (x - 11, top + 29), (x, top + 26), (x + 11, top + 29), (x + 15, 52)).Grow(3));

    static SKPath Gear()
    {
        var gear = Shape.Disc(32, 32, 18);
        var tooth = Shape.Polygon((28, 8), (36, 8), (38, 18), (26, 18)).Grow(1.5f);
        for (var i = 0; i < 8; i++) gear = gear.Join(tooth.Turned(i * 45, 32, 32));
        return gear.Cut(Shape.Disc(32, 32, 8)).Scaled(.94f, .94f, 32, 30);
    }
}
