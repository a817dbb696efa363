using static Varnlake.UserNetProtocolType;

namespace Varnlake.Desktop;

/// <summary>What the server can be asked.</summary>
static class Answers
{
    const int NoSuchThing = 404, NotJoined = 5012;

    static readonly Dictionary<string, Func<string, ServerData, Visit, IResponseData>> ByPath = new()
    {
        [PathOf(SEND_TIME)] = (_, _, visit) => new GetSeverTimeRequestData { data = { nowTime = visit.Now } },
        [PathOf(SEND_APPLY)] = To<SendStartStarLvRequestData>(asked => asked.uid, StarRace.Join),
        [PathOf(GET_RANK)] = To<SendRankinglRequestData>(asked => asked.uid, StarRace.Rank),
        [PathOf(SEND_SART)] = To<SendStarCountData>(asked => asked.uid, StarRace.Count),
        [PathOf(BarrierStart)] = To<SendBarrierStartRequestData>(asked => asked.uid, BarrierRace.Start),
        [PathOf(BarrierScore)] = To<SendBarrierScoreRequestData>(asked => asked.uid, BarrierRace.Count),
        [PathOf(BarrierInfo)] = To<SendBarrierInfoRequestData>(asked => asked.uid, BarrierRace.Look),
        [PathOf(UpdateInfo)] = To<SendPlayerUpdateInfo>(asked => asked.uid, Season.Count),
        [PathOf(Query)] = To<SendQueryInfo>(asked => asked.uid, Season.Rank),
    };

    public static IResponseData To(string path, string body, ServerData data, Visit visit) =>
        ByPath.TryGetValue(path, out var answer) ? answer(body, data, visit) : Refuse(NoSuchThing, path);

    public static IResponseData Refuse(int code, string why) => new() { code = code, msg = why };

    /// <summary>For whoever asks about a race that he is not in.</summary>
    public static IResponseData RefuseStranger() => Refuse(NotJoined, "The player is in no race.");

    static string PathOf(UserNetProtocolType protocol) => ServerConst.GetUserNetProtocolURL((int)protocol);

    static Func<string, ServerData, Visit, IResponseData> To<T>(Func<T, string?> player, Func<T, Guest, Visit, IResponseData> answer) =>
        (body, data, visit) =>
        {
            var asked = JsonText.ReadObject<T>(body)!;
            var name = player(asked) ?? "";
            if (!data.players.TryGetValue(name, out var guest)) data.players.Add(name, guest = new Guest());
            return answer(asked, guest, visit);
        };
}
