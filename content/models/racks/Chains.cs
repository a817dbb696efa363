using static System.Math;
using static Varnlake.Content.Modelling.Finish;
using static Varnlake.Content.Modelling.Solid;

namespace Varnlake.Content.Modelling;

/// <summary>A locked rack: four chains run from its corners to the padlock, and break one after the other.</summary>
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

    /// <summary>The chain from a corner to the middle of a rack.</summary>
    /// <param name="corner">0 upper left, 1 upper right, 2 lower right, 3 lower left.</param>
    public static Model Arm(int corner, int cells)
    {
        double right = corner is 1 or 2 ? 1 : -1, up = corner < 2 ? 1 : -1;
        double from = RackPlan.Width(cells) * 5 - .4, wide = from - .8, high = 2.5;
        var links = (int)Round(Sqrt(wide * wide + high * high) / .83);
        List<Solid> flat = [], upright = [];
        for (var i = 0; i < links; i++)
        {
            var way = (i + .5) / links;
            double x = right * (from - wide * way), y = up * (2.95 - high * way) - .037 * links * Sin(PI * way);
            var lean = right * up * Atan2(high, wide) * 180 / PI;
            (i % 2 == 0 ? flat : upright).Add((i % 2 == 0 ? Link : Link.TurnX(80)).TurnZ(lean).At(x, y, 3.85));
        }
        return new Model().Add(Group(flat), Silver).Fine(.055).Add(Group(upright), DarkSilver).Fine(.055);
    }

    /// <summary>Half of a broken link, to fly off.</summary>
    public static Model Shard() => new Model().Add(Link.Keep(From(p => .05 - p.X), .03), Silver).Fine(.045);

    public static Model Lock() => Signs.Padlock(keyhole: false).Resize(.9);
}
