using Varnlake.Content;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.GameEvents;

/// <summary>What the main menu shows of events, and what eggs bring.</summary>
public sealed class EventTests : GameWindowTest
{
    public EventTests()
    {
        BeginGame(View<MainView>(), View<BotTagView>(), View<EmptyQueueView>(), View<EmptyQueue2View>(), View<LatePrizesView>(),
            View<CurrencyRewardView>(), View<ItemTipView>(), View<AheadView>(), View<Ahead2View>(),
            View<CollectView>(), View<CollectRewardView>(), View<RankView>(), View<RankRewardView>(),
            View<SparkleView>(), View<SparkleStartView>(), View<SparkleRewardView>(),
            View<ThunderView>(), View<ThunderStartView>(), View<ThunderRewardView>(),
            Atlas("ahead"), Atlas("home"), Atlas("useitem"), Atlas("success"), Atlas("starconvert"), Atlas("staract"), Atlas("clear"));
        Started<EffectModule>();
        // A Monday.
        Time.UtcNow = new DateTime(2030, 7, 1, 10, 0, 0, DateTimeKind.Utc);
        (Settings.StarLevelOpen, Settings.LightningOpen, Settings.BarrierLevel, Settings.StarXLevel, Settings.TreasureLevel) = (38, 46, 43, 41, 48);
        (Player.Level, Player.FirstLogin, Player.HasEnterStep) = (60, false, true);
    }

    static string[] SeenButtons(MainUI menu) =>
        [.. new[] { "BtnLightning", "BtnStarChallenge", "BtnBarrier", "BtnStarX", "BtnContinuousExchange" }.Where(name => menu.Get(name)!.Active)];

    [Theory]
    [InlineData(7, 1)]
    [InlineData(38, 1, "BtnStarChallenge")]
    [InlineData(60, 1, "BtnStarChallenge", "BtnBarrier", "BtnStarX", "BtnContinuousExchange")]
    [InlineData(60, 5, "BtnLightning", "BtnBarrier", "BtnStarX", "BtnContinuousExchange")]
    public void Events_show_on_their_days_from_their_levels_on(int level, int weekday, params string[] buttons)
    {
        Player.Level = level;
        Time.UtcNow = Time.UtcNow.AddDays(weekday - 1);
        Assert.Equal(buttons, SeenButtons(Open<MainUI>()));
    }

    [Fact]
    public void An_exchange_that_has_nothing_left_needs_no_button()
    {
        Events.TryShowStarXBtn();
        Events.StarXID = Player.StarXChestList.Count - 1;
        var menu = Open<MainUI>();
        Assert.Contains("BtnStarX", SeenButtons(menu));
        Events.StarXID++;
        Events.TryShowStarXBtn();
        Assert.DoesNotContain("BtnStarX", SeenButtons(menu));
    }

    /// <summary>By way of the common button, if it lies behind that.</summary>
    void Press(MainUI menu, string name)
    {
        if (!menu.Get(name)!.IsActive)
        {
            Click(menu.Get("BtnEvents")!);
            Engine.StepFor(.5);
        }
        Click(menu.Get(name)!);
        Engine.StepFor(.5);
    }

