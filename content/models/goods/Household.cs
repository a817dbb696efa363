using static System.Math;
using static Varnlake.Content.Finish;
using static Varnlake.Content.Solid;

namespace Varnlake.Content;

/// <summary>What a home needs, or thinks it needs.</summary>
static class Household
{
    /// <summary>Two cells of breakfast.</summary>
    public static Model CerealBox()
    {
        var loops = new[] { (-1.55, 1.95, 0), (-1.0, 2.14, 1), (-.42, 2.02, 2), (.12, 2.16, 0), (.62, 1.95, 1) };
        string[] colours = ["FF5A6E", "FFC21F", "58D07A"];
        var model = new Model()
            .Add(Box(5.9, 4.6, 1.9, .14).At(0, 2.3), Vinyl("6B32D6", "A06CFA", .6))
            .Paint(p => 3.3 + .35 * Sin(p.X * .9 + .6) - p.Y, Vinyl("FFC21F", "FFDE5A", .6))
            .Paint(p => p.Y - .38, Vinyl("5222B4", gloss: .6))
            .Add(Extrude(Outline.Circle(1.5).Keep(Outline.Rectangle(4, 2).At(0, -1)), .5, .16).At(-.45, 1.98, .95), Vinyl("2FA7E8", "7AD3FF", .85))
            .Add(Extrude(Outline.Rectangle(3.25, .32, .16), .6, .14).At(-.45, 1.98, .95), Vinyl("FFFFFF", gloss: .8))
            .Add(Extrude(Outline.Star(5, .78, .42, .14), .3, .12).TurnZ(-12).At(1.95, 3.55, 1.0), Vinyl("FFF6E3", "FFFFFF", .8))
            .Eyes(.4, 1.42, 1.22, .15).Add(Extrude(Outline.Line(.13, Outline.Arc(0, 0, .3, 200, 340)), .16, .05).At(0, 1.12, 1.2), Vinyl("FFFFFF")).Fine();
        foreach (var (x, y, colour) in loops) model.Add(Hoop(.22, .12).TurnX(-20).TurnZ(x * 40).At(x, y + .12, 1.1), Vinyl(colours[colour], gloss: .6)).Fine(.045);
        return model.Turn(-14);
    }

    /// <summary>Two cells of getting things done.</summary>
    public static Model ToolBox() => new Model()
        .Add(Box(5.6, 1.9, 2.3, .2).At(0, .98), Vinyl("CE1B2E", "F2463F", .8))
        .Add(Extrude(Outline.Polygon((-2.7, 1.9), (2.7, 1.9), (2.2, 2.75), (-2.2, 2.75)).Grow(.1), 2.4, .18), Vinyl("EE3B3A", "FF7462", .8))
        .Add(Tube(.17, (-1.15, 2.7, 0), (-1.1, 3.5, 0), (-.7, 3.72, 0), (.7, 3.72, 0), (1.1, 3.5, 0), (1.15, 2.7, 0)), Vinyl("3A2F55", "5A4D82", .6))
        .Add(Capsule((-.6, 3.72, 0), (.6, 3.72, 0), .26), Vinyl("FFB61E", "FFD95A"))
        .Add(Box(.62, .8, .3, .1).At(1.5, 1.78, 1.12).MirrorX(), Silver)
        .Add(Extrude(Outline.Rectangle(2.0, .82, .2), .2, .08).At(0, .95, 1.15), Vinyl("FFF3DC", gloss: .5))
        // The spanner is too long for the lid.
        .Add(Extrude(Outline.Rectangle(1.5, .3, .1).Join(Outline.Circle(.34).Cut(Outline.Rectangle(.5, .26).At(.3, 0)).At(.85, 0), .06), .16, .05).At(-.1, .95, 1.24), Vinyl("3E97F0", "7CC0FF")).Fine()
        .Turn(-12);

