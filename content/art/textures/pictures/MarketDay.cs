using SkiaSharp;
using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>
/// What players see first: the market by the lake on a bright morning. Its sky has room for the game's name, its foot for a bar.
/// </summary>
static class MarketDay
{
    const int Width = 1080, Height = 1920;

    // Looked up before anything is drawn, so that only a change of these draws the picture anew.
    static readonly string[] Names =
    [
        "base_0", "base_0_awning", "drink_1", "fruit_1", "toy_1", "house", "tree_1", "tree_2", "tree_3", "bush", "toy_4",
        "toy_11", "fruit_4", "toy_2", "snack_8", "drink_7",
    ];

    public static Func<Snapshot> Drawing()
    {
        var things = Names.Select(Thing).ToArray();
        return () => Draw(things);
    }

    static Snapshot Draw(ModelEntry[] things)
    {
        using var s = new Sketch(Width, Height);
        ModelEntry The(string name) => Array.Find(things, t => t.Name == name)!;
        Sky(s);
        Far(s, The);
        Near(s, The);
        return s.ToPicture();
    }

    static void Sky(Sketch s)
    {
        var sky = Shape.Box(0, 0, Width, Height);
        s.Fill(sky, 0, 1000, new Tone(Color.Parse("3FB4F2"), 0), new Tone(Color.Parse("8FDDFB"), .5f),
            new Tone(Color.Parse("FFF4D2"), 1));
        for (var i = 0; i < 12; i++)
            s.Glow(Shape.Polygon((540, 980), (400, -700), (520, -700)).Turned(i * 15 - 82, 540, 980), 540, 980, 1250,
                new Tone(Color.White.WithAlpha(.26f), 0), new Tone(Color.White.WithAlpha(0), 1));
        s.Glow(sky, 540, 900, 640, new Tone(Color.Parse("FFF6CE").WithAlpha(.9f), 0),
            new Tone(Color.Parse("FFF6CE").WithAlpha(0), 1));
        s.Cloud(150, 190, 190);
        s.Cloud(930, 130, 150);
        s.Cloud(965, 640, 130);
        s.Cloud(90, 690, 110);
    }

    static void Far(Sketch s, Func<string, ModelEntry> the)
    {
        s.Hill("M-40 905 Q180 800 380 870 T760 870 T1120 870 L1120 1200 L-40 1200 Z", Color.Parse("A6E3C4"),
            Color.Parse("7CCFA4"));
        s.Hill("M-40 965 Q240 870 470 945 T880 935 T1120 940 L1120 1300 L-40 1300 Z", Color.Parse("9BE07A"),
            Color.Parse("6FC862"));
        s.Stand(the("tree_2"), 70, 985, 190);
        s.Stand(the("tree_1"), 400, 975, 130);
        s.Stand(the("house"), 215, 1010, 205);
        s.Stand(the("tree_3"), 1010, 985, 200);
        s.Stand(the("tree_2"), 900, 975, 120);
        var lake = Shape.Drawn("M430 1060 Q620 960 830 1010 Q1010 985 1080 1020 L1080 1300 L380 1300 Q330 1130 430 1060 Z");
        s.Fill(lake.Grow(13), Color.Parse("FFEBBE"), Color.Parse("F3D49A"));
        s.Fill(lake, new Tone(Color.Parse("A5ECFF"), 0), new Tone(Color.Parse("4CC3F0"), .4f),
            new Tone(Color.Parse("2A9BDD"), 1));
        (float, float, float)[] waves =
            [(560, 1050, 120), (760, 1046, 80), (980, 1062, 90), (900, 1100, 70), (470, 1100, 60)];
        foreach (var (x, y, w) in waves)
            s.Fill(Shape.Box(x, y, w, 7, 3.5f), Color.White.WithAlpha(.65f));
        s.Stand(the("toy_11"), 620, 1074, 132);
        s.Stand(the("toy_4"), 905, 1106, 84, 20);
    }

    /// <summary>Past the stall and all who stand there. The menu lays its levels on it.</summary>
    static void Road(Sketch s)
    {
        var road = Shape.Drawn("M-60 1514 Q540 1652 1140 1514").Thick(112);
        s.Soft(road.Moved(0, 10), Color.Parse("7A5B2E").WithAlpha(.3f), 10);
        s.Fill(road.Grow(9), Color.Parse("D9A862"), Color.Parse("C58D48"));
        s.Fill(road, Color.Parse("FFF3D2"), Color.Parse("F6DBA6"));
        // Worn in the middle, where everybody walks.
        s.Soft(Shape.Drawn("M-60 1518 Q540 1656 1140 1518").Thick(44), Color.Parse("E9C68A").WithAlpha(.55f), 12);
    }

    static void Near(Sketch s, Func<string, ModelEntry> the)
    {
        s.Hill("M-40 1160 Q300 1060 560 1120 T1120 1100 L1120 1960 L-40 1960 Z", Color.Parse("92DE5E"), Color.Parse("3F9F52"));
        s.Flowers(4, 46, new SKRect(10, 1230, 1070, 1890));
        var path = Shape.Drawn(
            "M120 1920 Q110 1700 210 1570 Q300 1440 545 1430 Q790 1440 880 1570 Q970 1700 960 1920 Z");
        s.Fill(path.Grow(16), Color.Parse("E6B873"), Color.Parse("D69E55"));
        s.Fill(path, Color.Parse("FFEBBF"), Color.Parse("F8D698"));
        s.Stand(the("tree_1"), 60, 1330, 330);
        s.Stand(the("bush"), 1000, 1300, 110);
        s.Stand(Scenery.Stall([the("base_0"), the("base_0_awning")], [the("drink_1"), the("fruit_1"), the("drink_7")]),
            Facing.Player, 545, 1490, 470, -16, 12);
        Road(s);
        s.Stand(the("toy_1"), 165, 1486, 290, 14);
        s.Stand(the("fruit_4"), 945, 1456, 285, -10);
        s.Stand(the("toy_2"), 1000, 1744, 118);
        s.Stand(the("snack_8"), 110, 1764, 150, 10);
        s.Stand(the("bush"), 40, 1860, 150);
        s.Stand(the("bush"), 1040, 1850, 170, 30);
        s.Fill(Shape.Box(0, 1500, Width, 420), Color.Parse("123F4A").WithAlpha(0), Color.Parse("123F4A").WithAlpha(.22f));
    }
}
