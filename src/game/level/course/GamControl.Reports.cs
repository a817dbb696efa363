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

    /// <summary>Drags of the player in this level; the play field counts them.</summary>
    public int Steps { get; set; }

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
        ReportManager.Instance.NewReportGameStart(WithRepeat(AboutLevel(new game_start())));
    }

    public void ReportGameComplete() => ReportManager.Instance.NewReportGameComplete(AboutLevel(new game_complete
    {
        activity_param1 = Steps.ToString(),
        activity_param2 = gameModel.calcHardGrade.ToString(),
    }));

    public void ReportGameFail()
    {
        ReportManager.Instance.NewReportGameFail(WithRepeat(AboutLevel(new game_fail())));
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

    /// <summary>Something was paid for, with coins or otherwise.</summary>
    public void ReportItemCost(int count, string name) => ReportManager.Instance.OnNewEvent(
        new item_cost { game_name = gameModel.ModeName, activity_name = name, item_count = count });

    /// <summary>The player has paid to go on.</summary>
    void ReportRevive()
    {
        var report = AboutLevel(new item_get());
        if (gameModel.IsChampion) report.activity_param1 = gameModel.ChampionAddLevel.ToString();
        ReportManager.Instance.OnNewEvent(report);
    }

    T AboutLevel<T>(T report) where T : PlayRecord
    {
        var player = gameModel;
        report.game_name = player.ModeName;
        report.activity_name = player.Mode;
        report.mode_level = player.IsHard ? player.HardLevel
            : player.IsChampion ? player.ChampionLevel
            : player.IsStep ? player.StepLevel : player.Level;
        if (player.IsChampion && report is LevelRecord level) level.mode_level_progress = player.ChampionAddLevel;
        return report;
    }

    /// <summary>Whether the player has been there just before.</summary>
    T WithRepeat<T>(T report) where T : PlayRecord
    {
        report.activity_step_old = gameModel.OldLevel == gameModel.Level ? 1 : 0;
        gameModel.OldLevel = gameModel.Level;
        return report;
    }
}
