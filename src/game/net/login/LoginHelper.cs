namespace GameFrame;

/// <summary>What the game server is told about the game and the machine.</summary>
public static class LoginHelper
{
    sealed class State
    {
        public string appVersion = PackageVersion.Own;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>An empty one changes nothing.</summary>
    public static void SetAppVersion(string version)
    {
        if (version != "") My.appVersion = version;
    }

    public static string GetAppVersion() => My.appVersion;

    // ---- empty where nobody can tell

    public static string GetNetType() => SDKToolManager.Instance.GetNetworkTypeStatic() ?? "";
    public static string GetOperatingSystem() => Device.System;
    public static string GetDeviceModel() => Device.Model ?? "";
    public static string GetDeviceID() => Device.UniqueId;

    /// <summary>Only phones have one.</summary>
    public static string GetPlatform() => "";

    /// <summary>Which edition this is.</summary>
    public static OSType GetOSType() => OSType.Android;
    public static string GetPackageName() => AppInfoManager.Instance.GetPackageName() ?? "";
    public static string GetVersionName() => AppInfoManager.Instance.GetVersionName() ?? "";
    public static string GetAppChannel() => AppInfoManager.Instance.GetAppChannel() ?? "";
    public static string GetCountry() => AppInfoManager.Instance.GetOsCountryCode() ?? "";

    static DeviceFacts Device => Engine.Current.Facts.Device;

    public static RequestLogin RequestOf(LoginUserData account)
    {
        var environment = new LoginExt
        {
            os = GetOperatingSystem(),
            network = GetNetType(),
            device = GetDeviceID(),
            deviceModel = GetDeviceModel(),
            platform = GetPlatform(),
            channel = GetAppChannel(),
            country = GetCountry(),
        };
        return new RequestLogin
        {
            userId = account.userId,
            channel = account.type,
            env = JsonText.Write(environment),
            packVersion = GetAppVersion(),
            deviceID = GetDeviceID(),
            packId = GetAppChannel(),
            os = GetOSType().ToString(),
        };
    }
}

public enum OSType { Android = 0, IOS = 1, Editor = 2, Other = 3 }
