using static System.Math;
using static Varnlake.Content.Finish;
using static Varnlake.Content.Solid;

namespace Varnlake.Content;

/// <summary>All that is drunk.</summary>
static class Drinks
{
    /// <summary>White and blue with the spots of a cow.</summary>
    public static Model MilkCarton()
    {
        var gable = Extrude(Outline.Polygon((-1.13, 3.0), (1.13, 3.0), (.12, 4.3), (-.12, 4.3)), 2.28, .08).TurnY(90);
        var blue = Vinyl("3FA9F5", "5BB9FF", .4);
        Solid Spot(double x, double y, double size) => Extrude(Outline.Circle(.34 * size).Join(Outline.Circle(.24 * size).At(.36, -.2), .2), .1, .04).At(x, y, 1.15);
        return new Model()
            .Add(Box(2.3, 3.2, 2.3, .12).At(0, 1.6).Join(gable, .06), Vinyl("FFFDF6", gloss: .4))
            .Paint(p => p.Y - 1.2 - .2 * Sin(p.X * 2.7 + p.Z * 2.7), blue)
            .Paint(p => 3.06 - p.Y, blue)
            .Add(Box(2.3, .62, .26, .07).At(0, 4.5), Vinyl("2E86DE", gloss: .4))
            .Add(Group(Spot(-.42, 2.5, 1), Spot(.52, 2.62, .7), Spot(.42, 1.78, .62)), Vinyl("3A3A5C", gloss: .3))
            .Add(Cylinder(.40, .36, .1).TurnX(48).At(.42, 3.8, .72), Vinyl("FF5C6C", "FF7F86", .7))
            .Turn(-24);
    }

    /// <summary>Slim, green, with the clover of the house on its label.</summary>
    public static Model GreenBottle() => new Model()
        .Add(TurnedSmooth(.12, (.6, 0), (1.0, .1), (1.1, .6), (1.1, 2.3), (.94, 2.9), (.5, 3.55), (.38, 4.2), (.40, 4.95)), Glass("159A4E", "5FDB7C"))
        .Add(Cylinder(1.15, 1.35, .1).At(0, 1.5), Vinyl("FFF8E2", gloss: .35))
        .Paint(p => .54 - Abs(p.Y - 1.5), Vinyl("FFC93B", gloss: .35))
        .Add(Extrude(Outline.Clover(.42), .24, .07).At(0, 1.5, 1.12), Vinyl("2FAF5C", "54CF6E", .5))
        .Add(Cylinder(.52, .42, .12).Carve(p => .035 * Cos(12 * Heading(p))).At(0, 5.05), Vinyl("EE4747", "FF7A63"))
        .Add(Ring(.42, .09).At(0, 4.62), Glass("2FB562"));

    /// <summary>A small round pot with polka dots.</summary>
    public static Model Teapot()
    {
        var pot = Ellipsoid(1.28, 1.22, 1.2).At(0, 1.35).Keep(Above(.10), .2);
        var dots = new[] { (-.62, 1.0), (.05, 1.52), (.66, 1.05), (-.7, 1.85), (.05, .62), (.72, 1.95), (-1.05, 1.42) };
        return new Model()
            .Add(pot.Join(Tube(.38, .2, (.95, 1.0, 0), (1.55, 1.35, 0), (1.72, 2.1, 0), (2.05, 2.5, 0)), .25), Vinyl("3E97F0", "8CCBFF", .85))
            .Add(Group(dots.Select(d => Ellipsoid(.21, .21, .16).At(pot.Front(d.Item1, d.Item2)).At(0, 0, -.08))), Vinyl("FFFFFF"))
            .Add(Tube(.17, (-1.05, 2.1, 0), (-1.75, 2.3, 0), (-1.95, 1.6, 0), (-1.6, .95, 0), (-1.1, .85, 0)), Vinyl("FFF8E8"))
            .Add(Ellipsoid(.86, .40, .82).At(0, 2.42), Vinyl("FFF3DC", "FFFFFF"))
            .Add(Ball(.3).At(0, 2.98), Vinyl("F0475A", "FF7A7A", .9))
            .Add(Cylinder(.78, .22, .1).At(0, .11), Vinyl("FFF8E8"))
            .Turn(-22);
    }

