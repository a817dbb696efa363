/*
 * Lets a platform supply only the services it has. Methods without a result have empty bodies, and
 * the others return default, which is false, 0 or null. The class is abstract but has no abstract
 * member, so a subclass compiles with nothing overridden and a forgotten method shows up only as a
 * neutral answer at run time. KVNSDKManager keeps the chosen one in OtherPlatformSdk, which is
 * null until somebody sets it.
 */
namespace GameFrame;

/// <summary>
/// What the services of another kind of platform can do, if they are not behind <see cref="AndroidClass"/>. None of it does
/// anything until a platform says what.
/// </summary>
public abstract partial class ISDK
{
    // ---- the program and the device

    public virtual string? GetPackageName() => default;
    public virtual string? GetVersionName() => default;
    public virtual string? GetInstallVersion() => default;
    public virtual bool IsInstallVersion() => default;
    public virtual string? GetAppChannel() => default;
    public virtual int GetAppChannelId() => default;
    /// <summary>
    /// Nothing is stored here, so GetAppChannelId still returns 0 afterwards; a platform that
    /// overrides one should override the other to match.
    /// </summary>
    public virtual void SetAppChannelId(int channelId) { }
    public virtual bool IsFirstStartVer() => default;
    public virtual int GetStartNum() => default;
    public virtual long GetFirstInstallTime() => default;
    public virtual int GetScreenWidth() => default;
    public virtual int GetScreenHeight() => default;
    /// <summary>
    /// LangModule takes 1 from AppInfoManager's method of this name as simplified, so the default 0
    /// would count as not simplified.
    /// </summary>
    public virtual int GetSystemLanguage() => default;
    public virtual string? GetDeviceId() => default;
    public virtual string? GetUUID() => default;
    public virtual bool IsWifi() => default;
    public virtual bool IsRootSystem() => default;
    public virtual string? GetOsCountryCode() => default;
    public virtual int GetPublishCountryCode() => default;
    public virtual string? GetPhoneInfo() => default;
    public virtual string? GetLocalMacAddress() => default;
    public virtual string? GetIDFA() => default;
    public virtual string? GetAndroidId() => default;
    public virtual string? GetIMEI() => default;
    public virtual string? GetIMSI() => default;
    public virtual long GetAppBuildTime() => default;
    public virtual void ShowPreferences() { }
    public virtual int GetSDAvailableSizeStatic() => default;
    /// <summary>
    /// KVNSDKManager counts DesignMode as open when the mode is 0, so leaving this at its default
    /// can switch it on instead of off.
    /// </summary>
    public virtual int GetDesignModeStatic() => default;
    public virtual bool ShowMoreGameStatic() => default;
    /// <summary>
    /// Null here, so a caller needs a value of its own to fall back on.
    /// </summary>
    public virtual string? GetOnlineConfigParams(string param) => default;
    public virtual string? GetOnlineConfigParamsByAppVer(string param) => default;
    public virtual void SetGameId(int gameId) { }
    public virtual int GetATTrackStateStatic() => default;
    public virtual void ShowAllowedUserATTrackStatic() { }
    public virtual int GetDeviceLocalStatic() => default;
    public virtual void JumpToAppSetting() { }
    public virtual void GetOnlineOsCountryCode() { }
    public virtual int GetLocaleLanguageCode() => default;
    public virtual long GetAppLastLaunchTimeStatic() => default;
    public virtual string? GetUmengAppKey() => default;
    public virtual string? GetAllOnlineConfigParamsStatic() => default;
    public virtual void OpenPrivacyRecallActStatic() { }
    public virtual void JumpToPermissionSettingStatic() { }
    /// <summary>
    /// Decides whether the PrivacyRecall button shows; its click leads to
    /// OpenPrivacyRecallActStatic, so the two belong together.
    /// </summary>
    public virtual bool ShowPrivacyRecallStatic() => default;
    public virtual int GetLocaleCountryCode() => default;
    public virtual string? GetChannelInfoStatic() => default;

    // ---- adverts

    public virtual void ShowBannerStatic(int pos) { }
    /// <summary>
    /// Does not pass on to the shorter overload. A platform that overrides only one shows no banner
    /// for calls to the other.
    /// </summary>
    public virtual void ShowBannerStatic(int pos, bool filterHighMemorySDK) { }
    public virtual void HideBannerStatic() { }
    public virtual void ShowInterstitialStatic(string? game) { }
    public virtual bool IsShowVideoStatic() => default;
    /// <summary>
    /// Apart from whether videos are offered at all: KVNSDKManager keeps AdsVideo, which shows the
    /// button, separate from VideoIsReady, which changes as videos load.
    /// </summary>
    public virtual bool IsVideoReadyStatic() => default;
    public virtual void ShowVideoStatic(int flag) { }
    public virtual int GetAdsStatusStatic(int scene, int id) => default;
    /// <summary>
    /// The rectangles and colours travel as plain int arrays, and this signature does not check
    /// their length or order.
    /// </summary>
    public virtual int ShowAdsStatic(
        int scene, int id, int[] rootRect, int[] pictureRect, int[] footerRect, int[] titleColor, int[] actionBackgroundColor,
        int[] actionColor) => default;
    public virtual void RemoveAdsWidgetStatic(int index) { }
    public virtual void SetAdsVisibleStatic(int index, bool visible) { }
    public virtual int GetVideoStatus() => default;
    /// <summary>
    /// The default is 0 and not 1, so a size multiplied by it vanishes.
    /// </summary>
    public virtual float GetBannerSizeScale(int pos) => default;
    public virtual bool DelayShowBigAdsStatic() => default;
    public virtual void RequestGameOverBigAdsStatic() { }
    /// <summary>
    /// Only 1 opens the DrawVideo button in KVNSDKManager; 0 and other numbers hide it.
    /// </summary>
    public virtual int GetDrawVideoButtonStatusStatic() => default;
    public virtual void ShowDrawVideoStatic() { }
    public virtual bool ShowInterstitialResult(string? game, string interName, string mtype) => default;
    public virtual bool IsInterstitialReadyStatic(string? game, string mtype) => default;

    // ---- reports

    public virtual void OnEvent(string event_id, string label) { }
    /// <summary>
    /// The overloads with and without a number are independent, so a platform has to override both
    /// or lose the reports sent through the other. The same holds for the other pairs below.
    /// </summary>
    public virtual void OnEvent(string event_id, string label, int n) { }
    public virtual void OnEventDuration(string event_id, int ms) { }
    public virtual void OnEventDuration(string event_id, string label, int ms) { }
    public virtual void OnEventOnlyOnce(string event_id, string label) { }
    public virtual void OnEventOnlyOnce(string event_id, string label, int n) { }
    public virtual void TrackVideoStatic(int type) { }
    public virtual void OnEventHomeApp() { }
    public virtual void OnNewEvent(string eventId) { }
    public virtual void OnNewEvent(string eventId, string jsonProperties) { }
    public virtual void OnNewEventOnlyOnce(string eventId) { }
    public virtual void OnNewEventOnlyOnce(string eventId, string jsonProperties) { }
}
