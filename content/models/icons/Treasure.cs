/*
 * Builds the models of coins, chests, boxes, gifts, a pig and a basket. The private Coin and Gift
 * methods add their parts to a model they are given and pass each part through a place function,
 * so one design can stand alone or appear several times in a larger icon. They and Fill rely on
 * Add changing the model itself, as their callers drop the result. StarChest builds on Chest, and
 * both take the height of the opening from Edge, so that the star and the chest shift together.
 */
using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>What players collect and open. Icons fill a box of 4.6 round the origin.</summary>
static class Treasure
{
    static readonly Finish Wood = Vinyl("9A5726", "D18B4A", .45);

    /// <summary>
    /// Uses the overload below with a place function that changes nothing. There the layers are
    /// scaled after their z offsets are set, so a smaller coin keeps its proportions.
    /// </summary>
    public static Model Coin() => Coin(new Model(), s => s, 1).Turn(-20);

    /// <summary>The house's coin, with its clover.</summary>
    static Model Coin(Model model, Func<Solid, Solid> place, double size) => model
        .Add(place(Disc(1.95, .80, .26).Cut(Disc(1.48, .5, .12).At(0, 0, .56), .12).Scale(size)), Gold)
        .Add(place(Disc(1.38, .3, .08).At(0, 0, .26).Scale(size)), Vinyl("E87F08", "F9A21E", .8))
        .Add(place(Extrude(Figure.Clover(1.02), .50, .20).At(0, 0, .38).Scale(size)), Vinyl("FFB81C", "FFF08A", .95));

    /// <summary>A heap, for large sums.</summary>
    public static Model Coins()
    {
        var model = new Model();
        // The coin is laid flat, then tilted, then moved; moving it first would swing it round the
        // origin.
        Solid Lying(Solid coin, double x, double y, double z, double lean) => coin.TurnX(-90).TurnZ(lean).At(x, y, z);
        var stacks = new[] { (-1.05, 0.0, 3), (1.0, -.15, 2), (-.1, -.85, 1) };
        // Coins .50 thick rise in steps of .50, so they touch. The sine shifts each by at most
        // .08, which looks untidy yet comes out the same at each build.
        foreach (var (x, z, height) in stacks)
            for (var i = 0; i < height; i++)
                model.Add(Cylinder(1.05, .50, .17).At(x + .08 * Sin(i * 4 + x), -1.75 + i * .50, z - .4),
                    i % 2 == 0 ? Gold : Vinyl("FFA81A", "FFD94A", .9));
        // Rests on the stack of three, whose top is at -1.75 + 2 * .50 + .25 = -.5: scaled by .55
        // the coin is .44 thick, so its underside is at about -.54.
        Coin(model, s => Lying(s, -1.0, -.32, -.4, 6), .55);
        Coin(model, s => s.TurnX(-14).TurnZ(-14).At(.72, .28, .25), .78);
        return model.Turn(-8);
    }

    public enum Metal { Gold, Silver, Wood }

    /// <summary>A chest, shut or spilling coins.</summary>
    public static Model Chest(Metal metal, bool open)
    {
        // Wood has no arm of its own and is served by the default, as any other value would be.
        var (body, trim) = metal switch
        {
            Metal.Gold => (Vinyl("A8262F", "E8524A", .7), Gold),
            Metal.Silver => (Vinyl("2C58A8", "5A93E6", .7), Silver),
            _ => (Wood, Metallic("7E6A5C", "BBA694", .3)),
        };
        var low = Edge(open);
        // The space runs from low - 1.1 to above the edge, leaving a floor .6 thick and side walls
        // of .25. The trim goes through the same cut, or its bands would cross the inside.
        Solid Hollow(Solid s) => s.Cut(Box(3.0, 1.7, 1.8, .05).At(0, -.25 + low));
        // Opening turns the lid about its rear edge: the first At brings z -1.16, the dome's
        // radius, onto the axis, TurnX swings the lid, and the last At puts the edge back.
        Solid Lid(Solid s) => open ? s.At(0, 0, 1.16).TurnX(-62).At(0, .02 + low, -1.16) : s.At(0, .02 + low);
        var dome = Cylinder(1.16, 3.5, .14).TurnZ(90).Keep(Above(0), .1);
        var bands = Cylinder(1.24, .46, .10).TurnZ(90).Keep(Above(0)).At(1.28, 0).MirrorX()
            .Join(Box(3.64, .32, 2.44, .1).At(0, .14));
        if (open)
        {
            // Hollowing happens before Lid moves the parts, since the inside is given in the lid's
            // own position. The bands are cut .08 deeper, to radius 1.0, so they end within the
            // dome's wall of .92 to 1.16 and do not show inside.
            var inside = Cylinder(.92, 3.05, .05).TurnZ(90);
            (dome, bands) = (dome.Cut(inside), bands.Cut(inside.Grow(.08)));
        }
        // Parts are measured from low, the edge of the chest. The shut clasp reaches from -.60 to
        // .36 about that edge and so covers the seam; the open one sits lower and ends at .03,
        // clear of the gap.
        var model = new Model()
            .Add(Hollow(Box(3.5, 1.7, 2.3, .16).At(0, -.85 + low)), body)
            .Add(Hollow(Group(Box(3.64, .36, 2.44, .1).At(0, -.17 + low), Box(.46, 1.8, 2.46, .1).At(1.28, -.85 + low).MirrorX(),
                Box(3.64, .30, 2.44, .1).At(0, -1.62 + low))), trim)
            .Add(Lid(dome), body)
            .Add(Lid(bands), trim)
            .Add(Box(.84, .96, .3, .14).At(0, (open ? -.45 : -.12) + low, 1.22), Vinyl("FFCF3A", "FFF0A0", .95))
            .Add(Ellipsoid(.14, .21, .08).At(0, (open ? -.45 : -.12) + low, 1.38), Vinyl("5A3326")).Fine();
        if (open) Fill(model, low);
        return model.Turn(-24);
    }

