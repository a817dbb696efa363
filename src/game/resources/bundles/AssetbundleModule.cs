namespace GameFrame;

/// <summary>Hands out single assets of the bundles.</summary>
public sealed class AssetbundleModule : GameFrameModule
{
    public override int Priority => 120;

    /// <summary>None when the bundle, or the asset in it, is not there.</summary>
    public Task<T?> LoadAsset<T>(string assetBundleName, string assetName) where T : Asset
    {
        var answer = new TaskCompletionSource<T?>();
        ResLoadHelper.LoadAsset(assetBundleName, resources => answer.SetResult(resources.LoadAsset<T>(null, assetName)));
        return answer.Task;
    }

    /// <summary>A new instance of the template that is called like the last part of the path.</summary>
    public async Task<Node?> LoadPrefab(string assetBundleName)
    {
        var template = await LoadAsset<Template>(assetBundleName + ".prefab", assetBundleName.Split('/')[^1]);
        return template?.Instantiate();
    }

    public override void Init() => Ready();
    public override void Start() { }
    public override void Update(float elapse, float realElapse) { }
    public override void Shutdown() => IsInit = false;
}
