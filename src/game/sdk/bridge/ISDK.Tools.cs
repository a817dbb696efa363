/*
 * Gives the calls for login, sharing, sound, notifications and other services a neutral body that
 * a platform's subclass can override one at a time. Queries return false, 0 or null here, so a
 * caller has to be ready for a null string. Several offers come in two halves, a question that
 * decides whether a button shows and a method that acts on the click, and a subclass needs both
 * for the button to work. Nothing here keeps state, so a value given to SetEffectsVolume does not
 * come back from GetEffectsVolume.
 */
namespace GameFrame;

// The player as a user, and the small services.
public abstract partial class ISDK
{
    public virtual bool IsShowShare() => default;
    public virtual int GetShareMode() => default;
    public virtual void ShareImage(string title, string content, string url, string imgFile) { }
    public virtual void ShareText(string title, string content, string url) { }
    public virtual string? GetShareUrl() => default;
    public virtual void ShareApp(int Sharetype, string title, string content, string imgFile, string[] Args, int count) { }
    /// <summary>
    /// Returns an answer in spite of its name, and the act itself is LoginComStatic. A click on a
    /// ShowLogin button calls AppUserManager's method of that name with 1.
    /// </summary>
    public virtual bool ShowLogin() => default;
    public virtual void LoginComStatic(int inOrOut) { }
    public virtual bool IsShowFeedback() => default;
    public virtual void ShowFeedback() { }
    public virtual void ShowUpdateDalogStatic() { }
    /// <summary>
    /// The question behind the GDPRUser button, whose click leads to ShowGDPRDialogStatic. With
    /// false the button stays hidden.
    /// </summary>
    public virtual bool IsRequestLocationInEeaOrUnknownStatic() => default;
    public virtual void ShowGDPRDialogStatic() { }
    public virtual bool IsShowEvaluate() => default;
    public virtual int GetEvaluateMode() => default;
    /// <summary>
    /// Has no result to wait for. IDriveEvaluateProcedure asks AppUserManager for the store's page
    /// and sends the reward 5 seconds later, whatever the player did there.
    /// </summary>
    public virtual void ShowEvaluate() { }
    public virtual void CheckNeedCertification() { }
    public virtual void ShowCertification() { }
    public virtual int LoginServerStateStatic() => default;
    public virtual void LoginAppServerStatic() { }
    public virtual void LoginUploadUserDataStatic(string keyInfo, string valueInfo) { }
    public virtual void LoginGetUserDataStatic(string keyInfo) { }
    public virtual string? LoginGetCurrentUserInfo() => default;
    public virtual void LoginDismissDialog() { }
    /// <summary>
    /// UnderAgeLimitLevel hides its button when it is given 0. Of the other levels, 16 picks the
    /// third picture, 12 the second and the rest the first.
    /// </summary>
    public virtual int GetUnderAgeLimitLevelStatic() => default;
    public virtual void ShowEligibleAgeAlertStatic() { }
    public virtual int GetOrganicInstallStatic() => default;
    public virtual void GameServiceUnlockAchievements(int atype, string achievementId, int increment) { }
    public virtual void GameServiceShowAchievements() { }
    public virtual bool GameServiceIsShowAchievements() => default;
    public virtual void GameShareDynamicLinks(string aJson) { }
    public virtual string? GameGetCurDynamicLinks() => default;
    public virtual bool IsShowForeignPolicy() => default;
    public virtual void GotoPrivacyPolicyForeignStatic() { }
    public virtual void GotoTermsServiceForeignStatic() { }

    // ---- small services

