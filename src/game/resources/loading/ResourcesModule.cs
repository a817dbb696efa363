namespace GameFrame;

/// <summary>Loads bundles by path. Whoever asks is called back in a later frame, also when there is no such bundle.</summary>
public sealed class ResourcesModule : GameFrameModule
{
    public delegate void LoadAssetCompleteHandler(ResourcesInfo resources);

    /// <summary>A bundle that was asked for, and all who wait for it.</summary>
    sealed class Loader(BundleRequest request)
    {
        public BundleRequest Request => request;
        public ResourcesInfo Info { get; } = new();
        public LoadAssetCompleteHandler? OnComplete;
    }

    readonly OrderedDictionary<string, Loader> _loaderCache = [];

    public override int Priority => 119;

    public void LoadAsset(string assetBundleName, LoadAssetCompleteHandler onComplete)
    {
        var name = assetBundleName.ToLowerInvariant() + AppSetting.ExtName;
        if (!_loaderCache.TryGetValue(name, out var loader))
        {
            var offset = AppSetting.IsReleaseAB ? AppSetting.BundleOffset : 0;
            loader = new Loader(Engine.Current.Bundles.Open(AppSetting.StreamingAssetsPath + name, offset));
            _loaderCache.Add(name, loader);
        }
        loader.OnComplete += onComplete;
    }

    public override void Init() => Ready();
    public override void Start() { }

    public override void Update(float elapse, float realElapse)
    {
        for (var i = 0; i < _loaderCache.Count; i++)
        {
            var (name, loader) = _loaderCache.GetAt(i);
            if (loader.OnComplete is not { } waiting || !loader.Request.IsDone) continue;
            loader.OnComplete = null;
            loader.Info.MyAssetBundle = loader.Request.Bundle;
            if (loader.Request.Bundle == null) Log.Warning("Cant load AB : " + name);
            waiting(loader.Info);
        }
    }

    public override void Shutdown()
    {
        foreach (var loader in _loaderCache.Values) loader.Request.Bundle?.Unload(withAssets: true);
        _loaderCache.Clear();
        IsInit = false;
    }
}
