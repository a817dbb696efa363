namespace Awning;

/// <summary>A place in a larger picture, in pixels from its lower left corner.</summary>
readonly record struct Slot(int X, int Y, int Width, int Height);

/// <summary>
/// Finds room for small pictures in a large square one. They stand in rows of like height, as on shelves, and whoever gives a
/// place back makes room for others.
/// </summary>
sealed class ShelfPacker(int side)
{
    sealed class Row(int y, int height)
    {
        public readonly int Y = y, Height = height;

        /// <summary>From left to right.</summary>
        public readonly List<Slot> Taken = [];
    }

    /// <summary>From the bottom up.</summary>
    readonly List<Row> rows = [];

    /// <summary>Height up to which there are rows.</summary>
    public int Top => rows.Count == 0 ? 0 : rows[^1].Y + rows[^1].Height;

    /// <summary>Height of all rows, without the gaps between them.</summary>
    public int Filled
    {
        get
        {
            var sum = 0;
            foreach (var row in rows) sum += row.Height;
            return sum;
        }
    }

    /// <summary>False when there is no room left.</summary>
    public bool TryAdd(int width, int height, out Slot place)
    {
        foreach (var row in rows)
            if (height <= row.Height && height * 4 >= row.Height * 3 && TryAdd(width, height, row, out place)) return true;
        // A step of 4 lets pictures of almost one height share a row.
        var high = (height + 3) / 4 * 4;
        var (at, y) = (0, 0);
        for (; at < rows.Count && rows[at].Y - y < high; at++) y = rows[at].Y + rows[at].Height;
        place = default;
        if (y + high > side || width > side) return false;
        rows.Insert(at, new Row(y, high));
        return TryAdd(width, height, rows[at], out place);
    }

    bool TryAdd(int width, int height, Row row, out Slot place)
    {
        var (at, x) = (0, 0);
        for (; at < row.Taken.Count && row.Taken[at].X - x < width; at++) x = row.Taken[at].X + row.Taken[at].Width;
        place = new Slot(x, row.Y, width, height);
        if (x + width > side) return false;
        row.Taken.Insert(at, place);
        return true;
    }

    public void Remove(Slot place)
    {
        var row = rows.FindIndex(r => r.Y == place.Y);
        rows[row].Taken.Remove(place);
        if (rows[row].Taken.Count == 0) rows.RemoveAt(row);
    }
}
