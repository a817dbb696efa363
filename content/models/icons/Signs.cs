/*
 * Builds icon models by placing simple solids, pairing them with finishes and collecting them in a
 * new Model that the caller gets back. Solids start at the origin and pass through chained steps:
 * a turn swings them round the origin, so At before TurnZ moves a part along an arc, while At
 * after TurnZ sets its final place. Paint follows the Add it belongs to and takes a function that
 * is below zero where the second finish goes. The three hearts share one body; the other icons
 * stand alone.
 */
using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>Lives, keys, tabs and events.</summary>
static class Signs
{
    /// <summary>
    /// The expression runs anew at each read, while HeartRed is made once. EndlessHeart sets its
    /// tube at z .92 to suit the depth of 1.7, so change the two together.
    /// </summary>
    static Solid HeartBody => Extrude(Figure.Heart(1.95), 1.7, .80).At(0, .15);
    static readonly Finish HeartRed = Vinyl("DE1050", "FF6C88", .95);

    public static Model Heart() => new Model().Add(HeartBody, HeartRed).Turn(-12);

    // A lying eight.
    static Solid Endless => Tube(.19,
        [.. Enumerable.Range(0, 13).Select(i => (1.08 * Sin(i * PI / 6), .5 * Sin(i * PI / 3), .03 * Cos(i * PI / 6)))]);

    /// <summary>Lives without end.</summary>
    public static Model EndlessHeart() => new Model()
        .Add(HeartBody, HeartRed)
        .Add(Endless.At(0, .15, .92), Vinyl("FFF3E0", "FFFFFF", .8)).Fine(.045)
        .Turn(-8);

    /// <summary>One life less.</summary>
    public static Model BrokenHeart()
    {
        // Asin of Sin is a triangle wave, and 2 / PI brings it to -1..1. The zero line is thus a
        // zigzag in x between -.27 and .37, repeating about every 2.4 in y; values to its right
        // are positive.
        static double Crack(Vector3 p) => p.X - .32 * (2 / PI) * Asin(Sin(p.Y * 2.6 + .6)) - .05;
        // Side 1 keeps what lies right of the crack, where Crack exceeds .09, and side -1 what
        // lies left, below -.09, so a gap exists even before the halves are moved apart. The
        // zigzag makes Crack up to 1.13 times as steep as a true distance; .75 brings that to .85,
        // so the way to the cut is not overstated.
        Solid Half(int side) => HeartBody.Keep(From(p => (-side * Crack(p) + .09) * .75), .12).TurnZ(-7 * side).At(.14 * side, 0);
        return new Model().Add(Half(1), Vinyl("B0104A", "F25A7C", .9)).Add(Half(-1), Vinyl("C8104C", "FF6C88", .9)).Turn(-8);
    }

    public static Model Key()
    {
        // The hole is cut before the shaft is joined, so a longer shaft would close it again: the
        // shaft's top at -.7 + 1.4 = .7 stays just below the hole's edge at 1.2 - .46 = .74.
        var key = Figure.Circle(1.15).Cut(Figure.Circle(.46)).At(0, 1.2).Join(Figure.Rectangle(.68, 2.8, .2).At(0, -.7), .12)
            .Join(Figure.Rectangle(.9, .5, .12).At(.62, -1.76), .06).Join(Figure.Rectangle(.7, .5, .12).At(.54, -.92), .06);
        // The hoop is moved to the hole's centre first and then swung by the same -38 as the key;
        // with different angles it would leave the hole.
        return new Model().Add(Extrude(key, .72, .26).TurnZ(-38), Gold)
            .Add(Hoop(.80, .15).At(0, 1.2, .30).TurnZ(-38), DarkGold).Turn(-10);
    }