    /// <summary>All others unfold from one button. A single one would stand there itself.</summary>
    [Fact]
    public void Only_events_with_something_to_do_stand_in_the_menu_by_themselves()
    {
        Player.Level = 46;
        var menu = Open<MainUI>();
        Assert.Equal((true, true), (IsSeen(menu, "BtnEvents"), IsSeen(menu, "EventsRed")));
        Assert.Equal([], Outside());
        Click(menu.Get("BtnEvents")!);
        Engine.StepFor(.5);
        Assert.Equal(["BtnStarChallenge", "BtnBarrier", "BtnStarX"], Outside());
        // Beside it there is only the shop, which stays shut.
        Engine.Input.Click(540, 900);
        while (Engine.Input.IsPlaying) Engine.Step();
        Engine.StepFor(.5);
        Assert.Equal((false, null), (IsSeen(menu, "EventSheet"), Module.GetUI("StoreUI")));

        // Whatever has been opened is new no more.
        foreach (var (name, window) in ((string, string)[])[("BtnStarChallenge", nameof(SparkleUI)), ("BtnBarrier", nameof(ObstacleUI)),
            ("BtnStarX", nameof(StarConvertUI))])
        {
            Assert.True(IsSeen(menu, "EventsRed"));
            Press(menu, name);
            Assert.False(IsSeen(menu, "EventSheet"));
            UIQueueManager.Instance.CloseAll();
            Module.CloseForName(window);
            Engine.StepFor(1.5);
        }
        Assert.False(IsSeen(menu, "EventsRed"));

        (Events.StarOpenState, Events.StarEndTime) = (StarOpenType.normal, ActControl.I.serverTime + 3_600_000);
        Engine.StepFor(1.5);
        Assert.Equal((true, "BtnStarChallenge"), (IsSeen(menu, "BtnEvents"), string.Join(' ', Outside())));
        Events.StarXID = Player.StarXChestList.Count;
        Engine.StepFor(1.5);
        Assert.Equal((false, "BtnStarChallenge BtnBarrier"), (IsSeen(menu, "BtnEvents"), string.Join(' ', Outside())));

        string[] Outside() => [.. SeenButtons(menu).Where(name => IsSeen(menu, name))];
    }

    [Fact]
    public void Two_quick_presses_unfold_the_events_and_the_back_key_folds_them()
    {
        Player.Level = 46;
        var menu = Open<MainUI>();
        Engine.StepFor(2);
        for (var press = 0; press < 2; press++) Click(menu.Get("BtnEvents")!);
        Engine.StepFor(.6);
        Assert.True(IsSeen(menu, "EventSheet"));
        Assert.True(Module.GoBack());
        Engine.StepFor(.6);
        Assert.False(IsSeen(menu, "EventSheet"));
    }

    [Theory]
    [InlineData(StarOpenType.notjoin, nameof(SparkleUI), false)]
    [InlineData(StarOpenType.normal, nameof(SparkleStartUI), false)]
    [InlineData(StarOpenType.last, nameof(SparkleRewardUI), true)]
    public void The_star_race_opens_where_the_player_stands(StarOpenType state, string window, bool waits)
    {
        if (state != StarOpenType.notjoin) Events.StarEndTime = ActControl.I.serverTime + 3_600_000;
        Events.StarOpenState = state;
        var menu = Open<MainUI>();
        Assert.Equal(waits, IsSeen(menu, "StarRaceRed"));
        Press(menu, "BtnStarChallenge");
        Assert.NotNull(Module.GetUI(window));
    }

    /// <summary>With the lid of his laptop closed the player sleeps over it.</summary>
    [Theory, InlineData(3, nameof(SparkleUI)), InlineData(6, nameof(ThunderUI))]
    public void The_way_into_a_race_closes_with_it(int day, string window)
    {
        Time.UtcNow += TimeSpan.FromDays(day) + TimeSpan.FromHours(12);
        Open<MainUI>();
        Engine.StepFor(3);
        Module.Open(typeof(MainUI).Namespace!, window);
        Engine.StepFor(2);
        Assert.NotNull(Module.GetUI(window));
        Time.UtcNow += TimeSpan.FromHours(10);
        Engine.StepFor(2);
        Assert.Null(Module.GetUI(window));
    }

    [Fact]
    public void The_week_of_the_ranking_also_ends_in_a_menu_that_was_left_open()
    {
        Ranking.CheckTime();
        Ranking.GetTime();
        Ranking.LocalPerson.rank = 100;
        Open<MainUI>();
        Engine.StepFor(5);
        var coins = Player.Coin;
        Time.UtcNow += TimeSpan.FromDays(7.3);
        Engine.StepFor(5);
        Assert.NotNull(Module.GetUI<RankRewardUI>());
        Assert.True(Player.Coin > coins);
    }

