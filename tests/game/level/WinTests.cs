/*
 * Drives the game from a win or a defeat to whatever follows and checks level, coins, offers and
 * game state. The constructor fills the tables through SampleGame, enters level 3 and notes four
 * messages, whose order of arrival ends up in told. Win reports a success and lets three seconds
 * pass, by which time the game has gone on to the next level or home. Tests therefore change
 * settings and table rows before they call it.
 */
using Varnlake.Tests.UI;

namespace Varnlake.Tests.Level;

/// <summary>What follows a win and a defeat, where none of the windows in between can open.</summary>
public sealed class WinTests : WindowTest
{
    public WinTests()
    {
        Begin(CourseTests.Scene("GameScene_1"), CourseTests.Scene("GameScene_2"));
        // The tables and the player must be there before the game is initialised and entered.
        SampleGame.Begin();
        new Node("tool").Add<MyCustomTool>();
        Game.OnInit();
        Game.EnterGame();
        Note("OnGameSuccess", "TimeToStar", "OnGameRestart", "SetPrevious");
    }

    void Win()
    {
        Game.OnGameSuccess();
        Engine.StepFor(3);
    }

    [Fact]
    public void A_win_counts_once_and_leads_to_the_next_level()
    {
        Game.OnGameSuccess();
        Game.OnGameSuccess();
        Engine.StepFor(.4);
        // The win is announced with a delay. Two reports in a row still give one announcement and
        // one level, from 3 to 4.
        Assert.Empty(told);
        Engine.StepFor(3);
        Assert.Equal(["OnGameSuccess", "TimeToStar", "OnGameRestart", "SetPrevious"], told);
        Assert.Equal((4, 1, GameState.Gaming), (Player.Level, Game.GameCycle, Game.GameState));
        MsgDispatcher.SendMessage("Success");
        Win();
        // The Success message and the Win after it together count as one win, so the level is 5
        // and not 6.
        Assert.Equal(5, Player.Level);
    }

    [Fact]
    public void A_level_that_begins_right_after_a_win_is_still_to_be_won()
    {
        Game.OnGameSuccess();
        Engine.StepFor(.2);
        // The restart falls into the delay before the announcement, which must then be dropped, or
        // the new level would be won at once.
        Game.OnGameRestart();
        Engine.StepFor(1);
        Assert.DoesNotContain("OnGameSuccess", told);
    }

    /// <summary>Each would be the end of the game if a step took it for granted.</summary>
    [Theory]
    [InlineData("ADSort", 7)]
    [InlineData("WinUIType", 9)]
    [InlineData("PigMax", 0)]
    [InlineData("Evaluate", 1)]
    [InlineData("JumpSlot", 1)]
    [InlineData("HasShop", 1)]
    public void No_setting_stops_a_win(string setting, int value)
    {
        // The field is found by its name, so renaming one in SetConfig breaks its case at run time
        // and not when compiling.
        typeof(SetConfig).GetField(setting)!.SetValue(Settings, value);
        Win();
        Assert.Equal((4, GameState.Gaming), (Player.Level, Game.GameState));
    }

    [Fact]
    public void No_column_of_a_level_stops_a_win()
    {
        Settings.OpenSkinShop = Settings.OpenModelGift = 1;
        foreach (var level in Tables.dicLvA.Values)
        {
            (level.skin, level.unlockItems) = ([9, 9], level.id % 2 == 0 ? ["1"] : ["a", "b"]);
            (level.shop, level.purchase, level.hard, level.main) = (1, 3, 1, level.id == 8 ? 1 : 0);
        }
        // Runs through levels 3 to 8. Winning the hard round doesn't raise the level, so a hard
        // level takes two wins. Level 8 has main set, which is why the last win ends at home.
        for (var level = 3; level < 9; level++)
        {
            // Each level is hard the first time.
            if (Player.IsHard) Win();
            Assert.Equal((level, false), (Player.Level, Player.IsHard));
            Win();
        }
        Assert.Equal((9, GameState.Main, true), (Player.Level, Game.GameState, Game.IsInTheMainUI));
    }

