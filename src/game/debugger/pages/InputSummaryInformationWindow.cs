namespace GameFrame.Debugger;

/// <summary>Mouse and keys as the game sees them; what happens in the console isn't told to it.</summary>
public sealed class InputSummaryInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var input = Engine.Current.Input;
        DrawTable(gui, "Input Summary Information",
            ("Mouse Position", new Vector3(input.Position, 0)),
            ("Mouse Scroll Delta", new Vector2(0, input.Wheel)),
            ("Any Key", input.IsHeld || input.Keyboard.AnyHeld),
            ("Any Key Down", input.IsPressed || WentDown(input.Keyboard.Strokes)),
            ("Input String", input.Keyboard.Text),
            ("Composition String", input.Keyboard.Composition));
    }

    static bool WentDown(ReadOnlySpan<KeyStroke> strokes)
    {
        foreach (var stroke in strokes)
            if (stroke is { IsDown: true, IsRepeat: false }) return true;
        return false;
    }
}
