namespace Varnlake.Content;

/// <summary>Where a picture lies on which page, without the gap around it.</summary>
readonly record struct AtlasPlace(int Page, int X, int Y, int Width, int Height)
{
    public int Right => X - AtlasPages.Gap + AtlasPages.Padded(Width);
    public int Top => Y - AtlasPages.Gap + AtlasPages.Padded(Height);
}

/// <summary>
/// Bin packing: lays pictures on pages that every graphics card takes, the high ones first, each where it lies lowest.
/// </summary>
static class AtlasPages
{
    public const int Largest = 2048;

    /// <summary>
    /// Around each picture, and what all places are a multiple of: a window of a quarter of the full size, where four pixels
    /// are one, still shows nothing of the neighbors.
    /// </summary>
    public const int Gap = 4;

    public static int Padded(int size) => (size + 3 * Gap - 1) / Gap * Gap;

    /// <summary>In the order of the sizes. The narrowest page that isn't higher than it is wide wins.</summary>
    public static AtlasPlace[] Place(IReadOnlyList<(int Width, int Height)> sizes)
    {
        if (sizes.Any(s => Padded(Math.Max(s.Width, s.Height)) > Largest))
            throw new ContentException($"An atlas takes pictures up to {Largest - 2 * Gap} pixels.");
        for (var width = 128; ; width *= 2)
        {
            if (sizes.Any(s => Padded(s.Width) > width)) continue;
            var places = Place(sizes, width);
            if (width == Largest || places.All(p => p.Page == 0 && p.Top <= width)) return places;
        }
    }

    static AtlasPlace[] Place(IReadOnlyList<(int Width, int Height)> sizes, int width)
    {
        var places = new AtlasPlace[sizes.Count];
        // The height up to which each strip of the page is taken.
        var (page, taken) = (0, new int[width / Gap]);
        var order = Enumerable.Range(0, sizes.Count).OrderByDescending(i => sizes[i].Height);
        foreach (var i in order.ThenByDescending(i => sizes[i].Width))
        {
            var (strips, height) = (Padded(sizes[i].Width) / Gap, Padded(sizes[i].Height));
            var (first, y) = Lowest(taken, strips);
            if (y + height > Largest)
            {
                (page, first, y) = (page + 1, 0, 0);
                Array.Clear(taken);
            }
            places[i] = new AtlasPlace(page, first * Gap + Gap, y + Gap, sizes[i].Width, sizes[i].Height);
            taken.AsSpan(first, strips).Fill(y + height);
        }
        return places;
    }

    static (int First, int Y) Lowest(int[] taken, int strips) =>
        Enumerable.Range(0, taken.Length - strips + 1).Select(i => (i, taken[i..(i + strips)].Max())).MinBy(p => p.Item2);

    /// <summary>The outermost pixels are repeated into the gap: smoothing reaches beyond the edge.</summary>
    public static void Put(Texture page, AtlasPlace at, byte[] pixels)
    {
        var (width, height) = (Padded(at.Width), Padded(at.Height));
        var block = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var from = (Math.Clamp(y - Gap, 0, at.Height - 1) * at.Width + Math.Clamp(x - Gap, 0, at.Width - 1)) * 4;
                pixels.AsSpan(from, 4).CopyTo(block.AsSpan((y * width + x) * 4));
            }
        page.Write(at.X - Gap, at.Y - Gap, width, height, block);
    }
}
