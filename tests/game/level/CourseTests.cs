/*
 * Drives the game's course without real levels: menu, entering, pausing, restarting, saving,
 * reporting and sound. The constructor runs before every test case, since xunit builds a new
 * instance for each, and it packs the views and two almost empty scenes before it starts the
 * sample game. The tests then call Game directly or send messages through MsgDispatcher, and step
 * the engine where loading or fading needs frames. Results are read from Game, from the windows in
 * Module, from the log in Lines, and from told, where the names given to Note turn up.
 */
using Varnlake.Content;
using Varnlake.Tests.Core;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;
using Package = Varnlake.Tests.Resources.Package;

namespace Varnlake.Tests.Level;

/// <summary>From the start of the game into levels, through them again and home.</summary>
public sealed class CourseTests : WindowTest
{
    public CourseTests()
    {
        Begin(View<MainView>(), View<BotTagView>(), View<LoadView>(), View<BlackMaskView>(), View<GameView>(), ViewOf<GrowingUI>(),
            Scene("GameScene_1"), Scene("GameScene_2"));
        SampleGame.Begin();
        // Some tests compare told with an exact list or count, so a further name here can change
        // what they expect.
        Note("SetPrevious", "OnGameRestart");
    }

    /// <summary>
    /// Packs a scene of a single node that bears the scene's own name. That is enough for tests
    /// that only ask which scene is active. The pair of bundle path and bytes is the form in which
    /// Begin takes its content.
    /// </summary>
    internal static (string, byte[]) Scene(string name)
    {
        var piece = Piece.Scene(name, () => [new Node(name)]);
        return (piece.Bundle, new BundleWriter(piece.Bundle).Add(piece.Asset).ToBytes());
    }

    [Fact]
    public void The_last_restart_decides_in_which_scene_the_player_ends()
    {
        // The last entry decides: level 3 belongs to GameScene_1, while the fridge levels before
        // it ask for another scene.
        int[] levels = [SampleGame.FridgeLevel, 3, SampleGame.FridgeLevel, 3];
        // With 0 frames all four restarts fall into the same frame. With 1 to 7 each one meets the
        // scene change of the one before at a later point.
        for (var frames = 0; frames < 8; frames++)
        {
            foreach (var level in levels)
            {
                Player.Level = level;
                Game.OnGameRestart();
                for (var i = 0; i < frames; i++) Engine.Step();
            }
            // A change that is still under way gets a second to finish before the scene is read.
            Engine.StepFor(1);
            Assert.Equal("GameScene_1", Engine.Scenes.Active.Name);
        }
    }

    [Fact]
    public void A_pause_ends_with_its_level()
    {
        Game.EnterGame();
        Game.OnGamePause();
        Game.GoBackHome();
        Game.EnterGame();
        // The pause had set lockTime, and nobody has called OnGameResume. Going home and entering
        // again must clear it, or the clock of the new level would stand still.
        Assert.Equal((GameState.Gaming, false), (Game.GameState, Game.lockTime));
    }

    [Fact]
    public void Whoever_comes_home_finds_something_there()
    {
        Game.OnInit();
        Game.OnGameStart();
        Engine.StepFor(1);
        // Other windows may be open as well, so only these two names are compared, sorted because
        // the order of the keys does not matter here.
        Assert.Equal(["BotTagUI", "MainUI"], Module.UIList.Keys.Where(name => name is "MainUI" or "BotTagUI").Order());
        Game.EnterGame();
        // With every window gone, GoBackHome cannot rely on a menu left over from before and has
        // to open both itself.
        Module.CloseAllNow();
        Game.GoBackHome();
        Engine.StepFor(1);
        Assert.Equal(["BotTagUI", "MainUI"], Module.UIList.Keys.Where(name => name is "MainUI" or "BotTagUI").Order());
        Assert.Equal((GameState.Main, true), (Game.GameState, Game.IsInTheMainUI));
    }

