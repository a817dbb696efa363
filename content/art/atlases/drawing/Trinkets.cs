using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content;

/// <summary>Things with volume that only the interface shows. They fill a box of 4.6 round the origin, like all icons.</summary>
static class Trinkets
{
    public static readonly IReadOnlyList<ModelEntry> All =
    [
        Make("stall", Stall), Make("note", Note), Make("phone", Phone), Make("monitor", Monitor), Make("letter", Letter), Make("pencil", Pencil),
        Make("theater", Theater),
        Make("plank", Plank), Make("shield", Shield), Make("scroll", Scroll), Make("cloud", Cloud),
        Make("toy_1_waving", () => Toys.WavingTeddy(0)), Make("toy_1_waved", () => Toys.WavingTeddy(.45)),
        Make("toy_1_asleep", () => Toys.Teddy().Asleep()), Make("toy_4_asleep", () => Toys.Duck().Asleep()),
        Make("piggy_bank_asleep", () => Treasure.PiggyBank(Treasure.Pig.Hungry).Asleep()),
    ];

    static ModelEntry Make(string name, Func<Model> make) => new(name, ModelGroup.Icon, () => Mesher.Build(name, make()));

    /// <summary>The shop: a counter with fruit under the awning of the house.</summary>
    static Model Stall()
    {
        const double Scallop = .74;
        var hem = new Figure(p =>
        {
            double x = p.X - (Floor(p.X / Scallop) + .5) * Scallop, y = p.Y;
            var tongue = y < 0 ? Sqrt(x * x + y * y * 1.2) - Scallop * .49 : Abs(x) - Scallop * .49;
            return (float)Max(Max(tongue, y - .45), Abs(p.X) - Scallop * 3);
        });
        Solid Roof() => Box(4.44, .36, 2.3, .12).TurnX(24).At(0, 1.72, .05);
        static double Stripes(Vector3 p) => Sin((p.X + Scallop * 3) * PI / Scallop);
        return new Model()
            .Add(Capsule((1.75, -1.9, .7), (1.75, 1.3, .7), .14).MirrorX()
                .Join(Capsule((1.75, -1.9, -.8), (1.75, 1.9, -.8), .14).MirrorX()), Vinyl("F3DDB8", "FFF6E3"))
            .Add(Box(3.9, 3.3, .16, .05).At(0, -.2, -.9), Vinyl("235F78", "3F94AA", .2))
            .Add(Box(4.1, 1.35, 1.9, .16).At(0, -1.55, .1), Vinyl("C9742A", "F5B565", .6))
                .Paint(p => Abs(Abs(p.Y + 1.5) - .02) - .05, Vinyl("9A5726"))
            .Add(Box(4.35, .26, 2.15, .12).At(0, -.82, .1), Vinyl("F0C07A", "FFE0A8", .6))
            .Add(Group(Ball(.48).At(-1.25, -.28, .35), Ball(.45).At(-.45, -.3, .55)), Vinyl("D81F33", "FF7A5E", .9))
            .Add(Group(Ball(.46).At(.5, -.3, .4), Ball(.48).At(1.3, -.28, .45)), Vinyl("F07A0A", "FFC23E", .85))
            .Add(Roof(), Vinyl("F04A3A", "FF8A70", .6)).Paint(Stripes, Vinyl("FFE9C8", "FFFBF0", .6))
            .Add(Extrude(hem, .26, .1).At(0, .95, 1.18), Vinyl("F04A3A", "FF8A70", .6))
                .Paint(Stripes, Vinyl("FFE9C8", "FFFBF0", .6)).Fine(.05)
            .Turn(-16);
    }

    static Model Note()
    {
        static Solid Head(double x, double y) => Ellipsoid(.82, .62, .5).TurnZ(22).At(x, y);
        return new Model()
            .Add(Group(Head(-1.25, -1.45), Head(1.15, -1.05), Capsule((-.55, -1.3, 0), (-.55, 1.3, 0), .2),
                Capsule((1.85, -.9, 0), (1.85, 1.75, 0), .2),
                Extrude(Figure.Polygon((-.6, .8), (1.9, 1.25), (1.9, 1.75), (-.6, 1.3)).Grow(.2), .5, .18)),
                    Vinyl("6B32D6", "C79BFF", .9))
            .Turn(-16);
    }

