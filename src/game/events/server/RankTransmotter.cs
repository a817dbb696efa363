using static Varnlake.UserNetProtocolType;

namespace Varnlake;

/// <summary>The way to the rankings of the season. The answers come to <see cref="RankControl"/>.</summary>
public sealed class RankTransmotter : BaseHttpNetTransmitter
{
    const int Page = 200;

    public override void InitProtocol()
    {
        AddPath((int)UpdateInfo, ServerConst.GetUserNetProtocolURL((int)UpdateInfo), null);
        AddPath((int)Query, ServerConst.GetUserNetProtocolURL((int)Query), RankControl.I.RankQuerySend);
    }

    public void SendRankQuery(int rankType, int page, bool oldDataFlag) => Send((int)Query,
        new SendQueryInfo { uid = Player.DeviceId, id = rankType, count = Page, page = page, oldDataFlag = oldDataFlag });

    public void SendRankDataUpdateInfo() => Send((int)UpdateInfo, new SendPlayerUpdateInfo
    {
        uid = Player.DeviceId,
        userName = Ranking.LocalPerson.name,
        levelSeasonTotal = Player.LevelSeasontotal,
        levelTotal = Player.Level,
        starSeasonTotal = Player.StarSeasonTotal,
        starTotal = Player.Star,
    });
}
