using System.Text;
using Varnlake.Desktop;
using Varnlake.Tests.Core;
using Varnlake.Tests.Level;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.GameEvents;

/// <summary>Races from the first press to the prize, against the server that the program brings along.</summary>
public sealed class ActivityServerTests : SavedGameTest
{
    const int StarsOfALevel = 75;

    public ActivityServerTests()
    {
        // A Monday for the long race; the short one is always open here.
        Time.UtcNow = new DateTime(2030, 7, 1, 10, 0, 0, DateTimeKind.Utc);
        Load();
        Player.Star = 500;
    }

    static ActControl Server => ActControl.I;

    void Load()
    {
        foreach (var (system, days, size, minutes) in ((int, int[], int, int)[])[(1, [1, 4], 50, 5760), (2, [1, 7], 50, 60), (3, [1, 7], 5, 10080)])
        {
            Tables.dicActData.Add(system, new ActDataConfig { Id = system, OpenWeekTime = days, clearDataDelayDay = 3 });
            Tables.dicActSystem.Add(system, new ActSystemConfig { Id = system, CompetitionRoomSize = size, CompetitionDuration = minutes });
        }
        for (var id = 1; id <= 1200; id++) Tables.dicPersonName.Add(id, new PersonNameConfig { Id = id, Name = $"Player {id}", Area = id % 30 });
        SampleGame.Begin(level: null);
        Desktop.Answer("getGameBizDomainStatic", BuiltInServer.Open(Engine));
        Server.OnInit();
        WaitForRequests();
    }

    /// <summary>The program ends, without any time to save, and begins again later.</summary>
    void Restart(TimeSpan away)
    {
        Start();
        Time.UtcNow += away;
        Load();
    }

    void Ask(Action question)
    {
        question();
        WaitForRequests();
    }

    string Ask(UserNetProtocolType protocol, IRequesData question)
    {
        var address = ServerConst.GetServersRootURL() + ServerConst.GetUserNetProtocolURL((int)protocol);
        var request = WebRequest.Post(address, Encoding.UTF8.GetBytes(JsonText.Write<object>(question))).Send();
        while (!request.IsDone) Engine.Step();
        return Encoding.UTF8.GetString(request.Body);
    }

    GetRankQueryResponseData.Data AskSeason() => JsonText.ReadObject<GetRankQueryResponseData>(
        Ask(UserNetProtocolType.Query, new SendQueryInfo { uid = "me", id = (int)RankType.LevelRank, count = 200 }))!.data;

    static BarrierPlayer Driver => Events.BarrierPlayerList.Single(racer => racer.isPlayer);

    void JoinCarRace()
    {
        Events.UpdateDataCallBack("""{"isBarrierRacing":true}""");
        Ask(() => Server.barrierStartRequest(ActivitySystem.Barrier));
    }

    /// <summary>Wins so many levels, evenly over the time.</summary>
    void Play(int levels, TimeSpan time)
    {
        for (var i = 0; i < levels; i++)
        {
            Time.Advance(time.TotalSeconds / (levels + 1));
            Player.Star += StarsOfALevel;
            Ask(Server.SendStarsToRaces);
        }
        Time.Advance(time.TotalSeconds / (levels + 1));
    }

    static GetRankinglRequestData Standing(ActivitySystem race) =>
        race == ActivitySystem.StarLevel ? Events.Rankdata : Server.LightningRankData!;

    [Fact]
    public void The_time_is_known_from_the_start_and_only_where_there_is_a_server()
    {
        Assert.True(TimeData.connect);
        Assert.Equal(Time.UtcNow, DateTime.UnixEpoch.AddMilliseconds(Server.serverTime), TimeSpan.FromSeconds(.1));
        Desktop.Answer("getGameBizDomainStatic", "");
        Start();
        SampleGame.Begin();
        Server.OnInit();
        Ask(() => Server.ToServer_SendTimeRequestData(ActivitySystem.StarLevel));
        Assert.Equal((false, StarOpenType.notjoin), (TimeData.connect, Events.StarOpenState));
    }

