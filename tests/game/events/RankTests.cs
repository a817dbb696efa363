using Varnlake.Content;
using Varnlake.Desktop;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.GameEvents;

/// <summary>Who is before the player, and how he gets there.</summary>
public sealed class RankTests : GameWindowTest
{
    const long Day = 24 * 3600 * 1000;

    int wentOn;

    public RankTests()
    {
        Time.UtcNow = new DateTime(2030, 7, 3, 10, 0, 0, DateTimeKind.Utc);
        BeginGame(View<RankView>(), View<RankRewardView>(), View<RankSuccessView>(), View<CurrencyRewardView>(),
            View<SuccessView>(), View<StepWinView>(), View<ComboNumView>(),
            Atlas("success"), Atlas("clear"), Atlas("useitem"));
        Player.Level = 20;
        (GlobalData.JumpVideo, SDKToolManager.Instance.IsDebugVer) = (true, true);
    }

    static string Season(long end, int place, int code = 0, params int[] scores) => JsonText.Write(new GetRankQueryResponseData
    {
        code = code,
        data =
        {
            endTime = end,
            PlayerNo = place,
            playerScore = 12,
            list = [.. scores.Select((score, i) => new GetRankQueryResponseData.Entry { name = $"P{i}", score = score, no = i + 1 })],
        },
    });

    /// <summary>Of the row with that place, if it is in view.</summary>
    static string Row(RankUI window, int place)
    {
        var row = window.Get("dynamicList")!.Get<DynamicList>()!.GetItem(place - 1);
        string[] parts = ["no_txt", "PlayerName", "RankTypeTxt", "Score"];
        return row == null ? "" : string.Join(' ', parts.Select(part => row.baseItem!.Get<Label>(part)!.Text));
    }

    [Fact]
    public void Without_a_server_there_are_rivals_all_the_same_and_places_gained_are_seen()
    {
        var window = Open<RankUI>();
        var place = Ranking.LocalPerson.rank;
        Assert.Equal((place.ToString(), false, true), (Text(window, "Rank"), IsSeen(window, "GainedTag"), IsSeen(window, "notserver_txt")));
        Assert.StartsWith($"{place} {Ranking.LocalPerson.name}", Row(window, place));
        Module.Close<RankUI>();
        Engine.StepFor(1);

        Ranking.AddLocalRank();
        window = Module.Show<RankUI>()!;
        Engine.StepFor(.3);
        Assert.InRange(int.Parse(Text(window, "Rank")), Ranking.LocalPerson.rank + 1, place);
        Engine.StepFor(2);
        Assert.Equal(($"{Ranking.LocalPerson.rank}", $"+{Ranking.addCount}"), (Text(window, "Rank"), Text(window, "Gained")));
        Assert.StartsWith($"{Ranking.LocalPerson.rank} ", Row(window, Ranking.LocalPerson.rank));
        // The gap is closed again.
        Assert.Equal(Vector3.One, window.Get("dynamicList")!.Get<DynamicList>()!.GetItem(Ranking.LocalPerson.rank - 1)!.itemObject!.LocalScale);
    }

    /// <summary>There is nobody left to pass.</summary>
    [Theory]
    [InlineData(2, "Ui.WeekInfo"), InlineData(1, "Ui.WeekFirst")]
    public void The_first_of_the_week_is_promised_no_better_place(int place, string told)
    {
        Ranking.LocalPerson.rank = place;
        Assert.StartsWith(told, Text(Open<RankUI>(), "residue_txt"));
    }

    [Theory]
    [InlineData(200, "200")]
    [InlineData(250, "+200")]
    [InlineData(0, "+200")]
    public void The_season_takes_the_place_of_the_week_as_soon_as_it_is_known(int place, string shown)
    {
        var window = Open<RankUI>();
        RankControl.I.RankQuerySend("""{"code":5,"data":{"list":[{"name":"X"}]}}""");
        RankControl.I.RankQuerySend(Season(TimeData.severTime + 2 * Day, place));
        Assert.True(IsSeen(window, "notserver_txt"));
        RankControl.I.RankQuerySend(Season(TimeData.severTime + 2 * Day + 5000, place, 0, 90, 80, 70, 60));
        Engine.StepFor(.1);
        Assert.Equal((shown, "12", "Ui.ThisSeason"), (Text(window, "Rank"), Text(window, "Score_Txt"), Text(window, "rankType_txt")));
        Assert.Equal("4 P3 Ui.ThisSeason 60", Row(window, 4));
        Assert.Equal((false, true), (window.Get("NotServer")!.Active, IsSeen(window, "Toggle_Star")));
    }

