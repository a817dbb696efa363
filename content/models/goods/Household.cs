/*
 * Builds models of household goods by chaining parts onto a Model: a Solid gives the shape, a
 * Finish the surface. A Paint call recolours the part added just before it where its expression is
 * negative, so the order of the chain matters. Parts stand roughly on height zero with their front
 * toward positive Z, and Paint expressions use those same finished coordinates. Turn, where it is
 * used, closes the chain. The methods share no state, and helpers that place several parts alike
 * are local to the method that needs them.
 */
using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>What a home needs, or thinks it needs.</summary>
static class Household
{
    /// <summary>Two cells of breakfast.</summary>
    public static Model CerealBox()
    {
        // Bowl, rim, eyes and smile take their sideways position from this, so the face moves as
        // one.
        const double x = -.7;
        string[] colors = ["FF4D62", "FFC21F", "4CCB70", "FF8A2E"];
        // The box is 4.5 high and centred at 2.25, so it stands on zero. The first Paint is
        // negative above a wave running between 2.9 and 3.6; the second is negative below .38. The
        // bowl is a full circle kept only where it meets a rectangle lying below its centre, which
        // leaves the lower half.
        var model = new Model()
            .Add(Box(5.9, 4.5, 1.3, .14).At(0, 2.25), Vinyl("6128CC", "A06CFA", .7))
            .Paint(p => 3.25 + .35 * Sin(p.X * .9 + .6) - p.Y, Vinyl("FFC21F", "FFDE5A", .7))
            .Paint(p => p.Y - .38, Vinyl("4A1BA6", gloss: .7))
            .Add(Extrude(Figure.Circle(1.55).Keep(Figure.Rectangle(4, 2).At(0, -1)), .5, .2).At(x, 2.0, .65),
                Vinyl("1E93DC", "7AD3FF", .9))
            .Add(Capsule((x - 1.4, 2.0, .70), (x + 1.4, 2.0, .70), .26), Vinyl("F3F6FB", "FFFFFF", .9))
            .Eye(x - .45, 1.38, .92, .17).Eye(x + .45, 1.38, .92, .17)
            .Add(Extrude(Figure.Line(.15, Figure.Arc(x, 1.1, .32, 200, 340)), .2, .07).At(0, 0, .92), Vinyl("FFFFFF")).Fine()
            .Add(Extrude(Figure.Star(5, .85, .46, .16), .3, .13).TurnZ(-12).At(1.95, 3.45, .7), Vinyl("FFF1D2", "FFFFFF", .9));
        // Five hoops run from x - 1.1 to x + 1.1 in steps of .55. There are four colours, so the
        // remainder sends the fifth hoop back to the first one. The result of Add is dropped: the
        // loop relies on Add changing the model itself.
        for (var i = 0; i < 5; i++)
            model.Add(Hoop(.25, .13).TurnX(-14).TurnZ(i * 40).At(x - 1.1 + i * .55, 2.42 + .1 * Sin(i * 2.1), .75),
                Vinyl(colors[i % 4], gloss: .7)).Fine();
        return model.Turn(-12);
    }

    /// <summary>Two cells of getting things done.</summary>
    public static Model ToolBox() => new Model()
        .Add(Box(5.6, 1.9, 1.9, .2).At(0, .98), Vinyl("CE1B2E", "F2463F", .8))
        .Add(Extrude(Figure.Polygon((-2.7, 1.9), (2.7, 1.9), (2.2, 2.75), (-2.2, 2.75)).Grow(.1), 2.0, .18),
            Vinyl("EE3B3A", "FF7462", .8))
        .Add(Tube(.17, (-1.15, 2.7, 0), (-1.1, 3.5, 0), (-.7, 3.72, 0), (.7, 3.72, 0), (1.1, 3.5, 0), (1.15, 2.7, 0)),
            Vinyl("3A2F55", "5A4D82", .6))
        .Add(Capsule((-.6, 3.72, 0), (.6, 3.72, 0), .26), Vinyl("FFB61E", "FFD95A"))
        .Add(Box(.62, .8, .3, .1).At(1.5, 1.78, .92).MirrorX(), Silver)
        .Add(Extrude(Figure.Rectangle(2.0, .82, .2), .2, .08).At(0, .95, .95), Vinyl("FFF3DC", gloss: .5))
        // The spanner is too long for the lid.
        .Add(Extrude(Figure.Rectangle(1.5, .3, .1)
            .Join(Figure.Circle(.34).Cut(Figure.Rectangle(.5, .26).At(.3, 0)).At(.85, 0), .06), .16, .05).At(-.1, .95, 1.04),
            Vinyl("3E97F0", "7CC0FF")).Fine()
        .Turn(-8);

