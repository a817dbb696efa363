/*
 * Builds toy models from simple solids, each Add pairing a solid with its finish. Paint recolours
 * a surface, either under a flat figure or where a function of the point is negative, so it comes
 * after the Add it decorates, and a later Paint covers an earlier one. The loops for the beach
 * ball and the rings drop what Add and Paint return, so both change the model in place. Toys stand
 * on about y = 0, and where Turn or Resize is used it comes last, which lets paint functions share
 * the numbers of the solids.
 */
using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>From the toy shelf.</summary>
static class Toys
{
    /// <summary>Sits, with a bow tie.</summary>
    public static Model Teddy() => Teddy(Capsule((.95, 1.85, .15), (1.22, 1.15, .5), .34, .38).MirrorX());

    /// <summary>To somebody who comes home.</summary>
    /// <param name="swing">How far the hand has swung out.</param>
    public static Model WavingTeddy(double swing) => Teddy(Group(
        Capsule((-.95, 1.85, .15), (-1.22, 1.15, .5), .34, .38),
        Capsule((.95, 1.95, .15), (1.42 + swing * .6, 3.35 - swing * .4, .45), .34, .42)));

    /// <summary>
    /// Both bears come from here and differ only in the arms, which must arrive already placed at
    /// the shoulders, near y = 1.9. For the waving bear a swing of 0 puts the raised hand at (1.42,
    /// 3.35) and a swing of 1 at (2.02, 2.95), so it moves outwards and down; nothing limits the
    /// value.
    /// </summary>
    static Model Teddy(Solid arms)
    {
        // The arms and feet are solids of their own, so they must share this fur with the body or
        // the seams would show as a change of colour.
        Finish fur = Soft("AD6732", "DD9A58"), pale = Soft("F0CB98", "FBE4BE");
        // Trunk, head and ears are joined into one solid so that they flow into each other. The
        // belly and inner ears are painted before the arms are added, and the soles right after
        // the feet, to mark those surfaces and no others.
        return new Model()
            .Add(Ellipsoid(1.12, 1.18, .95).At(0, 1.25).Join(Ellipsoid(1.32, 1.18, 1.08).At(0, 3.1), .12)
                .Join(Ball(.46).At(.98, 4.08, -.05).MirrorX(), .10), fur)
            .Paint(Figure.Ellipse(.74, .82), 0, 1.22, pale)
            .Paint(Figure.Circle(.27).At(1.0, 4.1).MirrorX(), 0, 0, pale)
            .Add(arms, fur)
            .Add(Ellipsoid(.52, .56, .62).At(.78, .56, .7).MirrorX(), fur)
            .Paint(Figure.Ellipse(.34, .38).At(.80, .58).MirrorX(), 0, 0, pale)
            .Add(Ellipsoid(.60, .46, .42).At(0, 2.78, .92), pale)
            .Add(Ellipsoid(.22, .16, .14).At(0, 3.0, 1.30), Ink)
            .Eyes(.56, 3.32, .93, .16)
            .Add(Ellipsoid(.42, .30, .18).TurnZ(18).At(.40, 2.02, 1.0).MirrorX(), Vinyl("DE1F35", "FF6464", .7))
            .Add(Ball(.2).At(0, 2.02, 1.1), Vinyl("DE1F35", "FF6464", .7));
    }

