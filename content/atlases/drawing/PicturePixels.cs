/*
 * Turns a picture's pixels, premultiplied RGBA with the top row first, into what textures or Skia
 * take.
 */
using SkiaSharp;

namespace Varnlake.Content;

static class PicturePixels
{
    /// <summary>As textures have them: straight alpha, rows from the bottom up.</summary>
    public static byte[] ToTexturePixels(this Picture picture)
    {
        var (from, into) = (picture.Pixels, new byte[picture.Pixels.Length]);
        var row = picture.Width * 4;
        for (var y = 0; y < picture.Height; y++)
            for (int i = y * row, to = (picture.Height - 1 - y) * row, end = i + row; i < end; i += 4, to += 4)
            {
                int alpha = from[i + 3];
                // Leaves the zeros of the new array, and avoids dividing by zero below.
                if (alpha == 0) continue;
                // Undoes the premultiplying, rounded: 64 at alpha 128 gives (16320 + 64) / 128 =
                // 128.
                for (var c = 0; c < 3; c++) into[to + c] = (byte)Math.Min(255, (from[i + c] * 255 + alpha / 2) / alpha);
                into[to + 3] = (byte)alpha;
            }
        return into;
    }

    public static SKImage ToSkia(this Picture picture) =>
        SKImage.FromPixelCopy(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), picture.Pixels);
}
