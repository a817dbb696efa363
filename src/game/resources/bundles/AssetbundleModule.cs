using System.Collections;
using AssetBundles;

namespace GameFrame;

/// <summary>
/// Hands out single assets of the bundles by short paths, and new instances of templates. What has been loaded once is there at
/// once from then on. Requests that come before the start is through wait for it.
/// </summary>
public sealed class AssetbundleModule : GameFrameModule
{
    readonly Dictionary<string, Asset?> dicAsset = [];
    Dictionary<string, Sprite> dicSprite = [];
    Dictionary<string, Texture> dicTexture2D = [];

    public override int Priority => ModulePriority.AssetbundleModule;

    public override void Init()
    {
        if (IsInit)
        {
            InitCallback?.Invoke();
            return;
        }
        AssetBundleManager.logMode = LogMode.JustErrors;
        AssetBundleManager.Initialize();
        (dicSprite, dicTexture2D) = ([], []);
        UpdateManager.Instance.StartCoroutine(LoadManifest());
    }

    public override void Start() { }
    public override void Update(float elapse, float realElapse) { }

    public override void Shutdown()
    {
        dicSprite.Clear();
        dicTexture2D.Clear();
        dicAsset.Clear();
        AssetBundleManager.Shutdown();
        IsInit = false;
    }

    /// <summary>The bundle called like the game says what every other one needs.</summary>
    IEnumerator LoadManifest()
    {
        var name = AppSetting.VireRaziName;
        yield return AssetBundleManager.LoadManifest(name).Ended;
        if (!AssetBundleManager.HasManifest)
        {
            CLog.AssetBundleLog(name + "的Manifest文件加载失败");
            Failed();
            yield break;
        }
        CLog.AssetBundleLog("AssetbundleModule初始化完成");
        Ready();
    }

    // ---- assets; none when they cannot be had

    /// <param name="assetBundleName">Path of the bundle; capitals do not matter.</param>
    /// <param name="assetName">With its capitals.</param>
    public Task<T?> LoadAsset<T>(string assetBundleName, string assetName) where T : Asset =>
        LoadCached<T>(BundleNames.Of(assetBundleName), assetName);

    public Task<SpriteAtlas?> LoadSpriteAtlas(string assetBundleName) =>
        LoadAsset<SpriteAtlas>(AppSetting.UIAtlasDir + assetBundleName + ".spriteatlas", BundleNames.LastPart(assetBundleName));

    public Task<Material?> LoadMaterial(string assetBundleName) =>
        LoadAsset<Material>("Materials/" + assetBundleName + ".mat", BundleNames.LastPart(assetBundleName));

    /// <summary>A new instance of a template. Fails when there is no such template.</summary>
    /// <param name="assetBundleName">Path of the bundle; capitals do not matter.</param>
    /// <param name="assetName">With its capitals; none for the last part of the path.</param>
    public async Task<Node> LoadPrefab(string assetBundleName, string? assetName = null)
    {
        var name = string.IsNullOrEmpty(assetName) ? BundleNames.LastPart(assetBundleName) : assetName;
        var template = await LoadCached<Template>(BundleNames.OfTemplate(assetBundleName), name);
        return template?.Instantiate() ?? throw new GameFrameException($"{assetBundleName} has no template {name}.");
    }

    /// <summary>Enters a scene. Fails when it cannot be had.</summary>
    public Task LoadScene(string sceneName, bool isAdditive, Action<float>? cbProgress = null) =>
        SceneLoading.Enter(BundleNames.OfScene(sceneName), BundleNames.LastPart(sceneName), isAdditive, cbProgress);

    async Task<T?> LoadCached<T>(string assetBundleName, string assetName) where T : Asset
    {
        var key = assetBundleName + assetName;
        if (GetCachedAsset(key) is { } known) return known as T;
        var asset = await LoadAssetInternal<T>(assetBundleName, assetName);
        CacheAsset(key, asset);
        return asset;
    }

    static async Task<T?> LoadAssetInternal<T>(string assetBundleName, string assetName) where T : Asset
    {
        var operation = AssetBundleManager.LoadAssetAsync(assetBundleName, assetName, typeof(T));
        await operation.Ended;
        if (operation.GetAsset<T>() is { } asset) return asset;
        CLog.Error("加载资源失败:" + assetBundleName + "  AssName:" + assetName);
        return null;
    }

    // ---- the same for those who are called back

    public void SynLoadAsset<T>(string assetBundleName, string assetName, Action<T?>? result) where T : Asset =>
        Deliver(LoadAsset<T>(assetBundleName, assetName), result);

    public void SynLoadSpriteAtlas(string assetBundleName, Action<SpriteAtlas?>? result) =>
        Deliver(LoadSpriteAtlas(assetBundleName), result);

    public void SynLoadMaterial(string assetBundleName, Action<Material?>? result) =>
        Deliver(LoadMaterial(assetBundleName), result);

    /// <summary>Without a template nobody is called.</summary>
    public void SynLoadPrefab(string assetBundleName, Action<Node>? result, string? assetName = null) =>
        Deliver(LoadPrefab(assetBundleName, assetName), result);

    /// <param name="sceneName">Path of the scene.</param>
    /// <param name="isAdditive">Beside the open scenes, not instead of them.</param>
    /// <param name="complete">Gets the name of the active scene: still the old one when the new one cannot be had.</param>
    /// <param name="cbProgress">0 to 1.</param>
    public void SynLoadScene(string sceneName, bool isAdditive, Action<string>? complete, Action<float>? cbProgress = null)
    {
        Wait(LoadScene(sceneName, isAdditive, cbProgress)).Forget(sceneName);

        async Task Wait(Task entering)
        {
            await Task.WhenAny(entering);
            if (!entering.IsCanceled) complete?.Invoke(Engine.Current.Scenes.Active.Name);
        }
    }

    static void Deliver<T>(Task<T> load, Action<T>? result)
    {
        Wait().Forget("load");

        async Task Wait()
        {
            var loaded = await load;
            result?.Invoke(loaded);
        }
    }

    // ---- what others keep here; what was unloaded since then is gone

    public Sprite? GetSprite(string key) =>
        dicSprite.GetValueOrDefault(key) is { IsDestroyed: false, Texture.IsDestroyed: false } sprite ? sprite : null;

    public void AddSprite(string key, Sprite sprite) => dicSprite[key] = sprite;

    public Texture? GetTexture2D(string key) =>
        dicTexture2D.GetValueOrDefault(key) is { IsDestroyed: false } texture ? texture : null;

    public void AddGetTexture2D(string key, Texture texture) => dicTexture2D[key] = texture;

    public Asset? GetCachedAsset(string key) => dicAsset.GetValueOrDefault(key) is { IsDestroyed: false } asset ? asset : null;
    public void CacheAsset(string key, Asset? asset) => dicAsset[key] = asset;
}
