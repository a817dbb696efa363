/*
 * Draws the log page anew from the window's fields each time DrawScrollContent is called. Control
 * passes through OnGUIDraw, which first lets the view be switched, then either hands over to the
 * custom functions or goes on to tool bar, list and the part below. Buttons work at once: they
 * turn a flag and call FilterLogs, which rebuilds currentLog before DrawLogs reads it in the same
 * pass. A row pressed in the list sets selectedLog, which DrawStack then shows underneath.
 */
namespace GameFrame.Debugger;

// From top to bottom: tool bar, search, list, and the chosen message in full.
public sealed partial class ReporterWindow
{
    const float ToolHeight = 44, ToolWidth = 130;
    /// <summary>
    /// The buttons of DrawToolBar when all of them are shown. ListHeight rounds them up to whole
    /// lines, so 11 with 4 in a line take (11 + 3) / 4 = 3 lines. A button added there must be
    /// counted here, or the list is made too high.
    /// </summary>
    const int Tools = 11;

    /// <summary>Width of a sign, height of a row.</summary>
    Vector2 size = new(26, 34);
    /// <summary>
    /// The first belongs to the list and is also moved by Show and FilterLogs; the second belongs
    /// to the text of the chosen message.
    /// </summary>
    Vector2 scrollPosition, scrollPosition2;
    int startIndex;
    bool show;

    /// <summary>
    /// The window's size, but no more than the screen holds at this scale: a screen 1920 wide at
    /// scale 2 gives at most 960.
    /// </summary>
    static Vector2 Place =>
        Vector2.Min(DebuggerSystem.I!.WindowRect.Size, Engine.Current.Screen.Size / DebuggerSystem.I.WindowScale);
    /// <summary>
    /// The fraction is cut off before the limits apply: 700 wide gives 5 buttons in a line, 300
    /// gives 2 and so 3.
    /// </summary>
    static int ToolsInLine => Math.Clamp((int)(Place.X / ToolWidth), 3, 6);

    /// <summary>The list ends at three quarters of the window, wherever the tool bar does.</summary>
    float ListHeight => MathF.Max(3 * size.Y, Place.Y * 0.75f - 160 - (Tools + ToolsInLine - 1) / ToolsInLine * (ToolHeight + 5));

    public override void OnEnter()
    {
        Awning.Log.Info("EnterReporter");
        show = true;
    }

    public override void OnLeave() => show = false;

    /// <summary>
    /// OnDraw has already opened a scroll around this; the list and the chosen message open their
    /// own inside it.
    /// </summary>
    protected override void DrawScrollContent(IConsoleGui gui) => OnGUIDraw(gui);

    void OnGUIDraw(IConsoleGui gui)
    {
        if (!show) return;
        // Comes before the tests of currentView, so that a switch takes effect in this same pass.
        DrawViews(gui);
        var custom = ReportExtensionGameCustom.I;
        // Set before the return below, so that it also becomes false once another view is chosen.
        custom.isUse = currentView == ReportView.GameCustom;
        if (custom.isUse) custom.Draw(gui);
        if (currentView != ReportView.Logs) return;
        DrawToolBar(gui);
        DrawLogs(gui);
        if (showGraph) DrawGraph(gui);
        else DrawStack(gui);
    }

    /// <summary>Only where there is more than the log to see.</summary>
    void DrawViews(IConsoleGui gui)
    {
        // In another view the choice stays even when there are no functions, since it is the way
        // back to the log.
        if (currentView == ReportView.Logs && !ReportExtensionGameCustom.HasFunctions) return;
        var isCustom = gui.Choice(["Logs", "Functions"], currentView == ReportView.GameCustom ? 1 : 0, ToolHeight) == 1;
        // Views other than these two, which the settings may bring back, end here as Logs unless
        // Functions is picked.
        currentView = isCustom ? ReportView.GameCustom : ReportView.Logs;
    }

    // ---- tool bar

    void DrawToolBar(IConsoleGui gui)
    {
        using (gui.Columns(new float[ToolsInLine]))
        {
            if (Tool(gui, "Clear", "Clear logs")) ClearLogs();
            // Flip has already turned collapse when FilterLogs runs, and FilterLogs picks its
            // source list by it.
            if (Flip(gui, "Collapse", "Collapse logs", ref collapse)) FilterLogs();
            if (showClearOnNewSceneLoadedButton)
                Flip(gui, "New scene", "Clear logs on new scene loaded", ref clearOnNewSceneLoaded);
            if (showTimeButton) Flip(gui, $"{Engine.Current.Clock.RealTime:0.0} s", "Show Hide Time", ref showTime);
            // TakeIn must have run once before this, as it is what sets currentScene.
            if (showSceneButton) Flip(gui, currentScene!.Name, "Show Hide Scene", ref showScene);
            if (showFpsButton) Flip(gui, $"{fpsText} fps", "Show Hide fps", ref showFps);
            DrawKinds(gui);
            if (showCopyButton && Tool(gui, "Copy", "Copy log to clipboard")) CopyLog();
            if (showSaveButton && Tool(gui, "Save", "Save logs to device")) SaveLogs();
        }
        if (!showSearchText) return;
        using (gui.Columns(100, 0))
        {
            DrawLabel(gui, "Search");
            var text = gui.Field(filterText);
            // FilterLogs also scrolls to the chosen message, so running it on every pass would
            // hold the list there.
            if (text == filterText) return;
            filterText = text;
            FilterLogs();
        }
    }