    [Theory]
    // Nobody wins by joining; a level or two move one up; playing on wins.
    [InlineData(ActivitySystem.Lightning, 1, 0, 50, 50)]
    [InlineData(ActivitySystem.Lightning, 1, 3, 10, 32)]
    [InlineData(ActivitySystem.Lightning, 1, 8, 1, 12)]
    [InlineData(ActivitySystem.Lightning, 1, 16, 1, 1)]
    [InlineData(ActivitySystem.StarLevel, 86, 0, 50, 50)]
    [InlineData(ActivitySystem.StarLevel, 86, 15, 5, 25)]
    [InlineData(ActivitySystem.StarLevel, 86, 60, 1, 2)]
    public void Who_plays_on_can_win(ActivitySystem race, int hours, int levels, int best, int worst)
    {
        Time.UtcNow += TimeSpan.FromMinutes(levels);
        Ask(() => Server.ToServer_SendTimeRequestData(race));
        Ask(() => Server.ToServer_SendRanklRequestData(race, false));
        // The others have begun already, none of them far ahead: in an hour's race most have just won their first level.
        var scores = Standing(race).data.list.ConvertAll(entry => entry.score);
        Assert.Equal((50, 50, 0), (Standing(race).data.no, scores.Count, scores[^1]));
        var isShort = race == ActivitySystem.Lightning;
        Assert.InRange(scores.Distinct().Count(), isShort ? 2 : 10, 50);
        Assert.InRange(scores[0], 1, (isShort ? 4 : 30) * StarsOfALevel);
        Play(levels, TimeSpan.FromHours(hours));
        Ask(() => Server.ToServer_SendRanklRequestData(race, false));
        Assert.InRange(Standing(race).data.no, best, worst);
        Assert.Equal(levels * StarsOfALevel, Standing(race).data.score);
    }

    [Fact]
    public void The_others_race_until_the_end()
    {
        Ask(() => Server.ToServer_SendTimeRequestData(ActivitySystem.Lightning));
        var before = StarsAfter(40);
        Assert.InRange(StarsAfter(18), before + 5 * StarsOfALevel, 2 * before);

        int StarsAfter(int minutes)
        {
            Time.UtcNow += TimeSpan.FromMinutes(minutes);
            Ask(() => Server.ToServer_SendRanklRequestData(ActivitySystem.Lightning, false));
            return Standing(ActivitySystem.Lightning).data.list.Sum(entry => entry.score);
        }
    }

    /// <summary>Also late in a race that he leads by far.</summary>
    [Theory, InlineData(ActivitySystem.StarLevel), InlineData(ActivitySystem.Lightning)]
    public void Whoever_wins_a_level_sees_others_win_theirs(ActivitySystem race)
    {
        Ask(() => Server.ToServer_SendTimeRequestData(race));
        for (var level = 0; level < 9; level++)
        {
            var before = Scores();
            Play(1, TimeSpan.FromMinutes(1));
            Time.Advance(300);
            Assert.InRange(Scores().Count(now => before[now.Key] != now.Value), 4, 40);
        }

        Dictionary<string, int> Scores()
        {
            Ask(() => Server.ToServer_SendRanklRequestData(race, false));
            return Standing(race).data.list.ToDictionary(entry => entry.name, entry => entry.score);
        }
    }

