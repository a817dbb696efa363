namespace GameFrame;

/// <summary>The build stamp of the package.</summary>
public static class AppBuildVersion
{
    public const string m_AppBuildTestApkVer = "2304191456";

    /// <summary>Called once when the program has been loaded, before the first scene.</summary>
    public static void ShowAppBuildVersion()
    {
        AppSetting.appBuildTestApkVer = m_AppBuildTestApkVer;
        EngineLink.Info("App打包版本：" + m_AppBuildTestApkVer);
    }
}

/// <summary>The servers that a build's templates belong to; none means that their windows are not used.</summary>
public enum DomainGroup { None, A, B, C, D, E }

/// <summary>Built-in settings that name a few window templates.</summary>
public sealed class ResourceCollection() : SettingsAsset("ResourceCollection")
{
    public DomainGroup domainGroup = DomainGroup.A;

    /// <summary>The rate-the-game window.</summary>
    public Template? Evaluate;

    /// <summary>The log-out window, upright and lying.</summary>
    public Template? LoginoutUIV;
    public Template? LoginoutUIH;
}
