namespace GameFrame;

/// <summary>Reports every so many seconds and keeps a running total. Can be paused, played and reset.</summary>
sealed class LoopTimer(int id, int steepTime, bool useGamePause, bool useTimeScale, Action<int>? callback) : Timer(id)
{
    float elapsed;

    public int LoopSteepTime { get; } = steepTime;
    public bool UseGamePause { get; } = useGamePause;
    public bool UseTimeScale { get; } = useTimeScale;
    public bool IsPaused { get; set; }
    public float TotalTime { get; private set; }
    public int Elapsed => (int)elapsed;

    public void Advance(float elapse, float realElapse)
    {
        if (IsPaused || !UseTimeScale && Standstill.Was(realElapse)) return;
        var passed = UseTimeScale ? elapse : realElapse;
        elapsed += passed;
        TotalTime += passed;
    }

    public void Check()
    {
        if (elapsed < LoopSteepTime) return;
        elapsed = 0;
        callback?.Invoke(LoopSteepTime);
    }

    /// <summary>Reports what has come together so far and begins a new step.</summary>
    public void OnGamePause()
    {
        if (!UseGamePause) return;
        var seconds = Elapsed;
        elapsed = 0;
        callback?.Invoke(seconds);
    }

    public void Reset(bool alsoTotal)
    {
        elapsed = 0;
        if (alsoTotal) TotalTime = 0;
    }
}
