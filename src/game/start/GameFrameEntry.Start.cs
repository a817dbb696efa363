namespace GameFrame;

// What the entry component of a game asks of the registry besides its modules.
public static partial class GameFrameEntry
{
    const float UsualDpi = 96;

    /// <summary>Drives the resources alone, while the configuration is on its way.</summary>
    public static void ResourcesModuleUpdate(float elapse, float realElapse)
    {
        if (IsStarted) GetModule<ResourcesModule>().Update(elapse, realElapse);
    }

    /// <summary>Settings that every game of the framework runs with.</summary>
    public static void CommonSettings()
    {
        KVNSDKManager.InitSDK();
        Utility.Converter.ScreenDpi = Engine.Current.Window?.Facts.Dpi is > 0 and var dpi ? dpi : UsualDpi;
        if (AdsManager.Instance is { } ads) ads.GameName = AppSetting.VireRaziName + "," + AppSetting.vireRaziModelName;
        if (!SwitchLog() || !GlobalData.IsReleaseVersion) return;
        SDKToolManager.Instance.ShowToast("警告：正式包开启了日志");
        ReportManager.Instance.ReportGMLogOpen();
    }

    /// <summary>On for testers. What players get writes errors only.</summary>
    internal static bool SwitchLog()
    {
        var isLogged = !GlobalData.IsReleaseVersion || SDKToolManager.Instance.IsSupportLogStatic();
        CLog.SetIsShowLog(isLogged);
        return isLogged;
    }

    private static partial void CloseWindows() => HaveModule<UIModule>()?.CloseAllNow();

    private static partial void ShutdownServices()
    {
        ConfigRead.IsUserJsonUtility = false;
        InputManager.ShutdownAll();
        KVNSDK.Permission.PermissionMgr.Reset();
    }
}
