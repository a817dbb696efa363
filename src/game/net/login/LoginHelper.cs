namespace GameFrame;

/// <summary>What the game server is told about the game and the machine.</summary>
public static class LoginHelper
{
    static string appVersion = "1.15.0";

    /// <summary>An empty one changes nothing.</summary>
    public static void SetAppVersion(string version)
    {
        if (version != "") appVersion = version;
    }

    public static string GetAppVersion() => appVersion;

    public static RequestLogin RequestOf(LoginUserData account)
    {
        var (app, device) = (AppInfoManager.Instance, Engine.Current.Facts.Device);
        var environment = new LoginExt
        {
            os = device.System,
            network = "",
            device = device.UniqueId,
            deviceModel = device.Model ?? "",
            platform = "",
            channel = app.GetAppChannel(),
            country = app.GetOsCountryCode(),
        };
        return new RequestLogin
        {
            userId = account.userId,
            channel = account.type,
            env = JsonText.Write(environment),
            packVersion = appVersion,
            deviceID = device.UniqueId,
            packId = app.GetAppChannel(),
            os = GamePath.Instance.PlatformFolder,
        };
    }
}
