namespace GameFrame.Debugger;

/// <summary>The mouse counts as a finger while its left button is down.</summary>
public sealed class InputTouchInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var touches = Engine.Current.Input.Touches;
        DrawTable(gui, "Input Touch Information",
            ("Touch Count", touches.Length),
            ("Touches", FormatTouches(touches)));
    }

    static string FormatTouches(ReadOnlySpan<Touch> touches) => string.Join("; ", touches.ToArray().Select(FormatTouch));

    static string FormatTouch(Touch touch) =>
        Utility.Text.Format("{0}, {1}, {2}", TextOf(touch.Position), TextOf(touch.Movement), touch.Phase);
}