    public static Model Padlock(bool keyhole)
    {
        // The body's top is at -.75 + 1.2 = .45, so the shackle's ends at y .2 are sunk into it.
        var model = new Model()
            .Add(Box(2.9, 2.4, 1.25, .45).At(0, -.75), Gold)
            .Add(Tube(.27, (-.92, .2, 0), (-.92, 1.0, 0), (-.62, 1.62, 0), (0, 1.86, 0), (.62, 1.62, 0), (.92, 1.0, 0),
                (.92, .2, 0)), Silver);
        // Add changes the model itself, so its result can be dropped here. The body's front is at
        // z .625, and the keyhole at .60 has to follow if that depth changes.
        if (keyhole)
            model.Add(Extrude(Figure.Circle(.36).At(0, -.5)
                .Join(Figure.Polygon((-.14, -.5), (.14, -.5), (.26, -1.25), (-.26, -1.25)).Grow(.05)), .2, .06).At(0, 0, .60),
                Vinyl("5A3326", "7A4A34")).Fine(.045);
        return model.Turn(keyhole ? -16 : 0);
    }

    public static Model Gear()
    {
        // The foot at y 1.2 lies well inside the wheel's radius of 1.45, so no gap shows between
        // tooth and wheel. The centre hole is cut after the joins, which therefore cannot fill it.
        var tooth = Figure.Polygon((-.42, 1.2), (.42, 1.2), (.28, 1.86), (-.28, 1.86)).Grow(.10);
        return new Model()
            .Add(Extrude(tooth.LikeHours(8).Join(Figure.Circle(1.45), .12).Cut(Figure.Circle(.62), .05), .95, .26),
                Vinyl("7485AE", "D3DFF4", .85))
            .Add(Hoop(.86, .14).At(0, 0, .46), Vinyl("8E9DC0", "B5C3DE"))
            .Turn(-14);
    }

    public static Model Speaker() => new Model()
        .Add(Extrude(Figure.Polygon((-1.75, -.55), (-1.0, -.55), (.05, -1.45), (.05, 1.45), (-1.0, .55), (-1.75, .55)).Grow(.16),
            1.1, .30), Vinyl("245FE0", "6CB4FF", .9))
        .Add(Extrude(Figure.Line(.36, Figure.Arc(.1, 0, .85, -42, 42)).Join(Figure.Line(.36, Figure.Arc(.1, 0, 1.55, -42, 42))),
            .6, .2), Vinyl("FF9A1E", "FFDC4A", .85))
        .Turn(-10);

    public static Model Calendar()
    {
        // The rows hold four, two and two days: the right half of the lower rows stays free for
        // the tick, which spans x .15 to 1.15.
        Solid Day(double x, double y) => Box(.50, .44, .16, .08).At(x, y, .36);
        return new Model()
            .Add(Box(3.3, 3.1, .7, .26).At(0, -.25), Vinyl("F5EAD6", "FFFDF6", .5))
                .Paint(p => .42 - p.Y, Vinyl("E2304A", "FF6A70", .75))
            .Add(Capsule((.85, 1.0, .2), (.85, 1.65, .2), .17).MirrorX(), Silver)
            .Add(Group(Day(-1.0, -.12), Day(-.33, -.12), Day(.33, -.12), Day(1.0, -.12), Day(-1.0, -.76), Day(-.33, -.76),
                Day(-1.0, -1.38), Day(-.33, -1.38)), Vinyl("A9C4E8", "C8DAF2")).Fine(.045)
            .Add(Extrude(Figure.Line(.36, (.15, -.95), (.50, -1.32), (1.15, -.55)), .38, .14).At(0, 0, .42),
                Vinyl("1FA854", "52D87E", .8))
            .Turn(-18);
    }

    /// <summary>New looks for the shop.</summary>
    public static Model PaintRoller() => new Model()
        .Add(Cylinder(.78, 3.0, .2).TurnZ(90).At(-.25, 1.15), Vinyl("7A3FE0", "B98CFF", .8))
            .Paint(p => p.Y - .72 - .2 * Sin(p.X * 4), Vinyl("FF5FA0", "FF8CBC", .9))
        .Add(Cylinder(.3, 3.5, .1).TurnZ(90).At(-.25, 1.15), Silver)
        .Add(Tube(.15, (1.45, 1.15, 0), (1.98, 1.1, 0), (1.98, .1, 0), (1.2, -.22, 0), (.1, -.3, 0), (-.05, -.9, 0)), Silver)
        .Add(Capsule((-.05, -.95, 0), (-.05, -1.9, 0), .36, .42), Vinyl("F2803A", "FFB05E", .8))
        .Turn(-12);

