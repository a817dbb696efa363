/*
 * Models fruit and vegetables from rounded profiles, tubes and balls, with small functions for
 * patterns, grooves and thickness. A body often goes into a local first because later steps
 * measure it: Pin and Front find places on its surface, Distance tells how deep a point lies under
 * it. In the patterns negative values take the colour, and wide layers are painted before the
 * narrower ones that lie on them. Add works on the model it is called on, which the loop of the
 * grapes and the dropped results in the bananas rely on.
 */
using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>From the orchard and the vegetable bed.</summary>
static class Fruit
{
    /// <summary>Red, and somebody lives in it.</summary>
    public static Model Apple()
    {
        // The profile starts and ends on the axis, but higher and lower than its neighbours, which
        // makes the dents at foot and stalk. Five lobes are carved .035 deep at the foot and fade
        // out to nothing at 2.4; Max stops them from coming back reversed above that.
        var body = TurnedSmooth(.06, (0, .30), (.42, .06), (1.02, .32), (1.47, 1.35), (1.32, 2.2), (.70, 2.55), (0, 2.14))
            .Carve(p => .035 * Cos(5 * Heading(p)) * Max(0, 1 - p.Y / 2.4), .9);
        // Front gives the place on the skin for the dark hole. The worm begins at Z 1.0 inside the
        // apple and comes out through that hole, and its two eyes sit by the last point of the
        // tube: move one and the others must follow.
        return new Model()
            .Add(body, Vinyl("D4173A", "FF5147", .85))
            .Add(Tube(.09, .13, (0, 2.0, 0), (.04, 2.6, 0), (.24, 3.15, 0)), Soft("7A4A2B", "9A6238"))
            .Add(Leaf(1.25, .62, .12, .15).TurnY(10).TurnZ(-62).At(.12, 2.68, .05), Vinyl("4DB02E", "96E350", .6))
            .Add(Ellipsoid(.3, .3, .1).At(body.Front(.62, 1.35)), Soft("7C1226")).Fine()
            .Add(Tube(.2, (.5, 1.3, 1.0), (.70, 1.32, 1.3), (.98, 1.60, 1.38)).Carve(p => .015 * Cos(p.X * 34), .9),
                Vinyl("8ED63B", "C4F26A", .6)).Fine()
            .Eye(.92, 1.70, 1.54, .06).Eye(1.08, 1.64, 1.51, .06).Resize(.94);
    }

    /// <summary>Three on one stalk.</summary>
    public static Model Bananas()
    {
        // Runs from about .34 at the stalk over .56 in the middle to .28 at the tip. Clamp keeps
        // the sine from going negative, as Pow gives NaN for a negative number with a broken
        // exponent.
        static double Thick(double t) => .20 + .36 * Pow(Sin(PI * Clamp(t * .92 + .06, 0, 1)), .55);
        // The tip is both the last point of the tube and the middle of the dark end, so the two
        // cannot drift apart. The green begins at 3.3 and is full at 4.4.
        static Model One(Model bunch, (double X, double Y, double Z) tip, params (double X, double Y, double Z)[] bow) => bunch
            .Add(Tube(Thick, [.. bow, tip]), Vinyl("FFB90F", "FFE752", .6).Blush("9FC93B", p => (p.Y - 3.3) / 1.1))
            .Paint(p => Vector3.Distance(p, tip.ToVector()) - .30, Soft("6B4A22"));
        // Each is a part of its own, so that the creases between them stay sharp.
        var bunch = One(new Model(), (-.58, .42, .1), (.42, 4.35, 0), (1.0, 3.35, -.1), (1.08, 2.1, -.1), (.55, .95, 0));
        // The result can be dropped, because One adds to the bunch it is given and returns that
        // same chain.
        One(bunch, (-1.15, 1.02, .45), (.30, 4.35, .1), (.42, 3.45, .45), (.28, 2.45, .5), (-.25, 1.5, .5));
        One(bunch, (-1.45, 2.1, .25), (.18, 4.35, 0), (-.10, 3.6, .2), (-.42, 2.95, .3), (-.9, 2.35, .3));
        // The bananas all start near height 4.35, within .24 of each other in X, and this stalk
        // covers their ends.
        return bunch.Add(Cone(.38, .27, .6, .10).TurnZ(-8).At(.33, 4.5), Soft("8A6A2B", "B08C3E")).Resize(.94);
    }

