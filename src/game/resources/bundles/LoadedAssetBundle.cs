namespace AssetBundles;

/// <summary>A bundle in memory with its reference count: how many hold it.</summary>
public sealed class LoadedAssetBundle(Bundle bundle, string name)
{
    public readonly Bundle m_AssetBundle = bundle;
    public readonly string m_assetBundleName = name;
    public int m_ReferencedCount = 1;

    /// <summary>Seconds until it goes, while nobody holds it.</summary>
    public float m_retrieveStartTime;
}
