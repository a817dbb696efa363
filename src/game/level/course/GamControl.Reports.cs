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
        if (Events.HasLife) ReportGameStart_Hp();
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
        activity_param2 = Player.calcHardGrade.ToString(),
    }));

    public void ReportGameFail()
    {
        ReportManager.Instance.NewReportGameFail(WithRepeat(AboutLevel(new game_fail())));
        var fails = ++Events.AllFailCount;
        if (fails is 20 or 30 or 40 or 50 or 60)
            ReportManager.Instance.OnNewEvent(new item_cost { activity_name = "AllFailCount", mode_level = fails });
    }

    public void ReportGameRestart(RestartType type)
    {
        if (Player.FirstIn) return;
        if (type == RestartType.False) ReportGameFail();
        ReportGameStart();
    }

    /// <summary>Something was paid for, with coins or otherwise.</summary>
    public void ReportItemCost(int count, string name) => MyReportManage.Instance.Pay(name, count);

    /// <summary>The player has paid to go on.</summary>
    void ReportRevive()
    {
        var report = AboutLevel(new item_get());
        if (Player.IsChampion) report.activity_param1 = Player.ChampionAddLevel.ToString();
        ReportManager.Instance.OnNewEvent(report);
    }

    T AboutLevel<T>(T report) where T : PlayRecord
    {
        report.game_name = Player.ModeName;
        report.activity_name = Player.Mode;
        report.mode_level = Player.IsHard ? Player.HardLevel
            : Player.IsChampion ? Player.ChampionLevel
            : Player.IsStep ? Player.StepLevel : Player.Level;
        if (Player.IsChampion && report is LevelRecord level) level.mode_level_progress = Player.ChampionAddLevel;
        return report;
    }

    /// <summary>Whether the player has been there just before.</summary>
    T WithRepeat<T>(T report) where T : PlayRecord
    {
        report.activity_step_old = Player.OldLevel == Player.Level ? 1 : 0;
        Player.OldLevel = Player.Level;
        return report;
    }
}