    /// <summary>Picture books, one leaning on the next.</summary>
    public static Model Books()
    {
        // Must exist before the Book calls, since the local function adds its parts to this
        // captured model.
        var model = new Model();
        // A closed book is .64 deep, so the .66 and .70 between the three depths leave just a
        // sliver between neighbours. Bring them closer and the covers run into each other.
        Book(0, -.74, 0, Vinyl("E59A0F", "FFD055", .7));
        Book(-3, -.08, 1, Vinyl("11726F", "35B5A9", .7));
        Book(4, .62, 2, Vinyl("C2321F", "F4714F", .7));
        // Star and label repeat the front book's lean of 4 degrees. Its cover ends near .94 in
        // depth, so both are half sunk and half raised.
        return model
            .Add(Extrude(Figure.Star(5, .78, .43, .14), .2, .08).TurnZ(4).At(-.06, 2.15, .97), Vinyl("FFC21F", "FFE98A", .9))
            .Add(Extrude(Figure.Rectangle(1.4, .26, .13), .14, .06).TurnZ(4).At(.04, .95, .95), Vinyl("FFF3DC")).Fine()
            .Turn(-28);

        // Two boards and a back, the pages set in from the edge.
        void Book(double lean, double z, int shift, Finish cover)
        {
            // With its centre .25 out and half of .14 beyond that, each board reaches .32. The
            // back is .62 deep and so stays just within them.
            var board = Box(2.4, 3.4, .14, .05);
            var back = Box(.2, 3.4, .62, .09).At(-1.14, 0);
            // Turns first and moves afterwards, so that a book leans about its own centre. Cover
            // and pages both pass through here and cannot drift apart.
            Solid Place(Solid piece) => piece.TurnZ(lean).At(-.05 * shift, 1.76, z);
            model.Add(Place(Solid.Group(board.At(0, 0, .25), board.At(0, 0, -.25), back)), cover).Fine(.045);
            // The pages reach .23 each way while the boards begin at .18, so they run .05 into
            // each board and no gap shows. At top and bottom they stop .15 short of the cover.
            model.Add(Place(Box(2.1, 3.1, .46, .02).At(.02, 0)), Soft("EBDCBE", "FFF9EA"));
        }
    }

    /// <summary>Bows to whoever reads.</summary>
    public static Model DeskLamp()
    {
        // Shade and bulb are both built upright around the origin and share this tilt, which keeps
        // the bulb in the shade however the head is aimed.
        Solid Head(Solid piece) => piece.TurnX(-38).TurnZ(38).At(.22, 3.62, .1);
        return new Model()
            .Add(Cylinder(1.2, .36, .16).At(-.1, .18), Vinyl("E08A0C", "FFC63A", .85))
            .Add(Capsule((-.2, .3, 0), (-1.0, 1.9, 0), .15), Silver)
            .Add(Capsule((-1.0, 1.9, 0), (-.1, 3.7, 0), .15), Silver)
            .Add(Disc(.3, .5, .1).At(-1.0, 1.9), Vinyl("F2542F", "FF8A5E", .8))
            .Add(Head(Turned(.06, (.42, .75), (.46, .3), (1.22, -.72), (1.1, -.74), (.34, .25))
                .Join(Cylinder(.34, .5, .12).At(0, .72), .08)), Vinyl("F59E0F", "FFE055", .9))
            .Add(Head(Ball(.5).At(0, -.38)), Glow("FFF3B0"))
            .Turn(14);
    }

