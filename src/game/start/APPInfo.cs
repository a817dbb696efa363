namespace GameFrame;

/// <summary>Sets up what the game needs before its first scene.</summary>
public static class APPInfo
{
    public static EReleasePlatform releasePlatform => EReleasePlatform.RPAndroid;

    /// <summary>Called when the built-in assets are open, before the first scene; again when that cannot be entered.</summary>
    public static void InitializeApp()
    {
        CLog.Log("InitAppInfo");
        GameComponents.Register();
        Varnlake.JsonWarmUp.Begin();
        KVNSDKManager.InitSDK();
        GameFrameEntry.SwitchLog();
        GameFrameMono.Init();
        AppSetting.EPlatformType = releasePlatform;
        AppSetting.IsReleaseAB = true;
        CLog.Log("IsReleaseAB");
    }
}

/// <summary>The build stamp of the package.</summary>
public static class AppBuildVersion
{
    public const string m_AppBuildTestApkVer = "2304191456";

    /// <summary>Called right after <see cref="APPInfo.InitializeApp"/>.</summary>
    public static void ShowAppBuildVersion()
    {
        AppSetting.appBuildTestApkVer = m_AppBuildTestApkVer;
        Log.Info("App打包版本：" + m_AppBuildTestApkVer);
    }
}