    /// <summary>Races from before are settled with the first visit.</summary>
    [Fact]
    public void Who_was_away_for_long_hears_of_his_new_races_too()
    {
        // A Friday.
        Time.UtcNow += TimeSpan.FromDays(4);
        Events.LastTime = ActControl.I.serverTime - 35 * 86_400_000L;
        ActControl.I.OnServerTime(ActControl.I.serverTime);
        Open<MainUI>();
        Engine.StepFor(6);
        ActControl.I.sendLRankDataResponse($$$"""{"code":0,"data":{"competitionEndTime":{{{ActControl.I.serverTime + 3_600_000}}}}}""");
        Time.UtcNow += TimeSpan.FromHours(2);
        Module.CloseAllNow();
        UIQueueManager.Instance.CloseAll();
        Open<MainUI>();
        Engine.StepFor(8);
        Assert.NotNull(Module.GetUI<ThunderRewardUI>());
    }

    [Theory]
    [InlineData(LightningType.not, nameof(ThunderUI))]
    [InlineData(LightningType.normal, nameof(ThunderStartUI))]
    [InlineData(LightningType.endnotopenbox, nameof(ThunderRewardUI))]
    [InlineData(LightningType.endopenbox, nameof(ThunderRewardUI))]
    public void So_does_the_lightning_race(LightningType state, string window)
    {
        Time.UtcNow = Time.UtcNow.AddDays(4);
        (Events.LightEndTime, Events.LightAEndTime) = (ActControl.I.serverTime + 600_000, ActControl.I.serverTime + 86_400_000);
        Events.IsOpenLightning = state;
        var menu = Open<MainUI>();
        Assert.Equal(state == LightningType.endnotopenbox, IsSeen(menu, "LightingRed"));
        Press(menu, "BtnLightning");
        Assert.NotNull(Module.GetUI(window));
        Module.CloseForName(window);
        Engine.StepFor(.5);
        Assert.Contains("BtnLightning", SeenButtons(menu));
    }

    [Fact]
    public void The_short_race_is_joined_once_and_again_when_nobody_has_answered()
    {
        Time.UtcNow = Time.UtcNow.AddDays(4);
        var window = Open<AheadUI>();
        Engine.StepFor(1);
        var join = window.Get<Button>("BtnJoin")!;
        Click(join.Node);
        Engine.StepFor(1);
        Assert.Equal((false, true), (join.Interactable, IsSeen(window, "PnlStart")));
        Engine.StepFor(5);
        Assert.True(join.Interactable);

        Click(join.Node);
        var end = ActControl.I.serverTime + 600_000;
        ActControl.I.sendLRankDataResponse($$$"""{"code":0,"data":{"competitionEndTime":{{{end}}}}}""");
        ActControl.I.ToClient_SendLRanklRequestData($$$"""{"code":0,"data":{"no":1,"list":[{"no":1}],"competitionEndTime":{{{end}}}}}""");
        Engine.StepFor(.1);
        Assert.Equal((LightningType.normal, true, window), (Events.IsOpenLightning, IsSeen(window, "PnlRank"), Module.GetUI<AheadUI>()));
    }

    /// <param name="place">0 for somebody who never got an answer.</param>
    [Theory]
    [InlineData(2, 2, StarOpenType.last, 0)]
    [InlineData(35, 2, StarOpenType.notjoin, 100)]
    [InlineData(35, 0, StarOpenType.notjoin, 0)]
    public void A_prize_waits_for_a_few_days_and_is_brought_to_those_who_come_later(int days, int place, StarOpenType state, int coins)
    {
        var now = ActControl.I.serverTime;
        (Events.LastTime, Events.StarEndTime, Player.Star, Player.Coin) = (now - days * 86_400_000L, now - 3_600_000, 20, 0);
        if (place > 0) Events.Rankdata = new() { data = new() { no = place, list = [new() { no = place, score = 20 }] } };
        Events.StarOpenState = StarOpenType.normal;
        ActControl.I.OnServerTime(now);
        Open<MainUI>();
        Engine.StepFor(3);
        Assert.Equal((state, coins, coins > 0), (Events.StarOpenState, Player.Coin, Module.GetUI<CurrencyRewardUI>() != null));
    }