    [Fact]
    public void The_server_that_comes_along_ranks_levels_and_stars()
    {
        Desktop.Answer("getGameBizDomainStatic", BuiltInServer.Open(Engine));
        ActControl.I.OnInit();
        (Player.LevelSeasontotal, Player.StarSeasonTotal) = (1000, 7);
        var window = Open<RankUI>();
        while (Text(window, "Rank") != "1") Engine.Step();
        Assert.Equal("1000", Text(window, "Score_Txt"));
        // Nobody is first without somebody at his heels.
        Assert.EndsWith("Ui.ThisSeason 961", Row(window, 2));
        Click(window.Get("Toggle_Star")!);
        while (Text(window, "Score_Txt") != "7") Engine.Step();
        Assert.Equal("Ui.ThisSeason", Text(window, "rankType_txt"));

        // The season ends before the player's eyes. Its last second still belongs to it.
        Time.UtcNow = Time.UtcNow.Date.AddDays(13).AddSeconds(-1.5);
        for (var i = 0; i < 20 || WebRequestManager.Instance.Count > 0; i++) Engine.StepFor(.2);
        Assert.EndsWith(" 0", Row(window, 200));
    }

    [Fact]
    public void The_week_shows_its_prizes_and_a_press_leads_back_to_the_player()
    {
        Desktop.Answer("getGameBizDomainStatic", BuiltInServer.Open(Engine));
        ActControl.I.OnInit();
        Ranking.LocalPerson.rank = 50;
        var window = Open<RankUI>();
        while (!IsSeen(window, "Winners")) Engine.Step();
        // His place in the season still counts up.
        Ranking.SeePlace((int)RankType.LevelRank, 90);
        RankControl.I.RankQuerySend(Season(TimeData.severTime + Day, 4, 0, 90, 80, 70, 60));
        Click(window.Get("Toggle_Week")!);
        // What was asked before is answered now.
        RankControl.I.RankQuerySend(Season(TimeData.severTime + Day, 4, 0, 90, 80, 70, 60));
        Engine.StepFor(1.5);
        Assert.Equal(("50", false, true), (Text(window, "Rank"), IsSeen(window, "Winners"), IsSeen(window, "Prizes")));
        var mine = Cards(window, "Prizes").Single(card => Part(card, "Reached").Active);
        Assert.Equal(["11-100", "x100", "x1"], mine.GetAllBelow<Label>().Where(label => label.Node.IsSeen()).Select(label => label.Text));

        window.Get("dynamicList")!.Get<DynamicList>()!.Rect.Anchored = Vector2.Zero;
        Engine.StepFor(.1);
        Assert.Equal("", Row(window, 50));
        Click(window.Get("BottomInfo")!);
        Engine.StepFor(1);
        Assert.StartsWith("50 ", Row(window, 50));
        Click(window.Get("Toggle_Level")!);
        while (!IsSeen(window, "Winners")) Engine.Step();
        Assert.Equal("Ui.ThisSeason", Text(window, "rankType_txt"));
    }

    /// <summary>What the game had asked for at its start is shown first.</summary>
    [Fact]
    public void At_the_first_visit_places_are_gained_from_where_the_player_stands()
    {
        Desktop.Answer("getGameBizDomainStatic", "http://127.0.0.1:9");
        RankControl.I.RankQuerySend(Season(TimeData.severTime + Day, 4, 0, 90, 80, 70, 60));
        var window = Module.Show<RankUI>()!;
        Engine.StepFor(.3);
        RankControl.I.RankQuerySend(Season(TimeData.severTime + Day, 2, 0, 90, 80, 70, 60));
        Engine.StepFor(.1);
        Assert.Equal("4", Text(window, "Rank"));
        Engine.StepFor(2);
        Assert.Equal(("2", "+2", true), (Text(window, "Rank"), Text(window, "Gained"), IsSeen(window, "GainedTag")));
    }

