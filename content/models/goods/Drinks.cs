/*
 * Builds drinks as models, one static method for each, with no state kept between calls. A method
 * shapes solids from boxes, turned profiles, tubes and flat figures, adds them to a new Model
 * together with a finish, and hands the finished chain to the caller. Y runs upwards from a foot
 * near 0, and the front looks along positive Z. A Paint colours where its function falls below
 * zero; it follows the Add of the part it is meant for and lies over earlier paints, so the order
 * of the calls matters.
 */
using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>All that is drunk.</summary>
static class Drinks
{
    /// <summary>Looks like where it comes from.</summary>
    public static Model MilkCarton()
    {
        // The outline narrows from 2.26 wide at height 3.0 to .24 at 4.3. The quarter turn lets
        // the slopes face front and back, so that the ridge runs along X like the strip added on
        // top of it.
        var gable = Extrude(Figure.Polygon((-1.13, 3.0), (1.13, 3.0), (.12, 4.3), (-.12, 4.3)), 2.28, .08).TurnY(90);
        // Shared by the wave at the foot and the roof, so that both keep the same blue.
        var blue = Vinyl("3FA9F5", "5BB9FF", .5);
        // The centres lie about .44 apart, less than the two radii together, so this is one blob
        // and not two spots.
        var spot = Figure.Circle(.46).Join(Figure.Circle(.34).At(.12, .42), .3);
        // The first paint covers what lies under a wave between .46 and .78, the second everything
        // above 3.06. The spot on the side is measured in Y and Z alone and would show on both
        // walls; the constant 1 for X up to 0 keeps it off the left one.
        return new Model()
            .Add(Box(2.3, 3.2, 2.3, .12).At(0, 1.6).Join(gable, .06), Vinyl("FFFAEF", "FFFFFF", .5))
            .Paint(p => p.Y - .62 - .16 * Sin(p.X * 2.7 + p.Z * 2.7), blue)
            .Paint(p => 3.06 - p.Y, blue)
            .Paint(spot, -.55, 2.2, Vinyl("46406B", gloss: .5))
            .Paint(p => p.X > 0 ? Sqrt((p.Z + .35) * (p.Z + .35) + (p.Y - 1.9) * (p.Y - 1.9)) - .46 : 1,
                Vinyl("46406B", gloss: .5))
            .Add(Box(2.3, .62, .26, .07).At(0, 4.5), Vinyl("2E86DE", "4A9CF0", .5))
            .Add(Ellipsoid(.72, .44, .22).At(0, 1.38, 1.15), Vinyl("FF9DB4", "FFBFCC", .6))
            .Add(Ellipsoid(.09, .13, .06).At(.26, 1.42, 1.34).MirrorX(), Vinyl("B8456A", gloss: .5)).Fine()
            .Eyes(.52, 2.22, 1.13, .17)
            .Add(Cylinder(.40, .36, .1).TurnX(48).At(0, 3.8, .72), Vinyl("F2384E", "FF7A80", .8))
            .Turn(-24).Resize(.98);
    }

    /// <summary>Slim, green, with the clover of the house on its label.</summary>
    public static Model GreenBottle() => new Model()
        .Add(TurnedSmooth(.12, (.6, 0), (1.0, .1), (1.1, .6), (1.1, 2.3), (.94, 2.9), (.5, 3.55), (.38, 4.2), (.40, 4.95)),
            Glass("159A4E", "5FDB7C"))
        .Add(Cylinder(1.15, 1.35, .1).At(0, 1.5), Vinyl("FFF8E2", gloss: .35))
        .Paint(p => .54 - Abs(p.Y - 1.5), Vinyl("FFC93B", gloss: .35))
        .Add(Extrude(Figure.Clover(.44), .22, .09).Wrap(1.15).At(0, 1.5), Vinyl("1F9E50", "54CF6E", .7)).Fine()
        .Add(Cylinder(.52, .42, .12).Carve(p => .035 * Cos(12 * Heading(p))).At(0, 5.05), Vinyl("EE4747", "FF7A63"))
        .Add(Ring(.42, .09).At(0, 4.62), Glass("2FB562"));

