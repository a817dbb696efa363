/*
 * Draws one table of mouse and keyboard state, read afresh from the engine's input at each draw.
 * Some rows, such as the device orientation, are fixed and follow no device. WentDown looks
 * through the key strokes for the row that tells of a new press.
 */
namespace GameFrame.Debugger;

/// <summary>Mouse and keys as the game sees them; what happens in the console isn't told to it.</summary>
public sealed class InputSummaryInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var (input, keys) = (Engine.Current.Input, Engine.Current.Input.Keyboard);
        DrawTable(gui, "Input Summary Information",
            ("Back Button Leaves App", false),
            ("Device Orientation", "Unknown"),
            ("Mouse Present", !Engine.Current.IsHeadless),
            ("Mouse Position", new Vector3(input.Position, 0)),
            ("Mouse Scroll Delta", new Vector2(0, input.Wheel)),
            ("Any Key", input.IsHeld || keys.AnyHeld),
            ("Any Key Down", input.IsPressed || WentDown(keys.Strokes)),
            ("Input String", keys.Text),
            ("IME Is Selected", keys.Composition != ""),
            // On only while a field is edited.
            ("IME Composition Mode", "Auto"),
            ("Compensate Sensors", false),
            ("Composition Cursor Position", Vector2.Zero),
            ("Composition String", keys.Composition));
    }

    /// <summary>
    /// A held key that repeats doesn't count, nor does one that goes up, and an empty span gives
    /// false. One fresh press among several strokes is enough.
    /// </summary>
    static bool WentDown(ReadOnlySpan<KeyStroke> strokes)
    {
        foreach (var stroke in strokes)
            if (stroke is { IsDown: true, IsRepeat: false }) return true;
        return false;
    }
}
