using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>What stands in the landscape round the shop, and the shelves in it. Feet at y = 0.</summary>
static class Village
{
    /// <summary>With a flower box under its window.</summary>
    /// <param name="low">The color of its yard at the foot, and above.</param>
    public static Model House(string low, string high) => House(Vinyl(low, high, .4), Vinyl("F0405E", "FF8AA0"));

    /// <summary>The same after a night of snow: it lies on the roof, the chimney and the flower box.</summary>
    public static Model SnowyHouse()
    {
        var side = Melt(.2, Box(2.0, .42, 2.95, .2).At(.86, .26),
            Group(Enumerable.Range(0, 5).Select(i => Ellipsoid(.3 + i % 2 * .16, .21, .36).At(1.84, .26, -1.16 + i * .58))));
        return House(Snow, Snow)
            .Add(Melt(.25, side.TurnZ(-44).At(-.02, 3.52), side.TurnY(180).TurnZ(44).At(.02, 3.52)), Snow)
            .Add(Ellipsoid(.4, .2, .4).At(.85, 3.98, -.35), Snow);
    }

    static Model House(Finish yard, Finish blooms) => new Model()
        .Add(Box(2.6, 2.0, 2.3, .12).At(0, 1.15)
            .Join(Extrude(Figure.Polygon((-1.2, 2.0), (1.2, 2.0), (0, 3.25)).Grow(.06), 2.2, .06)), Vinyl("F6DFB6", "FFF6E0", .5))
        .Add(Group(Box(2.35, .36, 2.85, .14).At(.98, 0).TurnZ(-44).At(-.02, 3.52),
            Box(2.35, .36, 2.85, .14).At(-.98, 0).TurnZ(44).At(.02, 3.52)), Vinyl("E2303A", "FF8566", .7))
        .Add(Box(.55, 1.0, .55, .08).At(.85, 3.35, -.35), Vinyl("B5602E", "DA8A50", .4))
        .Add(Box(.72, .2, .72, .08).At(.85, 3.85, -.35), Vinyl("F3DDB8", "FFF3DE"))
        .Add(Box(.84, 1.25, .2, .08).At(-.55, .80, 1.15), Vinyl("1E84C8", "5BB9F0", .7))
        .Add(Ball(.09).At(-.28, .80, 1.28), Gold).Fine()
        .Add(Box(.86, .80, .2, .08).At(.62, 1.15, 1.14), Vinyl("FFFFFF"))
        .Add(Box(.62, .56, .28, .04).At(.62, 1.15, 1.14), Glow("FFD04A"))
        .Add(Group(Box(.09, .6, .34, .03).At(.62, 1.15, 1.14), Box(.66, .09, .34, .03).At(.62, 1.15, 1.14)), Vinyl("FFFFFF"))
            .Fine()
        .Add(Group(new[] { .35, .62, .9 }.Select(x => Ball(.13).At(x, .76, 1.3))), blooms).Fine(.045)
        .Add(Box(3.1, .26, 2.9, .12).At(0, .13), yard)
        .Turn(-26);

    /// <summary>Four sails before a round tower.</summary>
    public static Model Mill()
    {
        var sails = Enumerable.Range(0, 4).Select(i => 45 + i * 90).ToArray();
        return new Model()
            .Add(Cone(1.45, .92, 4.3, .12).At(0, 2.3), Vinyl("F0D6B0", "FFF8E6", .5))
            .Add(Cone(1.2, .12, 1.35, .22).At(0, 5.05), Vinyl("E2303A", "FF8566", .7))
            .Add(Box(.86, 1.3, .4, .1).At(0, .95, 1.2), Vinyl("1E84C8", "5BB9F0", .7))
            .Add(Box(.56, .62, .4, .1).At(0, 2.9, .95), Glow("FFD04A"))
            .Add(Group(sails.Select(turn => Box(.17, 2.9, .16, .05).At(0, 1.45).TurnZ(turn))).At(0, 4.35, 1.45), Vinyl("B06A30", "DA9A58"))
            .Add(Group(sails.Select(turn => Box(.68, 2.1, .1, .04).At(.34, 1.75).TurnZ(turn))).At(0, 4.35, 1.4), Vinyl("FFE9D0", "FFFFFF"))
            .Add(Ball(.27).At(0, 4.35, 1.55), Gold)
            .Add(Cylinder(1.75, .28, .12).At(0, .14), Vinyl("4FB03E", "86DA5C", .4))
            .Turn(-20);
    }

