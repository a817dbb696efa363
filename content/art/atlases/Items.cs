using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>What players own and win, in every list of prizes.</summary>
static class Items
{
    const int Size = 240;

    public static IEnumerable<SpritePlan> Sprites() =>
    [
        Icon("item_2001", "coin", Size), Icon("item_2001_2", "coins", Size), Icon("item_2002", "star", Size),
        Icon("item_2003", "clock", Size),
        Icon("item_2004", "key", Size), Icon("item_2006", "heart_endless", Size), Icon("item_2006_2", "heart", Size),
        Icon("item_2007", "egg", Size),
        Icon("item_3001", "bulb", Size), Icon("item_3002", "shuffle", Size), Icon("item_3003", "snowflake", Size),
        Icon("item_3004", "wand", Size),
        Icon("item_3005", "magnet_icon", Size), Icon("item_3006", "clock_plus", Size), Icon("item_3007", "twin_stars", Size),
        new("goods", Size / 2, Size / 2, Goods), Icon("flame_clock", "clock_flame", Size), Icon("moves", "hand", Size),
        new("trail", 128, 32, Trail),
        // The same for a while. Whoever shows them adds the hourglass.
        Icon("item_4005", "magnet_icon", Size), Icon("item_4006", "clock_plus", Size), Icon("item_4007", "twin_stars", Size),
        Icon("hourglass", "hourglass", Size / 2),
    ];

    static readonly ModelEntry[] Some = [Thing("drink_9"), Thing("snack_2"), Thing("fruit_1")];

    /// <summary>Three that anybody knows, close together: goods of all kinds.</summary>
    static void Goods(Sketch s)
    {
        s.Put(Some[0], 0, 4, 60, 86);
        s.Put(Some[1], 50, 4, 70, 70);
        s.Put(Some[2], 30, 44, 74, 74);
    }

    /// <summary>Behind what flies: thin and clear at its end on the left, full at its head.</summary>
    static void Trail(Sketch s)
    {
        for (var x = 0; x < 128; x++) s.Fill(Shape.Box(x, 16 - x / 10f - 1, 1, x / 5f + 2), Color.White.WithAlpha(x / 127f));
    }
}
