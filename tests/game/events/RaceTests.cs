using Varnlake.Tests.Core;
using Varnlake.Tests.Level;

namespace Varnlake.Tests.GameEvents;

/// <summary>What the server says of the races, and what becomes of it.</summary>
public sealed class RaceTests : SavedGameTest
{
    const long Hour = 3600 * 1000, Day = 24 * Hour;

    readonly List<string> told = [];

    /// <summary>Monday to Thursday the star race is open, from Friday on the lightning race.</summary>
    public RaceTests()
    {
        SampleGame.Begin();
        Tables.dicActData.Add(1, new ActDataConfig { Id = 1, OpenWeekTime = [1, 4], clearDataDelayDay = 3 });
        Tables.dicActData.Add(2, new ActDataConfig { Id = 2, OpenWeekTime = [5, 7], clearDataDelayDay = 3 });
        // A Monday.
        Time.UtcNow = new DateTime(2030, 7, 1, 10, 0, 0, DateTimeKind.Utc);
        Player.Star = 100;
        foreach (var name in (string[])["FRISTSHOWRANK", "INITRANK", "ISSTARTOPEN", "LIGHTINIT"])
            MsgDispatcher.AddEventListener(name, args => told.Add($"{name} {args?.FirstOrDefault()}".Trim()));
    }

    static ActControl Server => ActControl.I;

    static string Joined(int code, long end) => $$$"""{"code":{{{code}}},"data":{"competitionEndTime":{{{end}}}}}""";

    static string Standing(int place, long end) =>
        $$$"""{"code":0,"data":{"no":{{{place}}},"competitionEndTime":{{{end}}},"list":[null,{"name":"A","no":{{{place}}},"score":5}]}}""";

    static long End => Server.Join_StartDay() + 4 * Day;

    [Theory]
    [InlineData(0, StarOpenType.normal, 100, "FRISTSHOWRANK StarLevel")]
    // The answer to an earlier attempt got lost.
    [InlineData(5011, StarOpenType.normal, 100)]
    [InlineData(5000, StarOpenType.notjoin, 0)]
    public void Whoever_joins_starts_without_stars(int code, StarOpenType state, int before, params string[] messages)
    {
        Server.sendRankDataResponse(Joined(code, End));
        Assert.Equal((state, before), (Events.StarOpenState, Events.ActivStarCount));
        Assert.Equal(messages, told);
        // A second press, with the first race well under way.
        if (code != 0) return;
        Player.Star += 20;
        Server.sendRankDataResponse(Joined(5011, 0));
        Assert.Equal((100, End), (Events.ActivStarCount, Events.StarEndTime));
        Assert.Equal(End, Events.StarAEndTime);
    }

    [Fact]
    public void A_race_ends_in_one_prize_however_late_the_player_comes()
    {
        Assert.True(Server.isOpenStarLevel());
        Server.sendRankDataResponse(Joined(0, End));
        Server.ToClient_SendRanklRequestData(Standing(3, End));
        Time.UtcNow += TimeSpan.FromDays(4);
        Assert.Equal(StarOpenType.last, StateNow());
        // The next race is open by now.
        Time.UtcNow += TimeSpan.FromDays(3);
        Assert.Equal(StarOpenType.last, StateNow());
        Events.StarOpenState = StarOpenType.hide;
        Assert.Equal(StarOpenType.notjoin, StateNow());
        // Whoever has not raced this time gets nothing.
        Time.UtcNow += TimeSpan.FromDays(4);
        Assert.False(Server.isOpenStarLevel());
        Assert.Equal(StarOpenType.notjoin, Events.StarOpenState);
    }

    static StarOpenType StateNow()
    {
        Server.isOpenStarLevel();
        return Events.StarOpenState;
    }

    [Fact]
    public void Errors_and_empty_lists_leave_the_last_standing()
    {
        Server.ToClient_SendRanklRequestData(Standing(3, End));
        Server.ToClient_SendLRanklRequestData(Standing(2, End));
        Assert.Equal(["INITRANK StarLevel", "ISSTARTOPEN", "INITRANK Lightning", "LIGHTINIT 2"], told);
        foreach (var reply in (string[])["""{"code":1,"msg":"busy"}""", """{"code":0}""", "<html>"])
        {
            Server.ToClient_SendRanklRequestData(reply);
            Server.ToClient_SendLRanklRequestData(reply);
            Assert.Equal((3, End, 2), (Events.Rankdata.data.no, Events.StarEndTime, Events.Light_No));
        }
    }

    [Fact]
    public void A_late_answer_about_the_race_before_ends_none()
    {
        Server.sendRankDataResponse(Joined(0, End));
        Server.sendLRankDataResponse(Joined(0, End));
        Server.ToClient_SendRanklRequestData(Standing(3, Server.serverTime - Hour));
        Server.ToClient_SendLRanklRequestData(Standing(3, Server.serverTime - Hour));
        Assert.Equal((End, End, 0), (Events.StarEndTime, Events.LightEndTime, Events.Light_No));
    }

    [Fact]
    public void In_a_barrier_race_the_players_own_levels_are_counted_here()
    {
        Events.BarrierPlayerList = [new BarrierPlayer { isPlayer = true, currentLevel = 4 }];
        Server.barrierInfoResponse("""{"code":0,"data":{"playerIndex":1,"list":[{"name":"A","score":7,"country":3},{"name":"B","score":1},null]}}""");
        Assert.Equal([("A", 7, 3, false), ("B", 4, 0, true)],
            Events.BarrierPlayerList.Select(racer => (racer.name, racer.currentLevel, racer.area, racer.isPlayer)));
        // Without the player, without anybody, and one about the room before.
        Server.barrierInfoResponse("""{"code":0,"data":{"playerIndex":5,"list":[{"name":"C","score":7}]}}""");
        Server.barrierInfoResponse("""{"code":7,"data":{"playerIndex":0,"list":[{"name":"C","score":7}]}}""");
        Server.barrierStartRequest(ActivitySystem.Barrier);
        Server.barrierInfoResponse("""{"code":0,"data":{"playerIndex":0,"list":[{"name":"C","score":7}]}}""");
        Assert.Equal(2, Events.BarrierPlayerList.Count);
        Events.BarrierPlayerList = [new BarrierPlayer { isPlayer = true }];
        Server.barrierStartResponse("""{"code":0,"playerIndex":0,"data":{"playerList":[{"name":"D","country":2},{"name":"E"}]}}""");
        Assert.Equal([("D", 0, true), ("E", 0, false)], Events.BarrierPlayerList.Select(racer => (racer.name, racer.currentLevel, racer.isPlayer)));
    }

    [Theory]
    [InlineData("""{"code":0}""", false)]
    [InlineData("""{"code":3,"data":{"nowTime":2000000000000}}""", false)]
    [InlineData("""{"code":0,"data":{"nowTime":2000000000000}}""", true)]
    public void The_clock_follows_a_server_that_tells_the_time(string reply, bool isHeard)
    {
        var before = Server.serverTime;
        Server.ToClient_SendTimeRequestData(reply);
        Assert.Equal((isHeard ? 2000000000000 : before, isHeard), (Server.serverTime, TimeData.connect));
    }
}
