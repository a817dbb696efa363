namespace GameFrame;

/// <summary>What the game server is told about the game and the machine.</summary>
public static class LoginHelper
{
    sealed class State
    {
        public string appVersion = typeof(LoginHelper).Assembly.GetName().Version!.ToString(3);
    }

    static State My => RunningGame.Get<State>();

    /// <summary>An empty one changes nothing.</summary>
    public static void SetAppVersion(string version)
    {
        if (version != "") My.appVersion = version;
    }

    public static string GetAppVersion() => My.appVersion;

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
            packVersion = My.appVersion,
            deviceID = device.UniqueId,
            packId = app.GetAppChannel(),
            os = GamePath.Instance.PlatformFolder,
        };
    }
}
