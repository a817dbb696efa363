using System.Text;
using Varnlake.Content;
using Varnlake.Tests.Level;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.LevelWindows;

/// <summary>What a won level brings: paid once, whatever the player does, and the way on is never lost.</summary>
public sealed class WinTests : WindowTest
{
    int wentOn;

    public WinTests()
    {
        Begin(View<SuccessBeforeView>(), View<SuccessView>(), View<StepWinView>(), View<LittleShowView>());
        SampleGame.Begin();
        (Settings.multiList, Settings.PigAddCount, Settings.PigMax, Settings.HasShop) = ([3, 4, 5, 2, 3], 10, 100, 1);
        Tables.dicLvA[3].star = 7;
        // Every third level brings a gift.
        foreach (var row in Tables.dicLvA.Values) row.unlockItems = [row.id % 3 == 1 ? "1" : ""];
    }

    /// <param name="isBonus">A pointer multiplies the stars.</param>
    SuccessUI Open(bool isBonus = false)
    {
        Player.WinsUntilBonus = isBonus ? 0 : 1;
        var window = Module.Show<SuccessUI>()!;
        window.CloseAction += () => wentOn++;
        Engine.StepFor(.1);
        return window;
    }

    static void PointAt(SuccessUI window, float x)
    {
        var pointer = (RectNode)window.Get("pointer")!;
        pointer.StopTweens();
        pointer.Anchored = pointer.Anchored with { X = x };
    }

    [Fact]
    public void Hard_levels_always_end_with_the_pointer()
    {
        Tables.dicLvB.Add(1, new LvBConfig { id = 1 });
        Player.IsHard = true;
        var window = Open(isBonus: false);
        Engine.StepFor(5);
        Assert.Equal((true, 2), (IsSeen(window, "BtnAD"), Player.WinsUntilBonus));
    }

    /// <summary>Where it takes him doesn't change what he has won.</summary>
    [Fact]
    public void Whoever_goes_home_takes_the_stars_of_the_pointer_along()
    {
        (Player.Level, Settings.ActiveHomeLimit) = (3, 1);
        Game.AddStarCount(20);
        var window = Open(isBonus: true);
        Engine.StepFor(5);
        var (before, plain) = (Player.Star, int.Parse(Text(window, "PigTxt")));
        Click(window.Get("BtnHome")!);
        Assert.InRange(Player.Star - before, plain + 1, 5 * plain);
        Engine.StepFor(4);
        Assert.Equal((1, true), (wentOn, Player.WinBackHome));
    }

    [Fact]
    public void The_shout_leads_on_once_whether_the_player_waits_or_not()
    {
        foreach (var isHasty in (bool[])[false, true])
        {
            wentOn = 0;
            var shout = Module.Show<SuccessBeforeUI>()!;
            shout.CloseAction += () => wentOn++;
            Engine.StepFor(1.4);
            Assert.Equal(0, wentOn);
            if (isHasty) Click(shout.Get("BtnDirect")!);
            Engine.StepFor(.2);
            Assert.Equal(1, wentOn);
            Assert.Null(Module.GetUI<SuccessBeforeUI>());
            Engine.StepFor(3);
            Assert.Equal(1, wentOn);
        }
    }

    /// <summary>The ways on come up right where it was.</summary>
    [Theory, InlineData(-60, .12), InlineData(-60, .3), InlineData(60, .2)]
    public void Both_halves_of_a_double_click_only_skip_the_counting(float aside, double gap)
    {
        var window = Open();
        Engine.StepFor(1);
        var words = (RectNode)window.Get("Hurry")!;
        var at = words.ToScreen(words.Box.Center + new Vector2(aside, 0));
        for (var i = 0; i < 2; i++)
        {
            Engine.Input.Click(at.X, at.Y);
            while (Engine.Input.IsPlaying) Engine.Step();
            Engine.StepFor(gap);
        }
        Assert.Equal((true, null, 0), (window.Get("BtnGet")!.Active, Module.GetUI<LittleShowUI>(), wentOn));
        Engine.StepFor(.5);
        Click(window.Get("BtnGet")!);
        Engine.StepFor(2);
        Assert.Equal(1, wentOn);
    }

    [Fact]
    public void The_piggy_bank_keeps_its_coins_when_the_program_ends_right_then()
    {
        Open();
        Start();
        SampleGame.LoadPlayer();
        Assert.Equal((10, 7), (Player.SavingGoldCount, Player.Star));
    }

