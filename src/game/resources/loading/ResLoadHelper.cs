namespace GameFrame;

/// <summary>The short way to a bundle.</summary>
public static class ResLoadHelper
{
    public static void LoadAsset(string assetBundleName, ResourcesModule.LoadAssetCompleteHandler onComplete) =>
        GameFrameEntry.GetModule<ResourcesModule>().LoadAsset(assetBundleName, onComplete);
}
