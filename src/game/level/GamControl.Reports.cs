namespace Varnlake;

/// <summary>Who starts a level again.</summary>
public enum RestartType
{
    /// <summary>A window that has already told of the defeat.</summary>
    None = 0,

    /// <summary>The next level, or another kind.</summary>
    True = 1,

    /// <summary>A player who gives up a level that runs.</summary>
    False = 2,
}

// What the makers of the game hear of levels.
public sealed partial class GamControl
{
    int startReportCycle = -1;

    /// <summary>Once for each start.</summary>
    public void ReportGameStart()
    {
        if (!activityModel.HpOpen || activityModel.Hp > 0) ReportGameStart_Hp();
    }

    /// <summary>The same right after a life was given.</summary>
    public void ReportGameStart_Hp()
    {
        if (startReportCycle == GameCycle) return;
        startReportCycle = GameCycle;
        ReportManager.Instance.NewReportGameStart(AboutLevel(new game_start()));
    }

    public void ReportGameFail()
    {
        ReportManager.Instance.NewReportGameFail(AboutLevel(new game_fail()));
        var fails = ++activityModel.AllFailCount;
        if (fails is 20 or 30 or 40 or 50 or 60)
            ReportManager.Instance.OnNewEvent(new item_cost { activity_name = "AllFailCount", mode_level = fails });
    }

    public void ReportGameRestart(RestartType type)
    {
        if (gameModel.FirstIn) return;
        if (type == RestartType.False) ReportGameFail();
        ReportGameStart();
    }

    /// <summary>Which level it is, and whether the player has been there just before.</summary>
    T AboutLevel<T>(T report) where T : LevelRecord
    {
        var player = gameModel;
        report.game_name = player.ModeName;
        (report.activity_name, report.mode_level) =
            player.IsHard ? ("Hard", player.HardLevel)
            : player.IsChampion ? ("Champion", player.ChampionLevel)
            : player.IsStep ? ("Step", player.StepLevel)
            : ("Normal", player.Level);
        if (player.IsChampion) report.mode_level_progress = player.ChampionAddLevel;
        report.activity_step_old = player.OldLevel == player.Level ? 1 : 0;
        player.OldLevel = player.Level;
        return report;
    }
}
