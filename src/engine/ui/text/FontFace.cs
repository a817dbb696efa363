using System.Runtime.InteropServices;
using SkiaSharp;
using Shaping = HarfBuzzSharp;

namespace Awning;

/// <summary>One cut of a typeface on this computer: its measures, its text shaping (ligatures, kerning) and its font.</summary>
sealed class FontFace
{
    readonly SKTypeface typeface;
    readonly SKFont font;
    float digitWidth;
    float[]? spare;

    public FontFace(SKTypeface typeface, float grow)
    {
        this.typeface = typeface;
        Grow = grow;
        font = Open(1);
        File = new FontFile(typeface);
        Shaper = MakeShaper();
        var metrics = font.Metrics;
        CapHeight = metrics.CapHeight is > 0.4f and < 1 ? metrics.CapHeight : 0.7f;
    }

    public string Family => typeface.FamilyName;
    public FontFile File { get; }

    /// <summary>How much fatter than drawn it is shown, in em, so that thin and heavy faces stand well side by side.</summary>
    public float Grow { get; }

    /// <summary>Height of a capital letter, in em.</summary>
    public float CapHeight { get; }
    public Shaping.Font Shaper { get; }

    /// <summary>Of the widest digit, in em: the step of digits that must not dance.</summary>
    public float DigitWidth
    {
        get
        {
            for (var c = '0'; digitWidth == 0 || c <= '9'; c++)
            {
                if (c > '9') return digitWidth = 0.6f;
                digitWidth = Math.Max(digitWidth, Width(c) - SpareBeside(c));
            }
            return digitWidth;
        }
    }

    /// <summary>
    /// What a digit leaves free beside it beyond the others, in em. The 4 of some round faces stands so wide that a 44 falls apart.
    /// </summary>
    public float SpareBeside(char digit)
    {
        const float Usual = 0.09f;
        if (spare is { } known) return known[digit - '0'];
        var all = new float[10];
        for (var c = '0'; c <= '9'; c++)
            if (Outline(font.GetGlyph(c), 1) is { } outline)
                using (outline) all[c - '0'] = Math.Max(0, Width(c) - outline.TightBounds.Width - Usual);
        spare = all;
        return all[digit - '0'];
    }

    float Width(char c) => Shaper.GetHorizontalGlyphAdvance(font.GetGlyph(c)) / (float)UnitsPerEm;

    public int UnitsPerEm => typeface.UnitsPerEm;
    public bool Has(int codepoint) => font.GetGlyph(codepoint) != 0;

    /// <summary>
    /// The outline at this size, y down from the base line; none for a blank.
    /// Every engine of the program may ask, each on its thread.
    /// </summary>
    public SKPath? Outline(ushort glyph, float size)
    {
        using var font = Open(size);
        return font.GetGlyphPath(glyph);
    }

    SKFont Open(float size) => new(typeface, size) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };

    Shaping.Font MakeShaper()
    {
        using var blob = new Shaping.Blob(File.Start, File.Size, Shaping.MemoryMode.ReadOnly);
        blob.MakeImmutable();
        using var face = new Shaping.Face(blob, File.Index) { Index = File.Index, UnitsPerEm = typeface.UnitsPerEm };
        var font = new Shaping.Font(face);
        font.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        font.SetFunctionsOpenType();
        return font;
    }
}

/// <summary>The file of a typeface in memory, and which of a collection it is. Kept for the life of the program.</summary>
readonly unsafe struct FontFile
{
    // Holds the memory that the system has mapped: collections of Chinese letters have 20 MB.
    readonly SKStreamAsset stream;

    public FontFile(SKTypeface typeface)
    {
        stream = typeface.OpenStream(out Index);
        Size = (int)stream.Length;
        Start = stream.GetMemoryBase();
        if (Start != 0) return;
        Start = (nint)NativeMemory.Alloc((nuint)Size);
        stream.Read(Start, Size);
    }

    public readonly nint Start;
    public readonly int Size, Index;
}
