namespace GameFrame;

/// <summary>One loaded bundle and what it holds.</summary>
public sealed class ResourcesInfo
{
    /// <summary>None when the bundle did not load, and after it has been unloaded.</summary>
    public Bundle? MyAssetBundle { get; set; }

    /// <param name="ignored">Without meaning.</param>
    /// <param name="assetName">With its capitals.</param>
    public T? LoadAsset<T>(object? ignored, string assetName) where T : Asset => MyAssetBundle?.Load<T>(assetName);
}