    /// <summary>For the beach.</summary>
    public static Model BeachBall()
    {
        const double Radius = 1.46;
        // Lifting the centre by the radius lets the ball touch y = 0. The paint functions below
        // subtract this point again to measure from the centre.
        var middle = new Vector3(0, (float)Radius, 0);
        // The pole leans towards the player, so that the panels meet where one sees it.
        var pole = Vector3.Normalize(new(.35f, .75f, .55f));
        // Any direction square to the pole will do as a start for the angles. The pole must not
        // lie along X, or the cross product would be zero and could not be normalized.
        var east = Vector3.Normalize(Vector3.Cross(pole, Vector3.UnitX));
        // Already of length one, because the pole and east are unit vectors at right angles, so it
        // needs no Normalize.
        var north = Vector3.Cross(pole, east);
        var ball = new Model().Add(Ball(Radius).At(middle), Vinyl("F6EEDC", "FFFFFF", .9));
        // Shadow and light colour of a panel share an index, and the loop below takes three of
        // each.
        string[] low = ["E8283F", "1E7FE0", "F9A50F"], high = ["FF6A64", "5BB5FF", "FFDB4A"];
        for (var i = 0; i < 3; i++)
        {
            // A variable of its own for each round, caught by the function below. The loop
            // variable is shared by all rounds, so a function that read it after the loop would
            // see 3.
            var start = i * Tau / 3;
            ball.Paint(p =>
            {
                // The angle around the pole, measured from the middle of this panel. What lies
                // along the pole drops out of both products, so a panel keeps its angle from one
                // pole to the other.
                var angle = Atan2(Vector3.Dot(p - middle, east), Vector3.Dot(p - middle, north)) - start;
                // Brings the angle into -PI to PI first, or a panel would break where Atan2 jumps.
                // For the panel at 240 degrees, a point at -100 gives -340, which wraps to 20; 20
                // - 30 is negative, so it is painted. Panels are thus 60 degrees wide, with 60
                // degrees of the pale ball between them.
                return Abs(angle - Tau * Round(angle / Tau)) - PI / 6;
            }, Vinyl(low[i], high[i], .9));
        }
        // A round cap hides the point where the panels meet, so it has to be painted after them.
        // It reaches .2 of the radius from the axis, about .29. The far half returns 1, as the
        // distance from the axis alone would put a second cap there.
        return ball.Paint(p => Vector3.Dot(p - middle, pole) > 0 ? Vector3.Cross(p - middle, pole).Length() / Radius - .2 : 1,
            Vinyl("FFC72E", gloss: .9));
    }

    /// <summary>Has its heart in the right place.</summary>
    public static Model Robot()
    {
        Finish shell = Vinyl("0FA39E", "4BDCCF", .75), hands = Vinyl("FF9F1C", "FFC64A");
        // Laid out facing +Z and turned only at the end. The details stack up in depth: the front
        // of the head is near z = .88, the screen reaches about .97, and eyes and mouth are
        // centred just there so that they stand out.
        return new Model()
            .Add(Box(2.0, 1.55, 1.5, .28).At(0, 1.35), shell)
            .Add(Box(2.5, 1.65, 1.75, .42).At(0, 3.12), shell)
            .Add(Cylinder(.42, .4, .05).At(0, 2.2), DarkSilver)
            .Add(Box(1.95, 1.02, .3, .30).At(0, 3.12, .82), Vinyl("17233E", "2C3F66", .95))
            .Add(Ellipsoid(.20, .26, .1).At(.45, 3.18, .98).MirrorX(), Glow("8BFFF0")).Fine()
            .Add(Capsule((-.18, 2.84, .97), (.18, 2.84, .97), .05), Glow("8BFFF0")).Fine()
            .Add(Capsule((0, 3.8, 0), (0, 4.5, 0), .09), DarkSilver)
            .Add(Ball(.28).At(0, 4.65), Vinyl("E82440", "FF6A70", .95))
            .Add(Cylinder(.34, .3, .1).TurnZ(90).At(1.30, 3.12).MirrorX(), hands)
            .Add(Capsule((1.12, 1.75, 0), (1.32, .95, .15), .22).MirrorX(), DarkSilver)
            .Add(Ball(.31).At(1.3, .82, .18).MirrorX(), hands)
            .Add(Box(.72, .62, 1.1, .2).At(.52, .31, .1).MirrorX(), hands)
            .Add(Extrude(Figure.Heart(.32), .2, .07).At(0, 1.42, .76), Vinyl("FF3F57", "FF7A80", .85))
            .Turn(-14);
    }

    /// <summary>Off to the bath.</summary>
    public static Model Duck() => new Model()
        .Add(Melt(.35, Ellipsoid(1.3, .98, 1.1).At(-.1, 1.0), Capsule((-.95, 1.35, 0), (-1.42, 1.95, 0), .42, .14),
            Ball(1.0).At(.45, 2.65), Ball(.6).At(.3, 1.8)), Vinyl("FFB80C", "FFE84A", .75))
        .Add(Ellipsoid(.62, .46, .22).TurnZ(18).At(-.35, 1.25, 1.0).MirrorZ(), Vinyl("FFA800", "FFC421", .75))
        .Add(Ellipsoid(.50, .16, .46).TurnZ(8).At(1.40, 2.56).Join(Ellipsoid(.42, .13, .38).TurnZ(-10).At(1.35, 2.36), .05),
            Vinyl("FF5A1F", "FF8A45", .8))
        .Add(Ellipsoid(.15, .20, .12).At(.86, 2.92, .84).MirrorZ(), Ink).Fine()
        .Add(Ball(.06).At(.84, 3.0, .95).MirrorZ(), Glow("FFFFFF")).Fine(.025)
        .Add(Tube(.14, .07, (.4, 3.55, 0), (.3, 3.9, 0), (.05, 4.05, 0)), Vinyl("FFD429", "FFE84A", .75))
        .Turn(28);

