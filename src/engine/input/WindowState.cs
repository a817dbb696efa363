namespace Awning;

/// <summary>Tells the game about focus and pause, once a change: focus goes before a pause and comes back after it.</summary>
sealed class WindowState(Engine engine)
{
    bool isFocused = true, isMinimised;

    public bool HasFocus { get; private set; } = true;
    public bool IsPaused { get; private set; }

    public void Take(InputKind kind)
    {
        switch (kind)
        {
            // Whoever presses plays, also where the system gives the keys to another window.
            case InputKind.FocusGained or InputKind.PointerPressed: isFocused = true; break;
            case InputKind.FocusLost: isFocused = false; break;
            case InputKind.Minimised: isMinimised = true; break;
            case InputKind.Restored: isMinimised = false; break;
            case InputKind.CloseAsked: engine.Quit(); break;
        }
    }

    public void Tell()
    {
        if (!isMinimised) SetPause(false);
        SetFocus(isFocused && !isMinimised);
        SetPause(isMinimised);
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
