namespace Varnlake.Desktop;

// What there is to know of the program and of the machine. Nothing of it tells who the player is.
public sealed partial class DesktopPlatform
{
    /// <summary>What the game's makers would set from afar, by key. Here developers may.</summary>
    public Dictionary<string, string> OnlineParams { get; } = [];

    int channelId;

    void AddApp()
    {
        Add(PackageVersion.Own, "getVersionName", "getInstallVersion");
        Add("varnlake", "getPackageName");
        Add("desktop", "getAppChannel");
        methods["getAppChannelId"] = _ => channelId;
        Do("setAppChannelId", a => channelId = (int)a[0]!);
        methods["getDeviceId"] = methods["getUUID"] = _ => engine.Facts.InstallationId;
        methods["getOnlineConfigParams"] = methods["getOnlineConfigParamsByAppVer"] =
            a => OnlineParams.GetValueOrDefault((string)a[0]!, "");
        methods["getAllOnlineConfigParamsStatic"] = _ => JsonText.Write(OnlineParams);

        methods["isFirstStartVer"] = _ => launches.OfThisVersion == 1;
        methods["getStartNum"] = _ => launches.All;
        methods["getFirstInstallTime"] = _ => launches.First;
        methods["getAppLastLaunchTimeStatic"] = _ => launches.Last;
        methods["getAppBuildTime"] = _ => File.GetLastWriteTimeUtc(Environment.ProcessPath!).ToUnix();

        methods["getScreenWidth"] = _ => (int)engine.Screen.Width;
        methods["getScreenHeight"] = _ => (int)engine.Screen.Height;
        methods["getSDAvailableSizeStatic"] = _ => (int)(new DriveInfo(engine.Folders.Data).AvailableFreeSpace >> 20);

        methods["getLocaleLanguageCode"] = _ => SystemLanguage.CodeOf(engine.SystemLanguage);
        methods["getSystemLanguage"] = _ => SystemLanguage.CodeOf(engine.SystemLanguage) == SystemLanguage.SimplifiedChinese ? 1 : 0;
        methods["getOsCountryCode"] = _ => Country;
        Do("getOnlineOsCountryCode", _ => Reply("OnlineIsoCountryCodeCallback", new { result = Country }));

        Add(true, "isWifi");
        Add(false, "isInstallVersion", "isRootSystem", "showMoreGameStatic", "showPrivacyRecallStatic");
        Add(0, "getDesignModeStatic", "getPublishCountryCode", "getDeviceLocalStatic", "getLocaleCountryCode");
        Add("{}", "getChannelInfoStatic");
        Add("", "getPhoneInfo", "getLocalMacAddress", "getAndroidId", "getIMEI", "getIMSI", "getUmengAppKey");
        Add(null, "setGameId", "showPreferences", "jumpToAppSetting", "jumpToPermissionSettingStatic", "openPrivacyRecallActStatic");
    }

    /// <summary>Two letters; empty when the system names only a language.</summary>
    string Country => engine.SystemLanguage.Split('-', '_') is [_, .., { Length: 2 } country] ? country.ToUpperInvariant() : "";
}
