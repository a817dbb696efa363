using ImGuiNET;

namespace Awning;

/// <summary>Hands the events of a frame on to the console.</summary>
static class ImGuiInput
{
    public static void Feed(ReadOnlySpan<InputEvent> events, Func<Vector2, Vector2> toConsole)
    {
        var io = ImGui.GetIO();
        foreach (ref readonly var e in events)
        {
            switch (e.Kind)
            {
                case InputKind.PointerMoved: Move(io, toConsole(e.At)); break;
                case InputKind.PointerPressed or InputKind.PointerReleased:
                    Move(io, toConsole(e.At));
                    if (e.Button < 3) io.AddMouseButtonEvent(e.Button, e.Kind == InputKind.PointerPressed);
                    break;
                case InputKind.PointerLeft: Move(io, new Vector2(-float.MaxValue)); break;
                case InputKind.Wheel: io.AddMouseWheelEvent(0, e.Amount); break;
                case InputKind.Text: io.AddInputCharactersUTF8(e.Text); break;
                case InputKind.KeyDown or InputKind.KeyUp:
                    if (KeyOf(e.Key) is var key and not ImGuiKey.None) io.AddKeyEvent(key, e.Kind == InputKind.KeyDown);
                    break;
                case InputKind.FocusLost: io.AddFocusEvent(false); break;
                case InputKind.FocusGained: io.AddFocusEvent(true); break;
            }
        }
    }

    static void Move(ImGuiIOPtr io, Vector2 to) => io.AddMousePosEvent(to.X, to.Y);

    static ImGuiKey KeyOf(Key key) => key switch
    {
        >= Key.A and <= Key.Z => ImGuiKey.A + (key - Key.A),
        Key.Backspace => ImGuiKey.Backspace,
        Key.Delete => ImGuiKey.Delete,
        Key.Enter => ImGuiKey.Enter,
        Key.Escape => ImGuiKey.Escape,
        Key.Tab => ImGuiKey.Tab,
        Key.Left => ImGuiKey.LeftArrow,
        Key.Right => ImGuiKey.RightArrow,
        Key.Up => ImGuiKey.UpArrow,
        Key.Down => ImGuiKey.DownArrow,
        Key.Home => ImGuiKey.Home,
        Key.End => ImGuiKey.End,
        Key.Control => ImGuiKey.ImGuiMod_Ctrl,
        Key.Shift => ImGuiKey.ImGuiMod_Shift,
        _ => ImGuiKey.None,
    };
}
