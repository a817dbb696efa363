namespace Awning;

/// <summary>The border of a nine-slice: distances from the edges of a sprite that keep their size when it is stretched.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public bool IsNone => Left == 0 && Bottom == 0 && Right == 0 && Top == 0;
}

/// <summary>A part of a picture, with the point it hangs by. One pixel is one canvas unit.</summary>
public sealed class Sprite(string name, Texture texture, Box area, Vector2 pivot, Border border = default) : Asset(name)
{
    /// <summary>The whole picture, hung by its middle or by another point.</summary>
    public Sprite(string name, Texture texture, Vector2? pivot = null)
        : this(name, texture, Box.At(0, 0, texture.Width, texture.Height), pivot ?? new Vector2(0.5f)) { }

    public Texture Texture { get; } = texture;

    /// <summary>In pixels of the texture, bottom left origin.</summary>
    public Box Area { get; } = area;

    /// <summary>0 to 1 of the area.</summary>
    public Vector2 Pivot { get; } = pivot;
    public Border Border { get; } = border;
    public Vector2 Size => Area.Size;

    /// <summary>A copy of its pixels as a picture of their own.</summary>
    public Texture Cut()
    {
        var (width, height) = ((int)Size.X, (int)Size.Y);
        return new Texture(Name, width, height, Texture.Read((int)Area.Min.X, (int)Area.Min.Y, width, height))
        {
            Smooth = Texture.Smooth,
            HasMipmaps = Texture.HasMipmaps,
        };
    }

    /// <summary>The same on a picture of its own.</summary>
    internal Sprite Alone() =>
        Size == new Vector2(Texture.Width, Texture.Height) ? this : new Sprite(Name, Cut(), new Box(Vector2.Zero, Size), Pivot, Border);
}
