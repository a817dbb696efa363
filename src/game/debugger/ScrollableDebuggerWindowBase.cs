namespace GameFrame.Debugger;

/// <summary>
/// A page whose content may be higher than its place; it keeps how far down one has read. Pages say what they show in
/// <see cref="DrawScrollContent"/> and override of the rest what they need.
/// </summary>
public abstract class ScrollableDebuggerWindowBase : IDebuggerWindow
{
    /// <summary>Of the left column of a row.</summary>
    protected const float TitleWidth = 240;

    /// <summary>Shown for what other engines have in kinds, and this one not at all.</summary>
    protected const string None = "None";

    static readonly string[] Units = ["KB", "MB", "GB", "TB", "PB", "EB"];

    Vector2 m_ScrollPosition;

    public void OnDraw(IConsoleGui gui)
    {
        using (gui.Scroll(ref m_ScrollPosition)) DrawScrollContent(gui);
    }

    public virtual void Initialize(params object[] args) { }
    public virtual void Shutdown() { }
    public virtual void OnEnter() { }
    public virtual void OnLeave() { }
    public virtual void OnUpdate(float frameTime, float unscaledFrameTime) { }

    protected abstract void DrawScrollContent(IConsoleGui gui);

    /// <summary>A row of a table: what it is, and its value.</summary>
    protected static void DrawItem(IConsoleGui gui, string title, string? content)
    {
        using (gui.Columns(TitleWidth, 0))
        {
            gui.Text(title);
            gui.Text(content ?? "");
        }
    }

    /// <summary>A name beside a control that is higher than a line of text.</summary>
    protected static void DrawLabel(IConsoleGui gui, string text)
    {
        using (gui.Columns(0f))
        {
            gui.Space(8);
            gui.Text(text);
        }
    }

    /// <summary>Names with their values as they are now, in a frame with a title. What isn't known is left empty.</summary>
    protected static void DrawTable(IConsoleGui gui, string title, params ReadOnlySpan<(string Name, object? Value)> rows)
    {
        gui.Text($"<b>{title}</b>");
        using (gui.Frame()) DrawRows(gui, rows);
    }

    protected static void DrawRows(IConsoleGui gui, params ReadOnlySpan<(string Name, object? Value)> rows)
    {
        foreach (var (name, value) in rows) DrawItem(gui, name, TextOf(value));
    }

    /// <summary>Cells of a table whose columns are open.</summary>
    protected static void DrawRow(IConsoleGui gui, params ReadOnlySpan<string> cells)
    {
        foreach (var cell in cells) gui.Text(cell);
    }

    protected static string? TextOf(object? value) => value switch
    {
        // Sums of frame lengths end in noise.
        double seconds => Math.Round(seconds, 4).ToString(),
        Vector2 v => $"({v.X:F1}, {v.Y:F1})",
        Vector3 v => $"({v.X:F1}, {v.Y:F1}, {v.Z:F1})",
        _ => value?.ToString(),
    };

    /// <summary>A size for people: "1.50 KB".</summary>
    protected static string GetByteLengthString(long byteCount)
    {
        if (byteCount < 1024) return Utility.Text.Format("{0} Bytes", byteCount);
        var power = BitOperations.Log2((ulong)byteCount) / 10;
        return Utility.Text.Format("{0:F2} {1}", (float)byteCount / (1L << 10 * power), Units[power - 1]);
    }
}