    [Fact]
    public void Stars_of_the_moves_game_count_in_the_week_too()
    {
        Settings.RankSpeed = [1, 1, 3];
        var before = Ranking.StarsOf(Ranking.LocalPerson);
        var window = Module.Show<StepWinUI>()!;
        Engine.StepFor(3);
        Click(window.Get("BtnGet")!);
        Engine.StepFor(2);
        Assert.Null(Module.GetUI<StepWinUI>());
        Assert.Equal(Player.Star, Ranking.StarsOf(Ranking.LocalPerson) - before);
        Assert.NotEqual(0, Player.Star);
    }

    [Fact]
    public void The_game_may_end_while_a_win_is_shown()
    {
        // There are no shows here that could be prepared.
        Desktop.Answer("isVideoReadyStatic", true);
        Started<VireRaziLogicModule>();
        Open();
        GameFrameEntry.Shutdown();
        Assert.DoesNotContain(Lines.All, line => line[0] == 'E');
    }

    [Fact]
    public void The_shout_stays_until_the_next_window_takes_its_stars_over()
    {
        var shout = Module.Show<SuccessBeforeUI>()!;
        shout.CloseAction += () => Module.Show<StepWinUI>();
        Engine.StepFor(1.4);
        for (var stars = shout.Get("Top")!; Module.GetUI<StepWinUI>() is not { IsViewReady: true }; Engine.Step()) Assert.True(stars.IsActive);
    }

    [Fact]
    public void Stars_count_in_the_race_that_is_on()
    {
        var told = new List<string>();
        Engine.LocalHosts.Add("races.test", (path, _, body) =>
        {
            if (path.EndsWith("competitionKnock", StringComparison.Ordinal)) told.Add(Encoding.UTF8.GetString(body!));
            return () => """{"code":0}"""u8.ToArray();
        });
        Desktop.Answer("getGameBizDomainStatic", "http://races.test");
        (Events.IsOpenLightning, Events.ActivLightCount) = (LightningType.normal, Player.Star);
        var window = Open();
        Engine.StepFor(3);
        Click(window.Get("BtnGet")!);
        Engine.StepFor(3);
        Assert.Contains("\"systemId\":2,\"score\":7", Assert.Single(told));
    }

    [Fact]
    public void Next_comes_after_a_while_or_with_a_press_and_pays_once()
    {
        var window = Open();
        Assert.Equal(("7", false), (Text(window, "CoinGetTxt"), window.Get("BtnGet")!.IsActive));
        Engine.StepFor(2.2);
        Assert.False(window.Get("BtnGet")!.IsActive);
        Engine.StepFor(.8);
        Click(window.Get("BtnGet")!);
        Click(window.Get("BtnGet")!);
        MsgDispatcher.SendMessage(GameEvent.CloseCommonRewardUI);
        Engine.StepFor(2);
        Assert.Equal((7, 1), (Player.Star, wentOn));
        Assert.Null(Module.GetUI<SuccessUI>());
        // They have landed, and don't come once more in the menu.
        Assert.Equal(0, Player.LastGetStar);

        // A press anywhere brings the button at once.
        window = Open();
        Engine.Input.Click(100, 100);
        Engine.StepFor(.5);
        Assert.True(window.Get("BtnGet")!.IsActive);
        Assert.Equal("7", Text(window, "PigTxt"));
    }

    /// <summary>Whoever presses on meanwhile has them sooner, but none of them is left in the air.</summary>
    [Theory, InlineData(0), InlineData(.1), InlineData(.3), InlineData(.9)]
    public void The_window_goes_after_the_last_star_has_landed(double pressed)
    {
        var window = Open(isBonus: true);
        Engine.StepFor(3.5);
        PointAt(window, 0);
        Engine.Step();
        Click(window.Get("BtnAD")!);
        for (var time = 0.0; !window.IsLeaving; time += .05)
        {
            if (pressed > 0 && time >= pressed) Engine.Input.Click(100, 100);
            Engine.StepFor(.05);
        }
        Assert.Equal((Text(window, "PigTxt"), "35"), (Text(window, "CoinTxt"), $"{Player.Star}"));
    }

    [Theory, InlineData(.1), InlineData(1.5)]
    public void Nobody_stops_a_pointer_that_he_has_not_seen(double pressed)
    {
        Open(isBonus: true);
        Engine.StepFor(pressed);
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(.5);
        Assert.Equal((0, 0), (Player.Star, wentOn));
    }

    [Fact]
    public void What_the_pointer_stands_on_is_paid_even_if_it_has_just_come_there()
    {
        var window = Open(isBonus: true);
        Engine.StepFor(3);
        PointAt(window, 150);
        Engine.StepFor(1);
        var button = (RectNode)window.Get("BtnAD")!;
        var at = button.ToScreen(button.Box.Center);
        PointAt(window, 0);
        Engine.Input.Press(at.X, at.Y);
        Engine.StepFor(.1);
        Engine.Input.Release();
        while (Player.Star == 0) Engine.StepFor(.1);
        Assert.Equal(7 * 5, Player.Star);
    }

