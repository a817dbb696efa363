using static GameFrame.AndroidClass;

namespace GameFrame;

/// <summary>What the platform knows about the program and the device, method by method.</summary>
public abstract class AppInfoAndroid : Component
{
    // ---- the program

    public string? GetPackageName() => GameActHelper.Ask<string>();
    public string? GetVersionName() => GameActHelper.Ask<string>();
    public string? GetInstallVersion() => GameActHelper.Ask<string>();
    public bool IsInstallVersion() => GameActHelper.Ask<bool>();
    public bool IsFirstStartVer() => GameActHelper.Ask<bool>();
    public int GetStartNum() => GameActHelper.Ask<int>();

    /// <summary>Times are Unix milliseconds.</summary>
    public long GetFirstInstallTime() => GameActHelper.Ask<long>();
    public long GetAppBuildTime() => GameActHelper.Ask<long>();
    public long GetAppLastLaunchTimeStatic() => GameActHelper.Ask<long>();

    /// <summary>Not 0 while a store looks at the game, which then keeps some things to itself.</summary>
    public int GetDesignModeStatic() => GameActHelper.Ask<int>();
    public bool ShowMoreGameStatic() => GameActHelper.Ask<bool>();
    public string? GetUmengAppKey() => UserAppHelper.Ask<string>();

    // ---- the shop it came from

    public string? GetAppChannel() => GameActHelper.Ask<string>();
    public int GetAppChannelId() => GameActHelper.Ask<int>();
    public void SetAppChannelId(int channelId) => GameActHelper.Tell([channelId]);
    public string? GetChannelInfoStatic() => GameActHelper.Ask<string>();

    // ---- what the makers have set since the game was built

    /// <summary>Empty when it is not set.</summary>
    public string? GetOnlineConfigParams(string param) => BaseActivityHelper.Ask<string>([param]);
    public string? GetOnlineConfigParamsByAppVer(string param) => BaseActivityHelper.Ask<string>([param]);
    public string? GetAllOnlineConfigParamsStatic() => GameActHelper.Ask<string>();

    // ---- the device

    public int GetScreenWidth() => GameActHelper.Ask<int>();
    public int GetScreenHeight() => GameActHelper.Ask<int>();
    public bool IsWifi() => GameActHelper.Ask<bool>();
    public bool IsRootSystem() => GameActHelper.Ask<bool>();
    public int GetSDAvailableSizeStatic() => GameActHelper.Ask<int>();

    /// <summary>These tell installations apart and are for nobody's log.</summary>
    public string? GetDeviceId() => GameActHelper.Ask<string>(isLogged: false);
    public string? GetUUID() => GameActHelper.Ask<string>(isLogged: false);
    public string? GetAndroidId() => GameActHelper.Ask<string>(isLogged: false);
    public string? GetIMEI() => GameActHelper.Ask<string>(isLogged: false);
    public string? GetIMSI() => GameActHelper.Ask<string>(isLogged: false);
    public string? GetLocalMacAddress() => GameActHelper.Ask<string>(isLogged: false);
    public string? GetPhoneInfo() => GameActHelper.Ask<string>(isLogged: false);

    // ---- language and country

    /// <summary>1 for simplified Chinese, else 0.</summary>
    public int GetSystemLanguage() => GameActHelper.Ask<int>();
    public int GetLocaleLanguageCode() => GameActHelper.Ask<int>();
    public int GetLocaleCountryCode() => GameActHelper.Ask<int>();
    public int GetDeviceLocalStatic() => GameActHelper.Ask<int>();
    public int GetPublishCountryCode() => GameActHelper.Ask<int>();

    /// <summary>Two letters; empty when the system names only a language.</summary>
    public string? GetOsCountryCode() => GameActHelper.Ask<string>();

    /// <summary>The answer goes to <see cref="AppInfoManager.OnlineIsoCountryCodeCallback"/>.</summary>
    public void GetOnlineOsCountryCode() => GameActHelper.Tell();

    // ---- pages of the system

    public void ShowPreferences() => GameActHelper.Tell();
    public void JumpToAppSetting() => GameActHelper.Tell();
    public void JumpToPermissionSettingStatic() => GameActHelper.Tell();
    public bool ShowPrivacyRecallStatic() => GameActHelper.Ask<bool>();
    public void OpenPrivacyRecallActStatic() => GameActHelper.Tell();
}
