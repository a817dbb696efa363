/*
 * Checks what the player owns and how it is saved, repaired, rewarded, priced and limited by the
 * day. The constructor begins a game with known settings, and most expected numbers follow from
 * those. Crash begins the game again without saving, so whatever a test finds afterwards was
 * already on disk. Tests that need a particular save call Start first, write the file with
 * FileCrypto and then begin the game, because the models read their files on the way in.
 */
using System.Text.Json;
using Varnlake.Tests.Core;
using Varnlake.Tests.Level;

namespace Varnlake.Tests.GameData;

/// <summary>The player's record, purse and boosters.</summary>
public sealed class PlayerTests : SavedGameTest
{
    /// <summary>
    /// The test framework makes a new instance for each test, so each one begins with these
    /// settings.
    /// </summary>
    public PlayerTests() => Load();

    static void Load()
    {
        Started<TimeModule>();
        SampleGame.Begin();
        (Settings.ADCoin, Settings.ADCoinCount) = ([5, 8], 2);
        (Settings.ADCoinTime, Settings.AddGradeLevel) = (600, 2);
        Settings.HardGradeMax = 3;
        // Adding a key twice throws, so Load may run only once after each Start.
        Tables.dicStore.Add(1, new StoreConfig { Type = 6 });
    }

    /// <summary>The program ends without a chance to save.</summary>
    static void Crash()
    {
        Start();
        Load();
    }

    [Fact]
    public void A_new_player_has_some_of_each_booster_and_keeps_what_comes_in()
    {
        Assert.All(Enum.GetValues<PropType>(), prop => Assert.Equal(prop <= PropType.Stick ? 4 : 3, Held(prop)));
        Player.CoinChange(true, 100);
        Player.CoinChange(false, 30);
        var (coins, id) = (Player.Coin, Player.DeviceId);
        Assert.Equal(70, coins);
        Crash();
        // Income is written at once, spending is not: the 30 coins spent are back after the crash,
        // so 100 are found and not 70.
        Assert.Equal((100, id), (Player.Coin, Player.DeviceId));
    }

    [Fact]
    public void Of_two_computers_the_one_counts_that_has_won_more_levels_and_then_more_stars()
    {
        // Listed from least to most progress. Sorting is stable and begins with the reverse order,
        // so two saves that ranked alike would come out the wrong way round. Level 5 without stars
        // beats level 4 with 900, and at the same level a won mode beats 30 stars.
        string[] saves =
        [
            "", """{"level":4,"star":900}""", """{"level":5}""", """{"level":5,"star":30}""", """{"level":5,"wonMode":"Normal"}""",
            """{"level":6,"star":1}""",
        ];
        Assert.Equal(saves, saves.Reverse().OrderBy(Player.ProgressOf));
        // One that makes no sense is not taken from a server.
        foreach (var save in (string[])["""{"level":0}""", """{"propList":[null]}""", "[]"])
            Assert.Throws<JsonException>(() => Player.Check(save));
    }

    /// <summary>Else what was bought on another computer would be undone there.</summary>
    [Fact]
    public void What_a_start_does_by_itself_was_not_played()
    {
        Player.CoinChange(true, 100);
        Player.NoteWin(60, feedsPig: true);
        DataManagerPool.Instance.SaveData();
        // The level is still the old one here. The next start counts the win and raises it by one,
        // yet what counts as played has to stay the same.
        var (level, won) = (Player.Level, Played());
        Start();
        // The new version of the game has one more look.
        Tables.dicSkinCombo.Add(99, new SkinComboConfig { id = 99, get = Theme.ForCoins, cost = 900 });
        Started<TimeModule>();
        // With null the level comes from the save instead of being set by the sample game.
        SampleGame.Begin(level: null);
        DataManagerPool.Instance.SaveData();
        Assert.Equal((level + 1, won), (Player.Level, Played()));
        // The counter-check: a look that has nothing left to pay is the player's doing and must
        // show up in Played.
        Looks.ThemeList[^1].cost = 0;
        Looks.OnSave();
        Assert.NotEqual(won, Played());

        // Reads the files and not the models in memory, so the data has to be saved before each
        // call.
        static string Played() =>
            string.Join('\n', new DataManagerBase[] { Player, Looks }.Select(model => model.PlayedIn(model.ReadLocalData())));
    }

