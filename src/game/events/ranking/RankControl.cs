namespace Varnlake;

/// <summary>
/// The leaderboards of the season, which the server keeps of all players: by levels won and by stars. The season's totals are
/// counted here and begin anew with every season.
/// </summary>
public sealed class RankControl : ControlBase<RankControl>, IControl
{
    const int SoonOver = 1000;

    RankTransmotter? transmitter;

    RankTransmotter Server => transmitter ?? Connect();

    public bool ActiveUpdate { get; set; }

    /// <summary>The last answer of the server.</summary>
    public GetRankQueryResponseData.Data? LastSeason { get; private set; }

    /// <summary>This build knows where it is.</summary>
    public bool HasServer => Server.BaseUrl != "";

    public void OnInit() => Connect();
    public void Updata(float elapse, float realElapse) { }
    public void OnDispose() { }

    RankTransmotter Connect()
    {
        transmitter = HttpManager.Instance.CreateTransmotter<RankTransmotter>(ServerConst.GetServersRootURL());
        transmitter.InitProtocol();
        return transmitter;
    }

    /// <summary>Tells the server how far the player has come.</summary>
    public void SendRankDataUpdateInfo()
    {
        LeaveSeason();
        Server.SendRankDataUpdateInfo();
        // Nobody else knows when the first season ends, and its levels must not count in the next.
        if (Ranking.SeasonEnd == 0) SendRankQuery((int)RankType.LevelRank, 0, false);
    }

    /// <summary>The answer comes as <see cref="GameEvent.RequestRankBack"/>.</summary>
    /// <param name="rankType">A <see cref="RankType"/>.</param>
    /// <param name="page">From 0.</param>
    /// <param name="oldDataFlag">The last season is meant.</param>
    public void SendRankQuery(int rankType, int page, bool oldDataFlag) => Server.SendRankQuery(rankType, page, oldDataFlag);

    public void RankQuerySend(string text)
    {
        if (BaseHttpNetTransmitter.ReadReply<GetRankQueryResponseData>(text) is not { } reply) return;
        LeaveSeason();
        // A refusal knows of no season.
        if (reply.data.endTime > 0) Ranking.SeasonEnd = reply.data.endTime;
        if (reply.code != IResponseData.Success) return;
        LastSeason = reply.data;
        MsgDispatcher.SendMessage(GameEvent.RequestRankBack, reply);
    }

    /// <summary>If so, it asks for the next one.</summary>
    public bool IsRankSeasonEnd()
    {
        if (!LeaveSeason()) return false;
        SendRankQuery((int)RankType.LevelRank, 0, false);
        return true;
    }

    /// <summary>What was won in a season that is over does not count in the next. A clock that may have been turned ends none.</summary>
    bool LeaveSeason()
    {
        var end = Ranking.SeasonEnd;
        if (end <= 0 || !TimeData.connect || end - TimeData.severTime >= SoonOver) return false;
        if (Ranking.ClearedSeason == end) return true;
        (Player.LevelSeasontotal, Player.StarSeasonTotal) = (0, 0);
        Ranking.ClearedSeason = end;
        Ranking.ForgetSeason();
        Ranking.OnSave();
        return true;
    }
}
