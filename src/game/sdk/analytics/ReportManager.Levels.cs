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

    public void NewReportGameStart(game_start start)
    {
        var level = mode_Level = start.mode_level ?? 0;
        ReportWithMode("starttimes");
        if (CountsLevels)
        {
            ReportEvent("levelstarttimes_" + Game, $"{level}", 0);
            OnEvenToOnlyOnce("levelFirststarttimes_" + Game, $"{level}");
        }
        m_levelReport.Start(start);
    }

    public void NewReportGameFail(game_fail fail)
    {
        ReportWithMode("overtimes");
        m_levelReport.Fail(fail);
    }

    public void NewReportGameComplete(game_complete complete)
    {
        ReportWithMode("overtimes");
        if (CountsLevels)
        {
            ReportEvent("levelovertimes_" + Game, $"{complete.mode_level}", 0);
            OnEvenToOnlyOnce("levelFirstovertimes_" + Game, $"{complete.mode_level}");
        }
        m_levelReport.Complete(complete);
    }

    public void NewReportGameRevive(game_revive revive) => m_levelReport.Revive(revive);
    public void NewReportGameProgress(game_progress progress) => m_levelReport.Progress(progress);
    public void NewReportGameFoul(game_foul foul) => m_levelReport.Progress(foul);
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
