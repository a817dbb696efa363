using SkiaSharp;
using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>Pictures of the shop's looks, and the signs that hang on racks.</summary>
static class Skins
{
    // One for each look but the first. None is the picture of a booster: a rack would seem to be under its spell.
    static readonly string[] Signs = ["pennants", "tree_5", "lolly", "leaf", "lantern_1", "pumpkin"];

    public static IEnumerable<SpritePlan> Cloth() =>
    [
        .. Theme.All.Select(Look),
        .. RackSigns("attach"),
        .. Enumerable.Range(1, 9).Select(Fields),
        Icon("clock_idle", "clock_idle", 96), Icon("clock_run", "clock", 96),
        Number(), NoRoom(),
    ];

    /// <summary>The same signs for the shop's display.</summary>
    public static IEnumerable<SpritePlan> RackSigns(string name) => Signs.Select((model, i) => Sign($"{name}_{i + 1}", model));

    static SpritePlan Sign(string name, string model)
    {
        var thing = Thing(model);
        var isWide = model is "pennants" or "lolly";
        return new(name, 160, 96, s => s.Put(thing, isWide ? 0 : 32, 0, isWide ? 160 : 96, 96));
    }

    /// <summary>The same for all, as on the first rack of the display: a look changes no goods.</summary>
    static readonly string[] Goods = ["toy_1", "drink_7", "fruit_4"];

    /// <summary>A corner of the shop: wall, floor, and a rack in its cloth.</summary>
    static SpritePlan Look(Theme theme)
    {
        ModelEntry[] rack = [Thing("base_0"), Awning(theme)], goods = [.. Goods.Select(Thing)];
        return new($"cloth_{theme.Number}", 450, 450, s =>
        {
            var frame = Shape.Box(18, 12, 414, 408, 63);
            s.Shadow(frame, 9, 7.5f, .35f);
            s.Fill(frame, Color.White, Color.Parse("FFEBC8"));
            var glass = Shape.Box(33, 27, 384, 378, 51);
            s.Inside(glass, () =>
            {
                s.Put(Walls.Draw(theme), new SKRect(33, 27, 417, 27 + 384 * 2048 / 1152f));
                s.Put(Floors.DrawSkirting(theme), new SKRect(-150, 294, 600, 321));
                s.Put(Floors.Draw(theme), new SKRect(0, 318, 450, 435));
                s.Put(Stall(rack, goods), 55, 66, .45f);
            });
            s.Inside(glass, () => s.Edge(glass.Moved(0, 3), Sketch.Ink.WithAlpha(.4f), 7.5f, 3));
        });
    }

    internal static ModelEntry Awning(Theme theme, int cells = 3)
    {
        var (low, high) = (Color.Mix(theme.Cloth, Sketch.Ink, .08f), Color.Mix(theme.Cloth, Color.White, .25f));
        var (lowHex, highHex) = (low.Hex[1..7], high.Hex[1..7]);
        return new($"awning_{theme.Number}_{cells}", ModelGroup.Rack, () => Mesher.Build("awning", Racks.Awning(cells, lowHex, highHex)));
    }

    static Snapshot Stall(ModelEntry[] rack, ModelEntry[] goods)
    {
        using var stall = new Sketch(339, 270);
        stall.Put(Photograph(339, 270, rack), 0, 0, 0);
        for (var i = 0; i < goods.Length; i++) stall.Put(Photograph(81, 117, goods[i]), 42 + i * 87, 102, .4f);
        return stall.ToPicture();
    }

    /// <summary>A bar in as many fields as a surprise box has things to give.</summary>
    static SpritePlan Fields(int count) => new($"BlindFill_{count}", 300, 44, s =>
    {
        s.Inside(Shape.Box(4, 4, 292, 36, 18), () =>
        {
            var width = 292f / count;
            for (var i = 0; i < count; i++)
            {
                var field = Shape.Box(4 + i * width + (i > 0 ? 2 : 0), 4, width - (i > 0 ? 2 : 0), 36, 5);
                s.Fill(field, new Tone(Hue.Grape.High, 0), new Tone(Hue.Grape.Face, .45f), new Tone(Hue.Grape.Low, 1));
                s.Fill(Shape.Box(4 + i * width + 7, 9, width - 12, 9, 4.5f), Color.White.WithAlpha(.5f));
            }
        });
    });

    static SpritePlan Number() => new("num_plate", 96, 96, s =>
    {
        s.Lip(Shape.Disc(48, 49, 37), Hue.Sun, 3);
        s.Face(new SKRect(11, 7, 85, 81), 37, 5, Hue.Sun);
    });

    /// <summary>Laid round two cells that have no room.</summary>
    static SpritePlan NoRoom() => new("no_room", 256, 200, s =>
    {
        var frame = Shape.Box(16, 16, 224, 168, 30);
        s.Fill(frame, Color.Parse("FF3B3B").WithAlpha(.26f));
        s.Edge(frame, Color.Parse("FF3B3B").WithAlpha(.5f), 20, 6);
        s.Edge(frame, 11, 0, new Tone(Color.Parse("FF8A70"), 0), new Tone(Color.Parse("E8203A"), 1));
    });

    public static IEnumerable<SpritePlan> Store()
    {
        var (coins, friend) = (Thing("coins"), Thing("toy_1"));
        yield return new("coin_video", 220, 200, s =>
        {
            s.Put(coins, 0, 0, 200, 186);
            s.Put(friend, 112, 84, 104, 112, .5f);
        });
    }
}