    /// <summary>A picture book that leans on two others.</summary>
    public static Model Books()
    {
        static Model Book(Model model, Func<Solid, Solid> place, double thick, Finish cover) => model
            .Add(place(Box(2.5, 3.4, thick, .1).Cut(Box(2.6, 3.04, thick - .2).At(.2, 0))), cover)
            .Add(place(Box(2.28, 3.1, thick - .16, .04).At(.02, 0)), Soft("F3E6CC", "FFF9EA"));
        var model = new Model();
        Book(model, s => s.TurnZ(0).At(-.12, 1.7, -.78), .62, Vinyl("E9A416", "FFCF45", .6));
        Book(model, s => s.TurnZ(-3).At(.02, 1.78, -.1), .62, Vinyl("17807C", "35B5A9", .6));
        Book(model, s => s.TurnZ(5).At(-.05, 1.80, .6), .62, Vinyl("C7402F", "EE6A4E", .6));
        return model
            .Add(Extrude(Outline.Star(5, .72, .4, .13), .18, .07).TurnZ(5).At(-.02, 2.1, .95), Vinyl("FFC93B", "FFE98A", .85))
            .Add(Extrude(Outline.Rectangle(1.4, .24, .12), .12, .05).TurnZ(5).At(.1, .95, .93), Vinyl("FFF3DC")).Fine()
            .Turn(-24);
    }

    /// <summary>Bows to whoever reads.</summary>
    public static Model DeskLamp()
    {
        var shade = TurnedSmooth(.08, (.3, .55), (.52, .42), (.92, -.1), (1.16, -.62)).TurnX(30).TurnZ(-28);
        return new Model()
            .Add(Cylinder(1.16, .36, .16).At(0, .18), Vinyl("E29A0C", "FFC63A", .8))
            .Add(Capsule((-.1, .3, 0), (-.85, 1.95, 0), .14).Join(Capsule((-.85, 1.95, 0), (.05, 3.6, 0), .14)), Silver)
            .Add(Disc(.27, .46, .1).At(-.85, 1.95), Vinyl("FF7A45", "FFA06B"))
            .Add(Ball(.27).At(.05, 3.62), Vinyl("FF7A45", "FFA06B"))
            .Add(shade.At(.32, 3.4, .2), Vinyl("F5A90F", "FFDD4E", .85))
            .Add(Ball(.55).At(.02, 2.88, .48), Glow("FFF6C4"));
    }

    /// <summary>Loud, and proud of it.</summary>
    public static Model AlarmClock()
    {
        const double middle = 1.95;
        Finish red = Vinyl("EE4136", "FF8068", .85);
        return new Model()
            .Add(Disc(1.50, 1.15, .30).At(0, middle), red)
            .Add(Disc(1.22, .3, .05).At(0, middle, .50), Vinyl("FFF7E2", "FFFFFF", .5))
            .Add(Hoop(1.27, .13).At(0, middle, .60), Gold)
            .Add(Box(.14, .26, .08, .03).At(0, .95).LikeHours(4).At(0, middle, .67), Vinyl("3B2A5A")).Fine()
            .Add(Capsule((0, 0, 0), (.42, .36, 0), .09).Join(Capsule((0, 0, 0), (-.22, .72, 0), .08)).At(0, middle, .72), Vinyl("3B2A5A")).Fine()
            .Add(Ball(.15).At(0, middle, .72), Vinyl("FF5A4F"))
            .Add(Ball(.60).Keep(Above(.04), .08).TurnZ(-34).At(.84, 3.36).MirrorX(), Gold)
            .Add(Capsule((.62, 3.05, 0), (.88, 3.45, 0), .10).MirrorX(), red)
            .Add(Hoop(.34, .10).Keep(Above(0)).At(0, 3.7), Silver)
            .Add(Capsule((.82, .75, 0), (1.1, .20, .1), .20, .16).MirrorX(), Gold)
            .Turn(-10);
    }