    [Fact]
    public void Between_a_window_and_the_menu_nobody_sees_the_level()
    {
        Game.OnInit();
        Game.EnterGame();
        Module.Show<GrowingUI>();
        Engine.StepFor(1);
        // The very object is kept, because the loop below must tell a mask that stays from one
        // that is closed and opened again.
        var dark = Module.GetUI<BlackMaskUI>();
        Assert.NotNull(dark);
        Module.Close<GrowingUI>();
        Game.GoBackHome();
        var menu = Module.GetUI<MainUI>()!;
        // Checked before each step until the menu's view is ready: a single frame without the mask
        // would show the level.
        for (; !menu.IsViewReady; Engine.Step()) Assert.Same(dark, Module.GetUI<BlackMaskUI>());
        // The menu's background is already opaque when the wait ends, so the mask can go without
        // baring what lies behind.
        Assert.Equal(1, menu.Get("Bg")!.Need<CanvasGroup>().Alpha);
        Engine.StepFor(1);
        Assert.Null(Module.GetUI<BlackMaskUI>());
    }

    [Fact]
    public void A_level_begins_anew_also_when_its_offer_of_boosters_cannot_open()
    {
        Settings.PreviousLevel = 2;
        Game.OnInit();
        Game.OnGameStart();
        Engine.StepFor(1);
        var before = Game.GameCycle;
        Game.Play();
        Engine.StepFor(1);
        // GameCycle grows by one with a restart. Exactly one more shows that the level was begun
        // anew, and only once.
        Assert.Equal((GameState.Gaming, before + 1), (Game.GameState, Game.GameCycle));
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(8, true)]
    public void Whoever_has_come_further_elsewhere_leaves_the_old_level(int level, bool isHome)
    {
        // The player stands in level 3. If the message finds level 3 again, the game goes on; if
        // it finds 8, the level being played is out of date and the player is taken home.
        Game.OnInit();
        Player.Level = 3;
        Game.OnGameRestart();
        Game.EnterGame();
        Player.Level = level;
        MsgDispatcher.SendMessage("GF_LoginSynDataOver");
        Assert.Equal(isHome, Game.IsInTheMainUI);
    }

    [Fact]
    public void Nobody_has_to_play_without_the_bars_of_the_level()
    {
        var file = Package.FileOf(View<GameView>().Item1);
        // A file moved away makes loading the view of the level fail, although the menu's own view
        // is there.
        File.Move(file, file + ".lost");
        Game.OnInit();
        Game.OnGameStart();
        Engine.StepFor(1);
        // The menu stays shut while the level's view is missing, so that nobody can start a level
        // from it.
        Assert.Equal((true, null), (IsToldOfFiles, Module.GetUI<MainUI>()));

        File.Move(file + ".lost", file);
        // The same start goes on once the file is back. The pattern gives false for a missing menu
        // as well as for one whose view is not ready.
        TryAgain();
        Assert.Equal((false, true), (IsToldOfFiles, Module.GetUI<MainUI>() is { IsViewReady: true }));
    }

    /// <summary>
    /// Without lives a level begins only for a champion or when it is the taught one; otherwise one
    /// life is enough.
    /// </summary>
    [Theory]
    [InlineData(3, 1, false, true)]
    [InlineData(3, 0, false, false)]
    [InlineData(3, 0, true, true)]
    [InlineData(SampleGame.TaughtLevel, 0, false, true)]
    public void A_level_takes_a_life(int level, int lives, bool isChampion, bool begins)
    {
        (Player.Level, Events.Hp, Player.IsChampion) = (level, lives, isChampion);
        var isCalled = false;
        // The callback tells whether the level was really entered. When it is refused, the
        // callback is not run, the state stays Main and SetPrevious is not sent.
        Game.EnterGame(() => isCalled = true);
        Assert.Equal((begins, begins ? GameState.Gaming : GameState.Main), (isCalled, Game.GameState));
        Assert.Equal(begins ? ["SetPrevious"] : [], told);
    }

