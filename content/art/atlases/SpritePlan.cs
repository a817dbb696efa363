namespace Varnlake.Content;

/// <summary>A sprite: how large it is, how it stretches, and how it is drawn.</summary>
/// <param name="Width">In canvas units, which are pixels.</param>
/// <param name="Draw">It may use nothing but what is handed to it, so that its picture can be kept from build to build.</param>
sealed record SpritePlan(string Name, int Width, int Height, Action<Sketch> Draw)
{
    /// <summary>Distances from the edges that keep their size when it is stretched.</summary>
    public Border Border { get; init; }

    /// <summary>What is drawn beyond the given size: outlines and shadows. The kit lays it around the piece.</summary>
    public Border Bleed { get; init; }
    public Vector2 Pivot { get; init; } = new(.5f);

    public Drawing ToDrawing() => new(Name, Make)
    {
        Pivot = Pivot,
        Border = Border.IsNone ? default : Sum(Border, Bleed),
    };

    static Border Sum(Border a, Border b) => new(a.Left + b.Left, a.Bottom + b.Bottom, a.Right + b.Right, a.Top + b.Top);

    Snapshot Make()
    {
        using var sketch = new Sketch(Width, Height, Bleed);
        Draw(sketch);
        return sketch.ToPicture();
    }
}