    [Fact]
    public void A_level_that_was_won_stays_won_when_the_program_ends_right_then()
    {
        Game.OnGameSuccess();
        // No time passes after the success, so the new level must already be saved. The second
        // start checks that loading doesn't count the win again.
        Start();
        SampleGame.LoadPlayer();
        Assert.Equal(4, Player.Level);
        Start();
        SampleGame.LoadPlayer();
        Assert.Equal(4, Player.Level);
    }

    [Fact]
    public void What_a_win_brings_is_found_when_the_program_ends_before_it_is_taken()
    {
        // The chest stands before level 11, where streaks begin.
        Player.Level = 10;
        Player.CurrentLevelConfig.star = 10;
        (Settings.SuccessiveOpen, Settings.SuccessiveLevel) = (1, 11);
        Tables.dicActData.Add((int)ActivitySystem.StarX, new ActDataConfig { OpenWeekTime = [1, 7] });
        Game.AddStarCount(5);
        Game.OnGameSuccess();
        // The first start pays out what was pending and the second must not pay it again, so both
        // expect the same numbers: 5 stars collected plus 10 of the level make 15, the chest holds
        // 80 coins, and the piggy bank gets its 20.
        for (var starts = 0; starts < 2; starts++)
        {
            Start();
            Tables.setConfig = new SetConfig { PigAddCount = 20, PigMax = 100, HasShop = 1 };
            SampleGame.LoadPlayer();
            Tables.dicUseItem.Add(5, new UseItemConfig { id = 5, type = (int)ItemGroup.WinChest, propParams = ["401"] });
            Tables.dicGiftReward.Add(401, new GiftRewardConfig { ActivityReward = [new() { datas = [2001, 80] }] });
            Game.OnInit();
            Assert.Equal((11, 15, 80, 1), (Player.Level, Player.Star, Player.Coin, Player.WinBoxLevel));
            Assert.Equal((15, 1, 20), (Player.StarX, Events.SuccessiveLevel, Player.SavingGoldCount));
        }
    }

    /// <param name="home">Where the way leads.</param>
    [Theory]
    [InlineData("", false)]
    [InlineData("button", true)]
    [InlineData("button before a new look", true)]
    [InlineData("milestone", true)]
    [InlineData("milestone while all stay", false)]
    [InlineData("tournament", true)]
    [InlineData("step mode opens", true)]
    [InlineData("step mode that the player knows of", false)]
    public void Some_wins_lead_home(string reason, bool home)
    {
        (Settings.BackHomeLimit, Settings.StepStartLevel) = (reason.EndsWith("stay") ? 9 : 1, 4);
        // The words of the reason switch the conditions on, so a new case must keep to these
        // beginnings and endings. For example, "milestone while all stay" marks level 3 as a
        // milestone but raises BackHomeLimit to 9, and the player stays.
        Player.WinBackHome = reason.StartsWith("button");
        if (reason.EndsWith("look"))
        {
            Looks.ThemeList.Add(new Theme { get = Theme.ForCoins, cost = 500 });
            // The index points at the theme just added, and the row is that of level 4, the one
            // reached by the win.
            Tables.dicLvA[4].skin = [Looks.ThemeList.Count - 1, 2];
        }
        if (reason.StartsWith("milestone")) Tables.dicLvA[3].main = 1;
        Player.IsChampion = reason == "tournament";
        if (reason.StartsWith("step")) Settings.StepOpen = 1;
        if (reason.EndsWith("knows of")) Game.popModel.KeepHello("BtnStep");
        Win();
        Assert.Equal(home ? GameState.Main : GameState.Gaming, Game.GameState);
        // A win in the tournament leaves the level at 3, while the others raise it to 4.
        Assert.Equal((reason == "tournament" ? 3 : 4, true), (Player.Level, Player.IsLevelNormal));
    }

    /// <summary>Home leads home.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void What_is_offered_after_a_win_waits_for_whoever_goes_home(bool goesHome)
    {
        Tables.dicLvA[4].skin = [1, 2];
        Player.WinBackHome = goesHome;
        Win();
        // OfferLevel stays at 3 while the offer of level 4 is put off, and moves to 4 when the
        // player goes straight on.
        Assert.Equal(goesHome ? 3 : 4, Player.OfferLevel);
        if (goesHome) Game.Play();
        Win();
        Assert.Equal(5, Player.OfferLevel);
    }