    [Fact]
    public void A_restart_builds_the_level_anew_or_changes_the_scene()
    {
        Game.AddStarCount(2);
        Game.OnGameRestart();
        // The two stars are lost with the restart, and the first restart brings the cycle to 1.
        Assert.Equal((1, 0), (Game.GameCycle, Game.StarCount));
        Player.Level = SampleGame.FridgeLevel;
        Game.OnGameRestart();
        // Two restarts but one message: the one that has to change the scene sends none. The third
        // finds its scene in place and sends the second message, while GameCycle has counted all
        // three.
        Assert.Equal(["OnGameRestart"], told);
        Game.OnGameRestart();
        Assert.Equal((3, 2), (Game.GameCycle, told.Count));
    }

    [Fact]
    public void What_opens_and_closes_elsewhere_sets_no_level_going()
    {
        // No level is running yet, so neither call may move the state away from Main.
        Game.OnGamePause();
        Game.OnGameResume();
        Assert.Equal(GameState.Main, Game.GameState);
        Game.EnterGame();
        Game.OnGamePause();
        Assert.Equal((GameState.Pause, true), (Game.GameState, Game.lockTime));
        Game.OnGameResume();
        Assert.Equal((GameState.Gaming, false), (Game.GameState, Game.lockTime));
        // A level that is already won must not fall back to Gaming because some window closes over
        // it.
        Game.GameState = GameState.Success;
        Game.OnGamePause();
        Game.OnGameResume();
        Assert.Equal(GameState.Success, Game.GameState);
    }

    [Fact]
    public void Levels_are_reported_once()
    {
        Game.EnterGame();
        // EnterGame has come first. Over the whole test only two starts are counted, one for each
        // round, and one failure.
        Game.ReportGameStart();
        Assert.Contains("mode_level:3,activity_name:Normal,activity_step_old:0,game_name:Normal", Last());
        (Player.IsChampion, Events.AllFailCount) = (true, 19);
        // AllFailCount stands at 19 and the report carries 20, so the failure being reported is
        // counted already.
        Game.ReportGameRestart(RestartType.False);
        Assert.Contains("mode_level:20,activity_name:AllFailCount", Last());
        Game.OnGameRestart();
        Game.ReportGameRestart(RestartType.True);
        Assert.Equal((2, 1), (Lines.Times("[<b>game_start</b>]"), Lines.Times("[<b>game_fail</b>]")));
        Assert.Contains("activity_name:Champion,activity_step_old:1", Last());

        // Without the quotation marks the expected text can be written plainly.
        string Last() => Lines.Last.Replace("\"", "");
    }

    /// <summary>Neither boosters nor a life are asked for, and its start has been told.</summary>
    [Fact]
    public void Who_has_left_a_level_half_played_goes_straight_on()
    {
        Tables.dicSceneMap.Add(0, new SceneMapConfig());
        (Settings.PreviousLevel, Events.Hp) = (1, 0);
        Leave();
        // Drops the running control as the end of the program would. What IsLeft finds afterwards
        // has to come from the saved file.
        RunningGame.Slot<GamControl>() = null;
        Assert.Equal((true, false), (GamControl.IsLeft("Normal"), GamControl.IsLeft("Step")));
        Game.Play();
        // The four stars were saved by Leave. No start is logged, and with no lives left the game
        // still goes on without asking for one.
        Assert.Equal((GameState.Gaming, 4, 0), (Game.GameState, Game.StarCount, Lines.Times("[<b>game_start</b>]")));
        Assert.Null(Module.GetUI<BuyHpUI>());

        Game.OnGameFail();
        Assert.False(GamControl.IsLeft("Normal"));
        // Saved a second time, because the defeat has already removed the first save and victory
        // must do the same.
        Leave();
        Game.OnGameSuccess();
        Assert.False(GamControl.IsLeft("Normal"));
    }

