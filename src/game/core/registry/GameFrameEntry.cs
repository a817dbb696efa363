namespace GameFrame;

/// <summary>
/// The registry of the framework's modules. Each is made by its first reader and stands in one list by priority, which is
/// started once, updated every frame from the highest priority down, and shut down from the lowest up.
/// </summary>
public static partial class GameFrameEntry
{
    const string Namespace = "GameFrame.";

    sealed class State
    {
        // Walked from node to node, so that a module may ask for one that is not there yet.
        public readonly LinkedList<GameFrameModule> Modules = [];
        public bool IsStarted;
        public Action? disposableActions;
        public Dictionary<string, GameInfo>? gameInfos;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>Set by <see cref="Start"/> and kept: after a shutdown, modules made anew are updated at once.</summary>
    internal static ref bool IsStarted => ref My.IsStarted;

    /// <summary>What the application wants done at the very end of <see cref="Shutdown"/>.</summary>
    public static ref Action? disposableActions => ref My.disposableActions;

    public static T GetModule<T>() where T : GameFrameModule
    {
        if (Find(typeof(T)) is { } known) return (T)known.Value;
        var module = Create<T>();
        CLog.DefaultLog("创建模块===" + typeof(T).Name);
        var lower = My.Modules.First;
        while (lower != null && lower.Value.Priority >= module.Priority) lower = lower.Next;
        if (lower == null) My.Modules.AddLast(module);
        else My.Modules.AddBefore(lower, module);
        return module;
    }

    /// <summary>The module if somebody has asked for it before; never makes one.</summary>
    public static T? HaveModule<T>() where T : GameFrameModule
    {
        if (Find(typeof(T)) is { } known) return (T)known.Value;
        Check(typeof(T));
        return null;
    }

    public static void ShutdownModule<T>() where T : GameFrameModule
    {
        if (Find(typeof(T)) is not { } known)
        {
            Check(typeof(T));
            return;
        }
        My.Modules.Remove(known);
        Shutdown(known.Value);
    }

    public static Queue<GameFrameModule> GetAllModule() => new(My.Modules);

    public static void Initialize(GameFrameModule module, Action? callback = null)
    {
        module.InitCallback = callback;
        module.Init();
    }

    public static void Start()
    {
        for (var node = My.Modules.First; node != null; node = node.Next) node.Value.Start();
        IsStarted = true;
    }

    public static void Update(float elapse, float realElapse)
    {
        if (!IsStarted) return;
        for (var node = My.Modules.First; node != null; node = node.Next) node.Value.Update(elapse, realElapse);
    }

    public static void LateUpdate()
    {
        if (!IsStarted) return;
        for (var node = My.Modules.First; node != null; node = node.Next) node.Value.LateUpdate();
    }

    public static void Shutdown()
    {
        CloseWindows();
        for (var node = My.Modules.Last; node != null; node = node.Previous) Shutdown(node.Value);
        My.Modules.Clear();
        ShutdownServices();
        disposableActions?.Invoke();
    }

    public static bool IsPauseGame() => GameFrameMono.Instance.PauseState == PauseState.Pause;

    /// <param name="pause">Stand or go on.</param>
    /// <param name="changeTimeScale">Game time stands with it.</param>
    public static void PauseGame(bool pause, bool changeTimeScale)
    {
        if (changeTimeScale) Engine.Current.Clock.Scale = pause ? 0 : 1;
        GameFrameMono.Instance.TriggerPause(pause);
    }

    /// <summary>They may still have something to report, and the player's data goes with the first modules.</summary>
    private static partial void CloseWindows();

    /// <summary>What runs without being a module.</summary>
    private static partial void ShutdownServices();

    static void Shutdown(GameFrameModule module)
    {
        if (module.IsInit) module.Shutdown();
        else Log.Warning(module.GetType().Name + "模块没有初始化，不进行Shutdown操作");
    }

    // The modules asked for most have low priorities.
    static LinkedListNode<GameFrameModule>? Find(Type type)
    {
        var node = My.Modules.Last;
        while (node != null && node.Value.GetType() != type) node = node.Previous;
        return node;
    }

    static T Create<T>() where T : GameFrameModule
    {
        Check(typeof(T));
        if (typeof(T).IsAbstract || typeof(T).GetConstructor(Type.EmptyTypes) == null)
            throw new GameFrameException($"Can not create module '{typeof(T).FullName}'.");
        return Activator.CreateInstance<T>();
    }

    static void Check(Type type)
    {
        if (!type.FullName!.StartsWith(Namespace, StringComparison.Ordinal))
            throw new GameFrameException($"You must get a Game Frame module, but '{type.FullName}' is not.");
        if (type.IsNested)
            throw new GameFrameException($"Can not find Game Frame module type '{type.Namespace}.{type.Name}'.");
    }
}
