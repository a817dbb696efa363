using SkiaSharp;

namespace Varnlake.Content;

/// <summary>A picture that is still to be drawn. One pixel is one unit of the canvas.</summary>
sealed record Drawing(string Name, Func<Snapshot> Draw)
{
    /// <summary>How far from each edge the picture keeps its size when it is stretched.</summary>
    public Border Border { get; init; }

    /// <summary>The point it hangs by, 0 to 1.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>Painted with the brush, from the top left.</summary>
    public static Drawing Flat(string name, int width, int height, Action<SKCanvas> paint) => new(name, () =>
    {
        var picture = new Snapshot(width, height);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap)) paint(canvas);
        bitmap.GetPixelSpan().CopyTo(picture.Pixels);
        return picture;
    });

    /// <summary>A photograph of a model, as large as the square allows.</summary>
    public static Drawing Of(string name, ModelEntry model, int size, Viewpoint? view = null) =>
        new(name, () => ModelPicture.Draw(model.Build(), size, view ?? new Viewpoint { Facing = model.Facing }));

    /// <summary>On a picture of its own, for what belongs to no atlas.</summary>
    public Sprite ToSprite()
    {
        var (width, height, pixels) = PngFile.Read(File);
        var texture = new Texture(Name, width, height, pixels) { Shrinks = true };
        return new Sprite(Name, texture, Box.At(0, 0, width, height), Pivot, Border);
    }

    /// <summary>The finished picture as PNG.</summary>
    public byte[] File
    {
        get
        {
            var draw = Draw;
            return Kept.Bytes(() => draw().ToPng());
        }
    }
}