    /// <summary>Loud, and proud of it.</summary>
    public static Model AlarmClock()
    {
        const double middle = 1.95;
        Finish red = Vinyl("EE4136", "FF8068", .85);
        // Ticks and hands are laid out around the origin and only then lifted to the middle;
        // lifted first, the ticks would be repeated around the wrong centre. Depth decides what
        // shows: the case ends at .575, the dial at .65, the ticks at .71. Bells, posts and feet
        // are set to one side before MirrorX supplies the other.
        return new Model()
            .Add(Disc(1.50, 1.15, .30).At(0, middle), red)
            .Add(Disc(1.22, .3, .05).At(0, middle, .50), Vinyl("FFF7E2", "FFFFFF", .5))
            .Add(Hoop(1.27, .13).At(0, middle, .60), Gold)
            .Add(Box(.14, .26, .08, .03).At(0, .95).LikeHours(4).At(0, middle, .67), Vinyl("3B2A5A")).Fine()
            .Add(Capsule((0, 0, 0), (.42, .36, 0), .09).Join(Capsule((0, 0, 0), (-.22, .72, 0), .08)).At(0, middle, .72),
                Vinyl("3B2A5A")).Fine()
            .Add(Ball(.15).At(0, middle, .72), Vinyl("FF5A4F"))
            .Add(Ball(.60).Keep(Above(.04), .08).TurnZ(-34).At(.84, 3.36).MirrorX(), Gold)
            .Add(Capsule((.62, 3.05, 0), (.88, 3.45, 0), .10).MirrorX(), red)
            .Add(Hoop(.34, .10).Keep(Above(0)).At(0, 3.7), Silver)
            .Add(Capsule((.82, .75, 0), (1.1, .20, .1), .20, .16).MirrorX(), Gold)
            .Turn(-10);
    }

    /// <summary>Ready to catch the moment.</summary>
    public static Model Camera() => new Model()
        .Add(Box(2.9, 2.9, 1.3, .36).At(0, 1.45), Vinyl("2F3350", "545B84", .6))
        .Paint(p => Abs(p.Y - 1.3) - .78, Vinyl("FF9D7E", "FFB79A", .4))
        .Add(Box(1.3, 1.0, 1.0, .22).At(0, 3.2), Vinyl("3B4064", "666E9C", .6))
        .Add(Box(.82, .5, .2, .1).At(0, 3.3, .5), Glow("FFF7D6"))
        .Add(Disc(1.10, 1.0, .18).At(0, 1.45, .75), Silver)
        .Add(Disc(.90, 1.2, .12).At(0, 1.45, .75), Vinyl("23263F", "3A3F63", .8))
        .Add(Ellipsoid(.70, .70, .2).At(0, 1.45, 1.34), Glass("3047A8", "6FC3F5"))
        .Add(Ellipsoid(.19, .15, .05).TurnZ(30).At(-.23, 1.71, 1.51), Glow("FFFFFF")).Fine()
        .Add(Cylinder(.27, .36, .08).At(1.0, 3.05), Vinyl("FF4D5E", "FF8088"))
        .Add(Cylinder(.34, .26, .06).At(-1.02, 3.0), Silver)
        .Turn(-16);

    /// <summary>A trainer, laced by somebody in a hurry.</summary>
    public static Model Trainer()
    {
        // The plain body, kept apart from the finished upper because the laces are measured
        // against it.
        var shoe = Melt(.5, Ellipsoid(1.45, 1.0, .86).At(.15, 1.05), Capsule((-.70, 1.2, 0), (-.76, 2.5, 0), .78, .72),
            Ellipsoid(.85, .8, .84).At(.70, .95));
        // Bends one lace over the shoe at the given x, which has to lie above the body because the
        // height comes from a ray that must land on it.
        Solid Lace(double x)
        {
            // The ray drops from height 6, well clear of the shoe, along its centre line. The lace
            // then runs .03 above the surface found and, being .085 thick, stays partly sunk in
            // it.
            var top = shoe.Hit((x, 6, 0), (0, -1, 0)).Y;
            return Tube(.085, (x - .08, top - .22, .56), (x, top + .03, .22), (x + .06, top + .03, -.22),
                (x + .1, top - .22, -.56));
        }
        // The opening is cut around x = -.76 with radius .50, ending near -.26, so the first lace
        // at .02 still has shoe below it. The heel colour covers x below -.98 and the toe cap a
        // circle of .85. The sole reaches .80 while the upper starts at .35, so they overlap
        // without a seam.
        return new Model()
            .Add(shoe.Cut(Cylinder(.50, 1.6, .2).At(-.76, 3.5), .1).Keep(Above(.35), .1), Vinyl("1668D8", "66BCFF", .75))
            .Paint(p => p.X + .98, Vinyl("F2602A", "FF9F66", .75))
            .Paint(p => Sqrt((p.X - 1.72) * (p.X - 1.72) + (p.Y - .65) * (p.Y - .65)) - .85, Vinyl("FFF1DA", "FFFFFF", .75))
            .Add(Melt(.3, Ellipsoid(1.54, .42, .94).At(.10, .38), Ellipsoid(.85, .42, .88).At(-.70, .38)).Keep(Above(.02), .08),
                Vinyl("E6DFD4", "FFFFFF", .6))
            .Paint(p => Abs(p.Y - .36) - .08, Vinyl("F2602A", "FF8A52", .6))
            .Add(Ring(.60, .17).At(-.76, 3.05), Vinyl("F2602A", "FFA06B", .6))
            .Add(Group(Lace(.02), Lace(.42), Lace(.80)), Vinyl("FFFFFF")).Fine()
            .Add(Extrude(Figure.Star(5, .42, .23, .07), .24, .08).At(-.25, 1.45, .86), Vinyl("FFC21F", "FFE98A", .9)).Fine()
            .Turn(-18);
    }

