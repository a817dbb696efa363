namespace Awning;

/// <summary>Which picture of a letter: its face, size in sixteenths of a pixel, step within a pixel, and dress.</summary>
readonly record struct GlyphKey(FontFace Face, ushort Glyph, int Size, byte Step, LetterShape Shape);

/// <summary>A drawn letter on a page.</summary>
sealed class PageGlyph
{
    public required GlyphKey Key { get; init; }

    /// <summary>Where it is on the page. Without ink there is no width.</summary>
    public Slot Place;

    /// <summary>Pixels from the pen to the lower left corner.</summary>
    public int Left, Bottom;

    /// <summary>How many labels show it now.</summary>
    public int Uses;
}

/// <summary>A picture full of letters, shared by all labels. When it is full, those that no label shows make room.</summary>
sealed class GlyphPage(GlyphRasterizer painter, int side)
{
    readonly Dictionary<GlyphKey, PageGlyph> letters = [];
    readonly ShelfPacker places = new(side);

    public Texture Texture { get; } = new("letters", side, side);
    public int Count => letters.Count;
    public bool IsNearlyFull => places.Top > side * 3 / 4;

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
            (letter.Left, letter.Bottom) = (painter.Left, painter.Bottom);
            if (!Place(letter) && !(DropUnused() && Place(letter))) return null;
            Texture.Write(letter.Place.X, letter.Place.Y, letter.Place.Width, letter.Place.Height, painter.Pixels);
        }
        letters[key] = letter;
        return letter;
    }

    bool Place(PageGlyph letter) => places.TryAdd(painter.Width, painter.Height, out letter.Place);

    bool DropUnused()
    {
        var before = letters.Count;
        foreach (var letter in letters.Values)
        {
            if (letter.Uses > 0 || letter.Place.Width == 0) continue;
            places.Remove(letter.Place);
            letters.Remove(letter.Key);
        }
        return letters.Count < before;
    }
}
