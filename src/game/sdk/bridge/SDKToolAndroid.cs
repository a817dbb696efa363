using static GameFrame.AndroidClass;

namespace GameFrame;

/// <summary>The platform's small services, method by method. Some answer later, to <see cref="SDKToolManager"/>.</summary>
public abstract class SDKToolAndroid : Component
{
    // ---- device and system

    public void VibrateStatic(long milliseconds, int shakeLevel) => GameActHelper.Tell([milliseconds, shakeLevel]);
    public void ShowToast(string msg) => GameActHelper.Tell([msg]);
    public void ShowExitDialog() => GameActHelper.Tell();
    public void OpenUrl(string url) => GameActHelper.Tell([url]);
    public void CopyMsgToClipboard(string msg) => GameActHelper.Tell([msg]);

    /// <summary>It may hold anything, so no log does.</summary>
    public string? GetClipboardMsg() => GameActHelper.Ask<string>(isLogged: false);
    public void Copy2SystemDCIM(string copyFile) => GameActHelper.Tell([copyFile]);
    public int GetKeyboardHeightStatic() => GameActHelper.Ask<int>();

    /// <summary>0 without a network.</summary>
    public int GetNetworkingStateStatic() => GameActHelper.Ask<int>();
    public string? GetNetworkTypeStatic() => GameActHelper.Ask<string>();

    /// <summary>Milliseconds; 0 when the platform has none.</summary>
    public long GetServerTimeByServerTimeZoneStatic() => GameActHelper.Ask<long>(isLogged: false);

    // ---- other programs

    public void GotoAppStore(string packageName) => GameActHelper.Tell([packageName]);
    public void OpenApp(int id) => GameActHelper.Tell([id]);
    public bool IsAppInstalled(int id) => GameActHelper.Ask<bool>([id]);
    public bool CheckCanOpenAppStatic(string packageName, string appleUrl) => GameActHelper.Ask<bool>([packageName, appleUrl]);
    public bool OpenJumpAppActionStatic(string packageName, string appleUrl) => GameActHelper.Ask<bool>([packageName, appleUrl]);

    // ---- this program

    /// <summary>Seconds since it was started.</summary>
    public int GetDurationTimeStatic() => GameActHelper.Ask<int>();

    /// <summary>Calendar days since it was started here for the first time.</summary>
    public int GetDaysByFirstLaunch() => GameActHelper.Ask<int>();
    public string? GetPreviousVersion() => GameActHelper.Ask<string>();

    /// <summary>A package for testing.</summary>
    public bool IsDebugVersion() => GameActHelper.Ask<bool>();

    /// <summary>Whether this package may write a log though it is none for testing.</summary>
    public bool IsSupportLogStatic() => GameActHelper.Ask<bool>();
    public void SetAppDebugStatic(int debug) => BaseActivityHelper.Tell([debug]);
    public int GetAppDebugStatic(int debugLevel) => BaseActivityHelper.Ask<int>([debugLevel]);
    public bool IsPocoTestStatic() => GameActHelper.Ask<bool>();

    /// <summary>The answer goes to <see cref="SDKToolManager.checkTestModeCallback"/>.</summary>
    public void CheckTestModeStatic() => GameActHelper.Tell();
    public bool OnlineResStatic() => GameActHelper.Ask<bool>();
    public void EngineGameStart() => GameActHelper.Tell();
    public int GetGameHomePageEngineStatic() => GameActHelper.Ask<int>();

    /// <summary>2 where the platform shows advice and age rating on a page of its own.</summary>
    public int GetAppInfoPageVersion() => GameActHelper.Ask<int>();

    /// <summary>What the program was started with, as JSON.</summary>
    public string? GetGlobelIntent() => GameActHelper.Ask<string>(isLogged: false);
    public void SetUserProperty(string jsonString, bool isSaveToLocal) => GameActHelper.Tell([jsonString, isSaveToLocal]);
    public void SetForbiddenBackPressStatic(bool forbidden) => GameActHelper.Tell([forbidden]);

    // ---- what the law and the shops ask for