    /// <summary>Straw, with a ribbon and a daisy.</summary>
    public static Model StrawHat()
    {
        // Parts are modelled on a level hat and tilted last, so crown, brim, ribbon and daisy stay
        // together.
        Solid Tilt(Solid s) => s.TurnX(57).TurnZ(-14).At(0, 1.54);
        // Ripples by distance from the axis, one ring about every .24, which is Tau / 26.
        double Weave(Vector3 p) => .022 * Sin(Reach(p) * 26);
        // The brim's three waves grow with the square of the distance: nothing at the centre,
        // about .08 at the edge, where 1.58 squared is 2.5 and 2.5 * .4 * .08 = .08. Warp and
        // Carve come before Tilt because they count on an upright axis. The daisy sits 1.16 from
        // that axis, just outside the ribbon's 1.06.
        return new Model()
            .Add(Tilt(Cylinder(1.58, .2, .09)
                .Warp(p => new(p.X, p.Y - .08f * MathF.Sin(3 * MathF.Atan2(p.X, p.Z)) * p.LengthSquared() * .4f, p.Z), .85)
                .Carve(Weave, .85)), Soft("E6D6B4", "FFF8E6"))
            .Add(Tilt(TurnedSmooth(.1, (1.0, -.1), (.97, .9), (.82, 1.52), (.3, 1.70), (0, 1.71))
                .Carve(p => .02 * Sin(p.Y * 26), .85)), Soft("EADBBB", "FFFAEC"))
            .Add(Tilt(Cylinder(1.06, .5, .08).At(0, .36)), Vinyl("1C5FD0", "55A4FF", .5))
            .Add(Tilt(Ellipsoid(.13, .07, .24).At(0, 0, .24).Around(8).TurnX(70).At(.46, .36, 1.06)),
                Vinyl("FFFFFF", gloss: .5)).Fine()
            .Add(Tilt(Ball(.13).At(.46, .40, 1.11)), Vinyl("FFC21F")).Fine();
    }

    /// <summary>A pump for clean hands.</summary>
    public static Model Soap() => new Model()
        .Add(Box(2.3, 3.0, 1.6, .62).At(0, 1.5).Join(Cylinder(.46, .7, .1).At(0, 3.05), .35), Vinyl("EC62B0", "FFB0DC", .85))
        .Add(Cylinder(.56, .42, .12).At(0, 3.45), Vinyl("F0E9F0", "FFFFFF"))
        .Add(Cylinder(.20, .7).At(0, 3.9), Vinyl("E6ECF5"))
        .Add(Capsule((.25, 4.3, 0), (-.85, 4.3, 0), .26, .20).Join(Capsule((-.85, 4.3, 0), (-1.12, 4.05, 0), .19, .15), .1),
            Vinyl("F0E9F0", "FFFFFF"))
        .Add(Ellipsoid(.78, .78, .12).At(0, 1.45, .80), Vinyl("FFF7FB", gloss: .5))
        .Add(Ellipsoid(.17, .30, .08).At(0, .27).LikeHours(6).At(0, 1.45, .92), Vinyl("6A48D8", "9A7BF5"))
        .Add(Ball(.15).At(0, 1.45, .95), Vinyl("FFD23B"))
        .Turn(10);

