using static Varnlake.Content.Modelling.Blend;

namespace Varnlake.Content.Modelling;

/// <summary>How solids are put together and cut. "soft" is the width over which a seam melts; keep it inside one color.</summary>
public sealed partial class Solid
{
    public Solid Join(Solid other, double soft = 0)
    {
        var k = (float)soft;
        return new(p => Near(Distance(p), other.Distance(p), k));
    }

    public Solid Cut(Solid other, double soft = 0)
    {
        var k = (float)soft;
        return new(p => Far(Distance(p), -other.Distance(p), k));
    }

    /// <summary>Only what lies inside the other as well.</summary>
    public Solid Keep(Solid other, double soft = 0)
    {
        var k = (float)soft;
        return new(p => Far(Distance(p), other.Distance(p), k));
    }

    /// <summary>Many solids side by side, each with a hard seam.</summary>
    public static Solid Group(params IEnumerable<Solid> solids)
    {
        var all = solids.ToArray();
        var boxes = new Lazy<Bounds[]>(() => Array.ConvertAll(all, s => s.Bounds));
        return new(p =>
        {
            var near = float.MaxValue;
            var around = boxes.Value;
            for (var i = 0; i < all.Length; i++)
            {
                // Whoever's box is further away than the nearest so far cannot be nearer.
                var square = around[i].SquaredDistance(p);
                if (square > 0 && near < float.MaxValue && (near <= 0 || square > near * near)) continue;
                near = MathF.Min(near, all[i].Distance(p));
            }
            return near;
        });
    }

    /// <summary>Many solids that flow into one another.</summary>
    public static Solid Melt(double soft, params Solid[] all)
    {
        var k = (float)soft;
        return new(p =>
        {
            var near = all[0].Distance(p);
            for (var i = 1; i < all.Length; i++) near = Near(near, all[i].Distance(p), k);
            return near;
        });
    }

    public Solid Grow(double by)
    {
        var more = (float)by;
        return new(p => Distance(p) - more);
    }

    /// <summary>Waves, ribs and dents: what the formula gives is taken off the surface.</summary>
    /// <param name="care">How far the result may still be trusted as a distance; steep waves need less than .8.</param>
    public Solid Carve(Func<Vector3, double> depth, double care = .8)
    {
        var trust = (float)care;
        return new(p => (Distance(p) + (float)depth(p)) * trust);
    }
}
