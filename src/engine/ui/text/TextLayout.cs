using System.Runtime.InteropServices;
using Shaping = HarfBuzzSharp;

namespace Awning;

/// <summary>A shaped letter. All measures are in em.</summary>
struct Letter
{
    public FontFace? Face;
    public ushort Glyph;

    /// <summary>Of its first character in the plain text.</summary>
    public int Index;
    public float Advance, ShiftX, ShiftY;

    /// <summary>Of the pen, from the start of its line.</summary>
    public float X;
    public Color? Color;
    public bool IsSpace, IsNewLine;
}

/// <summary>A line by its letters; the width is without the blanks at its end.</summary>
readonly record struct TextLine(int First, int End, float Width);

/// <summary>A text turned into letters and lines, measured in em. Its lists are kept from text to text.</summary>
sealed class TextLayout
{
    static readonly Dictionary<string, Shaping.Language> Languages = [];

    readonly List<Letter> letters = [];
    readonly List<TextLine> lines = [];
    float gap;

    /// <summary>How the lines were broken; none after a change of the letters.</summary>
    (float Width, bool Even)? broken;

    public string Plain { get; private set; } = "";
    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(letters);
    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    /// <summary>Of the widest line.</summary>
    public float Width
    {
        get
        {
            var widest = 0f;
            foreach (var line in lines) widest = MathF.Max(widest, line.Width);
            return widest;
        }
    }

    // ---- shaping

    /// <summary>Everything that decides about the letters, but not about the lines.</summary>
    public void Shape(string text, Font font, float letterGap, bool readMarks, bool steadyDigits, GlyphCache shared)
    {
        (gap, broken) = (letterGap, null);
        letters.Clear();
        var marks = shared.Marks;
        Plain = readMarks ? marks.Read(text) : text;
        var language = HasKana(Plain) ? "ja" : shared.Language;
        if (!readMarks) ShapeSpan(0, Plain.Length, font, null, language, shared.Buffer);
        else
            for (var i = 0; i < marks.Spans.Count; i++)
            {
                var span = marks.Spans[i];
                var end = i + 1 < marks.Spans.Count ? marks.Spans[i + 1].Start : Plain.Length;
                ShapeSpan(span.Start, end, span.Bold ? font.Bold : font, span.Color, language, shared.Buffer);
            }
        if (steadyDigits) HoldDigits();
    }

    void ShapeSpan(int start, int end, Font font, Color? color, string language, Shaping.Buffer buffer)
    {
        for (var i = start; i < end;)
        {
            if (Plain[i] is '\n' or '\r')
            {
                if (Plain[i] == '\n') letters.Add(new Letter { Index = i, IsNewLine = true });
                i++;
                continue;
            }
            var from = i;
            var face = FaceAt(font, i, null);
            do i += char.IsSurrogatePair(Plain, i) ? 2 : 1;
            while (i < end && Plain[i] is not ('\n' or '\r') && FaceAt(font, i, face) == face);
            ShapeRun(from, i, face, color, language, buffer);
        }
    }

    /// <summary>
    /// Blanks, joined signs and common punctuation go with their neighbors, so that a Chinese sentence has Chinese quotes.
    /// </summary>
    FontFace FaceAt(Font font, int at, FontFace? before)
    {
        var c = Plain[at];
        var follows = c is ' ' or (>= '\u2010' and <= '\u203B') || LineBreaks.IsJoined(c);
        if (follows && before != null && (c == ' ' || before.Has(c))) return before;
        if (follows && before == null && at + 1 < Plain.Length && LineBreaks.IsEastern(Plain[at + 1]))
            return font.FaceFor(Plain[at + 1]);
        return font.FaceFor(char.IsSurrogatePair(Plain, at) ? char.ConvertToUtf32(Plain, at) : c);
    }

