namespace GameFrame;

/// <summary>Knows what the game has on this device, and where.</summary>
public interface IBundleServices
{
    bool CheckContentIntegrity(string name);

    /// <summary>With an empty path when there is no such bundle.</summary>
    BundleAssetInfo GetAssetBundleInfo(string name);

    /// <summary>With an empty path when there is no such file.</summary>
    RawAssetInfo GetRawAssetInfo(string name);
    bool CheckHaveLocalAsset(string name);
}
