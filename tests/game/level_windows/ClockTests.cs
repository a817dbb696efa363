using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.LevelWindows;

/// <summary>The clock of a level, and what stops it, fills it up and comes of it.</summary>
public sealed class ClockTests : GameUITest
{
    [Fact]
    public void The_clock_counts_play_and_ends_the_level()
    {
        Note("Insert_Time");
        Play(65);
        Engine.StepFor(0.6);
        Assert.Equal("01:05", TimeLeft);
        Engine.StepFor(4.9);
        Assert.Equal("01:00", TimeLeft);
        Action<bool>[] stops =
        [
            on => { if (on) Game.OnGamePause(); else Game.OnGameResume(); },
            on => Game.insertPause = on,
        ];
        foreach (var stop in stops)
        {
            stop(true);
            Engine.StepFor(3);
            stop(false);
        }
        Assert.Equal("01:00", TimeLeft);
        Engine.StepFor(59);
        Assert.Equal(["Insert_Time", "Insert_Time", "Insert_Time"], told);
        Assert.Equal(("00:01", GameState.Gaming), (TimeLeft, Game.GameState));
        Engine.StepFor(1.5);
        Assert.Equal(("00:00", GameState.Pause), (TimeLeft, Game.GameState));
    }

    [Fact]
    public void A_level_that_was_left_goes_on_with_its_time_and_stars()
    {
        Tables.dicSceneMap.Add(0, new SceneMapConfig());
        Level.duration = 65;
        Game.OnGameRestart();
        Game.AddStarCount(7);
        var left = new LevelSave { racks = [new() { front = [new()] }], time = 22, fullTime = 125 };
        Game.Save(left);
        LevelFile.Of("Normal").Keep(left, atOnce: true);
        Play(65);
        Engine.StepFor(.6);
        Assert.Equal(("00:22", "7"), (TimeLeft, Text(Hud, "TxtStar")));
        // Time is short: the clock rocks.
        Module.GetUI<GameUI>()!.GoOn(left);
        Engine.StepFor(1.8);
        Assert.NotEqual(Vector3.Zero, Hud.Get("Clock")!.LocalAngles);
        Game.OnGameFail();
        Play(65);
        Engine.StepFor(.6);
        Assert.Equal(("01:05", "0"), (TimeLeft, Text(Hud, "TxtStar")));
    }

    [Fact]
    public void What_was_paid_when_the_program_ended_comes_at_the_next_start()
    {
        Tables.dicSceneMap.Add(0, new SceneMapConfig());
        Level.duration = 65;
        Game.OnGameRestart();
        Game.NotePaid();
        var left = new LevelSave { racks = [new() { front = [new()] }], fullTime = 65 };
        Game.Save(left);
        LevelFile.Of("Normal").Keep(left, atOnce: true);
        Play(65);
        Module.GetUI<GameUI>()!.GoOn(left);
        Engine.StepFor(.3);
        Assert.Equal((GameState.Gaming, null, "01:01"), (Game.GameState, Module.GetUI<TimeFailUI>(), TimeLeft));
        // Only once.
        Game.OnTimeoutFail();
        Assert.NotNull(Module.GetUI<TimeFailUI>());
    }

    [Fact]
    public void A_level_without_limit_is_never_lost_and_takes_no_time()
    {
        Note("Insert_Time");
        Play(-1);
        MsgDispatcher.SendMessage("AddTime");
        MsgDispatcher.SendMessage("UseAddTimeProp");
        Engine.StepFor(70);
        MsgDispatcher.SendMessage("TimeToStar");
        Assert.Equal((GameState.Gaming, "", 0), (Game.GameState, TimeLeft, Game.StarCount));
        Assert.False(IsSeen(Hud, "Top"));
        Assert.Empty(told);
    }

    [Fact]
    public void A_booster_counts_a_whole_minute_onto_the_clock()
    {
        Play(100);
        Game.insertPause = true;
        MsgDispatcher.SendMessage("UseAddTimeProp");
        Engine.StepFor(5);
        Assert.Equal("02:40", TimeLeft);
    }

    [Theory]
    [InlineData("AddTime", 150, "03:31")]
    [InlineData("AddTime", 150, "02:41", 10)]
    [InlineData("AddTimeRevive", 150, "02:30")]
    [InlineData("AddTimeRevive", 20, "01:01")]
    public void More_time_never_takes_any(string message, int left, string after, params object[] args)
    {
        Play(left);
        if (args.Length > 0) MsgDispatcher.SendMessage(message, args);
        else MsgDispatcher.SendMessage(message);
        Assert.Equal(after, TimeLeft);
    }

    [Fact]
    public void Frost_ends_with_its_level()
    {
        Play(60);
        MsgDispatcher.SendMessage("UseFreezeProp", true);
        Assert.True(Player.isFreezing);
        MsgDispatcher.SendMessage("ShowGamePlay", false);
        Assert.False(Player.isFreezing);
    }

    [Fact]
    public void The_clock_rocks_once_however_long_it_is_frozen()
    {
        Play(32);
        Engine.StepFor(1.5);
        var tweens = Engine.Tweens.Count;
        MsgDispatcher.SendMessage("UseFreezeProp", true);
        Engine.StepFor(12);
        Assert.Equal("00:31", TimeLeft);
        Assert.InRange(Engine.Tweens.Count, 0, tweens);
        MsgDispatcher.SendMessage("AddTime");
        Assert.Equal(Quaternion.Identity, Hud.Get("Clock")!.LocalRotation);
    }

    [Theory]
    [InlineData("pause"), InlineData("freeze"), InlineData("more time"), InlineData("win"), InlineData("time is up")]
    public void The_last_seconds_are_red_until_the_clock_stands(string end)
    {
        Play(12);
        Engine.StepFor(1.5);
        var calm = Digits();
        Engine.StepFor(2);
        var hurried = Digits();
        Assert.NotEqual(calm, hurried);
        if (end == "time is up")
        {
            Engine.StepFor(12);
            Assert.Equal(("00:00", hurried), (TimeLeft, Digits()));
            MsgDispatcher.SendMessage("AddTimeRevive");
        }
        else if (end == "pause") Game.OnGamePause();
        else if (end == "win") Game.GameState = GameState.Success;
        else MsgDispatcher.SendMessage(end == "freeze" ? "UseFreezeProp" : "AddTime", [true]);
        Engine.Step();
        Engine.Step();
        Assert.Equal(calm, Digits());
        if (end != "pause") return;
        Game.OnGameResume();
        Engine.Step();
        Assert.Equal(hurried, Digits());

        (Color, Color) Digits() => Hud.Get<Label>("CountDownTxt") is var digits ? (digits!.Color, digits.Style.Line) : default;
    }

    [Theory]
    [InlineData(25, 3)]
    [InlineData(30, 3)]
    public void Time_that_is_left_becomes_stars(int left, int stars)
    {
        Settings.TimeToStarFactor = 1;
        Play(left);
        MsgDispatcher.SendMessage("TimeToStar");
        Assert.Equal(stars, Game.StarCount);
    }
}
