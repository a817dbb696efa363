using ImGuiNET;

namespace Awning;

// Controls fill the width of their column and come one below the other.
public sealed partial class ImGuiConsole
{
    /// <summary>
    /// Places side by side, row after row: their left edges and widths, the next one, and how far down it reaches.
    /// </summary>
    sealed class Row(float top, float[] left, float[] width)
    {
        public readonly float[] Left = left, Width = width;
        public readonly float Start = top;
        public float Top = top, Bottom = top;
        public int Next;
    }

    const float Gap = 6, Padding = 10;

    readonly Stack<Row> rows = [];

    /// <summary>Begins the content of a window: one column.</summary>
    void Enter() => rows.Push(new Row(ImGui.GetCursorPosY(), [ImGui.GetCursorPosX()], [ImGui.GetContentRegionAvail().X]));

    protected override void OpenFrame()
    {
        var width = StartControl();
        rows.Push(new Row(ImGui.GetCursorPosY() + Padding, [ImGui.GetCursorPosX() + Padding], [width - 2 * Padding]));
    }

    protected override void OpenColumns(ReadOnlySpan<float> widths)
    {
        var all = StartControl();
        var (taken, free) = (Gap * (widths.Length - 1), 0);
        foreach (var width in widths)
        {
            taken += width;
            if (width == 0) free++;
        }
        var row = new Row(ImGui.GetCursorPosY(), new float[widths.Length], new float[widths.Length]);
        var x = ImGui.GetCursorPosX();
        for (var i = 0; i < widths.Length; i++)
        {
            (row.Left[i], row.Width[i]) = (x, widths[i] > 0 ? widths[i] : MathF.Max(20, (all - taken) / free));
            x += row.Width[i] + Gap;
        }
        rows.Push(row);
    }

    void LeaveRow(Row row, bool hasFrame)
    {
        ImGui.SetCursorPos(new Vector2(row.Left[0], row.Bottom));
        if (!hasFrame) return;
        var origin = ImGui.GetWindowPos() - new Vector2(ImGui.GetScrollX(), ImGui.GetScrollY());
        var corner = origin + new Vector2(row.Left[0], row.Start) - new Vector2(Padding);
        var size = new Vector2(row.Width[0], row.Bottom - row.Start) + new Vector2(2 * Padding);
        ImGui.GetWindowDrawList().AddRect(corner, corner + size, ImGuiLook.Line.Packed, Padding);
        ImGui.SetCursorPos(new Vector2(row.Left[0] - Padding, row.Bottom + Padding + Gap));
    }

    /// <summary>
    /// Goes to the place of the next control; tells its width. The place is its name too: texts may change while it is held.
    /// </summary>
    float StartControl()
    {
        // Outside of all windows there is only the pass itself.
        if (rows.Count == 0) return 0;
        var row = rows.Peek();
        if (row.Next == row.Left.Length) (row.Next, row.Top) = (0, row.Bottom);
        ImGui.SetCursorPos(new Vector2(row.Left[row.Next], row.Top));
        ImGui.PushID((int)row.Top << 12 | row.Next);
        return row.Width[row.Next++];
    }

    void EndControl()
    {
        if (rows.Count == 0) return;
        ImGui.PopID();
        rows.Peek().Bottom = MathF.Max(rows.Peek().Bottom, ImGui.GetCursorPosY());
    }

    public override void Text(string text)
    {
        var width = StartControl();
        letters.Ask(text);
        var plain = marks.Read(text);
        ImGui.PushTextWrapPos(ImGui.GetCursorPosX() + width);
        for (var i = 0; i < marks.Spans.Count; i++)
        {
            var end = i + 1 < marks.Spans.Count ? marks.Spans[i + 1].Start : plain.Length;
            if (end == marks.Spans[i].Start && plain.Length > 0) continue;
            if (marks.Spans[i].Start > 0) ImGui.SameLine(0, 0);
            ImGui.PushStyleColor(ImGuiCol.Text, ColorOf(marks.Spans[i]));
            ImGui.TextUnformatted(plain[marks.Spans[i].Start..end]);
            ImGui.PopStyleColor();
        }
        ImGui.PopTextWrapPos();
        EndControl();
    }

