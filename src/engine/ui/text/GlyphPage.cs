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
sealed class GlyphPage(LetterQueue queue, int side)
{
    readonly Dictionary<GlyphKey, PageGlyph> letters = [];
    readonly ShelfPacker places = new(side);

    public Texture Texture { get; } = Texture.OfShapes("letters", side, side);
    public int Count => letters.Count;
    public bool IsNearlyFull => places.Top > side * 3 / 4;

    /// <summary>Letters drawn since the start, for tests.</summary>
    public int Drawn { get; private set; }

    /// <summary>The letter, to be drawn when it is new; none when the page is full of letters in use.</summary>
    public PageGlyph? Get(in GlyphKey key)
    {
        if (letters.TryGetValue(key, out var known)) return known;
        var letter = new PageGlyph { Key = key };
        Drawn++;
        if (LetterSketch.Of(key) is { } sketch)
        {
            (letter.Left, letter.Bottom) = (sketch.Left, -(sketch.Top + sketch.Height));
            if (!Place(sketch, letter) && !(DropUnused() && Place(sketch, letter))) return null;
            queue.Add(sketch, Texture, letter.Place);
        }
        letters[key] = letter;
        return letter;
    }

    bool Place(in LetterSketch sketch, PageGlyph letter) => places.TryAdd(sketch.Width, sketch.Height, out letter.Place);

    bool DropUnused()
    {
        // Else one that nobody wants any more would be drawn over those that take its place.
        queue.Run();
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
