using static Varnlake.UserNetProtocolType;

namespace Varnlake;

/// <summary>The way to the server that knows the time and runs the races. The answers come to <see cref="ActControl"/>.</summary>
public sealed class ActTransmotter : BaseHttpNetTransmitter
{
    public override void InitProtocol()
    {
        var events = ActControl.I;
        Add(SEND_APPLY, events.sendRankDataResponse);
        Add(SEND_LAPPLY, events.sendLRankDataResponse);
        Add(SEND_TIME, events.ToClient_SendTimeRequestData);
        Add(GET_RANK, events.ToClient_SendRanklRequestData);
        Add(GET_LRANK, events.ToClient_SendLRanklRequestData);
        Add(SEND_SART, events.ToClient_SendStarCountData);
        Add(BarrierStart, events.barrierStartResponse);
        Add(BarrierScore, events.barrierScoreResponse);
        Add(BarrierInfo, events.barrierInfoResponse);
    }

    public void RequestServerTime() => Send((int)SEND_TIME);

    // ---- races for stars. Each has protocols of its own, so that their answers don't get mixed up

    /// <summary>Joins a race.</summary>
    public void RequestServerApplyTimeData(int systemId) =>
        Send((int)(IsStarRace(systemId) ? SEND_APPLY : SEND_LAPPLY), AboutPlayer(new SendStartStarLvRequestData { systemId = systemId }));

    public void RequestServerRanklData(int systemId, bool oldDataFlag) => Send((int)(IsStarRace(systemId) ? GET_RANK : GET_LRANK),
        new SendRankinglRequestData { uid = Player.DeviceId, systemId = systemId, oldDataFlag = oldDataFlag });

    /// <param name="systemId">The race.</param>
    /// <param name="starTotal">All that the player has won so far; those from before the race don't count.</param>
    public void RequestServerSendStar(int systemId, int starTotal) => Send((int)SEND_SART, new SendStarCountData
    {
        uid = Player.DeviceId,
        systemId = systemId,
        score = starTotal - (IsStarRace(systemId) ? Events.ActivStarCount : Events.ActivLightCount),
    });

    // ---- the car race

    public void barrierStartRequest(int systemId) =>
        Send((int)BarrierStart, AboutPlayer(new SendBarrierStartRequestData { systemId = systemId }));

    public void barrierScoreRequest(int systemId) => Send((int)BarrierScore, new SendBarrierScoreRequestData
    {
        uid = Player.DeviceId,
        systemId = systemId,
        score = Events.BarrierPlayerList.LastOrDefault(racer => racer.isPlayer)?.currentLevel ?? 0,
        lost = Events.BarrierLosses,
    });

    public void barrierInfoRequest(int systemId) =>
        Send((int)BarrierInfo, new SendBarrierInfoRequestData { uid = Player.DeviceId, systemId = systemId });

    static bool IsStarRace(int systemId) => systemId == (int)ActivitySystem.StarLevel;

    static SendStartStarLvRequestData AboutPlayer(SendStartStarLvRequestData request)
    {
        (request.uid, request.userName) = (Player.DeviceId, Player.Solename);
        request.country = Ranking.LocalPerson.area;
        return request;
    }

    void Add(UserNetProtocolType protocol, Action<string> answer) =>
        AddPath((int)protocol, ServerConst.GetUserNetProtocolURL((int)protocol), answer);
}