    /// <summary>Green with a rosy cheek.</summary>
    public static Model Pear()
    {
        // The middle of the blush, left and in front. Its strength is .75 here and falls to
        // nothing about 1.2 away.
        var cheek = new Vector3(-.9f, 1.4f, .9f);
        return new Model()
            .Add(TurnedSmooth(.06, (0, .22), (.45, .04), (1.1, .34), (1.4, 1.25), (1.12, 2.3), (.68, 3.1), (.52, 3.65),
                (.3, 3.98), (0, 3.9)).TurnZ(-4).At(-.05, 0),
                Vinyl("8CCB28", "CDEB56", .7).Blush("FF9A3C", p => .75 - Vector3.Distance(p, cheek) * .62))
            .Add(Tube(.08, .13, (.2, 3.85, 0), (.24, 4.25, 0), (.45, 4.65, 0)), Soft("7A4A2B", "9A6238"))
            .Add(Leaf(1.1, .6, .12, .15).TurnY(-10).TurnZ(58).At(.22, 4.2, .05), Vinyl("2E9E4A", "67CC4E", .6));
    }

    /// <summary>On holiday, as one can see by the glasses.</summary>
    public static Model Pineapple()
    {
        // Near zero on two sets of slanting lines that cross; the paint takes what is under .17.
        static double Lattice(Vector3 p)
        {
            // Four whole turns of the sine to one turn around the fruit let the lines meet again
            // at the back.
            double a = Heading(p) * 4, y = (p.Y - 1.68) * 2.0;
            return Min(Abs(Sin(a + y)), Abs(Sin(a - y)));
        }
        // Leans a blade out from the axis before Around copies it in a ring. The lower rings get
        // the larger tilt, 46 and 24 against 6, so that the crown opens outwards.
        Solid Blade(double length, double width, double tilt) => Leaf(length, width, .16, .55).TurnX(tilt);
        var lens = Figure.Rectangle(.92, .64, .26);
        // The square in the warp fits the flat glasses to the round fruit: at X .9 it comes to
        // .34, just as much as the surface there lies behind its foremost point, 1.02 against
        // 1.36.
        return new Model()
            .Add(Ellipsoid(1.36, 1.72, 1.36).At(0, 1.68), Vinyl("F48E10", "FFD23F", .6))
                .Paint(p => Lattice(p) - .17, Vinyl("CF6A12", gloss: .5))
            .Add(Group(Blade(1.35, .62, 46).Around(7).At(0, 3.15), Blade(1.7, .66, 24).Around(6, 25).At(0, 3.25)),
                Vinyl("2A9443", "5CC84B", .5))
            .Add(Blade(2.0, .6, 6).Around(3, 10).At(0, 3.3), Vinyl("3DB04A", "8ADB5A", .5))
            .Add(Extrude(lens.At(.53, 0).MirrorX().Join(Figure.Rectangle(.5, .16, .05).At(0, .14)), .2, .08)
                .Warp(p => new(p.X, p.Y, p.Z + .42f * p.X * p.X), .7).At(0, 2.05, 1.42), Vinyl("33265A", "5B4790", 1));
    }

