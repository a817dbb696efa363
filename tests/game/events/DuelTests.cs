using Varnlake.Content;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.GameEvents;

/// <summary>A level of the tournament: the opponent plays as long as the player can, and the end is clear.</summary>
public sealed class DuelTests : GameWindowTest
{
    int restarts;

    public DuelTests()
    {
        BeginGame(View<TurnamentLoadView>(), View<TurnamentAddView>(), View<TurnamentWinView>(), View<TurnamentFailView>(), View<TurnamentView>(),
            View<MainView>(), View<GameView>(), View<GameSetView>(), View<ComboNumView>(), Atlas("turnament"), Atlas("success"), Atlas("useitem"));
        MsgDispatcher.AddEventListener(GameEvent.OnGameRestart, _ => restarts++);
        (Player.Level, Player.IsChampion, Player.ChampionAddLevel) = (40, true, 1);
    }

    [Theory]
    [InlineData(1, 0, 5, 8, 1, 3)]
    [InlineData(4, 0, 2, 3, 9, 9)]
    [InlineData(1, 3, 5, 8, 2, 4)]
    public void Stars_come_in_bursts_of_the_opponents_strength(int strength, int hardGrade, int soon, int late, int few, int many)
    {
        var settings = new SetConfig { ChampionRobotStatus = [2, 3, 9, 9, 5, 8, 1, 3], ChampionHardLevelFactor = .5 };
        var rival = new Rival([strength, 40], settings, hardGrade, new RandomSource(new Random(1)));
        var (pauses, bursts, seconds) = (new HashSet<int>(), new HashSet<int>(), 0);
        for (var i = 0; i < 2000; i++)
        {
            seconds++;
            if (rival.Tick() is not (> 0 and var burst)) continue;
            pauses.Add(seconds);
            bursts.Add(burst);
            seconds = 0;
        }
        Assert.Equal((soon, late, few, many), (pauses.Min(), pauses.Max(), bursts.Min(), bursts.Max()));
    }

    /// <summary>Shortly after the player, whether he is quick or slow, and the strong one sooner.</summary>
    [Theory]
    [InlineData(1, 40, 1.3, 1.7)]
    [InlineData(1, 180, 1.2, 1.55)]
    [InlineData(3, 40, 1, 1.45)]
    [InlineData(3, 180, .95, 1.2)]
    public void An_opponent_goes_by_the_pace_of_the_player(int strength, int playerTime, double soon, double late)
    {
        var settings = new SetConfig { ChampionRobotStatus = [2, 9, 1, 2, 2, 9, 1, 2, 2, 9, 1, 2, 2, 9, 1, 2] };
        Assert.InRange(Enumerable.Range(0, 100).Average(Seconds) / playerTime, soon, late);

        int Seconds(int seed)
        {
            var rival = new Rival([strength, 30], settings, 0, new RandomSource(new Random(seed)), playerTime);
            var (seconds, stars) = (0, 0);
            for (; stars < 30; seconds++) stars += rival.Tick();
            return seconds;
        }
    }

    /// <summary>Who needs half of his usual time still wins, but has somebody behind him.</summary>
    [Theory]
    [InlineData(1, .55, .8)]
    [InlineData(3, .65, .95)]
    public void An_opponent_keeps_near_whoever_is_quicker_than_ever(int strength, double least, double most)
    {
        const int Usual = 160, Now = 80, Wanted = 30;
        var settings = new SetConfig { ChampionRobotStatus = [2, 9, 1, 2, 2, 9, 1, 2, 2, 9, 1, 2, 2, 9, 1, 2] };
        for (var seed = 0; seed < 100; seed++)
        {
            var rival = new Rival([strength, Wanted], settings, 0, new RandomSource(new Random(seed)), Usual);
            var stars = Enumerable.Range(1, Now).Sum(second => rival.Tick((float)second / Now));
            Assert.InRange((double)stars / Wanted, least, most);
        }
    }

    [Fact]
    public void An_opponent_lets_the_player_look_at_the_racks_first()
    {
        var settings = new SetConfig { ChampionRobotStatus = [2, 9, 1, 2, 2, 9, 1, 2] };
        Assert.InRange(Enumerable.Range(0, 100).Average(seed =>
        {
            var rival = new Rival([1, 30], settings, 0, new RandomSource(new Random(seed)), playerTime: 60);
            var seconds = 0;
            while (rival.Tick() == 0) seconds++;
            return seconds;
        }), 11, 15);
    }

    [Fact]
    public void The_opponent_is_there_at_once_and_the_duel_follows()
    {
        Game.EnterGame();
        Engine.StepFor(.6);
        var found = Ranking.ChampionPerson!;
        Assert.Equal((found.name, found.area), (Text(Module.GetUI<TurnamentLoadUI>()!, "RightName"), Player.ChampionAreaList[1]));
        Assert.Null(Module.GetUI<TurnamentAddUI>());
        Engine.StepFor(3.4);
        Assert.Null(Module.GetUI<TurnamentLoadUI>());
        Assert.Equal(found.name, Module.GetUI<TurnamentAddUI>()!.Get<Label>("RightName")!.Text);
    }