    /// <summary>A small round pot with polka dots, carried from above.</summary>
    public static Model Teapot()
    {
        // Kept without its spout, because the dots are pinned to the round belly; the spout is
        // joined only in the part that is added.
        var pot = Ellipsoid(1.3, 1.2, 1.25).At(0, 1.32).Keep(Above(.10), .2);
        (double X, double Y)[] dots = [(-.55, 1.0), (.1, 1.5), (.72, .95), (-.72, 1.75), (.08, .52), (.72, 1.95)];
        // The dots bring only X and Y, so their depth comes from the pot: whoever changes the
        // belly moves them along with it.
        return new Model()
            .Add(pot.Join(Tube(.36, .2, (.95, 1.0, 0), (1.42, 1.3, 0), (1.52, 1.9, 0), (1.78, 2.25, 0)), .25),
                Vinyl("2F8BEA", "8CCBFF", .9))
            .Add(Group(dots.Select(d => pot.Pin(Ellipsoid(.22, .22, .07), d.X, d.Y))), Vinyl("FFFFFF")).Fine()
            .Add(Tube(.16, (-1.0, 1.95, 0), (-1.2, 3.0, 0), (-.62, 3.72, 0), (.62, 3.72, 0), (1.2, 3.0, 0), (1.0, 1.95, 0)),
                Soft("C9854A", "EDB274") with { Gloss = .5f })
            .Add(Ellipsoid(.84, .38, .82).At(0, 2.36), Vinyl("FFF3DC", "FFFFFF"))
            .Add(Ball(.28).At(0, 2.88), Vinyl("F0475A", "FF7A7A", .9))
            .Add(Cylinder(.78, .22, .1).At(0, .11), Vinyl("FFF3DC", "FFFFFF"))
            .Turn(-24);
    }

    /// <summary>Cocoa with marshmallows, in a mug that wears a moustache.</summary>
    public static Model Mug()
    {
        // Only the right half, a ball with a tip that curls upwards; MirrorX adds the left one
        // before it is wrapped around the mug.
        var half = Figure.Circle(.25).At(.22, 0).Join(Figure.Line(.2, (.3, .02), (.62, -.08), (.84, .16)), .2);
        Finish glaze = Vinyl("2B55D6", "78A2FF", .85);
        // One number gives both turns, a third of it as tilt: 20 around Y goes with about 6.7
        // around Z. The turns come before At, so that a piece spins about its own middle.
        Solid Marshmallow(double x, double y, double z, double turn) =>
            Box(.66, .52, .66, .2).TurnY(turn).TurnZ(turn / 3).At(x, y, z);
        // The body ends at 3.1 and the hollow starts at 2.5, which leaves it .6 deep with walls of
        // .18. The cocoa reaches from 2.53 to 2.83, and its radius is .03 more than that of the
        // hollow, so that no gap shows at the wall. The moustache is wrapped before it moves,
        // because the axis of the mug stands at X -.22 and not at 0.
        return new Model()
            .Add(Cylinder(1.2, 3.1, .26).At(-.22, 1.55).Cut(Cylinder(1.02, 1.0, .1).At(-.22, 3.0), .06), glaze)
            .Add(Tube(.19, (.85, 2.5, 0), (1.4, 2.5, 0), (1.5, 1.6, 0), (1.3, .85, 0), (.85, .82, 0)), glaze)
            .Add(Cylinder(1.05, .3, .05).At(-.22, 2.68), Soft("7A4326", "8F5433"))
            .Add(Group(Marshmallow(-.62, 3.05, .32, 20), Marshmallow(.16, 3.08, .2, -35), Marshmallow(-.2, 3.22, -.4, 50)),
                Soft("FFE3E6", "FFFFFF"))
            .Add(Extrude(half.MirrorX(), .22, .09).Wrap(1.22).At(-.22, 1.6), Vinyl("FFF1DC", "FFFFFF", .6)).Fine()
            .Turn(-10);
    }