    /// <summary>Cocoa with marshmallows, in a mug that wears a moustache.</summary>
    public static Model Mug()
    {
        var half = Outline.Circle(.26).Join(Outline.Line(.2, (.1, .02), (.42, -.1), (.62, .14)), .16).At(.24, 0);
        return new Model()
            .Add(Cylinder(1.22, 2.9, .26).At(0, 1.45).Cut(Cylinder(1.02, 1.0, .1).At(0, 2.8), .06), Vinyl("28408F", "4767D0", .8))
            .Add(Tube(.2, (1.05, 2.3, 0), (1.72, 2.3, 0), (1.86, 1.45, 0), (1.6, .75, 0), (1.05, .72, 0)), Vinyl("28408F", "4767D0", .8))
            .Add(Cylinder(1.05, .3, .05).At(0, 2.48), Soft("7A4326"))
            .Add(Group(Box(.62, .5, .62, .2).TurnY(20).TurnZ(12).At(-.42, 2.82, .3), Box(.62, .5, .62, .2).TurnY(-35).TurnZ(-16).At(.38, 2.86, .15),
                Box(.58, .5, .58, .2).TurnY(50).At(0, 3.0, -.35)), Soft("FFE3E6", "FFFFFF"))
            .Add(Extrude(half.MirrorX(), .2, .08).At(0, 1.42, 1.2), Vinyl("FFF6E3", gloss: .5))
            .Turn(-20);
    }

    /// <summary>A potion that nobody has dared to try.</summary>
    public static Model Potion()
    {
        var glass = TurnedSmooth(.12, (.9, 0), (1.42, .16), (1.46, .62), (1.02, 1.75), (.52, 2.75), (.42, 3.5));
        return new Model()
            .Add(glass, Glass("8A3BE0", "DDB6FF"))
            .Paint(p => p.Y - 1.72 - .07 * Sin(3 * p.X + 1), Glass("6A1FD0", "B04BF5"))
            .Add(Ring(.44, .13).At(0, 3.5), Glass("D9C2FF"))
            .Add(Cylinder(.36, .72, .1).TurnZ(-7).At(.02, 3.85), Soft("C98A4B", "E7B273"))
            .Add(Extrude(Outline.Star(5, .46, .25, .07), .22, .08).TurnX(-22).At(0, .92, 1.33), Vinyl("FFC21F", "FFE96B", .9))
            .Add(Group(Ball(.13).At(glass.Front(-.55, 1.45)), Ball(.09).At(glass.Front(.52, 1.4)), Ball(.10).At(glass.Front(-.12, 1.62))), Glass("F3DDFF")).Fine();
    }

    /// <summary>Lemonade with ice, a slice on the rim.</summary>
    public static Model Jug()
    {
        var slice = Outline.Circle(.62);
        return new Model()
            .Add(TurnedSmooth(.12, (.8, 0), (1.14, .14), (1.22, .9), (1.1, 2.2), (1.0, 3.0), (1.12, 3.75)).Join(Capsule((-.8, 3.5, 0), (-1.32, 3.72, 0), .25, .12), .25),
                Glass("FFD93B", "FFFBD2"))
            .Paint(p => p.Y - 2.95, Glass("FFC414", "FFE85A"))
            .Add(Tube(.18, (.95, 3.3, 0), (1.62, 3.35, 0), (1.8, 2.4, 0), (1.6, 1.4, 0), (1.1, 1.1, 0)), Glass("FFF1A6", "FFFBDD"))
            .Add(Extrude(slice, .24, .07).TurnY(25).At(-.42, 3.95, .55), Vinyl("FFC21A", gloss: .6))
            .Add(Extrude(slice.Grow(-.1), .28, .05).TurnY(25).At(-.42, 3.95, .55), Vinyl("FFF8D0", gloss: .5))
            .Add(Extrude(Outline.Polygon((-.10, .10), (.10, .10), (.17, .38), (-.17, .38)).Grow(.03).LikeHours(7), .33, .04).TurnY(25).At(-.42, 3.95, .55), Vinyl("FFD93B", gloss: .7)).Fine()
            .Add(Group(Box(.5, .5, .5, .14).TurnY(30).TurnX(20).At(.35, 3.72, .25), Box(.46, .46, .46, .14).TurnY(10).TurnZ(30).At(.1, 3.7, -.4)), Glass("CFF1FF", "FFFFFF"))
            .Turn(-18);
    }