    /// <summary>The height at which a chest opens. An open one stands lower, for its lid needs the room above.</summary>
    static double Edge(bool open) => open ? -.42 : -.25;

    static void Fill(Model model, double low)
    {
        model.Add(Ellipsoid(1.42, .5, .88).At(0, low - .1), DarkGold);
        for (var i = 0; i < 13; i++)
        {
            // Thirteen coins make rows of 5, 5 and 3, the odd row shifted by .25. For i = 7, row
            // is 1, x is .25 and z is -.05. The last factor heaps the coins up towards the middle;
            // x stays within 1.37, so it never drops below zero.
            var row = i / 5;
            double x = (i % 5 - 2) * .56 + row % 2 * .25, z = -.55 + .5 * row;
            model.Add(Cylinder(.48, .20, .08).TurnX(50 + 20 * Sin(i * 3)).TurnY(40 * Sin(i * 7))
                .At(x, low + .34 - .13 * row + .26 * (1 - Abs(x) / 1.5), z), Vinyl("FFA818", "FFE65A", .95)).Fine(.045);
        }
        model
            .Add(Ball(.34).At(-.62, low + .5, .52), Glass("E01F58", "FF7AA0"))
            .Add(Ball(.30).At(.78, low + .42, .55), Glass("1C8FE8", "7ADCFF"));
    }

    /// <summary>The box after a won level, with a star on its lid.</summary>
    public static Model PrizeBox(bool open)
    {
        Finish blue = Vinyl("1E74DC", "5CB6FF", .8), lid = Vinyl("2F8BF0", "7CCBFF", .8);
        // The lid is turned about its own middle and then set behind the box, not hinged as in
        // Chest. The star passes through here too and so follows the lid.
        Solid Tip(Solid s) => open ? s.TurnX(-58).At(0, .95, -1.5) : s.At(0, .35);
        // The gold band gets the same hollow as the box, or it would stand as a wall across the
        // open inside.
        var model = new Model()
            .Add(Box(3.1, 2.1, 2.5, .22).At(0, -.95).Cut(Box(2.6, 2.0, 2.0, .1).At(0, -.3), .04), blue)
            .Add(Box(.7, 2.14, 2.56, .08).At(0, -.95).Cut(Box(2.6, 2.0, 2.0, .1).At(0, -.3)), Gold)
            .Add(Tip(Box(3.45, .74, 2.85, .22)), lid)
            .Add(Tip(Box(.7, .80, 2.92, .12)), Gold)
            .Add(Tip(Extrude(Figure.Star(5, .95, .54, .17), .5, .2).TurnX(open ? -90 : 0)
                .At(0, open ? .5 : .72, open ? 0 : .35)), Vinyl("FFB016", "FFEE6A", .95));
        // The glowing sheet fills the hollow from side to side, and its top at y -.2 stays below
        // the rim at .1.
        if (open)
            model
                .Add(Box(2.6, .3, 2.0, .1).At(0, -.35), Glow("FFF3A8"))
                .Add(Extrude(Figure.Star(5, .85, .47, .14), .44, .18).TurnZ(12).At(0, .45, .45), Vinyl("FFB016", "FFEE6A", .95))
                .Add(Group(Extrude(Figure.Star(4, .42, .15, .04), .2, .07).At(-.95, 1.05, .5),
                    Extrude(Figure.Star(4, .34, .12, .04), .2, .07).At(.95, .95, .5)), Glow("FFF3B0")).Fine();
        return model.Turn(-20);
    }

