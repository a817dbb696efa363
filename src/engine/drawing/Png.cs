/*
 * Turns textures into PNG bytes and decodes pictures into textures, both as RGBA with straight
 * alpha. Textures hold their rows from the bottom up and bitmaps from the top down, so Write and
 * Read each reverse the row order.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Awning;

/// <summary>Pictures to and from files.</summary>
public static class Png
{
    public static void Save(Texture picture, string path)
    {
        // A bare file name has an empty folder part, on which CreateDirectory would throw.
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(path, Write(picture));
    }

    public static byte[] Write(Texture picture)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var row = picture.Width * 4;
        // With a height of 3, bitmap row 0 takes texture row 2.
        for (var y = 0; y < picture.Height; y++)
            picture.Pixels.Slice((picture.Height - 1 - y) * row, row).CopyTo(bitmap.GetPixelSpan()[(y * row)..]);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>Throws when the bytes are no picture.</summary>
    public static Texture Read(string name, ReadOnlySpan<byte> bytes)
    {
        using var codec = SKBitmap.Decode(bytes) ?? throw new InvalidDataException($"'{name}' is no picture.");
        using var bitmap = new SKBitmap(new SKImageInfo(codec.Width, codec.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        // The decoded bitmap may have another channel order or premultiplied alpha; ReadPixels
        // converts it to the target's layout.
        using (var pixels = codec.PeekPixels()) pixels.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes);
        var turned = new byte[bitmap.ByteCount];
        var row = bitmap.Width * 4;
        for (var y = 0; y < bitmap.Height; y++)
            Marshal.Copy(bitmap.GetPixels() + y * row, turned, (bitmap.Height - 1 - y) * row, row);
        return new Texture(name, bitmap.Width, bitmap.Height, turned);
    }
}
