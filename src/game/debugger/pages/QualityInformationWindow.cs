/*
 * Offers the quality levels for choosing and shows three tables of drawing settings below them.
 * DrawLevels runs first, so a level picked there has been passed to Set before the tables are
 * filled. The one thing kept between draws is the toggle for expensive changes, which goes along
 * when a level is set.
 */
namespace GameFrame.Debugger;

/// <summary>How things are drawn. Most of it can be chosen in other engines only: 0, False and None say so.</summary>
public sealed class QualityInformationWindow : ScrollableDebuggerWindowBase
{
    /// <summary>
    /// Starts as false and lasts as long as the window. Flipping it sets no level by itself.
    /// </summary>
    bool m_ApplyExpensiveChanges;

    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var quality = Engine.Current.Facts.Quality;
        gui.Text("<b>Quality Level</b>");
        // The frame ends with this statement, so the tables below stand outside it.
        using (gui.Frame()) DrawLevels(gui, quality);
        DrawTable(gui, "Rendering Information",
            ("Active Color Space", quality.ColorSpace),
            ("Desired Color Space", quality.ColorSpace),
            ("Max Queued Frames", 0),
            ("Pixel Light Count", quality.PixelLights),
            ("Master Texture Limit", 0),
            ("Anisotropic Filtering", None),
            ("Anti Aliasing", quality.AntiAliasing),
            ("Soft Particles", false),
            ("Soft Vegetation", false),
            ("Realtime Reflection Probes", false),
            ("Billboards Face Camera Position", false),
            ("Resolution Scaling Fixed DPI Factor", 1),
            ("Texture Streaming Enabled", false),
            ("Texture Streaming Add All Cameras", false),
            ("Texture Streaming Memory Budget", 0),
            ("Texture Streaming Renderers Per Frame", 0),
            ("Texture Streaming Max Level Reduction", 0),
            ("Texture Streaming Max File IO Requests", 0));
        DrawTable(gui, "Shadows Information",
            ("Shadowmask Mode", None),
            // Models bring theirs along, painted into their picture.
            ("Shadow Quality", "Soft"),
            ("Shadow Resolution", None),
            ("Shadow Projection", None),
            ("Shadow Distance", 0),
            ("Shadow Near Plane Offset", 0),
            ("Shadow Cascades", 0),
            ("Shadow Cascade 2 Split", 0),
            ("Shadow Cascade 4 Split", Vector3.Zero));
        DrawTable(gui, "Other Information",
            ("Skin Weights", None),
            ("VSync Count", quality.VerticalSync),
            ("LOD Bias", 0),
            ("Maximum LOD Level", 0),
            ("Particle Raycast Budget", 0),
            ("Async Upload Time Slice", "0 ms"),
            ("Async Upload Buffer Size", "0 MB"),
            ("Async Upload Persistent Buffer", false));
    }

    void DrawLevels(IConsoleGui gui, Quality quality)
    {
        // Read once, so that the name shown, the choice and the comparison below use the same
        // index. It must lie within quality.Levels.
        var level = quality.Level;
        DrawItem(gui, "Current Quality Level", quality.Levels[level]);
        // Drawn before the choice, so that its newest value goes along with a level picked in the
        // same draw.
        m_ApplyExpensiveChanges = gui.Toggle("Apply expensive changes on quality level change.", m_ApplyExpensiveChanges);
        var chosen = gui.Choice(quality.Levels, level, perLine: 3);
        // This runs at every draw, so Set must be kept to real changes: at level 2, a returned 2
        // does nothing, while a returned 1 sets level 1.
        if (chosen != level) quality.Set(chosen, m_ApplyExpensiveChanges);
    }
}
