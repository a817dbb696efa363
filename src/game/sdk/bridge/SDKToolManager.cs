using System.Collections;
using System.Net.NetworkInformation;
using Varnlake;

namespace GameFrame;

/// <summary>Small services of the platform.</summary>
public sealed class SDKToolManager : Component
{
    public static SDKToolManager Instance => RunningGame.Slot<SDKToolManager>()!;

    /// <summary>A package for testing.</summary>
    public bool IsDebugVer { get; internal set; }

    /// <summary>Replaced by tests, which need none.</summary>
    internal Func<bool> HasNetwork { get; set; } = NetworkInterface.GetIsNetworkAvailable;

    /// <summary>A short notice. A desktop has none of its own, so the game shows it, once it has a screen.</summary>
    public void ShowToast(string text)
    {
        if (AppSetting.IsIgnoreSDK) return;
        CLog.SdkLog("ShowToast:" + text);
        if (GameFrameEntry.HaveModule<UIModule>() is { IsInit: true }) ToastManager.Instance.Show(text);
    }

    /// <summary>Looks for words that others should not have to read.</summary>
    /// <param name="content">A name, for example.</param>
    /// <param name="callBack">Gets those found, with commas between them, in a later frame.</param>
    public void CheckSensitiveWordByUrlStatic_M(string content, Action<string> callBack)
    {
        StartCoroutine(Answer());

        IEnumerator Answer()
        {
            yield return null;
            callBack(ConfigRead.readConfigVByEngineJson<SensitiveWordConfig>()?.FindIn(content) ?? "");
        }
    }

    /// <summary>0 without a network.</summary>
    public int GetNetworkingStateStatic() => !AppSetting.IsIgnoreSDK && HasNetwork() ? 1 : 0;

    /// <summary>Calendar days since the game was started here for the first time.</summary>
    public int GetDaysByFirstLaunch() => AppSetting.IsIgnoreSDK ? 0 : FirstLaunch.DaysUntil(Engine.Clock.Now, Engine.Settings);

    /// <summary>Seconds since the program was started.</summary>
    public int GetDurationTimeStatic() => AppSetting.IsIgnoreSDK ? 0 : (int)Engine.Clock.UnscaledTime;

    /// <summary>2 where the platform shows advice and age rating on a page of its own. A desktop has none.</summary>
    public int GetAppInfoPageVersion() => AppSetting.IsIgnoreSDK ? 0 : InfoPage;

    internal int InfoPage { get; set; }
    internal bool HasInfoPage => GetAppInfoPageVersion() == 2;

    /// <summary>Whether this build may write a log.</summary>
    public bool IsSupportLogStatic() => IsDebugVer;

    /// <summary>The game has started.</summary>
    public void EngineGameStart_Override() => CLog.SdkLog("engineGameStart");

    /// <summary>Whether the home page of the collection is a game of our own kind. There is no collection here.</summary>
    public bool IsGameHomeEngineEngine => false;

    /// <summary>Where the asset pack lies; none, since everything comes with the program.</summary>
    public string? GetGoogleAssetPath(string moduleName)
    {
        CLog.SdkLog("getGoogleAssetPath:" + moduleName);
        return null;
    }

    public void DownloadGoogleAsset(string moduleName) => CLog.SdkLog("downloadGoogleAsset:" + moduleName);

    // ---- sounds that the system plays by itself; a desktop leaves them all to the game

    public void PreloadEffect(string paths) => CLog.SdkLog("preloadEffect:" + paths);

    /// <returns>The id to stop it by; 0 when the game has to play it.</returns>
    public int PlayEffect(string path, bool isLoop, float pitch, float pan, float gain) => 0;
    public void StopEffect(int soundId) => CLog.SdkLog("stopEffect:" + soundId);
    public void SetEffectsVolume(float volume) => CLog.SdkLog("setEffectsVolume:" + volume);
    public void End() => CLog.SdkLog("end");

    protected override void OnCreated()
    {
        RunningGame.Slot<SDKToolManager>() = this;
        IsDebugVer = AppSetting.IsIgnoreSDK || IsDebugVersion();
    }

    /// <summary>Built for developers.</summary>
    public static bool IsDebugVersion()
    {
#if DEBUG
        return true;
#else
        return false;
#endif
    }
}
