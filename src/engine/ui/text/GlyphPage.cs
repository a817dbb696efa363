namespace Awning;

/// <summary>Which picture of a letter: its face, size in sixteenths of a pixel, step within a pixel, and dress.</summary>
readonly record struct GlyphKey(FontFace Face, ushort Glyph, int Size, byte Step, LetterShape Shape);

/// <summary>A drawn letter on a page.</summary>
sealed class PageGlyph
{
    public required GlyphKey Key { get; init; }

    /// <summary>Pixels on the page, and from the pen to the lower left corner. Without ink there is no width.</summary>
    public int X, Y, Width, Height, Left, Bottom;

    /// <summary>How many labels show it now.</summary>
    public int Uses;
}

/// <summary>
/// A picture full of letters, shared by all labels. Letters stand in rows of like height.
/// When it is full, those that no label shows make room.
/// </summary>
sealed class GlyphPage(GlyphRasterizer painter, int side)
{
    sealed class Row(int y, int height)
    {
        public readonly int Y = y, Height = height;

        /// <summary>From left to right.</summary>
        public readonly List<PageGlyph> Letters = [];
    }

    readonly Dictionary<GlyphKey, PageGlyph> letters = [];
    readonly List<Row> rows = [];

    public Texture Texture { get; } = new("letters", side, side);
    public int Count => letters.Count;
    public bool IsNearlyFull => rows.Count > 0 && rows[^1].Y + rows[^1].Height > side * 3 / 4;

    /// <summary>Letters drawn since the start, for tests.</summary>
    public int Drawn { get; private set; }

    /// <summary>The letter, drawn when it is new; none when the page is full of letters in use.</summary>
    public PageGlyph? Get(in GlyphKey key)
    {
        if (letters.TryGetValue(key, out var known)) return known;
        var letter = new PageGlyph { Key = key };
        Drawn++;
        if (painter.Draw(key.Face, key.Glyph, key.Size / 16f, key.Step / 4f, key.Shape))
        {
            (letter.Left, letter.Bottom, letter.Width, letter.Height) =
                (painter.Left, painter.Bottom, painter.Width, painter.Height);
            if (!Place(letter) && !(DropUnused() && Place(letter))) return null;
            Texture.Write(letter.X, letter.Y, letter.Width, letter.Height, painter.Pixels);
        }
        letters[key] = letter;
        return letter;
    }

    bool Place(PageGlyph letter)
    {
        foreach (var row in rows)
            if (letter.Height <= row.Height && letter.Height * 4 >= row.Height * 3 && Place(letter, row)) return true;
        // A step of 4 lets letters of almost one height share a row.
        var height = (letter.Height + 3) / 4 * 4;
        var at = 0;
        var y = 0;
        for (; at < rows.Count && rows[at].Y - y < height; at++) y = rows[at].Y + rows[at].Height;
        if (y + height > side) return false;
        rows.Insert(at, new Row(y, height));
        return Place(letter, rows[at]);
    }

    bool Place(PageGlyph letter, Row row)
    {
        var x = 0;
        var at = 0;
        for (; at < row.Letters.Count && row.Letters[at].X - x < letter.Width; at++)
            x = row.Letters[at].X + row.Letters[at].Width;
        if (x + letter.Width > side) return false;
        (letter.X, letter.Y) = (x, row.Y);
        row.Letters.Insert(at, letter);
        return true;
    }

    bool DropUnused()
    {
        var before = letters.Count;
        foreach (var row in rows) row.Letters.RemoveAll(l => l.Uses == 0 && letters.Remove(l.Key));
        rows.RemoveAll(static r => r.Letters.Count == 0);
        return letters.Count < before;
    }
}
