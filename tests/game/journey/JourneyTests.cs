using Varnlake.UI.MainMenu;
using static Varnlake.Known;

namespace Varnlake.Tests.Journeys;

public sealed class JourneyTests
{
    /// <summary>Windows, racks and saves as players get them.</summary>
    [Fact]
    public void From_a_fresh_start_with_breaks_and_a_crash()
    {
        Log.ToConsole = false;
        using var journey = new Journey(seed: 1);
        journey.PlayTo(3);
        journey.StartAgain(isKilled: true);
        Assert.Equal((3, 200), (Player.Level, Player.Coin));

        journey.PlayOn();
        journey.LeaveLevel("BtnHome");
        Assert.Equal((3, GameState.Main), (Player.Level, Game.GameState));
        journey.PlayTo(5);
        journey.LeaveLevel("BtnRestart");
        journey.PlayTo(8);
        journey.StartAgain(isKilled: false);

        // The last match counts, with the time that was left.
        var stars = 0;
        journey.End(game =>
        {
            stars = Player.Star + Player.CurrentLevelConfig.star + game.UIModule.GetUI<GameUI>()!.StarsForTime;
            game.OnGameSuccess();
        });
        journey.StartAgain(isKilled: true);
        Assert.Equal((9, stars), (Player.Level, Player.Star));
        journey.PlayTo(13);

        Assert.Empty(journey.DeadEnds);
        Assert.Empty(journey.Errors);
        // The first gifts come when they are planned.
        string[] gifts = ["4:UnlockItemTipUI", "5:CurrencyRewardUI", "8:UnlockItemTipUI"];
        Assert.Equal(gifts, gifts.Where(journey.Seen.Contains));
        // A look is enough for one win, and waits for one without a chest.
        var level = journey.Seen.Contains("11:CurrencyRewardUI") ? 12 : 11;
        Assert.Contains($"{level}:ClothTipUI", journey.Seen);
        Assert.DoesNotContain($"{level}:ModelShowUI", journey.Seen);
    }

    /// <summary>In the middle of a level, and on everything that is offered only once between two of them.</summary>
    [Fact]
    public void Nothing_is_lost_when_the_program_ends()
    {
        Log.ToConsole = false;
        using var journey = new Journey(seed: 2);
        foreach (var (level, offer) in ((int, string)[])[(11, "ClothTipUI"), (19, "ModelStoreUI"), (27, "DifficultUI"),
            (33, "ClothStore2UI")])
        {
            journey.PlayTo(level);
            // Looks are offered only to whoever can pay for one.
            if (offer == "ClothStore2UI") Player.CoinChange(true, 3000);
            journey.EndProgram(isKilled: true, seconds: 15);
            journey.PlayUntil(offer);
            journey.StartAgain(isKilled: true);
            journey.PlayUntil(offer);
            // After the next win, unless gifts and hard levels have their turn before.
            Assert.InRange(Player.Level, level, level + 4);
            journey.EndProgram(isKilled: false, seconds: 10);
        }
        Assert.Empty(journey.Errors);
        Assert.Empty(journey.DeadEnds);
    }

    [Theory]
    [InlineData(1, 12)]
    [InlineData(2, 45)]
    public void Whoever_presses_anything_at_any_moment_can_still_play_and_loses_nothing(int seed, int level)
    {
        Log.ToConsole = false;
        using var journey = new Journey(seed);
        journey.BeginAt(level);
        journey.PlayRecklessly(60);
        Assert.Empty(journey.DeadEnds);
        Assert.True(journey.Errors.Count == 0, string.Join('\n', journey.Errors));
    }

    [Fact]
    public void A_press_too_many_on_the_way_into_a_level_costs_no_booster()
    {
        Log.ToConsole = false;
        using var journey = new Journey(seed: 3);
        journey.BeginAt(6);
        Player.AddProp(PropType.Hint, 1);
        var held = Player.GetPropData(PropType.Hint).count;
        journey.PressOnTheWayIn("BtnHint");
        Assert.Equal(held, Player.GetPropData(PropType.Hint).count);
        // Once it stands, the same press helps.
        journey.EnterLevel();
        journey.PressIn("GameUI", "BtnHint");
        Assert.Equal(held - 1, Player.GetPropData(PropType.Hint).count);
    }

    /// <summary>Each of these once kept players from the menu, from a level or from the way out of one.</summary>
    [Fact]
    public void Mistakes_in_tables_keep_nobody_from_the_next_level()
    {
        Log.ToConsole = false;
        Assert.Null(TableFuzz.Play(
        [
            new("dicUseItem", "itemvalue", "2147483647"),
            new("dicGiftReward", "ActivityReward", "[{\"datas\":[2001]}]"),
            new("dicSkinCombo", "floor", "99"),
            new("dicLvA", "theme", "\"?\""),
            new("dicLvA", "itemCount", "0"),
            new("dicLvA", "scene", "1"),
            new("dicLvA", "chain", "2147483647"),
            new("dicLvA", "emptyPos", "-2147483648"),
            new("dicSceneMap", "Info", "[null]"),
            new("dicLvA", "Riddles", "[1]"),
            new("dicModelType", "property", "[\"?\"]"),
            new("dicBasePaper", "", "all"),
            new("dicWidgetPaper", "res", "[]"),
            new("dicPrefabSize", "size", "0"),
            new("setConfig", "TimeSlotCloseFail", "2147483647"),
            new("setConfig", "SuccessiveInfo", "[1e300]"),
            new("setConfig", "PigMax", "0"),
            new("setConfig", "ComboTxt", "[]"),
            new("setConfig", "HardGradeMax", "-1"),
        ], level: 20));
    }
}
