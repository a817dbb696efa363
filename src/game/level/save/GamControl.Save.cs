namespace Varnlake;

// A half-played level stands ready at the next start of the program, and the player goes on where he has stopped.
public sealed partial class GamControl
{
    string? tablesDigest;

    /// <summary>What the tables say of the level. With other racks or another time it is another one.</summary>
    string TablesDigest => tablesDigest ??= DigestTables(Player.Mode);

    static string DigestTables(string mode)
    {
        var level = Player.LevelOf(mode, Player.Level);
        return MD5Utils.MD5(JsonText.Write(Player.DicBuild[level.buildID]) + JsonText.Write(level.stepInfo) + level.duration);
    }

    /// <summary>How the level of this cycle was left; none for one that begins.</summary>
    internal LevelSave? Resumed { get; private set; }

    /// <summary>The next level of that mode was left half-played; of normal ones also the hard one before it.</summary>
    internal static bool IsLeft(string mode) => FindLeft(mode) != null || mode == GameMode.NormalMode && FindLeft(GameMode.HardMode) != null;

    /// <summary>It has had its boosters and its life, and nobody hears of another start.</summary>
    void GoOn()
    {
        if (Player.IsLevelNormal && FindLeft(GameMode.HardMode) != null) (Player.IsHard, Player.lastHardLevel) = (true, Player.Level);
        OnGameRestart();
        if (Resumed == null)
        {
            // The tables say something else of it by now: it begins like any other.
            EnterNextLevel();
            return;
        }
        startReportCycle = GameCycle;
        BeginLevel(null);
    }

    /// <summary>Every second level that begins. One that goes on stays what it was.</summary>
    internal bool IsOdd { get; private set; }

    /// <summary>Before a level is built.</summary>
    void TakeUp()
    {
        tablesDigest = null;
        Resumed = FindLeft(Player.Mode);
        IsOdd = Resumed?.isOdd ?? GameCycle % 2 == 1;
        (isPaid, PaidBoosters) = (Resumed is { isPaid: true }, [.. Resumed?.paidBoosters ?? []]);
        FreeBoosters = [.. Resumed?.freeBoosters ?? []];
        if (Resumed == null) return;
        (isUntouched, Player.hasUseProp, IsStarDouble) = (Resumed.isUntouched, Resumed.hasUsedProp, Resumed.isStarDouble);
        TakeUpCounts(Resumed);
        _comboCount = Resumed.combo;
        if (Resumed.hasShown) videoReviveCycle = GameCycle;
    }

    /// <summary>What the player has collected and done in it.</summary>
    internal void TakeUpCounts(LevelSave level) =>
        (StarCount, Events.CollectCount_Level, Steps) = (level.stars, level.eggs, level.steps);

    /// <summary>What the course of the game knows of the level.</summary>
    internal void Save(LevelSave level)
    {
        (level.player, level.tables, level.isOdd) = (NameOf(Player.Mode), TablesDigest, IsOdd);
        (level.isUntouched, level.hasUsedProp, level.isStarDouble) = (isUntouched, Player.hasUseProp, IsStarDouble);
        (level.isPaid, level.paidBoosters, level.hasShown) = (isPaid, [.. PaidBoosters], videoReviveCycle == GameCycle);
        level.freeBoosters = [.. FreeBoosters];
        (level.stars, level.eggs, level.steps) = (StarCount, Events.CollectCount_Level, Steps);
    }

    /// <summary>The level is over, one way or the other.</summary>
    internal void ForgetLevel()
    {
        Resumed = null;
        LevelFile.Of(Player.Mode).Forget();
    }

    /// <summary>Only if the tables still say the same of it.</summary>
    static LevelSave? FindLeft(string mode) =>
        LevelFile.Of(mode).Level is { } left && left.player == NameOf(mode) && left.tables == DigestTables(mode) ? left : null;

    /// <summary>Who plays, and how far he has come.</summary>
    static string NameOf(string mode) =>
        $"{Player.Id} {(mode == GameMode.StepMode ? Player.StepLevel : Player.Level)} {(mode == GameMode.HardMode ? Player.HardLevel : 0)}";
}
