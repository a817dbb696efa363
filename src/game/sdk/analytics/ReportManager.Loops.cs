namespace GameFrame;

// For games that measure a kind of play, or a level, by a timer of their own.
public sealed partial class ReportManager
{
    readonly Dictionary<string, int> dicGameModelLoopTimer = [];

    /// <summary>The timer of the level; -1 for none.</summary>
    public int levelLoopTimer { get; set; } = -1;

    static TimeModule Timers => GameFrameEntry.GetModule<TimeModule>();

    public void AddGmaeModeTimer(string name)
    {
        if (dicGameModelLoopTimer.ContainsKey(name)) CLog.Error($"已存在当前模式[{name}]的计时器");
        else if (dicGameModelLoopTimer.Count > 0) CLog.Error("模式计时器必须唯一，请先停掉之前的模式计时器");
        else
            dicGameModelLoopTimer[name] = Timers.AddLoopTimer(
                GameConst.ReportIntervalTimes, true, ReportGameModelTimes, start: true, useTimeScale: false);
    }

    /// <summary>Reports the seconds since its last step, too.</summary>
    public void StopGameModeTimer(string name)
    {
        if (dicGameModelLoopTimer.Remove(name, out var timer)) Timers.RemoveLoopTimer(timer, RemoveGameModeLoopTimer);
    }

    public void ReportGameModelTimes(int times) => ReportGameModelPlayTime(times);
    public void RemoveGameModeLoopTimer(int time) => ReportGameModelPlayTime(time);

    void RemoveModeTimers()
    {
        foreach (var timer in dicGameModelLoopTimer.Values) Timers.RemoveLoopTimer(timer);
        dicGameModelLoopTimer.Clear();
    }

    // ---- the level's

    public int GetGameLevelTime() => Timers.GetLoopTimerValue(levelLoopTimer);
    public void PlayGameLoopTimer() => Timers.PlayLoopTimer(levelLoopTimer);

    /// <summary>The next step begins anew.</summary>
    public void PauseGameLoopTimer() => Timers.PauseLoopTimer(levelLoopTimer, _ => Timers.ResetLoopTimer(levelLoopTimer, alsoTotal: false));

    public void StopGameLoopTimer(bool IsReportLastTimes)
    {
        if (levelLoopTimer != -1) Timers.RemoveLoopTimer(levelLoopTimer);
        levelLoopTimer = -1;
    }
}