    /// <summary>Ready to catch the moment.</summary>
    public static Model Camera() => new Model()
        .Add(Box(3.0, 2.3, 1.3, .34).At(0, 1.2), Vinyl("2F3350", "545B84", .6))
        .Paint(p => Abs(p.Y - 1.08) - .58, Vinyl("FF9D7E", "FFB79A", .4))
        .Add(Box(1.2, .62, 1.0, .2).At(0, 2.55), Vinyl("3B4064", "666E9C", .6))
        .Add(Box(.72, .36, .2, .1).At(0, 2.6, .5), Glow("FFF7D6"))
        .Add(Disc(.98, 1.0, .18).At(0, 1.22, .75), Silver)
        .Add(Disc(.80, 1.2, .12).At(0, 1.22, .75), Vinyl("23263F", "3A3F63", .8))
        .Add(Ellipsoid(.62, .62, .2).At(0, 1.22, 1.34), Glass("3047A8", "6FC3F5"))
        .Add(Ellipsoid(.17, .13, .05).TurnZ(30).At(-.2, 1.45, 1.51), Glow("FFFFFF")).Fine()
        .Add(Cylinder(.26, .3, .08).At(.98, 2.45), Vinyl("FF4D5E", "FF8088"))
        .Add(Cylinder(.34, .22, .06).At(-1.0, 2.42), Silver)
        .Turn(-16);

    /// <summary>A trainer with its lace undone.</summary>
    public static Model Trainer()
    {
        var shoe = Melt(.5, Ellipsoid(1.5, .85, .86).At(.15, .95), Capsule((-.72, 1.0, 0), (-.78, 2.1, 0), .78, .72), Ellipsoid(.85, .7, .84).At(.72, .85));
        return new Model()
            .Add(shoe.Cut(Cylinder(.52, 1.6, .2).At(-.78, 3.0), .12).Keep(Above(.35), .1), Vinyl("1E7CE8", "5FB6FF", .6))
            .Paint(p => Max(p.X + .95, -1), Vinyl("FF7A45", "FF9F66", .6))
            .Paint(p => Sqrt((p.X - 1.75) * (p.X - 1.75) + (p.Y - .6) * (p.Y - .6)) - .82, Vinyl("FFF6E3", gloss: .6))
            .Add(Melt(.3, Ellipsoid(1.56, .36, .92).At(.12, .34), Ellipsoid(.85, .36, .86).At(-.72, .34)).Keep(Above(.02), .08), Vinyl("EDE7DC", "FFFFFF", .5))
            .Add(Ring(.62, .15).Stretch(1, 1, 1.05).At(-.78, 2.62), Vinyl("FF7A45", "FFA06B", .5))
            .Add(Group(Enumerable.Range(0, 3).Select(i => Capsule((.0 + i * .34, 1.92 - i * .24, .46), (.14 + i * .34, 1.86 - i * .24, -.46), .09))), Vinyl("FFFFFF")).Fine()
            .Add(Extrude(Outline.Star(5, .36, .2, .06), .2, .06).At(-.28, 1.25, .86), Vinyl("FFD23B", "FFE98A")).Fine()
            .Turn(-18);
    }

    /// <summary>Straw, with a ribbon and a daisy.</summary>
    public static Model StrawHat()
    {
        Solid Tilt(Solid s) => s.TurnX(58).TurnZ(-8).At(0, 1.52);
        double Weave(Vector3 p) => .022 * Sin(Reach(p) * 26);
        return new Model()
            .Add(Tilt(Cylinder(1.5, .2, .09).Warp(p => new(p.X, p.Y - .08f * MathF.Sin(3 * MathF.Atan2(p.X, p.Z)) * p.LengthSquared() * .4f, p.Z), .85).Carve(Weave, .85)), Soft("DDA23F", "FBD679"))
            .Add(Tilt(TurnedSmooth(.1, (.95, -.1), (.9, .5), (.74, .92), (.3, 1.05), (0, 1.06)).Carve(p => .02 * Sin(p.Y * 26), .85)), Soft("E3A944", "FCDC86"))
            .Add(Tilt(Cylinder(.97, .34, .05).At(0, .27)), Vinyl("E52A44", "FF6A6A", .5))
            .Add(Tilt(Ellipsoid(.13, .07, .24).At(0, 0, .24).Around(8).TurnX(70).At(.42, .32, .98)), Vinyl("FFFFFF", gloss: .5)).Fine()
            .Add(Tilt(Ball(.13).At(.42, .35, 1.02)), Vinyl("FFC21F")).Fine();
    }