    /// <summary>A whole melon with one slice taken.</summary>
    public static Model Melon()
    {
        // Shared by the rind and the wedge, so that the tip of the cut meets the axis of the
        // melon.
        const double Middle = 1.28;
        var rind = Ellipsoid(1.54, 1.28, 1.42).At(0, Middle);
        // The missing slice faces the player, a little to the right.
        var slice = Extrude(Figure.Polygon((0, 0), (2.4, -1.75), (2.4, 1.75)), 6).TurnX(90).TurnY(-58).At(0, Middle);
        // Abs makes each half wave a stripe, nine around the melon. That is also why 4.5 closes
        // without a seam: after half a wave more the absolute sine is the same.
        static double Stripe(Vector3 p) => Abs(Sin(Heading(p) * 4.5 + .22 * Sin(p.Y * 6))) - .42;
        // Depth below the skin of the uncut melon. On the faces of the cut it grows inwards, so
        // the same paints that colour the outside also draw the layers of the rind there.
        double Under(Vector3 p) => -rind.Distance(p);
        // White reaches .26 deep and green then takes the outer .13 of it. Max keeps the dark
        // stripes to where both hold, in the green and on a stripe; without it they would run
        // through the flesh.
        return new Model()
            .Add(rind.Cut(slice, .05), Vinyl("FF3148", "FF6B66", .7))
            .Paint(p => Under(p) - .26, Vinyl("F4FBD8", gloss: .5))
            .Paint(p => Under(p) - .13, Vinyl("58B83C", "A6EC62", .85))
            .Paint(p => Max(Under(p) - .13, Stripe(p)), Vinyl("176F35", "2F9E4B", .85))
            .Add(Tube(.1, .14, (0, 2.45, 0), (.05, 2.85, 0), (.45, 3.0, 0), (.62, 2.75, .1)), Soft("6A8A3A", "8FAF4E"))
            .Add(Leaf(1.1, .8, .13, .2).TurnY(20).TurnZ(58).At(0, 2.6, .1), Vinyl("3DA93A", "8FDD4A", .6));
    }

    /// <summary>A pair on one fork.</summary>
    public static Model Cherries()
    {
        // The small ball reaches .14 below the top and leaves a dimple for the stalk, whatever the
        // radius.
        static Solid One(double r) => Ball(r).Cut(Ball(.3).At(0, r + .16), .3);
        return new Model()
            .Add(One(.92).At(-.66, .92, .1), Vinyl("B80F35", "F03A4E", .95))
            .Add(One(.86).At(.72, 1.1, -.1), Vinyl("C21238", "FF4F5C", .95))
            .Add(Tube(.075, .11, (-.66, 1.6, .1), (-.5, 2.7, .05), (.1, 3.7, 0))
                .Join(Tube(.075, .11, (.72, 1.7, -.1), (.6, 2.8, -.05), (.12, 3.7, 0)), .06), Vinyl("4E9A2E", "7CC544", .4))
            .Add(Ellipsoid(.26, .16, .2).At(.1, 3.78), Soft("8A5A34"))
            .Add(Leaf(1.5, .8, .13, .2).TurnY(8).TurnZ(-68).At(.1, 3.7, .05), Vinyl("3DA93A", "8FDD4A", .6));
    }

    /// <summary>A hanging triangle of balls.</summary>
    public static Model Grapes()
    {
        var model = new Model();
        // Grapes in each row from the bottom up. The next array gives the distance of each row
        // from the axis and needs as many entries.
        int[] rows = [1, 3, 5, 6, 5];
        double[] reach = [0, .50, .84, .94, .60];
        // Each grape is a part of its own, so that the creases between them stay sharp.
        for (var row = 0; row < rows.Length; row++)
            for (var i = 0; i < rows[row]; i++)
            {
                // Spreads a row evenly around the axis, every second one turned by half a step.
                // The lowest has a reach of 0, so its angle does not matter.
                var (s, c) = SinCos((i + row * .5) * Tau / rows[row]);
                // The first height equals the radius, so the lowest grape just touches 0. Rows are
                // .70 apart, less than the 1.14 of a grape, so they press into each other.
                model.Add(Ball(.57).At(reach[row] * s, .57 + row * .70, reach[row] * c),
                    Vinyl(row < 2 ? "8B4BE6" : "9A5CF0", row < 2 ? "B184FA" : "CFA6FF", .85)).Fine(.045);
            }
        return model
            .Add(Tube(.13, .17, (0, 3.5, 0), (0, 4.3, 0), (.3, 4.75, 0)), Soft("8A5A34", "A87646"))
            .Add(Leaf(1.4, 1.2, .14, .3).TurnX(35).TurnZ(-75).Join(Leaf(1.25, 1.0, .14, .3).TurnX(35).TurnZ(70), .1)
                .At(0, 4.05, .25), Vinyl("45A62E", "8FE04C", .5));
    }