    /// <summary>Cord, skin and two sticks that cannot wait.</summary>
    public static Model Drum()
    {
        const double Radius = 1.34;
        // Asin of Sin makes a wave of straight lines, scaled to run from -1 to 1. The middle of
        // the band therefore moves between y = .60 and 1.56, clear of both hoops. The factor 6
        // must stay whole, or the pattern would not close after a full turn.
        static double Zigzag(Vector3 p) => Abs(p.Y - 1.08 - .48 * (2 / PI) * Asin(Sin(Heading(p) * 6))) - .09;
        // Takes 1 or -1 for side, which mirrors the stick in x. The depth shifts by .15 the other
        // way for each, so the two stay .30 apart in z and cross without running into each other,
        // their radii being at most .13.
        Solid Stick(int side) => Capsule((-.75 * side, 2.15, .2 - .15 * side), (.62 * side, 3.95, .1 - .15 * side), .10, .13)
            .Join(Ball(.26).At(.66 * side, 4.0, .1 - .15 * side), .04);
        return new Model()
            .Add(Cylinder(Radius, 1.9, .08).At(0, 1.08), Vinyl("D11A33", "FF4F4E", .8))
            .Paint(Zigzag, Vinyl("FFD23B", gloss: .8))
            .Add(Group(Cylinder(Radius + .08, .42, .13).At(0, .22), Cylinder(Radius + .08, .42, .13).At(0, 1.94)),
                Vinyl("FFA81A", "FFE06A", .9))
            .Add(Cylinder(Radius - .1, .2, .08).At(0, 2.18), Soft("F6E5C8", "FFF9EA"))
            .Add(Group(Stick(1), Stick(-1)), Soft("B8743A", "E9AE6C") with { Gloss = .4f });
    }

    /// <summary>Has found a cloud to rest on.</summary>
    public static Model Kite()
    {
        const double Lean = -12, Middle = 3.35;
        // The widest corners lie at y = .35, the same height at which the paint below sets its
        // crossing. Move one and the other has to follow.
        var diamond = Figure.Polygon((0, -1.95), (1.36, .35), (0, 1.72), (-1.36, .35)).Grow(.1);
        // One wing is tilted and mirrored before the knot joins it. The whole bow is turned while
        // still at the origin and only then moved, so it spins about its knot and not about the
        // model's centre.
        Solid Bow(double x, double y, double turn) =>
            Ellipsoid(.27, .17, .12).TurnZ(24).At(.24, 0).MirrorX().Join(Ball(.13)).TurnZ(turn).At(x, y, .74);
        // The product is negative in two opposite quarters, upper left and lower right, which
        // gives the purple fields. The pale cross, .14 wide, is painted afterwards to cover the
        // edges where the colours meet. The warp bends the kite only in z, so the paint can leave
        // it out.
        return new Model()
            .Add(Extrude(diamond, .34, .14).Warp(p => new(p.X, p.Y, p.Z + .12f * p.X * p.X), .85).TurnZ(Lean).At(0, Middle),
                Vinyl("F5601A", "FFA24A", .8))
            .Paint(p => Across(p).X * (Across(p).Y - .35), Vinyl("6B32D6", "A873FF", .8))
            .Paint(p => Min(Abs(Across(p).X), Abs(Across(p).Y - .35)) - .07, Vinyl("FFF6E3", gloss: .7))
            .Add(Melt(.25, Ellipsoid(.8, .55, .62).At(0, .55), Ellipsoid(.6, .42, .5).At(-.85, .42),
                Ellipsoid(.62, .45, .5).At(.82, .45), Ball(.5).At(.35, .85, -.05), Ball(.42).At(-.42, .8)),
                Soft("D5E6F8", "FFFFFF"))
            .Add(Tube(.07, (-.38, 1.45, .1), (-.5, 1.1, .55), (.1, .8, .68), (.62, .62, .66), (.95, .3, .62)), Vinyl("FFC21F"))
                .Fine()
            .Add(Bow(.28, .72, -20), Vinyl("F0405E", "FF8496", .8)).Fine()
            .Turn(-10);

        // The place on the kite, its crossing at (0, .35).
        static (double X, double Y) Across(Vector3 p)
        {
            // Undoes the placing of the kite in reverse: first the shift by Middle, then the turn
            // by Lean. The crossing stands at about (.07, 3.69) in the model and comes back as (0,
            // .35).
            var (s, c) = SinCos(Lean * PI / 180);
            double y = p.Y - Middle;
            return (c * p.X + s * y, -s * p.X + c * y);
        }
    }

