namespace GameFrame.Debugger;

/// <summary>A page of the developer console.</summary>
public interface IDebuggerWindow
{
    /// <summary>Once, right after it was placed in the tree.</summary>
    void Initialize(params object[] args);

    /// <summary>It is no longer in the tree, or its group ends.</summary>
    void Shutdown();

    /// <summary>It is the chosen one of its group now.</summary>
    void OnEnter();
    void OnLeave();

    /// <summary>Each frame while it and all groups above it are chosen, shown or not. Both times in seconds.</summary>
    void OnUpdate(float frameTime, float unscaledFrameTime);
    void OnDraw(IConsoleGui gui);
}

/// <summary>A page that holds others, of which one is chosen. Paths are relative to it: "Input/Touch".</summary>
public interface IDebuggerWindowGroup : IDebuggerWindow
{
    int DebuggerWindowCount { get; }
    int SelectedIndex { get; set; }

    /// <summary>None while the index is beyond the last.</summary>
    IDebuggerWindow? SelectedWindow { get; }

    /// <summary>In the order in which they were registered; the same array until that changes.</summary>
    string[] GetDebuggerWindowNames();
    IDebuggerWindow? GetDebuggerWindow(string? path);
    void RegisterDebuggerWindow(string? path, IDebuggerWindow window);
}