    /// <summary>Sour, and showing it.</summary>
    public static Model Lemon()
    {
        const double Middle = 1.32;
        // Drawn evenly about 0, from -1.95 to 1.95, so that it turns and shrinks around its own
        // middle; only then is it lifted.
        var body = TurnedSmooth(.08, (0, -1.95), (.28, -1.85), (.5, -1.55), (1.2, -.9), (1.42, .05), (1.15, .95), (.5, 1.55),
            (.28, 1.85), (0, 1.95)).TurnZ(-68).Scale(.86).At(0, Middle);
        // Two strokes that run from the outside to one point near the nose. The side is 1 or -1
        // and mirrors them, which gives an eye shut tight on either hand.
        Solid Squeezed(int side) => Group(Capsule((.66 * side, .22, 0), (.28 * side, .04, 0), .065),
            Capsule((.66 * side, -.14, 0), (.28 * side, .04, 0), .065));
        return new Model()
            .Add(body, Vinyl("FFC00A", "FFF25A", .8))
            .Add(Leaf(1.3, .72, .13, .2).TurnY(-15).TurnZ(-20).At(.75, 2.1, .1)
                .Join(Leaf(1.05, .6, .13, .2).TurnZ(48).At(.72, 2.1, 0)), Vinyl("2FA03A", "96E350", .6))
            .Add(Group(Squeezed(1), Squeezed(-1)).At(-.1, Middle + .1, 1.17), Ink).Fine()
            .Add(Ellipsoid(.17, .14, .09).At(-.1, Middle - .38, 1.12), Vinyl("C2321F", gloss: .7)).Fine();
    }

    /// <summary>A heart drop with a star of leaves.</summary>
    public static Model Strawberry()
    {
        var body = TurnedSmooth(.06, (0, 0), (.36, .22), (.92, 1.25), (1.38, 2.45), (1.16, 3.3), (.52, 3.55), (0, 3.48));
        int[] rows = [5, 8, 10, 11, 10];
        var seeds = rows.Select((count, row) =>
        {
            var y = .66 + row * .58;
            // One seed is pinned at the front and copied around, which fits because the body is
            // round. Odd rows turn by half a step: 8 seeds stand 45 degrees apart and shift by
            // 22.5. With 180.0 the division keeps its fraction.
            return body.Pin(Ellipsoid(.085, .14, .06), 0, y).Around(count, row % 2 * 180.0 / count);
        });
        return new Model()
            .Add(body, Vinyl("D81038", "FF5654", .85))
            .Add(Group(seeds), Vinyl("FFD95A", "FFE98A")).Fine()
            .Add(Leaf(1.3, .72, .14, -.35).TurnX(86).Around(6, 12).At(0, 3.49), Vinyl("3AA536", "7EDD4E", .5))
            .Add(Tube(.12, .14, (0, 3.45, 0), (.05, 3.85, 0), (.25, 4.2, 0)), Vinyl("4CB53E", "74D24E", .4));
    }

    /// <summary>Half of one; the stone is its belly.</summary>
    public static Model Avocado()
    {
        // Distance to two circles, the belly of 1.50 and the head of .58, blended so widely that
        // the neck between them fills out. It is negative inside, which Grow and the paint below
        // count on.
        var pear = new Figure(p => Blend.Near((p - new Vector2(0, 1.55f)).Length() - 1.50f,
            (p - new Vector2(0, 3.35f)).Length() - .58f, 1.9f));
        // The flesh is the outline drawn in by .20 and stands .10 out of the skin in front. The
        // paint takes all within .50 of the outline, which leaves a greener rim .30 wide.
        return new Model()
            .Add(Extrude(pear, 1.7, .75), Vinyl("245C2E", "3A7A3A", .6))
            .Add(Extrude(pear.Grow(-.20), .5, .14).At(0, 0, .70), Vinyl("E3EC78", "F4F7A8", .55))
            .Paint(p => -.50 - pear.Distance(new(p.X, p.Y)), Vinyl("A9D247", "C2E45E", .55))
            .Add(Ball(.74).At(0, 1.5, .78), Vinyl("8A4820", "B56A35", .85))
            .Turn(12);
    }