    /// <summary>Three, two, one.</summary>
    public static Model Rocket() => new Model()
        .Add(TurnedSmooth(.10, (.62, .75), (.98, 1.35), (1.14, 2.4), (.95, 3.6), (.50, 4.6), (.06, 5.2)),
            Vinyl("F1EADF", "FFFFFF", .8))
        .Paint(p => 3.72 - p.Y, Vinyl("E8283F", "FF5A55", .8))
        .Paint(p => Abs(p.Y - 1.45) - .13, Vinyl("35A7E8", gloss: .8))
        .Add(Extrude(Figure.Polygon((.8, 2.1), (1.36, 1.0), (1.32, .12), (.8, 1.0)).Grow(.10), .30, .12).TurnY(-90).Around(4),
            Vinyl("DE1F38", "FF5A55", .8))
        .Add(Cone(.75, .52, .45, .08).At(0, .62), DarkSilver)
        .Add(Hoop(.46, .13).At(0, 2.85, 1.05), Vinyl("FFB61E", "FFD95A", .85))
        .Add(Ellipsoid(.44, .44, .16).At(0, 2.85, 1.02), Glass("16A5E0", "6FE0FF"))
        .Turn(15);

    /// <summary>A stepped cone of rings.</summary>
    public static Model Rings()
    {
        string[] low = ["E02B3C", "FF8A14", "FFC81E", "2FB45A", "2A86E8"],
            high = ["FF6258", "FFB04A", "FFE860", "6EDC84", "66B6FF"];
        // Entry i belongs to entry i of both colour lists and to the five rounds of the loop, so
        // another ring needs all of them extended. The values fall so that the stack narrows
        // upwards.
        double[] reach = [1.08, .96, .83, .69, .55];
        var model = new Model().Add(Cylinder(1.46, .34, .15).At(0, .17), Soft("D99C57", "EFC084"));
        // Ring centres go from .72 to 3.52 in steps of .70. The first, .40 thick to each side,
        // reaches down to .32 and so sits on the base, whose top is at .34.
        for (var i = 0; i < 5; i++) model.Add(Ring(reach[i], .40).At(0, .72 + i * .70), Vinyl(low[i], high[i], .8));
        // The rod starts inside the base and ends inside the ball, which hides both ends. The top
        // ring leaves a hole of only .15, narrower than the rod, so no gap shows there.
        return model
            .Add(Capsule((0, .3, 0), (0, 4.1, 0), .26), Soft("E3AE6E"))
            .Add(Ball(.46).At(0, 4.28), Vinyl("8A3FDC", "C07BF8", .9));
    }

    /// <summary>Two cells of Sunday drive.</summary>
    public static Model Car()
    {
        // Both panes are one figure with the door post left free between them, so a single
        // extrusion makes the windows of both sides.
        var windows = Figure.Polygon((-1.5, 1.95), (-.38, 1.95), (-.38, 2.92), (-1.12, 2.92))
            .Join(Figure.Polygon((0, 1.95), (1.3, 1.95), (.78, 2.92), (0, 2.92))).Grow(.10);
        // The glass is .1 deeper than the cabin and so comes through on either side. Wheels and
        // hubs are described once and mirrored in x and z to make four. Their height equals their
        // radius, .74, which sets the car on the ground.
        return new Model()
            .Add(Box(6.0, 1.45, 1.9, .5).At(0, 1.35), Vinyl("E3283A", "FF6F55", .95))
            .Add(Extrude(Figure.Polygon((-1.9, 1.7), (1.75, 1.7), (.95, 3.15), (-1.35, 3.15)).Grow(.28), 1.6, .32),
                Vinyl("F8EBD2", "FFFBF0", .85))
            .Add(Extrude(windows, 1.7, .05), Glass("2FA9E0", "8BE3FF"))
            .Add(Disc(.74, .6, .18).At(1.75, .74, .66).MirrorX().MirrorZ(), Vinyl("2E2445", "4C3E6B", .4))
            .Add(Disc(.40, .68, .12).At(1.75, .74, .66).MirrorX().MirrorZ(), Gold)
            .Add(Ellipsoid(.14, .28, .28).At(2.95, 1.52, .52).MirrorZ(), Vinyl("FFF3B0", gloss: .95))
            .Add(Box(.22, .30, 1.8, .1).At(3.0, .95).MirrorX(), Silver)
            .Add(Extrude(Figure.Star(5, .44, .22, .06), .14, .05).At(-.2, 1.38, .97), Vinyl("FFC21F", "FFE45A", .9))
            .Turn(-8);
    }