    /// <summary>Two steps further.</summary>
    public static Model Footprints()
    {
        var toes = new[] { (-.52, 1.28, .30), (-.02, 1.42, .23), (.36, 1.30, .20), (.64, 1.05, .18), (.82, .74, .16) };
        var foot = Figure.Ellipse(.72, .68).At(.04, .38).Join(Figure.Ellipse(.46, .62).At(.06, -.92), .9);
        // These joins have no softness, unlike the .9 between ball and heel, so the toes keep
        // their round outlines.
        foreach (var (x, y, size) in toes) foot = foot.Join(Figure.Circle(size).At(x, y));
        // A negative side asks the same foot for the distance at -X, which mirrors it. The lambda
        // reads the variable foot when it is called, so foot must be complete by then and not be
        // reassigned later.
        Solid Step(double x, double y, int side, double turn) =>
            Extrude(side > 0 ? foot : new Figure(p => foot.Distance(p with { X = -p.X })), .6, .2).Scale(.95).TurnZ(turn)
            .At(x, y);
        return new Model()
            .Add(Step(-1.05, -.62, -1, 10), Vinyl("1E9BDC", "7AD8FF", .85))
            .Add(Step(1.02, .42, 1, -10), Vinyl("F2700F", "FFB53A", .85))
            .Turn(-10);
    }

    /// <summary>Sweepers' duel.</summary>
    public static Model Brooms()
    {
        // Adds to the model it is given and returns it, so the nested calls below put both brooms
        // into one icon. Side sets the lean and the depth: at z -.3 and .3 the handles, .17 in
        // radius, cross without touching.
        static Model Broom(Model model, int side, string low, string high)
        {
            Solid Lean(Solid s) => s.TurnZ(38 * side).At(0, -.1, side * .3);
            return model
                .Add(Lean(Capsule((0, -.6, 0), (0, 2.4, 0), .17)), Vinyl("B8722E", "EDB56A", .5))
                .Add(Lean(Cone(.95, .42, 1.35, .12).Stretch(1, 1, .55).Carve(p => .04 * Cos(p.X * 16), .85).At(0, -1.5)),
                    Soft("E09A1E", "FFD05A"))
                .Add(Lean(Cylinder(.48, .42, .12).Stretch(1, 1, .75).At(0, -.72)), Vinyl(low, high, .8));
        }
        return Broom(Broom(new Model(), -1, "1E78D8", "6ABBFF"), 1, "D8203A", "FF6F66");
    }

    /// <summary>Nobody knows yet: a patch of felt with its stitches. Both sides say so, because it may be seen from behind.</summary>
    public static Model QuestionPlate()
    {
        // The sign is moved to z .27 before it is copied, so TurnY(180) carries the copy to z -.27
        // and it reads the right way round from behind.
        var sign = Extrude(Figure.Sign('?', .38), .3, .12).Scale(.7).At(0, 0, .27);
        return new Model()
            .Add(Disc(1.02, .36, .17), Soft("F58A12", "FFB93A"))
            .Add(Disc(.76, .44, .08), Soft("FFF1D6", "FFFFFF") with { Glows = true })
            .Add(Capsule((-.09, .89, 0), (.09, .89, 0), .045).LikeHours(14).At(0, 0, .17).MirrorZ(), Soft("FFF1D6", "FFFFFF")).Fine()
            .Add(Group(sign, sign.TurnY(180)), Soft("6A32DC", "8C58EC")).Fine();
    }

    /// <summary>Points at what comes next; the fingertip lies at the top left.</summary>
    public static Model Hand()
    {
        Finish glove = Vinyl("F6E6D6", "FFFFFF", .6);
        // The second capsule is the pointing finger. Its end at (-.5, 1.75) comes to about (-1.02,
        // 1.51) after the turn by 18, which puts the fingertip at the top left. The other parts
        // need that same turn to stay on the hand.
        var palm = Melt(.3, Box(1.9, 1.7, 1.0, .45).At(.1, -.45), Capsule((-.45, .2, .1), (-.5, 1.75, .15), .40, .36),
            Capsule((-.95, -.55, .2), (-1.3, .15, .3), .36, .33));
        return new Model()
            .Add(palm.TurnZ(18), glove)
            .Add(Group(Capsule((.22, .35, .35), (.22, -.15, .62), .34), Capsule((.80, .22, .3), (.78, -.25, .55), .32))
                .TurnZ(18), glove)
            .Add(Cylinder(.92, .62, .2).Stretch(1, 1, .75).At(.1, -1.55).TurnZ(18), Vinyl("E0344A", "FF7A70", .8))
            .Turn(-12);
    }