    [Fact]
    public void What_is_offered_after_a_win_waits_where_a_hard_level_comes_next()
    {
        (Tables.dicLvA[4].skin, Tables.dicLvA[4].hard) = ([1, 2], 1);
        Tables.dicLvB.Add(1, new LvBConfig { id = 1 });
        Win();
        Assert.Equal((true, 3), (Player.IsHard, Player.OfferLevel));
        Win();
        Win();
        // Level 4 takes two wins, its hard round and its normal one. The offer level catches up
        // with the second.
        Assert.Equal((5, 5), (Player.Level, Player.OfferLevel));
    }

    [Theory, InlineData(100, 0, false), InlineData(100, 1, true), InlineData(50, 0, true)]
    public void So_does_the_piggy_bank_and_until_it_is_full(int savings, int hard, bool waits)
    {
        (Settings.PigMax, Player.SavingGoldCount) = (100, savings);
        (Tables.dicLvA[3].purchase, Tables.dicLvA[4].hard) = (LvAConfig.PiggyBank, hard);
        Tables.dicLvB.Add(1, new LvBConfig { id = 1 });
        Win();
        // A full bank of 100 is offered at once if the next level isn't hard. With a hard one
        // next, or with 50 saved, the offer is still there to be taken here.
        Assert.Equal(waits, Player.TakePigOffer());
    }

    [Fact]
    public void A_hard_level_waits_for_whoever_goes_home_first()
    {
        Tables.dicLvA[4].hard = 1;
        Tables.dicLvB.Add(1, new LvBConfig { id = 1 });
        Player.WinBackHome = true;
        Win();
        // At home the level isn't hard yet. That is decided when play begins.
        Assert.Equal((GameState.Main, false), (Game.GameState, Player.IsHard));
        Game.Play();
        Assert.True(Player.IsHard);
    }

    /// <summary>The player needn't go home for them, and what is offered besides comes after the next win.</summary>
    [Fact]
    public void All_gifts_of_a_win_open_at_once_and_on_the_way_to_the_next_level()
    {
        Tables.dicGiftReward.Add(101, new GiftRewardConfig { ActivityReward = [new() { datas = [2001, 60] }] });
        Tables.dicUseItem.Add(5, new UseItemConfig { id = 5, type = (int)ItemGroup.WinChest, propParams = ["101"] });
        Tables.dicLvA[4].skin = [1, 2];
        (Player.Star, Player.HasWonChest) = (Player.TargetStar, true);
        Win();
        Assert.Equal((4, GameState.Gaming, 3), (Player.Level, Game.GameState, Player.OfferLevel));
        // The star chest and the win chest both lead to gift 101 with 60 coins, which makes 120. A
        // further win chest brings 180, and the third win has no gift, so the offer level moves
        // from 3 to 6.
        Assert.Equal((1, 1, 120), (Player.StarBoxLevel, Player.WinBoxLevel, Player.Coin));
        Player.HasWonChest = true;
        Win();
        Assert.Equal((180, 3), (Player.Coin, Player.OfferLevel));
        Win();
        Assert.Equal((180, 6), (Player.Coin, Player.OfferLevel));
    }

    [Fact]
    public void A_level_can_be_lost_once_and_given_up()
    {
        Game.OnStuckFail();
        Game.OnTimeoutFail();
        Engine.StepFor(1);
        // There is no window to go on with, so the level begins anew.
        Assert.Equal((3, 1, 1, 4), (Player.Level, Game.GameCycle, Game.previousFailCycle, Events.Hp));
        Assert.Equal(GameState.Gaming, Game.GameState);
        Game.OnTimeoutFail();
        // Revived before any time has passed, the level goes on with its clock unlocked and
        // doesn't begin anew.
        Game.TimeRevive();
        Assert.Equal((GameState.Gaming, false), (Game.GameState, Game.lockTime));
    }
}