    /// <summary>The chest that stars fill.</summary>
    public static Model StarChest(bool open)
    {
        var model = Chest(Metal.Gold, open);
        // The star is placed in the same coordinates as the clasp, although Chest has already
        // called Turn. Edge has to be added here because Chest does not hand out its height.
        return model.Add(Extrude(Figure.Star(5, .72, .40, .12), .4, .16).At(0, (open ? -.95 : -.72) + Edge(open), 1.42),
            Vinyl("FFC21F", "FFF08A", .95));
    }

    public static Model Gift() => Gift(new Model(), s => s, "6B32D6", "B98CFF").Turn(-28);

    static Model Gift(Model model, Func<Solid, Solid> place, string low, string high)
    {
        Finish paper = Vinyl(low, high, .75), ribbon = Vinyl("FFB01A", "FFE35E", .85);
        // The ribbon's boxes are slightly larger than what they wrap, 2.78 against 2.7 and 3.14
        // against 3.05, so they stand proud instead of sharing a face with the paper.
        return model
            .Add(place(Box(2.7, 2.0, 2.7, .16).At(0, -.95)), paper)
            .Add(place(Box(3.05, .72, 3.05, .16).At(0, .20)), Vinyl(high, high, .75))
            .Add(place(Group(Box(.62, 2.04, 2.78, .05).At(0, -.94), Box(2.78, 2.04, .62, .05).At(0, -.94),
                Box(.62, .80, 3.14, .1).At(0, .20), Box(3.14, .80, .62, .1).At(0, .20))), ribbon)
            .Add(place(Tube(.24, (0, .62, 0), (.55, 1.45, 0), (1.22, 1.42, 0), (1.05, .82, 0), (0, .66, 0)).MirrorX().TurnY(28)
                .Join(Ball(.34).At(0, .80), .05)), ribbon);
    }

    /// <summary>Gifts on a chain: the next one opens when the first is taken.</summary>
    public static Model LinkedGifts()
    {
        var model = new Model();
        Gift(model, s => s.TurnY(-24).Scale(.70).At(-.98, -.62, .4), "D8203A", "FF7A70");
        Gift(model, s => s.TurnY(-24).Scale(.70).At(1.02, .72, -.8), "1E8FDC", "7CCBFF");
        // The links' centres lie .40 across and .31 up from one another, a slope of about 38
        // degrees, which is the last turn. The middle link is rolled by 10 and its neighbours by
        // 80, so they pass through each other.
        static Solid Link(double x, double y, double turn) =>
            Ring(.26, .1).Stretch(1.5, 1, 1).TurnX(turn).TurnZ(38).At(x, y, .55);
        return model
            .Add(Group(Link(-.28, .18, 80), Link(.52, .80, 80)), Silver).Fine(.045)
            .Add(Link(.12, .49, 10), DarkSilver).Fine(.045);
    }

    public enum Pig { Hungry, Full, Glass, Golden }

    // Coins that did not fit into the pig.
    static readonly (double X, double Y, double Z, double Turn)[] Spilled =
        [(-1.9, -1.75, 1.0, 20), (2.0, -1.7, .9, -30), (.1, -1.85, 1.55, 60), (-1.2, 1.25, .5, 30), (.75, 1.3, .2, -25)];

