using Varnlake.Content;
using Varnlake.Tests.Level;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.LevelWindows;

/// <summary>A level is lost: going on is paid once and only goes to the attempt that it was paid for.</summary>
public sealed class ReviveWindowTests : WindowTest
{
    public ReviveWindowTests()
    {
        Begin(View<TimeFailView>(), View<StepFailView>(), View<TrapFailView>());
        SampleGame.Begin();
        new Node("tool").Add(new MyCustomTool());
        (Settings.RevivePrice, Settings.TimeSlotCloseFail, Settings.SuccessiveInfo) = ([250, 350], 1, [3, 5.5, 8]);
        Note(GameEvent.AddTimeRevive, GameEvent.StepRevive, GameEvent.UseRefreshProp, GameEvent.OnGameRestart);
        Player.Coin = 250;
        Game.EnterGame();
        Engine.StepFor(.1);
        told.Clear();
    }

    T Lose<T>() where T : ReviveUI, new()
    {
        var window = Module.Show<T>()!;
        Engine.StepFor(1.5);
        Assert.Equal(GameState.Pause, Game.GameState);
        return window;
    }

    [Fact]
    public void Builds_without_adverts_let_nobody_wait_for_the_way_out()
    {
        Settings.TimeSlotCloseFail = 9;
        Assert.False(Lose<TimeFailUI>().Get("BtnRestart")!.Active);
        Module.CloseAll();
        Engine.StepFor(1);
        (MyCustomTool.Instance.HasADs, MyCustomTool.Instance.IsTest) = (false, true);
        Assert.True(Lose<StepFailUI>().Get("BtnGiveUp")!.Active);
        Assert.True(Lose<TrapFailUI>().Get("BtnClose")!.Active);
    }

    [Fact]
    public void A_double_click_on_no_thanks_does_not_begin_the_level_anew()
    {
        HaveStreak(0, costsLife: false);
        var button = Lose<TimeFailUI>().Get("BtnRestart")!;
        Click(button);
        Click(button);
        Engine.StepFor(1);
        Assert.NotNull(Module.GetUI<TimeFailUI>());
        Click(button);
        Engine.StepFor(1);
        Assert.Null(Module.GetUI<TimeFailUI>());
    }

    [Theory, InlineData("BtnAgain", true), InlineData("BtnRestart", false)]
    public void A_lost_extra_level_can_be_tried_again(string way, bool isExtra)
    {
        HaveStreak(0, costsLife: false);
        Player.IsHard = true;
        Events.CollectCount_Level = 3;
        var window = Lose<TimeFailUI>();
        Assert.False(window.Get("BtnAgain")!.Active);
        Click(window.Get("BtnRestart")!);
        Engine.StepFor(1);
        Click(window.Get(way)!);
        Engine.StepFor(1);
        // Eggs are found again, or kept.
        Assert.Equal((isExtra, isExtra ? 0 : 3), (Player.IsHard, Events.CollectCount));
    }

    [Fact]
    public void Nobody_gives_up_with_the_back_key()
    {
        Lose<TrapFailUI>();
        for (var i = 0; i < 4; i++)
        {
            Engine.Input.Type(Key.Escape);
            Engine.StepFor(1);
        }
        Assert.Equal((true, 0), (Module.GetUI<TrapFailUI>() != null, told.Count));
    }

    [Fact]
    public void Two_presses_pay_once_and_nothing_else_works_from_then_on()
    {
        var window = Lose<TimeFailUI>();
        Player.Coin = 1000;
        Click(window.Get("BtnBuy")!);
        Click(window.Get("BtnBuy")!);
        Click(window.Get("BtnRestart")!);
        Engine.StepFor(1.5);
        Assert.Equal((750, 1), (Player.Coin, Player.ReviveCount));
        Assert.Equal([GameEvent.AddTimeRevive], told);
        Assert.Equal(GameState.Gaming, Game.GameState);
        Assert.Null(Module.GetUI<TimeFailUI>());
        Assert.Equal(350, Player.RevivePrice);
    }

    [Fact]
    public void The_price_may_be_all_that_there_is_and_a_press_shortens_the_flight()
    {
        var window = Lose<StepFailUI>();
        Click(window.Get("BtnBuy")!);
        Engine.StepFor(.1);
        Engine.Input.Click(100, 100);
        Engine.StepFor(.15);
        Assert.Equal(0, Player.Coin);
        Assert.Equal([GameEvent.StepRevive], told);
    }

    [Fact]
    public void Who_lacks_coins_keeps_them()
    {
        (Player.Coin, Game.videoReviveCycle) = (249, Game.GameCycle);
        var window = Lose<TrapFailUI>();
        Assert.Equal("249/250", Price(window.Get("BtnBuy")!));
        Click(window.Get("BtnBuy")!);
        Engine.StepFor(1);
        Assert.Equal((249, 0), (Player.Coin, told.Count));
        Assert.NotNull(Module.GetUI<TrapFailUI>());
    }

