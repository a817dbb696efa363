/*
 * Shows the engine's screen facts as one table, read at each draw. Length, Sleep and Area turn raw
 * values into text before they go to DrawTable. The full screen mode is worked out from the same
 * flag as the row above it, and a few rows are fixed.
 */
namespace GameFrame.Debugger;

/// <summary>The display and the window on it, in its real pixels.</summary>
public sealed class ScreenInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var screen = Engine.Current.Facts.Screen;
        DrawTable(gui, "Screen Information",
            ("Current Resolution", screen.Current),
            ("Screen Width", Length(screen.Size.X)),
            ("Screen Height", Length(screen.Size.Y)),
            ("Screen DPI", $"{screen.Dpi:F2}"),
            ("Screen Orientation", screen.Orientation),
            ("Is Full Screen", screen.IsFullScreen),
            ("Full Screen Mode", screen.IsFullScreen ? "FullScreenWindow" : "Windowed"),
            ("Sleep Timeout", Sleep(screen.SleepTimeout)),
            // The system doesn't tell.
            ("Brightness", "0.00"),
            ("Cursor Visible", screen.CursorVisible),
            ("Cursor Lock State", None),
            ("Auto Landscape Left", false),
            ("Auto Landscape Right", false),
            ("Auto Portrait", false),
            ("Auto Portrait Upside Down", false),
            ("Safe Area", Area(screen.SafeArea)),
            ("Cutouts", ""),
            ("Support Resolutions", string.Join("; ", screen.Modes)));
    }

    /// <summary>
    /// Inches and centimetres come from Utility.Converter, which isn't given screen.Dpi here. At 96
    /// pixels per inch, 1920 reads "1920 px / 20.00 in / 50.80 cm".
    /// </summary>
    static string Length(float pixels) => Utility.Text.Format("{0} px / {1:F2} in / {2:F2} cm", pixels,
        Utility.Converter.GetInchesFromPixels(pixels), Utility.Converter.GetCentimetersFromPixels(pixels));

    /// <summary>
    /// Two negative values have a meaning of their own; another number is shown as it is, so 30
    /// gives "30".
    /// </summary>
    static string Sleep(int timeout) => timeout switch
    {
        -1 => "Never Sleep",
        -2 => "System Setting",
        _ => timeout.ToString(),
    };

    /// <summary>
    /// A box that starts at 0, 0 and is 800 wide and 600 high gives "(x:0, y:0, width:800,
    /// height:600)".
    /// </summary>
    static string Area(Box area) =>
        Utility.Text.Format("(x:{0}, y:{1}, width:{2}, height:{3})", area.Min.X, area.Min.Y, area.Width, area.Height);
}
