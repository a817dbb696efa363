/*
 * Finds the highest batch number under a box without testing each stored box. Add files a box in
 * each grid cell it touches, and TopUnder searches just the cells of its own box. Clear has to run
 * first, for it sets the scale and marks the cells empty.
 */
using System.Runtime.InteropServices;

namespace Awning;

/// <summary>A spatial hash of what was drawn where, to tell quickly what a new piece lies over.</summary>
sealed class CoverGrid
{
    const int Columns = 8, Rows = 16;

    /// <summary>
    /// Next is the index of the following entry in the same cell; -1 ends the chain.
    /// </summary>
    readonly record struct Entry(Box Box, int Batch, int Next);

    readonly int[] cells = new int[Columns * Rows];
    readonly List<Entry> entries = [];
    Vector2 perPixel;

    public void Clear(Vector2 screen)
    {
        perPixel = new Vector2(Columns, Rows) / screen;
        Array.Fill(cells, -1);
        entries.Clear();
    }

    /// <summary>The last batch with something under this box; -1 when there is nothing.</summary>
    public int TopUnder(Box box)
    {
        var all = CollectionsMarshal.AsSpan(entries);
        var (left, right, bottom, top) = CellsOf(box);
        var last = -1;
        for (var y = bottom; y <= top; y++)
            for (var x = left; x <= right; x++)
                for (var i = cells[y * Columns + x]; i >= 0; i = all[i].Next)
                    if (all[i].Batch > last && all[i].Box.Overlaps(box)) last = all[i].Batch;
        return last;
    }

    public void Add(Box box, int batch)
    {
        var (left, right, bottom, top) = CellsOf(box);
        for (var y = bottom; y <= top; y++)
            for (var x = left; x <= right; x++)
            {
                // The new entry becomes the head of the cell and points to the former one.
                ref var cell = ref cells[y * Columns + x];
                entries.Add(new Entry(box, batch, cell));
                cell = entries.Count - 1;
            }
    }

    (int Left, int Right, int Bottom, int Top) CellsOf(Box box)
    {
        // On a screen 800 wide, x 250 gives column 2. Boxes beyond the edge land in the border
        // cells.
        var (min, max) = (box.Min * perPixel, box.Max * perPixel);
        return (Math.Clamp((int)min.X, 0, Columns - 1), Math.Clamp((int)max.X, 0, Columns - 1),
            Math.Clamp((int)min.Y, 0, Rows - 1), Math.Clamp((int)max.Y, 0, Rows - 1));
    }
}