    /// <summary>
    /// The 70 coins of the broken save are not taken over in any case. With the backup the 100 from
    /// before return; without it the player begins anew with 0.
    /// </summary>
    [Theory]
    [InlineData(true, 100, """{"coin":70,"propList":[null]}""")]
    [InlineData(false, 0, """{"coin":70,"propList":[null]}""")]
    [InlineData(true, 100, """{"coin":70,"level":0}""")]
    public void A_save_that_reads_but_makes_no_sense_never_stops_the_game(bool hasGoodCopy, int coins, string save)
    {
        Player.CoinChange(true, 100);
        var path = GamePath.Instance.VireRaziDataPath + "GameMode.txt";
        FileCrypto.SaveDataFile("GameMode", save, perUser: true);
        if (!hasGoodCopy) File.Delete(path + ".bak");
        Crash();
        Assert.Equal((coins, 4), (Player.Coin, Held(PropType.Hint)));
        Assert.True(File.Exists(path + ".damaged"));

        // The same text coming from the server is turned down too and changes nothing.
        DataManagerPool.Instance.OnServerData("GameMode", save);
        Assert.Equal((coins, 4), (Player.Coin, Held(PropType.Hint)));
    }

    [Theory]
    [InlineData("[null]")]
    [InlineData("""[{"day":1,"isGet":1}]""")]
    public void A_week_of_gifts_that_is_not_whole_keeps_nobody_from_the_menu(string week)
    {
        // The save claims day 7 but holds one day at most, so it is set aside and a fresh week
        // begins with a gift to take.
        FileCrypto.SaveDataFile("DailySignMode", $$"""{"SignDatas":{{week}},"Cur_SignDay":7}""", perUser: true);
        var gifts = new DailySignMode();
        DataManagerPool.Instance.AddModel(gifts);
        Assert.Equal((true, false), (gifts.HasGift, gifts.IsTaken(7)));
        Assert.True(File.Exists(GamePath.Instance.VireRaziDataPath + "DailySignMode.txt.damaged"));
    }

    [Theory]
    [InlineData(false, 5)]
    // Once there is a new file the old one is history.
    [InlineData(true, 9)]
    public void The_save_of_an_older_version_is_taken_over(bool hasNew, int coins)
    {
        // The constructor has already begun a game. Its file and the backup must both go, or they
        // would be found before the save under the older name.
        Start();
        FileCrypto.SaveDataFile("GameModel", """{"coin":5}""", perUser: true);
        var path = GamePath.Instance.VireRaziDataPath + "GameMode.txt";
        File.Delete(path);
        File.Delete(path + ".bak");
        if (hasNew) FileCrypto.SaveDataFile("GameMode", """{"coin":9}""", perUser: true);
        Load();
        Assert.Equal(coins, Player.Coin);
    }

    [Fact]
    public void What_a_save_gives_as_nothing_is_as_in_a_new_one()
    {
        // A list that is null is filled as for a new player, and the rest of the save, 5 coins and
        // 2 lives, is kept. A list with a null entry, by contrast, has the whole save rejected.
        Start();
        FileCrypto.SaveDataFile("GameMode", """{"coin":5,"propList":null,"championAreaList":null}""", perUser: true);
        FileCrypto.SaveDataFile("ActMode", """{"hp":2,"barrierPlayerList":null,"starNode":null}""", perUser: true);
        Load();
        Assert.Equal((5, 4, 2), (Player.Coin, Held(PropType.Hint), Events.Hp));
    }

    [Fact]
    public void Numbers_that_nobody_can_have_reached_are_no_hindrance()
    {
        Start();
        FileCrypto.SaveDataFile("GameMode", """{"hardLevel":0,"stepLevel":2147483647,"starBoxLevel":-2}""", perUser: true);
        Started<TimeModule>();
        SampleGame.Begin(level: null);
        Assert.Equal((1, 1, 100), (Player.CurrentLevelConfig.id, Player.HardLevel, Player.GetStarChestConfig.itemvalue));
        // The largest int is brought down by at least one, so that adding 1 for the next level
        // can't overflow.
        Assert.InRange(Player.StepLevel, 1, int.MaxValue - 1);
    }