    /// <summary>Tall, full of oranges, with a leaf for a label's joke: the cap is the fruit's own green star.</summary>
    public static Model OrangeJuice()
    {
        var round = Outline.Circle(.82);
        return new Model()
            .Add(TurnedSmooth(.12, (.7, 0), (1.16, .12), (1.28, .55), (1.28, 1.2), (1.2, 1.9), (1.28, 2.6), (1.2, 3.25), (.72, 3.95), (.58, 4.45), (.58, 4.75)), Glass("FF8A0F", "FFB93A"))
            .Add(Extrude(round, .30, .1).At(0, 1.95, 1.14), Vinyl("FFF6DC", gloss: .5))
            .Add(Extrude(round.Grow(-.12), .34, .07).At(0, 1.95, 1.16), Vinyl("FF9A1F", "FFB23E"))
            .Add(Extrude(Outline.Polygon((-.13, .17), (.13, .17), (.22, .52), (-.22, .52)).Grow(.05).LikeHours(6), .40, .06).At(0, 1.95, 1.17), Vinyl("FFD27A", "FFE2A0", .6)).Fine()
            .Add(Cylinder(.76, .62, .16).Carve(p => .035 * Cos(14 * Heading(p))).At(0, 4.85), Vinyl("22A957", "5FD86E"))
            .Add(Leaf(1.0, .56, .14, .2).TurnY(15).TurnZ(-62).At(.05, 5.12, .1), Vinyl("3DB54A", "8FE055", .6));
    }

    /// <summary>A squat can with bubbles rising through its wave.</summary>
    public static Model BlueCan()
    {
        var tin = Turned(.12, (1.06, .08), (1.46, .42), (1.46, 3.0), (1.14, 3.42));
        double Wave(Vector3 p) => 1.15 + .34 * Sin(p.X * 1.8 + .4);
        var bubbles = new[] { (-.62, 2.1, .17), (-.15, 2.45, .12), (.35, 2.2, .2), (.78, 2.58, .12), (-.9, 2.62, .1), (.02, 1.86, .1) };
        return new Model()
            .Add(tin, Vinyl("1E6FE8", "4AA5FF", .8))
            .Paint(p => p.Y - Wave(p), Vinyl("FFFDF4", gloss: .8))
            .Paint(p => Abs(p.Y - Wave(p) + .42) - .13, Vinyl("FF5A6E", gloss: .8))
            .Add(Group(bubbles.Select(b => Ellipsoid(b.Item3, b.Item3, .07).At(tin.Front(b.Item1, b.Item2)))), Vinyl("E4F6FF", gloss: .9)).Fine()
            .Add(Ring(1.12, .11).At(0, 3.46), Silver)
            .Add(Cylinder(1.10, .10, .04).At(0, 3.42), Silver)
            .Add(Ellipsoid(.36, .07, .24).At(0, 3.52, .28), Silver)
            .Add(Ring(1.04, .13).At(0, .13), Silver);
    }