    [Fact]
    public void A_race_goes_on_while_the_game_is_closed_and_ends_in_one_prize()
    {
        Ask(() => Server.ToServer_SendTimeRequestData(ActivitySystem.StarLevel));
        Play(10, TimeSpan.FromHours(1));
        Ask(() => Server.ToServer_SendRanklRequestData(ActivitySystem.StarLevel, false));
        var (before, leader) = (Events.Rankdata.data.no, Events.Rankdata.data.list[0].score);
        DataManagerPool.Instance.SaveData();

        Restart(TimeSpan.FromHours(60));
        Assert.Equal((true, StarOpenType.normal), (Server.isOpenStarLevel(), Events.StarOpenState));
        // A second try to join changes nothing.
        Ask(() => Server.ToServer_SendTimeRequestData(ActivitySystem.StarLevel));
        Ask(() => Server.ToServer_SendRanklRequestData(ActivitySystem.StarLevel, false));
        Assert.Equal((500, 10 * StarsOfALevel), (Events.ActivStarCount, Events.Rankdata.data.score));
        Assert.True(Events.Rankdata.data.no > before && Events.Rankdata.data.list[0].score > leader);

        // Friday: stars won now come too late, and the standing stays as it is.
        Restart(TimeSpan.FromHours(30));
        Assert.Equal((true, StarOpenType.last), (Server.isOpenStarLevel(), Events.StarOpenState));
        Ask(() => Server.ToServer_SendRanklRequestData(ActivitySystem.StarLevel, true));
        var place = Events.Rankdata.data.no;
        Player.Star += 5000;
        Ask(() => Server.ToServer_SendStarCountData(ActivitySystem.StarLevel));
        Time.UtcNow += TimeSpan.FromHours(9);
        Ask(() => Server.ToServer_SendRanklRequestData(ActivitySystem.StarLevel, true));
        Assert.Equal(place, Events.Rankdata.data.no);

        // The prize is taken. From Monday on there is another race.
        Events.StarOpenState = StarOpenType.hide;
        Restart(TimeSpan.FromHours(1));
        Assert.False(Server.isOpenStarLevel());
        Restart(TimeSpan.FromDays(3));
        Assert.Equal((true, StarOpenType.notjoin), (Server.isOpenStarLevel(), Events.StarOpenState));
        Ask(() => Server.ToServer_SendTimeRequestData(ActivitySystem.StarLevel));
        Assert.Equal((StarOpenType.normal, Player.Star), (Events.StarOpenState, Events.ActivStarCount));
    }

    [Fact]
    public void The_result_is_that_of_the_race_which_ends_before_the_players_eyes()
    {
        foreach (var levels in (int[])[8, 2])
        {
            Ask(() => Server.ToServer_SendTimeRequestData(ActivitySystem.Lightning));
            Assert.Equal(0, Server.LightningRankData!.data.score);
            Play(levels, TimeSpan.FromSeconds(3599.2));
            Assert.Null(TimeData.LightTimeContrast(Events.LightEndTime, 2));
            Ask(() => Server.ToServer_SendRanklRequestData(ActivitySystem.Lightning, true));
            Assert.Equal((LightningType.endnotopenbox, levels * StarsOfALevel), (Events.IsOpenLightning, Server.LightningRankData!.data.score));
            Time.Advance(5);
        }
    }

    [Fact]
    public void Races_of_older_versions_go_on()
    {
        Ask(() => Server.ToServer_SendTimeRequestData(ActivitySystem.StarLevel));
        Play(3, TimeSpan.FromHours(1));
        DataManagerPool.Instance.SaveData();
        var file = Path.Combine(Data, "ActivityServer.json");
        var text = File.ReadAllText(file);
        Assert.Contains($"\"player/{Player.DeviceId}\"", text);
        File.WriteAllText(file, text.Replace("player/", ""));
        Restart(TimeSpan.FromHours(1));
        Ask(() => Server.ToServer_SendRanklRequestData(ActivitySystem.StarLevel, false));
        Assert.Equal(3 * StarsOfALevel, Events.Rankdata.data.score);
    }

    [Fact]
    public void Only_stars_count_that_were_won_since_the_player_knew_of_the_race()
    {
        // The server lets him in, but its answer gets lost.
        Ask(UserNetProtocolType.SEND_APPLY, new SendStartStarLvRequestData { uid = Player.DeviceId, systemId = 1 });
        Ask(() => Server.ToServer_SendRanklRequestData(ActivitySystem.StarLevel, false));
        Ask(Server.SendStarsToRaces);
        Assert.Equal((true, StarOpenType.notjoin), (Server.isOpenStarLevel(), Events.StarOpenState));
        Ask(() => Server.ToServer_SendTimeRequestData(ActivitySystem.StarLevel));
        Play(1, TimeSpan.FromMinutes(5));
        Ask(() => Server.ToServer_SendRanklRequestData(ActivitySystem.StarLevel, false));
        Assert.Equal((StarOpenType.normal, StarsOfALevel), (Events.StarOpenState, Events.Rankdata.data.score));
    }

