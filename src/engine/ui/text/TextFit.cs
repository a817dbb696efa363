namespace Awning;

/// <summary>A text laid into a rectangle: its final size and where each line stands, in the rectangle's own space.</summary>
readonly ref struct TextFit
{
    const float Smallest = 0.3f;

    readonly TextLayout layout;
    readonly Box box;
    readonly float step;
    readonly int column;

    public TextFit(TextLayout layout, Box box, float size, float lineHeight, TextAlign align, bool wraps, bool shrinks, bool even)
    {
        (this.layout, this.box, column) = (layout, box, (int)align % 3);
        Size = size;
        layout.Break(wraps ? box.Width / size : float.PositiveInfinity, even);
        // With wrapping a smaller size gives other lines, so it is tried step by step.
        while (shrinks && Size > size * Smallest && !Fits(lineHeight))
        {
            var (width, lines) = (layout.Width * Size, layout.Lines.Length * lineHeight * Size);
            Size *= wraps ? 0.94f : Math.Clamp(MathF.Min(box.Width / width, box.Height / lines), Smallest, 0.999f);
            if (wraps) layout.Break(box.Width / Size, even);
        }
        step = lineHeight * Size;
        var height = layout.Lines.Length * step;
        Top = ((int)align / 3) switch { 0 => box.Max.Y, 1 => box.Center.Y + height / 2, _ => box.Min.Y + height };
    }

    public float Size { get; }
    public float Top { get; }

    bool Fits(float lineHeight) =>
        layout.Width * Size <= box.Width + 0.5f
        && layout.Lines.Length * lineHeight * Size <= box.Height * 1.1f + 0.5f;

    public float Left(int line) => column switch
    {
        0 => box.Min.X,
        1 => box.Center.X - layout.Lines[line].Width * Size / 2,
        _ => box.Max.X - layout.Lines[line].Width * Size,
    };

    public float Middle(int line) => Top - (line + 0.5f) * step;

    // ---- carets

    public int LineOf(int index)
    {
        var lines = layout.Lines;
        for (var i = 0; i < lines.Length - 1; i++)
        {
            var next = lines[i + 1].First;
            if (next >= layout.Letters.Length || index < layout.Letters[next].Index) return i;
        }
        return lines.Length - 1;
    }

    /// <summary>In em from the start of the line.</summary>
    public float XOf(int line, int index)
    {
        var (first, end, _) = layout.Lines[line];
        for (var i = first; i < end; i++)
        {
            ref readonly var letter = ref layout.Letters[i];
            if (letter.Index >= index) return letter.X;
            // Within letters that are drawn as one.
            var next = i + 1 < end ? layout.Letters[i + 1].Index : EndIndex(line);
            if (index < next) return letter.X + letter.Advance * (index - letter.Index) / (next - letter.Index);
        }
        return end > first ? layout.Letters[end - 1].X + layout.Letters[end - 1].Advance : 0;
    }

    public int IndexAt(int line, float x)
    {
        var (first, end, _) = layout.Lines[line];
        for (var i = first; i < end; i++)
        {
            ref readonly var letter = ref layout.Letters[i];
            if (x < letter.X + letter.Advance / 2) return letter.Index;
        }
        return EndIndex(line);
    }

    int EndIndex(int line)
    {
        var end = layout.Lines[line].End;
        return end < layout.Letters.Length ? layout.Letters[end].Index : layout.Plain.Length;
    }
}
