using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>Market stalls. The scalloped awning is a mesh of its own, so that it can lie over the goods.</summary>
static class Racks
{
    const double Top = 3.83, Front = 3.1, Back = -3.7, Floor = RackPlan.FrontY * 10, Step = RackPlan.BackY * 10;

    static readonly Finish Cream = Vinyl("F3DDB8", "FFF3DE", .5);
    static readonly Finish Wood = Vinyl("D0812F", "F7BC6E", .6);

    // How far the next gap between two planks is.
    static double Seam(double x, double plank) => Abs(x - plank * Round(x / plank));

    static double Wide(int cells) => RackPlan.Width(cells) * 10;

    /// <summary>Posts, shelves and the wooden lip.</summary>
    public static Model Stall(int cells)
    {
        var model = Case(cells, Vinyl("235F78", "3A89A0", .15), Vinyl("3E8FA4", "5AA9BA", .25));
        return AddAwning(model, cells, Wood, ghost: true);
    }

    static Model Case(int cells, Finish wall, Finish shelf)
    {
        double wide = Wide(cells), inner = wide - .62, deep = Front - Back, middle = (Front + Back) / 2;
        // The posts end inside the roof.
        var posts = Box(wide - .1, 2 * Top - .3, deep - .2, .30).At(0, -.15, middle)
            .Cut(Box(inner, 6.45, deep + 4, .24).At(0, -.18, middle), .08);
        return new Model().Depth(1.6)
            .Add(posts, Cream).Coarse()
            .Add(Box(inner + .2, 2 * Top - .5, .3, .05).At(0, 0, Back + .35), wall).Coarse()
            .Paint(p => Seam(p.X, 1.75) - .07, wall with { Low = wall.Low * .86f, High = wall.High * .86f })
            .Add(Box(inner + .1, Step + Top, 2.9, .10).At(0, (Step - Top) / 2, Back + 1.6), shelf).Coarse()
            .Add(Box(inner + .1, Floor + Top, deep - .3, .06).At(0, (Floor - Top) / 2, middle), shelf).Coarse()
            // Narrower than an awning: where racks stand on each other, that of the lower one hides it, also when seen from the side.
            .Add(Box(wide - .24, .94, .76, .30).At(0, -Top + .46, Front + .04), Wood).Coarse(.08);
    }

    /// <summary>Coral as a rule, amber against the clock, blue-gray when locked, grape for surprises.</summary>
    public static Model Awning(int cells, string low, string high) => Awning(cells, Vinyl(low, high, .45));

    /// <summary>The same in the cloth that the player has chosen.</summary>
    public static Model ChosenAwning(int cells) => Awning(cells, Vinyl("E2E2E2", "FFFFFF", .45) with { IsClad = true });

    static Model Awning(int cells, Finish cloth) => AddAwning(new Model().Depth(1), cells, cloth, ghost: false);

    static Model AddAwning(Model model, int cells, Finish cloth, bool ghost)
    {
        double wide = Wide(cells), scallop = wide / (cells * 4);
        var trim = new Figure(p =>
        {
            var nearest = (Floor(p.X / scallop) + .5) * scallop;
            double x = p.X - nearest, y = p.Y;
            var tongue = y < 0 ? Sqrt(x * x + y * y * 1.3) - scallop * .49 : Abs(x) - scallop * .49;
            return (float)Max(Max(tongue, y - .72), Abs(p.X) - wide / 2);
        });
        var roof = Box(wide, .66, Front - Back, .28).At(0, Top - .33, (Front + Back) / 2);
        model.Add(roof, cloth).Coarse(.08);
        // The chosen cloth brings its own stripes.
        if (!cloth.IsClad) model.Paint(p => -Sin((p.X + wide / 2) * PI / scallop), cloth.Lighter(.22f));
        if (ghost) model.Ghost();
        model.Add(Extrude(trim, .34, .12).At(0, Top - .95, Front + .06), Vinyl("FFE9C8", "FFF8E8", .6))
            .Paint(p => Sin((p.X + wide / 2) * PI / scallop), cloth).Coarse(.075);
        if (ghost) model.Ghost();
        return model;

        static double Floor(double x) => Math.Floor(x);
    }

    /// <summary>A cabinet that hands out one surprise at a time: only its middle is open.</summary>
    public static Model SurpriseStall()
    {
        var model = Case(3, Vinyl("4A2A96", "7A50D8", .2), Vinyl("9C78EE", "BBA0FF", .3));
        var panel = Figure.Rectangle(2.3, 5.3, .5);
        var mark = Extrude(Figure.Sign('?', .36), .3, .12).Scale(1.25);
        model
            .Add(Box(3.1, 6.3, .5, .2).At(3.62, -.05, Front - .35).MirrorX(), Vinyl("5A2FC4", "8A5CEB", .7))
            .Paint(p => panel.Distance(new(Abs(p.X) - 3.62f, p.Y + .05f)), Vinyl("7646DE", "B48CFF", .7))
            .Add(Group(mark.TurnZ(8).At(-3.62, .1, Front - .05), mark.TurnZ(-8).At(3.62, .1, Front - .05)),
                Vinyl("FFB61E", "FFE45A", .9)).Fine(.045);
        return AddAwning(model, 3, Wood, ghost: true);
    }

    /// <summary>A door that swings round its left edge, which lies at the origin.</summary>
    public static Model Shutter(int cells)
    {
        double wide = Wide(cells) - .5, high = 6.3, plank = wide / Round(wide / 1.5);
        return new Model()
            .Add(Box(wide, high, .3, .12).At(0, .05), Vinyl("2E94A6", "5CC4CE", .5)).Coarse(.07)
            .Paint(p => Seam(p.X + wide / 2, plank) - .06, Vinyl("1F7187", "3497A8", .4))
            .Add(Group(Box(wide, .62, .44, .16).At(0, 2.6), Box(wide, .62, .44, .16).At(0, -2.5)), Cream).Coarse(.07)
            .Add(Tube(.07, (-1.1, 1.0, .25), (0, 1.95, .35), (1.1, 1.0, .25)), Vinyl("D9B985")).Fine()
            .Add(Box(3.3, 1.9, .3, .3).At(0, -.1, .3), Vinyl("FFF1D4", "FFFBF0", .5))
            .Add(Extrude(Figure.Clover(.62), .3, .12).At(0, -.1, .45), Vinyl("2FA84F", "7BE06A", .8))
            .Add(Ball(.2).At(0, 1.9, .35), Gold)
            .TurnsRound(-wide / 2, 0);
    }
}