    /// <summary>Two cells of good mood.</summary>
    public static Model Whale()
    {
        // The wide blend of .7 makes trunk and tail one soft shape. The fluke is turned and placed
        // before it is mirrored, so its twin leans the opposite way.
        var body = Melt(.7, Ellipsoid(2.1, 1.55, 1.15).At(.6, 1.55), Capsule((-.8, 1.4, 0), (-2.35, 2.3, 0), .85, .28))
            .Join(Ellipsoid(.75, .22, .50).TurnY(35).TurnZ(24).At(-2.55, 2.72, .42).MirrorZ(), .25);
        // Max asks for both conditions: below a curved line and in front of x = -1.9, which keeps
        // the tail blue. The line is lowest at x = .6 with y = .95 and rises to 1.19 at x = -1.4.
        // The two jets of the spout share their first two points and part from there.
        return new Model()
            .Add(body, Vinyl("2C66DA", "6CAAFF", .75))
            .Paint(p => Max(p.Y - .95 - .06 * (p.X - .6) * (p.X - .6), -1.9 - p.X), Vinyl("DDEBFA", "FFFFFF", .7))
            .Add(Ellipsoid(.42, .16, .5).TurnX(34).TurnY(-25).At(.35, .72, 1.08).MirrorZ(), Vinyl("2458C4", "3F7BE2"))
            .Add(Ellipsoid(.16, .22, .10).At(1.85, 1.62, .92).MirrorZ(), Ink).Fine()
            .Add(Ball(.07).At(1.83, 1.71, 1.03).MirrorZ(), Glow("FFFFFF")).Fine(.025)
            .Add(Ellipsoid(.22, .13, .06).At(1.55, 1.25, 1.04).MirrorZ(), Soft("FF9DB0"))
            .Add(Tube(.17, .13, (.6, 3.0, 0), (.6, 3.5, 0), (1.05, 3.82, 0), (1.3, 3.5, 0))
                .Join(Tube(.17, .13, (.6, 3.0, 0), (.6, 3.5, 0), (.15, 3.82, 0), (-.1, 3.5, 0)), .1), Glass("7FD3FA", "C8F3FF"))
            .Turn(5);
    }

    /// <summary>A folded hat of a boat with a clover on its sail.</summary>
    public static Model Boat() => new Model()
        .Add(Extrude(Figure.Polygon((-1.12, .12), (1.0, .12), (1.42, 1.12), (-1.42, 1.12)).Grow(.12), 1.7, .3),
            Vinyl("0F6E9E", "2FA7D0", .8))
        .Paint(p => .88 - p.Y, Vinyl("FFF3DC", gloss: .8))
        .Add(Capsule((-.1, 1.1, 0), (-.1, 5.0, 0), .12), Soft("B8743A", "DFA25C"))
        .Add(Extrude(Figure.Polygon((.12, 1.75), (1.32, 1.75), (.12, 4.6)).Grow(.08), .3, .12)
            .Warp(p => new(p.X, p.Y, p.Z - .25f + .16f * p.X * p.X), .85), Vinyl("F4EBDD", "FFFFFF", .5))
        .Add(Extrude(Figure.Polygon((-.34, 1.75), (-1.25, 1.75), (-.34, 3.9)).Grow(.08), .3, .12)
            .Warp(p => new(p.X, p.Y, p.Z - .25f + .16f * p.X * p.X), .85), Vinyl("FF5A4F", "FF8A6E", .6))
        .Add(Extrude(Figure.Clover(.26), .2, .06).At(.52, 2.45, .36), Vinyl("2FAF5C", "54CF6E"))
        .Add(Extrude(Figure.Polygon((0, 4.62), (.72, 4.82), (0, 5.02)).Grow(.05), .14, .05).At(-.05, 0),
            Vinyl("FFC21F", "FFE45A"))
        .Turn(-16).Resize(.98);

