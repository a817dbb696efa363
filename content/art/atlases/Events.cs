/*
 * Lists the sprites of four events as plans: a name, a size, and an action that draws later, once
 * the plan's picture is made. The public methods put the lists together; the private ones below
 * them build the plans whose shapes are drawn here, while plain pictures of models come from Icon.
 * Drawing runs from back to front, so the order of calls in an action is the order of its layers:
 * lip or shadow, outline, fill, then light or signs. No state is kept between plans.
 */
using SkiaSharp;
using static Varnlake.Content.ModelSketch;

namespace Varnlake.Content;

/// <summary>Star exchange, car race, tournament and gift chain.</summary>
static class Events
{
    /// <summary>
    /// Tile and arrow of the same number share a hue (cube_1 and dir_1 are both Sky), so recolor
    /// them in pairs.
    /// </summary>
    public static IEnumerable<SpritePlan> StarExchange() =>
    [
        Icon("lock", "padlock", 110),
        Offer("cube_1", Hue.Sky), Offer("cube_2", Hue.Leaf), Offer("cube_3", Hue.Grape), Offer("cube_4", Hue.Sun),
        Arrow("dir_1", Hue.Sky), Arrow("dir_2", Hue.Leaf), Arrow("dir_3", Hue.Grape), Arrow("dir_4", Hue.Sun),
    ];

    /// <summary>
    /// Each chest model is used at two sizes: 205 by 190 as boxgift, and 437 by 400 through Prize,
    /// which adds the closed and the open picture.
    /// </summary>
    public static IEnumerable<SpritePlan> Race() =>
    [
        Icon("boxgift_1", "chest_gold", 205, 190), Icon("boxgift_2", "chest_silver", 205, 190),
        Icon("boxgift_3", "chest_wood", 205, 190),
        .. Prize(1, "chest_gold"), .. Prize(2, "chest_silver"), .. Prize(3, "chest_wood"),
        Icon("playerred", "race_car_red", 273, 164), Icon("playerblue", "race_car_blue", 273, 164),
        Icon("finish", "flag_chequered", 139, 170),
        Lane("slot_green", Hue.Leaf), Lane("slot_white", Hue.Cream), Road("road", 624, 118), Cone("cone"),
    ];

    public static IEnumerable<SpritePlan> Tournament() =>
    [
        Icon("cup", "cup", 250), Icon("cup_large", "cup", 620), Icon("crown", "crown_1", 150, 112),
        Icon("battleIcon", "brooms", 130), Gray("battleIcon_grey", "brooms", 130),
        Icon("question", "question_plate", 220),
        Marker("right_1", Hue.Leaf), Marker("right_2", Hue.Sky), Marker("right_3", Hue.Grape), Marker("right_grey", Hue.Gray),
        Result("failslot_1", Hue.Gray, ""),
        Result("failslot_2", Hue.Leaf, "M48 74 L68 94 L104 52"),
        Result("failslot_3", Hue.Coral, "M52 50 L98 96 M98 50 L52 96"),
    ];

    public static IEnumerable<SpritePlan> GiftChain() =>
        [Pack("Item1", Hue.Sky), Pack("Item2", Hue.Grape), Pack("Item3", Hue.Sun), Link("link")];

    /// <summary>The chest for a place, as large as the window in which it flies open.</summary>
    static SpritePlan[] Prize(int place, string chest) =>
        [Icon($"prize_{place}", chest, 437, 400), Icon($"prize_{place}_open", chest + "_open", 437, 400)];

    /// <summary>An offer's tile: paper to write on in a colored frame.</summary>
    static SpritePlan Offer(string name, Hue hue) => new(name, 460, 391, s =>
    {
        // The lip spans y 22 to 370 and the plate above it 8 to 356, so 14 units of lip show
        // below. Move both together.
        s.Lip(Shape.Box(12, 22, 436, 348, 54), hue, 4);
        s.Plain(new SKRect(12, 8, 448, 356), 54, 14, hue);
        var paper = Shape.Box(34, 32, 392, 300, 38);
        // Painted before the paper, which then covers all but a rim of 3.
        s.Fill(paper.Grow(3), hue.Lip.WithAlpha(.55f));
        s.Fill(paper, Color.Parse("FFFDF6"), Color.Parse("FFF0D4"));
    });

    static SpritePlan Arrow(string name, Hue hue) => new(name, 60, 60, s =>
    {
        // Grown by 3 here and by 3 again for the outline, so the corner at y 45 ends near 51,
        // inside the 60 high canvas.
        var arrow = Shape.Polygon((12, 23), (29, 23), (29, 13), (48, 29), (29, 45), (29, 35), (12, 35)).Grow(3);
        s.Shadow(arrow.Grow(3), 3, 2, .3f);
        s.Fill(arrow.Grow(3), hue.Line);
        s.Fill(arrow, hue.High, hue.Low);
    });

    /// <summary>Where somebody races.</summary>
    static SpritePlan Lane(string name, Hue hue) =>
        new(name, 260, 170, s => Plate.Draw(s, hue, 8, 40)) { Border = new Border(60, 66, 60, 60) };

