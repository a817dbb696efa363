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