    static uint ColorOf(TextSpan span) => (span.Color ?? (span.Bold ? ImGuiLook.Strong : ImGuiLook.Plain)).Packed;

    public override void Space(float height)
    {
        if (height <= 0) return;
        StartControl();
        ImGui.Dummy(new Vector2(0, MathF.Max(0, height - ImGui.GetStyle().ItemSpacing.Y)));
        EndControl();
    }

    public override bool Button(string text, float height = 0, bool lit = false) =>
        Press(text, StartControl(), height, lit, held: false);
    public override bool HeldButton(string text, float height = 0) => Press(text, StartControl(), height, lit: false, held: true);

    bool Press(string text, float width, float height, bool lit, bool held)
    {
        var (name, color) = LabelOf(text);
        var room = width - 8;
        var letters = ImGui.CalcTextSize(name, true).X;
        if (letters > room) ImGui.SetWindowFontScale(room / letters);
        ImGui.PushStyleColor(ImGuiCol.Text, color);
        if (lit) ImGui.PushStyleColor(ImGuiCol.Button, ImGuiLook.Lit.Packed);
        if (lit) ImGui.PushStyleColor(ImGuiCol.ButtonHovered, ImGuiLook.Lit.Packed);
        var pressed = ImGui.Button(name, new Vector2(width, height > 0 ? MathF.Max(height, LetterHeight + 8) : 0));
        ImGui.PopStyleColor(lit ? 3 : 1);
        if (letters > room) ImGui.SetWindowFontScale(1);
        if (held) pressed = ImGui.IsItemActive();
        holds |= held && pressed;
        EndControl();
        return pressed && !isScrolling;
    }

    public override void Hint(string text)
    {
        letters.Ask(text);
        if (ImGui.IsItemHovered(ImGuiHoveredFlags.DelayNormal)) ImGui.SetTooltip(text);
    }

    public override bool Line(string text, float height, bool lit = false)
    {
        var width = StartControl();
        var end = text.AsSpan().IndexOfAny('\r', '\n');
        var (name, color) = LabelOf(end < 0 ? text : text[..end]);
        ImGui.PushStyleColor(ImGuiCol.Text, color);
        if (lit) ImGui.PushStyleColor(ImGuiCol.HeaderHovered, ImGuiLook.Lit.Packed);
        var pressed = ImGui.Selectable(name, lit, 0, new Vector2(width, height - ImGui.GetStyle().ItemSpacing.Y));
        ImGui.PopStyleColor(lit ? 2 : 1);
        EndControl();
        return pressed && !isScrolling;
    }

    public override bool Toggle(string text, bool on)
    {
        StartControl();
        ImGui.Checkbox(LabelOf(text).Text, ref on);
        EndControl();
        return on;
    }

    public override float Slider(float value, float least, float most, float height = 0)
    {
        ImGui.SetNextItemWidth(StartControl());
        var padding = ImGui.GetStyle().FramePadding;
        ImGui.PushStyleVar(ImGuiStyleVar.FramePadding, padding with { Y = MathF.Max(padding.Y, (height - LetterHeight) / 2) });
        ImGui.SliderFloat("##slider", ref value, least, most, "%.2f");
        ImGui.PopStyleVar();
        holds |= ImGui.IsItemActive();
        EndControl();
        return Math.Clamp(value, least, most);
    }

    public override string Field(string text)
    {
        ImGui.SetNextItemWidth(StartControl());
        letters.Ask(text);
        ImGui.InputText("##field", ref text, 1000);
        holds |= ImGui.IsItemActive();
        EndControl();
        return text;
    }

    public override int Choice(IReadOnlyList<string> texts, int chosen, float height = 0, int perLine = 0)
    {
        var count = Math.Max(1, perLine > 0 ? perLine : texts.Count);
        using (Columns(new float[count]))
            for (var i = 0; i < texts.Count; i++)
                if (Press(texts[i], StartControl(), height, lit: i == chosen, held: false)) chosen = i;
        return chosen;
    }
}