    /// <summary>Leaning, with a plume.</summary>
    public static Model Carrot()
    {
        // Only the crests of the cosine above .72 cut in, at most .045 deep, so the grooves are
        // narrow rings about 1.2 apart. The inner sine makes them wander up and down.
        var body = TurnedSmooth(.08, (.05, 0), (.35, .35), (.72, 1.4), (.98, 2.6), (1.0, 3.15), (.6, 3.5), (0, 3.42))
            .Carve(p => .05 * Max(0, Cos(p.Y * 5.2 + 1.4 * Sin(Heading(p) * 2)) - .72) * 3.2, .85);
        // Body and leaves lean by the same -10; change both or the plume no longer follows the
        // root.
        return new Model()
            .Add(body.TurnZ(-10).At(-.32, .02), Vinyl("F36A12", "FF9A35", .6))
            .Add(Group(Leaf(1.9, .62, .2, .5).TurnX(22).Around(5, 10), Leaf(2.15, .5, .2, .2).TurnX(4).Around(3, 40)).TurnZ(-10)
                .At(.27, 3.32), Vinyl("2C9B3F", "7FDB52", .5)).Resize(.94);
    }

    /// <summary>Upright between its husks.</summary>
    public static Model Corn()
    {
        // Zero in the grooves and 1 in the middle of a grain, with 12 columns around the cob and
        // rows about .58 high.
        static double Grain(Vector3 p) => Abs(Sin(Heading(p) * 6)) * Abs(Sin(p.Y * 5.4));
        var cob = TurnedSmooth(.08, (.5, .3), (.92, .8), (.98, 2.2), (.80, 3.6), (.4, 4.5), (0, 4.75));
        // The warp grows with the square of the height and bends the tip most. Wrap then lays the
        // husk around the cob, whose widest radius is .98.
        var husk = Extrude(Figure.Leaf(3.5, 2.0), .16, .07).Warp(p => new(p.X, p.Y, p.Z - .05f * p.Y * p.Y), .85).Wrap(1.0)
            .At(0, .05);
        // The carving runs from .05 in the grooves to -.04 on the grains, so these swell a little
        // beyond the plain cob. Husks at 62, -62 and 180 degrees leave the front open.
        return new Model()
            .Add(cob.Carve(p => -.09 * Pow(Grain(p), .6) + .05, .65), Vinyl("FFAE0F", "FFE65A", .85))
            .Add(husk.TurnY(62).Join(husk.TurnY(-62)).Join(husk.TurnY(180)), Vinyl("3F9A36", "B5E86A", .5))
            .Add(Ellipsoid(.74, .42, .74).At(0, .4), Vinyl("3F9636", "6CC04A", .5)).Resize(.96);
    }

    /// <summary>A bent drop, lying as it likes.</summary>
    public static Model Aubergine()
    {
        // About .88 at the lower end, 1.14 at its thickest, .65 under the cap. The sine stays
        // positive for t from 0 to 1, as the broken exponent needs.
        static double Thick(double t) => .46 + .68 * Pow(Sin(PI * (.74 - t * .60)), 1.5);
        var body = Tube(Thick, (-.42, 1.12, 0), (-.1, 1.75, 0), (.42, 2.35, 0), (1.0, 2.85, 0));
        // The cap covers the upper end, with five points down the flanks.
        static double UnderCap(Vector3 p)
        {
            // Turns X and Y into the direction of the upper end: along is measured from the last
            // point of the tube outwards, across at right angles to it.
            double along = (p.X - 1.0) * .76 + (p.Y - 2.85) * .65, across = (p.X - 1.0) * .65 - (p.Y - 2.85) * .76;
            // Negative means covered. The edge lies .46 down the body at the five points and .22
            // beyond the end between them.
            return -.12 - .34 * Cos(5 * Atan2(across, p.Z)) - along;
        }
        // The cap is the body grown by .10, so it lies on the skin everywhere. The factor .6 does
        // not move its edge, because the edge is where the function is zero.
        return new Model()
            .Add(body, Vinyl("5A1F9E", "A95FEA", .95))
            .Add(body.Grow(.10).Keep(From(p => UnderCap(p) * .6), .08), Vinyl("2A8A38", "74D850", .6)).Fine(.045)
            .Add(Tube(.19, .25, (1.2, 3.05, 0), (1.55, 3.45, 0), (1.5, 4.0, 0)), Vinyl("2F8F3A", "7FDB52", .6))
            .Resize(.95);
    }

