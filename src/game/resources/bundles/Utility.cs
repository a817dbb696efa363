namespace AssetBundles;

/// <summary>What loading and the build of bundles agree on.</summary>
public static class Utility
{
    public const string AssetBundlesOutputPath = "AssetBundles";

    /// <summary>Seconds of game time that a bundle stays after its last use.</summary>
    public const int AssetUnloadinterval = 60;

    public static string? GetCurrentPlatformName => GetPlatformName();
    public static string? GetPlatformName() => AppSetting.PlatformName;
}
