using static Varnlake.UserNetProtocolType;

namespace Varnlake.Server;

/// <summary>What can be asked about races and rankings. Players go by the names of their devices.</summary>
static class Races
{
    const int Closed = 5010, NotJoined = 5012;

    public static readonly Dictionary<string, Func<string, IRows, Visit, Task<IResponseData>>> ByPath = new()
    {
        [PathOf(SEND_TIME)] = (_, _, visit) =>
            Task.FromResult<IResponseData>(new GetSeverTimeRequestData { data = { nowTime = visit.Now } }),
        [PathOf(SEND_APPLY)] = To<SendStartStarLvRequestData>(asked => asked.uid, StarRace.Join),
        [PathOf(GET_RANK)] = To<SendRankinglRequestData>(asked => asked.uid, StarRace.Rank),
        [PathOf(SEND_SART)] = To<SendStarCountData>(asked => asked.uid, StarRace.Count),
        [PathOf(BarrierStart)] = To<SendBarrierStartRequestData>(asked => asked.uid, CarRace.Start),
        [PathOf(BarrierScore)] = To<SendBarrierScoreRequestData>(asked => asked.uid, CarRace.Count),
        [PathOf(BarrierInfo)] = To<SendBarrierInfoRequestData>(asked => asked.uid, CarRace.Look),
        [PathOf(UpdateInfo)] = To<SendPlayerUpdateInfo>(asked => asked.uid, Season.Count),
        [PathOf(Query)] = To<SendQueryInfo>(asked => asked.uid, Season.Rank),
    };

    /// <summary>For whoever asks about a race that he is not in.</summary>
    public static IResponseData RefuseStranger() => GameServer.Refuse(NotJoined, "The player is in no race.");

    /// <summary>For whoever wants to join one that doesn't take place.</summary>
    public static IResponseData RefuseAll() => GameServer.Refuse(Closed, "The race is closed today.");

    static string PathOf(UserNetProtocolType protocol) => protocol.Path();

    static Func<string, IRows, Visit, Task<IResponseData>> To<T>(Func<T, string?> player, Func<T, Guest, Visit, IResponseData> answer) =>
        (body, rows, visit) =>
        {
            var asked = JsonText.ReadObject<T>(body)!;
            return rows.Change<Guest>(GameServer.RowOfDevice(player(asked)), guest =>
            {
                guest ??= new Guest();
                return (guest, answer(asked, guest, visit));
            });
        };
}
