using System.Collections;
using AssetBundles;

namespace GameFrame;

/// <summary>
/// Loads whole bundles by path. Whoever asks is called back in a later frame, also when the bundle cannot be had. What is loaded
/// stays, with one record for all, until somebody unloads it.
/// </summary>
public sealed partial class ResourcesModule : GameFrameModule
{
    const int LoadLimit = 100;

    readonly Dictionary<string, ResLoader> _loaderCache = [];
    readonly Dictionary<string, ResourcesInfo> _loadedAssetBundle = [];

    // Asked for since the last update, then waiting for their turn.
    readonly List<ResLoader> pending = [];
    readonly Queue<ResLoader> queue = [];
    int freeSlots = LoadLimit;
    ResourcesMono? host;

    /// <param name="resources">None for scenes, and when everything was unloaded during the load.</param>
    public delegate void LoadAssetCompleteHandler(ResourcesInfo? resources);

    /// <param name="progress">0 to 1.</param>
    public delegate void LoadProgressHandler(float progress);

    /// <summary>Knows where the bundles lie. Set by the version module.</summary>
    public IBundleServices? bundleServices;

    public override int Priority => ModulePriority.ResourcesModule;

    public override void Init()
    {
        if (!IsInit) host = new Node("ResourcesMono").Add<ResourcesMono>();
        Ready();
    }

    public override void Start() { }

    /// <summary>Starts what was asked for since the last time. What comes before the module is ready waits.</summary>
    public override void Update(float elapse, float realElapse)
    {
        if (!IsInit) return;
        if (pending.Count > 0)
        {
            var starting = pending.ToArray();
            pending.Clear();
            foreach (var loader in starting) loader.Start();
        }
        while (freeSlots > 0 && queue.TryDequeue(out var next))
        {
            if (next.isComplete) continue;
            next.LoadBundle();
            freeSlots--;
        }
    }

    public override void Shutdown()
    {
        StopLoads();
        _loadedAssetBundle.Clear();
        _loaderCache.Clear();
        if (host.Exists()) host.Node.DestroyNow();
        IsInit = false;
    }

    // ---- requests; nothing is loaded before the next update

    /// <param name="assetBundleName">Path of the bundle; capitals do not matter.</param>
    /// <param name="onComplete">Called once.</param>
    /// <param name="args">To be found in the record.</param>
    public ResLoader LoadAsset(string assetBundleName, LoadAssetCompleteHandler? onComplete, params object[] args) =>
        RequestBundle(BundleNames.Of(assetBundleName), onComplete, args);

    /// <summary>For a bundle whose name has no ending.</summary>
    public ResLoader LoadAssetNoExtName(string assetBundleName, LoadAssetCompleteHandler? onComplete, params object[] args) =>
        RequestBundle(assetBundleName.ToLowerInvariant(), onComplete, args);

    public ResLoader LoadPrefab(string assetBundleName, LoadAssetCompleteHandler? onComplete, params object[] args) =>
        RequestBundle(BundleNames.OfTemplate(assetBundleName), onComplete, args);

    /// <summary>Enters the scene, also when it has been entered before.</summary>
    public ResLoader LoadScene(
        string sceneName, LoadAssetCompleteHandler? onComplete, bool isAdditive = false, LoadProgressHandler? cbProgress = null)
    {
        var loader = (SceneLoader)GetLoader(BundleNames.OfScene(sceneName), isScene: true);
        (loader.SceneName, loader.IsAdditive) = (BundleNames.LastPart(sceneName), isAdditive);
        loader.OnProgress += cbProgress;
        return Request(loader, onComplete);
    }

    ResLoader RequestBundle(string name, LoadAssetCompleteHandler? onComplete, object[] args)
    {
        var loader = GetLoader(name, isScene: false);
        loader.Args = args;
        return Request(loader, onComplete);
    }

    ResLoader Request(ResLoader loader, LoadAssetCompleteHandler? onComplete)
    {
        loader.OnComplete += onComplete;
        if (!pending.Contains(loader)) pending.Add(loader);
        return loader;
    }

    ResLoader GetLoader(string name, bool isScene)
    {
        if (!_loaderCache.TryGetValue(name, out var loader))
            _loaderCache[name] = loader = isScene ? new SceneLoader(this, name) : new AssetResLoader(this, name);
        return loader;
    }

    // ---- for the loaders

    internal void EnqueueLoader(ResLoader loader) => queue.Enqueue(loader);
    internal void StartCoroutine(IEnumerator steps) => host!.StartCoroutine(steps);
    internal void AddLoadedBundle(ResourcesInfo resources) => _loadedAssetBundle[resources.bundleName] = resources;
    internal void OnLoaderDone() => freeSlots++;

    internal void OnLoaderFailed(ResLoader loader)
    {
        Log.Warning("Cant load AB : " + loader.Name);
        OnLoaderDone();
    }
}
