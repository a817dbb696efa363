using SkiaSharp;
using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>The windows before a level, with the panel of the event that runs.</summary>
static class BeforeLevel
{
    public static IEnumerable<SpritePlan> Sprites() =>
    [
        Endless(), Tick(),
        Icon("Cross", "race", 180), Icon("GiftBox", "gift", 320), Icon("Lightning", "bolt", 180),
        Frames.Sheet("Bg", Hue.Lagoon), Frames.Sheet("Bg_Hard", Hue.Coral),
        Panel("Bottom1", Hue.Grape), Panel("Bottom2", Warm),
        Racer("Item1", Hue.Cream), Racer("Item2", Hue.Sun),
        Number("Num1", Hue.Cream), Number("Num2", Hue.Sun),
        Icon("ItemIcon1", "star", 44), Icon("ItemIcon2", "flag_chequered", 44),
        .. HardRacks(),
    ];

    /// <summary>What makes a level hard, by the key of its name.</summary>
    static IEnumerable<SpritePlan> HardRacks()
    {
        const string Down = "M110 92 V150 M80 126 L110 156 L140 126", Aside = "M48 112 H172 M76 84 L46 112 L76 140 M144 84 L174 112 L144 140";
        var (padlock, clock, question, goods) = (Thing("chain_lock"), Thing("clock"), Thing("question_plate"), Thing("fruit_1"));
        return
        [
            Rack("Hard_chain", s => s.Put(padlock, 76, 20, 70, 70), "_locked", "chain_3_1", "chain_3_2", "chain_3_3", "chain_3_4"),
            Rack("Hard_timeSlot", s => s.Put(clock, 66, 62, 92, 92), "_timed"),
            Rack("Hard_blind", s => s.Put(question, 66, 66, 88, 88), ""),
            Rack("Hard_slotFall", s => Arrow(s, Down), ""),
            Rack("Hard_slotMove", s => Arrow(s, Aside), ""),
            Rack("Hard_type", s => s.Put(goods, 66, 62, 92, 92), ""),
        ];

        static void Arrow(Sketch s, string way)
        {
            var line = Shape.Drawn(way);
            s.Edge(line, Hue.Sun.Line, 26);
            s.Edge(line, Hue.Sun.High, 14);
        }
    }

    static SpritePlan Rack(string name, Action<Sketch> sign, string awning, params string[] more)
    {
        ModelEntry[] things = [Thing("base_0"), Thing("base_0_awning" + awning), .. more.Select(Thing)];
        return new(name, 220, 180, s =>
        {
            s.Put(Photograph(220, 180, things), 0, 0, .3f);
            sign(s);
        });
    }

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
        var face = Shape.Box(16, 14, s.Width - 32, s.Height - 48, 42);
        s.Inside(face, () => s.Edge(face, Color.White.WithAlpha(.3f), 5));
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
