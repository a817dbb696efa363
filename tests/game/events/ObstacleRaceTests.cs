using Varnlake.Content;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.GameEvents;

/// <summary>The car race, from the way in to the prize.</summary>
public sealed class ObstacleRaceTests : GameWindowTest
{
    public ObstacleRaceTests()
    {
        BeginGame(View<ObstacleView>(), View<ObstacleRaceView>(), View<CurrencyRewardView>(), View<AheadView>(), View<Ahead2View>(),
            View<FlyTipView>(),
            Atlas("useitem"), Atlas("obstacle"), Atlas("success"), Atlas("clear"), Atlas("ahead"));
        Player.Level = 50;
    }

    ObstacleRaceUI Join()
    {
        UIQueueManager.Instance.Show<ObstacleUI>();
        Engine.StepFor(1);
        ClickThrice(Module.GetUI<ObstacleUI>()!.Get("BtnStart")!);
        Engine.StepFor(1);
        return Module.GetUI<ObstacleRaceUI>()!;
    }

    static void Fill(int own, params int[] levels) => Events.BarrierPlayerList =
        [.. levels.Select((level, i) => new BarrierPlayer { name = $"{i}", currentLevel = level, isPlayer = i == own })];

    static int Lanes(ObstacleRaceUI race) => Cards(race, "Content").Count;

    [Fact]
    public void Whoever_has_no_server_races_alone_and_wins()
    {
        var race = Join();
        Assert.Equal((1, 5, true), (Lanes(race), Events.BarrierPlayerList.Count, Events.IsBarrierRacing));
        Player.IsChampion = true;
        Events.AddBarrierLevel();
        Player.IsChampion = false;
        for (var level = 1; level < 10; level++) Events.AddBarrierLevel();
        Assert.False(Events.CheckBarrierEnd());
        Events.AddBarrierLevel();
        Assert.Equal((true, 0), (Events.CheckBarrierEnd(), Events.BarrierPlayerList[0].rank));
    }

    [Fact]
    public void A_level_counts_at_once_when_it_is_won_or_lost()
    {
        Join();
        Game.OnGameFail();
        Game.OnGameSuccess();
        Events.OnInit();
        Assert.Equal((1, 1), (Events.BarrierPlayerList[0].currentLevel, Events.BarrierLosses));
        Events.JoinBarrier();
        Assert.Equal(0, Events.BarrierLosses);
    }

    [Fact]
    public void Who_is_through_stands_on_the_finish_line()
    {
        var race = Join();
        Fill(0, 10, 9, 4);
        Engine.StepFor(2);
        var cars = Cards(race, "Content").ConvertAll(lane => (RectNode)Part(lane, "Car"));
        Assert.All(cars, car => Assert.True(car.IsSeen()));
        var road = cars[0].Parent!;
        Assert.InRange(cars[0].Anchored.X, cars[1].Anchored.X + 40, (((RectNode)road).Width - cars[0].Width) / 2);
    }

    [Theory]
    [InlineData(2, "Take part2", "Claim")]
    [InlineData(3, "Ui.RaceOver", "Sure")]
    public void Before_a_level_only_a_winner_is_promised_a_prize(int better, string words, string button)
    {
        Join();
        Fill(0, [1, .. Enumerable.Repeat(10, better), 0]);
        Module.CloseAllNow();
        var window = Open<AheadUI>();
        Assert.Equal((words, button), (Text(window, "TxtGameTips"), window.Get("BtnJoin")!.GetAllBelow<Label>()[0].Text));
    }

    [Fact]
    public void Who_joins_before_a_level_stays_on_his_way_into_it()
    {
        var window = Open<AheadUI>();
        Engine.StepFor(1);
        Click(window.Get("BtnJoin")!);
        Engine.StepFor(1);
        Assert.Equal((true, window, null), (Events.IsBarrierRacing, Module.GetUI<AheadUI>(), Module.GetUI<ObstacleRaceUI>()));
        Assert.Equal((false, true), (IsSeen(window, "PnlStart"), IsSeen(window, "PnlRank")));
    }

