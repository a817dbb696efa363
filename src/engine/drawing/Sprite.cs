namespace Awning;

/// <summary>The border of a nine-slice: distances from the edges of a sprite that keep their size when it is stretched.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public bool IsNone => Left == 0 && Bottom == 0 && Right == 0 && Top == 0;
}

/// <summary>A part of a picture, with the point it hangs by. One pixel is one canvas unit.</summary>
public sealed class Sprite(string name, Texture texture, Box area, Vector2 pivot, Border border = default) : Asset(name)
{
    public Sprite(string name, Texture texture)
        : this(name, texture, Box.At(0, 0, texture.Width, texture.Height), new Vector2(0.5f)) { }

    public Texture Texture { get; } = texture;

    /// <summary>In pixels of the texture, bottom left origin.</summary>
    public Box Area { get; } = area;

    /// <summary>0 to 1 of the area.</summary>
    public Vector2 Pivot { get; } = pivot;
    public Border Border { get; } = border;
    public Vector2 Size => Area.Size;

    /// <summary>The same on a picture of its own.</summary>
    internal Sprite Alone()
    {
        var (x, y, width, height) = ((int)Area.Min.X, (int)Area.Min.Y, (int)Size.X, (int)Size.Y);
        if (width == Texture.Width && height == Texture.Height) return this;
        var pixels = Texture.Read(x, y, width, height);
        var cut = new Texture(Name, width, height, pixels) { Smooth = Texture.Smooth, HasMipmaps = Texture.HasMipmaps };
        return new Sprite(Name, cut, Box.At(0, 0, width, height), Pivot, Border);
    }
}
