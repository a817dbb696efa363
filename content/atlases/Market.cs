/*
 * Plans one sprite, the backdrop "load_back", 1080 by 1920. Sprites looks up the models at once,
 * but painting waits until the plan's drawing action runs. That paints from back to front, so the
 * order of its calls decides what covers what. Photograph joins racks and goods into one mesh
 * first, so the whole stall is seen in a single view.
 */
using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>A corner of the market, to look at while the game starts.</summary>
static class Market
{
    const int Width = 1080, Height = 1920, Ground = 1370, Cells = 4;
    const float ShelfHeight = RackPlan.Height * .98f;

    static readonly Color White = Color.White;

    /// <summary>On the shelves from the lowest up, four on each.</summary>
    static readonly string[] Goods =
    [
        "toy_1", "drink_7", "fruit_4", "snack_5",
        "snack_7", "clock_1", "plant_1", "drink_11",
        "drink_9", "snack_2", "toy_4", "fruit_9",
    ];

    public static IEnumerable<SpritePlan> Sprites()
    {
        // Rack and awning must stay the first two: Photograph repeats them for each shelf and
        // counts the goods from index 2.
        ModelEntry[] stall = [Thing("base_10"), Thing("base_10_awning"), .. Goods.Select(Thing)];
        var (tree, blossom, bush, ball, box) = (Thing("tree_1"), Thing("tree_3"), Thing("bush"), Thing("toy_2"), Thing("box_2"));
        return
        [
            new("load_back", Width, Height, s =>
            {
                Sky(s);
                Hills(s);
                s.Put(tree, -70, 900, 400, 520);
                s.Put(blossom, 760, 930, 380, 480);
                s.Soft(Shape.Oval(130, 1490, 820, 120), Sketch.Ink.WithAlpha(.34f), 26);
                s.Put(Photograph(stall, 800, 1080), 140, 480, 0);
                s.Put(bush, -40, 1420, 230, 170);
                s.Put(bush, 890, 1430, 250, 180);
                s.Put(ball, 190, 1490, 170, 170);
                s.Put(box, 700, 1490, 230, 190);
            }),
        ];
    }

    static void Sky(Sketch s)
    {
        s.Fill(Shape.Box(0, 0, Width, Height), new Tone(Color.Parse("3FB4DA"), 0), new Tone(Color.Parse("8FDCEA"), .45f), new Tone(Color.Parse("E2F7E4"), .75f));
        // Twelve rays, 30 degrees apart, turn about their narrow ends; that pivot, (0, 1500),
        // moves to (540, 940), behind the stall.
        for (var ray = 0; ray < 12; ray++)
            s.Fill(Shape.Polygon((-60, 0), (60, 0), (9, 1500), (-9, 1500)).Turned(ray * 30 + 15, 0, 1500).Moved(540, -560), White.WithAlpha(.10f));
        s.Glow(Shape.Box(0, 0, Width, Height), 540, 900, 760, new Tone(White.WithAlpha(.55f), 0), new Tone(White.WithAlpha(0), 1));
        foreach (var (x, y, size) in ((float, float, float)[])[(70, 470, 1), (760, 400, 1.25f)])
            s.Fill(Shape.Box(0, 40, 260, 70, 35).Join(Shape.Disc(90, 50, 52)).Join(Shape.Disc(160, 44, 62)).Scaled(size, size).Moved(x, y), White, White.WithAlpha(.72f));
    }

    static void Hills(Sketch s)
    {
        s.Fill(Shape.Drawn("M0 1290 Q280 1150 620 1270 Q860 1350 1080 1240 L1080 1920 L0 1920 Z"), Color.Parse("9ADF78"), Color.Parse("6CC656"));
        // At x = 540 this edge is at (1370 + 2 * 1290 + 1370) / 4 = 1330, just where the path's
        // upper edge is; change both together.
        s.Fill(Shape.Drawn($"M0 {Ground} Q540 1290 1080 {Ground} L1080 1920 L0 1920 Z"), Color.Parse("8BDB62"), Color.Parse("3FA84A"));
        s.Fill(Shape.Drawn("M400 1340 Q540 1320 680 1340 Q760 1600 1010 1920 L70 1920 Q320 1600 400 1340 Z"), Color.Parse("FFF1C4"), Color.Parse("F2CE8C"));
        // The fixed seed gives the same flowers at each drawing.
        var chance = new Random(4);
        for (var i = 0; i < 46; i++)
        {
            var (x, y) = (chance.NextSingle() * Width, 1480 + chance.NextSingle() * 420);
            // Keeps flowers off the path, which widens downwards: at y = 1480 those within 277 of
            // the middle are dropped, at 1900 those within 508.
            if (MathF.Abs(x - 540) < 200 + (y - 1340) * .55f) continue;
            s.Fill(Shape.Clover(x, y, 9 + y / 240), White.WithAlpha(.9f));
            s.Fill(Shape.Disc(x, y, 4), Hue.Sun.Face);
        }
    }

    /// <summary>Racks on top of each other, with goods in them.</summary>
    /// <param name="things">Rack and awning, then the goods.</param>
    static Picture Photograph(ModelEntry[] things, int width, int height)
    {
        var parts = new List<(Mesh, Matrix4x4)>();
        for (var i = 0; i < things.Length - 2; i++)
        {
            // Whole-number division: goods 0 to 3 stand at height 0, 4 to 7 one ShelfHeight up.
            var up = i / Cells * ShelfHeight;
            if (i % Cells == 0) parts.AddRange(things[..2].Select(part => (Meshes.Of(part), Matrix4x4.CreateTranslation(0, up, 0))));
            var place = new Vector3((i % Cells - (Cells - 1) / 2f) * RackPlan.Cell, up + RackPlan.FrontY, RackPlan.FrontZ);
            // Turned about its own axis first, then moved; the other way round it would swing to
            // the opposite side of the stall.
            parts.Add((Meshes.Of(things[i + 2]), Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateTranslation(place)));
        }
        return ModelPicture.Draw(Arrangement.Join("stall", parts), width, height, new View { Facing = Facing.Player, Pitch = 7, Margin = .01 });
    }
}
