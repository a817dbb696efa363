/*
 * Builds models of the helpers in a level, mostly from flat figures given depth by Extrude. The
 * clocks go through one shared method and both flames through another; these add to the model they
 * are given and return it, so the streak clock can put a clock in front of a fire. Paint colours
 * where its function is negative: in the hourglass, sand lies below y = -.62 and again from .13 to
 * .97. Turn follows once the parts are laid out facing +Z.
 */
using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>What helps in a level.</summary>
static class Boosters
{
    /// <summary>Shows a set.</summary>
    public static Model Bulb() => new Model()
        .Add(Melt(.7, Ball(1.40).At(0, .20), Cylinder(.68, .8, .1).At(0, -1.0)), Glass("FFA80F", "FFF48A"))
        .Add(Group(Enumerable.Range(-2, 5).Select(i => Capsule((0, 1.80, 0), (0, 2.02, 0), .16).TurnZ(i * 46).At(0, .16))),
            Vinyl("FF8F14", "FFB53A"))
        .Add(Group(Ring(.68, .18).At(0, -1.26), Ring(.65, .18).At(0, -1.56), Cylinder(.63, .7, .2).At(0, -1.52)), Silver)
        .Add(Ellipsoid(.38, .24, .38).At(0, -1.96), Vinyl("4A4468"))
        .Turn(-10);

    /// <summary>Two arrows chase each other: everything is laid out anew.</summary>
    public static Model Shuffle()
    {
        // Angles are in degrees and must fall from the first to the second, since the head points
        // clockwise.
        static Figure Arrow(double from, double to)
        {
            var (s, c) = SinCos(to * PI / 180);
            // The head is drawn pointing up, so a turn of to + 180 aims it along the circle: for
            // 48 it points towards -42 degrees. It is turned at the origin first and then moved
            // out to radius 1.32.
            var head = Figure.Polygon((-.82, 0), (.82, 0), (0, .95)).Grow(.10).Turn(to + 180).At(1.32 * c, 1.32 * s);
            // The arc stops 4 degrees before the middle of the head's base, and the grown head and
            // the join close that gap.
            return Figure.Line(.68, Figure.Arc(0, 0, 1.32, from, to + 4)).Join(head, .05);
        }
        // The second pair of angles is the first less 180, so the arrows are half a turn apart.
        // The first tip reaches to about 12 degrees, short of the other's start at -15.
        return new Model()
            .Add(Extrude(Arrow(165, 48), .95, .28), Vinyl("0C9C5E", "5CE89A", .9))
            .Add(Extrude(Arrow(-15, -132), .95, .28), Vinyl("F07C06", "FFC43A", .9))
            .Turn(-12);
    }

    /// <summary>Stops the clock.</summary>
    public static Model Snowflake()
    {
        // Only one arm is drawn, with one twig mirrored to the other side; LikeHours then repeats
        // it six times around the origin, where the stem must begin.
        var arm = Figure.Line(.50, (0, 0), (0, 1.78)).Join(Figure.Line(.38, (0, .92), (.52, 1.40)).MirrorX(), .08);
        // The circle is joined after the repeat to fill the hub. The small star sits at z = .38,
        // just at the front of the plate, whose half depth is .37.
        return new Model()
            .Add(Extrude(arm.LikeHours(6).Join(Figure.Circle(.42), .2), .74, .30), Glass("2AA2EE", "C4F2FF"))
            .Add(Extrude(Figure.Star(6, .46, .28, .1), .3, .1).At(0, 0, .38), Vinyl("FFFFFF", gloss: .9))
            .Turn(-14);
    }

    /// <summary>Turns goods into one kind.</summary>
    public static Model Wand() => new Model()
        .Add(Capsule((-1.6, -1.75, 0), (.45, .45, 0), .25, .21), Vinyl("4A2A9C", "8A5CF0", .85))
        .Add(Capsule((-1.72, -1.88, 0), (-1.35, -1.48, 0), .30), Gold)
        .Add(Capsule((.22, .20, 0), (.45, .45, 0), .28), Gold)
        .Add(Extrude(Figure.Star(5, 1.15, .64, .2), .72, .3).TurnZ(-14).At(.95, .98, .05), Vinyl("FF9F0F", "FFEE5A", .95))
        .Add(Group(Spark(-.75, 1.35, .42), Spark(1.75, -.55, .36), Spark(-.2, 2.0, .26)), Glow("FFE66A")).Fine()
        .Turn(-8);

    /// <summary>
    /// The inner corners lie at .38 of the size, so sparks of different size keep their shape; the
    /// depth is the same for all.
    /// </summary>
    static Solid Spark(double x, double y, double size) =>
        Extrude(Figure.Star(4, size, size * .38, .04), .24, .08).At(x, y, .1);

    /// <summary>Pulls sets off the racks. Its poles point down.</summary>
    public static Model Magnet(double lean)
    {
        // The legs run down to -3 only to be cut: the rectangle keeps y from -1.7 to 1.9, which
        // makes the poles end flat. The top of the bow, at 1.82, stays whole.
        var bow = Figure.Line(1.2, [(-1.22, -3), .. Figure.Arc(0, 0, 1.22, 180, 0), (1.22, -3)])
            .Keep(Figure.Rectangle(5, 3.6).At(0, .10));
        // The lean is in degrees. The paint turns the point back by it, so the silver always
        // covers the poles from 1.02 below the centre of the bow, whichever way the magnet leans.
        var (s, c) = SinCos(lean * PI / 180);
        return new Model()
            .Add(Extrude(bow, 1.15, .24).TurnZ(lean), Vinyl("DE1838", "FF6660", .95))
            .Paint(p => -s * p.X + c * p.Y + 1.02, Silver)
            .Turn(-14).Resize(.94);
    }