    /// <summary>And nowhere to get more.</summary>
    [Fact]
    public void Who_has_too_few_coins_goes_on_for_a_show()
    {
        (GlobalData.JumpVideo, SDKToolManager.Instance.IsDebugVer, Player.Coin) = (true, true, 249);
        Assert.Equal("BtnAD", WaysOn(Lose<TimeFailUI>()));
        Player.CoinChange(true, 1);
        Assert.Equal("BtnBuy", WaysOn(Module.GetUI<TimeFailUI>()!));
    }

    /// <summary>Also who saves his coins; the second time the level can be lost.</summary>
    [Fact]
    public void A_show_helps_once_in_each_attempt()
    {
        (GlobalData.JumpVideo, SDKToolManager.Instance.IsDebugVer) = (true, true);
        Settings.ReviveADOpen = 1;
        Assert.Equal("BtnBuy BtnFilm", WaysOn(Lose<TimeFailUI>()));
        Player.CoinChange(false, 1);
        var window = Module.GetUI<TimeFailUI>()!;
        Assert.Equal("BtnAD", WaysOn(window));
        Engine.StepFor(1);
        Click(window.Get("BtnAD")!);
        Engine.StepFor(1);
        Assert.Equal([GameEvent.AddTimeRevive], told);
        Assert.Equal("BtnBuy", WaysOn(Lose<StepFailUI>()));
        Game.OnGameRestart();
        Module.CloseAllNow();
        Player.CoinChange(true, 1);
        Click(Lose<TimeFailUI>().Get("BtnFilm")!);
        Engine.StepFor(1);
        Assert.Equal(250, Player.Coin);
    }

    static string WaysOn(ReviveUI window) => string.Join(" ", new[] { "BtnBuy", "BtnFilm", "BtnAD" }.Where(name => window.Get(name)!.Active));

    [Fact]
    public void What_was_paid_does_not_reach_the_next_attempt()
    {
        var window = Lose<TimeFailUI>();
        Click(window.Get("BtnBuy")!);
        Engine.StepFor(.1);
        Game.OnGameRestart();
        Engine.StepFor(2);
        Assert.Equal([GameEvent.OnGameRestart], told);
        Assert.Null(Module.GetUI<TimeFailUI>());
    }

    [Fact]
    public void Where_a_loss_costs_nothing_that_is_said()
    {
        HaveStreak(0, costsLife: false);
        var window = Lose<TimeFailUI>();
        Click(window.Get("BtnRestart")!);
        Engine.StepFor(.3);
        Assert.Equal("Ui.TryAgain", window.Get("Tittle")!.Get<UILangText>()!.Key);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void What_was_declined_is_sold_again_only_to_who_asks_for_it(bool isByKey)
    {
        HaveStreak(0, costsLife: false);
        var window = Lose<TimeFailUI>();
        Click(window.Get("BtnRestart")!);
        Engine.StepFor(1);
        Assert.False(IsSeen(window, "BtnBuy"));
        if (isByKey) Engine.Input.Type(Key.Escape);
        else Click(window.Get("BtnBack")!);
        Engine.StepFor(1);
        Assert.Equal((true, false, false), (IsSeen(window, "OriginBg"), IsSeen(window, "BtnBack"), IsSeen(window, "BtnHome")));
        Click(window.Get("BtnBuy")!);
        Engine.StepFor(1.5);
        Assert.Equal([GameEvent.AddTimeRevive], told);
    }

    [Fact]
    public void Who_goes_home_pays_for_that_once()
    {
        HaveStreak(2);
        var lives = Events.Hp;
        var window = Lose<TimeFailUI>();
        var home = window.Get("BtnHome")!;
        Click(home);
        Click(home);
        Click(window.Get("BtnRestart")!);
        Engine.StepFor(1.5);
        Assert.Equal((lives - 1, GameState.Main, null), (Events.Hp, Game.GameState, Module.GetUI<TimeFailUI>()));
        Assert.Empty(told);
    }

    void HaveStreak(int wins, bool costsLife = true) =>
        (Settings.SuccessiveOpen, Settings.SuccessiveLevel, Events.SuccessiveLevel, Settings.HpOpen) = (1, 1, wins, costsLife ? 1 : 0);

    [Theory, InlineData(0, true), InlineData(2, true), InlineData(2, false)]
    public void What_a_loss_costs_stands_on_the_buttons_and_nobody_is_asked_again(int streak, bool costsLife)
    {
        HaveStreak(streak, costsLife);
        // The window before a level is not part of this.
        Settings.PreviousLevel = 99;
        var lives = Events.Hp;
        var window = Lose<TimeFailUI>();
        Assert.Equal((true, streak > 0), (IsSeen(window, "BtnHome"), IsSeen(window, "StreakEnds")));
        Click(window.Get("BtnRestart")!);
        Click(window.Get("BtnRestart")!);
        Engine.StepFor(1.5);
        Assert.Equal([GameEvent.OnGameRestart], told);
        Assert.Equal((lives - (costsLife ? 1 : 0), 0, GameState.Gaming), (Events.Hp, Events.SuccessiveLevel, Game.GameState));
        Assert.Equal(Game.GameCycle, Game.previousFailCycle);
        Assert.Null(Module.GetUI<TimeFailUI>());
    }
}
