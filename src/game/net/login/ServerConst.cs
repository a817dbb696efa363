namespace Varnlake;

/// <summary>Where the game's servers are. A build without servers leaves all of it empty.</summary>
public static partial class ServerConst
{
    /// <summary>The names of both in the configuration of a build.</summary>
    public const string ActivityServer = "Varnlake.ActivityServer", LoginServer = "Varnlake.LoginServer";

    /// <summary>Rankings and events.</summary>
    public static string ServerMyRootURL_Login => GameConst.Setting(ActivityServer, "");

    /// <summary>Accounts and the players' data.</summary>
    public static string ServerMyRootURL_Login_2 => GameConst.Setting(LoginServer, "");

    /// <summary>The platform's names for them.</summary>
    static string ActivityDomain => GameConst.Setting("Varnlake.ActivityDomain", "varnlake-activity");
    static string LoginDomain => GameConst.Setting("Varnlake.LoginDomain", "varnlake-login");

    /// <summary>Of rankings and events: the platform may know a nearer one than the build.</summary>
    public static string GetServersRootURL() => Find(ActivityDomain, ServerMyRootURL_Login, "获取到活动的url：", 20005);

    static string Find(string domain, string usual, string title, int port)
    {
        string? told = null;
        try { told = SDKToolManager.Instance.GetGameBizDomainStatic_Override(domain, DType.RD, ""); }
        catch (Exception error) { CLog.Error(title + error.Message); }
        var server = string.IsNullOrEmpty(told) ? usual : told;
        CLog.Warning(title + server);
        return server == "" || server.Contains("http", StringComparison.Ordinal) ? server : $"https://{server}:{port}";
    }

    /// <summary>The path of what can be asked there; empty for anything else.</summary>
    public static string GetUserNetProtocolURL(int protocol) => ((UserNetProtocolType)protocol).Path();
}