    /// <summary>Asphalt from the start on the left to the chequered line.</summary>
    static SpritePlan Road(string name, int width, int height) => new(name, width, height, s =>
    {
        const float Check = 13, Dash = 34;
        // Leaves 12 at the sides, 10 above and 16 below for the white rim and the shadow.
        var way = Shape.Box(12, 10, width - 24, height - 26, 24);
        s.Shadow(way.Grow(4), 3, 3, .25f);
        s.Fill(way.Grow(4), Color.White);
        s.Fill(way, Color.Parse("5D6A8E"), Color.Parse("46527A"));
        // The checks start at y 0 and run past the road's lower edge; the clip cuts them to its
        // rounded shape.
        s.Inside(way, () =>
        {
            // 112 is the 78 at which the checks begin plus one Dash, so no dash runs into them. At
            // width 624 the last starts at 500.4 and ends at 534.4, before the checks at 546. A
            // longer Dash needs a larger 112.
            for (var x = 38f; x < width - 112; x += Dash * 1.7f)
                s.Fill(Shape.Box(x, height / 2f - 6, Dash, 6, 3), Color.White.WithAlpha(.6f));
            for (var x = 0; x < 3; x++)
                for (var y = 0; y * Check < height; y++)
                    s.Fill(Shape.Box(width - 78 + x * Check, y * Check, Check, Check),
                        (x + y) % 2 == 0 ? Color.White : Color.Parse("322650"));
        });
    });

    /// <summary>Stands in the way.</summary>
    static SpritePlan Cone(string name) => new(name, 56, 66, s =>
    {
        var foot = Shape.Box(10, 44, 36, 9, 4);
        var body = Shape.Polygon((24, 10), (32, 10), (40, 46), (16, 46)).Grow(2);
        s.Shadow(foot.Grow(2), 2, 2, .35f);
        // Foot and body are joined first, so one outline runs round both and none between them.
        s.Fill(foot.Join(body).Grow(2.5f), Hue.Coral.Line);
        s.Fill(foot, Hue.Coral.Low, Hue.Coral.Lip);
        s.Fill(body, Color.Parse("FFA14D"), Color.Parse("FF6A2B"));
        s.Inside(body, () =>
        {
            // Wider than the cone on purpose: the clip gives the band its slanted ends.
            s.Fill(Shape.Box(0, 22, 56, 9), Color.White);
            s.Soft(Shape.Box(21, 8, 4, 40, 2), Color.White.WithAlpha(.5f), 1);
        });
    });

    static SpritePlan Gray(string name, string model, int size)
    {
        var thing = Thing(model);
        return new(name, size, size, s =>
        {
            // The fade works on what is already drawn, so the model has to be put first.
            s.Put(thing, 0, 0, size, size);
            s.Fade(Color.Parse("C3CEDF"), 1);
        });
    }

    /// <summary>A battle's number stands on it.</summary>
    static SpritePlan Marker(string name, Hue hue) => new(name, 120, 120, s =>
    {
        s.Lip(Shape.Disc(60, 62, 48), hue, 3);
        // A radius of 48 is half the side of 96, which makes the rectangle a disc, right above the
        // lip's.
        s.Face(new SKRect(12, 8, 108, 104), 48, 6, hue);
    });

    static SpritePlan Result(string name, Hue hue, string sign) => new(name, 150, 150, s =>
    {
        s.Lip(Shape.Disc(75, 78, 60), hue, 3);
        s.Face(new SKRect(15, 10, 135, 130), 60, 8, hue);
        if (sign == "") return;
        // The sign is path data in the sprite's own 150 by 150 units. Stroked 27 wide and then 16
        // in white, it keeps a dark rim of 5.5 on either side.
        s.Edge(Shape.Drawn(sign), hue.Line, 27);
        s.Edge(Shape.Drawn(sign), Color.White, 16);
    });

    static SpritePlan Pack(string name, Hue hue) => new(name, 900, 260, s =>
    {
        s.Lip(Shape.Box(12, 20, 876, 218, 50), hue, 4);
        s.Plain(new SKRect(12, 8, 888, 226), 50, 12, hue);
        // Clovers at y 34 reach up to 0 and those at 196 down to 230, past the plate's 8 and 226,
        // so they are clipped to it.
        s.Inside(Shape.Box(12, 8, 876, 218, 50), () =>
        {
            for (var i = 0; i < 8; i++)
                s.Fill(Shape.Clover(60 + i * 112, i % 2 == 0 ? 196 : 34, 34), Color.White.WithAlpha(.16f));
        });
        // Drawn after the clovers and over their middles, which leaves them visible along the
        // rims.
        var shelf = Shape.Box(36, 32, 828, 170, 36);
        s.Fill(shelf.Grow(3), hue.Lip.WithAlpha(.5f));
        s.Fill(shelf, Color.Parse("FFFDF6"), Color.Parse("FFF0D4"));
    });

    /// <summary>Holds two gifts together.</summary>
    static SpritePlan Link(string name) => new(name, 56, 82, s =>
    {
        // A stroke 9 wide round a box 18 wide leaves a hole 9 wide; the outline's 3 on each side
        // narrow it to 3.
        var ring = Shape.Box(19, 14, 18, 50, 9).Thick(9);
        s.Shadow(ring.Grow(3), 3, 3, .35f);
        s.Fill(ring.Grow(3), Hue.Sun.Line);
        s.Fill(ring, Hue.Sun.High, Hue.Sun.Low);
    });
}