    [Fact]
    public void A_level_that_is_another_one_by_now_begins_anew()
    {
        Tables.dicSceneMap.Add(0, new SceneMapConfig());
        Leave();
        Player.Level++;
        // The save counts only for the level it was made in; putting the level back leaves the
        // duration as the one difference to test next.
        Assert.False(GamControl.IsLeft("Normal"));
        Player.Level--;
        // The duration stays changed, so that Play below also finds a save that no longer fits.
        Player.CurrentLevelConfig.duration++;
        Assert.False(GamControl.IsLeft("Normal"));
        // It costs what any other does.
        Events.Hp = 0;
        Game.Play();
        Assert.Null(Game.Resumed);
        Assert.NotNull(Module.GetUI<BuyHpUI>());
    }

    /// <summary>
    /// Makes a save of a half played level. The restart comes first because it sets the stars to
    /// zero; the four are added after it and reach the save through Game.Save.
    /// </summary>
    static void Leave()
    {
        var level = new LevelSave { racks = [new() { front = [new() { kind = "drink_7" }] }] };
        Game.OnGameRestart();
        Game.AddStarCount(4);
        Game.Save(level);
        LevelFile.Of("Normal").Keep(level, atOnce: true);
    }

    [Fact]
    public void A_defeat_ends_the_streak()
    {
        (Events.SuccessiveLevel, Events.CollectCount_Level) = (4, 2);
        Game.OnGameFail();
        // Hp is not set here, so the 4 rests on the lives that SampleGame gives, less one for the
        // defeat.
        Assert.Equal((4, 0, 0), (Events.Hp, Events.SuccessiveLevel, Events.CollectCount_Level));
    }

    [Fact]
    public void Goods_in_quick_succession_make_a_combo()
    {
        var combos = new List<object>();
        MsgDispatcher.AddEventListener("COMBO_TRIGGERED", args => combos.Add(args![0]));
        Settings.MAX_COMBO = 3;
        for (var i = 0; i < 4; i++) Game.OnComboTrigger(reset: false);
        Game.OnComboTimeout();
        Game.OnComboTrigger(reset: false);
        // Four goods give 1, 2, 3 and again 3, as MAX_COMBO caps the count. The timeout sends -1,
        // and the next good starts over at 1.
        Assert.Equal([1, 2, 3, 3, -1, 1], combos.Cast<int>());
    }

    [Fact]
    public void A_video_mutes_the_game_and_gives_back_what_the_player_had()
    {
        Game.OnInit();
        Player.Music = false;
        static (float, float) Volume() => (GlobalData.SoundGameVolume, GlobalData.MusicGameVolume);
        MsgDispatcher.SendMessage("SetVideoPause", true);
        // Both are silent during the video. Afterwards sound returns to 1 but music stays at 0,
        // because the player had switched it off.
        Assert.Equal((0, 0), Volume());
        MsgDispatcher.SendMessage("SetVideoPause", false);
        Assert.Equal((1, 0), Volume());

        // The program ended while one was on.
        MsgDispatcher.SendMessage("SetVideoPause", true);
        // The new control must not take the muted volumes for the player's wish, so after OnInit
        // the sound is back at 1.
        RunningGame.Slot<GamControl>() = null;
        Game.OnInit();
        Assert.Equal((1, 0), Volume());
    }

    [Fact]
    public void Music_begins_when_the_player_wants_some()
    {
        Player.Music = false;
        Game.ChangeBgm(true);
        // AudioRoot is only made when music is first wanted; asking for it with music switched off
        // leaves the scene as it was.
        Assert.Null(Engine.Scenes.Find("AudioRoot"));
        Player.Music = true;
        Game.SetBgm(true);
        Assert.NotNull(Engine.Scenes.Find("AudioRoot"));
    }

    [Fact]
    public void Only_a_few_windows_open_by_themselves()
    {
        for (var i = 0; i < 3; i++) Game.LimitShowUI<SetUI>();
        // The count is not held at zero: from 2, three calls lead to -1. Clearing sets it back to
        // 2.
        Assert.Equal(-1, Game.LimitCount);
        Game.ClearUILimit();
        Assert.Equal(2, Game.LimitCount);
    }
}
