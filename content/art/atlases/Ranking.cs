/*
 * Plans the sprites of three rankings. Success takes in all flags and adds rings, rows and prize
 * boxes; Clear has medals and crowns; StarRace has rows, chests and a blurred shine. Most come
 * from shared helpers, and Circle draws the ring here.
 */
using SkiaSharp;
using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>Flags, medals, crowns and the rows of rankings.</summary>
static class Ranking
{
    /// <summary>Light enough for brown and orange letters.</summary>
    static readonly Hue Honey = Hue.Make("honey", "FFF9CF FFE482 FFC94A E0982A 9C5508");

    public static IEnumerable<SpritePlan> Success() =>
    [
        .. Flags.Sprites(),
        Circle("cycle_0", Hue.Sun), Circle("cycle_1", Hue.Sky), Circle("cycle_2", Hue.Leaf),
        Plate.Row("ranklistbg", 132, Hue.Cream), Plate.Row("ranklistbg_Yellow", 132, Honey),
        Icon("SuccessBox", "prize_box", 437, 400), Icon("SuccessBoxOpen", "prize_box_open", 437, 400),
    ];

    /// <summary>
    /// The cast gives the bracketed list a type, which SelectMany can't infer by itself.
    /// </summary>
    public static IEnumerable<SpritePlan> Clear() =>
        Enumerable.Range(1, 3).SelectMany(i =>
            (SpritePlan[])[Icon($"rank_{i}", $"medal_{i}", 72, 84), Icon($"Crown_{i}", $"crown_{i}", 64, 48)]);

    /// <summary>
    /// The shine runs from y -10 to 140 on a canvas 130 high, so its blurred ends are cut off.
    /// </summary>
    public static IEnumerable<SpritePlan> StarRace() =>
    [
        Plate.Row("Slot_Blue", 130, Hue.Sky), Plate.Row("Slot_White", 130, Hue.Cream), Plate.Row("Slot_Yellow", 130, Hue.Sky),
        new("shine", 160, 130, s =>
            s.Soft(Shape.Polygon((66, -10), (126, -10), (94, 140), (34, 140)), Color.White.WithAlpha(.62f), 11)),
        // Those that winners stand before; the rows have smaller ones.
        Icon("chest_1", "chest_gold", 320, 300), Icon("chest_2", "chest_silver", 320, 300), Icon("chest_3", "chest_wood", 320, 300),
    ];

    /// <summary>A ring round a flag.</summary>
    static SpritePlan Circle(string name, Hue hue) => new(name, 140, 140, s =>
    {
        // Centered 2 above the middle like a flag's badge, so both line up when centered at the
        // same scale. The ring covers radii 49.5 to 66.5, just outside the badge's 50.
        var ring = Shape.Disc(70, 68, 58);
        s.Shadow(ring.Thick(17), 4, 3, .3f);
        s.Edge(ring, hue.Line, 17);
        s.Edge(ring, 10, 0, new Tone(hue.High, 0), new Tone(hue.Face, .45f), new Tone(hue.Low, 1));
        s.Edge(Shape.Arc(70, 68, 60, 200, 80), Color.White.WithAlpha(.75f), 3.5f);
    });
}
