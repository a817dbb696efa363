using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Writes the program's icon as Windows wants it beside a file: a list of sizes, and a PNG for each.</summary>
static class IconCommand
{
    static readonly int[] Sizes = [16, 24, 32, 48, 64, 256];

    public static int Run(string file)
    {
        Places.UseGame();
        using var icon = ProgramIcon.Drawing()().ToImage();
        var pictures = Array.ConvertAll(Sizes, size => Encode(icon, size));
        var made = new MemoryStream();
        using var writer = new BinaryWriter(made);
        const short Icon = 1, Planes = 1, Bits = 32;
        writer.Write((short)0);
        writer.Write(Icon);
        writer.Write((short)Sizes.Length);
        var at = 6 + 16 * Sizes.Length;
        foreach (var (size, picture) in Sizes.Zip(pictures))
        {
            // 256 is written as 0. Then come the colors of a palette, which it has not.
            var side = (byte)size;
            writer.Write([side, side, 0, 0]);
            writer.Write(Planes);
            writer.Write(Bits);
            writer.Write(picture.Length);
            writer.Write(at);
            at += picture.Length;
        }
        foreach (var picture in pictures) writer.Write(picture);
        // A program is linked anew when its icon is newer.
        if (!Output.IsThere(file, made.ToArray())) File.WriteAllBytes(file, made.ToArray());
        return 0;
    }

    static byte[] Encode(SKImage icon, int size)
    {
        using var small = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        // Halved again and again until it fits: in one step fine lines would fall out.
        icon.ScalePixels(small.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var data = small.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
