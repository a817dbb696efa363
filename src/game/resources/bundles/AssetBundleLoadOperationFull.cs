namespace AssetBundles;

/// <summary>A whole bundle, with all that it needs.</summary>
public sealed class AssetBundleLoadOperationFull(string assetBundleName) : AssetBundleLoadBundleOperation(assetBundleName)
{
    LoadedAssetBundle? bundle;

    public override float Progress => bundle != null ? 1 : AssetBundleManager.GetAssetBundleWWW(m_AssetBundleName)?.Progress ?? 0;

    public override LoadedAssetBundle? GetAssetBundle() => bundle;

    private protected override bool Take(LoadedAssetBundle from)
    {
        bundle = from;
        return true;
    }
}

/// <summary>One asset.</summary>
public class AssetBundleLoadAssetOperationFull(string assetBundleName, string assetName, Type type)
    : AssetBundleLoadAssetOperation(assetBundleName)
{
    AssetRequest? m_Request;

    public override float Progress => m_Request?.Progress ?? 0;

    public override T? GetAsset<T>() where T : class => m_Request?.Asset is T asset && asset.Exists() ? asset : null;

    /// <summary>
    /// What a view shows already needs no frame to come. Otherwise each new row of a list would show the sample of its view first.
    /// </summary>
    internal bool TakeAtOnce() =>
        hasBegun && AssetBundleManager.GetLoadedAssetBundle(m_AssetBundleName, out _) is { } loaded && Take(loaded);

    private protected override bool Take(LoadedAssetBundle from)
    {
        m_Request ??= from.m_AssetBundle.LoadLater(assetName, type);
        if (!m_Request.IsDone) return false;
        if (m_Request.Asset == null) EndWithout($"{m_AssetBundleName} has no {type.Name} {assetName}.");
        return true;
    }
}

/// <summary>The list of what every bundle needs. All other loads wait for it.</summary>
public sealed class AssetBundleLoadManifestOperation : AssetBundleLoadAssetOperationFull
{
    public AssetBundleLoadManifestOperation(string assetBundleName)
        : base(assetBundleName, "AssetBundleManifest", typeof(DependencyManifest)) => hasBegun = true;

    private protected override bool Take(LoadedAssetBundle from)
    {
        if (!base.Take(from)) return false;
        AssetBundleManager.AssetBundleManifestObject = GetAsset<DependencyManifest>();
        return true;
    }
}

/// <summary>A scene, which is entered as soon as it is there.</summary>
public sealed class AssetBundleLoadLevelOperation(string assetBundleName, string levelName, bool isAdditive)
    : AssetBundleLoadOperation(assetBundleName)
{
    SceneRequest? m_Request;

    public override float Progress => m_Request?.Progress ?? 0;

    private protected override bool Take(LoadedAssetBundle from)
    {
        if (m_Request == null && from.m_AssetBundle.Load<SceneAsset>(levelName) is { } stored)
            m_Request = Engine.Current.Scenes.Load(stored, isAdditive);
        if (m_Request is { IsDone: false }) return false;
        if (m_Request?.Scene == null) Fail($"{m_AssetBundleName} has no scene {levelName} that can be entered.");
        return true;
    }
}
