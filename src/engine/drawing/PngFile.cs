using System.Runtime.InteropServices;
using SkiaSharp;

namespace Awning;

/// <summary>
/// Pixels as the engine keeps them (straight alpha, rows from the bottom up), read from and written to PNG. Usable on any thread.
/// </summary>
public static class PngFile
{
    public static (int Width, int Height, byte[] Pixels) Read(byte[] file) => Read(file, forCard: false);

    /// <param name="forCard">Premultiplied and with blue first, as the graphics card takes them.</param>
    internal static (int Width, int Height, byte[] Pixels) Read(byte[] file, bool forCard)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new ContentException("Not a picture.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, forCard ? SKColorType.Bgra8888 : SKColorType.Rgba8888,
            forCard ? SKAlphaType.Premul : SKAlphaType.Unpremul);
        // All of them are written below: to clear them first would cost the start a quarter of a second of work.
        var pixels = GC.AllocateUninitializedArray<byte>(info.BytesSize);
        var pin = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            var result = codec.GetPixels(info, pin.AddrOfPinnedObject());
            if (result != SKCodecResult.Success) throw new ContentException($"The picture can't be read: {result}.");
        }
        finally { pin.Free(); }
        Flip(pixels, info.RowBytes);
        return (info.Width, info.Height, pixels);
    }

    /// <summary>Writes a picture, and the folder it lies in when that is missing.</summary>
    public static void Save(Texture picture, string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(path, Write(picture.Width, picture.Height, picture.Pixels));
    }

    public static byte[] Write(int width, int height, ReadOnlySpan<byte> pixels)
    {
        var rows = pixels.ToArray();
        Flip(rows, width * 4);
        var pin = GCHandle.Alloc(rows, GCHandleType.Pinned);
        try
        {
            var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
            using var map = new SKPixmap(info, pin.AddrOfPinnedObject());
            using var data = map.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 6));
            return data!.ToArray();
        }
        finally { pin.Free(); }
    }

    static void Flip(byte[] pixels, int row)
    {
        var spare = new byte[row];
        for (int low = 0, high = pixels.Length - row; low < high; low += row, high -= row)
        {
            Buffer.BlockCopy(pixels, low, spare, 0, row);
            Buffer.BlockCopy(pixels, high, pixels, low, row);
            Buffer.BlockCopy(spare, 0, pixels, high, row);
        }
    }
}
