using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>
/// A locked rack: a padlock on its awning, a chain from there to each upper corner, and one down each side, so that all its goods can be
/// seen. They break one after the other.
/// </summary>
static class Chains
{
    public const int Count = 4;

    // One link along x; its neighbors stand across.
    static readonly Solid Link = From(p =>
    {
        var x = Max(Abs(p.X) - .30, 0);
        var round = Sqrt(x * x + p.Y * p.Y) - .37;
        return Sqrt(round * round + p.Z * p.Z) - .155;
    });

    /// <summary>Those at the sides break first; the lock hangs on the others.</summary>
    /// <param name="arm">0 left side, 1 right side, 2 right half of the awning, 3 left half.</param>
    public static Model Arm(int arm, int cells)
    {
        const double Top = 4.0, Foot = -2.5, Lock = 1.0;
        double right = arm is 1 or 2 ? 1 : -1, corner = RackPlan.Width(cells) * 5 - .25;
        var isSide = arm < 2;
        var length = isSide ? Top - Foot : corner - Lock;
        var links = (int)Round(length / .83);
        List<Solid> flat = [], upright = [];
        for (var i = 0; i < links; i++)
        {
            var way = (i + .5) / links;
            var link = i % 2 == 0 ? Link : Link.TurnX(80);
            // The upper ones sag a little.
            var placed = isSide
                ? link.TurnZ(90).At(right * corner, Top - length * way, 3.85)
                : link.TurnZ(right * Cos(PI * way) * 14).At(right * (corner - length * way), Top - .35 * Sin(PI * way), 3.85);
            (i % 2 == 0 ? flat : upright).Add(placed);
        }
        return new Model().Add(Group(flat), Silver).Fine(.055).Add(Group(upright), DarkSilver).Fine(.055);
    }

    /// <summary>Half of a broken link, to fly off.</summary>
    public static Model Shard() => new Model().Add(Link.Keep(From(p => .05 - p.X), .03), Silver).Fine(.045);

    public static Model Lock() => Signs.Padlock(keyhole: false).Resize(.7);
}
