using static Varnlake.Content.Modelling.Blend;

namespace Varnlake.Content.Modelling;

public sealed partial class Solid
{
    /// <summary>A tube of even thickness through the points.</summary>
    public static Solid Tube(double radius, params (double X, double Y, double Z)[] points) => Tube(_ => radius, points);

    /// <summary>A tube that gets thinner or thicker on its way.</summary>
    public static Solid Tube(double first, double last, params (double X, double Y, double Z)[] points) =>
        Tube(t => first + (last - first) * t, points);

    /// <summary>A tube along a smooth curve, its radius a function of the way from 0 to 1.</summary>
    public static Solid Tube(Func<double, double> radius, params (double X, double Y, double Z)[] points)
    {
        const int Steps = 8;
        var curve = new Curve(Array.ConvertAll(points, Blend.ToVector));
        var count = (points.Length - 1) * Steps + 1;
        var joints = new Vector3[count];
        var radii = new float[count];
        for (var i = 0; i < count; i++)
        {
            joints[i] = curve.At(i / (count - 1f));
            radii[i] = (float)radius(i / (count - 1.0));
        }
        float Gap(Vector3 p, float t) => (p - curve.At(t)).Length() - (float)radius(t);
        return new(p =>
        {
            float near = float.MaxValue, where = 0;
            for (var i = 0; i + 1 < count; i++)
            {
                Vector3 along = joints[i + 1] - joints[i], way = p - joints[i];
                var t = Clamp(Vector3.Dot(way, along) / (along.LengthSquared() + 1e-9f));
                var d = (way - along * t).Length() - Mix(radii[i], radii[i + 1], t);
                if (d >= near) continue;
                near = d;
                where = (i + t) / (count - 1);
            }
            if (near > .35f) return near * .95f;
            // Straight pieces would show as facets: the answer is the lowest point of a parabola through three of the true curve.
            var step = .6f / (count - 1);
            where = Math.Clamp(where, step, 1 - step);
            float before = Gap(p, where - step), here = Gap(p, where), after = Gap(p, where + step);
            var bend = before - 2 * here + after;
            var shift = bend > 1e-7f ? Math.Clamp(.5f * (before - after) / bend, -1, 1) : before < after ? -1 : 1;
            return here + .5f * shift * (after - before) + .5f * shift * shift * bend;
        });
    }
}
