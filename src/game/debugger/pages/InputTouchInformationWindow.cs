namespace GameFrame.Debugger;

/// <summary>The mouse counts as a finger while its left button is down.</summary>
public sealed class InputTouchInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var touches = Engine.Current.Input.Touches;
        DrawTable(gui, "Input Touch Information",
            ("Touch Supported", false),
            ("Touch Pressure Supported", false),
            ("Stylus Touch Supported", false),
            ("Simulate Mouse With Touches", true),
            ("Multi Touch Enabled", false),
            ("Touch Count", touches.Length),
            ("Touches", FormatTouches(touches)));
    }

    static string FormatTouches(ReadOnlySpan<Touch> touches) => string.Join("; ", touches.ToArray().Select(FormatTouch));

    /// <summary>Where, how far since the last time, where in truth, how hard, and what it does.</summary>
    static string FormatTouch(Touch touch)
    {
        var position = TextOf(touch.Position);
        return Utility.Text.Format("{0}, {1}, {2}, {3}, {4}", position, TextOf(touch.Movement), position, 0, touch.Phase);
    }
}
