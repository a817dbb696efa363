namespace GameFrame.Debugger;

/// <summary>The pages of the developer console as a tree; "Information/Input/Touch" names one of them.</summary>
public sealed partial class DebuggerManager
{
    readonly DebuggerWindowGroup m_WindowRoot = new();

    /// <summary>Whether chosen pages are updated.</summary>
    public bool ActiveWindow { get; set; }

    public IDebuggerWindowGroup DebuggerWindowRoot => m_WindowRoot;

    public void RegisterDebuggerWindow(string? path, IDebuggerWindow? window, params object[] args)
    {
        if (string.IsNullOrEmpty(path)) throw new GameFrameException("Path is invalid.");
        if (window == null) throw new GameFrameException("Debugger window is invalid.");
        m_WindowRoot.RegisterDebuggerWindow(path, window);
        window.Initialize(args);
    }

    public bool UnregisterDebuggerWindow(string? path) => m_WindowRoot.UnregisterDebuggerWindow(path);
    public IDebuggerWindow? GetDebuggerWindow(string? path) => m_WindowRoot.GetDebuggerWindow(path);

    /// <summary>Chooses it and the groups above it; it is not told that it was entered.</summary>
    public bool SelectDebuggerWindow(string? path) => m_WindowRoot.SelectDebuggerWindow(path);

    public void Update(float frameTime, float unscaledFrameTime)
    {
        if (ActiveWindow) m_WindowRoot.OnUpdate(frameTime, unscaledFrameTime);
    }

    public void Shutdown()
    {
        ActiveWindow = false;
        m_WindowRoot.Shutdown();
    }
}
