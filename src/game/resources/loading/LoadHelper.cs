namespace GameFrame;

/// <summary>The short way to a single asset.</summary>
public static class LoadHelper
{
    /// <summary>The clip is called like the last part of its path, up to the first ".".</summary>
    public static Task<AudioClip?> LoadSound(string assetBundleName)
    {
        var name = assetBundleName.Split('/')[^1].Split('.')[0];
        return GameFrameEntry.GetModule<AssetbundleModule>().LoadAsset<AudioClip>(assetBundleName, name);
    }
}
