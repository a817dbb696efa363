/*
 * Builds small decorative models, each from solids and flat figures chained onto a new Model. The
 * order of a chain matters: Paint and Fine follow the Add of the part they concern, and a closing
 * Turn tilts the finished figure. Both lanterns pass their body to Hang, which adds the fittings
 * they share.
 */
using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>What drifts past at the seaside, in winter, in the sweet shop, the garden, the night market and the autumn woods.</summary>
static class Ambience
{
    // Shade makes anything white look dirty before a pale wall, so its only shade is this blue.
    static readonly Finish Snow = Vinyl("C4E6FF", "FFFFFF", .5) with { Glows = true };

    public static Model Gull()
    {
        // The bend depends on the distance from the body: none at x = 0, the full .55 near 1.65
        // and about .06 at 3.2. Min holds it there, as the sine would soon turn negative and bend
        // the tip the other way.
        var wing = Extrude(Figure.Leaf(3.1, 1.0), .24, .1).TurnZ(-90)
            .Warp(p => new(p.X, p.Y - .55f * MathF.Sin(MathF.Min(MathF.Abs(p.X), 3.2f) * .95f), p.Z), .8);
        // Paint colors where its function is below zero, so 2.35 - |x| darkens only the wing tips
        // beyond 2.35.
        return new Model()
            .Add(Melt(.25, Ellipsoid(.85, .75, 1.2), Ball(.66).At(0, .3, .95)), Vinyl("EEF6FF", "FFFFFF", .6))
            .Add(wing.At(.2, .15).MirrorX(), Vinyl("E6F1FF", "FFFFFF", .6))
            .Paint(p => 2.35 - Abs(p.X), Vinyl("4A5478", "6C7AA6", .6))
            .Add(Cone(.2, .05, .6, .03).TurnX(90).At(0, .18, 1.75), Vinyl("FF8A1E", "FFB53A", .8)).Fine()
            .Eyes(.32, .5, 1.42, .12)
            .Turn(18);
    }

    /// <summary>White, with just enough blue in its lower arms to stand out from a pale wall.</summary>
    public static Model SnowCrystal()
    {
        // A single arm, from the origin up to .88, with a twig that MirrorX doubles. LikeHours(6)
        // repeats it round the origin, so it has to start there for the arms to meet under the
        // middle disc.
        var arm = Figure.Line(.3, (0, 0), (0, .88)).Join(Figure.Line(.2, (0, .46), (.28, .72)).MirrorX(), .04);
        return new Model().Add(Extrude(arm.LikeHours(6).Join(Figure.Circle(.26), .1), .16, .06), Snow).Turn(-10);
    }

    /// <summary>
    /// The product of three sines stays between -1 and 1, so the dents are at most .02 deep, 4% of
    /// the radius.
    /// </summary>
    public static Model SnowBall() => new Model()
        .Add(Ball(.5).Carve(p => .02 * Sin(p.X * 11) * Sin(p.Y * 12) * Sin(p.Z * 10), .9), Snow);

    /// <summary>Wrapped, with a twist at both ends.</summary>
    public static Model WrappedSweet(string low, string high) => new Model()
        .Add(Ball(.86), Vinyl(low, high, .95)).Paint(p => Sin(p.X * 4 + p.Y * 5), Vinyl("FFF4E4", "FFFFFF", .95))
        .Add(Cone(.72, .14, .85, .08).Stretch(1, 1, .6).Carve(p => .05 * Cos(p.X * 11), .8).TurnZ(90).At(1.18, 0).MirrorX(),
            Vinyl(low, high, .8)).Fine(.045)
        .Turn(-10);

    public static Model GummyHeart() => new Model().Add(Extrude(Figure.Heart(.95), .8, .38), Glass("F0308A", "FF9ACB")).Turn(-14);

