namespace GameFrame;

// The course of levels.
public sealed partial class ReportManager
{
    LevelReport m_levelReport = null!;

    /// <summary>The level that was begun last.</summary>
    public int mode_Level { get; private set; }

    /// <summary>Seconds of play in this level.</summary>
    public int lvTimes => m_levelReport.Seconds;

    static bool CountsLevels => Mode.EndsWith("LevelModel", StringComparison.Ordinal);

    /// <param name="start">May be missing while only labels are sent, as in all that end the level.</param>
    /// <param name="LevelId">Counts where the record has no level.</param>
    public void NewReportGameStart(game_start? start, int? LevelId = null)
    {
        StartLevel(LevelOf(start, LevelId));
        if (start == null || !isUseNewReport) return;
        mode_Level = start.mode_level ?? 0;
        m_levelReport.Start(start);
    }

    public void NewReportGameFail(game_fail? fail, int? LevelId = null)
    {
        OverLevel(LevelOf(fail, LevelId), IsSuccess: false);
        if (fail != null && isUseNewReport) m_levelReport.Fail(fail);
    }

    public void NewReportGameComplete(game_complete? complete, int? LevelId = null)
    {
        OverLevel(LevelOf(complete, LevelId), IsSuccess: true);
        if (complete != null && isUseNewReport) m_levelReport.Complete(complete);
    }

    static int LevelOf(LevelRecord? record, int? level) => (isUseNewReport ? record?.mode_level : null) ?? level ?? 0;

    /// <summary>Only the events with a label, as is the next.</summary>
    public void StartLevel(int LevelId)
    {
        ReportWithMode(ReportDefine.starttimes);
        if (CountsLevels) ReportLevel(ReportDefine.levelstarttimes, ReportDefine.levelFirsstarttimes, LevelId);
    }

    public void OverLevel(int LevelId, bool IsSuccess)
    {
        ReportWithMode(ReportDefine.overtimes);
        if (CountsLevels && IsSuccess) ReportLevel(ReportDefine.levelovertimes, ReportDefine.levelFirstovertimes, LevelId);
    }

    void ReportLevel(string always, string once, int level)
    {
        ReportEvent(always + Game, $"{level}", 0);
        OnEvenToOnlyOnce(once + Game, $"{level}");
    }

    public void NewReportGameRevive(game_revive revive) => m_levelReport.Revive(revive);
    public void NewReportGameProgress(game_progress progress) => m_levelReport.Progress(progress);
    public void NewReportGameFoul(game_foul foul) => m_levelReport.Foul(foul);
    public void NewReportGameSkip(game_skip skip) => m_levelReport.Skip(skip);
    public void NewReportGameQuit() => m_levelReport.Quit();

    /// <summary>The game itself stops the level: a pause of the whole program then changes nothing in it.</summary>
    public void NewReportGamePause(game_pause pause) => m_levelReport.isGamePaused = m_levelReport.Pause(pause);

    public void NewReportGameContinue(game_continue next)
    {
        m_levelReport.isGamePaused = false;
        m_levelReport.Continue(next);
    }
}