    [Fact]
    public void Prizes_that_came_late_are_shown_in_a_later_run_too_and_the_tip_of_the_menu_waits_for_them()
    {
        Events.PayLate([new() { datas = [2001, 30] }]);
        Events.UpdateDataCallBack(Events.ReadLocalData());
        Player.HasEnterStep = false;
        ActControl.I.OnServerTime(ActControl.I.serverTime);
        Open<MainUI>();
        Engine.StepFor(5);
        Assert.Equal((true, false), (Module.GetUI<CurrencyRewardUI>() != null, Module.GetUI<ItemTipUI>() != null));
        Click(Module.GetUI<CurrencyRewardUI>()!.Get("collectBtn")!);
        Engine.StepFor(2);
        Assert.Equal((false, true), (Module.GetUI<CurrencyRewardUI>() != null, Module.GetUI<ItemTipUI>() != null));
        Module.CloseAllNow();
        Open<MainUI>();
        Engine.StepFor(5);
        Assert.Null(Module.GetUI<CurrencyRewardUI>());
    }

    [Fact]
    public void A_damaged_record_keeps_nobody_out_of_the_menu()
    {
        Events.UpdateDataCallBack("""
            {"collectID":-1,"lastTime":9223372036854775807,"lightEndTime":9223372036854775807,"isOpenLightning":2,"starEndTime":-5,
            "starOpenType":1,"isBarrierRacing":true,"barrierPlayerList":[null],"latePrizes":[null,{"datas":[2001]}]}
            """);
        ActControl.I.OnServerTime(ActControl.I.serverTime);
        var menu = Open<MainUI>();
        Engine.StepFor(3);
        Assert.Equal((menu, 0, true), (Module.GetUI<MainUI>(), Events.CollectID, IsSeen(menu, "BtnStart")));
    }

    [Fact]
    public void Whoever_plays_on_without_coming_home_is_not_away()
    {
        var now = ActControl.I.serverTime;
        ActControl.I.OnServerTime(now);
        Time.UtcNow += TimeSpan.FromDays(5);
        Game.OnGameSuccess();
        Assert.Equal(now + 5 * 86_400_000L, Events.LastTime);
    }

    // ---- eggs

    [Fact]
    public void Eggs_of_a_won_level_count_and_fly_to_their_bar()
    {
        (Events.CollectCount, Events.CollectCount_Level) = (5, 3);
        // Those of last week don't.
        Events.CollectTime = Time.UtcNow.Date;
        Game.OnGameSuccess();
        Player.LeaveWonLevel();
        var menu = Open<MainUI>();
        Assert.Equal("0/6", Text(menu, "CollectFillTxt"));
        Engine.StepFor(3);
        Assert.Equal(("3/6", 3, 0), (Text(menu, "CollectFillTxt"), Events.CollectCount, Events.CollectCount_Just));
    }

    [Theory, InlineData(false, 0, 3), InlineData(true, 3, 0)]
    public void An_extra_level_has_no_eggs_to_lose(bool isExtra, int kept, int atStake)
    {
        Player.IsHard = isExtra;
        Events.CollectCount_Level = 3;
        Assert.Equal(atStake, Events.EggsAtStake);
        Game.OnGameFail();
        Assert.Equal((kept, 0), (Events.CollectCount, Events.CollectCount_Level));
    }

    [Fact]
    public void Enough_eggs_open_one_chest_however_often_it_is_pressed()
    {
        Gather(7);
        var coins = Player.Coin;
        var menu = Open<MainUI>();
        Engine.StepFor(3);
        var prize = Module.GetUI<CollectRewardUI>()!;
        ClickThrice(prize.Get("BtnCollect")!);
        Engine.StepFor(1);
        Assert.Equal((1, 1, coins + 30), (Events.CollectID, Events.CollectCount, Player.Coin));
        Assert.Equal("1/9", Text(menu, "CollectFillTxt"));
        Assert.True(menu.Get("CollectPropIcon")!.IsVisible());
        Click(menu.Get("BtnCollect")!);
        Engine.StepFor(1);
        Assert.Equal("1/9", Text(Module.GetUI<CollectUI>()!, "FillTxt"));
    }

