using SkiaSharp;

namespace Varnlake.Content.Modelling;

/// <summary>One picture of many models, to look at them side by side.</summary>
public static class ContactSheet
{
    /// <summary>Everything there is.</summary>
    public static void Write(string path)
    {
        var models = new (string, Mesh, Viewpoint)[Models.All.Count];
        Parallel.For(0, models.Length, i =>
        {
            var entry = Models.All[i];
            models[i] = (entry.Name, entry.Build(), new Viewpoint { Facing = entry.Facing });
        });
        Write(path, models, 200, 12);
    }

    public static void Write(string path, IReadOnlyList<(string Name, Mesh Mesh, Viewpoint View)> models, int size, int columns)
    {
        var pictures = new Snapshot[models.Count];
        Parallel.For(0, models.Count, i => pictures[i] = ModelPicture.Draw(models[i].Mesh, size, models[i].View));
        var rows = (models.Count + columns - 1) / columns;
        using var sheet = new SKBitmap(columns * size, rows * size);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColor.Parse("#3A7C93"));
        for (var i = 0; i < pictures.Length; i++)
        {
            using var image = pictures[i].ToImage();
            canvas.DrawImage(image, i % columns * size, i / columns * size, SKSamplingOptions.Default);
        }
        canvas.Flush();
        using var file = File.Create(path);
        sheet.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    static SKImage ToImage(this Snapshot picture) =>
        SKImage.FromPixelCopy(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), picture.Pixels);
}
