/*
 * Builds potted plants from solids and finishes, each method returning a new Model. Stems begin
 * below the top of their soil or vase, so no gap shows where they enter. Petals and leaves are
 * shaped and repeated around the origin first and moved to the plant afterwards, an order that has
 * to be kept or the copies circle the wrong point. The methods share only the Clay finish, which
 * is read and never changed.
 */
using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>Green things in pots.</summary>
static class Plants
{
    static readonly Finish Clay = Soft("CF5F2C", "F39258");

    /// <summary>Waves, and blooms for the occasion.</summary>
    public static Model Cactus()
    {
        var trunk = Capsule((0, 1.6, 0), (0, 4.0, 0), .80);
        (double X, double Y)[] spines = [(-.35, 2.4), (.3, 2.9), (-.2, 3.4), (.35, 3.9), (.05, 2.1), (-.4, 4.2), (.15, 4.4)];
        // Both arms begin at .6 from the axis, inside the trunk, so the joins close. Front
        // supplies the depth of a spine: at (.3, 2.9) it is about .74, and the spine runs from
        // there to (.33, 2.92, .84), outward and slightly up.
        return new Model()
            .Add(Cone(.92, 1.22, 1.35, .10).At(0, .68), Clay)
            .Add(Cylinder(1.36, .46, .14).At(0, 1.42), Soft("EE8449", "FBA26A"))
            .Add(Cylinder(1.15, .1).At(0, 1.64), Soft("6B4430"))
            .Add(Capsule((0, 1.6, 0), (0, 4.0, 0), .78).Carve(p => .055 * Cos(10 * Heading(p)), .85)
                .Join(Tube(.30, (.6, 2.5, 0), (1.2, 2.65, 0), (1.24, 3.55, 0)), .12)
                .Join(Tube(.27, (-.6, 2.95, 0), (-1.14, 3.1, 0), (-1.2, 3.8, 0)), .12), Vinyl("22935A", "6FDB88", .5))
            .Add(Group(spines.Select(s => trunk.Front(s.X, s.Y))
                .Select(q => Capsule((q.X, q.Y, q.Z), (q.X * 1.1, q.Y + .02, q.Z + .1), .045, .02))), Soft("FFF6D8")).Fine()
            .Add(Ellipsoid(.19, .32, .10).At(0, .28).TurnX(52).Around(6).At(.12, 4.66, .1), Vinyl("F23F88", "FF86B6", .6))
            .Add(Ball(.16).At(.12, 4.80, .1), Vinyl("FFD23B"));
    }

    /// <summary>One bloom in a slim vase.</summary>
    public static Model Tulip() => new Model()
        .Add(TurnedSmooth(.1, (.55, 0), (.95, .25), (1.05, .9), (.62, 1.75), (.45, 2.2), (.62, 2.6)),
            Vinyl("DCE9F5", "FFFFFF", .85))
        .Paint(p => Abs(p.Y - .95 - .1 * Sin(6 * Heading(p))) - .12, Vinyl("3E97F0", gloss: .85))
        .Add(Capsule((0, 2.2, 0), (.08, 3.6, 0), .11), Vinyl("3E9F3A", "6CC94A", .5))
        .Add(Leaf(1.75, .62, .14, .3).TurnZ(-30).Join(Leaf(1.5, .56, .14, .3).TurnZ(34).TurnY(20)).At(0, 2.35, .05),
            Vinyl("3BA53E", "84DA52", .5))
        .Add(Ellipsoid(.72, .95, .72).At(.08, 4.3), Vinyl("A8126E", "D8388F", .8))
        .Add(Extrude(Figure.Leaf(2.0, 1.35), .2, .09)
            .Warp(p => new(p.X, p.Y, p.Z - .10f + .2f * (p.Y - .9f) * (p.Y - .9f)), .85).Wrap(.82).Around(3).At(.08, 3.32),
            Vinyl("C41E86", "FF7AC4", .85))
        .Add(Extrude(Figure.Leaf(1.9, 1.2), .2, .09).Warp(p => new(p.X, p.Y, p.Z - .02f + .2f * (p.Y - .9f) * (p.Y - .9f)), .85)
            .Wrap(.72).Around(3, 60).At(.08, 3.42), Vinyl("B01778", "F25CB2", .85));

