using SkiaSharp;
using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>
/// What players see first: the market by the lake on a bright morning. Its sky has room for the game's name, its foot for a bar. The
/// menu shows its land in the look that the player has chosen, and puts upon it what moves.
/// </summary>
static class MarketDay
{
    const int Width = 1080, Height = 1920;

    // Looked up before anything is drawn, so that only a change of these draws the picture anew.
    static readonly string[] Names =
    [
        "base_0", "base_0_awning", "drink_1", "fruit_1", "toy_1", "house", "tree_1", "tree_2", "tree_3", "tree_4", "tree_5", "bush", "bush_2",
        "bush_3", "bush_4", "bush_5", "toy_11", "fruit_4", "toy_2", "snack_8", "drink_7", "lantern_1", "lantern_2",
    ];

    /// <summary>With everybody who belongs there.</summary>
    public static Func<Snapshot> Drawing() => Drawing((s, the) =>
    {
        Sky(s, Season.Corner);
        Clouds(s);
        Far(s, the, Season.Corner);
        Near(s, the, Season.Corner);
        s.Stand(Scenery.Stall([the("base_0"), the("base_0_awning")], [the("drink_1"), the("fruit_1"), the("drink_7")]),
            Facing.Player, 545, 1490, 470, -16, 12);
        Road(s, Season.Corner);
        s.Stand(the("toy_1"), 165, 1486, 290, 14);
        s.Stand(the("fruit_4"), 945, 1456, 285, -10);
        Foot(s, the, Season.Corner);
    });

    /// <summary>The land alone.</summary>
    public static Func<Snapshot> Land(int look) => Drawing((s, the) =>
    {
        var season = Season.All[look];
        Sky(s, season);
        Far(s, the, season);
        Near(s, the, season);
        Road(s, season);
        Foot(s, the, season);
        if (season.IsDark) Night(s, the);
    });

    static Func<Snapshot> Drawing(Action<Sketch, Func<string, ModelEntry>> draw)
    {
        var things = Names.Select(Thing).ToArray();
        return () =>
        {
            using var s = new Sketch(Width, Height);
            draw(s, name => Array.Find(things, t => t.Name == name)!);
            return s.ToPicture();
        };
    }

    static void Sky(Sketch s, Season season)
    {
        var (sky, light) = (Shape.Box(0, 0, Width, Height), season.Sky[3]);
        var strength = season.IsDark ? .4f : 1;
        s.Fill(sky, 0, 1000, new Tone(season.Sky[0], 0), new Tone(season.Sky[1], .5f), new Tone(season.Sky[2], 1));
        for (var i = 0; i < 12; i++)
            s.Glow(Shape.Polygon((540, 980), (400, -700), (520, -700)).Turned(i * 15 - 82, 540, 980), 540, 980, 1250,
                new Tone(Color.White.WithAlpha(.26f * strength), 0), new Tone(Color.White.WithAlpha(0), 1));
        s.Glow(sky, 540, 900, 640, new Tone(light.WithAlpha(.9f * strength), 0), new Tone(light.WithAlpha(0), 1));
    }

    static void Clouds(Sketch s)
    {
        s.Cloud(150, 190, 190);
        s.Cloud(930, 130, 150);
        s.Cloud(965, 640, 130);
        s.Cloud(90, 690, 110);
    }

    static void Far(Sketch s, Func<string, ModelEntry> the, Season season)
    {
        s.Hill("M-40 905 Q180 800 380 870 T760 870 T1120 870 L1120 1200 L-40 1200 Z", season.Hills[0], season.Hills[1]);
        s.Hill("M-40 965 Q240 870 470 945 T880 935 T1120 940 L1120 1300 L-40 1300 Z", season.Hills[2], season.Hills[3]);
        s.Stand(the(season.Far[0]), 70, 985, 190);
        s.Stand(the(season.Near), 400, 975, 130);
        s.Stand(the("house"), 215, 1010, 205);
        s.Stand(the(season.Far[1]), 1010, 985, 200);
        s.Stand(the(season.Far[0]), 900, 975, 120);
        var lake = Shape.Drawn("M430 1060 Q620 960 830 1010 Q1010 985 1080 1020 L1080 1300 L380 1300 Q330 1130 430 1060 Z");
        s.Fill(lake.Grow(13), season.Ground[2], season.Ground[5]);
        s.Fill(lake, new Tone(season.Lake[0], 0), new Tone(season.Lake[1], .4f), new Tone(season.Lake[2], 1));
        (float, float, float)[] waves =
            [(560, 1050, 120), (760, 1046, 80), (980, 1062, 90), (900, 1100, 70), (470, 1100, 60)];
        foreach (var (x, y, w) in waves)
            s.Fill(Shape.Box(x, y, w, 7, 3.5f), Color.White.WithAlpha(.65f));
    }

