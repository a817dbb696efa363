namespace Awning;

/// <summary>
/// A flight along a smooth curve (a spline) through world points, at constant speed; the ease acts on the whole way.
/// </summary>
public sealed class PathTween(Node node, Vector3[] points, double seconds) : Tween(node)
{
    const int StepsPerSection = 10;
    Vector3[] way = [];
    float[] reached = [];

    public override double Duration => seconds;

    protected override void Begin()
    {
        var corners = new List<Vector3>(points);
        if (Vector3.DistanceSquared(node.Position, corners[0]) > 1e-8f) corners.Insert(0, node.Position);
        way = Smooth(corners);
        reached = new float[way.Length];
        for (var i = 1; i < way.Length; i++) reached[i] = reached[i - 1] + Vector3.Distance(way[i - 1], way[i]);
    }

    protected override void Show(long leg, double part) => node.Position = part >= 1 ? points[^1] : At(Curve.At((float)part));

    /// <summary>A curve that passes every corner, cut into short straight steps.</summary>
    static Vector3[] Smooth(List<Vector3> corners)
    {
        if (corners.Count < 2) return [corners[0]];
        var way = new List<Vector3> { corners[0] };
        for (var i = 0; i + 1 < corners.Count; i++)
        {
            var (b, c) = (corners[i], corners[i + 1]);
            var a = i > 0 ? corners[i - 1] : 2 * b - c;
            var d = i + 2 < corners.Count ? corners[i + 2] : 2 * c - b;
            for (var step = 1; step <= StepsPerSection; step++)
            {
                var t = step / (float)StepsPerSection;
                way.Add(0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t));
            }
        }
        return [.. way];
    }

    Vector3 At(float t)
    {
        var distance = t * reached[^1];
        var i = Array.BinarySearch(reached, distance);
        if (i < 0) i = ~i;
        if (i <= 0) return way[0];
        if (i >= way.Length) return way[^1];
        var section = reached[i] - reached[i - 1];
        return section <= 0 ? way[i] : Vector3.Lerp(way[i - 1], way[i], (distance - reached[i - 1]) / section);
    }
}