    TurnamentAddUI Begin()
    {
        Game.EnterGame();
        Engine.StepFor(4.5);
        return Module.GetUI<TurnamentAddUI>()!;
    }

    [Fact]
    public void The_opponent_waits_while_the_player_can_not_play()
    {
        Begin();
        foreach (var (stop, goOn) in ((Action, Action)[])
            [(Game.OnGamePause, Game.OnGameResume), (() => Player.isFreezing = true, () => Player.isFreezing = false)])
        {
            stop();
            // Stars of the last burst still land.
            Engine.StepFor(2);
            var stars = Ranking.ChampionRobotStar;
            Engine.StepFor(60);
            Assert.Equal(stars, Ranking.ChampionRobotStar);
            goOn();
            Engine.StepFor(30);
            Assert.InRange(Ranking.ChampionRobotStar, stars + 1, 100);
        }
    }

    /// <summary>Also before the player's first move, for which the opponent doesn't wait.</summary>
    [Fact]
    public void Ice_on_the_opponent_is_seen_and_melts()
    {
        Open<GameUI>();
        MsgDispatcher.SendMessage(GameEvent.OnGameRestart);
        var duel = Begin();
        MsgDispatcher.SendMessage(GameEvent.UseFreezeProp, true);
        Engine.StepFor(.5);
        Assert.True(IsSeen(duel, "RightIce"));
        Engine.StepFor(Player.FreezeConfig.itemvalue + 2);
        Assert.Equal((false, false), (Player.isFreezing, IsSeen(duel, "RightIce")));
    }

    [Fact]
    public void A_lead_moves_the_border()
    {
        var duel = Begin();
        Ranking.ChampionRobotStar = 0;
        var width = ((RectNode)duel.Get("LeftBg_1")!).Width;
        MsgDispatcher.SendMessage(GameEvent.SetChampionStar, 30f);
        Engine.StepFor(.4);
        Assert.Equal((width + 54, "30"), (((RectNode)duel.Get("LeftBg_1")!).Width, Text(duel, "LeftStarCount")));
    }

    [Fact]
    public void Both_sides_leave_the_combo_in_sight()
    {
        var display = Open<GameUI>();
        MsgDispatcher.SendMessage(GameEvent.ShowGamePlay, true);
        var duel = Begin();
        var (combo, side) = (((RectNode)display.Get("ProgressComboParent")!).Corners(), ((RectNode)duel.Get("LeftBg_1")!).Corners());
        Assert.True(combo.Max(corner => corner.Y) < side.Min(corner => corner.Y));
    }

    TurnamentFailUI Lose(int coins)
    {
        Player.Coin = coins;
        Begin();
        Engine.StepFor(600);
        Assert.Equal(GameState.Pause, Game.GameState);
        Assert.Null(Module.GetUI<TurnamentAddUI>());
        restarts = 0;
        return Module.GetUI<TurnamentFailUI>()!;
    }

    [Fact]
    public void The_same_battle_again_is_paid_once()
    {
        var end = Lose(coins: Player.ChampionRevivePrice);
        foreach (var button in (string[])["BtnBuy", "BtnBuy", "BtnGiveUp"]) Click(end.Get(button)!);
        Engine.StepFor(2);
        Assert.Equal((0, 1, 1, GameState.Gaming), (Player.Coin, restarts, Player.ChampionAddLevel, Game.GameState));
        Assert.NotNull(Module.GetUI<TurnamentLoadUI>());
    }

    [Fact]
    public void Without_coins_there_is_still_a_way_out()
    {
        var end = Lose(coins: Player.ChampionRevivePrice - 1);
        Click(end.Get("BtnGiveUp")!);
        Engine.StepFor(2);
        Assert.Equal((Player.ChampionRevivePrice - 1, -1, false, GameState.Main),
            (Player.Coin, Player.ChampionAddLevel, Player.IsChampion, Game.GameState));
        Assert.NotNull(Module.GetUI<TurnamentUI>());
    }

    /// <summary>When the program ends in it, it begins anew.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void Whoever_leaves_a_duel_after_his_first_move_has_lost_it(bool isTouched)
    {
        Begin();
        if (isTouched) Game.insertPause = false;
        Engine.StepFor(1.1);
        Assert.False(Saved.IsBattleLost);
        Click(Open<GameSetUI>().Get("BtnHome")!);
        Engine.StepFor(1);
        Assert.Equal((isTouched, GameState.Main), (Saved.IsBattleLost, Game.GameState));
    }

    static GameMode Saved
    {
        get
        {
            var saved = new GameMode();
            saved.OnInit();
            return saved;
        }
    }

    [Fact]
    public void Whoever_is_stuck_and_gives_up_has_lost_the_duel()
    {
        Begin();
        Game.OnStuckFail();
        Game.LoseDuel();
        Engine.StepFor(1);
        Assert.NotNull(Module.GetUI<TurnamentFailUI>());
    }

    [Fact]
    public void A_win_goes_on_once()
    {
        var end = Open<TurnamentWinUI>();
        var wentOn = 0;
        end.CloseAction += () => wentOn++;
        Engine.StepFor(2);
        ClickThrice(end.Get("BtnGet")!);
        Engine.StepFor(1);
        Assert.Equal(1, wentOn);
    }
}