    void DrawKinds(IConsoleGui gui)
    {
        // The same warning logged three times counts as 1 while collapsed and as 3 otherwise.
        var (plain, warnings, errors) = collapse
            ? (numOfCollapsedLogs, numOfCollapsedLogsWarning, numOfCollapsedLogsError)
            : (numOfLogs, numOfLogsWarning, numOfLogsError);
        var changed = Flip(gui, $"Logs {plain}", "show or hide logs", ref showLog);
        // Unlike ||, the operator |= calls Flip even when changed is already true; otherwise the
        // buttons after a pressed one would be missing for that pass.
        changed |= Flip(gui, $"Warnings {warnings}", "show or hide warnings", ref showWarning);
        changed |= Flip(gui, $"Errors {errors}", "show or hide errors", ref showError);
        if (changed) FilterLogs();
    }

    static bool Tool(IConsoleGui gui, string text, string hint, bool lit = false)
    {
        var pressed = gui.Button(text, ToolHeight, lit);
        gui.Hint(hint);
        return pressed;
    }

    /// <summary>
    /// The button is lit by the flag as it was before the press. What comes back is whether it was
    /// pressed, not the new value.
    /// </summary>
    static bool Flip(IConsoleGui gui, string text, string hint, ref bool flag)
    {
        var pressed = Tool(gui, text, hint, flag);
        flag ^= pressed;
        return pressed;
    }

    /// <summary>
    /// Errors, asserts and exceptions share one sign, just as CountIn counts them together.
    /// </summary>
    static string SignOf(_LogType kind) => kind switch
    {
        _LogType.Log => "<color=#8FB4D9>●</color>",
        _LogType.Warning => "<color=#FFC94D>●</color>",
        _ => "<color=#FF6B5E>●</color>",
    };

    // ---- list

    /// <summary>Only rows in view are made; the space above and below stands for the others.</summary>
    void DrawLogs(IConsoleGui gui)
    {
        using (gui.Scroll(ref scrollPosition, ListHeight))
        {
            // Scrolled down by 1000 with rows of 34, the first row is 29. The upper limit matters
            // when the list has become shorter than the old scroll position.
            startIndex = Math.Clamp((int)(scrollPosition.Y / size.Y), 0, currentLog.Count);
            // One row more for the one cut off at the top and one for the rest at the bottom: a
            // height of 400 holds 11 whole rows, so 13 are made.
            var end = Math.Min(currentLog.Count, startIndex + (int)(ListHeight / size.Y) + 2);
            // Both spaces and the rows together are as high as the whole list, so the scroll range
            // doesn't depend on which rows are made.
            gui.Space(startIndex * size.Y);
            for (var i = startIndex; i < end; i++) DrawRow(gui, currentLog[i]);
            gui.Space((currentLog.Count - end) * size.Y);
        }
    }

    void DrawRow(IConsoleGui gui, Log log)
    {
        var sample = samples[log.sampleId];
        var pressed = false;
        // A press on any cell chooses the whole row; |= draws the later cells even after a pressed
        // one.
        void Cell(string text) => pressed |= gui.Line(text, size.Y, log == selectedLog);

        // Two columns that are always there and five that depend on flags. The tests here and
        // those around the cells below must keep the same order, or texts land in the wrong
        // columns.
        Span<float> widths = stackalloc float[7];
        var count = 0;
        widths[count++] = size.X;
        widths[count++] = 0;
        if (showTime) widths[count++] = 90;
        if (showScene) widths[count++] = 150;
        if (showMemory) widths[count++] = 130;
        if (showFps) widths[count++] = 80;
        if (collapse) widths[count++] = 60;
        using (gui.Columns(widths[..count]))
        {
            Cell(SignOf(log.logType));
            Cell(log.condition);
            if (showTime) Cell(sample.time.ToString("0.000"));
            if (showScene) Cell(sample.GetSceneName());
            if (showMemory) Cell($"{sample.memory:0.000} mb");
            if (showFps) Cell(sample.fpsText);
            // While collapsed, the list holds the first message of its kind, and that is the one
            // whose count AddLog raises.
            if (collapse) Cell(log.count.ToString());
        }
        // Only after the last cell, so that all cells of a row are lit alike within one pass.
        if (pressed) selectedLog = log;
    }

    // ---- below the list

    void DrawStack(IConsoleGui gui)
    {
        if (selectedLog == null) return;
        DrawSample(gui, samples[selectedLog.sampleId]);
        using (gui.Scroll(ref scrollPosition2))
        {
            gui.Text(selectedLog.condition);
            gui.Space(size.Y / 4);
            gui.Text(selectedLog.stacktrace);
        }
    }

    /// <summary>
    /// Serves the chosen message in DrawStack and the chosen moment in DrawGraph alike.
    /// </summary>
    static void DrawSample(IConsoleGui gui, Sample sample) =>
        gui.Text($"<b>{sample.time:0.000} s   {sample.GetSceneName()}   {sample.memory:0.000} mb   {sample.fpsText} fps</b>");
}