    /// <summary>It trembles.</summary>
    static Model Phone()
    {
        static Solid Shake(double x, double high) =>
            Tube(.15, (x, -high, 0), (x + .32, -high / 3, 0), (x - .05, high / 3, 0), (x + .27, high, 0));
        return new Model()
            .Add(Box(2.0, 3.7, .62, .3).TurnZ(-10), Vinyl("1E6FD8", "6CC0FF", .9))
            .Add(Box(1.6, 2.7, .2, .09).At(0, .12, .3).TurnZ(-10), Glass("BFEBFF", "FFFFFF"))
            .Add(Disc(.17, .2, .06).At(0, -1.54, .3).TurnZ(-10), Vinyl("FFFFFF"))
            .Add(Group(Shake(-1.95, .95), Shake(1.7, .95)), Vinyl("FF9A1E", "FFDC4A", .85))
            .Turn(-8);
    }

    /// <summary>Its picture reaches into all corners.</summary>
    static Model Monitor()
    {
        static Solid Corner(double turn) =>
            Group(Capsule((0, 0, 0), (1.05, .62, 0), .15), Capsule((1.05, .62, 0), (.45, .62, 0), .15), Capsule((1.05, .62, 0), (1.05, .1, 0), .15))
                .TurnZ(turn);
        return new Model()
            .Add(Group(Box(4.2, 3.0, .6, .3).At(0, .5), Box(.9, 1.1, .4, .1).At(0, -1.3), Box(2.2, .36, 1, .16).At(0, -1.9)),
                Vinyl("1E6FD8", "6CC0FF", .9))
            .Add(Box(3.6, 2.4, .2, .12).At(0, .5, .3), Glass("BFEBFF", "FFFFFF"))
            .Add(Group(Corner(0), Corner(180)).At(0, .5, .45), Vinyl("FF9A1E", "FFDC4A", .85)).Fine(.045)
            .Turn(-8);
    }

    static Model Letter() => new Model()
        .Add(Box(4.1, 2.9, .6, .25), Vinyl("F3DDB8", "FFFDF6", .5))
        .Add(Extrude(Figure.Polygon((-1.75, 1.25), (1.75, 1.25), (0, -.25)).Grow(.16), .3, .12).At(0, 0, .3),
            Vinyl("FFF1D6", "FFFFFF", .5))
        .Add(Extrude(Figure.Heart(.55), .34, .14).At(0, -.2, .5), Vinyl("E0203E", "FF7A70", .9)).Fine(.045)
        .Turn(-16);

    static Model Pencil() => new Model()
        .Add(Cylinder(.62, 2.6, .08).At(0, .35).TurnZ(-42), Vinyl("FF9F14", "FFDF4A", .8))
        .Add(Cone(.02, .62, 1.0, .04).At(0, -1.45).TurnZ(-42), Vinyl("F0C89A", "FFE8C8"))
            .Paint(p => Abs(p.X * .67 - p.Y * .74) > 1.62 ? -1 : 1, Ink)
        .Add(Cylinder(.66, .36, .06).At(0, 1.8).TurnZ(-42), Silver)
        .Add(Cylinder(.62, .62, .22).At(0, 2.2).TurnZ(-42), Vinyl("F0568A", "FF9CC0", .6))
        .Turn(-10);

    static Model Plank() => new Model()
        .Add(Box(9, .42, 1.7, .16).At(0, .21), Vinyl("E08A3A", "FFC676", .5))
        .Paint(p => Abs(Abs(p.X) - 3.9) - .22, Vinyl("F5553F", "FF8E76", .6));

