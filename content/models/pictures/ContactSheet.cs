/*
 * Builds models and draws their pictures in parallel, then places them row by row on one bitmap
 * and saves it as PNG. The first Write only gathers entries from Models.All and hands them to the
 * second, which does the drawing.
 */
using SkiaSharp;

namespace Varnlake.Content.Modelling;

/// <summary>One picture of many models, to look at them side by side.</summary>
public static class ContactSheet
{
    /// <summary>
    /// Pixels added under each picture for its name; the text's baseline lies 12 down, which leaves
    /// 10 for descenders and a gap.
    /// </summary>
    const int Caption = 22;

    /// <summary>Everything there is, or one group of it.</summary>
    public static void Write(string path, ModelGroup? group = null, int size = 200, int columns = 12)
    {
        var entries = Models.All.Where(m => group == null || m.Group == group).ToArray();
        // Each parallel step writes only its own slot, so the order of the entries is kept.
        var models = new (string, Mesh, Viewpoint)[entries.Length];
        Parallel.For(0, models.Length,
            i => models[i] = (entries[i].Name, entries[i].Build(), new() { Facing = entries[i].Facing }));
        Write(path, models, size, columns);
    }

    public static void Write(string path, IReadOnlyList<(string Name, Mesh Mesh, Viewpoint View)> models, int size, int columns)
    {
        var pictures = new Snapshot[models.Count];
        Parallel.For(0, models.Count, i => pictures[i] = ModelPicture.Draw(models[i].Mesh, size, models[i].View));
        // Rounds up: 25 models in 12 columns take 3 rows, 24 take 2.
        var rows = (models.Count + columns - 1) / columns;
        using var sheet = new SKBitmap(columns * size, rows * (size + Caption));
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 14);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.Clear(SKColor.Parse("#3A7C93"));
        for (var i = 0; i < pictures.Length; i++)
        {
            // With 12 columns of size 200, model 13 lands at x = 200, y = 222.
            int x = i % columns * size, y = i / columns * (size + Caption);
            using var image = pictures[i].ToImage();
            canvas.DrawImage(image, x, y, SKSamplingOptions.Default);
            canvas.DrawText(models[i].Name, x + size / 2, y + size + 12, SKTextAlign.Center, font, ink);
        }
        canvas.Flush();
        using var file = File.Create(path);
        sheet.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}
