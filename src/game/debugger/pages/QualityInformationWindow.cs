namespace GameFrame.Debugger;

public sealed class QualityInformationWindow : ScrollableDebuggerWindowBase
{
    bool m_ApplyExpensiveChanges;

    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var quality = Engine.Current.Facts.Quality;
        gui.Text("<b>Quality Level</b>");
        using (gui.Frame()) DrawLevels(gui, quality);
        DrawTable(gui, "Rendering Information",
            ("Active Color Space", quality.ColorSpace),
            ("Pixel Light Count", quality.PixelLights),
            ("Anti Aliasing", quality.AntiAliasing));
        DrawTable(gui, "Other Information", ("VSync Count", quality.VerticalSync));
    }

    void DrawLevels(IConsoleGui gui, Quality quality)
    {
        var level = quality.Level;
        DrawItem(gui, "Current Quality Level", quality.Levels[level]);
        m_ApplyExpensiveChanges = gui.Toggle("Apply expensive changes on quality level change.", m_ApplyExpensiveChanges);
        var chosen = gui.Choice(quality.Levels, level, perLine: 3);
        if (chosen != level) quality.Set(chosen, m_ApplyExpensiveChanges);
    }
}
