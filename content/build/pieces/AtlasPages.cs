namespace Varnlake.Content;

/// <summary>Where a picture lies on which page, without the gap around it.</summary>
readonly record struct AtlasPlace(int Page, int X, int Y, int Width, int Height)
{
    public int Right => X - AtlasPages.Gap + AtlasPages.Room(Width);
    public int Top => Y - AtlasPages.Gap + AtlasPages.Room(Height);
}

/// <summary>Lays pictures side by side in rows, the high ones first, on pages that every graphics card takes.</summary>
static class AtlasPages
{
    public const int Largest = 2048;

    /// <summary>
    /// Around each picture. Small windows are drawn from a copy of a quarter of the size: one of its pixels is as wide as this.
    /// </summary>
    public const int Gap = 4;

    /// <summary>What a picture takes with its gaps, in whole pixels of that copy, so that none holds two pictures.</summary>
    public static int Room(int size) => (size + 3 * Gap - 1) / Gap * Gap;

    /// <summary>In the order of the sizes. The narrowest page that isn't higher than it is wide wins.</summary>
    public static AtlasPlace[] Place(IReadOnlyList<(int Width, int Height)> sizes)
    {
        if (sizes.Any(s => Room(Math.Max(s.Width, s.Height)) > Largest))
            throw new ContentException($"An atlas takes pictures up to {Largest - 2 * Gap} pixels.");
        for (var width = 128; ; width *= 2)
        {
            var places = Place(sizes, width);
            if (width == Largest || places.All(p => p.Page == 0 && p.Right <= width && p.Top <= width)) return places;
        }
    }

    static AtlasPlace[] Place(IReadOnlyList<(int Width, int Height)> sizes, int width)
    {
        var places = new AtlasPlace[sizes.Count];
        int page = 0, x = 0, y = 0, row = 0;
        var order = Enumerable.Range(0, sizes.Count).OrderByDescending(i => sizes[i].Height);
        foreach (var i in order.ThenByDescending(i => sizes[i].Width))
        {
            var (w, h) = (Room(sizes[i].Width), Room(sizes[i].Height));
            if (x > 0 && x + w > width) (x, y, row) = (0, y + row, 0);
            if (y + h > Largest) (page, x, y, row) = (page + 1, 0, 0, 0);
            places[i] = new AtlasPlace(page, x + Gap, y + Gap, sizes[i].Width, sizes[i].Height);
            (x, row) = (x + w, Math.Max(row, h));
        }
        return places;
    }

    /// <summary>The outermost pixels are repeated into the gap: smoothing reaches beyond the edge.</summary>
    public static void Put(Texture page, AtlasPlace at, byte[] pixels)
    {
        var (width, height) = (Room(at.Width), Room(at.Height));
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