    public static Model Clock() => Clock(new Model(), s => s, "167FD6", "58CBFF").Turn(-16);

    /// <summary>Asleep: nobody has started this clock yet.</summary>
    public static Model IdleClock() => Clock(new Model(), s => s, "7485A8", "B6C4DC").Turn(-16);

    /// <summary>
    /// The clock is shrunk and moved up and left to make room for the badge. The badge does not
    /// pass through the placing function, so its numbers are those of the finished model.
    /// </summary>
    public static Model ClockPlus() => Clock(new Model(), s => s.Scale(.9).At(-.2, .1), "167FD6", "58CBFF")
        .Add(Disc(.92, .6, .2).At(1.22, -1.2, .75), Vinyl("17A04E", "62DC74", .85))
        .Add(Extrude(Figure.Sign('+', .36), .3, .12).Scale(.78).At(1.22, -1.2, 1.08), Vinyl("FFFFFF", gloss: .7)).Fine(.045)
        .Turn(-12);

    /// <summary>
    /// Shared by all clocks; place moves every part, so a clock can be scaled as a whole. The hour
    /// marks are repeated around the origin before they are lowered by .15 to the dial's centre;
    /// the other order would set them around the wrong point. Depth rises from dial to marks to
    /// hands, so each shows on the one below.
    /// </summary>
    static Model Clock(Model model, Func<Solid, Solid> place, string low, string high) => model
        .Add(place(Disc(1.78, 1.05, .30).At(0, -.15)), Vinyl(low, high, .9))
        .Add(place(Disc(1.42, .3, .05).At(0, -.15, .44)), Vinyl("FFF4DC", "FFFFFF", .5))
        .Add(place(Box(.17, .30, .08, .04).At(0, 1.12).LikeHours(4).At(0, -.15, .60)), Vinyl("3B2A5A")).Fine(.045)
        .Add(place(Capsule((0, 0, 0), (0, .85, 0), .13).Join(Capsule((0, 0, 0), (.58, -.22, 0), .13)).At(0, -.15, .64)),
            Vinyl("F0443A", "FF7A68", .7))
        .Add(place(Cylinder(.34, .42, .1).At(0, 1.85).Join(Cylinder(.2, .3).At(0, 1.62))), Gold)
        .Add(place(Cylinder(.24, .36, .1).TurnZ(-42).At(1.28, 1.45)), Gold);

    /// <summary>The clock of a running streak.</summary>
    public static Model FlameClock() => Clock(Fire(new Model()), s => s.Scale(.66).At(0, -.78, 1.45), "D8401A", "FF8A3A")
        .Turn(-8);

    /// <summary>Marks hard levels.</summary>
    public static Model Flame() => Fire(new Model())
        .Add(TurnedSmooth(.08, (0, -1.8), (.72, -1.55), (.92, -.95), (.62, -.2), (.2, .35), (.04, .62)).At(0, -.1, 1.0),
            Vinyl("FFB10F", "FFF06A", .6))
        .Add(Ellipsoid(.16, .24, .1).At(.32, -1.1, 1.86).MirrorX(), Ink).Fine()
        .Add(Extrude(Figure.Line(.1, Figure.Arc(0, -1.35, .2, 200, 340)), .1, .03).At(0, 0, 1.88), Ink).Fine();

    /// <summary>
    /// The main flame is bent sideways by up to .22 before the two side flames join, so these stay
    /// straight. It adds to the given model, and callers put their face or clock in front by a
    /// larger z.
    /// </summary>
    static Model Fire(Model model) => model
        .Add(TurnedSmooth(.1, (0, -2.0), (1.1, -1.75), (1.55, -.8), (1.2, .3), (.5, 1.3), (.05, 2.2))
            .Warp(p => new(p.X - .22f * MathF.Sin(p.Y * 1.6f), p.Y, p.Z), .85)
            .Join(Capsule((1.0, -.8, -.1), (1.45, .95, 0), .55, .08), .3)
                .Join(Capsule((-1.05, -.7, .1), (-1.5, .45, 0), .5, .08), .3), Vinyl("E02A0A", "FFA526", .8));

    /// <summary>Sand for what does not last.</summary>
    public static Model Hourglass() => new Model()
        .Add(TurnedSmooth(.08, (.95, -1.55), (1.12, -1.1), (.95, -.5), (.24, 0), (.95, .5), (1.12, 1.1), (.95, 1.55)),
            Glass("BFE6F7", "EEFBFF"))
        .Paint(p => p.Y + .62, Glass("FF9F14", "FFC93A"))
        .Paint(p => Max(Abs(p.Y - .55) - .42, -1), Glass("FFB01E", "FFD95A"))
        .Add(Group(Cylinder(1.35, .46, .17).At(0, 1.72), Cylinder(1.35, .46, .17).At(0, -1.72)), Vinyl("A85A24", "DB8F4C", .6))
        .Add(Capsule((1.12, -1.6, 0), (1.12, 1.6, 0), .12).MirrorX(), Vinyl("A85A24", "DB8F4C", .6))
        .Turn(-10);

    /// <summary>The fast way to win.</summary>
    public static Model Bolt() => new Model()
        .Add(Extrude(Figure.Polygon((.55, 1.9), (-1.05, -.25), (-.12, -.25), (-.55, -1.9), (1.05, .35), (.12, .35)).Grow(.18),
            1.0, .30), Vinyl("FF9A0A", "FFF050", .95))
        .Turn(-14);
}
