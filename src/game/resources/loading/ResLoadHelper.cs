using Answer = GameFrame.ResourcesModule.LoadAssetCompleteHandler;

namespace GameFrame;

/// <summary>The short way to whole bundles: knows in which folder each kind of them lies.</summary>
public static class ResLoadHelper
{
    static ResourcesModule Module => GameFrameEntry.GetModule<ResourcesModule>();

    public static void LoadAsset(string assetBundleName, Answer? onComplete, params object[] args) =>
        Module.LoadAsset(assetBundleName, onComplete, args);

    public static void LoadAssetNoExtName(string assetBundleName, Answer? onComplete, params object[] args) =>
        Module.LoadAssetNoExtName(assetBundleName, onComplete, args);

    public static void LoadPrefab(string assetBundleName, Answer? onComplete, params object[] args) =>
        Module.LoadPrefab("Prefabs/" + assetBundleName, onComplete, args);

    public static void LoadModelPrefab(string assetBundleName, Answer? onComplete, params object[] args) =>
        Module.LoadPrefab("Model/" + assetBundleName, onComplete, args);

    /// <param name="assetBundleName">With the ending of the picture, if its bundle has one.</param>
    /// <param name="onComplete">Called once.</param>
    /// <param name="args">To be found in the record.</param>
    public static void LoadTexture(string assetBundleName, Answer? onComplete, params object[] args) =>
        Module.LoadAsset("Textures/" + assetBundleName, onComplete, args);

    /// <summary>One that somebody has loaded before; else none.</summary>
    public static Texture? LoadedTexture(string assetBundleName) =>
        Module.GetBundleInfo(BundleNames.Of("Textures/" + assetBundleName))?.mainObject as Texture;

    /// <summary>Nobody needs it any more. What still shows it keeps it.</summary>
    public static void ForgetTexture(string assetBundleName) => Module.UnloadUnusedBundle("Textures/" + assetBundleName);

    public static void LoadMaterial(string assetBundleName, Answer? onComplete, params object[] args) =>
        Module.LoadAsset("Materials/" + assetBundleName + ".mat", onComplete, args);

    public static void LoadScene(
        string sceneName, Answer? onComplete, bool isAdditive = false, ResourcesModule.LoadProgressHandler? cbProgress = null) =>
        Module.LoadScene(sceneName, onComplete, isAdditive, cbProgress);
}
