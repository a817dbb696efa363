/*
 * Draws the sprites of the given atlases afresh and writes them with their names into one PNG.
 * Place must run before the bitmap is made, because only the layout tells its height. Pictures,
 * places and sprites share one index throughout.
 */
using SkiaSharp;

namespace Varnlake.Content;

/// <summary>One picture of all sprites with their names, atlas by atlas, to look at them side by side.</summary>
public static class SpriteSheet
{
    const int Width = 2000, Gap = 16, NameHeight = 22;

    public static void Write(string path, params IEnumerable<AtlasPlan> atlases)
    {
        // Lowest first within an atlas, so that neighbours in a row are of like height and little
        // room is lost.
        var all = atlases.SelectMany(atlas => atlas.Sprites.OrderBy(s => s.FullHeight).Select(s => (Atlas: atlas, Sprite: s))).ToArray();
        var pictures = new Picture[all.Length];
        // Each turn fills only its own slot; the shared canvas is used afterwards, by one thread.
        Parallel.For(0, all.Length, i => pictures[i] = all[i].Sprite.Make());
        var (places, height) = Place(all);
        using var sheet = new SKBitmap(Width, height);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColor.Parse("#86B4C0"));
        using var font = new SKFont(SKTypeface.FromFamilyName("Manrope"), 15);
        using var ink = new SKPaint { Color = SKColor.Parse("#17303F"), IsAntialias = true };
        for (var i = 0; i < all.Length; i++)
        {
            using var image = pictures[i].ToSkia();
            canvas.DrawImage(image, places[i].X, places[i].Y, SKSamplingOptions.Default);
            canvas.DrawText(all[i].Sprite.Name, places[i].X + 4, places[i].Y + all[i].Sprite.FullHeight + 15, SKTextAlign.Left, font, ink);
        }
        canvas.Flush();
        using var file = File.Create(path);
        sheet.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    static (SKPointI[] Places, int Height) Place((AtlasPlan Atlas, SpritePlan Sprite)[] all)
    {
        var places = new SKPointI[all.Length];
        var (x, y, row) = (Gap, Gap, 0);
        for (var i = 0; i < all.Length; i++)
        {
            var sprite = all[i].Sprite;
            // A new atlas starts a new row even if there is room. After a first row 100 high, y
            // becomes 16 + 100 + 16 + 22 = 154.
            if (x + sprite.FullWidth + Gap > Width || i > 0 && all[i].Atlas != all[i - 1].Atlas) (x, y, row) = (Gap, y + row + Gap + NameHeight, 0);
            places[i] = new SKPointI(x, y);
            // Reckons 8 pixels a letter, so that a long name under a narrow picture does not run
            // into the next.
            x += Math.Max(sprite.FullWidth, sprite.Name.Length * 8) + Gap;
            row = Math.Max(row, sprite.FullHeight);
        }
        return (places, y + row + Gap + NameHeight);
    }
}
