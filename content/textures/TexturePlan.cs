namespace Varnlake.Content;

/// <summary>A picture that is loaded by itself, by its address.</summary>
public sealed record TexturePlan(string Address, int Width, int Height, Action<Sketch> Draw)
{
    public string Name => Path.GetFileNameWithoutExtension(Address);

    /// <summary>Repeats beyond its edges.</summary>
    public bool Tiles { get; init; }

    public Picture Make()
    {
        using var sketch = new Sketch(Width, Height);
        Draw(sketch);
        return sketch.ToPicture();
    }

    public Texture ToTexture() => new(Name, Width, Height, Make().ToTexturePixels()) { Tiles = Tiles };
}