    public static Model Butterfly(string low, string high)
    {
        var upper = Figure.Ellipse(.86, .62).Turn(38).At(.88, .58);
        var lower = Figure.Ellipse(.58, .46).Turn(-32).At(.68, -.45);
        // Used twice: extruded as the wings, and shrunk by .17 as the inner field, which leaves a
        // rim in the low and high colors. A change of outline moves both.
        var wings = upper.Join(lower, .12).MirrorX();
        // The warp shifts z alone, by .32 for each unit from the body, so paint laid out in x and
        // y still fits the folded wings. The spots come after the inner field because they lie on
        // top of it.
        return new Model()
            .Add(Extrude(wings, .2, .08).Warp(p => new(p.X, p.Y, p.Z - .32f * MathF.Abs(p.X)), .8), Vinyl(low, high, .8))
            .Paint(wings.Grow(-.17), 0, 0, Vinyl(high, high, .8))
            .Paint(Figure.Circle(.17).At(1.05, .72).Join(Figure.Circle(.12).At(.78, -.5)).MirrorX(), 0, 0,
                Vinyl("FFF6E3", gloss: .8)).Fine(.04)
            .Add(Capsule((0, -.62, .1), (0, .55, .1), .13, .16), Vinyl("3E2A4E", "6A4E80"))
            .Add(Tube(.035, (.05, .6, .1), (.16, .95, .12), (.36, 1.12, .12)).MirrorX()
                .Join(Ball(.07).At(.36, 1.12, .12).MirrorX()), Vinyl("3E2A4E")).Fine(.025)
            .Turn(-24);
    }

    /// <summary>Five points and a stalk, a little curled.</summary>
    public static Model MapleLeaf(string low, string high)
    {
        // The right half only. It begins and ends at x = 0, so that the mirrored half joins it
        // without a gap.
        var side = Figure.Polygon((0, .95), (.17, .58), (.34, .64), (.32, .36), (.88, .50), (.74, .22), (.92, .06), (.46, -.14),
            (.52, -.34), (0, -.3));
        var leaf = side.Join(Figure.Circle(.3)).Grow(.05).MirrorX();
        // A middle vein and one side vein, which MirrorX doubles. They are flat figures and still
        // match the curled leaf, whose warp changes only z.
        var veins = Figure.Line(.075, (0, -.25), (0, .72)).Join(Figure.Line(.075, (0, -.12), (.6, .3)).MirrorX());
        return new Model()
            .Add(Extrude(leaf.Join(Figure.Line(.09, (0, 0), (.06, -.7)), .04), .17, .07)
                .Warp(p => new(p.X, p.Y, p.Z + .22f * p.X * p.X), .8), Vinyl(low, high, .35))
            .Paint(veins, 0, 0, Vinyl(high, "FFF0C0", .35))
            .Turn(-14);
    }

    /// <summary>Paper, with a light inside.</summary>
    public static Model RoundLantern(string low, string high) => Hang(new Model()
        .Add(Ellipsoid(1.2, 1.02, 1.2).Carve(p => .035 * Cos(10 * Heading(p)), .9),
            Vinyl(low, high, .35) with { Glows = true }), 1.0);

    /// <summary>
    /// Ridges depend on y alone and so run round the body, one every 2π / 11 = .57, about four in
    /// its height of 2.3. The 1.15 for Hang is half that height and has to change with it.
    /// </summary>
    public static Model LongLantern(string low, string high) => Hang(new Model()
        .Add(Cylinder(.82, 2.3, .42).Carve(p => .035 * Cos(p.Y * 11), .9), Vinyl(low, high, .35) with { Glows = true }), 1.15);

    /// <summary>
    /// Everything is placed from top, the distance from the middle to either end of the body. For
    /// 1.15 the caps sit at 1.15 and -1.15, the cord ends at 2.05, and the bead and tassel hang at
    /// -1.41 and -1.83. Caps are .28 high and centered on the ends, so half of each sinks in and
    /// hides the joint.
    /// </summary>
    static Model Hang(Model lantern, double top) => lantern
        .Add(Cylinder(.5, .28, .08).At(0, top).Join(Cylinder(.5, .28, .08).At(0, -top)), Gold)
        .Add(Tube(.05, (0, top, 0), (0, top + .5, 0), (0, top + .9, 0)), Vinyl("5A3326")).Fine(.035)
        .Add(Group(Ball(.15).At(0, -top - .26),
            Cone(.2, .07, .62, .03).Carve(p => .02 * Cos(8 * Heading(p)), .85).At(0, -top - .68)), Vinyl("F0404E", "FF8A7A"))
            .Fine(.035);
}
