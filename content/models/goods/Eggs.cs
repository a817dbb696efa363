using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>
/// Painted eggs: somebody waits inside, and the shell breaks off in four rings, from the foot up. The last one is a cap over the eyes:
/// who looks around has hatched.
/// </summary>
static class Eggs
{
    public const int Shells = 4;

    /// <summary>Added to the name of an egg that has its shell in one piece.</summary>
    public const string Unbroken = "_whole";

    public static readonly Solid Whole = TurnedSmooth(.08, (0, 0), (.34, .05), (.66, .19), (.98, .46), (1.26, .89), (1.46, 1.75), (1.24, 2.85),
        (.72, 3.72), (0, 4.1));

    /// <summary>White with a red comb: the duck is yellow.</summary>
    public static Model Chick() => new Model()
        .Add(Melt(.3, Ellipsoid(1.1, 1.12, 1.08).At(0, 1.3), Ellipsoid(.92, .9, .9).At(0, 2.75)), Vinyl("E4DDF2", "FFFFFF", .4))
        .Add(Melt(.08, Ball(.22).At(0, 3.5, .32), Ball(.28).At(0, 3.62, 0), Ball(.2).At(0, 3.5, -.32)), Vinyl("D8173A", "FF5A5F", .6))
        .Eyes(.36, 2.85, .80, .13)
        .Add(Cone(.28, .05, .42, .05).TurnX(90).At(0, 2.6, 1.0), Vinyl("FF8A12", "FFB63A"))
        .Add(Ball(.17).At(0, 2.28, .92), Vinyl("D8173A", "FF5A5F", .6))
        .Add(Ellipsoid(.2, .55, .42).TurnZ(14).At(1.0, 1.45, .15).MirrorX(), Vinyl("C9BFE6", "EFEAFB", .4))
        .Add(Ellipsoid(.16, .09, .05).At(.58, 2.58, .74).MirrorX(), Soft("FF8F7A")).Fine();

    public static Model Dragon() => new Model()
        .Add(Melt(.3, Ellipsoid(1.1, 1.12, 1.06).At(0, 1.3), Ellipsoid(.94, .86, .86).At(0, 2.7)), Vinyl("35A84E", "92E06A", .6))
        .Add(Ellipsoid(.72, .8, .3).At(0, 1.25, .86), Vinyl("FFE9A8", "FFF6D2", .5))
        .Eyes(.38, 2.95, .74, .14)
        .Add(Ellipsoid(.5, .32, .3).At(0, 2.5, .72), Vinyl("7FD65C", "A9EC7E", .6))
        .Add(Ball(.05).At(.16, 2.6, 1.0).MirrorX(), Ink).Fine()
        .Add(Cone(.16, .03, .42, .03).TurnZ(-20).At(.42, 3.42, .1).MirrorX(), Vinyl("FFF3DC"));

    /// <summary>Once the foot has broken off, everybody sees how many pieces there are still to come.</summary>
    static readonly double[] Cracks = [.7, 1.35, 2.0];

    /// <summary>The shell in one piece, which stands for all others until it cracks.</summary>
    public static Model Shell(Func<Model, Model> paint) => paint(new Model().Add(Whole, Vinyl("FFFFFF")));

    /// <summary>One of the rings that are left then: 1 above the foot to 3 at the top.</summary>
    public static Model Ring(int piece, Func<Model, Model> paint)
    {
        const double HalfCrack = .035;
        var part = From(p => Max(-Above(p, piece - 1), piece == Cracks.Length ? -1 : Above(p, piece)) * .8);
        return paint(new Model().Add(Whole.Cut(Whole.Grow(-.16)).Keep(part.Grow(-HalfCrack), .02), Vinyl("FFFFFF")).Fine(.055));

        static double Above(Vector3 p, int crack) => p.Y - Cracks[crack] - Zigzag(p);
    }

    /// <summary>Up and down around an egg, for whatever runs there side by side.</summary>
    static double Zigzag(Vector3 p) => .26 * (Abs(Frac(Heading(p) * 8 / Tau) - .5) * 4 - 1);

    /// <summary>Lagoon with a coral zigzag.</summary>
    public static Model Zigzag(Model shell)
    {
        static double Line(Vector3 p) => Abs(p.Y - 2.0 - Zigzag(p));
        return Coat(shell, "24B3A4", "7BE8D4")
            .Paint(p => Line(p) - .36, Vinyl("FFF7E3", gloss: .9))
            .Paint(p => Line(p) - .13, Vinyl("FF5A82", gloss: .9))
            .Paint(p => Dots(p, 3.05, 8, .15), Vinyl("FFD23B", gloss: .9))
            .Paint(p => Dots(p, .95, 9, .15), Vinyl("FFD23B", gloss: .9));
    }

    /// <summary>Grape with bands and flowers.</summary>
    public static Model Bands(Model shell) => Coat(shell, "8B3FE0", "C98BFF")
        .Paint(p => Abs(p.Y - 2.0) - .52, Vinyl("FFC21F", "FFE05A", .9))
        .Paint(p => Abs(p.Y - 2.0) - .40, Vinyl("FF5FA0", "FF8CBC", .9))
        .Paint(p => Dots(p, 2.0, 8, .26), Vinyl("FFF7E3", gloss: .9))
        .Paint(p => Dots(p, 2.0, 8, .11), Vinyl("FFC21F", gloss: .9))
        .Paint(p => Abs(p.Y - 3.15 - .07 * Sin(Heading(p) * 12)) - .09, Vinyl("FFF7E3", gloss: .9))
        .Paint(p => Abs(p.Y - .85 - .07 * Sin(Heading(p) * 12)) - .09, Vinyl("FFF7E3", gloss: .9));

    // Paint over everything, because the finish of the raw shell is only seen where it is broken.
    static Model Coat(Model shell, string low, string high) => shell.Paint(p => -Whole.Distance(p) - .09, Vinyl(low, high, .9));

    static double Frac(double x) => x - Floor(x);

    static double Dots(Vector3 p, double y, int count, double radius)
    {
        var step = Tau / count;
        var angle = Heading(p) - step * Round(Heading(p) / step);
        return Sqrt(Pow(angle * Reach(p), 2) + (p.Y - y) * (p.Y - y)) - radius;
    }
}
