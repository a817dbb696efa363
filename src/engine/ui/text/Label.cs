namespace Awning;

/// <summary>How letters are drawn, whatever they were written as.</summary>
public enum LetterCase { AsWritten, Lower, Capital }

public enum TextAlign { UpperLeft, Upper, UpperRight, Left, Center, Right, LowerLeft, Lower, LowerRight }

/// <summary>
/// Plain or rich text, with marks: <c>&lt;b&gt;</c>, <c>&lt;color=#RRGGBB&gt;</c> or <c>&lt;color=red&gt;</c>; unknown marks stay
/// text. Its dress is a <see cref="TextStyle"/>; <see cref="Outline"/> and <see cref="Shadow"/> components beside it add more.
/// </summary>
public sealed partial class Label : Graphic, IMeasured
{
    [Saved] string text = "";
    [Saved] Font? font;
    [Saved] float size = 40;
    [Saved] TextAlign align = TextAlign.Center;
    [Saved] LetterCase letterCase;
    [Saved] float lineHeight = 1.25f;
    [Saved] bool wraps, shrinks, steadyDigits;
    [Saved] bool readsMarks = true;
    [Saved] TextStyle style = TextStyle.Paper;

    readonly TextLayout layout = new();

    /// <summary>The language that its letters are of. None when they have to be found anew.</summary>
    string? shapedFor;

    public Label() { }
    public Label(string text) => this.text = text;

    /// <summary>Setting the same text again costs nothing.</summary>
    public string Text
    {
        get => text;
        set
        {
            Alive();
            value ??= "";
            if (text == value) return;
            text = value;
            Reshape();
        }
    }

    /// <summary>None is <see cref="Awning.Font.Default"/>.</summary>
    public Font? Font { get => font; set { font = value; Reshape(); } }

    /// <summary>Height of the letters' em in canvas units.</summary>
    public float Size { get => size; set { size = value; Changed(); } }
    public TextAlign Align { get => align; set { align = value; Changed(); } }

    /// <summary>For what code puts together: "60S" is drawn like "60s", "lv.1" with a capital like "Lv.1".</summary>
    public LetterCase Case { get => letterCase; set { letterCase = value; Reshape(); } }

    /// <summary>From line to line, in em.</summary>
    public float LineHeight { get => lineHeight; set { lineHeight = value; Changed(); } }

    /// <summary>Breaks lines at the width of the rectangle.</summary>
    public bool Wraps { get => wraps; set { wraps = value; Changed(); } }

    /// <summary>Gets smaller until it fits into the rectangle.</summary>
    public bool Shrinks { get => shrinks; set { shrinks = value; Changed(); } }

    /// <summary>Digits all take the same room, for clocks and counters that run.</summary>
    public bool SteadyDigits { get => steadyDigits; set { steadyDigits = value; Reshape(); } }

    /// <summary>Off for what a player types.</summary>
    public bool ReadsMarks { get => readsMarks; set { readsMarks = value; Reshape(); } }
    public TextStyle Style { get => style; set { style = value; Reshape(); } }

    // ---- measures, right at the call

    /// <summary>Of the longest line, were there no edge to break at.</summary>
    public float PreferredWidth
    {
        get
        {
            Shaped().Break(float.PositiveInfinity, even: false);
            return MathF.Ceiling(layout.Width * size);
        }
    }

    /// <summary>Of all lines, broken at the present width when it wraps.</summary>
    public float PreferredHeight
    {
        get
        {
            Shaped().Break(wraps ? Rect.Width / size : float.PositiveInfinity, IsEven);
            return MathF.Ceiling(layout.Lines.Length * lineHeight * size);
        }
    }

    /// <summary>Where a caret before this character stands: a line without width, in the label's own space.</summary>
    public Box CaretAt(int index)
    {
        var fit = Fit();
        var line = fit.LineOf(index);
        var x = fit.Left(line) + fit.XOf(line, index) * fit.Size;
        var middle = fit.Middle(line);
        return new Box(new Vector2(x, middle - fit.Size * 0.55f), new Vector2(x, middle + fit.Size * 0.55f));
    }

    /// <summary>The place between characters that is nearest to a point in the label's own space.</summary>
    public int IndexAt(Vector2 point)
    {
        var fit = Fit();
        var line = Math.Clamp((int)MathF.Floor((fit.Top - point.Y) / (fit.Size * lineHeight)), 0, layout.Lines.Length - 1);
        return fit.IndexAt(line, (point.X - fit.Left(line)) / fit.Size);
    }

    bool IsEven => wraps && align is TextAlign.Upper or TextAlign.Center or TextAlign.Lower;

    internal void Reshape()
    {
        shapedFor = null;
        Changed();
    }

    TextLayout Shaped()
    {
        Alive();
        // It may have changed while the label was hidden.
        var language = Engine.GlyphCache.Language;
        if (shapedFor == language) return layout;
        layout.Shape(Cased(), font.Exists() ? font : Font.Default, style.Gap, readsMarks, steadyDigits, Engine.GlyphCache);
        shapedFor = language;
        return layout;
    }

    string Cased() => letterCase switch
    {
        LetterCase.Lower => text.ToLowerInvariant(),
        LetterCase.Capital when text.Length > 0 => char.ToUpperInvariant(text[0]) + text[1..],
        _ => text,
    };

    TextFit Fit() => new(Shaped(), Rect.Box, size, lineHeight, align, wraps, shrinks, IsEven);
}