    /// <summary>A pump for clean hands.</summary>
    public static Model Soap() => new Model()
        .Add(Box(2.3, 3.0, 1.6, .62).At(0, 1.5).Join(Cylinder(.46, .7, .1).At(0, 3.05), .35), Vinyl("EC62B0", "FFB0DC", .85))
        .Add(Cylinder(.56, .42, .12).At(0, 3.45), Vinyl("F0E9F0", "FFFFFF"))
        .Add(Cylinder(.20, .7).At(0, 3.9), Vinyl("E6ECF5"))
        .Add(Capsule((.25, 4.3, 0), (-.85, 4.3, 0), .26, .20).Join(Capsule((-.85, 4.3, 0), (-1.12, 4.05, 0), .19, .15), .1), Vinyl("F0E9F0", "FFFFFF"))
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
        .Add(Extrude(Outline.Heart(.48), .2, .07).At(0, 1.15, 1.22), Vinyl("FFF3DC", gloss: .5))
        .Add(Capsule((0, 2.4, 0), (0, 2.9, 0), .07), Soft("4A3430"))
        .Add(TurnedSmooth(.05, (0, 0), (.36, .42), (.3, .9), (.06, 1.5)).At(0, 2.72), Glow("FF9A1F"))
        .Add(TurnedSmooth(.05, (0, 0), (.22, .3), (.16, .62), (.04, .95)).At(0, 2.8, .2), Glow("FFEF8A")).Fine();

    /// <summary>Closed: the sun is out.</summary>
    public static Model Umbrella() => new Model()
        .Add(TurnedSmooth(.08, (.1, .55), (.3, 1.0), (.66, 2.2), (.82, 3.3), (.5, 3.75), (.16, 3.9)).Carve(p => .07 * Cos(6 * Heading(p)) * Min(1, Reach(p) * 1.6), .8), Vinyl("22348E", "4C6BE0"))
        .Paint(p => Abs(p.Y - 3.05 + .06 * Cos(6 * Heading(p))) - .17, Vinyl("FFFFFF"))
        .Add(Capsule((0, .12, 0), (0, .7, 0), .1), Silver)
        .Add(Ring(.62, .13).At(0, 2.35), Vinyl("FF5A4F", "FF8A6E"))
        .Add(Tube(.17, (0, 3.6, 0), (0, 4.5, 0), (.28, 5.02, 0), (.75, 4.95, 0), (.88, 4.5, 0)), Soft("B0652E", "E09A54") with { Gloss = .6f })
        .Turn(-10);

    /// <summary>Two cells, long rose.</summary>
    public static Model WateringCan()
    {
        Finish mint = Vinyl("2FBF97", "8BF0CC", .8);
        return new Model()
            .Add(TurnedSmooth(.12, (1.2, 0), (1.34, .15), (1.3, 1.4), (1.16, 2.5)).At(-.75, 0).Join(Tube(.34, .17, (.3, .9, 0), (1.2, 1.4, 0), (2.05, 2.75, 0)), .2), mint)
            .Add(Ring(1.14, .12).At(-.75, 2.5), Vinyl("FFF3DC"))
            .Add(Cylinder(1.1, .1).At(-.75, 2.42), Glass("46B9EA"))
            .Add(Cone(.28, .62, .55, .1).TurnZ(-38).At(2.25, 3.0), Vinyl("FFB61E", "FFD95A"))
            .Add(Tube(.16, (-1.55, 2.35, 0), (-1.35, 3.35, 0), (-.35, 3.6, 0), (.45, 3.0, 0), (.42, 2.2, 0)), Vinyl("FFF3DC", "FFFFFF"))
            .Add(Tube(.16, (-1.9, 2.0, 0), (-2.72, 1.75, 0), (-2.62, .9, 0), (-1.98, .6, 0)), Vinyl("FFF3DC", "FFFFFF"))
            .Add(Ellipsoid(.2, .4, .1).At(0, .42).LikeHours(5).At(-.75, 1.25, 1.28), Vinyl("FF5A8A", "FF8FB2")).Fine(.045)
            .Add(Ball(.2).At(-.75, 1.25, 1.34), Vinyl("FFD23B")).Fine()
            .Turn(-12);
    }
}
