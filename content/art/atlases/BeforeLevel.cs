using SkiaSharp;
using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>The windows before a level, with the panel of the event that runs.</summary>
static class BeforeLevel
{
    public static IEnumerable<SpritePlan> Sprites() =>
    [
        Endless(), Tick(),
        Icon("Cross", "race", 180), Icon("GiftBox", "gift", 180), Icon("Lightning", "bolt", 180),
        Frames.Sheet("Bg", Hue.Lagoon), Frames.Sheet("Bg_Hard", Hue.Coral),
        Panel("Bottom1", Hue.Grape), Panel("Bottom2", Warm),
        Racer("Item1", Hue.Cream), Racer("Item2", Hue.Sun),
        Number("Num1", Hue.Cream), Number("Num2", Hue.Sun),
        Icon("ItemIcon1", "star", 44), Icon("ItemIcon2", "flag_chequered", 44),
    ];

    /// <summary>The car race is orange, which no other thing is.</summary>
    static readonly Hue Warm = Hue.Make("warm", "FFC070 FF9A3C F77A1E C9540F 8A3606");

    /// <summary>This booster comes along.</summary>
    static SpritePlan Tick() => Coming("Tick", "M20 31 L29 40 L45 21", 8);

    /// <summary>It does so for free, as long as its time runs.</summary>
    static SpritePlan Endless() =>
        Coming("InfiniteIcon", "M32 30 C37 22 47 22 47 30 C47 38 37 38 32 30 C27 22 17 22 17 30 C17 38 27 38 32 30 Z", 6);

    static SpritePlan Coming(string name, string sign, float width) => new(name, 64, 64, s =>
    {
        s.Shadow(Shape.Disc(32, 30, 28), 3, 2, .35f);
        s.Fill(Shape.Disc(32, 30, 28), Color.White);
        s.Fill(Shape.Disc(32, 30, 24), Hue.Leaf.High, Hue.Leaf.Low);
        var line = Shape.Drawn(sign);
        s.Edge(line, Hue.Leaf.Line, width + 5);
        s.Edge(line, Color.White, width);
    });

    /// <summary>A large colored panel with pale rays of light; stretched in its middle.</summary>
    static SpritePlan Panel(string name, Hue hue) => new(name, 300, 220, s =>
    {
        Plate.Draw(s, hue, 12, 50);
        s.Inside(Shape.Box(16, 14, s.Width - 32, s.Height - 48, 42), () =>
            s.Edge(Shape.Box(16, 14, s.Width - 32, s.Height - 48, 42), Color.White.WithAlpha(.3f), 5));
    })
    { Border = new Border(70, 76, 70, 70) };

    static SpritePlan Racer(string name, Hue hue) =>
        new(name, 120, 140, s => Plate.Draw(s, hue, 8, 32)) { Border = new Border(48, 56, 48, 48) };

    static SpritePlan Number(string name, Hue hue) => new(name, 80, 56, s =>
    {
        var plate = Shape.Box(5, 5, 70, 44, 22);
        s.Fill(plate.Grow(3), hue.Line);
        s.Fill(plate, hue.High, hue.Face);
    })
    { Border = new Border(28, 26, 28, 26) };
}
