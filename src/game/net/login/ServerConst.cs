using static Varnlake.UserNetProtocolType;

namespace Varnlake;

/// <summary>Where the game's servers are. A build without servers leaves all of it empty.</summary>
public static class ServerConst
{
    /// <summary>Rankings and events.</summary>
    public static string ServerMyRootURL_Login => GameConst.Setting("Varnlake.ActivityServer", "");

    /// <summary>Accounts and the players' data.</summary>
    public static string ServerMyRootURL_Login_2 => GameConst.Setting("Varnlake.LoginServer", "");

    /// <summary>The platform's name for the server of rankings and events.</summary>
    static string ActivityDomain => GameConst.Setting("Varnlake.ActivityDomain", "varnlake-activity");

    /// <summary>Of rankings and events: the platform may know a nearer one than the build.</summary>
    public static string GetServersRootURL()
    {
        var told = SDKToolManager.Instance.GetGameBizDomainStatic_Override(ActivityDomain, DType.RD, "");
        var server = string.IsNullOrEmpty(told) ? ServerMyRootURL_Login : told;
        CLog.Warning("获取到活动的url：" + server);
        return server == "" || server.Contains("http", StringComparison.Ordinal) ? server : $"https://{server}:20005";
    }

    /// <summary>The path of what can be asked there; empty for anything else.</summary>
    public static string GetUserNetProtocolURL(int protocol) => (UserNetProtocolType)protocol switch
    {
        SEND_APPLY or SEND_LAPPLY => "/mini-toplist/gameSystem/competitionStart",
        GET_RANK or GET_LRANK => "/mini-toplist/gameSystem/competitionInfo",
        SEND_SART => "/mini-toplist/gameSystem/competitionKnock",
        SEND_TIME => "/mini-toplist/sys/nowTime",
        SendLogin => "/mini-data",
        UpdateInfo => "/mini-toplist/player/updateInfo",
        Query => "/mini-toplist/seasonToplist/query",
        BarrierStart => "/mini-toplist/raceCompetition/start",
        BarrierScore => "/mini-toplist/raceCompetition/updateScore",
        BarrierInfo => "/mini-toplist/raceCompetition/info",
        _ => "",
    };
}