    /// <summary>The tall red one.</summary>
    public static Model RedCan()
    {
        double Wave(Vector3 p) => p.Y - 2.0 - .42 * Sin(p.X * 1.7 + .5);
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
    public static Model JuiceBox()
    {
        var round = Outline.Circle(.86);
        return new Model()
            .Add(Box(2.35, 3.5, 1.7, .14).At(0, 1.75), Vinyl("7CCB2B", "A9E64E", .5))
            .Paint(p => 2.98 - p.Y, Vinyl("FFF7DC", gloss: .5))
            .Paint(p => p.Y - .42, Vinyl("4FA52A", gloss: .5))
            .Add(Extrude(round, .16, .06).At(0, 1.72, .86), Vinyl("FF9A1F"))
            .Add(Extrude(round.Grow(-.15), .20, .05).At(0, 1.72, .86), Vinyl("FFE3A0", gloss: .5))
            .Add(Extrude(Outline.Polygon((-.15, .2), (.15, .2), (.23, .54), (-.23, .54)).Grow(.03).LikeHours(6), .26, .05).At(0, 1.72, .86), Vinyl("FFA92E"))
            .Add(Tube(.15, (.55, 3.3, 0), (.55, 4.5, 0), (.62, 4.72, 0), (1.25, 5.05, 0)), Vinyl("FF5C6C", gloss: .6))
            .Paint(p => Sin(p.Y * 12 + p.X * 5), Vinyl("FFFFFF", gloss: .6))
            .Turn(20);
    }

    /// <summary>Milk tea full of dark pearls.</summary>
    public static Model BubbleTea()
    {
        var cup = Cone(1.0, 1.34, 3.3, .16).At(0, 1.65);
        var pearls = new List<Solid>();
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 9; i++)
            {
                var angle = (i + row * .5 + .12 * Sin(i * 7 + row * 3)) * Tau / 9;
                var y = .40 + row * .47 + .07 * Cos(i * 5 + row);
                var skin = cup.Hit((4 * Sin(angle), y, 4 * Cos(angle)), (-Sin(angle), 0, -Cos(angle)));
                pearls.Add(Ball(.235).At(skin.X * .955, y, skin.Z * .955));
            }
        return new Model()
            .Add(cup, Glass("E9B77E", "FBE3C0"))
            .Add(Group(pearls), Vinyl("3B1F2B", "5A3040", .9))
            .Add(Ring(1.33, .12).At(0, 3.32), Vinyl("FFFFFF"))
            .Add(Ball(1.27).Stretch(1, .78, 1).At(0, 3.35).Keep(Above(3.34)), Glass("FFE3EF", "FFFFFF"))
            .Add(Capsule((.08, 3.9, 0), (.50, 5.35, 0), .21), Vinyl("FF4F8B"))
            .Paint(p => Sin(p.Y * 7.5 + p.X * 3), Vinyl("FFC2DA"));
    }

    /// <summary>Coffee to go, with love.</summary>
    public static Model Coffee() => new Model()
        .Add(Cone(.92, 1.26, 3.5, .12).At(0, 1.75), Vinyl("FFF3E2", "FFFDF6", .35))
        .Add(Cone(1.085, 1.235, 1.5, .05).At(0, 1.85), Soft("B87440", "D19357"))
        .Add(Extrude(Outline.Heart(.46), .24, .07).TurnX(-6).At(0, 1.9, 1.16), Vinyl("FFF2DC", gloss: .5))
        .Add(Cylinder(1.40, .30, .12).At(0, 3.58), Vinyl("5A3326", "74463A"))
        .Add(Cone(1.24, 1.10, .46, .14).At(0, 3.88), Vinyl("5A3326", "7D4C3E"))
        .Add(Ellipsoid(.30, .06, .12).At(0, 4.12, .72), Soft("2B1611"));

