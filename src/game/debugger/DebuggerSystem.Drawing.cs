namespace GameFrame.Debugger;

public sealed partial class DebuggerSystem
{
    const int TabsInLine = 6;

    /// <summary>What the texts of the small window need.</summary>
    static readonly Vector2 IconRoom = new(150, 130);

    readonly Dictionary<string[], string[]> m_Labels = [];
    bool m_FirstDraw = true;
    (float Fps, bool HasErrors, string Text) m_FpsText = (-1, false, "");

    public void OnConsole(IConsoleGui gui)
    {
        if (!ActiveWindow) return;
        gui.Scale = WindowScale;
        if (ShowFullWindow)
            using (Open(gui, "<b>游戏日志系统</b>", ref m_WindowRect)) DrawWindowGroup(gui, m_DebuggerManager!.DebuggerWindowRoot);
        else
            using (Open(gui, "<b>帧率</b>", ref m_IconRect, IconRoom)) DrawIconWindow(gui);
    }

    /// <summary>Never larger than the screen, or what closes it could be out of reach at a large scale.</summary>
    ConsoleGroup Open(IConsoleGui gui, string title, ref Box place, Vector2 least = default)
    {
        var size = Vector2.Max(place.Size, least);
        place = new Box(place.Min, place.Min + Vector2.Min(size, Engine.Screen.Size / gui.Scale));
        var window = gui.Window(title, ref place);
        place = new Box(place.Min, place.Min + size);
        return window;
    }

    void DrawIconWindow(IConsoleGui gui)
    {
        gui.Text(m_BuildVersionText);
        gui.Space(5);
        if (gui.Button(FpsText(), m_IconRect.Height * 0.4f)) ShowFullWindow = true;
    }

    /// <summary>Red after an error.</summary>
    string FpsText()
    {
        var (fps, hasErrors) = (m_FpsCounter.CurrentFps, m_ConsoleWindow.numOfLogsError > 0);
        if (m_FpsText.Fps != fps || m_FpsText.HasErrors != hasErrors)
            m_FpsText = (fps, hasErrors, $"<color=#{(hasErrors ? "ff0000ff" : "ffffffff")}><b>FPS: {fps:F2}</b></color>");
        return m_FpsText.Text;
    }

    /// <summary>A bar for the pages of the group, and below it the chosen one, which may be a group again.</summary>
    void DrawWindowGroup(IConsoleGui gui, IDebuggerWindowGroup group)
    {
        gui.Space(10);
        var labels = LabelsOf(group);
        // None is chosen when the last page was taken away while one looked at it.
        var present = group.SelectedWindow == null ? -1 : group.SelectedIndex;
        var chosen = Math.Max(0, gui.Choice(labels, present, ElementHeight, Math.Min(labels.Length, TabsInLine)));
        if (chosen >= group.DebuggerWindowCount)
        {
            ShowFullWindow = false;
            return;
        }
        if (chosen != present || m_FirstDraw) Select(gui, group, chosen);
        m_FirstDraw = false;
        var window = group.SelectedWindow!;
        if (window is IDebuggerWindowGroup inner) DrawWindowGroup(gui, inner);
        gui.Guard(labels[chosen], () => window.OnDraw(gui));
    }

    static void Select(IConsoleGui gui, IDebuggerWindowGroup group, int chosen)
    {
        if (group.SelectedWindow is { } left) gui.Guard(nameof(left.OnLeave), left.OnLeave);
        group.SelectedIndex = chosen;
        if (group.SelectedWindow is { } entered) gui.Guard(nameof(entered.OnEnter), entered.OnEnter);
    }

    string[] LabelsOf(IDebuggerWindowGroup group)
    {
        var names = group.GetDebuggerWindowNames();
        if (m_Labels.TryGetValue(names, out var labels)) return labels;
        var isRoot = group == m_DebuggerManager!.DebuggerWindowRoot;
        return m_Labels[names] = [.. names.Append(isRoot ? "关闭" : null).Where(n => n != null).Select(n => $"<b>{n}</b>")];
    }
}
