namespace AssetBundles;

public enum LogMode { All, JustErrors }
public enum LogType { Info, Warning, Error }

/// <summary>
/// Loads bundles together with those they need, and keeps them as long as somebody holds them. Every load holds a bundle once
/// more, every <see cref="UnloadAssetBundle"/> once less; <see cref="Utility.AssetUnloadinterval"/> after nobody does, it goes.
/// </summary>
public sealed partial class AssetBundleManager : Component, IEachFrame
{
    // In the order in which they were made.
    static readonly List<AssetBundleLoadOperation> m_Operations = [], ended = [];
    static AssetBundleLoadManifestOperation? manifestOperation;

    public static LogMode logMode { get; set; }

    /// <summary>Carries the one component of this class.</summary>
    public static Node? m_ManagerObject { get; private set; }

    /// <summary>What every bundle needs.</summary>
    public static DependencyManifest? AssetBundleManifestObject { get; internal set; }

    internal static bool HasManifest => AssetBundleManifestObject.Exists();

    /// <summary>It was looked for and is not there. Before that, loads wait for it.</summary>
    internal static bool IsManifestMissing => manifestOperation is { Error: not null };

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
        if (m_LoadedAssetBundles.TryGetValue(assetBundleName, out var old)) Drop(old, withAssets: true);
        CLog.AssetBundleLog("加载依赖清单文件1");
        if (!m_LoadingRequests.ContainsKey(assetBundleName)) CLog.AssetBundleLog("加载依赖清单文件2");
        LoadAssetBundle(assetBundleName, isManifest: true);
        return manifestOperation = Add(new AssetBundleLoadManifestOperation(assetBundleName));
    }

    /// <param name="assetBundleName">The bundle as the bundle list names it.</param>
    /// <param name="assetName">With its capitals.</param>
    /// <param name="type">Of the asset.</param>
    public static AssetBundleLoadAssetOperation LoadAssetAsync(string assetBundleName, string assetName, Type type)
    {
        WriteLog(LogType.Info, $"Loading {assetName} from {assetBundleName} bundle");
        return Add(new AssetBundleLoadAssetOperationFull(assetBundleName, assetName, type));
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
        m_Operations.Add(operation);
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
        for (var i = 0; i < m_Operations.Count; i++)
        {
            if (m_Operations[i].Update()) continue;
            ended.Add(m_Operations[i]);
            m_Operations.RemoveAt(i--);
        }
        // Whoever waits may load again at once; by now every other load has seen what became of its bundles.
        for (var i = 0; i < ended.Count; i++) ended[i].End();
        ended.Clear();
    }

    // ---- the end

    /// <summary>
    /// Unloads all bundles with their assets, except for the named ones, what these need and the manifest. Running loads fail.
    /// </summary>
    public static void UnloadAllExcept(IEnumerable<string> keepNames)
    {
        var running = m_Operations.ToArray();
        m_Operations.Clear();
        foreach (var operation in running) operation.EndWithout("The bundles were unloaded during the load.");

        var kept = new HashSet<string> { AppSetting.VireRaziName };
        foreach (var name in keepNames) kept.UnionWith([name, .. DependenciesOf(name)]);
        foreach (var (name, bundle) in m_LoadedAssetBundles)
            if (!kept.Contains(name)) Drop(bundle, withAssets: true);
        m_UnloadCandidates.Clear();
        m_LoadErrors.Clear();
        GC.Collect();
        foreach (var operation in running) operation.End();
    }

    /// <summary>As before <see cref="Initialize"/>. Nobody who still waits is told anything.</summary>
    public static void Shutdown()
    {
        foreach (var operation in m_Operations) operation.Cancel();
        m_Operations.Clear();
        manifestOperation = null;
        ForgetBundles();
        if (m_ManagerObject.Exists()) m_ManagerObject.DestroyNow();
    }

    static void WriteLog(LogType type, string text)
    {
        if (type == LogType.Error) Log.Error("[AssetBundleManager] " + text);
        else if (logMode == LogMode.All) Log.Info("[AssetBundleManager] " + text);
    }
}
