namespace GameFrame;

/// <summary>Small services of the platform.</summary>
public sealed class SDKToolManager : Component
{
    public static SDKToolManager Instance { get; private set; } = null!;

    /// <summary>Receives the short notices that are to be shown over the window.</summary>
    public event Action<string>? ToastShown;

    /// <summary>A package for testing.</summary>
    public bool IsDebugVer { get; internal set; }

    public void ShowToast(string text)
    {
        if (AppSetting.IsIgnoreSDK) return;
        CLog.SdkLog("ShowToast:" + text);
        ToastShown?.Invoke(text);
    }

    /// <summary>Calendar days since the game was started here for the first time.</summary>
    public int GetDaysByFirstLaunch() => AppSetting.IsIgnoreSDK ? 0 : FirstLaunch.DaysUntil(Engine.Clock.Now);

    protected override void OnCreated()
    {
        Instance = this;
        IsDebugVer = AppSetting.IsIgnoreSDK || IsDebugVersion();
    }

    static bool IsDebugVersion()
    {
#if DEBUG
        return true;
#else
        return false;
#endif
    }
}