    [Fact]
    public void The_page_counts_the_last_eggs_in_ten_steps()
    {
        (Events.CollectCount, Events.CollectCount_Just) = (4, 3);
        var page = Module.Show<CollectUI>()!;
        HashSet<string> seen = [];
        for (var i = 0; i < 150; i++)
        {
            Engine.StepFor(.01);
            if (page.IsViewReady) seen.Add(Text(page, "FillTxt"));
        }
        Assert.Equal("1/6 1.3/6 1.6/6 1.9/6 2.2/6 2.5/6 2.8/6 3.1/6 3.4/6 3.7/6 4/6", string.Join(' ', seen));
    }

    [Fact]
    public void Eggs_for_two_chests_open_both()
    {
        Gather(16);
        Open<MainUI>();
        Engine.StepFor(3);
        for (var chest = 1; chest <= 2; chest++)
        {
            Click(Module.GetUI<CollectRewardUI>()!.Get("BtnCollect")!);
            Engine.StepFor(3);
            Assert.Equal(chest, Events.CollectID);
        }
        Assert.Equal((1, true), (Events.CollectCount, Module.GetUI<CollectRewardUI>() == null));
    }

    [Fact]
    public void What_the_last_chest_does_not_need_begins_the_next_round()
    {
        var chests = Player.CollectChestList;
        (Events.CollectID, Events.CollectCount) = (chests.Count - 1, chests[^1].price + 4);
        Events.GetCollectReward();
        Assert.Equal((0, 4), (Events.CollectID, Events.CollectCount));
    }

    /// <summary>The player only takes what comes up. Stars of the last level are still to come, or not, and a tip wants to be followed.</summary>
    [Theory]
    [InlineData(7, 1, 0), InlineData(7, 1, 20), InlineData(16, 2, 20), InlineData(3, 2, 20)]
    public void Whatever_is_due_in_the_menu_comes_on_the_same_visit(int eggs, int boxes, int stars)
    {
        var chests = eggs switch { >= 15 => 2, >= 6 => 1, _ => 0 };
        Player.HasEnterStep = false;
        Gather(eggs);
        Player.StarBoxLevel = boxes;
        (Player.Star, Player.StarBoxLevel, Player.LastGetStar) = (Player.CostStar, 0, stars);
        Open<MainUI>();
        for (var seconds = 0; seconds < 20 && Module.GetUI<ItemTipUI>() == null; seconds++)
        {
            if (Module.GetUI<CollectRewardUI>() is { IsViewReady: true } egg) Click(egg.Get("BtnCollect")!);
            if (Module.GetUI<CurrencyRewardUI>() is { IsViewReady: true } box) Click(box.Get("collectBtn")!);
            Engine.StepFor(1);
        }
        Assert.Equal((chests, boxes), (Events.CollectID, Player.StarBoxLevel));
        Assert.NotNull(Module.GetUI<ItemTipUI>());
    }

    [Fact]
    public void A_week_that_ends_pays_the_chests_that_were_earned_in_it()
    {
        Gather(16);
        Player.Coin = 0;
        Time.UtcNow += TimeSpan.FromDays(7);
        Open<MainUI>();
        Engine.StepFor(3);
        Assert.Equal((0, 0, 60), (Events.CollectID, Events.CollectCount, Player.Coin));
        Assert.NotNull(Module.GetUI<CurrencyRewardUI>());
    }

