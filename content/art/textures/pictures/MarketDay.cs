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

    /// <summary>As far as anybody sees it in a wide window.</summary>
    public static readonly SKRect Wide = new(-1760, 0, 2840, 2080);

    // Looked up before anything is drawn, so that only a change of these draws the picture anew.
    static readonly string[] Names =
    [
        "base_0", "base_0_awning", "drink_1", "fruit_1", "toy_1", "house", "house_2", "house_3", "house_4", "house_5", "tree_1", "tree_2",
        "tree_3", "tree_4", "tree_5", "bush", "bush_2", "bush_3", "bush_4", "bush_5", "bush_6", "toy_11", "fruit_4", "toy_2", "snack_8",
        "drink_7", "lantern_1", "lantern_2", "house_6", "tree_6", "tree_7", "bush_7", "pumpkin",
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

    /// <summary>The same land with all that lies to the left and right of it, for the window beside the game.</summary>
    public static Func<Snapshot> Beside(int look) => Drawing((s, the) =>
    {
        var season = Season.All[look];
        Sky(s, season);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)
            [(-1500, 250, 210), (-980, 560, 130), (-420, 330, 230), (1480, 300, 240), (1900, 610, 120), (2450, 230, 200)])
            if (!season.IsDark) s.Cloud(x, y, size);
        Far(s, the, season);
        foreach (var (x, foot, height, kind) in (ReadOnlySpan<(float, float, int, int)>)
            [(-1560, 985, 190, 0), (-1240, 990, 150, 1), (-860, 975, 210, 0), (-700, 985, 140, 0), (-300, 985, 190, 1),
                (1790, 985, 170, 0), (2060, 975, 210, 1), (2460, 985, 180, 0), (2640, 990, 130, 1)])
            s.Stand(the(season.Far[kind]), x, foot, height);
        s.Stand(the(season.House), -1040, 1015, 230);
        if (season.IsAutumn) Smoke(s, -972, 780);
        Near(s, the, season);
        foreach (var (x, foot, height) in (ReadOnlySpan<(float, float, int)>)
            [(-1480, 1330, 360), (-560, 1290, 330), (1420, 1320, 350), (2330, 1300, 380), (-1010, 1440, 430), (1890, 1450, 440)])
            s.Stand(the(season.Near), x, foot, height);
        Road(s, season);
        foreach (var (x, foot, height) in (ReadOnlySpan<(float, float, int)>)
            [(-1300, 1800, 190), (-620, 1850, 210), (-330, 1760, 150), (1380, 1780, 170), (1700, 1880, 220), (2440, 1810, 190)])
            s.Stand(the(season.Bush), x, foot, height, x % 50);
        Foot(s, the, season);
        if (season.IsDark) Night(s, the);
        Vista.Calm(s, Wide);
    }, Wide);

    static Func<Snapshot> Drawing(Action<Sketch, Func<string, ModelEntry>> draw, SKRect? seen = null)
    {
        var things = Names.Select(Thing).ToArray();
        return () =>
        {
            using var s = seen is { } all ? new Sketch(Vista.Width, all) : new Sketch(Width, Height);
            draw(s, name => Array.Find(things, t => t.Name == name)!);
            return s.ToPicture();
        };
    }

    /// <summary>From one end of the land to the other.</summary>
    static SKPath Across(float top, float foot) => Shape.Box(Wide.Left, top, Wide.Width, foot - top);

    static void Sky(Sketch s, Season season)
    {
        var (sky, light) = (Across(0, 1000), season.Sky[3]);
        var strength = season.IsDark ? .4f : 1;
        s.Fill(sky, 0, 1000, new Tone(season.Sky[0], 0), new Tone(season.Sky[1], .5f), new Tone(season.Sky[2], 1));
        for (var i = 0; i < 12; i++)
            s.Glow(Shape.Polygon((540, 980), (400, -700), (520, -700)).Turned(i * 15 - 82, 540, 980), 540, 980, 1250,
                new Tone(Color.White.WithAlpha(.26f * strength), 0), new Tone(Color.White.WithAlpha(0), 1));
        s.Glow(sky, 540, 900, 640, new Tone(light.WithAlpha(.9f * strength), 0), new Tone(light.WithAlpha(0), 1));
        if (season.HasTulips) Rainbow(s);
    }

    static void Rainbow(Sketch s)
    {
        Color[] colors = [Hue.Coral.Face, Color.Parse("FFA23C"), Hue.Sun.Face, Hue.Leaf.Face, Hue.Sky.Face, Hue.Grape.Face];
        for (var i = 0; i < colors.Length; i++)
            s.Edge(Shape.Oval(-60 + i * 26, 330 + i * 26, 1200 - i * 52, 1200 - i * 52),
                Color.Mix(colors[i], Color.White, .3f).WithAlpha(.6f), 26, 3);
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
        s.Hill("M-1900 880 Q-1640 780 -1400 870 T-960 880 T-500 870 T-40 905 Q180 800 380 870 T760 870 T1120 870 T1540 880 T1980 860 "
            + "T2400 880 T2900 860 L2900 1200 L-1900 1200 Z", season.Hills[0], season.Hills[1]);
        if (season.IsAutumn) Woods(s, the);
        const string Front = "M-1900 950 Q-1600 870 -1300 950 T-680 945 T-40 965 Q240 870 470 945 T880 935 T1120 940 T1600 950 T2200 935 "
            + "T2900 950 L2900 1300 L-1900 1300 Z";
        s.Hill(Front, season.Hills[2], season.Hills[3]);
        if (season.HasTulips) Tulips(s, Shape.Drawn(Front));
        s.Stand(the(season.Far[0]), 70, 985, 190);
        s.Stand(the(season.Near), 400, 975, 130);
        s.Stand(the(season.House), 215, 1010, 205);
        if (season.IsAutumn) Smoke(s, 276, 800);
        s.Stand(the(season.Far[1]), 1010, 985, 200);
        s.Stand(the(season.Far[0]), 900, 975, 120);
        var lake = Shape.Drawn(
            "M430 1060 Q620 960 830 1010 Q1010 985 1080 1020 Q1300 990 1480 1060 Q1640 1130 1560 1300 L380 1300 Q330 1130 430 1060 Z");
        s.Fill(lake.Grow(13), season.Ground[2], season.Ground[5]);
        s.Fill(lake, new Tone(season.Lake[0], 0), new Tone(season.Lake[1], .4f), new Tone(season.Lake[2], 1));
        (float, float, float)[] waves =
            [(560, 1050, 120), (760, 1046, 80), (980, 1062, 90), (900, 1100, 70), (470, 1100, 60)];
        foreach (var (x, y, w) in waves)
            s.Fill(Shape.Box(x, y, w, 7, 3.5f), Color.White.WithAlpha(.65f));
    }

    /// <summary>From end to end, in the haze of the morning.</summary>
    static void Woods(Sketch s, Func<string, ModelEntry> the)
    {
        var chance = new Random(3);
        string[] trees = ["tree_6", "tree_7", "tree_2", "tree_6", "tree_7"];
        for (var row = 0; row < 2; row++)
            for (var x = Wide.Left; x < Wide.Right; x += 52)
                s.Stand(the(trees[chance.Next(trees.Length)]), x + row * 26 + chance.Next(-9, 9), 925 + row * 28, chance.Next(84, 118));
        s.Fill(Across(760, 980), new Tone(Color.Parse("FFE9BE").WithAlpha(0), 0), new Tone(Color.Parse("FFDFA8").WithAlpha(.5f), .55f),
            new Tone(Color.Parse("FFDFA8").WithAlpha(.5f), 1));
    }

    /// <summary>Somebody is at home and has a fire.</summary>
    static void Smoke(Sketch s, float x, float y)
    {
        for (var i = 0; i < 9; i++)
        {
            var size = 9 + i * 4.2f;
            s.Soft(Shape.Disc(x + 15 * MathF.Sin(i * .8f) + i * i * .7f, y - i * (15 + i * 1.6f), size),
                Color.White.WithAlpha(.62f - i * .055f), 2 + i * .8f);
        }
    }

    /// <summary>In rows that run towards the player.</summary>
    static void Tulips(Sketch s, SKPath field)
    {
        Color[] colors = [Color.Parse("F0405E"), Color.Parse("FFC42E"), Color.Parse("FF86B8"), Color.Parse("FFF3DC"), Color.Parse("9A62E8")];
        s.Inside(field, () =>
        {
            for (var i = -40; i < 40; i++)
            {
                var (far, near) = (540 + i * 58, 540 + i * 150);
                s.Fill(Shape.Polygon((far, 850), (far + 36, 850), (near + 94, 1240), (near, 1240)), colors[(i + 40) % 5].WithAlpha(.92f));
            }
            s.Edge(field, Color.White.WithAlpha(.3f), 11, 2.5f);
        });
    }

    static void Near(Sketch s, Func<string, ModelEntry> the, Season season)
    {
        s.Hill("M-1900 1120 Q-1500 1060 -1000 1130 T-40 1160 Q300 1060 560 1120 T1120 1100 T1900 1130 T2900 1110 L2900 1960 L-1900 1960 Z",
            season.Ground[0], season.Ground[1]);
        s.Fill(Across(1950, Wide.Bottom), season.Ground[1]);
        s.Flowers(4, season.Flowers, new SKRect(10, 1230, 1070, 1890), season.Petals);
        if (season.IsAutumn) s.Leaves(4, 330, new SKRect(Wide.Left, 1180, Wide.Right, 1900));
        var path = Shape.Drawn(
            "M120 1920 Q110 1700 210 1570 Q300 1440 545 1430 Q790 1440 880 1570 Q970 1700 960 1920 Z");
        s.Fill(path.Grow(16), season.Ground[4], season.Ground[5]);
        s.Fill(path, season.Ground[2], season.Ground[3]);
        s.Stand(the(season.Near), 60, 1330, 330);
        s.Stand(the(season.Bush), 1000, 1300, 110);
    }

    const string Way = "M-2460 1514 Q-1860 1652 -1260 1514 T-60 1514 T1140 1514 T2340 1514 T3540 1514";

    /// <summary>Past the stall and all who stand there. The menu lays its levels on it.</summary>
    static void Road(Sketch s, Season season)
    {
        var road = Shape.Drawn(Way).Thick(112);
        s.Soft(road.Moved(0, 10), Color.Parse("7A5B2E").WithAlpha(.3f), 10);
        s.Fill(road.Grow(9), Color.Mix(season.Ground[4], season.Ground[5], .4f), season.Ground[5]);
        s.Fill(road, season.Ground[2], season.Ground[3]);
        // Worn in the middle, where everybody walks.
        s.Soft(Shape.Drawn(Way).Moved(0, 4).Thick(44), season.Ground[4].WithAlpha(.4f), 12);
    }

    /// <summary>In front of everything, beside the button to play.</summary>
    static void Foot(Sketch s, Func<string, ModelEntry> the, Season season)
    {
        if (season.IsAutumn)
        {
            s.Leaves(9, 90, new SKRect(Wide.Left, 1470, Wide.Right, 1900));
            s.Stand(the("pumpkin"), 985, 1740, 110);
            s.Stand(the("pumpkin"), 112, 1756, 128, 30);
        }
        else
        {
            s.Stand(the("toy_2"), 1000, 1744, 118);
            s.Stand(the("snack_8"), 110, 1764, 150, 10);
        }
        s.Stand(the(season.Bush), 40, 1860, 150);
        s.Stand(the(season.Bush), 1040, 1850, 170, 30);
        if (season.IsAutumn) s.Stand(the("pumpkin"), 166, 1884, 82, -20);
        s.Fill(Across(1500, Wide.Bottom), 1500, Height, new Tone(Color.Parse("123F4A").WithAlpha(0), 0),
            new Tone(Color.Parse("123F4A").WithAlpha(.22f), 1));
    }

    /// <summary>It has grown dark over the land. Stars come out, and somebody has hung up lanterns.</summary>
    static void Night(Sketch s, Func<string, ModelEntry> the)
    {
        s.Fill(Across(780, Wide.Bottom), 780, Height, new Tone(Color.Parse("221A5A").WithAlpha(0), 0),
            new Tone(Color.Parse("2A1A66").WithAlpha(.34f), .16f), new Tone(Color.Parse("2A1A66").WithAlpha(.16f), .8f),
            new Tone(Color.Parse("2A1A66").WithAlpha(.3f), 1));
        var chance = new Random(7);
        for (var i = 0; i < 196; i++)
        {
            var (x, y, size) = (Wide.Left + chance.NextSingle() * Wide.Width, chance.NextSingle() * 760, 3 + chance.NextSingle() * 6);
            s.Fill(Shape.Star(x, y, size, size * .3f, 4), Color.Parse("FFF3C8").WithAlpha(.9f - y / 1100));
        }
        Glow(s, 254, 914, 74);
        // The garland goes on from pole to pole, beyond both edges.
        for (var from = -2 * Width; from <= 2 * Width; from += Width) Garland(s, the, from);
    }

    static void Garland(Sketch s, Func<string, ModelEntry> the, int from)
    {
        s.Edge(Shape.Drawn($"M{from} 640 Q{from + Width / 2} 900 {from + Width} 640"), Color.Parse("2A2058"), 6);
        for (var i = 0; i < 9; i++)
        {
            var part = (i + .5f) / 9;
            var (x, y) = (from + Width * part, 640 + 520 * part * (1 - part));
            Glow(s, x, y + 46, 110);
            s.Put(Photograph(92, 110, the(i % 2 == 0 ? "lantern_1" : "lantern_2")), x - 46, y - 8, 0);
        }
    }

    static void Glow(Sketch s, float x, float y, float radius) => s.Glow(Shape.Disc(x, y, radius), x, y, radius,
        new Tone(Color.Parse("FFD98A").WithAlpha(.6f), 0), new Tone(Color.Parse("FFB45A").WithAlpha(0), 1));
}
