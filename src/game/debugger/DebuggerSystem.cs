namespace GameFrame.Debugger;

/// <summary>
/// The developer console: a small window with the frame rate that opens the large one with all pages. It lives as long as the
/// program. In what players get it switches itself off before anything of it exists.
/// </summary>
public sealed partial class DebuggerSystem : Component, IEachFrame, IConsoleHandler
{
    public const float DefaultWindowScale = 1;

    bool m_Initialized;
    DebuggerManager? m_DebuggerManager;
    ReporterWindow m_ConsoleWindow = null!;
    FpsCounter m_FpsCounter = null!;
    Box m_IconRect, m_WindowRect;
    string m_BuildVersionText = "0";

    /// <summary>None before the first scene.</summary>
    public static DebuggerSystem? I => RunningGame.Slot<DebuggerSystem>();

    public static Box DefaultIconRect => Box.At(10, Engine.Current.Screen.Height * 0.25f, 100, 100);
    public static Box DefaultWindowRect => new(Vector2.Zero, Engine.Current.Screen.Size);

    public Box IconRect { get => m_IconRect; set => m_IconRect = value; }
    public Box WindowRect { get => m_WindowRect; set => m_WindowRect = value; }
    public float WindowScale { get; set; } = DefaultWindowScale;
    public bool ShowFullWindow { get; set; }

    /// <summary>Of the bars on which pages are chosen.</summary>
    public float ElementHeight => 50;

    /// <summary>Off in what players get, and until the first frame.</summary>
    public bool ActiveWindow
    {
        get => m_DebuggerManager?.ActiveWindow ?? false;
        set { if (m_DebuggerManager != null) m_DebuggerManager.ActiveWindow = value; }
    }

    internal DebuggerManager? Manager => m_DebuggerManager;

    public void RegisterDebuggerWindow(string path, IDebuggerWindow window, params object[] args)
    {
        if (ActiveWindow) m_DebuggerManager!.RegisterDebuggerWindow(path, window, args);
    }

    public void ResetLayout() =>
        (m_IconRect, m_WindowRect, WindowScale) = (DefaultIconRect, DefaultWindowRect, DefaultWindowScale);

    protected override void OnCreated() => Initialize();

    public void Initialize()
    {
        if (m_Initialized) return;
        if (I != null)
        {
            Log.Warning("场景里面有多个日志系统，删除后创建的一个");
            Node.Destroy();
            return;
        }
        RunningGame.Slot<DebuggerSystem>() = this;
        m_Initialized = true;
        Engine.Scenes.Keep(Node);
    }

    protected override void OnStarted()
    {
        m_DebuggerManager = new DebuggerManager { ActiveWindow = !GlobalData.IsReleaseVersion };
        if (!m_DebuggerManager.ActiveWindow)
        {
            Node.Active = false;
            return;
        }
        m_BuildVersionText = AppSetting.appBuildTestApkVer ?? "";
        m_FpsCounter = new FpsCounter(0.5f);
        m_ConsoleWindow = new ReporterWindow();
        ResetLayout();
        foreach (var (path, window) in Pages())
        {
            // One that can't start is missing; the others are there.
            try { m_DebuggerManager.RegisterDebuggerWindow(path, window); }
            catch (Exception error) { Engine.Failures.Report(error, path); }
        }
    }

    IEnumerable<(string Path, IDebuggerWindow Window)> Pages() =>
    [
        ("游戏日志", m_ConsoleWindow),
        .. InformationPages.Make(),
        ("Other/Settings", new SettingsWindow()),
        ("Other/Operations", new OperationsWindow()),
    ];

    public void EachFrame()
    {
        if (!ActiveWindow) return;
        var (time, unscaled) = (Engine.Clock.Delta, Engine.Clock.UnscaledDelta);
        m_FpsCounter.Update(time, unscaled);
        m_ConsoleWindow.TakeIn();
        m_DebuggerManager!.Update(time, unscaled);
    }

    protected override void OnDestroyed()
    {
        if (I != this) return;
        RunningGame.Slot<DebuggerSystem>() = null;
        m_DebuggerManager?.Shutdown();
    }
}