    /// <summary>Older than the shop.</summary>
    public static Model Bonsai()
    {
        Finish cloud = Soft("2E9E48", "A4E85C");
        // Melts four puffs into one cloud. Scale comes before At, so size stretches the puffs and
        // their offsets but not the cloud's position: at 1.2 the left puff sits .50 from the
        // centre instead of .42.
        Solid Cloud(double x, double y, double z, double size) =>
            Melt(.22, Ellipsoid(.78, .42, .66), Ellipsoid(.5, .42, .5).At(-.42, .14), Ellipsoid(.46, .4, .46).At(.4, .12, .1),
                Ellipsoid(.42, .4, .42).At(0, .3)).Scale(size).At(x, y, z);
        // Each branch starts within the trunk and ends inside its cloud, as does the trunk's tip
        // at 3.7, since the top cloud reaches down to about 3.5. Moving a cloud means moving the
        // wood below it too.
        return new Model()
            .Add(Box(2.7, .8, 1.8, .2).At(0, .56), Vinyl("E8503A", "FF8A66", .85))
            .Add(Box(2.95, .24, 2.05, .1).At(0, .98), Vinyl("FF7457", "FFA382", .85))
            .Add(Box(.5, .3, 1.4, .08).At(.85, .15).MirrorX(), Vinyl("C93C2C"))
            .Add(Ellipsoid(1.25, .25, .85).At(0, 1.05), Soft("5E9A3A", "7FBF4A"))
            .Add(Tube(.42, .2, (-.45, 1.0, 0), (.1, 1.7, .1), (-.35, 2.4, 0), (.2, 3.1, -.05), (.25, 3.7, 0))
                .Join(Tube(.18, .12, (-.2, 2.1, 0), (-.7, 2.4, .1), (-.95, 2.75, .1)), .12)
                .Join(Tube(.18, .12, (-.05, 2.6, 0), (.6, 2.75, .1), (.95, 3.0, .1)), .12), Soft("8F5632", "C88450"))
            .Add(Cloud(-.80, 2.95, .12, .92), cloud).Add(Cloud(.80, 3.18, .15, .88), cloud).Add(Cloud(.08, 4.0, 0, 1.2), cloud);
    }

    /// <summary>Turns its face to the customer.</summary>
    public static Model Sunflower()
    {
        const double Middle = 3.55;
        // Twelve petals stand 30 degrees apart, so the ring started at 15 fills the gaps of the
        // one started at 0. They are spread around the origin before being lifted to the flower's
        // middle.
        Solid Petals(double length, double start, double z) =>
            Ellipsoid(.30, length, .13).At(0, 1.0).LikeHours(12, start).At(0, Middle, z);
        // The back petals go in at -.06 and the front ones at .08. Their inner ends, .45 and .50
        // from the centre, are hidden by the head of radius .82. The Paint on the head is negative
        // beyond .62, so it darkens the outer ring and leaves the face lighter.
        return new Model()
            .Add(Cone(.72, 1.0, 1.15, .10).At(0, .58), Vinyl("E8503A", "FF7E5E"))
            .Add(Cylinder(1.1, .36, .12).At(0, 1.18), Vinyl("FF7457", "FF9A7C"))
            .Add(Capsule((0, 1.2, -.15), (0, 3.2, -.1), .14), Vinyl("3E9F3A", "6CC94A", .5))
            .Add(Leaf(1.2, .7, .14, .3).TurnZ(-62).MirrorX().At(0, 1.75, -.05), Vinyl("3BA53E", "84DA52", .5))
            .Add(Petals(.55, 15, -.06), Vinyl("F79A0F", "FFB82A", .6))
            .Add(Petals(.50, 0, .08), Vinyl("FFB90F", "FFE04A", .6))
            .Add(Ellipsoid(.82, .82, .36).At(0, Middle, .12), Soft("6E3B1C", "9A5A2E"))
            .Paint(p => .62 - Sqrt(p.X * p.X + (p.Y - Middle) * (p.Y - Middle)), Soft("55290F", "7E451F"))
            .Eyes(.26, Middle + .12, .44, .1)
            .Add(Extrude(Figure.Line(.09, Figure.Arc(0, 0, .26, 205, 335)), .2, .04).At(0, Middle - .06, .42), Soft("FFE0B0"))
                .Fine();
    }
}
