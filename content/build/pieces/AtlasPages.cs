namespace Varnlake.Content;

/// <summary>Where a picture lies on which page, without the gap around it.</summary>
readonly record struct AtlasPlace(int Page, int X, int Y, int Width, int Height)
{
    public int Right => X + Width + AtlasPages.Gap;
    public int Top => Y + Height + AtlasPages.Gap;
}

/// <summary>Lays pictures side by side in rows, the high ones first, on pages that every graphics card takes.</summary>
static class AtlasPages
{
    public const int Largest = 2048;

    /// <summary>Around each picture; half of the way to the next one.</summary>
    public const int Gap = 1;

    /// <summary>In the order of the sizes. The narrowest page that isn't higher than it is wide wins.</summary>
    public static AtlasPlace[] Place(IReadOnlyList<(int Width, int Height)> sizes)
    {
        if (sizes.Any(s => Math.Max(s.Width, s.Height) + 2 * Gap > Largest))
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
            var (w, h) = (sizes[i].Width + 2 * Gap, sizes[i].Height + 2 * Gap);
            if (x > 0 && x + w > width) (x, y, row) = (0, y + row, 0);
            if (y + h > Largest) (page, x, y, row) = (page + 1, 0, 0, 0);
            places[i] = new AtlasPlace(page, x + Gap, y + Gap, sizes[i].Width, sizes[i].Height);
            (x, row) = (x + w, Math.Max(row, h));
        }
        return places;
    }

    /// <summary>The outermost pixels are repeated into the gap: smoothing reaches half a pixel beyond the edge.</summary>
    public static void Put(Texture page, AtlasPlace at, byte[] pixels)
    {
        var (width, height) = (at.Width + 2 * Gap, at.Height + 2 * Gap);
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