    /// <summary>The server has been asked before it had heard of any win, or before the last ones.</summary>
    [Theory]
    [InlineData(0, 0, 61, "4")]
    [InlineData(4, 60, 85, "4")]
    public void What_the_player_has_won_since_the_last_answer_is_known_at_once(int seen, int told, int won, string shown)
    {
        Desktop.Answer("getGameBizDomainStatic", "http://127.0.0.1:9");
        if (seen > 0) Ranking.SeePlace((int)RankType.LevelRank, seen);
        RankControl.I.RankQuerySend(Season(TimeData.severTime + Day, seen == 0 ? 900 : seen, 0, 90, 80, 62, 60)
            .Replace("\"playerScore\":12", $"\"playerScore\":{told}"));
        Player.LevelSeasontotal = won;
        var window = Module.Show<RankUI>()!;
        Engine.StepFor(.1);
        Assert.Equal((shown, $"{won}"), (Text(window, "Rank"), Text(window, "Score_Txt")));
        Assert.Equal($"{shown} {Ranking.LocalPerson.name} Ui.ThisSeason {won}", Row(window, int.Parse(shown)));
    }

    /// <summary>What was known before is shown first, and half a second later the same once more.</summary>
    [Fact]
    public void Places_gained_are_seen_to_the_end_though_the_server_answers_meanwhile()
    {
        Desktop.Answer("getGameBizDomainStatic", "http://127.0.0.1:9");
        Ranking.SeePlace((int)RankType.LevelRank, 4);
        RankControl.I.RankQuerySend(Season(TimeData.severTime + Day, 2, 0, 90, 80, 70, 60));
        var window = Module.Show<RankUI>()!;
        Engine.StepFor(.6);
        RankControl.I.RankQuerySend(Season(TimeData.severTime + Day, 2, 0, 90, 80, 70, 61));
        Assert.True(IsClimbing());
        Engine.StepFor(2);
        Assert.Equal(("2", "+2", true, false), (Text(window, "Rank"), Text(window, "Gained"), IsSeen(window, "GainedTag"), IsClimbing()));
        Assert.Equal("4 P3 Ui.ThisSeason 61", Row(window, 4));

        // Nobody climbs before anything is known.
        Module.Close<RankUI>();
        Engine.StepFor(1);
        RunningGame.Slot<RankControl>() = null;
        window = Module.Show<RankUI>()!;
        Engine.StepFor(.1);
        Assert.False(IsClimbing());

        bool IsClimbing() => window.Get("Climber")!.Parent!.Find("Climber(Clone)")!.Active;
    }

    [Fact]
    public void An_answer_about_the_other_ranking_comes_too_late()
    {
        var window = Open<RankUI>();
        RankControl.I.RankQuerySend(Season(TimeData.severTime + Day, 4, 0, 90, 80, 70, 60));
        RankControl.I.RankQuerySend(Season(TimeData.severTime + Day, 2, 0, 900, 800).Replace("\"id\":0", "\"id\":2"));
        Engine.StepFor(.1);
        // The player's own row shows what he is called now, whatever the server has heard.
        Assert.Equal(("4", $"4 {Ranking.LocalPerson.name} Ui.ThisSeason 60"), (Text(window, "Rank"), Row(window, 4)));
    }

    [Fact]
    public void A_season_that_is_over_takes_its_totals_along_once()
    {
        ActControl.I.OnServerTime(new DateTimeOffset(Time.UtcNow).ToUnixTimeMilliseconds());
        (Player.LevelSeasontotal, Player.StarSeasonTotal) = (30, 900);
        RankControl.I.RankQuerySend(Season(TimeData.severTime + Day, 5));
        RankControl.I.RankQuerySend("""{"code":5}""");
        Assert.False(RankControl.I.IsRankSeasonEnd());
        Time.UtcNow += TimeSpan.FromDays(1);
        Assert.True(RankControl.I.IsRankSeasonEnd());
        Assert.Equal((0, 0), (Player.LevelSeasontotal, Player.StarSeasonTotal));
        // Until the next season is known, what is won counts.
        Player.AddStar(40);
        Assert.True(RankControl.I.IsRankSeasonEnd());
        RankControl.I.RankQuerySend(Season(TimeData.severTime + Day, 5));
        Assert.Equal((40, false), (Player.StarSeasonTotal, RankControl.I.IsRankSeasonEnd()));
    }