    /// <summary>A pennant from the seaside.</summary>
    public static Model Pennants()
    {
        // The flag is drawn with the middle of its top edge at the origin and turned there, so x
        // and y name the point it hangs from, whatever its lean.
        Solid Flag(double x, double y, double lean) =>
            Extrude(Figure.Polygon((-.46, 0), (.46, 0), (0, -1.3)).Grow(.10), .26, .1).TurnZ(lean).At(x, y);
        return new Model()
            .Add(Tube(.1, (-2.2, .85, 0), (-1.1, .42, 0), (0, .28, 0), (1.1, .42, 0), (2.2, .85, 0)), Vinyl("FFF1D6"))
            .Add(Group(Flag(-1.5, .48, -16), Flag(1.5, .48, 16)), Vinyl("1E8FDC", "7CCBFF", .7))
            .Add(Flag(0, .22, 0), Vinyl("F2503F", "FF9A7E", .7));
    }

    /// <summary>Where a fair is, there is something going on.</summary>
    public static Model Marquee()
    {
        // Depends on the angle round the pole alone, so the stripes of wall and roof meet. Eight
        // waves give eight cream and eight red stripes of 22.5 degrees; straight ahead the value
        // is -1, so a cream one faces the front.
        static double Stripes(Vector3 p) => -Cos(8 * Atan2(p.X, p.Z));
        Finish red = Vinyl("E8344A", "FF8278", .7), cream = Vinyl("FFEBCB", "FFFDF4", .7);
        // The wall ends at y -.3 and the roof begins at -.425, so the two overlap and leave no
        // slit.
        return new Model()
            .Add(Cylinder(1.34, 1.7, .14).At(0, -1.15), red).Paint(Stripes, cream)
            .Add(Cone(1.95, .16, 1.75, .16).At(0, .45), red).Paint(Stripes, cream)
            .Add(Extrude(Figure.Polygon((-.5, 0), (.5, 0), (0, 1.35)).Grow(.06), .3, .1).At(0, -1.95, 1.3), Vinyl("1D5670", "2F7F9B", .4))
            .Add(Capsule((0, 1.2, 0), (0, 2.1, 0), .08), Gold)
            .Add(Extrude(Figure.Polygon((0, -.32), (0, .32), (.95, 0)).Grow(.07), .16, .06).At(.1, 1.85),
                Vinyl("1E8FDC", "7CCBFF", .7)).Fine(.045);
    }

    /// <summary>
    /// Leaf and rib are laid out upright and then turned alike. The rib starts at y -2.3, below the
    /// leaf's foot at -1.95, and so also makes the stalk.
    /// </summary>
    public static Model GreenLeaf() => new Model()
        .Add(Leaf(3.9, 2.1, .4, .2).At(0, -1.95).TurnZ(-52), Vinyl("239C3E", "9BE85C", .8))
        .Add(Capsule((0, -2.3, .1), (0, 1.2, .30), .12, .07).TurnZ(-52), Vinyl("C9F08A", gloss: .6)).Fine(.045);

    /// <summary>A tear-shaped lolly, for the sweet shop's racks.</summary>
    public static Model SmallLolly() => new Model()
        .Add(Capsule((-1.9, -.5, 0), (.2, .05, 0), .14), Vinyl("FFF3DC", "FFFFFF"))
        .Add(Disc(1.2, .8, .34).At(.9, .25), Vinyl("F93A70", "FF8FB0", .95))
        .Paint(p => Sin(2 * Atan2(p.X - .9, p.Y - .25) + 4.2 * Sqrt((p.X - .9) * (p.X - .9) + (p.Y - .25) * (p.Y - .25))),
            Vinyl("FFF4E0", gloss: .95))
        .Turn(-8);
}
