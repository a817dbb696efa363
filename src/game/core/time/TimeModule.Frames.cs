namespace GameFrame;

// Timers that count the frames of the game.
public sealed partial class TimeModule
{
    readonly TimerTable<FrameTimer> frameOnce = new(), frameSecond = new(), frameMinute = new();
    readonly TimerTable<LoopTimer> loopTimers = new();

    /// <summary>Calls once after so many seconds of play.</summary>
    /// <param name="useTimeScale">Scaled seconds, which stand still while the game does.</param>
    /// <param name="onProgress">Receives the seconds so far, every frame.</param>
    /// <param name="onEverySecond">Goes on every second until then.</param>
    public int AddEngineTimer(
        float seconds, bool useTimeScale, Action? onComplete, Action<float>? onProgress = null, Action? onEverySecond = null)
    {
        var id = ++lastId;
        frameOnce.Add(new FrameTimer(id, seconds, useTimeScale, false, onComplete, onProgress));
        if (onEverySecond != null) frameSecond.Add(new FrameTimer(id, 1, useTimeScale, true, onEverySecond));
        return id;
    }

    public int AddEngineEverySecondTimer(bool useTimeScale, Action callback)
    {
        frameSecond.Add(new FrameTimer(++lastId, 1, useTimeScale, true, callback));
        return lastId;
    }

    public int AddEngineEveryMinuteTimer(bool useTimeScale, Action callback)
    {
        frameMinute.Add(new FrameTimer(++lastId, 60, useTimeScale, true, callback));
        return lastId;
    }

    public void RemoveEngineTimer(int id)
    {
        frameOnce.Remove(id);
        frameSecond.Remove(id);
        frameMinute.Remove(id);
    }

    /// <param name="steepTime">Seconds between two reports.</param>
    /// <param name="useGamePause">Also report, and begin a new step, when the game is paused.</param>
    /// <param name="callback">Receives the seconds of the step.</param>
    /// <param name="start">Without effect: a new timer always runs.</param>
    /// <param name="useTimeScale">Scaled seconds instead of real ones.</param>
    public int AddLoopTimer(int steepTime, bool useGamePause, Action<int>? callback, bool start, bool useTimeScale)
    {
        CLog.Log("当前循环计时器个数：" + loopTimers.Count);
        loopTimers.Add(new LoopTimer(++lastId, steepTime, useGamePause, useTimeScale, callback));
        return lastId;
    }

    public int AddLoopTimer(int steepTime, Action<int>? callback, bool start, bool useTimeScale) =>
        AddLoopTimer(steepTime, false, callback, start, useTimeScale);

    /// <param name="id">The timer.</param>
    /// <param name="onPaused">Receives the whole seconds of the step so far.</param>
    public void PauseLoopTimer(int id, Action<int>? onPaused = null)
    {
        if (Known(id, "PauseLoopTimer") is not { } timer) return;
        timer.IsPaused = true;
        onPaused?.Invoke(timer.Elapsed);
    }

    public void PlayLoopTimer(int id)
    {
        if (Known(id, "PlayLoopTimer错误") is { } timer) timer.IsPaused = false;
    }

    public void ResetLoopTimer(int id, bool alsoTotal) => Known(id, "ResetLoopTimer")?.Reset(alsoTotal);

    /// <summary>All whole seconds since the timer began or was reset with its total.</summary>
    public int GetLoopTimerValue(int id) => (int)(Known(id, "GetLoopTimerValue")?.TotalTime ?? 0);

    /// <param name="id">The timer.</param>
    /// <param name="onRemoved">Receives the whole seconds of the step so far.</param>
    public void RemoveLoopTimer(int id, Action<int>? onRemoved = null)
    {
        if (Known(id, "RemoveLoopTimer") is not { } timer) return;
        loopTimers.Remove(id);
        onRemoved?.Invoke(timer.Elapsed);
    }

    LoopTimer? Known(int id, string caller)
    {
        var timer = loopTimers.Find(id);
        if (timer == null) CLog.Warning($"{caller}，未找到对应ID[{id}]的数据类");
        return timer;
    }

    void RunLoopTimers(float elapse, float realElapse)
    {
        loopTimers.Settle();
        foreach (var timer in loopTimers) timer.Advance(elapse, realElapse);
        foreach (var timer in loopTimers) timer.Check();
    }

    void RunFrameTimers(float elapse, float realElapse)
    {
        frameSecond.Settle();
        frameOnce.Settle();
        frameMinute.Settle();
        foreach (var timer in frameSecond) Run(timer, elapse, realElapse);
        foreach (var timer in frameOnce) Run(timer, elapse, realElapse);
        foreach (var timer in frameMinute) Run(timer, elapse, realElapse);
    }

    void Run(FrameTimer timer, float elapse, float realElapse)
    {
        if (!timer.Counts(realElapse)) return;
        var isDue = timer.Advance(elapse, realElapse);
        if (isDue && !timer.Repeats) RemoveEngineTimer(timer.Id);
        timer.Call(isDue);
    }
}
