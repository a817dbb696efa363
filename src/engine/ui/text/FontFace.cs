using SkiaSharp;
using Shaping = HarfBuzzSharp;

namespace Awning;

/// <summary>One cut of a typeface on this computer: its measures, its shaping and its outlines.</summary>
sealed class FontFace
{
    readonly SKTypeface typeface;
    readonly SKFont outlines;
    float digitWidth;

    public FontFace(SKTypeface typeface, float grow)
    {
        this.typeface = typeface;
        Grow = grow;
        outlines = new SKFont(typeface, 1) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        Shaper = MakeShaper(typeface);
        var metrics = outlines.Metrics;
        CapHeight = metrics.CapHeight is > 0.4f and < 1 ? metrics.CapHeight : 0.7f;
    }

    public string Family => typeface.FamilyName;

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
                digitWidth = Math.Max(digitWidth, Shaper.GetHorizontalGlyphAdvance(outlines.GetGlyph(c)) / (float)typeface.UnitsPerEm);
            }
            return digitWidth;
        }
    }

    public int UnitsPerEm => typeface.UnitsPerEm;
    public bool Has(int codepoint) => outlines.GetGlyph(codepoint) != 0;

    /// <summary>The outline at this size, y down from the base line; none for a blank.</summary>
    public SKPath? Outline(ushort glyph, float size)
    {
        outlines.Size = size;
        return outlines.GetGlyphPath(glyph);
    }

    static Shaping.Font MakeShaper(SKTypeface typeface)
    {
        var file = typeface.OpenStream(out var index);
        var size = (int)file.Length;
        // Collections of Chinese letters have 20 MB: they are read where the system has mapped them.
        var memory = file.GetMemoryBase();
        using var blob = memory != 0
            ? new Shaping.Blob(memory, size, Shaping.MemoryMode.ReadOnly, file.Dispose)
            : Shaping.Blob.FromStream(new MemoryStream(ReadAll(file, size)));
        blob.MakeImmutable();
        using var face = new Shaping.Face(blob, index) { Index = index, UnitsPerEm = typeface.UnitsPerEm };
        var font = new Shaping.Font(face);
        font.SetScale(typeface.UnitsPerEm, typeface.UnitsPerEm);
        font.SetFunctionsOpenType();
        return font;
    }

    static byte[] ReadAll(SKStreamAsset file, int size)
    {
        var bytes = new byte[size];
        file.Read(bytes, size);
        file.Dispose();
        return bytes;
    }
}