    [Fact]
    public void The_prize_of_the_week_is_shown_and_the_next_week_begins()
    {
        Ranking.GetTime();
        Ranking.LocalPerson.rank = 8;
        Time.UtcNow += TimeSpan.FromDays(8);
        // A full star box, say, is all that may come up by itself on this visit.
        Game.LimitCount = 0;
        Ranking.CheckRankReward();
        Engine.StepFor(1);
        var (window, coins) = (Module.GetUI<RankRewardUI>()!, Player.Coin);
        Assert.Equal(200, coins);
        ClickThrice(window.Get("BtnGet")!);
        Engine.StepFor(2);
        Assert.Equal((null, coins), (Module.GetUI<RankRewardUI>(), Player.Coin));
        Assert.InRange(Ranking.LocalPerson.rank, 961, 980);
    }

    [Fact]
    public void What_comes_from_another_computer_behind_its_window_has_its_prize_to_get()
    {
        Ranking.GetTime();
        Ranking.LocalPerson.rank = 8;
        Ranking.OnSave();
        var there = FileCrypto.ReadLocalDataFile(Ranking.DataKey, true);
        Time.UtcNow += TimeSpan.FromDays(8);
        Ranking.CheckRankReward();
        Engine.StepFor(1);
        DataManagerPool.Instance.OnServerData(Ranking.DataKey, there);
        Player.CoinChange(true, -Player.Coin);
        for (var i = 0; i < 2; i++)
        {
            Module.Close<RankRewardUI>();
            Engine.StepFor(1);
            Ranking.CheckRankReward();
            Engine.StepFor(1);
        }
        Assert.Equal(200, Player.Coin);
    }

    [Fact]
    public void A_prize_of_the_week_that_nobody_has_taken_is_in_the_purse_and_seen_there()
    {
        Ranking.GetTime();
        Ranking.LocalPerson.rank = 8;
        Time.UtcNow += TimeSpan.FromDays(8);
        var purse = new RectNode("purse").Add<Label>();
        MsgDispatcher.AddEventListener(GameEvent.OnCoinChange, _ => Game.ShowCoins(purse));
        Ranking.CheckRankReward();
        // Its window may have to wait, and whoever asks then is told the same.
        Assert.Equal("200", purse.Text);
        Game.ShowCoins(purse);
        Assert.Equal("200", purse.Text);
        Engine.StepFor(1);
        Assert.Equal("0", purse.Text);
        Module.Close<RankRewardUI>();
        Engine.StepFor(1);
        Assert.Equal("200", purse.Text);
    }

    /// <summary>Nobody could reach its prizes otherwise.</summary>
    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    public void From_its_own_level_on_every_win_leads_through_the_ranking(int levels, bool isShown)
    {
        Player.Level = Settings.OpenRankLevel + levels;
        Game.OnInit();
        Game.EnterGame();
        Game.OnGameSuccess();
        for (var i = 0; i < 60 && Module.GetUI<RankSuccessUI>() == null; i++) Engine.StepFor(.1);
        Assert.Equal(isShown, Module.GetUI<RankSuccessUI>() != null);
    }