    /// <summary>Coins and boosters are kept in one file, those that run for a while in another.</summary>
    [Fact]
    public void A_chest_is_opened_whole_or_not_at_all_whenever_the_program_ends()
    {
        void Fill()
        {
            Tables.dicUseItem.Add(5, new UseItemConfig { id = 5, type = (int)ItemGroup.WinChest, propParams = ["401"] });
            Tables.dicGiftReward.Add(401, new GiftRewardConfig
            {
                ActivityReward = [new() { datas = [2001, 80] }, new() { datas = [3003, 2] }, new() { datas = [4007, 9] }],
            });
        }
        Fill();
        Player.HasWonChest = true;
        DataManagerPool.Instance.SaveData();
        var moments = new List<string>();
        // Each log line is taken as a moment at which the program might end: the data folder is
        // copied as it is right then, to a name with a running number.
        void Keep(LogEntry line)
        {
            moments.Add($"{Data}.{moments.Count}");
            Copy(Data, moments[^1]);
        }
        Log.Written += Keep;
        Events.FindWinChest();
        // Must come before the restarts below, which may log lines of their own and would add to
        // the list being walked through.
        Log.Written -= Keep;

        var states = new List<string>();
        foreach (var moment in moments)
        {
            // Moving a folder fails if the target exists, so the present data has to go first.
            Directory.Delete(Data, recursive: true);
            Directory.Move(moment, Data);
            Crash();
            states.Add($"{Player.HasWonChest} {Player.Coin} {Held(PropType.Freeze)} {Events.IsPropTime_AddStar}");
        }
        // Either the chest is still there and nothing was given, or it is gone and everything was:
        // 80 coins, 4 + 2 freezes and the running booster. Both states must turn up, so the copies
        // have to span the change.
        Assert.Equal(["True 0 4 False", "False 80 6 True"], states.Distinct());
    }

    [Fact]
    public void What_the_star_box_has_shown_is_still_in_it_after_a_crash()
    {
        Events.SetStarBoxID();
        Crash();
        Assert.Equal(101, Events.StarBoxID);
    }

    /// <summary>
    /// The expected text gives coins, keys, freezes and lives; untouched it is "0 1 4 5". Reward
    /// 2004 adds one key although the amount is 5, and 2002 moves none of the four.
    /// </summary>
    [Theory]
    [InlineData(2001, 40, "40 1 4 5")]
    [InlineData(2002, 40, "0 1 4 5")]
    [InlineData(2004, 5, "0 2 4 5")]
    [InlineData(3003, 2, "0 1 6 5")]
    public void Rewards_by_their_id(int id, int amount, string expected)
    {
        var told = 0;
        MsgDispatcher.AddEventListener(GameEvent.OnCoinChange, _ => told++);
        Player.AddReward(id, amount);
        Assert.Equal(expected, $"{Player.Coin} {Player.Ckey} {Held(PropType.Freeze)} {Events.Hp}");
        // Listeners are told once in each case, even if the coins stay as they are.
        Assert.Equal(1, told);
    }

    [Fact]
    public void What_is_switched_off_stays_off_in_a_game_that_was_killed()
    {
        // No save is called for, so each switch has to write itself to disk.
        Player.Voice = Player.Music = Player.Vibrates = false;
        Crash();
        Assert.Equal((false, false, false), (Player.Voice, Player.Music, Player.Vibrates));

        // One alone, too.
        Player.Music = true;
        Crash();
        Assert.Equal((false, true, false), (Player.Voice, Player.Music, Player.Vibrates));
    }

    [Fact]
    public void A_booster_that_is_used_is_gone_and_reported_with_the_mode()
    {
        (Player.IsHard, Events.AllPropCount) = (true, 28);
        Player.UseOneProp(PropType.Freeze);
        Assert.Equal(3, Held(PropType.Freeze));
        Assert.True(Lines.Have("""item_count":3,"mode_name":"None","mode_level":3,"game_name":"Hard"}"""));
        Player.UseOneProp(PropType.Freeze);
        // Two uses give three lines: one for each, and one more as the total goes from 28 to 30.
        Assert.Equal((3, 1), (Lines.Times("[<b>item_cost</b>]"), Lines.Times("\"item_count\":30")));
    }

    [Fact]
    public void Boosters_that_run_for_a_while_are_rewards_too()
    {
        Player.AddReward(4005, 30);
        Player.AddReward(4007, 1);
        Assert.True(Events.IsPropTime_Magnet && Events.IsPropTime_AddStar);
        Assert.False(Events.IsPropTime_AddTime);
    }

