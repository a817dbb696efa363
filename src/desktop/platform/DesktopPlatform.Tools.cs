using System.Collections;

namespace Varnlake.Desktop;

// The small services. What only phones have answers that it is not there.
public sealed partial class DesktopPlatform
{
    const int Network = 1, NoApproval = 1;

    /// <summary>Built for developers, who get a console and the log.</summary>
    public static bool IsDebugVersion =>
#if DEBUG
        true;
#else
        false;
#endif

    void AddTools()
    {
        // The game's own server may run on this very machine, so a missing network hinders nothing.
        Add(Network, "getNetworkingStateStatic");
        Add("wifi", "getNetworkTypeStatic");
        Add(IsDebugVersion, "isDebugVersion");
        methods["getDurationTimeStatic"] = _ => (int)engine.Clock.UnscaledTime;
        methods["getDaysByFirstLaunch"] = _ => launches.DaysSinceFirst;
        methods["getClipboardMsg"] = _ => engine.Input.Clipboard;
        Do("copyMsgToClipboard", a => engine.Input.Clipboard = (string?)a[0] ?? "");
        Do("openUrl", a => Browser.Open((string?)a[0] ?? ""));
        Do("showToast", a => Toast((string?)a[0]));
        Do("showExitDialog", _ => AskToQuit());

        Do("checkTestModeStatic", _ => Reply("checkTestModeCallback", new { code = "0" }));
        methods["checkSensitiveWord"] = a => FindRude((string?)a[0]);
        Do("checkSensitiveWordByUrlStatic", a => Reply("checkSensitiveWordCallback", new { word = FindRude((string?)a[0]) }));
        Do("createQRcodeAsyncStatic", _ => Send("createQRcodeCallback", ""));
        Do("showPhotoCameraAuthorizationStatic",
            a => Reply("showPhotoCameraAuthorizationCallback", new { type = $"{a[0]}", result = "0" }));

        Add(NoApproval, "getGameBanHaoType");
        Add("{}", "getGlobelIntent");
        Add(0L, "getServerTimeByServerTimeZoneStatic");
        Add(1f, "getEffectsVolume");
        Add(false, "isAppInstalled", "checkCanOpenAppStatic", "openJumpAppActionStatic", "isSupportLogStatic", "onlineResStatic",
            "IsPocoTestStatic", "isShowPolicy", "isShowRealNameRegistration", "isShowContactInformation", "canShowOppoGameCenterStatic",
            "gameGetNotificationOpenState");
        // Sounds with the number 0 are played by the game itself.
        Add(0, "getAppDebugStatic", "getGameHomePageEngineStatic", "getKeyboardHeightStatic", "getAppInfoPageVersion", "playEffect",
            "getPhotoCameraAuthorizationStateStatic");
        Add("", "getPreviousVersion", "getShiLingTiShiStatic", "createQRcodeSyncStatic", "getGoogleAssetPath", "getGameCDNDomainStatic",
            "getGameBizDomainStatic", "getGameBizIpStatic");
        Add(null, "vibrateStatic", "copy2SystemDCIM", "gotoAppStore", "openApp", "setAppDebugStatic", "engineGameStart",
            "setUserProperty", "setForbiddenBackPressStatic", "gotoTermsServiceStatic", "gotoPrivacyPolicyStatic", "showGameBanHao",
            "showUnionGameStatic", "goUnionGameHomeStatic", "openOppoGameCenterStatic", "preloadEffect", "pauseEffect", "resumeEffect",
            "stopEffect", "setEffectsVolume", "unloadEffect", "pauseAllEffects", "resumeAllEffects", "stopAllEffects", "setAudioFocus",
            "end", "gameShowDelayNotify", "gameClearLocalNotify", "downloadGoogleAsset");
    }

    /// <summary>The game draws it: at once, or when it has a screen.</summary>
    void Toast(string? text)
    {
        if (text != null) engine.Coroutines.Start(Show());

        IEnumerator Show()
        {
            while (GameFrameEntry.HaveModule<UIModule>() is not { IsInit: true }) yield return null;
            ToastManager.Instance.Show(text);
        }
    }

    /// <summary>The same key that opens it closes it again. Another question waits for its answer.</summary>
    void AskToQuit()
    {
        if (!ConfirmTips.IsOpen)
            ConfirmTips.AskToLeave(
                GameFrameLang.Get("Exit.Title"), GameFrameLang.Get("Exit.Stay"), GameFrameLang.Get("Exit.Quit"), engine.Quit);
        else if (ConfirmTips.CanBeLeft) ConfirmTips.CloseConfirm();
    }

    static string FindRude(string? text) => ConfigRead.readConfigVByEngineJson<SensitiveWordConfig>()?.FindIn(text ?? "") ?? "";
}
