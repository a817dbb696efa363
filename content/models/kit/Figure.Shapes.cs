/*
 * Builds flat shapes as functions from a point to its signed distance: below zero inside, above
 * zero outside. Stars, hearts and turned profiles become corner lists for one polygon routine,
 * while the rest combine circles or measure to straight strokes. Where edges are rounded, the
 * outline is usually drawn smaller first and then grown back. The star, the heart and the smooth
 * profile finish as lookup tables, whose area must leave room for that growth.
 */
using static Varnlake.Content.Modelling.Blend;

namespace Varnlake.Content.Modelling;

/// <summary>The figures that things are cut from.</summary>
public sealed partial class Figure
{
    public static Figure Circle(double radius) => new(p => p.Length() - (float)radius);

    public static Figure Ellipse(double x, double y)
    {
        var radii = new Vector2((float)x, (float)y);
        // Exact only on the edge. Scaling by the smaller radius keeps the value from overstating
        // the gap: with radii 2 and 1, the point (4, 0) gives 1 although the edge is 2 away.
        // Neither radius may be zero.
        return new(p => ((p / radii).Length() - 1) * MathF.Min(radii.X, radii.Y));
    }

    public static Figure Rectangle(double width, double height, double round = 0)
    {
        var r = (float)round;
        // Half the size less the rounding, which the final "- r" adds back: width 2 with round .2
        // gives a core of .8 and an edge at 1.
        var core = new Vector2((float)width, (float)height) / 2 - new Vector2(r);
        return new(p =>
        {
            var q = Vector2.Abs(p) - core;
            return Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0) - r;
        });
    }

    public static Figure Polygon(params (double X, double Y)[] corners) => Polygon(Array.ConvertAll(corners, Blend.ToVector));

    /// <summary>
    /// Takes the nearest edge for the size and counts crossings for the sign, so corners may run
    /// either way round. At least one corner is needed, and the array is kept, so it must not
    /// change afterwards.
    /// </summary>
    static Figure Polygon(Vector2[] corners) => new(p =>
    {
        var square = Vector2.DistanceSquared(p, corners[0]);
        var side = 1;
        // j trails i and starts at the last corner, which closes the outline.
        for (int i = 0, j = corners.Length - 1; i < corners.Length; j = i, i++)
        {
            Vector2 edge = corners[j] - corners[i], way = p - corners[i];
            // The tiny addend keeps two equal corners from dividing by zero.
            var gap = way - edge * Clamp(Vector2.Dot(way, edge) / (edge.LengthSquared() + 1e-12f));
            square = MathF.Min(square, gap.LengthSquared());
            bool above = p.Y >= corners[i].Y, below = p.Y < corners[j].Y, left = edge.X * way.Y > edge.Y * way.X;
            // All three true or all three false means that the edge crosses the level of p on one
            // particular side of it. Pairing >= with < counts a corner at exactly that level once.
            if (above == below && below == left) side = -side;
        }
        return side * MathF.Sqrt(square);
    });

    /// <summary>A plump star: "inner" is the radius between the points.</summary>
    public static Figure Star(int points, double outer, double inner, double round = 0)
    {
        var corners = new Vector2[2 * points];
        for (var i = 0; i < corners.Length; i++)
        {
            var (s, c) = Math.SinCos(i * Math.PI / points);
            // Growing adds "round" back at the points: outer 1 with round .1 puts the corner at .9
            // and the tip at 1.
            var r = i % 2 == 0 ? outer - round : inner - round * .6;
            corners[i] = new((float)(r * s), (float)(r * c));
        }
        return Polygon(corners).Grow(round).Tabulate(Bounds2.Around(corners, (float)round + .3f), 110, mirrored: true);
    }

    /// <summary>A heart of the given half width.</summary>
    public static Figure Heart(double size)
    {
        var corners = new Vector2[72];
        for (var i = 0; i < corners.Length; i++)
        {
            var t = i * Math.Tau / corners.Length;
            var x = 16 * Math.Pow(Math.Sin(t), 3);
            var y = 13 * Math.Cos(t) - 5 * Math.Cos(2 * t) - 2 * Math.Cos(3 * t) - Math.Cos(4 * t);
            // x swings between -16 and 16, so dividing by 16 makes "size" the half width. At size
            // 1 the notch lies at y = 5/16 and the lower tip at -17/16.
            corners[i] = new Vector2((float)x, (float)y) * (float)(size / 16);
        }
        return Polygon(corners).Tabulate(Bounds2.Around(corners, .1f + (float)size * .2f), 90, mirrored: true);
    }

    /// <summary>The four-leaf clover of the house, one and a bit times "size" wide to each side.</summary>
    public static Figure Clover(double size) =>
        Circle(.52).At(0, .62).LikeHours(4).Join(Circle(.35), .15).Turn(45).Scale(size);

    /// <summary>Pointed at both ends, grown upwards from the origin.</summary>
    public static Figure Leaf(double length, double width)
    {
        // The tips are rounded, or the mesh would break them off.
        const double Tip = .05;
        double l = length - 2 * Tip, w = width - 2 * Tip;
        // Radius of the circle whose arc spans l and bulges by w / 2. For length 1.1 and width .5,
        // l = 1 and w = .4 give .725. The width must exceed .1, or w is not positive.
        var radius = (l * l + w * w) / (4 * w);
        var aside = radius - w / 2;
        return Circle(radius).At(-aside, length / 2).Keep(Circle(radius).At(aside, length / 2)).Grow(Tip);
    }

    /// <summary>The juicy parts of a cut orange.</summary>
    public static Figure Segments(double radius)
    {
        const int Count = 8;
        // The full half width of a sector would be outer * tan(22.5°); taking .70 of it leaves
        // gaps between the segments even after growing.
        double outer = radius * .92, half = outer * Math.Tan(Math.PI / Count) * .70;
        return Polygon((0, radius * .22), (half, outer), (-half, outer)).Grow(radius * .05).Keep(Circle(radius), .05)
            .LikeHours(Count);
    }

    /// <summary>A drawn line with round ends.</summary>
    public static Figure Line(double thickness, params (double X, double Y)[] points)
    {
        var line = Array.ConvertAll(points, Blend.ToVector);
        var half = (float)thickness / 2;
        return new(p =>
        {
            // With fewer than two points this stays huge, and nothing is drawn.
            var square = float.MaxValue;
            for (var i = 0; i + 1 < line.Length; i++)
            {
                Vector2 along = line[i + 1] - line[i], way = p - line[i];
                var gap = way - along * Clamp(Vector2.Dot(way, along) / (along.LengthSquared() + 1e-9f));
                square = MathF.Min(square, gap.LengthSquared());
            }
            return MathF.Sqrt(square) - half;
        });
    }

    /// <summary>Points on part of a circle, to draw a line through. Angles run against the clock from three o'clock.</summary>
    public static (double X, double Y)[] Arc(double x, double y, double radius, double from, double to, int steps = 16) =>
        [.. Enumerable.Range(0, steps + 1).Select(i =>
        {
            // Both ends are included, and "from" may exceed "to", which runs clockwise.
            // Multiplying by i first keeps the division in doubles. "steps" must be at least 1.
            var (s, c) = Math.SinCos((from + (to - from) * i / steps) * Math.PI / 180);
            return (x + radius * c, y + radius * s);
        })];

    /// <summary>The figures 1 to 3, a question mark and a plus, 1.6 high.</summary>
    public static Figure Sign(char sign, double thickness) => sign switch
    {
        '1' => Line(thickness, (-.32, .42), (.06, .74), (.06, -.74)),
        '2' => Line(thickness, [.. Arc(0, .33, .42, 165, -35), (-.42, -.72), (.46, -.72)]),
        '3' => Line(thickness, Arc(-.02, .37, .38, 150, -90)).Join(Line(thickness, Arc(-.02, -.38, .42, 90, -150))),
        '+' => Line(thickness, (0, -.6), (0, .6)).Join(Line(thickness, (-.6, 0), (.6, 0))),
        '?' => Line(thickness, [.. Arc(0, .36, .42, 165, -75), (0, -.30)]).Join(Circle(thickness * .6).At(0, -.74)),
        _ => throw new ArgumentOutOfRangeException(nameof(sign), sign, "No such sign."),
    };

    /// <summary>The right half of a turned figure and its mirror image, grown by "round".</summary>
    internal static Figure Profile(IEnumerable<(double Radius, double Y)> half, float round) =>
        Polygon(Closed(half.Select(q => new Vector2((float)q.Radius, (float)q.Y)), round)).Grow(round);

    /// <summary>The same with a smooth curve through the points.</summary>
    internal static Figure SmoothProfile((double Radius, double Y)[] half, float round)
    {
        var curve = new Curve(Array.ConvertAll(half, q => new Vector3((float)q.Radius, (float)q.Y, 0)));
        // Twelve steps for each span: 4 points give 37 samples. A single point would divide zero
        // by zero below.
        var count = (half.Length - 1) * 12;
        var line = Enumerable.Range(0, count + 1).Select(i => curve.At(i / (float)count)).ToArray();
        // A negative radius is pulled to the axis, or the half would cross its own mirror image.
        var corners = Closed(line.Select(q => new Vector2(MathF.Max(q.X, 0), q.Y)), round);
        return Polygon(corners).Grow(round).Tabulate(Bounds2.Around(corners, round + .4f), 120, mirrored: true);
    }

    /// <summary>
    /// Pulls the heights in by "round", since the callers grow the outline afterwards: heights 0 to
    /// 2 with round .1 become .1 to 1.9. Radii must arrive already reduced. Fails on an empty half,
    /// or on one lower than twice "round".
    /// </summary>
    static Vector2[] Closed(IEnumerable<Vector2> half, float round)
    {
        var right = half.ToArray();
        float low = right.Min(q => q.Y) + round, high = right.Max(q => q.Y) - round;
        for (var i = 0; i < right.Length; i++) right[i].Y = Math.Clamp(right[i].Y, low, high);
        // Returns along the mirrored side in reverse order, so that the outline does not cross
        // itself. Points on the axis appear twice, which the polygon tolerates.
        return [.. right, .. right.Reverse().Select(q => new Vector2(-q.X, q.Y))];
    }
}