    /// <summary>Spinning since this morning.</summary>
    public static Model SpinningTop()
    {
        // Points are radius and height, turned around the Y axis. Starting at (0, 0) puts the tip
        // on the ground.
        var body = TurnedSmooth(.1, (0, 0), (.16, .14), (.34, .42), (1.1, 1.15), (1.5, 1.95), (1.3, 2.42), (.6, 2.72), (.3, 3.0));
        // Four stripes wind up the body; the y term shifts them by about 95 degrees over its
        // height of 3. The 4 must be whole for the stripes to meet themselves. The yellow band
        // comes second, to lie over them at the widest part, from y = 1.79 to 2.13.
        return new Model()
            .Add(body, Vinyl("7CC820", "C4F04E", .9))
            .Paint(p => Sin(Heading(p) * 4 + p.Y * 2.2) - .1, Vinyl("7A2FD0", "AE6BF5", .9))
            .Paint(p => Abs(p.Y - 1.96) - .17, Vinyl("FFC21F", "FFE05A", .9))
            .Add(Capsule((0, 2.9, 0), (0, 3.75, 0), .17), Vinyl("FF5A4F", "FF8A6E"))
            .Add(Ball(.36).At(0, 3.9), Vinyl("E8283F", "FF6A64", .95)).Resize(.97);
    }

    /// <summary>Two cells of steam engine.</summary>
    public static Model Train()
    {
        Finish green = Vinyl("12824E", "35BE78", .8), red = Vinyl("D8203A", "FF5A55", .8);
        // The cab glass is .1 deeper than the cab but shorter, so it shows only at the sides. Big
        // and small wheels are each as high as their radius, .66 and .5, which puts them on one
        // rail. Hubs are thicker than the wheels they sit in, or they would vanish inside.
        return new Model()
            .Add(Box(5.6, .5, 1.7, .15).At(0, .95), Vinyl("3A2F55", "53467A", .6))
            .Add(Cylinder(.98, 3.5, .2).TurnZ(90).At(.85, 2.05), green)
            .Add(Group(new[] { -.1, 1.1, 2.3 }.Select(x => Ring(1.0, .09).TurnZ(90).At(x, 2.05))), Gold)
            .Add(Box(1.75, 2.5, 1.9, .2).At(-1.75, 2.2), red)
            .Add(Box(1.0, .95, 2.0, .14).At(-1.75, 2.65), Glass("6FD2F5", "B8F0FF"))
            .Add(Box(2.35, .34, 2.15, .16).At(-1.75, 3.6), Vinyl("FFB61E", "FFD95A"))
            .Add(Cone(.3, .52, 1.15, .08).At(1.85, 3.45), Vinyl("3A2F55", "6A5C94", .7))
            .Add(Ring(.5, .1).At(1.85, 3.98), Gold)
            .Add(Melt(.12, Ball(.36).At(1.75, 4.42), Ball(.3).At(1.35, 4.68), Ball(.22).At(1.0, 4.95)), Soft("EAF0FA", "FFFFFF"))
            .Add(Ball(.36).At(.5, 3.1), Gold)
            .Add(Cylinder(.34, .3, .08).TurnZ(90).At(2.68, 2.05), Vinyl("FFF0A8", gloss: .95))
            .Add(Extrude(Figure.Polygon((2.5, .3), (3.1, .3), (2.6, 1.2)).Grow(.05), 1.6, .1), red)
            .Add(Disc(.66, .36, .12).At(-1.75, .66, .85).MirrorZ(), red)
            .Add(Disc(.5, .36, .12).At(.35, .5, .85).Join(Disc(.5, .36, .12).At(1.75, .5, .85)).MirrorZ(), red)
            .Add(Disc(.24, .46, .08).At(-1.75, .66, .85).Join(Disc(.2, .46, .08).At(.35, .5, .85))
                .Join(Disc(.2, .46, .08).At(1.75, .5, .85)).MirrorZ(), Gold)
            .Turn(-8);
    }
}