    /// <summary>A potion that nobody has dared to try.</summary>
    public static Model Potion()
    {
        // Pairs of radius and height from the foot up. Star and bubbles are pinned to this same
        // solid and follow when it changes.
        var glass = TurnedSmooth(.12, (.9, 0), (1.42, .16), (1.46, .62), (1.02, 1.75), (.52, 2.75), (.42, 3.5));
        // The liquid ends in a wave between 1.65 and 1.79, and the bubbles stay below it: the
        // highest tops out at 1.71, where the level is about 1.76.
        return new Model()
            .Add(glass, Glass("8A3BE0", "DDB6FF"))
            .Paint(p => p.Y - 1.72 - .07 * Sin(3 * p.X + 1), Glass("6A1FD0", "B04BF5"))
            .Add(Ring(.44, .13).At(0, 3.5), Glass("D9C2FF"))
            .Add(Cylinder(.36, .72, .1).TurnZ(-7).At(.02, 3.85), Soft("C98A4B", "E7B273"))
            .Add(glass.Pin(Extrude(Figure.Star(5, .50, .27, .08), .24, .09), 0, .95), Vinyl("FFC21F", "FFE96B", .9))
            .Add(Group(glass.Pin(Ellipsoid(.14, .14, .07), -.55, 1.42), glass.Pin(Ellipsoid(.10, .10, .06), .55, 1.36),
                glass.Pin(Ellipsoid(.11, .11, .06), -.12, 1.60)), Glass("F3DDFF")).Fine().Resize(.94);
    }

    /// <summary>Lemonade with ice, a slice on the rim.</summary>
    public static Model Jug()
    {
        // Peel, pith and flesh go through the same turns to the same place and so stay on one
        // axis. Their depths of .26, .30 and .36 let each smaller disc stand out from the one
        // around it, by .02 and then .03 on either side.
        Solid Rim(Solid slice) => slice.TurnY(18).TurnZ(-12).At(-.42, 3.82, .62);
        // The drink is only a second colour on the glass below 2.95; above that the jug looks
        // empty up to its rim at 3.75. The lip points to negative X, opposite the handle.
        return new Model()
            .Add(TurnedSmooth(.12, (.8, 0), (1.14, .14), (1.22, .9), (1.1, 2.2), (1.0, 3.0), (1.12, 3.75))
                .Join(Capsule((-.8, 3.5, 0), (-1.32, 3.72, 0), .25, .12), .25),
                Glass("FFD93B", "FFFBD2"))
            .Paint(p => p.Y - 2.95, Glass("FFC414", "FFE85A"))
            .Add(Tube(.18, (.95, 3.3, 0), (1.62, 3.35, 0), (1.8, 2.4, 0), (1.6, 1.4, 0), (1.1, 1.1, 0)),
                Glass("FFF1A6", "FFFBDD"))
            .Add(Rim(Extrude(Figure.Circle(.66), .26, .09)), Vinyl("FFB70F", "FFD02E", .8))
            .Add(Rim(Extrude(Figure.Circle(.54), .30, .05)), Vinyl("FFFBE0", gloss: .5))
            .Add(Rim(Extrude(Figure.Segments(.48), .36, .05)), Glass("FFC81E", "FFE04A")).Fine()
            .Add(Group(Box(.5, .5, .5, .14).TurnY(30).TurnX(20).At(.35, 3.72, .25),
                Box(.46, .46, .46, .14).TurnY(10).TurnZ(30).At(.1, 3.7, -.4)), Glass("CFF1FF", "FFFFFF"))
            .Turn(-18).Resize(.98);
    }