    [Fact]
    public void The_first_lies_on_top_and_a_tap_on_a_chest_tells_what_is_in_it()
    {
        var race = Join();
        Fill(0, 2, 9, 4);
        Engine.StepFor(1.5);
        var lanes = Cards(race, "Content");
        Assert.Equal(["9", "4", "2"], lanes.Select(lane => Part(lane, "CarLevel").Get<Label>()!.Text));
        Click(Part(lanes[1], "BtnBox"));
        Engine.StepFor(.5);
        Assert.Equal("x150", Part(lanes[1], "RewardBg").GetAllBelow<Label>().First(label => label.Node.IsSeen()).Text);
    }

    [Fact]
    public void Nobody_overtakes_the_winner_after_the_end()
    {
        Join();
        Fill(0, 9, 10, 4);
        for (var level = 0; level < 3; level++) Events.AddBarrierLevel();
        Assert.Equal((9, 1), (Events.BarrierPlayerList[0].currentLevel, Events.GetSortBarrierPlayerList()[0].rank));
    }

    [Theory]
    [InlineData(3, "04d14h")]
    [InlineData(7, "14:00:00")]
    public void Days_are_not_taken_for_hours(int weekday, string left)
    {
        Time.UtcNow = new DateTime(2030, 7, weekday, 10, 0, 0, DateTimeKind.Utc);
        Assert.Equal(left, ActControl.I.GetBarrierLeftTime());
    }

    [Theory]
    [InlineData("Claim", 250, 2, 3, 9, 10, 0, 1)]
    [InlineData("Claim", 150, 0, 9, 10, 3, 0, 1)]
    // Of equals the later one is ahead.
    [InlineData("Sure", 80, 1, 10, 4, 0, 4, 1)]
    [InlineData("Sure", 0, 0, 2, 10, 4, 9, 1)]
    public void The_player_gets_the_prize_of_his_own_place_once(string word, int coins, int own, params int[] levels)
    {
        var race = Join();
        // The opponents arrive, and go on until one of them is through.
        Fill(own, 0, 0, 0, 0, 0);
        Assert.Equal((5, false), (Lanes(race), race.Get("BtnGet")!.Active));
        Fill(own, levels);
        Engine.StepFor(2);
        Assert.Equal((word, false), (Text(race, "GetText"), race.Get("BtnPlay")!.Active));
        ClickThrice(race.Get("BtnGet")!);
        Engine.StepFor(3);
        Assert.Equal((coins, false), (Player.Coin, Events.IsBarrierRacing));
        if (coins > 0) Click(Module.GetUI<CurrencyRewardUI>()!.Get("collectBtn")!);
        Engine.StepFor(1);
        // The next race can begin, when the player wants it.
        Assert.Null(Module.GetUI<ObstacleUI>());
        Events.QueueBarrierUI();
        Assert.NotNull(Module.GetUI<ObstacleUI>());
    }

    [Fact]
    public void Nothing_that_waits_comes_up_behind_the_prize()
    {
        var race = Join();
        Fill(0, 10, 9, 4);
        Engine.StepFor(2);
        UIQueueManager.Instance.Show<AheadUI>();
        Click(race.Get("BtnGet")!);
        Engine.StepFor(2);
        Assert.Equal((true, null), (Module.GetUI<CurrencyRewardUI>() != null, Module.GetUI<AheadUI>()));
    }

    [Theory]
    [InlineData("BtnPlay", true, true)]
    [InlineData("BtnClose", true, false)]
    [InlineData("BtnClose", false, true)]
    public void From_the_race_the_way_leads_on_to_the_level_or_back_to_the_menu(string button, bool isInMenu, bool goesOn)
    {
        Game.IsInTheMainUI = isInMenu;
        var race = Join();
        Click(race.Get(button)!);
        Engine.StepFor(1);
        Assert.Equal((true, goesOn), (Module.GetUI<ObstacleRaceUI>() == null, Module.GetUI<AheadUI>() != null || Module.GetUI<Ahead2UI>() != null));
    }
}
