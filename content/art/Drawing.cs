namespace Varnlake.Content;

/// <summary>A picture that is still to be drawn. One pixel is one unit of the canvas.</summary>
sealed record Drawing(string Name, Func<Snapshot> Draw)
{
    /// <summary>How far from each edge the picture keeps its size when it is stretched.</summary>
    public Border Border { get; init; }

    /// <summary>The point it hangs by, 0 to 1.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>On a picture of its own, for what belongs to no atlas.</summary>
    public Sprite ToSprite()
    {
        var (width, height, pixels) = PngFile.Read(File);
        var texture = new Texture(Name, width, height, pixels) { HasMipmaps = true };
        return new Sprite(Name, texture, Box.At(0, 0, width, height), Pivot, Border);
    }

    /// <summary>The finished picture as PNG.</summary>
    public byte[] File
    {
        get
        {
            var draw = Draw;
            return BuildCache.Bytes(() => draw().ToPng());
        }
    }
}
