using static Varnlake.UserNetProtocolType;

namespace Varnlake;

/// <summary>What can be asked of the activity server.</summary>
public enum UserNetProtocolType
{
    SEND_APPLY = 1001,
    SEND_TIME = 1002,
    GET_RANK = 1003,
    SEND_SART = 1004,
    GET_LRANK = 1005,
    SEND_LAPPLY = 1006,
    SendLogin = 1007,
    UpdateInfo = 1008,
    Query = 1009,
    BarrierStart = 1010,
    BarrierScore = 1011,
    BarrierInfo = 1012,
}

public static class UserNetProtocol
{
    /// <summary>Where it is asked; empty for anything else.</summary>
    public static string Path(this UserNetProtocolType protocol) => protocol switch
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
