namespace Varnlake.Content;

/// <summary>A picture of an atlas: how large it is, how it stretches, and how it is drawn when somebody wants to see it.</summary>
/// <param name="Width">In canvas units, which are pixels.</param>
public sealed record SpritePlan(string Name, int Width, int Height, Action<Sketch> Draw)
{
    /// <summary>Distances from the edges that keep their size when it is stretched.</summary>
    public Border Border { get; init; }

    /// <summary>What is drawn beyond the given size: outlines and shadows. The kit lays it around the piece.</summary>
    public Border Bleed { get; init; }
    public Vector2 Pivot { get; init; } = new(0.5f);

    public int FullWidth => Width + (int)(Bleed.Left + Bleed.Right);
    public int FullHeight => Height + (int)(Bleed.Bottom + Bleed.Top);

    /// <summary>The sprite at its place on a page, lower left corner first.</summary>
    internal Sprite On(Texture page, int x, int y) => new(Name, page, Box.At(x, y, FullWidth, FullHeight), Pivot,
        Border.IsNone ? default : new Border(Border.Left + Bleed.Left, Border.Bottom + Bleed.Bottom, Border.Right + Bleed.Right, Border.Top + Bleed.Top));

    public Picture Make()
    {
        using var sketch = new Sketch(Width, Height, Bleed);
        Draw(sketch);
        return sketch.ToPicture();
    }
}
