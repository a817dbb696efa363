using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Flat figures in pixels, y down, for a <see cref="Sketch"/>.</summary>
static class Shape
{
    public static SKPath Box(float x, float y, float width, float height, float round = 0)
    {
        round = MathF.Min(round, MathF.Min(width, height) / 2);
        return Build(p => p.AddRoundRect(new SKRect(x, y, x + width, y + height), round, round));
    }

    public static SKPath Disc(float x, float y, float radius) => Build(p => p.AddCircle(x, y, radius));

    public static SKPath Oval(float x, float y, float width, float height) =>
        Build(p => p.AddOval(new SKRect(x, y, x + width, y + height)));

    /// <summary>Through corners, with the letters that vector pictures use: "M0 0 L10 0 Q15 5 10 10 Z".</summary>
    public static SKPath Drawn(string path) =>
        SKPath.ParseSvgPathData(path) ?? throw new ArgumentException($"'{path}' is no path.", nameof(path));

    public static SKPath Polygon(params ReadOnlySpan<(float X, float Y)> corners) => Through(corners, isClosed: true);

    public static SKPath Line(params ReadOnlySpan<(float X, float Y)> points) => Through(points, isClosed: false);

    /// <summary>Part of a circle; degrees run clockwise from three o'clock.</summary>
    public static SKPath Arc(float x, float y, float radius, float from, float sweep) =>
        Build(p => p.AddArc(new SKRect(x - radius, y - radius, x + radius, y + radius), from, sweep));

    public static SKPath Star(float x, float y, float radius, float inner, int points = 5)
    {
        var corners = new (float, float)[points * 2];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            var r = i % 2 == 0 ? radius : inner;
            corners[i] = (x + r * sin, y - r * cos);
        }
        return Polygon(corners);
    }

    /// <summary>The mark of the house.</summary>
    public static SKPath Clover(float x, float y, float size) => Build(path =>
    {
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 4 + i * MathF.PI / 2);
            path.AddCircle(x + size * .5f * sin, y + size * .5f * cos, size * .48f);
        }
        path.AddCircle(x, y, size * .3f);
    });

    /// <summary>Of a maple, with its stalk down.</summary>
    public static SKPath Leaf(float x, float y, float size) =>
        Drawn("M0 -95 L17 -58 L34 -64 L32 -36 L88 -50 L74 -22 L92 -6 L46 14 L52 34 L6 30 L7 80 L-5 80 L-6 30 L-52 34 L-46 14 L-92 -6 "
            + "L-74 -22 L-88 -50 L-32 -36 L-34 -64 L-17 -58 Z").Grow(5).Scaled(size / 100, size / 100).Moved(x, y);

    /// <summary>Larger on all sides, with round corners.</summary>
    public static SKPath Grow(this SKPath path, float by) => Stroked(path, by * 2, SKPaintStyle.StrokeAndFill);

    /// <summary>The line itself as a figure with round ends.</summary>
    public static SKPath Thick(this SKPath line, float width) => Stroked(line, width, SKPaintStyle.Stroke);

    public static SKPath Join(this SKPath path, SKPath other) => path.Op(other, SKPathOp.Union);
    public static SKPath Cut(this SKPath path, SKPath other) => path.Op(other, SKPathOp.Difference);

    public static SKPath Keep(this SKPath path, SKPath other) => path.Op(other, SKPathOp.Intersect);

    public static SKPath Moved(this SKPath path, float x, float y) => Placed(path, SKMatrix.CreateTranslation(x, y));
    public static SKPath Turned(this SKPath path, float degrees, float x, float y) =>
        Placed(path, SKMatrix.CreateRotationDegrees(degrees, x, y));
    public static SKPath Scaled(this SKPath path, float across, float up, float x = 0, float y = 0) =>
        Placed(path, SKMatrix.CreateScale(across, up, x, y));

    static SKPath Placed(SKPath path, SKMatrix place)
    {
        var placed = new SKPath();
        path.Transform(place, placed);
        return placed;
    }

    static SKPath Stroked(SKPath path, float width, SKPaintStyle style)
    {
        using var pen = new SKPaint { StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
        (pen.Style, pen.StrokeWidth) = (style, width);
        return pen.GetFillPath(path)!;
    }

    static SKPath Through(ReadOnlySpan<(float X, float Y)> points, bool isClosed)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(points[0].X, points[0].Y);
        foreach (var (x, y) in points[1..]) builder.LineTo(x, y);
        if (isClosed) builder.Close();
        return builder.Detach();
    }

    static SKPath Build(Action<SKPathBuilder> add)
    {
        using var builder = new SKPathBuilder();
        add(builder);
        return builder.Detach();
    }
}