    [Fact]
    public void A_race_joined_by_a_clock_that_was_ahead_runs_now()
    {
        Restart(TimeSpan.FromDays(28));
        foreach (var race in (ActivitySystem[])[ActivitySystem.StarLevel, ActivitySystem.Lightning])
            Ask(() => Server.ToServer_SendTimeRequestData(race));
        DataManagerPool.Instance.SaveData();
        Restart(TimeSpan.FromDays(-28));
        Assert.Equal(("", ""), (Race.Stars.TimeLeft, Race.Lightning.TimeLeft));
        Ask(Server.OptimizeActivity);
        Assert.Equal(("3d13h", "59:59"), (Race.Stars.TimeLeft, Race.Lightning.TimeLeft));
        Assert.Equal("60:00", TimeData.LightTimeContrast(Events.LightEndTime + 500, 2));
        Play(1, TimeSpan.FromMinutes(5));
        Ask(Server.OptimizeActivity);
        Assert.Equal((StarsOfALevel, StarsOfALevel), (Events.Rankdata.data.score, Server.LightningRankData!.data.score));
        Assert.InRange(Events.StarAEndTime - Server.serverTime, 0, 4 * 86_400_000L);
    }

    /// <summary>How many of his attempts the player loses, after how many levels he rests, and what part of the races he wins.</summary>
    [Theory]
    [InlineData(.04, 10, 1, .6, .9)]
    [InlineData(.1, 5, 26, .6, .9)]
    [InlineData(.35, 5, 12, .4, .65)]
    public void Who_plays_well_wins_most_car_races_and_somebody_is_close_behind(
        double lost, int inARow, int hours, double least, double most)
    {
        const int Races = 50;
        var (chance, won, led) = (new Random(1), 0, 0);
        var seconds = new List<int>();
        for (var race = 0; race < Races; race++)
        {
            Time.UtcNow += TimeSpan.FromHours(5);
            Ask(UserNetProtocolType.BarrierStart, new SendBarrierStartRequestData { uid = "me", systemId = 3 });
            var (level, losses, before, wasBehind) = (0, 0, new int[5], false);
            for (var isOver = false; !isOver;)
            {
                var hasLost = chance.NextDouble() < lost;
                if (hasLost) losses++;
                else level++;
                Ask(UserNetProtocolType.BarrierScore,
                    new SendBarrierScoreRequestData { uid = "me", systemId = 3, score = level, lost = losses });
                Time.UtcNow += !hasLost && level % inARow == 0 ? TimeSpan.FromHours(hours) : TimeSpan.FromMinutes(3);
                var room = JsonText.ReadObject<BarrierInfoResponse>(
                    Ask(UserNetProtocolType.BarrierInfo, new SendBarrierInfoRequestData { uid = "me", systemId = 3 }))!.data!;
                var scores = room.list.ConvertAll(racer => racer.score);
                Assert.All(scores.Zip(before), racer => Assert.True(racer.First >= racer.Second));
                (before, isOver) = ([.. scores], room.isFinish);
                wasBehind |= scores.Skip(1).Max() > level;
            }
            if (level < ActMode.RaceLevels) continue;
            won++;
            if (wasBehind) led++;
            seconds.Add(before.Skip(1).Max());
        }
        Assert.InRange((double)won / Races, least, most);
        // Of his ten levels.
        Assert.InRange(seconds.Average(), 8, 9.5);
        Assert.InRange(led, Races / 10, Races / 2);
    }