    /// <summary>Tall and full of oranges; the cap is an orange's own green star.</summary>
    public static Model OrangeJuice()
    {
        // Wrap bends a flat piece around the upright axis, so it comes before the lift. Its 1.26
        // is a little more than the radius of the bottle there, about 1.22, which keeps the label
        // on the outside.
        Solid Label(Solid piece) => piece.Wrap(1.26).At(0, 1.82);
        // The four label discs get smaller and deeper in turn, from .96 wide and .16 deep to .62
        // and .34, or the larger ones would hide the smaller. The cosine gives the cap 14 ridges;
        // a whole number makes them meet all the way round.
        return new Model()
            .Add(TurnedSmooth(.12, (.7, 0), (1.14, .10), (1.28, .5), (1.25, 1.1), (1.22, 1.8), (1.25, 2.5), (1.16, 3.1),
                (.72, 3.72), (.56, 4.15), (.56, 4.45)), Glass("FF7A08", "FFB836"))
            .Add(Label(Extrude(Figure.Circle(.96), .16, .07)), Vinyl("FFF3D6", "FFFFFF", .5))
            .Add(Label(Extrude(Figure.Circle(.82), .24, .08)), Vinyl("FF8A12", "FFA62E", .8))
            .Add(Label(Extrude(Figure.Circle(.68), .27, .04)), Vinyl("FFF0C9", gloss: .5))
            .Add(Label(Extrude(Figure.Segments(.62), .34, .06)), Glass("FF9A1C", "FFBE42")).Fine()
            .Add(Cylinder(.74, .6, .16).Carve(p => .03 * Cos(14 * Heading(p))).At(0, 4.55), Vinyl("1F9E50", "5FD86E", .8))
                .Fine(.045)
            .Add(Leaf(1.0, .58, .14, .2).TurnY(15).TurnZ(-58).At(.05, 4.78, .1), Vinyl("3DB54A", "9BE85C", .7)).Fine()
            .Add(Capsule((.02, 4.7, .05), (-.08, 5.08, .05), .09), Soft("8A5A34"));
    }

    /// <summary>A squat can with bubbles rising through its wave.</summary>
    public static Model BlueCan()
    {
        var tin = Turned(.12, (1.06, .08), (1.46, .42), (1.46, 3.0), (1.14, 3.42));
        // The height of the wave at a given X, between .81 and 1.49. Both paints use it, so the
        // stripe keeps to the edge of the cream.
        double Wave(Vector3 p) => 1.15 + .34 * Sin(p.X * 1.8 + .4);
        (double X, double Y, double Size)[] bubbles =
            [(-.62, 2.1, .17), (-.15, 2.45, .12), (.35, 2.2, .2), (.78, 2.58, .12), (-.9, 2.62, .1), (.02, 1.86, .1)];
        // The stripe is centred .42 below the wave and .26 wide, so it has to be painted after the
        // cream that it lies on. The bubbles start at 1.76, clear of the highest crest at 1.49.
        return new Model()
            .Add(tin, Vinyl("1E6FE8", "4AA5FF", .8))
            .Paint(p => p.Y - Wave(p), Vinyl("FFFDF4", gloss: .8))
            .Paint(p => Abs(p.Y - Wave(p) + .42) - .13, Vinyl("FF5A6E", gloss: .8))
            .Add(Group(bubbles.Select(b => tin.Pin(Ellipsoid(b.Size, b.Size, .07), b.X, b.Y))),
                Vinyl("E4F6FF", gloss: .9)).Fine()
            .Add(Ring(1.12, .11).At(0, 3.46), Silver)
            .Add(Cylinder(1.10, .10, .04).At(0, 3.42), Silver)
            .Add(Ellipsoid(.36, .07, .24).At(0, 3.52, .28), Silver)
            .Add(Ring(1.04, .13).At(0, .13), Silver).Resize(.97);
    }

