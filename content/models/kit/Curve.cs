namespace Varnlake.Content.Modelling;

/// <summary>A smooth line through points.</summary>
public sealed class Curve(Vector3[] points)
{
    /// <summary>The place after a share of the way, 0 at the first and 1 at the last point.</summary>
    public Vector3 At(float way)
    {
        var last = points.Length - 1;
        var u = Math.Clamp(way, 0, 1) * last;
        var i = Math.Min((int)u, last - 1);
        Vector3 b = points[i], c = points[i + 1];
        var a = i > 0 ? points[i - 1] : b * 2 - c;
        var d = i + 2 <= last ? points[i + 2] : c * 2 - b;
        var t = u - i;
        return (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t) / 2;
    }
}