    /// <summary>The kind that houses are made of.</summary>
    public static Model Mushroom()
    {
        // Cut off just below its middle to be flat underneath. The dots are pinned to this solid
        // and carry only X, Y and size.
        var cap = Ellipsoid(1.46, 1.62, 1.42).At(0, 2.0).Keep(Above(1.9), .3);
        (double X, double Y, double Size)[] dots =
        [
            (-.75, 2.55, .3), (.15, 2.85, .36), (.92, 2.5, .26), (-.25, 2.2, .2), (.55, 2.18, .17), (-.35, 3.3, .22),
            (-1.18, 2.2, .18),
        ];
        return new Model()
            .Add(TurnedSmooth(.1, (.7, 0), (.92, .2), (.78, 1.0), (.62, 1.9), (.6, 2.2)), Soft("F2DFC0", "FFF6E3"))
            .Add(cap, Vinyl("DE1F35", "FF5A4E", .85))
            .Add(Cylinder(1.28, .16, .07).At(0, 1.92), Soft("F6E2C2"))
            .Add(Group(dots.Select(d => cap.Pin(Ellipsoid(d.Size, d.Size, .09), d.X, d.Y))),
                Vinyl("FFF8EA", gloss: .6)).Fine()
            .Add(Extrude(Figure.Rectangle(.62, .9, .3), .2, .06).At(0, .5, .82), Vinyl("A9652F", "C98347", .4))
            .Add(Ball(.06).At(.18, .5, .95), Gold).Fine();
    }

    /// <summary>A slice for a hot day.</summary>
    public static Model MelonSlice()
    {
        // The tip stands at 4.15 and the rind lies 4.1 from it, so the slice ends .05 above 0.
        const double Radius = 4.1, Top = 4.15;
        // Distance from the tip, seen from the front, so that the layers of the rind become arcs
        // around it.
        double Away(Vector3 p) => Sqrt(p.X * p.X + (p.Y - Top) * (p.Y - Top));
        // The circle is .12 too small, and growing by .12 brings the rind back to the full radius
        // while it rounds the corners. The triangle reaches down to 5.46, past the circle, so that
        // the arc and not its straight side forms the lower edge.
        var slice = Figure.Polygon((0, 0), (2.45, -5.46), (-2.45, -5.46)).Keep(Figure.Circle(Radius - .12)).Grow(.12).At(0, Top);
        Solid Seed(double x, double y, double lean) => Ellipsoid(.10, .17, .09).TurnZ(lean).At(x, y, .62);
        // White starts 3.36 from the tip, light green at 3.60 and dark green at 3.97, each over
        // the one before. The seeds sit at the front face, and MirrorZ gives the back the same
        // ones.
        return new Model()
            .Add(Extrude(slice, 1.25, .16), Vinyl("FF3550", "FF716B", .65))
            .Paint(p => Radius - .74 - Away(p), Vinyl("F4FBD8", gloss: .5))
            .Paint(p => Radius - .50 - Away(p), Vinyl("2FA24B"))
            .Paint(p => Radius - .13 - Away(p), Vinyl("1F7F3D"))
            .Add(Group(Seed(-.35, 2.35, -10), Seed(.32, 2.15, 10), Seed(-.75, 1.35, -14), Seed(.02, 1.35, 0),
                Seed(.78, 1.30, 14), Seed(0, 3.05, 0)).MirrorZ(), Vinyl("34202C", gloss: .8))
            .Turn(-14).Resize(.87);
    }
}