    void ShapeRun(int start, int end, FontFace face, Color? color, string language, Shaping.Buffer buffer)
    {
        buffer.ClearContents();
        buffer.AddUtf16(Plain.AsSpan(), start, end - start);
        buffer.GuessSegmentProperties();
        buffer.Language = LanguageOf(language);
        face.Shaper.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var em = 1f / face.UnitsPerEm;
        for (var i = 0; i < infos.Length; i++)
        {
            var index = (int)infos[i].Cluster;
            // Signs that sit on another letter take no room, and so no gap.
            // The spaces of some faces are too narrow for plump letters.
            var advance = MathF.Max(places[i].XAdvance * em, Plain[index] == ' ' ? 0.27f : 0);
            var spare = Plain[index] is >= '0' and <= '9' ? face.SpareBeside(Plain[index]) : 0;
            letters.Add(new Letter
            {
                Face = face,
                Glyph = (ushort)infos[i].Codepoint,
                Index = index,
                Color = color,
                IsSpace = LineBreaks.IsSpace(Plain[index]),
                Advance = advance > 0 ? advance - spare + gap : 0,
                ShiftX = places[i].XOffset * em - spare / 2,
                ShiftY = places[i].YOffset * em,
            });
        }
    }

    /// <summary>All digits take the room of the widest, so that a running clock stands still.</summary>
    void HoldDigits()
    {
        foreach (ref var letter in CollectionsMarshal.AsSpan(letters))
        {
            if (letter.Face == null || Plain[letter.Index] is < '0' or > '9') continue;
            var step = letter.Face.DigitWidth + gap;
            letter.ShiftX += (step - letter.Advance) / 2;
            letter.Advance = step;
        }
    }

    static bool HasKana(string text)
    {
        foreach (var c in text)
            if (c is >= '\u3041' and <= '\u30FF') return true;
        return false;
    }

    static Shaping.Language LanguageOf(string name)
    {
        lock (Languages)
            return Languages.TryGetValue(name, out var known) ? known : Languages[name] = new Shaping.Language(name);
    }

    // ---- lines

    /// <summary>
    /// Breaks the text into lines of at most this width, where they read best if that takes no more of them. Even lines are about
    /// equally long, which suits centered text.
    /// </summary>
    public void Break(float width, bool even)
    {
        if (broken == (width, even)) return;
        broken = (width, even);
        Fill(width, readsWell: false);
        var count = lines.Count;
        if (count < 2) return;
        var readsWell = Fill(width, readsWell: true) && lines.Count == count;
        if (even && count <= 4)
        {
            var (low, high) = (width / 2, width);
            for (var i = 0; i < 6; i++)
            {
                var middle = (low + high) / 2;
                if (Fill(middle, readsWell) && lines.Count <= count) high = middle;
                else low = middle;
            }
            width = high;
        }
        Fill(width, readsWell);
    }

    /// <returns>No word had to be cut.</returns>
    bool Fill(float width, bool readsWell)
    {
        lines.Clear();
        var all = CollectionsMarshal.AsSpan(letters);
        var (first, mark, isWhole) = (0, 0, true);
        var (x, ink, inkAtMark) = (0f, 0f, 0f);
        for (var i = 0; i < all.Length; i++)
        {
            ref var letter = ref all[i];
            if (letter.IsNewLine)
            {
                lines.Add(new TextLine(first, i, ink));
                (first, mark, x, ink) = (i + 1, i + 1, 0, 0);
                continue;
            }
            if (i > first && letter.Index != all[i - 1].Index && LineBreaks.Allowed(Plain, letter.Index)
                && (!readsWell || LineBreaks.ReadsWell(Plain, letter.Index))) (mark, inkAtMark) = (i, ink);
            var end = x + letter.Advance - gap;
            if (end > width + 0.001f && !letter.IsSpace && i > first)
            {
                // A word longer than the line is cut where it must be.
                isWhole &= mark > first;
                var cut = mark > first ? mark : i;
                lines.Add(new TextLine(first, cut, mark > first ? inkAtMark : ink));
                (first, mark, x, ink) = (cut, cut, 0, 0);
                i = cut - 1;
                continue;
            }
            letter.X = x;
            x += letter.Advance;
            if (!letter.IsSpace) ink = end;
        }
        lines.Add(new TextLine(first, all.Length, ink));
        return isWhole;
    }
}