    [Fact]
    public void Coins_for_videos_come_anew_every_day_also_in_the_new_year()
    {
        Time.UtcNow = new DateTime(2030, 12, 31, 12, 0, 0, DateTimeKind.Utc);
        Engine.Step();
        // Two rounds, as many as the settings allow in a day.
        for (var i = 0; i < 2; i++)
        {
            Assert.True(Player.CheckADCoin());
            var amount = Player.ADCoin;
            // The setting [5, 8] stands for tens with the upper end left out: 5, 6 or 7 times 10.
            Assert.Contains(amount, (int[])[50, 60, 70]);
            // An empty purse makes the coins after the claim equal to the amount promised.
            Player.CoinChange(false, Player.Coin);
            Player.GetADCoin();
            Assert.Equal((amount, 600, false), (Player.Coin, Player.ADCoinCD(), Player.CheckADCoin()));
            Time.Advance(600);
            Engine.Step();
        }
        // The wait of 600 seconds is over, so it is the day's count that is used up. Noon plus
        // twice 600 seconds plus 12 hours is 0:20 on January 1.
        Assert.False(Player.CheckADCoin());
        Time.Advance(12 * 3600);
        Engine.Step();
        Assert.True(Player.CheckADCoin());
    }

    [Theory]
    // It was hours fast, or a day; and somebody hopes for more by setting it back.
    [InlineData(-3 * 3600)]
    [InlineData(-24 * 3600)]
    public void A_clock_that_goes_back_neither_delays_them_nor_brings_new_ones(int seconds)
    {
        Time.UtcNow = new DateTime(2030, 7, 2, 12, 0, 0, DateTimeKind.Utc);
        Engine.Step();
        Assert.True(Player.CheckADCoin());
        Player.GetADCoin();
        Time.UtcNow = Time.UtcNow.AddSeconds(seconds);
        Engine.Step();
        // The wait is cut to the full 600 seconds instead of growing by the hours set back, and
        // one claim is left, not two, though the second case lands on another date.
        Assert.Equal((false, 600, 1), (Player.CheckADCoin(), Player.ADCoinCD(), Player.ADCoinCount));
        Time.Advance(600);
        Engine.Step();
        Assert.Equal((true, 1), (Player.CheckADCoin(), Player.ADCoinCount));
    }

    /// <summary>The last ones came on a computer whose clock was years fast.</summary>
    [Fact]
    public void Nobody_waits_for_the_first_coins_of_a_day()
    {
        // All 2 claims are still left, so none was made today and the last time, though far ahead,
        // imposes no wait.
        Player.ADCoinCount = 2;
        Player.LastADCoinTime = TimeData.GetNowDateTime().AddYears(3);
        Assert.True(Player.CheckADCoin());
        Player.GetADCoin();
        Assert.False(Player.CheckADCoin());
    }

    [Fact]
    public void Coins_left_over_from_a_time_with_more_of_them_a_day_are_no_treasure()
    {
        (Settings.ADCoinCount, Player.ADCoinCount, Player.LastADCoinTime) = (1, 3, TimeData.GetNowDateTime());
        // The 3 left over count as no more than the 1 now allowed. That is a full day's worth, so
        // there is no wait even though the last claim was just now.
        Assert.True(Player.CheckADCoin());
        Player.GetADCoin();
        Assert.False(Player.CheckADCoin());
    }

    [Fact]
    public void Levels_grow_harder_for_those_who_win_without_help()
    {
        void Win(int times)
        {
            for (var i = 0; i < times; i++) Player.CheckHardGrade();
        }
        // Two wins make a grade, so 20 would make 10, but the settings stop at 3.
        Win(20);
        Assert.Equal(3, Player.HardGrade);
        Player.hasUseProp = true;
        Win(1);
        Assert.Equal((0, false), (Player.HardGrade, Player.hasUseProp));
        Win(2);
        // The grade earned is hidden while the player is below the start level, not lost: it shows
        // again as 1 once the start level is 0.
        Player.HardGradeStartLevel = 50;
        Assert.Equal(0, Player.HardGrade);
        Player.HardGradeStartLevel = 0;
        Assert.Equal(1, Player.HardGrade);
        Player.ClearHardGrade();
        Assert.Equal(0, Player.HardGrade);
    }

    [Fact]
    public void Prices_rise_with_every_pack_and_stay_at_the_last()
    {
        Tables.dicUseItem[3001].wholesalePrice = [3, 1, 30, 40];
        Settings.RevivePrice = [100, 200];
        var prices = new List<int>();
        for (var i = 0; i < 3; i++)
        {
            prices.AddRange([Player.GetPropPrice(PropType.Hint), Player.RevivePrice]);
            (Player.HintPriceCount, Player.ReviveCount) = (i + 1, i + 1);
        }
        // Hints cost 30, then 40, read from the third number on; a count beyond the end stays at
        // the last price. Reviving goes 100, 200, 200 in the same way.
        Assert.Equal([30, 100, 40, 200, 40, 200], prices);
        Assert.Equal(500, Player.GetPropPrice(PropType.Freeze));
    }
}