    public virtual void VibrateStatic(long milliseconds, int shakeLevel) { }
    /// <summary>
    /// The notice about a failed save and the one about a missing video both go through
    /// SDKToolManager's ShowToast. If that ends in this empty body, the player sees neither.
    /// </summary>
    public virtual void ShowToast(string msg) { }
    /// <summary>
    /// The last step of the back key, reached only when no window was left to close. If the key's
    /// call ends in this empty body, no dialog appears.
    /// </summary>
    public virtual void ShowExitDialog() { }
    public virtual void OpenUrl(string url) { }
    public virtual void CopyMsgToClipboard(string msg) { }
    public virtual string? GetClipboardMsg() => default;
    public virtual void Copy2SystemDCIM(string copyFile) { }
    public virtual void GotoAppStore(string packageName) { }
    public virtual string? GetNetworkTypeStatic() => default;
    /// <summary>
    /// One answer for two buttons: KVNSDKManager uses it for the privacy policy and for the user
    /// agreement, so they show or hide together.
    /// </summary>
    public virtual bool IsShowPolicy() => default;
    public virtual void GotoTermsServiceStatic() { }
    public virtual void GotoPrivacyPolicyStatic() { }
    public virtual void OpenApp(int id) { }
    public virtual bool IsAppInstalled(int id) => default;
    public virtual bool IsShowRealNameRegistration() => default;
    public virtual bool IsShowContactInformation() => default;
    public virtual int GetDurationTimeStatic() => default;
    public virtual bool OnlineResStatic() => default;
    public virtual void EngineGameStart() { }
    /// <summary>
    /// Despite the singular name, the string can hold many paths: AudioManager sends them in one
    /// call, each followed by a comma.
    /// </summary>
    public virtual void PreloadEffect(string path) { }
    /// <summary>
    /// The two overloads do not call each other, so overriding one leaves the other returning 0.
    /// </summary>
    public virtual int PlayEffect(string path, bool isLoop) => default;
    /// <summary>
    /// The result is the id for StopEffect, PauseEffect and ResumeEffect. AudioOnceAction takes 0
    /// to mean that the system is not playing the sound, so a sound that did start needs another
    /// number.
    /// </summary>
    public virtual int PlayEffect(string path, bool isLoop, float pitch, float pan, float gain) => default;
    public virtual void PauseEffect(int soundId) { }
    public virtual void ResumeEffect(int soundId) { }
    public virtual void StopEffect(int soundId) { }
    public virtual float GetEffectsVolume() => default;
    /// <summary>
    /// Takes no sound id, unlike StopEffect, so a caller cannot name one sound here.
    /// </summary>
    public virtual void SetEffectsVolume(float volume) { }
    public virtual void UnloadEffect(string path) { }
    public virtual void PauseAllEffects() { }
    public virtual void ResumeAllEffects() { }
    public virtual void StopAllEffects() { }
    public virtual void SetAudioFocus(bool isAudioFocus) { }
    public virtual void End() { }
    /// <summary>
    /// FirstLaunch counts calendar days from 0, so this default looks the same as the very first
    /// day. By that count a first start on the 1st gives 2 on the 3rd.
    /// </summary>
    public virtual int GetDaysByFirstLaunch() => default;
    public virtual bool IsDebugVersion() => default;
    /// <summary>
    /// Here 0 does not mean off: KVNSDKManager shows the ShowGameBanHao button when the type is 0.
    /// A platform without that page has to answer with another number.
    /// </summary>
    public virtual int GetGameBanHaoType() => default;
    public virtual void ShowGameBanHao() { }
    /// <summary>
    /// Returns its result directly, while the asynchronous one below returns nothing and needs
    /// another way to deliver it.
    /// </summary>
    public virtual string? CreateQRcodeSyncStatic(string content, int widthPix, int heightPix, int padding) => default;
    public virtual void CreateQRcodeAsyncStatic(string content, int widthPix, int heightPix, int padding) { }
    public virtual string? CheckSensitiveWord(string content) => default;
    public virtual void ShowUnionGameStatic(int gameType, string gameName) { }
    public virtual void GoUnionGameHomeStatic() { }
    public virtual int GetGameHomePageEngineStatic() => default;
    public virtual int IsAllowedUserNotificationStatic() => default;
    public virtual void ShowAllowedUserNotificationStatic() { }
    public virtual void CancelUserNotificationInfoStatic() { }
    public virtual void CreateUserNotificationInfoStatic(string title, string content, string dateStr, int type) { }
    public virtual void CreateBadgeNumberNotificationInfoStatic(string dateStr) { }
    public virtual string? GetPreviousVersion() => default;
    public virtual int GetNetworkingStateStatic() => default;
    public virtual string? GetShiLingTiShiStatic() => default;
    public virtual void SetAppDebugStatic(int debug) { }
    public virtual int GetAppDebugStatic(int debugLevel) => default;
    public virtual bool CanShowOppoGameCenterStatic() => default;
    public virtual void OpenOppoGameCenterStatic() { }
    public virtual int GetKeyboardHeightStatic() => default;
    public virtual int GetPhotoCameraAuthorizationStateStatic(int ptype) => default;
    public virtual void ShowPhotoCameraAuthorizationStatic(int ptype) { }
    public virtual long GetServerTimeByServerTimeZoneStatic() => default;
    public virtual int GetAppInfoPageVersion() => default;
    public virtual void DownloadGoogleAsset(string moduleName) { }
    public virtual string? GetGoogleAssetPath(string moduleName) => default;
    public virtual void GameShowDelayNotify(string jsonStr) { }
    public virtual void GameClearLocalNotify(string notifyId) { }
    public virtual bool GameGetNotificationOpenState() => default;
    public virtual string? GetGlobelIntent() => default;
    /// <summary>
    /// On the Java side this is the one method whose name keeps its capital letter, an exception
    /// that JavaClass makes by comparing the exact name. Renaming the calling method would break
    /// the match.
    /// </summary>
    public virtual bool IsPocoTestStatic() => default;
    public virtual void SetUserProperty(string jsonString, bool isSaveToLocal) { }
    public virtual void CheckSensitiveWordByUrlStatic(string value) { }
    public virtual string? GetGameCDNDomainStatic(string key) => default;
    public virtual string? GetGameBizDomainStatic(string gamename, string businessName) => default;
    public virtual string? GetGameBizIpStatic(string gamename, string businessName) => default;
    public virtual bool CheckCanOpenAppStatic(string packageName, string appleUrl) => default;
    public virtual bool OpenJumpAppActionStatic(string packageName, string appleUrl) => default;
    public virtual void CheckTestModeStatic() { }
    public virtual string? GetOpenAppUserInfoStatic() => default;
    public virtual bool IsSupportLogStatic() => default;
    public virtual void SetForbiddenBackPressStatic(bool forbidden) { }
}