    static void Near(Sketch s, Func<string, ModelEntry> the, Season season)
    {
        s.Hill("M-40 1160 Q300 1060 560 1120 T1120 1100 L1120 1960 L-40 1960 Z", season.Ground[0], season.Ground[1]);
        s.Flowers(4, season.Flowers, new SKRect(10, 1230, 1070, 1890), season.Petals);
        var path = Shape.Drawn(
            "M120 1920 Q110 1700 210 1570 Q300 1440 545 1430 Q790 1440 880 1570 Q970 1700 960 1920 Z");
        s.Fill(path.Grow(16), season.Ground[4], season.Ground[5]);
        s.Fill(path, season.Ground[2], season.Ground[3]);
        s.Stand(the(season.Near), 60, 1330, 330);
        s.Stand(the(season.Bush), 1000, 1300, 110);
    }

    /// <summary>Past the stall and all who stand there. The menu lays its levels on it.</summary>
    static void Road(Sketch s, Season season)
    {
        var road = Shape.Drawn("M-60 1514 Q540 1652 1140 1514").Thick(112);
        s.Soft(road.Moved(0, 10), Color.Parse("7A5B2E").WithAlpha(.3f), 10);
        s.Fill(road.Grow(9), Color.Mix(season.Ground[4], season.Ground[5], .4f), season.Ground[5]);
        s.Fill(road, season.Ground[2], season.Ground[3]);
        // Worn in the middle, where everybody walks.
        s.Soft(Shape.Drawn("M-60 1518 Q540 1656 1140 1518").Thick(44), season.Ground[4].WithAlpha(.4f), 12);
    }

    /// <summary>In front of everything, beside the button to play.</summary>
    static void Foot(Sketch s, Func<string, ModelEntry> the, Season season)
    {
        s.Stand(the("toy_2"), 1000, 1744, 118);
        s.Stand(the("snack_8"), 110, 1764, 150, 10);
        s.Stand(the(season.Bush), 40, 1860, 150);
        s.Stand(the(season.Bush), 1040, 1850, 170, 30);
        s.Fill(Shape.Box(0, 1500, Width, 420), Color.Parse("123F4A").WithAlpha(0), Color.Parse("123F4A").WithAlpha(.22f));
    }

    /// <summary>It has grown dark over the land. Stars come out, and somebody has hung up lanterns.</summary>
    static void Night(Sketch s, Func<string, ModelEntry> the)
    {
        s.Fill(Shape.Box(0, 780, Width, Height - 780), new Tone(Color.Parse("221A5A").WithAlpha(0), 0),
            new Tone(Color.Parse("2A1A66").WithAlpha(.34f), .16f), new Tone(Color.Parse("2A1A66").WithAlpha(.16f), .8f),
            new Tone(Color.Parse("2A1A66").WithAlpha(.3f), 1));
        var chance = new Random(7);
        for (var i = 0; i < 46; i++)
        {
            var (x, y, size) = (chance.NextSingle() * Width, chance.NextSingle() * 760, 3 + chance.NextSingle() * 6);
            s.Fill(Shape.Star(x, y, size, size * .3f, 4), Color.Parse("FFF3C8").WithAlpha(.9f - y / 1100));
        }
        Glow(s, 254, 914, 74);
        s.Edge(Shape.Drawn("M-20 640 Q540 900 1100 640"), Color.Parse("2A2058"), 6);
        for (var i = 0; i < 9; i++)
        {
            var part = (i + .5f) / 9;
            var (x, y) = (Width * part, 640 + 520 * part * (1 - part));
            Glow(s, x, y + 46, 110);
            s.Put(Photograph(92, 110, the(i % 2 == 0 ? "lantern_1" : "lantern_2")), x - 46, y - 8, 0);
        }
    }

    static void Glow(Sketch s, float x, float y, float radius) => s.Glow(Shape.Disc(x, y, radius), x, y, radius,
        new Tone(Color.Parse("FFD98A").WithAlpha(.6f), 0), new Tone(Color.Parse("FFB45A").WithAlpha(0), 1));
}
