using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Awning;

/// <summary>
/// Work on one-byte pictures of a letter, rows from the top. Drawing the outline several times would cost far more.
/// </summary>
static class Coverage
{
    /// <summary>Pulls the shape down by so many pixels, like the side of something thick.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Extrude(Span<byte> picture, int width, int height, float pixels)
    {
        var whole = (int)pixels;
        var part = (int)((pixels - whole) * 256);
        // From the bottom up, so that each row still finds the untouched ones above it.
        for (var y = height - 1; y > 0; y--)
        {
            var row = picture.Slice(y * width, width);
            for (var k = 1; k <= whole && k <= y; k++) TakeLarger(row, picture.Slice((y - k) * width, width));
            if (part == 0 || y <= whole) continue;
            var last = picture.Slice((y - whole - 1) * width, width);
            for (var x = 0; x < width; x++) row[x] = Math.Max(row[x], (byte)(last[x] * part >> 8));
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void TakeLarger(Span<byte> row, ReadOnlySpan<byte> other)
    {
        var wide = MemoryMarshal.Cast<byte, Vector<byte>>(row);
        var others = MemoryMarshal.Cast<byte, Vector<byte>>(other);
        for (var i = 0; i < wide.Length; i++) wide[i] = Vector.Max(wide[i], others[i]);
        for (var x = wide.Length * Vector<byte>.Count; x < row.Length; x++) row[x] = Math.Max(row[x], other[x]);
    }

    /// <summary>Softens edges: an average over a square this many pixels wide.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Blur(Span<byte> picture, Span<byte> scratch, int width, int height, int size)
    {
        size |= 1;
        if (size <= 1) return;
        for (var y = 0; y < height; y++) Average(picture.Slice(y * width, width), scratch[(y * width)..], 1, width, size);
        for (var x = 0; x < width; x++) Average(scratch[x..], picture[x..], width, height, size);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Average(ReadOnlySpan<byte> from, Span<byte> into, int step, int count, int size)
    {
        var half = size / 2;
        var sum = 0;
        for (var i = 0; i < Math.Min(half, count); i++) sum += from[i * step];
        var factor = (1 << 16) / size;
        for (var i = 0; i < count; i++)
        {
            if (i + half < count) sum += from[(i + half) * step];
            into[i * step] = (byte)(sum * factor >> 16);
            if (i >= half) sum -= from[(i - half) * step];
        }
    }

    /// <summary>Puts a weaker picture, lower by some rows, behind this one.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void PutBehind(Span<byte> picture, ReadOnlySpan<byte> behind, int width, int height, int drop, float strength)
    {
        var factor = (int)(strength * 256);
        for (var i = drop * width; i < width * height; i++)
        {
            var clear = 255 - picture[i];
            if (clear > 0) picture[i] += (byte)(clear * (behind[i - drop * width] * factor >> 8) / 255);
        }
    }
}
