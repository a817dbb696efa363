using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Awning;

/// <summary>
/// The pixels of a texture as the graphics card takes them (premultiplied, blue first), with mipmaps: copies of half the size, each
/// made of the one before. Whoever reads a texture makes them on his thread: on the main thread a player would feel it.
/// </summary>
sealed class Mipmaps
{
    readonly List<byte[]> levels;

    Mipmaps(List<byte[]> levels, Silhouette? outline) => (this.levels, Outline) = (levels, outline);

    public int Count => levels.Count;
    public byte[] this[int level] => levels[level];

    /// <summary>Nothing shines through it.</summary>
    public bool IsOpaque => Outline == null;

    /// <summary>What stays of it here once the graphics card has the pixels; none of a whole rectangle.</summary>
    public Silhouette? Outline { get; }

    /// <summary>Of a PNG file.</summary>
    /// <param name="most">Halvings, as long as there is something to halve.</param>
    public static (int Width, int Height, Mipmaps Pixels) Read(byte[] file, int most)
    {
        var (width, height, pixels) = PngFile.Read(file, forCard: true);
        return (width, height, Of(width, height, pixels, most));
    }

    public static Mipmaps Of(int width, int height, byte[] pixels, int most)
    {
        var levels = new List<byte[]> { pixels };
        for (var (w, h) = (width, height); levels.Count <= most && (w > 1 || h > 1); (w, h) = (Half(w), Half(h)))
            levels.Add(Halve(MemoryMarshal.Cast<byte, uint>(levels[^1]), w, h));
        var all = MemoryMarshal.Cast<byte, uint>(pixels);
        return new Mipmaps(levels, IsSolid(all) ? null : new Silhouette(width, height, all));
    }

    public static int Half(int side) => Math.Max(1, side / 2);

    // Runs over many pixels right at the start, when code is still slow.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static byte[] Halve(ReadOnlySpan<uint> from, int width, int height)
    {
        var (halfWidth, halfHeight) = (Half(width), Half(height));
        var bytes = GC.AllocateUninitializedArray<byte>(halfWidth * halfHeight * 4);
        var to = MemoryMarshal.Cast<byte, uint>(bytes.AsSpan());
        // The other one of a pair is the same where there is only one.
        var (right, above) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        for (var y = 0; y < halfHeight; y++)
            for (var x = 0; x < halfWidth; x++)
            {
                var at = y * 2 * width + x * 2;
                var (a, b, c, d) = (from[at], from[at + right], from[at + above], from[at + above + right]);
                to[y * halfWidth + x] = Average(a, b, c, d) | Average(a >> 8, b >> 8, c >> 8, d >> 8) << 8;
            }
        return bytes;
    }

    /// <summary>Two of the four bytes at a time, with room between them for the sum.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Average(uint a, uint b, uint c, uint d)
    {
        const uint Pair = 0x00FF00FF;
        return ((a & Pair) + (b & Pair) + (c & Pair) + (d & Pair) + 0x00020002 >> 2) & Pair;
    }

    static bool IsSolid(ReadOnlySpan<uint> pixels)
    {
        foreach (var pixel in pixels)
            if (pixel < 0xFF000000) return false;
        return true;
    }
}