    static readonly Finish Bark = Soft("8E5930", "BD8350"), Snow = Soft("CFE0F6", "FFFFFF");

    public static Model RoundTree() => new Model()
        .Add(Cone(.62, .40, 2.6, .1).At(0, 1.3), Bark)
        .Add(Melt(.35, Ball(1.7).At(0, 4.3), Ball(1.35).At(1.5, 3.6, .4), Ball(1.35).At(-1.5, 3.7, .3),
            Ball(1.2).At(.75, 5.5, -.2), Ball(1.15).At(-.75, 5.35, 0), Ball(1.2).At(0, 3.4, .9)), Soft("1F8C5A", "A0E866"))
        .Add(Group(Ball(.24).At(-.9, 4.9, 1.3), Ball(.24).At(.75, 4.9, 1.45), Ball(.24).At(-.35, 3.6, 2.02),
            Ball(.24).At(1.75, 3.5, 1.65)), Vinyl("E8283F", "FF7A6A", .8));

    public static Model PineTree() => new Model()
        .Add(Cone(.62, .40, 2.6, .1).At(0, 1.3), Bark)
        .Add(Melt(.5, Cone(2.2, .9, 2.2, .5).At(0, 3.0), Cone(1.75, .6, 2.0, .45).At(0, 4.7), Cone(1.2, .2, 2.0, .3).At(0, 6.3)),
            Soft("13786A", "66DCAA"));

    public static Model BlossomTree() => new Model()
        .Add(Cone(.62, .40, 2.6, .1).At(0, 1.3), Bark)
        .Add(Melt(.35, Ball(1.65).At(0, 4.3), Ball(1.3).At(1.6, 3.9, .3), Ball(1.3).At(-1.55, 4.0, .4), Ball(1.15).At(-.6, 5.5),
            Ball(1.05).At(.7, 5.4, .1), Ball(1.1).At(.2, 3.6, 1.0)), Soft("E86A98", "FFD0E0"));

    /// <summary>For the beach: a bent trunk, and leaves that hang all round.</summary>
    public static Model Palm()
    {
        var leaf = Extrude(Figure.Leaf(3.7, 1.5), .34, .14).TurnZ(-90).TurnX(90)
            .Warp(p => new(p.X, p.Y + .24f * p.X * p.X - .75f * p.X, p.Z), .6);
        var crown = Group(Enumerable.Range(0, 7).Select(i => leaf.TurnY(i * 360.0 / 7 + 12))).At(.95, 6.1);
        return new Model()
            .Add(Tube(.42, (0, 0, 0), (.05, 2, 0), (.35, 4, 0), (.95, 6, 0)).Carve(p => .05 * Cos(p.Y * 9), .9), Bark)
            .Add(crown, Soft("1F9A5E", "8FE06A"))
            .Add(Group(Ball(.36).At(.6, 5.75, .5), Ball(.36).At(1.35, 5.7, .45)), Soft("7A4524", "B5753E"));
    }

    /// <summary>The pine after a night of snow.</summary>
    public static Model SnowyPine() => new Model()
        .Add(Cone(.62, .40, 2.6, .1).At(0, 1.3), Bark)
        .Add(Cone(2.2, .9, 2.2, .5).At(0, 3.0), Soft("2E8C94", "FFFFFF"))
        .Add(Cone(1.75, .6, 2.0, .45).At(0, 4.7), Soft("4FA8AE", "FFFFFF"))
        .Add(Cone(1.2, .2, 2.0, .3).At(0, 6.3), Soft("74C2C8", "FFFFFF"));

    /// <summary>A maple in its autumn dress, with a branch or two that turned earlier.</summary>
    public static Model MapleTree() => new Model()
        .Add(Cone(.62, .40, 2.6, .1).At(0, 1.3), Bark)
        .Add(Melt(.35, Ball(1.7).At(0, 4.3), Ball(1.35).At(1.5, 3.6, .4), Ball(1.2).At(.75, 5.5, -.2), Ball(1.2).At(0, 3.4, .9)),
            Soft("C83A1E", "FF9440"))
        .Add(Melt(.35, Ball(1.35).At(-1.5, 3.7, .3), Ball(1.15).At(-.75, 5.35, 0)), Soft("E87A1A", "FFD25A"));