    /// <summary>
    /// Fed with coins until no more fit. Two have a window in their side: behind one is nothing yet, behind the other only gold.
    /// </summary>
    public static Model PiggyBank(Pig pig)
    {
        const double Rim = .12;
        // Below zero within an ellipse round y -.36, and only where z is positive, so the far side
        // gets no window. It counts in shares of the ellipse, not in lengths: taking off Rim
        // widens it by 12 percent.
        static double Window(Vector3 p) => Max(Sqrt(Sq(p.X / .96) + Sq((p.Y + .36) / .92)) - 1, -p.Z);
        static double Sq(double side) => side * side;
        var (skin, nose) = (Vinyl("EC5A92", "FFA8CA", .85), Vinyl("F573A6", "FFA6C8", .8));
        var model = new Model()
            .Add(Melt(.25, Ellipsoid(1.72, 1.42, 1.38).At(-.1, -.35), Capsule((.85, -1.2, .6), (.9, -1.75, .65), .36).MirrorZ(),
                Capsule((-1.0, -1.2, .6), (-1.05, -1.75, .65), .36).MirrorZ()), skin);
        // The pale rim is painted first and the smaller window over it; the other way round the
        // rim would cover the window. Both must come before the next Add.
        if (pig is Pig.Glass or Pig.Golden)
            model.Paint(p => Window(p) - Rim, Vinyl("FFE3EE", "FFFFFF", .9))
                .Paint(Window, pig == Pig.Golden ? Gold : Vinyl("7FB9D6", "D9F4FF", .95));
        model
            .Add(Cylinder(.58, .55, .16).TurnZ(90).At(1.68, -.30), nose)
            .Add(Ellipsoid(.08, .17, .10).At(1.96, -.28, .2).MirrorZ(), Vinyl("A8305F")).Fine()
            .Add(Leaf(.95, .85).TurnX(30).TurnZ(-25).At(.62, .62, .62).MirrorZ(), nose)
            .Add(Ellipsoid(.14, .21, .13).At(1.28, .12, .80).MirrorZ(), Ink).Fine()
            .Add(Ball(.06).At(1.36, .2, .90).MirrorZ(), Glow("FFFFFF")).Fine(.025)
            .Add(Tube(.11, (-1.7, -.2, 0), (-2.05, .05, .1), (-1.95, .35, 0), (-2.2, .4, -.1)), skin).Fine(.045)
            .Add(Box(1.1, .1, .28, .04).At(-.2, 1.06), Vinyl("A8305F"));
        // Scaled by .42 the coin has a radius of .82, so its lower edge at .70 is below the slot
        // at 1.06 and it looks stuck there.
        Coin(model, s => s.At(-.2, 1.52), .42);
        // Coins above y 0 lean back by 20 against the pig; those on the ground are tipped by 68
        // and lie nearly flat.
        if (pig == Pig.Full)
            foreach (var (x, y, z, turn) in Spilled)
                Coin(model, s => s.TurnX(y > 0 ? -20 : -68).TurnZ(turn).At(x, y, z), .34);
        return model.Turn(-30);
    }

    /// <summary>An egg hunt's basket.</summary>
    public static Model EggBasket()
    {
        // The product changes sign with either sine, so bumps and dents of at most .05 alternate
        // both round the basket and up its side.
        static double Weave(Vector3 p) => .05 * Sin(Heading(p) * 16) * Sin(p.Y * 9);
        Solid Egg(double x, double y, double z, double lean) =>
            TurnedSmooth(.06, (0, -.9), (.48, -.78), (.68, -.2), (.52, .5), (.24, .88), (0, .98)).TurnZ(lean).At(x, y, z);
        // The paint functions see final positions, not the egg's own: the bands centre on y .2 and
        // do not lean with the eggs. The last one gives just 1 or -1, painting where the product
        // of sines is at least .1.
        return new Model()
            .Add(Cone(1.35, 1.85, 1.7, .16).Carve(Weave, .8).At(0, -1.1), Soft("B8722E", "E6AC5E"))
            .Add(Ring(1.8, .2).Carve(p => .04 * Sin(Heading(p) * 22), .85).At(0, -.25), Soft("C9853C", "F0BC72"))
            .Add(Tube(.17, (-1.75, -.3, 0), (-1.55, 1.1, 0), (0, 1.95, 0), (1.55, 1.1, 0), (1.75, -.3, 0)),
                Soft("C9853C", "F0BC72"))
            .Add(Egg(-.85, .25, .35, 14), Vinyl("17A295", "7BE8D4", .9))
                .Paint(p => Abs(p.Y - .2 - .12 * Sin(p.X * 9)) - .1, Vinyl("FFF7E3", gloss: .9))
            .Add(Egg(.78, .22, .4, -16), Vinyl("8B3FE0", "C98BFF", .9))
                .Paint(p => Abs(p.Y - .2) - .12, Vinyl("FFC21F", gloss: .9))
            .Add(Egg(-.02, .5, .1, 3), Vinyl("EE3A5E", "FF9AAE", .9))
                .Paint(p => Sin(p.X * 8) * Sin(p.Y * 8) - .1 < 0 ? 1 : -1, Vinyl("FFF7E3", gloss: .9))
            .Turn(-12);
    }
}