    /// <summary>The tall red one.</summary>
    public static Model RedCan()
    {
        // Unlike the one in BlueCan, this gives not a height but how far a point lies above the
        // curve, negative below it.
        double Wave(Vector3 p) => p.Y - 2.0 - .42 * Sin(p.X * 1.7 + .5);
        // The cream band reaches .62 to either side of the curve. The yellow line runs from .77 to
        // .99 below it, which leaves .15 of red between them.
        return new Model()
            .Add(Turned(.12, (.96, .08), (1.28, .46), (1.28, 4.15), (1.0, 4.6)), Vinyl("EE2B3B", "FF6154", .75))
            .Paint(p => Abs(Wave(p)) - .62, Vinyl("FFF6E6", gloss: .75))
            .Paint(p => Abs(Wave(p) + .88) - .11, Vinyl("FFC93B", gloss: .75))
            .Add(Ring(.98, .10).At(0, 4.64), Silver)
            .Add(Cylinder(.96, .10, .04).At(0, 4.60), Silver)
            .Add(Ellipsoid(.34, .07, .22).At(0, 4.70, .25), Silver)
            .Add(Ring(.92, .12).At(0, .12), Silver);
    }

    /// <summary>A low box with a bent straw.</summary>
    public static Model JuiceBox() => new Model()
        .Add(Box(2.35, 3.5, 1.7, .14).At(0, 1.75), Vinyl("6CC226", "A9E64E", .6))
        .Paint(p => 2.98 - p.Y, Vinyl("FFF7DC", gloss: .6))
        .Paint(p => p.Y - .42, Vinyl("4FA52A", gloss: .6))
        .Add(Extrude(Figure.Circle(.88), .20, .08).At(0, 1.70, .86), Vinyl("FF8A12", "FFA62E", .8))
        .Add(Extrude(Figure.Circle(.72), .23, .04).At(0, 1.70, .86), Vinyl("FFF0C9", gloss: .5))
        .Add(Extrude(Figure.Segments(.65), .30, .06).At(0, 1.70, .86), Glass("FF9A1C", "FFBE42")).Fine()
        .Add(Tube(.15, (.55, 3.3, 0), (.55, 4.3, 0), (.62, 4.52, 0), (1.2, 4.85, 0)), Vinyl("F23A52", gloss: .7))
        .Paint(p => Sin(p.Y * 12 + p.X * 5), Vinyl("FFFFFF", gloss: .7))
        .Turn(20);

