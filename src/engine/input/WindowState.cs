namespace Awning;

/// <summary>Tells the game about focus and pause, once a change: focus goes before a pause and comes back after it.</summary>
sealed class WindowState(Engine engine)
{
    bool isFocused = true, isMinimized;

    public bool HasFocus { get; private set; } = true;
    public bool IsPaused { get; private set; }

    public void Take(InputKind kind)
    {
        switch (kind)
        {
            // Whoever presses plays, also where the system gives the keys to another window.
            case InputKind.FocusGained or InputKind.PointerPressed: isFocused = true; break;
            case InputKind.FocusLost: isFocused = false; break;
            case InputKind.Minimized: isMinimized = true; break;
            case InputKind.Restored: isMinimized = false; break;
            case InputKind.CloseAsked: engine.Quit(); break;
        }
    }

    public void Tell()
    {
        if (!isMinimized) SetPause(false);
        SetFocus(isFocused && !isMinimized);
        SetPause(isMinimized);
    }

    void SetFocus(bool on)
    {
        if (HasFocus == on) return;
        HasFocus = on;
        engine.TellFocus(on);
    }

    void SetPause(bool on)
    {
        if (IsPaused == on) return;
        IsPaused = on;
        engine.TellPause(on);
    }
}