    /// <summary>A waisted glass, raspberry running into cream, a berry on the rim.</summary>
    public static Model Smoothie()
    {
        var berry = Ellipsoid(.46, .5, .46);
        var grains = Enumerable.Range(0, 26).Select(i =>
        {
            var y = 1 - (i + .5) * 2 / 26;
            var (s, c) = SinCos(i * 2.39996);
            return Ball(.15).At(.42 * Sqrt(1 - y * y) * s, .46 * y, .42 * Sqrt(1 - y * y) * c);
        });
        return new Model()
            .Add(TurnedSmooth(.1, (.85, 1.0), (1.2, 1.5), (1.3, 2.4), (1.16, 3.3), (1.28, 4.1)), Glass("F0286E", "FFE9DC"))
            .Add(TurnedSmooth(.08, (1.05, 0), (1.0, .16), (.35, .4), (.28, .75), (.7, 1.1)), Glass("FFD3E2", "FFF0F4"))
            .Add(Melt(.35, Ellipsoid(1.1, .42, 1.1).At(0, 4.2), Ellipsoid(.7, .42, .7).At(.05, 4.55), Ball(.28).At(.1, 4.92)), Soft("FFF0E2", "FFFFFF"))
            .Add(berry.Join(Group(grains), .04).At(-.72, 4.62, .55), Vinyl("D81F55", "FF5C86", .8)).Fine(.04)
            .Add(Capsule((.35, 4.2, -.2), (.85, 5.5, -.4), .14), Vinyl("35B7C9"))
            .Paint(p => Sin(p.Y * 11), Vinyl("FFFFFF"));
    }

    /// <summary>Eight sides of best tea.</summary>
    public static Model TeaTin()
    {
        var eight = Outline.Polygon([.. Enumerable.Range(0, 8).Select(i => (1.32 * Cos((i + .5) * Tau / 8), 1.32 * Sin((i + .5) * Tau / 8)))]);
        Solid Tin(double grow, double height, double y) => Extrude(eight.Grow(grow), height, .1).TurnX(90).At(0, y);
        return new Model()
            .Add(Tin(0, 2.6, 1.3), Vinyl("0F5E4A", "1E8C69", .75))
            .Add(Tin(.06, .24, .16).Join(Tin(.06, .2, 2.5)), Gold)
            .Add(Tin(.03, .5, 2.82), Vinyl("177A5C", "2BA57A", .75))
            .Add(Cone(.8, .4, .4, .12).At(0, 3.2).Join(Ball(.3).At(0, 3.55), .1), Gold)
            .Add(Extrude(Outline.Circle(.72), .18, .07).At(0, 1.32, 1.2), Vinyl("FFF3D6", gloss: .4))
            .Add(Extrude(TeaLeaves(), .22, .06).At(0, 1.28, 1.22), Vinyl("2FA262", "58C46A", .5));

        static Outline TeaLeaves()
        {
            var blade = Outline.Circle(.5).At(-.3, .24).Keep(Outline.Circle(.5).At(.3, .24));
            return blade.Turn(-52).At(.06, -.1).MirrorX().Join(blade.Scale(.9).At(0, .05));
        }
    }

    /// <summary>Keeps the soup warm on the mountain that is painted on it.</summary>
    public static Model Thermos()
    {
        double Peaks(Vector3 p) => 1.5 + .62 * Abs(Asin(Sin(p.X * 2.1 + .9))) / 1.57;
        return new Model()
            .Add(Cylinder(1.08, 3.4, .24).At(0, 1.7), Vinyl("13A9C4", "5FDCE6", .75))
            .Paint(p => p.Y - Peaks(p), Vinyl("FFFFFF", gloss: .75))
            .Paint(p => p.Y - Peaks(p) + .42, Vinyl("1B6D9A", "2F90BE", .75))
            .Add(Cylinder(.92, .2, .05).At(0, 3.42), Silver)
            .Add(Cone(1.04, .86, 1.15, .2).At(0, 4.05), Vinyl("FFF1DA", "FFFFFF", .7))
            .Add(Tube(.14, (-.62, 4.5, 0), (-.55, 5.15, 0), (0, 5.38, 0), (.55, 5.15, 0), (.62, 4.5, 0)), Vinyl("FF7A45", "FFA05E"));
    }
}
