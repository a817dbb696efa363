namespace GameFrame;

/// <summary>The first code of the game that runs.</summary>
public static class APPInfo
{
    public static EReleasePlatform releasePlatform => EReleasePlatform.RPAndroid;

    /// <summary>Called once when the program has been loaded, before the first scene.</summary>
    public static void InitializeApp()
    {
        CLog.Log("InitAppInfo");
        GameComponents.Register();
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