    /// <summary>Plays as many levels in each race, more or less, and rests for the rest of it.</summary>
    [Theory]
    [InlineData(ActivitySystem.Lightning, 10, 5, 1)]
    [InlineData(ActivitySystem.Lightning, 5, 5, 1)]
    [InlineData(ActivitySystem.StarLevel, 40, 120, 1)]
    // Hard levels and the pointer bring many times the usual stars.
    [InlineData(ActivitySystem.Lightning, 20, 2, 5)]
    [InlineData(ActivitySystem.Lightning, 20, 2, 1, 8)]
    public void Who_plays_on_wins_most_races_for_stars_and_somebody_is_close_behind(ActivitySystem race, int levels, int minutes, int times,
        int timesInHard = 0)
    {
        const int Races = 20;
        var (chance, system, seconds) = (new Random(1), (int)race, new List<double>());
        for (var number = 0; number < Races; number++)
        {
            Time.UtcNow = new DateTime(2030, 7, 1, 10, 0, 0, DateTimeKind.Utc) + TimeSpan.FromDays(7 * number);
            Ask(UserNetProtocolType.SEND_APPLY, new SendStartStarLvRequestData { uid = "me", systemId = system });
            var (stars, before) = (0, new Dictionary<string, int>());
            for (var level = levels * chance.Next(80, 120) / 100; level > 0; level--)
            {
                Time.UtcNow += TimeSpan.FromMinutes(minutes * (.5 + chance.NextDouble()));
                var isHard = timesInHard > 0 && level % 5 == 0;
                var won = chance.Next(45, 105) * (isHard ? timesInHard : times);
                stars += won;
                Ask(UserNetProtocolType.SEND_SART, new SendStarCountData { uid = "me", systemId = system, score = stars });
                Time.UtcNow += TimeSpan.FromSeconds(30);
                var now = Look();
                Assert.All(now.list, entry => Assert.True(entry.score >= before.GetValueOrDefault(entry.name)));
                // Nobody has the same luck at the same moment.
                if (isHard && before.Count > 0)
                    Assert.InRange(now.list.Max(entry => entry.no == now.no ? 0 : entry.score - before[entry.name]), 0, 5 * 105);
                before = now.list.ToDictionary(entry => entry.name, entry => entry.score);
            }
            Time.UtcNow += TimeSpan.FromDays(4);
            var end = Look();
            if (end.no == 1) seconds.Add((double)end.list[1].score / end.score);
        }
        Assert.InRange(seconds.Count, Races * .6, times == 1 && timesInHard == 0 ? Races * .95 : Races);
        Assert.InRange(seconds.Average(), .8, .95);

        GetRankinglRequestData.Data Look() => JsonText.ReadObject<GetRankinglRequestData>(
            Ask(UserNetProtocolType.GET_RANK, new SendRankinglRequestData { uid = "me", systemId = system }))!.data;
    }

    [Theory]
    // A first race is won in one go, or with a long break; who leaves it at joining loses it.
    [InlineData(10, 1, true)]
    [InlineData(6, 60, false)]
    [InlineData(0, 168, true)]
    public void A_car_race_waits_for_a_player_but_not_for_ever(int levels, int hours, bool isOver)
    {
        JoinCarRace();
        Assert.Equal((5, 5), (Events.BarrierPlayerList.Count, Events.BarrierPlayerList.Select(racer => racer.name).Distinct().Count()));
        for (var i = 0; i < levels; i++)
        {
            Time.Advance(180);
            Driver.currentLevel++;
            Ask(() => Server.barrierScoreRequest(ActivitySystem.Barrier));
        }
        DataManagerPool.Instance.SaveData();
        Restart(TimeSpan.FromHours(hours));
        Ask(() => Server.barrierInfoRequest(ActivitySystem.Barrier));
        Assert.Equal((isOver, levels), (Events.CheckBarrierEnd(), Driver.currentLevel));
        Assert.InRange(Driver.rank, levels == 0 ? 4 : 0, levels switch { 0 => 4, 10 => 0, _ => 2 });
        Assert.Equal(isOver ? 1 : 0, Events.BarrierPlayerList.Count(racer => racer.currentLevel >= 10));
    }

    [Theory]
    [InlineData("""{"isBarrierRacing":true,"barrierPlayerList":[{"isPlayer":true,"currentLevel":2},{"robotGrade":2}]}""", 2)]
    // As older versions could leave it.
    [InlineData("""{"isBarrierRacing":true}""", 0)]
    public void A_race_that_nobody_heard_of_is_not_lost_by_the_one_before(string record, int levels)
    {
        JoinCarRace();
        Restart(TimeSpan.FromHours(20));
        // The server could not be reached when the player joined again.
        Events.UpdateDataCallBack(record);
        Ask(() => Server.barrierInfoRequest(ActivitySystem.Barrier));
        Assert.Equal((5, false, levels), (Events.BarrierPlayerList.Count, Events.CheckBarrierEnd(), Driver.currentLevel));
    }

    [Fact]
    public void Who_was_through_first_stays_so_although_the_server_heard_of_it_late()
    {
        JoinCarRace();
        Driver.currentLevel = 10;
        Ask(Server.OptimizeActivity);
        Time.UtcNow += TimeSpan.FromHours(20);
        Ask(Server.OptimizeActivity);
        Assert.Single(Events.BarrierPlayerList, racer => racer.currentLevel >= 10);
    }