    [Theory, InlineData(.2, 5), InlineData(.8, 2)]
    public void Who_presses_a_moment_late_hits_what_he_has_aimed_at(double late, int times)
    {
        var window = Open(isBonus: true);
        Engine.StepFor(3);
        PointAt(window, 0);
        Engine.StepFor(.5);
        PointAt(window, 150);
        Engine.StepFor(late);
        Click(window.Get("BtnAD")!);
        while (Player.Star == 0) Engine.StepFor(.1);
        Assert.Equal(7 * times, Player.Star);
    }

    [Theory]
    [InlineData(-9999, 3)]
    [InlineData(0, 5)]
    [InlineData(150, 2)]
    [InlineData(9999, 3)]
    public void A_video_brings_as_many_times_the_stars_as_the_pointer_says(float pointer, int times)
    {
        var window = Open(isBonus: true);
        Engine.StepFor(3);
        PointAt(window, pointer);
        Engine.Step();
        Assert.Equal(($"x{times}", $"{7 * times}"), (Text(window, "MultiTxt"), Text(window, "MultiCoinTxt")));
        Engine.StepFor(.8);
        Click(window.Get("BtnAD")!);
        while (Player.Star == 0) Engine.StepFor(.1);
        MsgDispatcher.SendMessage(GameEvent.CloseCommonRewardUI);
        Engine.StepFor(3);
        Assert.Equal((7 * times, 1), (Player.Star, wentOn));
    }

    /// <summary>The pointer is on its way when the player presses, and for long after.</summary>
    [Theory]
    [InlineData(2.8, .1)]
    [InlineData(2.9, .1)]
    [InlineData(3.4, 1.5)]
    [InlineData(3.8, .6)]
    public void What_stands_on_the_button_at_the_press_is_paid(double pressed, double released)
    {
        var window = Open(isBonus: true);
        Engine.StepFor(pressed);
        var (seen, button) = (int.Parse(Text(window, "MultiCoinTxt")), window.Get("BtnAD")!);
        var at = ((RectNode)button).ToScreen(((RectNode)button).Box.Center);
        Engine.Input.Press(at.X, at.Y);
        Engine.StepFor(released);
        var offered = Text(window, "MultiCoinTxt");
        Assert.True(int.Parse(offered) >= seen);
        Engine.Input.Release();
        while (Player.Star == 0) Engine.StepFor(.1);
        Assert.Equal(offered, $"{Player.Star}");
    }

    [Fact]
    public void The_gift_on_the_road_is_opened_from_here_once()
    {
        var window = Open();
        var direct = window.Get("BtnWinBoxDirect")!;
        direct.Parent!.Active = direct.Active = true;
        (Player.HasWonChest, Player.WinBoxLevel) = (true, 0);
        Tables.dicUseItem.Add(5, new UseItemConfig { id = 5, type = (int)ItemGroup.WinChest, propParams = ["101"] });
        for (var i = 0; i < 2; i++) Engine.Pointer.Submit(direct);
        Assert.Equal((false, 1), (Player.HasWonChest, Player.WinBoxLevel));
        Engine.StepFor(3);
        Click(window.Get("BtnGet")!);
        Engine.StepFor(2);
        Assert.Equal((7, 1), (Player.Star, wentOn));
    }

    [Fact]
    public void Who_leaves_the_game_before_has_the_stars_at_the_next_start()
    {
        int Saved()
        {
            var next = new GameMode();
            next.OnInit();
            return next.Star;
        }
        Open();
        Assert.Equal((0, 7), (Player.Star, Saved()));
        Engine.StepFor(3);
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(2);
        Assert.Equal((7, 7, 1), (Player.Star, Saved(), wentOn));
    }

    [Fact]
    public void The_piggy_bank_never_holds_more_than_it_can()
    {
        Player.SavingGoldCount = 95;
        var window = Open();
        Engine.StepFor(2);
        Assert.Equal((100, "Full", 1f), (Player.SavingGoldCount, Text(window, "PigInfo"), window.Get<Image>("PigFill")!.Fill));
        Assert.True(window.Get("PigAnim")!.Active);
        Module.CloseAllNow();
        // Nothing falls into a full one.
        Assert.False(Open().Get("PigAnim")!.Active);
    }

    [Fact]
    public void What_a_table_lacks_does_not_stop_the_way_on()
    {
        Settings.multiList = [];
        Settings.PigMax = 0;
        var window = Open();
        Engine.StepFor(3);
        Click(window.Get("BtnGet")!);
        Engine.StepFor(1);
        Assert.Equal((7, 1), (Player.Star, wentOn));
    }
}