    /// <summary>The friend of all the little shows on his stage: a camera, or a sign to play something, would promise an advert.</summary>
    static Model Theater()
    {
        const double Scallop = .86;
        var hem = new Figure(p =>
        {
            double x = p.X - Round(p.X / Scallop) * Scallop, y = p.Y;
            return (float)Max(y < 0 ? Sqrt(x * x + y * y * 1.1) - Scallop * .5 : Abs(x) - Scallop * .5, Max(y - .5, Abs(p.X) - Scallop * 2.5));
        });
        Finish red = Vinyl("D81F33", "FF6A5E", .7), gold = Vinyl("F0A81E", "FFE36A", .85), fur = Soft("AD6732", "E3A463"),
            pale = Soft("F0CB98", "FFEBCB");
        // Drawn aside, and held at the waist.
        static Solid Fold(double from, double waist, double hem) =>
            Tube(.3, (from, 1.3, .35), (waist, -.25, .45), (hem, -1.3, .35)).MirrorX();
        return new Model()
            .Add(Box(4.0, 3.6, .2, .08).At(0, .1, -.5), Vinyl("2B2A6B", "5A57B8", .2))
            .Add(Ellipsoid(1.02, .94, .8).At(0, -.2, .1).Join(Ball(.36).At(.78, .58, 0).MirrorX(), .08), fur)
            .Add(Ellipsoid(.48, .38, .34).At(0, -.48, .78), pale)
            .Add(Ellipsoid(.2, .15, .13).At(0, -.3, 1.08), Vinyl("2A1B33"))
            .Eyes(.42, .0, .82, .15)
            .Add(Group(Fold(1.0, 1.72, 1.55), Fold(1.45, 1.86, 1.85)), red)
            .Add(Box(4.5, .95, 1.5, .16).At(0, -1.72, .4), gold)
            .Add(Extrude(hem, .4, .14).At(0, 1.45, .75), red)
            .Add(Box(4.5, .42, 1.3, .16).At(0, 2.0, .4), gold);
    }

    /// <summary>Looks after what the game knows about a player.</summary>
    static Model Shield()
    {
        Solid Plate(double size, double depth) =>
            Extrude(Figure.Polygon((-1.35, 1.45), (1.35, 1.45), (1.35, -.1), (0, -1.75), (-1.35, -.1)).Grow(.35).Scale(size),
                depth, depth * .3);
        return new Model()
            .Add(Plate(1.12, .8), Vinyl("F0A81E", "FFE36A", .85))
            .Add(Plate(.86, 1.0), Vinyl("1E7AD8", "6CC0FF", .9))
            .Add(Extrude(Figure.Line(.46, (-.72, .05), (-.15, -.52), (.85, .75)), .3, .12).At(0, 0, .55),
                Vinyl("FFFFFF", gloss: .8))
            .Turn(-14);
    }

    static Model Scroll() => new Model()
        .Add(Box(2.9, 3.2, .3, .1), Vinyl("F6E2BC", "FFFDF2", .4))
        .Add(Group(Cylinder(.36, 3.5, .12).TurnZ(90).At(0, 1.65, .1), Cylinder(.36, 3.5, .12).TurnZ(90).At(0, -1.65, .1)),
            Vinyl("E0B878", "FFEFD0", .5))
        .Add(Group(Box(1.9, .22, .14, .06).At(0, .75, .17), Box(1.9, .22, .14, .06).At(0, .18, .17),
            Box(1.2, .22, .14, .06).At(-.35, -.4, .17)), Vinyl("B8722E", "D99A52")).Fine(.045)
        .Add(Disc(.46, .3, .1).At(.75, -.85, .2), Vinyl("D8203A", "FF7A70", .85))
        .Turn(-16);

    /// <summary>Keeps progress somewhere safe.</summary>
    static Model Cloud() => new Model()
        .Add(Melt(.35, Ball(1.15).At(-.95, -.35), Ball(1.4).At(.25, .25), Ball(.95).At(1.35, -.45),
            Box(3.4, 1.1, 1.5, .5).At(.1, -.9)), Vinyl("A9D8F6", "FFFFFF", .7))
        .Add(Extrude(Figure.Polygon((-.62, -.15), (.62, -.15), (0, .72)).Grow(.14)
            .Join(Figure.Rectangle(.5, 1.1, .15).At(0, -.62)), .5, .16).At(.15, -.3, 1.2), Vinyl("1FA854", "6BE58C", .85))
        .Turn(-12);
}
