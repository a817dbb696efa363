namespace AssetBundles;

public enum LogMode { All, JustErrors }
public enum LogType { Info, Warning, Error }

/// <summary>
/// Loads bundles together with those they need, and keeps them as long as somebody holds them. Every load holds a bundle once
/// more, every <see cref="UnloadAssetBundle"/> once less; <see cref="Utility.AssetUnloadinterval"/> after nobody does, it goes.
/// </summary>
public sealed partial class AssetBundleManager : Component, IEachFrame
{
    sealed class State
    {
        // In the order in which they were made.
        public readonly List<AssetBundleLoadOperation> m_Operations = [], ended = [];
        public AssetBundleLoadManifestOperation? manifestOperation;
        public LogMode logMode;
        public Node? m_ManagerObject;
        public DependencyManifest? AssetBundleManifestObject;
        public readonly Dictionary<string, LoadedAssetBundle> m_LoadedAssetBundles = [];
        public readonly Dictionary<string, BundleRequest> m_LoadingRequests = [];
        // How many wait for a file that is on its way.
        public readonly Dictionary<string, int> m_PendingReferences = [];
        public readonly Dictionary<string, string> m_LoadErrors = [];
        public readonly Dictionary<string, string[]> m_DependencyCache = [];
        public readonly List<LoadedAssetBundle> m_UnloadCandidates = [];
        public string[] ActiveVariants = [];
    }

    static State My => RunningGame.Get<State>();

    public static ref LogMode logMode => ref My.logMode;

    /// <summary>Carries the one component of this class.</summary>
    public static Node? m_ManagerObject { get => My.m_ManagerObject; private set => My.m_ManagerObject = value; }

    /// <summary>What every bundle needs.</summary>
    public static DependencyManifest? AssetBundleManifestObject
    {
        get => My.AssetBundleManifestObject;
        internal set => My.AssetBundleManifestObject = value;
    }

    internal static bool HasManifest => AssetBundleManifestObject.Exists();

    /// <summary>It was looked for and is not there. Before that, loads wait for it.</summary>
    internal static bool IsManifestMissing => My.manifestOperation is { Error: not null };

    public static void Initialize()
    {
        if (m_ManagerObject.Exists()) return;
        m_ManagerObject = new Node("AssetBundleManager");
        m_ManagerObject.Add<AssetBundleManager>();
        Engine.Current.Scenes.Keep(m_ManagerObject);
    }

    // ---- loads

    public static AssetBundleLoadManifestOperation LoadManifest(string assetBundleName)
    {
        if (My.m_LoadedAssetBundles.TryGetValue(assetBundleName, out var old)) Drop(old, withAssets: true);
        CLog.AssetBundleLog("加载依赖清单文件1");
        if (!My.m_LoadingRequests.ContainsKey(assetBundleName)) CLog.AssetBundleLog("加载依赖清单文件2");
        LoadAssetBundle(assetBundleName, isManifest: true);
        return My.manifestOperation = Add(new AssetBundleLoadManifestOperation(assetBundleName));
    }

    /// <param name="assetBundleName">The bundle as the bundle list names it.</param>
    /// <param name="assetName">With its capitals.</param>
    /// <param name="type">Of the asset.</param>
    public static AssetBundleLoadAssetOperation LoadAssetAsync(string assetBundleName, string assetName, Type type)
    {
        WriteLog(LogType.Info, $"Loading {assetName} from {assetBundleName} bundle");
        var operation = Add(new AssetBundleLoadAssetOperationFull(assetBundleName, assetName, type));
        if (operation.TakeAtOnce())
        {
            My.m_Operations.Remove(operation);
            operation.End();
        }
        return operation;
    }

    public static AssetBundleLoadOperation LoadLevelAsync(string assetBundleName, string levelName, bool isAdditive)
    {
        WriteLog(LogType.Info, $"Loading {levelName} from {assetBundleName} bundle");
        return Add(new AssetBundleLoadLevelOperation(assetBundleName, levelName, isAdditive));
    }

    public static AssetBundleLoadBundleOperation LoadAssetBundleAsync(string assetBundleName)
    {
        WriteLog(LogType.Info, $"Loading {assetBundleName} bundle");
        return Add(new AssetBundleLoadOperationFull(assetBundleName));
    }

    static T Add<T>(T operation) where T : AssetBundleLoadOperation
    {
        My.m_Operations.Add(operation);
        operation.Begin();
        return operation;
    }

    // ---- each frame

    public void EachFrame()
    {
        TakeLoadedFiles();
        TickUnloadCandidates(Engine.Clock.Delta);
        UpdateOperations();
    }

    static void UpdateOperations()
    {
        for (var i = 0; i < My.m_Operations.Count; i++)
        {
            if (My.m_Operations[i].Update()) continue;
            My.ended.Add(My.m_Operations[i]);
            My.m_Operations.RemoveAt(i--);
        }
        // Whoever waits may load again at once; by now every other load has seen what became of its bundles.
        for (var i = 0; i < My.ended.Count; i++) My.ended[i].End();
        My.ended.Clear();
    }

    // ---- the end

    /// <summary>
    /// Unloads all bundles with their assets, except for the named ones, what these need and the manifest. Running loads fail.
    /// </summary>
    public static void UnloadAllExcept(IEnumerable<string> keepNames)
    {
        var running = My.m_Operations.ToArray();
        My.m_Operations.Clear();
        foreach (var operation in running) operation.EndWithout("The bundles were unloaded during the load.");

        var kept = new HashSet<string> { AppSetting.VireRaziName };
        foreach (var name in keepNames) kept.UnionWith([name, .. DependenciesOf(name)]);
        foreach (var (name, bundle) in My.m_LoadedAssetBundles)
            if (!kept.Contains(name)) Drop(bundle, withAssets: true);
        My.m_LoadErrors.Clear();
        GC.Collect();
        foreach (var operation in running) operation.End();
    }

    /// <summary>As before <see cref="Initialize"/>. Nobody who still waits is told anything.</summary>
    public static void Shutdown()
    {
        foreach (var operation in My.m_Operations) operation.Cancel();
        My.m_Operations.Clear();
        My.manifestOperation = null;
        ForgetBundles();
        if (m_ManagerObject.Exists()) m_ManagerObject.DestroyNow();
    }

    static void WriteLog(LogType type, string text)
    {
        if (type == LogType.Error) Log.Error("[AssetBundleManager] " + text);
        else if (logMode == LogMode.All) Log.Info("[AssetBundleManager] " + text);
    }
}
