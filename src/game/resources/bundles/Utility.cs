namespace AssetBundles;

/// <summary>What loading and the build of bundles agree on.</summary>
public static class Utility
{
    public const string AssetBundlesOutputPath = "AssetBundles";

    /// <summary>Seconds of game time that a bundle stays after its last use.</summary>
    public const int AssetUnloadinterval = 60;

    /// <summary>The folder of the package for this system, or none.</summary>
    public static string? GetCurrentPlatformName => GetPlatformName();

    public static string? GetPlatformName() =>
        OperatingSystem.IsWindows() ? "Windows"
        : OperatingSystem.IsMacOS() ? "OSX"
        : OperatingSystem.IsLinux() ? "Linux"
        : OperatingSystem.IsIOS() ? "iOS"
        : OperatingSystem.IsAndroid() ? "Android"
        : OperatingSystem.IsBrowser() ? "WebGL"
        : null;
}