    [Fact]
    public void Levels_of_a_season_that_is_over_count_in_no_other_even_if_nobody_looks_at_the_ranking()
    {
        Player.LevelSeasontotal = 6;
        Ask(RankControl.I.SendRankDataUpdateInfo);
        Time.UtcNow += TimeSpan.FromDays(16);
        Ask(Server.ToServer_SendTime);
        Ask(RankControl.I.SendRankDataUpdateInfo);
        Assert.Equal(0, Player.LevelSeasontotal);
    }

    [Fact]
    public void In_the_seasons_ranking_one_climbs_by_playing()
    {
        // The clock was ahead when he first looked.
        Time.UtcNow += TimeSpan.FromDays(90);
        Ask(UserNetProtocolType.Query, new SendQueryInfo { uid = "me" });
        Time.UtcNow -= TimeSpan.FromDays(90);
        var places = new List<int>();
        foreach (var levels in (int[])[0, 8, 30, 500])
        {
            Ask(UserNetProtocolType.UpdateInfo, new SendPlayerUpdateInfo { uid = "me", userName = "Me", levelSeasonTotal = levels });
            var ranking = AskSeason();
            places.Add(ranking.PlayerNo);
            Assert.Equal((200, levels), (ranking.list.Count, ranking.playerScore));
            Assert.InRange(ranking.endTime - Server.serverTime, 0, 14 * 86_400_000L);
            Assert.Equal(ranking.list.OrderByDescending(entry => entry.score), ranking.list);
        }
        Assert.Equal((200, 1), (places[0], places[^1]));
        Assert.Equal(places.OrderDescending(), places);
    }

    [Fact]
    public void Nobody_else_is_called_as_the_player_is_or_was_and_all_others_stay()
    {
        var before = Call("Me");
        var (first, second) = (before[9].name, before[4].name);
        Call(first);
        var after = Call(second);
        Assert.Equal([second], after.Select(entry => entry.name).Where(name => name == first || name == second));
        Assert.Equal(before.Select(entry => entry.score), after.Select(entry => entry.score));
        Assert.Equal(3, before.Zip(after).Count(pair => pair.First.name != pair.Second.name));

        List<GetRankQueryResponseData.Entry> Call(string name)
        {
            Ask(UserNetProtocolType.UpdateInfo, new SendPlayerUpdateInfo { uid = "me", userName = name, levelSeasonTotal = 3 });
            return AskSeason().list;
        }
    }

    [Fact]
    public void Whose_name_the_player_takes_in_a_race_has_another_one_from_then_on()
    {
        Ask(() => Server.ToServer_SendTimeRequestData(ActivitySystem.Lightning));
        Ask(() => Server.ToServer_SendRanklRequestData(ActivitySystem.Lightning, false));
        var before = Names();
        Ask(UserNetProtocolType.UpdateInfo, new SendPlayerUpdateInfo { uid = Player.DeviceId, userName = before[3] });
        Ask(() => Server.ToServer_SendRanklRequestData(ActivitySystem.Lightning, false));
        var after = Names();
        Assert.DoesNotContain(before[3], after);
        Assert.Equal((before.Count - 1, before.Count), (before.Intersect(after).Count(), after.Distinct().Count()));

        static List<string> Names() => Standing(ActivitySystem.Lightning).data.list.ConvertAll(entry => entry.name);
    }

    [Fact]
    public void A_season_that_began_under_a_wrong_clock_is_not_waited_for()
    {
        foreach (var years in (int[])[5, -5])
        {
            Time.UtcNow = Time.UtcNow.AddYears(years);
            var ranking = AskSeason();
            var ends = DateTime.UnixEpoch.AddMilliseconds(ranking.endTime);
            Assert.InRange((ends - Time.UtcNow).TotalDays, 0, 14);
        }
    }

    [Fact]
    public void The_time_to_join_runs_on_over_midnight()
    {
        Time.UtcNow = new DateTime(2030, 7, 1, 23, 59, 50, DateTimeKind.Utc);
        Assert.Equal("3d0h0m", TimeData.TheStarCountDown());
        Engine.Step();
        Time.Advance(20);
        Assert.Equal("2d23h59m", TimeData.TheStarCountDown());
        Time.Advance(2 * 86400);
        Assert.Equal("23h59m", TimeData.TheStarCountDown());
    }
}