    public bool IsShowPolicy() => GameActHelper.Ask<bool>();
    public void GotoTermsServiceStatic() => GameActHelper.Tell();
    public void GotoPrivacyPolicyStatic() => GameActHelper.Tell();
    public bool IsShowRealNameRegistration() => GameActHelper.Ask<bool>();
    public bool IsShowContactInformation() => GameActHelper.Ask<bool>();

    /// <summary>0 where the number of the game's approval is shown.</summary>
    public int GetGameBanHaoType() => GameActHelper.Ask<int>();
    public void ShowGameBanHao() => GameActHelper.Tell();
    public string? GetShiLingTiShiStatic() => GameActHelper.Ask<string>();

    // ---- collections of games

    public void ShowUnionGameStatic(int gameType, string gameName) => GameActHelper.Tell([gameType, gameName]);
    public void GoUnionGameHomeStatic() => GameActHelper.Tell();
    public bool CanShowOppoGameCenterStatic() => GameActHelper.Ask<bool>();
    public void OpenOppoGameCenterStatic() => GameActHelper.Tell();

    // ---- sounds that the system plays by itself

    /// <param name="path">Several have a comma behind each.</param>
    public void PreloadEffect(string path) => GameActHelper.Tell([path]);
    public int PlayEffect(string path, bool isLoop) => GameActHelper.Ask<int>([path, isLoop], isLogged: false);

    /// <returns>The id to stop it by; 0 when the game has to play it.</returns>
    public int PlayEffect(string path, bool isLoop, float pitch, float pan, float gain) =>
        GameActHelper.Ask<int>([path, isLoop, pitch, pan, gain], isLogged: false);
    public void PauseEffect(int soundId) => GameActHelper.Tell([soundId]);
    public void ResumeEffect(int soundId) => GameActHelper.Tell([soundId]);
    public void StopEffect(int soundId) => GameActHelper.Tell([soundId], isLogged: false);
    public float GetEffectsVolume() => GameActHelper.Ask<float>();
    public void SetEffectsVolume(float volume) => GameActHelper.Tell([volume]);
    public void UnloadEffect(string path) => GameActHelper.Tell([path]);
    public void PauseAllEffects() => GameActHelper.Tell();
    public void ResumeAllEffects() => GameActHelper.Tell();
    public void StopAllEffects() => GameActHelper.Tell();
    public void SetAudioFocus(bool isAudioFocus) => GameActHelper.Tell([isAudioFocus]);
    public void End() => GameActHelper.Tell();

    // ---- codes to photograph, words, cameras, notifications

    /// <returns>The picture's file.</returns>
    public string? CreateQRcodeSyncStatic(string content, int widthPix, int heightPix, int padding) =>
        GameActHelper.Ask<string>([content, widthPix, heightPix, padding]);
    public void CreateQRcodeAsyncStatic(string content, int widthPix, int heightPix, int padding) =>
        GameActHelper.Tell([content, widthPix, heightPix, padding]);
    public string? CheckSensitiveWord(string content) => GameActHelper.Ask<string>([content]);
    public void CheckSensitiveWordByUrlStatic(string value) => GameActHelper.Tell([value]);
    public int GetPhotoCameraAuthorizationStateStatic(int ptype) => GameActHelper.Ask<int>([ptype]);
    public void ShowPhotoCameraAuthorizationStatic(int ptype) => GameActHelper.Tell([ptype]);
    public void GameShowDelayNotify(string jsonStr) => GameActHelper.Tell([jsonStr]);
    public void GameClearLocalNotify(string notifyId) => GameActHelper.Tell([notifyId]);
    public bool GameGetNotificationOpenState() => GameActHelper.Ask<bool>();

    // ---- where things lie

    public void DownloadGoogleAsset(string moduleName) => GameActHelper.Tell([moduleName]);

    /// <summary>Where the asset pack lies; empty when there is none.</summary>
    public string? GetGoogleAssetPath(string moduleName) => GameActHelper.Ask<string>([moduleName]);
    public string? GetGameCDNDomainStatic(string key) => GameActHelper.Ask<string>([key]);
    public string? GetGameBizDomainStatic(string gamename, string businessName) => GameActHelper.Ask<string>([gamename, businessName]);
    public string? GetGameBizIpStatic(string gamename, string businessName) => GameActHelper.Ask<string>([gamename, businessName]);
}