    /// <summary>Milk tea full of dark pearls.</summary>
    public static Model BubbleTea()
    {
        // Needed twice: as the glass, and as the surface that the pearls are placed against.
        var cup = Cone(1.0, 1.34, 3.3, .16).At(0, 1.65);
        var pearls = new List<Solid>();
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 9; i++)
            {
                // Nine steps of 40 degrees. Half a step for each row puts the pearls over the gaps
                // of the row beneath, and the sine shifts them by up to 4.8 degrees. It looks
                // random but comes out the same in every run.
                var angle = (i + row * .5 + .12 * Sin(i * 7 + row * 3)) * Tau / 9;
                var y = .40 + row * .47 + .07 * Cos(i * 5 + row);
                // Looks from 4 away straight at the axis, at the height of the pearl, and so finds
                // the outside of the cup, which widens upwards. The start must lie outside the
                // cup, whose largest radius is 1.34.
                var skin = cup.Hit((4 * Sin(angle), y, 4 * Cos(angle)), (-Sin(angle), 0, -Cos(angle)));
                // Draws the middle of the pearl in by 4.5 percent, about .05. With a radius of
                // .235 it still bulges out of the cup by nearly .19, where it can be seen.
                pearls.Add(Ball(.235).At(skin.X * .955, y, skin.Z * .955));
            }
        // Keep leaves only the upper half of the flattened ball as a lid. The straw starts inside
        // it and leaves through the top; the sine is negative half of the time, which gives
        // stripes of equal width.
        return new Model()
            .Add(cup, Glass("E9B77E", "FBE3C0"))
            .Add(Group(pearls), Vinyl("3B1F2B", "5A3040", .9))
            .Add(Ring(1.33, .12).At(0, 3.32), Vinyl("FFFFFF"))
            .Add(Ball(1.27).Stretch(1, .78, 1).At(0, 3.35).Keep(Above(3.34)), Glass("FFE3EF", "FFFFFF"))
            .Add(Capsule((.08, 3.9, 0), (.50, 5.35, 0), .21), Vinyl("FF4F8B"))
            .Paint(p => Sin(p.Y * 7.5 + p.X * 3), Vinyl("FFC2DA"));
    }

    /// <summary>A pot for the stove, made with love.</summary>
    public static Model Coffee()
    {
        var brown = Vinyl("5A3326", "8A5544", .7);
        var spout = Capsule((-.9, 3.0, 0), (-1.42, 3.72, 0), .42, .16);
        // The lower pot ends at 1.8 and the upper begins at 2.0; the brown collar from 1.73 to
        // 2.07 hides the gap. The heart is wrapped at 1.16 because the pot measures about 1.15 at
        // that height.
        return new Model()
            .Add(Turned(.12, (1.22, 0), (1.34, .2), (.98, 1.8)), Silver)
            .Add(Turned(.12, (.96, 2.0), (1.30, 3.5), (1.30, 3.62)).Join(spout, .25), Silver)
            .Add(Cylinder(1.10, .34, .14).At(0, 1.9), brown)
            .Add(Cone(1.30, .50, .52, .12).At(0, 3.88), brown)
            .Add(Ball(.34).At(0, 4.42), Vinyl("F0475A", "FF7A7A", .9))
            .Add(Tube(.18, (1.1, 3.35, 0), (1.66, 3.4, 0), (1.72, 2.6, 0), (1.46, 1.7, 0)), brown)
            .Add(Extrude(Figure.Heart(.52), .3, .09).Wrap(1.16).At(0, 2.85), Vinyl("F0475A", "FF7A7A", .8)).Fine()
            .Turn(-10).Resize(.91);
    }

    /// <summary>A waisted glass, raspberry running into cream, a berry on the rim.</summary>
    public static Model Smoothie()
    {
        var berry = Ellipsoid(.46, .5, .46);
        var grains = Enumerable.Range(0, 26).Select(i =>
        {
            // Equal steps in height give equal shares of a ball's surface. The half step keeps
            // clear of the poles: y runs from about .96 to -.96.
            var y = 1 - (i + .5) * 2 / 26;
            // Turning by the golden angle each time keeps the grains from lining up in columns.
            var (s, c) = SinCos(i * GoldenAngle);
            // The root is the radius of the ball at height y. The factors are .04 less than the
            // half axes of the berry, so a grain of .15 stands out by .11 at the widest place and
            // at the poles.
            return Ball(.15).At(.42 * Sqrt(1 - y * y) * s, .46 * y, .42 * Sqrt(1 - y * y) * c);
        });
        // Berry and grains are joined around the origin and only then moved to the rim, so they
        // stay together.
        return new Model()
            .Add(TurnedSmooth(.1, (.85, 1.0), (1.2, 1.5), (1.3, 2.4), (1.16, 3.3), (1.28, 4.1)), Glass("F0286E", "FFE9DC"))
            .Add(TurnedSmooth(.08, (1.05, 0), (1.0, .16), (.35, .4), (.28, .75), (.7, 1.1)), Glass("FFD3E2", "FFF0F4"))
            .Add(Melt(.35, Ellipsoid(1.1, .42, 1.1).At(0, 4.2), Ellipsoid(.7, .42, .7).At(.05, 4.55), Ball(.28).At(.1, 4.92)),
                Soft("FFF0E2", "FFFFFF"))
            .Add(berry.Join(Group(grains), .04).At(-.72, 4.62, .55), Vinyl("D81F55", "FF5C86", .8)).Fine(.04)
            .Add(Capsule((.35, 4.2, -.2), (.85, 5.5, -.4), .14), Vinyl("35B7C9"))
            .Paint(p => Sin(p.Y * 11), Vinyl("FFFFFF")).Resize(.98);
    }

    /// <summary>Eight sides of best tea.</summary>
    public static Model TeaTin()
    {
        // The half step turns a flat side to the front instead of a corner. That side lies 1.32 *
        // Cos(Tau / 16), about 1.22, from the axis, which is why the badge sits at Z 1.2.
        var eight = Figure.Polygon([.. Enumerable.Range(0, 8)
            .Select(i => (1.32 * Cos((i + .5) * Tau / 8), 1.32 * Sin((i + .5) * Tau / 8)))]);
        // A slab of the same eight sides, with y as its middle: height 2.6 at 1.3 stands from 0 to
        // 2.6. Growing the outline lets bands and lid stand out evenly on all sides.
        Solid Tin(double grow, double height, double y) => Extrude(eight.Grow(grow), height, .1).TurnX(90).At(0, y);
        return new Model()
            .Add(Tin(0, 2.6, 1.3), Vinyl("0E8A5E", "35C48C", .75))
            .Add(Tin(.06, .24, .16).Join(Tin(.06, .2, 2.5)), Gold)
            .Add(Tin(.03, .5, 2.82), Vinyl("15A06E", "55DBA2", .75))
            .Add(Cone(.8, .4, .4, .12).At(0, 3.2).Join(Ball(.3).At(0, 3.55), .1), Gold)
            .Add(Extrude(Figure.Circle(.72), .18, .07).At(0, 1.32, 1.2), Vinyl("FFF3D6", gloss: .4))
            .Add(Extrude(TeaLeaves(), .22, .06).At(0, 1.28, 1.22), Vinyl("2FA262", "58C46A", .5));

        static Figure TeaLeaves()
        {
            // What two circles have in common, .6 apart with radius .5, is a pointed blade .4 wide
            // and .8 high.
            var blade = Figure.Circle(.5).At(-.3, .24).Keep(Figure.Circle(.5).At(.3, .24));
            return blade.Turn(-52).At(.06, -.1).MirrorX().Join(blade.Scale(.9).At(0, .05));
        }
    }

    /// <summary>Keeps the soup warm on the mountain that is painted on it.</summary>
    public static Model Thermos()
    {
        // The arcsine of a sine goes up and down in straight lines, and Abs with the division
        // brings it to between 0 and 1. The ridge therefore runs from 1.5 to 2.12, with a summit
        // about every 1.5 in X.
        double Peaks(Vector3 p) => 1.5 + .62 * Abs(Asin(Sin(p.X * 2.1 + .9))) / 1.57;
        // White fills everything below the ridge, then blue covers all but the top .42 of it; the
        // other way round the blue would vanish.
        return new Model()
            .Add(Cylinder(1.08, 3.4, .24).At(0, 1.7), Vinyl("13A9C4", "5FDCE6", .75))
            .Paint(p => p.Y - Peaks(p), Vinyl("FFFFFF", gloss: .75))
            .Paint(p => p.Y - Peaks(p) + .42, Vinyl("1B6D9A", "2F90BE", .75))
            .Add(Cylinder(.92, .2, .05).At(0, 3.42), Silver)
            .Add(Cone(1.04, .86, 1.15, .2).At(0, 4.05), Vinyl("FFF1DA", "FFFFFF", .7))
            .Add(Tube(.14, (-.62, 4.5, 0), (-.55, 5.15, 0), (0, 5.38, 0), (.55, 5.15, 0), (.62, 4.5, 0)),
                Vinyl("FF7A45", "FFA05E"));
    }
}
