/*
 * Runs a small state machine over one level and decides which reports go out. Start and Skip are
 * taken in every state; other reports are checked against State, and refused or ignored when they
 * don't fit. Stand, GoOn and Tell share the work of stopping, resuming and stamping the played
 * seconds. The timer counts only in LvRunning and sends level_gaming through its own callback.
 */
namespace GameFrame;

/// <summary>
/// LvRunning is reached from LvCanRevive by a revive, from LvQuit and LvPause by a continue, and
/// from any state by a new start.
/// </summary>
public enum LvReportState { LvNoStart = 0, LvCanRevive = 1, LvQuit = 2, LvRunning = 101, LvPause = 102 }

/// <summary>
/// Follows the level that is played and its time. Reports that come in an order that cannot be are refused, and the mistake is
/// reported instead.
/// </summary>
sealed class LevelReport
{
    readonly ReportManager reports;
    readonly PlayTimer levelTimer;
    int levelId;

    public LevelReport(ReportManager reports)
    {
        this.reports = reports;
        // levelId is read when a step fires, not when the timer is built, so timer calls that send
        // a step must come before levelId changes.
        levelTimer = new PlayTimer((step, _) => reports.OnNewEvent(new level_gaming { mode_level = levelId, _duration = step }));
    }

    public LvReportState State { get; private set; }

    /// <summary>The game itself has stopped the level.</summary>
    public bool isGamePaused { get; set; }
    public int Seconds => levelTimer.TotalTime;

    bool IsActive => State is LvReportState.LvRunning or LvReportState.LvPause;

    public void Update(float delta)
    {
        if (State == LvReportState.LvRunning) levelTimer.Update(delta);
    }

    public void Start(game_start record)
    {
        Trace("开始");
        isGamePaused = false;
        // Sends the rest of a level that was still running, before Start wipes the count and
        // levelId changes: with 42 seconds played and a step told at 30, the other 12 go out under
        // the old level.
        if (State == LvReportState.LvRunning) levelTimer.Pause();
        levelTimer.Start();
        State = LvReportState.LvRunning;
        levelId = record.mode_level ?? 0;
        reports.Pass(record);
    }

    public void Fail(game_fail record) => End("失败", record, LvReportState.LvCanRevive);
    public void Complete(game_complete record) => End("完成", record, LvReportState.LvNoStart);
    public bool Pause(game_pause record) => End("暂停", record, LvReportState.LvPause);
    public void Progress(game_progress record) => GoesOn("进度", record);
    public void Foul(game_foul record) => GoesOn("Foul", record);

    public void Revive(game_revive record)
    {
        Trace("复活");
        if (State != LvReportState.LvCanRevive)
        {
            Refuse("上报不合规：复活必须在失败上报后面");
            return;
        }
        isGamePaused = false;
        GoOn(record);
    }

    public void Continue(game_continue record)
    {
        Trace("继续");
        if (State is LvReportState.LvQuit or LvReportState.LvPause) GoOn(record);
        else Refuse($"上报不合规：继续上报 状态不对[{State}]");
    }

    /// <summary>Also possible when no level runs.</summary>
    public void Skip(game_skip record)
    {
        if (State == LvReportState.LvRunning)
        {
            isGamePaused = false;
            Stand(LvReportState.LvNoStart);
            Tell(record);
            return;
        }
        // Without a running level there is no play time to tell, and the state stays as it is.
        record._duration = 0;
        reports.OnNewEvent(record);
    }

    /// <summary>Left, to be gone on with later.</summary>
    public void Quit()
    {
        if (!IsActive) return;
        Trace("离开");
        // A running level gets its game_pause first; one already paused only changes its state, so
        // no second pause is told.
        if (State == LvReportState.LvRunning) Pause(new game_pause { mode_level = levelId });
        State = LvReportState.LvQuit;
    }

    /// <summary>The whole program stands, or goes on.</summary>
    public void GamePause(bool paused)
    {
        if (!IsActive) return;
        if (paused) Pause(new game_pause { mode_level = levelId });
        else Continue(new game_continue { mode_level = levelId });
    }

    public void GameFocus(bool focus)
    {
        if (!IsActive) return;
        Trace(focus ? "前台" : "后台");
        Tell(focus ? new game_foreground { mode_level = levelId } : new game_background { mode_level = levelId });
    }

    public void Stop()
    {
        levelTimer.Stop();
        State = LvReportState.LvNoStart;
    }

    /// <summary>It stands without a word.</summary>
    public void Draw() => Stand(LvReportState.LvPause);

    bool End(string step, LevelRecord record, LvReportState next)
    {
        Trace(step);
        // Stand comes first because pausing the timer sends the remaining level_gaming step, which
        // so precedes the record.
        if (!Stand(next)) return false;
        Tell(record);
        return true;
    }

    void GoesOn(string step, LevelRecord record)
    {
        Trace(step);
        if (IsRunning()) Tell(record);
    }

    bool Stand(LvReportState next)
    {
        if (!IsRunning()) return false;
        levelTimer.Pause();
        State = next;
        return true;
    }

    void GoOn(LevelRecord record)
    {
        State = LvReportState.LvRunning;
        levelTimer.Continue();
        Tell(record);
    }

    void Tell(LevelRecord record)
    {
        // The total since Start, not the last stretch: 42 seconds, a pause and 20 more make 62. It
        // overwrites what the caller put there.
        record._duration = Seconds;
        reports.Pass(record);
    }

    bool IsRunning()
    {
        if (State == LvReportState.LvRunning) return true;
        Refuse($"上报不合规：关卡未开始{State}");
        return false;
    }

    /// <summary>What was to be reported: a refusal doesn't say that.</summary>
    static void Trace(string step) => CLog.ReportLog("上报关卡" + step);

    void Refuse(string mistake) => reports.OnNewEvent(new login_nethttperror { login_uid = mistake });
}