    /// <summary>A stub in a glass.</summary>
    public static Model Candle() => new Model()
        .Add(Cylinder(1.25, 2.5, .28).At(0, 1.25), Glass("8D6FE0", "D5C4FF"))
        .Paint(p => 2.0 - p.Y, Glass("E9E0FF", "F6F1FF"))
        .Add(Ring(1.16, .12).At(0, 2.46), Glass("EFE8FF"))
        .Add(Cylinder(1.05, .2, .08).At(0, 2.36), Soft("FFF3DC", "FFFFFF"))
        .Add(Extrude(Figure.Heart(.52), .22, .09).Wrap(1.25).At(0, 1.15), Vinyl("FFF3DC", "FFFFFF", .6)).Fine()
        .Add(Capsule((0, 2.4, 0), (0, 2.9, 0), .07), Soft("4A3430"))
        .Add(TurnedSmooth(.05, (0, 0), (.36, .42), (.3, .9), (.06, 1.5)).At(0, 2.72), Glow("FF9A1F"))
        .Add(TurnedSmooth(.05, (0, 0), (.22, .3), (.16, .62), (.04, .95)).At(0, 2.8, .2), Glow("FFEF8A")).Fine();

    /// <summary>Closed: the sun is out.</summary>
    public static Model Umbrella() => new Model()
        .Add(TurnedSmooth(.08, (.1, .5), (.46, 1.0), (1.02, 2.2), (1.26, 3.2), (.76, 3.72), (.18, 3.9))
            .Carve(p => .08 * Cos(6 * Heading(p)) * Min(1, Reach(p) * 1.4), .8), Vinyl("D92470", "FF7DB4", .8))
        .Paint(p => Abs(p.Y - 3.0 + .07 * Cos(6 * Heading(p))) - .19, Vinyl("FFFFFF", gloss: .8))
        .Paint(p => Abs(p.Y - 2.05) - .14, Vinyl("FFB61E", "FFE45A", .8))
        .Add(Disc(.2, .24, .08).At(.1, 2.05, .92), Gold).Fine()
        .Add(Capsule((0, .12, 0), (0, .7, 0), .12), Silver)
        .Add(Tube(.19, (0, 3.6, 0), (0, 4.5, 0), (.3, 5.08, 0), (.82, 5.0, 0), (.95, 4.5, 0)),
            Soft("B0652E", "E09A54") with { Gloss = .6f })
        .Turn(-10);

    /// <summary>Two cells, long rose.</summary>
    public static Model WateringCan()
    {
        Finish mint = Vinyl("2FBF97", "8BF0CC", .8);
        // The body's centre lies at x = -.75, and rim, water and flower repeat that offset, so
        // move them together. The spout starts at x = .3, inside the body, and is joined to it,
        // giving one part with one finish. The water's top at 2.47 stays under the middle of the
        // rim.
        return new Model()
            .Add(TurnedSmooth(.12, (1.2, 0), (1.34, .15), (1.3, 1.4), (1.16, 2.5)).At(-.75, 0)
                .Join(Tube(.34, .17, (.3, .9, 0), (1.2, 1.4, 0), (2.05, 2.75, 0)), .2), mint)
            .Add(Ring(1.14, .12).At(-.75, 2.5), Vinyl("FFF3DC"))
            .Add(Cylinder(1.1, .1).At(-.75, 2.42), Glass("46B9EA"))
            .Add(Cone(.28, .62, .55, .1).TurnZ(-38).At(2.25, 3.0), Vinyl("FFB61E", "FFD95A"))
            .Add(Tube(.16, (-1.55, 2.35, 0), (-1.35, 3.35, 0), (-.35, 3.6, 0), (.45, 3.0, 0), (.42, 2.2, 0)),
                Vinyl("FFF3DC", "FFFFFF"))
            .Add(Tube(.16, (-1.9, 2.0, 0), (-2.72, 1.75, 0), (-2.62, .9, 0), (-1.98, .6, 0)), Vinyl("FFF3DC", "FFFFFF"))
            .Add(Ellipsoid(.2, .4, .1).At(0, .42).LikeHours(5).At(-.75, 1.25, 1.28), Vinyl("FF5A8A", "FF8FB2")).Fine(.045)
            .Add(Ball(.2).At(-.75, 1.25, 1.34), Vinyl("FFD23B")).Fine()
            .Turn(-12);
    }
}