    /// <summary>White bark, and leaves like gold coins.</summary>
    public static Model GoldenBirch() => new Model()
        .Add(Cone(.46, .28, 3.4, .1).At(0, 1.7), Soft("E6DCD0", "FFFDF6"))
        .Paint(p => Max(Abs(Sin(p.Y * 2.6 + 1.5 * Sign(p.X + .12))) - .16, .05 - Abs(p.X + .12)), Soft("5A4654"))
        .Add(Melt(.25, Ball(1.15).At(-.55, 3.6, .2), Ball(1.05).At(.85, 3.75, .3), Ball(1.1).At(.45, 4.9), Ball(1.0).At(-.75, 4.85, .1),
            Ball(.95).At(0, 6.0), Ball(.8).At(.1, 4.2, .9)), Soft("F09A14", "FFE668"));

    /// <summary>Ribs all round, and a stalk that has dried in a bow.</summary>
    public static Model Pumpkin() => new Model()
        .Add(Ellipsoid(1.5, 1.12, 1.5)
            .Carve(p => .15 * (1 - Abs(Cos(5 * Heading(p)))) * Min(1, Sqrt(p.X * p.X + p.Z * p.Z)), .8).At(0, 1.08),
            Vinyl("E2560E", "FFA638", .6))
        .Add(Tube(.24, .15, (0, 2.0, 0), (.04, 2.4, 0), (.34, 2.66, .1)), Soft("4E8A34", "9CC85A")).Fine(.05)
        .Turn(-12);

    /// <summary>With red berries.</summary>
    public static Model Bush(string low, string high) => new Model()
        .Add(Melt(.25, Ball(1.0).At(0, .6), Ball(.78).At(1.05, .45, .1), Ball(.78).At(-1.05, .45, .2), Ball(.6).At(.5, .4, .7),
            Ball(.6).At(-.55, .4, .7)).Keep(Above(0), .1), Soft(low, high))
        .Add(Group(Ball(.17).At(.1, 1.15, .82), Ball(.17).At(1.05, .85, .72), Ball(.17).At(-1.0, .85, .80),
            Ball(.17).At(.45, .55, 1.28)), Vinyl("F0405E", "FF8A90"));

    /// <summary>In full bloom.</summary>
    public static Model RoseBush()
    {
        (double X, double Y, double Z)[] pink = [(.1, 1.25, .86), (1.15, .85, .72), (-.5, .5, 1.2)];
        (double X, double Y, double Z)[] yellow = [(-1.05, .95, .8), (.5, .55, 1.22), (.62, 1.42, .2)];
        static Solid Blooms((double X, double Y, double Z)[] places) => Group(places.Select(p => Ball(.3).At(p.X, p.Y, p.Z)));
        return new Model()
            .Add(Melt(.25, Ball(1.0).At(0, .6), Ball(.78).At(1.05, .45, .1), Ball(.78).At(-1.05, .45, .2), Ball(.6).At(.5, .4, .7),
                Ball(.6).At(-.55, .4, .7)).Keep(Above(0), .1), Soft("1F8A50", "7FD860"))
            .Add(Blooms(pink), Vinyl("F0508A", "FFB0CC", .5))
            .Add(Blooms(yellow), Vinyl("FFB02E", "FFE88A", .5));
    }

    /// <summary>Shelves that show a skin before it is bought: two columns of three stalls fit in.</summary>
    public static Model ShopDisplay()
    {
        const double Wide = 23.6, High = 24.6;
        var frame = Box(Wide, High, 5, .6).Cut(Box(Wide - 1.1, High - 1.1, 9, .4), .1);
        return new Model().Depth(1.6)
            .Add(frame, Vinyl("C27A34", "F0B468", .55)).Coarse(.22)
            .Add(Box(Wide - .8, High - .8, .4, .1).At(0, 0, -2.4), Vinyl("2A7288", "4696AA", .2)).Coarse(.22)
            .Add(Group(new[] { -3.95, 3.95 }.Select(y => Box(Wide - .8, .5, 4.6, .2).At(0, y))),
                Vinyl("C27A34", "F0B468", .55)).Coarse(.22);
    }
}
