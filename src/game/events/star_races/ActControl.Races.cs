namespace Varnlake;

/// <summary>The two races for stars: one that lasts for days, and the short one called lightning.</summary>
partial class ActControl
{
    /// <summary>The short race, as the server has told it last.</summary>
    public GetRankinglRequestData? LightningRankData { get; private set; }

    // ---- joining

    public void ToServer_SendTimeRequestData(ActivitySystem system) => Server.RequestServerApplyTimeData((int)system);

    public void sendRankDataResponse(string reply)
    {
        if (ReadJoining(reply) is not { } joined) return;
        var isNew = joined.code == IResponseData.Success;
        // The answer to an earlier attempt may have been lost.
        if (isNew || Events.StarOpenState != StarOpenType.normal)
        {
            (Events.ActivStarCount, Events.StarEndTime) = (Player.Star, joined.data.competitionEndTime);
            (Events.StarAEndTime, Events.Rankdata) = (EndOfDays(ActivitySystem.StarLevel), new());
        }
        // Saves all of it.
        Events.StarOpenState = StarOpenType.normal;
        if (isNew) TellJoined(ActivitySystem.StarLevel, "StarActive");
    }

    public void sendLRankDataResponse(string reply)
    {
        if (ReadJoining(reply) is not { } joined) return;
        var isNew = joined.code == IResponseData.Success;
        if (isNew || Events.IsOpenLightning != LightningType.normal)
        {
            (Events.ActivLightCount, Events.LightEndTime) = (Player.Star, joined.data.competitionEndTime);
            (Events.LightAEndTime, Events.Light_No) = (EndOfDays(ActivitySystem.Lightning), 0);
            LightningRankData = null;
        }
        Events.LightningNode = DayText(TimeData.GetNowDateTime());
        Events.IsOpenLightning = LightningType.normal;
        if (isNew) TellJoined(ActivitySystem.Lightning, "LightningActive");
    }

    static GetStartStarLvRequestData? ReadJoining(string reply) =>
        BaseHttpNetTransmitter.ReadReply<GetStartStarLvRequestData>(reply) is
        { code: IResponseData.Success or GetStartStarLvRequestData.HasJoined } joined && IsTime(joined.data.competitionEndTime) ? joined : null;

    void TellJoined(ActivitySystem system, string name)
    {
        MsgDispatcher.SendMessage(GameEvent.FRISTSHOWRANK, system);
        ReportManager.Instance.OnNewEvent(new activity_enter { activity_name = name });
        // Whoever has asked before that was told that the player is in no race.
        ToServer_SendRanklRequestData(system, oldDataFlag: false);
    }

    /// <summary>When today began here, in Unix milliseconds.</summary>
    public long Join_StartDay() => Midnight(days: 0);

    /// <summary>The midnight after the last day of an event. One that has just closed is over.</summary>
    long EndOfDays(ActivitySystem system) => Midnight(GetActivityOpenDay(system));

    /// <summary>The clock by which the player has joined was ahead.</summary>
    void EndRacesEarlier()
    {
        Events.StarAEndTime = Math.Min(Events.StarAEndTime, EndOfDays(ActivitySystem.StarLevel));
        Events.LightAEndTime = Math.Min(Events.LightAEndTime, EndOfDays(ActivitySystem.Lightning));
    }

    static long Midnight(int days) =>
        Engine.Current.Clock.ToUtc(TimeData.GetNowDateTime().Date.AddDays(days)).ToUnix();

    // ---- who is where

    /// <param name="system">The race.</param>
    /// <param name="oldDataFlag">The last one is meant, which is over.</param>
    public void ToServer_SendRanklRequestData(ActivitySystem system, bool oldDataFlag) =>
        Server.RequestServerRanklData((int)system, oldDataFlag);

    public void ToClient_SendRanklRequestData(string reply)
    {
        if (ReadRanking(reply) is not { } ranking) return;
        if (Events.StarOpenState == StarOpenType.normal && IsOfRaceBefore(ranking, Events.StarEndTime)) return;
        if (ranking.data.competitionEndTime > 0) Events.StarEndTime = ranking.data.competitionEndTime;
        // The prize goes by the last standing, which an empty list must not wipe out.
        if (ranking.data.list.Count > 0) Events.Rankdata = ranking;
        MsgDispatcher.SendMessage(GameEvent.INITRANK, ActivitySystem.StarLevel, ranking);
        MsgDispatcher.SendMessage(GameEvent.ISSTARTOPEN);
    }

    public void ToClient_SendLRanklRequestData(string reply)
    {
        if (ReadRanking(reply) is not { } ranking) return;
        if (Events.IsOpenLightning == LightningType.normal && IsOfRaceBefore(ranking, Events.LightEndTime)) return;
        if (ranking.data.competitionEndTime > 0) Events.LightEndTime = ranking.data.competitionEndTime;
        if (ranking.data.list.Count > 0) (LightningRankData, Events.Light_No) = (ranking, ranking.data.no);
        MsgDispatcher.SendMessage(GameEvent.INITRANK, ActivitySystem.Lightning, ranking);
        MsgDispatcher.SendMessage(GameEvent.LIGHTINIT, ranking.data.no);
    }

    /// <summary>Places without anybody are left out.</summary>
    static GetRankinglRequestData? ReadRanking(string reply)
    {
        if (Read<GetRankinglRequestData>(reply) is not { data.list: { } list } ranking || !IsTime(ranking.data.competitionEndTime)) return null;
        list.RemoveAll(entry => entry is null);
        return ranking;
    }

    /// <summary>The answer took so long that the player is in the next race by now.</summary>
    bool IsOfRaceBefore(GetRankinglRequestData ranking, long end) =>
        end > serverTime && ranking.data.competitionEndTime is var told and > 0 && told <= serverTime;

    // ---- stars

    public void ToServer_SendStarCountData(ActivitySystem system) => Server.RequestServerSendStar((int)system, Player.Star);

    public void ToClient_SendStarCountData(string reply) => GamHelp.printf("星星上报成功--" + reply);

    /// <summary>The player has won some: they count in every race that is on.</summary>
    public void SendStarsToRaces()
    {
        if (isOpenStarLevel() && Events.StarOpenState == StarOpenType.normal) ToServer_SendStarCountData(ActivitySystem.StarLevel);
        if (Events.IsOpenLightning == LightningType.normal) ToServer_SendStarCountData(ActivitySystem.Lightning);
    }

    // ---- prizes, as the makers of the game hear of them

    public void GetStarActiveAppear(int place) =>
        ReportManager.Instance.OnNewEvent(new item_get { activity_name = "StarMatch", item_count = place });

    public void GetLightningActiveAppear() => ReportManager.Instance.OnNewEvent(new item_get { activity_name = "Get_LightningActive" });
}