    /// <summary>Those who are still ahead stand where they were until they are passed.</summary>
    [Fact]
    public void Whoever_was_right_above_the_player_is_passed_first()
    {
        var (from, above) = (Ranking.LocalPerson.rank, Ranking.PersonList[Ranking.LocalPerson.rank - 2]);
        var window = Open<RankSuccessUI>();
        Engine.StepFor(.2);
        Assert.Equal($"{from - 1}", Rows().Single(row => Said(row, "Name") == above.name) is { } row ? Said(row, "Rank") : "");
        // In every frame the places and the stars of all that can be read fit together.
        for (var frame = 0; frame < 300; frame++)
        {
            Engine.Step();
            var all = Rows().Select(row => (Rank: int.Parse(Said(row, "Rank")), Stars: int.Parse(Said(row, "Points")))).Order().ToList();
            Assert.InRange(all.Count, 3, 9);
            Assert.Equal(all.Count, all.DistinctBy(person => person.Rank).Count());
            Assert.Equal(all.Select(person => person.Stars).OrderDescending(), all.Select(person => person.Stars));
        }
        Assert.Equal(from, above.rank);

        IEnumerable<Node> Rows() => window.Root.GetAllBelow<Label>().Where(label => label.Node is { Name: "Points", IsActive: true })
            .Select(label => label.Node.Parent!).Where(row => row.WorldScale.X > 0 && Said(row, "Name") != "");

        static string Said(Node row, string part) => row.Find(part)!.Get<Label>()!.Text;
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Only_levels_of_the_road_lead_to_its_gift(bool isHard)
    {
        (Player.Level, Player.IsHard) = (23, isHard);
        var window = Open<RankSuccessUI>();
        Assert.Equal(!isHard, window.Get("WinBox")!.Active);
        if (isHard) return;
        Engine.StepFor(3);
        Assert.Equal("3/5", Text(window, "WinBoxTxt"));
    }

    [Theory]
    [InlineData(false, 970)]
    [InlineData(true, 970)]
    [InlineData(true, 1)]
    public void A_win_brings_places_and_a_bonus_some_more(bool isBonus, int from)
    {
        (Ranking.LocalPerson.rank, Player.WinsUntilBonus) = (from, isBonus ? 0 : 1);
        Game.AddStarCount(60);
        var window = Module.Show<RankSuccessUI>()!;
        window.CloseAction += () => wentOn++;
        Engine.StepFor(6);
        var (first, stars) = (Ranking.LocalPerson.rank, Player.Star);
        Assert.InRange(from - first, from == 1 ? 0 : 20, 40);
        var week = Ranking.StarsOf(Ranking.LocalPerson);
        Click(window.Get(isBonus ? "BtnAD" : "BtnGet")!);
        // The week has those for the win already, and gets the others at the same moment: the program may end now.
        var extra = Ranking.StarsOf(Ranking.LocalPerson) - week;
        Assert.Equal((isBonus, 80 + extra), (extra > 0, Player.Star - stars));
        Engine.StepFor(8);
        Assert.Equal((1, null), (wentOn, Module.GetUI<RankSuccessUI>()));
        Assert.True(Player.Star > stars);
        Assert.InRange(first - Ranking.LocalPerson.rank, isBonus && from > 1 ? 5 : 0, isBonus ? 40 : 0);
    }

    /// <summary>Those that still fly there come too late.</summary>
    [Theory]
    [InlineData(.2), InlineData(.6), InlineData(6)]
    public void The_star_of_a_climb_goes_with_it(double pressed)
    {
        var window = Open<RankSuccessUI>();
        Engine.StepFor(pressed);
        Engine.Input.Press(540, 1000);
        Engine.StepFor(.1);
        Engine.Input.Release();
        Engine.StepFor(4);
        Assert.DoesNotContain(window.Root.GetAllBelow<Image>(), picture => picture.Node is { Name: "Star", IsActive: true } star
            && star.Parent!.Find("Gained") != null);
    }

    /// <summary>Whoever presses where he always presses goes on.</summary>
    [Theory]
    [InlineData(1), InlineData(90)]
    public void The_way_on_has_one_place_whatever_window_a_win_opens(int level)
    {
        Player.Level = level;
        var places = new[] { false, true }.SelectMany(isBonus =>
            (Vector2[])[Next<SuccessUI>(isBonus), Next<RankSuccessUI>(isBonus), Next<StepWinUI>(isBonus)]).ToList();
        Assert.Single(places.Distinct());

        Vector2 Next<T>(bool isBonus) where T : WinUI, new()
        {
            Player.WinsUntilBonus = isBonus ? 0 : 1;
            var window = Open<T>();
            Engine.StepFor(6);
            Assert.Equal((isBonus, !isBonus), (IsSeen(window, "BtnAD"), IsSeen(window, "BtnGet")));
            var place = ((RectNode)window.Get(isBonus ? "BtnAD" : "BtnGet")!).Spot(window.Root);
            Assert.Equal(level > 1, IsSeen(window, "BtnHome"));
            Module.Close<T>();
            Engine.StepFor(1);
            return new Vector2(MathF.Round(place.X), MathF.Round(place.Y));
        }
    }

    [Fact]
    public void Nothing_said_about_the_stars_outlives_the_window()
    {
        Player.WinsUntilBonus = 1;
        var texts = Open<ComboNumUI>();
        var window = Open<RankSuccessUI>();
        Engine.StepFor(6);
        Click(window.Get("BtnGet")!);
        Engine.StepFor(.1);
        Assert.Equal(1, Said());
        Click(window.Get("BtnGet")!);
        Engine.StepFor(.35);
        Assert.Equal((null, 0), (Module.GetUI<RankSuccessUI>(), Said()));

        int Said() => texts.Root.GetAllBelow<Label>().Count(label => label.Node.IsActive);
    }
}
