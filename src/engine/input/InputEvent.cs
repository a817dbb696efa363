namespace Awning;

public enum InputKind
{
    PointerMoved, PointerPressed, PointerReleased, PointerLeft, Wheel, KeyDown, KeyUp, Text, Composition,
    FocusGained, FocusLost, Minimized, Restored, Resized, CloseAsked,
}

/// <summary>Keys that somebody asks for by name; letters and digits have the value of their capital character.</summary>
public enum Key
{
    None = 0, Backspace = 8, Tab = 9, Enter = 13, Escape = 27, Space = 32,
    D0 = '0', D1, D2, D3, D4, D5, D6, D7, D8, D9,
    A = 'A', B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Delete = 127, Left = 256, Right, Up, Down, Home, End, PageUp, PageDown, Shift, Control, Alt, Command,
    F1 = 290, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12, Other = 1000,
}

/// <summary>One thing that happened to the window. Positions are window pixels from its top left corner.</summary>
/// <param name="Button">0 left, 1 right, 2 middle.</param>
/// <param name="Amount">Turns of the wheel, away from the user positive.</param>
public readonly record struct InputEvent(
    InputKind Kind, Vector2 At = default, int Button = 0, float Amount = 0,
    Key Key = Key.None, bool Repeat = false, string Text = "");