    [Fact]
    public void So_does_one_that_ends_while_the_player_looks_at_its_eggs()
    {
        // A Sunday.
        Time.UtcNow += TimeSpan.FromDays(6);
        Gather(5);
        var menu = Open<MainUI>();
        Engine.StepFor(3);
        Click(menu.Get("BtnCollect")!);
        Engine.StepFor(1);
        Assert.NotNull(Module.GetUI<CollectUI>());
        (Events.CollectCount, Player.Coin) = (7, 0);
        Time.UtcNow += TimeSpan.FromDays(1);
        Engine.StepFor(3);
        Assert.Equal((0, 30, "0/6"), (Events.CollectCount, Player.Coin, Text(menu, "CollectFillTxt")));
        Assert.Equal((true, false), (Module.GetUI<CurrencyRewardUI>() != null, Module.GetUI<CollectUI>() != null));
    }

    [Fact]
    public void A_clock_that_is_days_behind_for_a_while_takes_nothing_away()
    {
        Player.ContinuousExchangekey = 0;
        ActControl.I.GetContinuousExchangeLeftTime();
        Gather(5);
        (Events.CollectID, Player.ContinuousExchangekey) = (2, 3);
        foreach (var days in (int[])[-9, 9])
        {
            Time.UtcNow += TimeSpan.FromDays(days);
            Events.TryShowCollectBtn();
            ActControl.I.GetContinuousExchangeLeftTime();
            Assert.Equal((2, 5, 3), (Events.CollectID, Events.CollectCount, Player.ContinuousExchangekey));
        }
        Time.UtcNow += TimeSpan.FromDays(7);
        Events.TryShowCollectBtn();
        ActControl.I.GetContinuousExchangeLeftTime();
        Assert.Equal((0, 0, 0), (Events.CollectID, Events.CollectCount, Player.ContinuousExchangekey));
    }

    /// <summary>It comes when he turns back.</summary>
    [Theory, InlineData(.8), InlineData(1.4), InlineData(2)]
    public void A_prize_does_not_come_up_over_a_page_that_the_player_has_turned_to(double moment)
    {
        Gather(7);
        Module.Show<MainUI>();
        Engine.StepFor(moment);
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Rank);
        Engine.StepFor(5);
        Assert.Equal((true, false), (Module.GetUI<RankUI>() != null, Module.GetUI<CollectRewardUI>() != null));
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Main);
        Engine.StepFor(5);
        Assert.Equal((false, true), (Module.GetUI<RankUI>() != null, Module.GetUI<CollectRewardUI>() != null));
    }

    [Theory]
    [InlineData("BtnStart", false)]
    [InlineData("BtnCollect", true)]
    public void A_press_while_eggs_and_prize_fly_decides_about_the_chest(string button, bool opens)
    {
        for (var moment = .3; moment < 3; moment += .3)
        {
            Events.CollectID = 0;
            Gather(7);
            var menu = Open<MainUI>();
            Engine.StepFor(moment);
            if (Module.GetUI<CollectRewardUI>() != null) break;
            Click(menu.Get(button)!);
            Engine.StepFor(4);
            Assert.Equal((moment, opens), (moment, Module.GetUI<CollectRewardUI>() != null));
            Assert.True(Events.IsCollectCanGet);
            Module.CloseAllNow();
            UIQueueManager.Instance.CloseAll();
            Engine.StepFor(1);
        }
    }

    [Theory]
    [InlineData(.5)]
    [InlineData(1.6)]
    public void Who_was_too_quick_for_a_prize_gets_it_when_he_turns_back_before_the_level(double moment)
    {
        Gather(7);
        var menu = Open<MainUI>();
        Engine.StepFor(moment);
        Click(menu.Get("BtnStart")!);
        Engine.StepFor(3);
        Assert.Null(Module.GetUI<CollectRewardUI>());
        Click(Module.GetUI<Ahead2UI>()!.Get("BtnClose")!);
        Engine.StepFor(5);
        Assert.NotNull(Module.GetUI<CollectRewardUI>());
    }

    static void Gather(int eggs)
    {
        Events.TryShowCollectBtn();
        (Events.CollectCount, Events.CollectCount_Just) = (eggs, 3);
    }
}
