namespace GameFrame;

/// <summary>
/// Counts the seconds of play and tells of them in steps of thirty, and of the rest whenever it stops. A frame of more than a
/// second was no play: the program slept.
/// </summary>
/// <param name="TriggerTimerStep">Gets whole seconds: those of the step, and all since the start.</param>
public sealed class PlayTimer(Action<int, int> TriggerTimerStep)
{
    double m_totalTime, m_StepTime;
    bool m_IsPause, m_IsStart;

    public int TotalTime => (int)m_totalTime;
    public int StepTime => (int)m_StepTime;

    public void Start()
    {
        Reset();
        (m_IsStart, m_IsPause) = (true, false);
    }

    /// <param name="delta">Real seconds of this frame.</param>
    public void Update(float delta)
    {
        if (!m_IsStart || m_IsPause || Standstill.Was(delta)) return;
        m_StepTime += delta;
        m_totalTime += delta;
        if (m_StepTime >= GameConst.ReportIntervalTimes) RunStep();
    }

    public void Pause()
    {
        if (!m_IsStart) return;
        m_IsPause = true;
        RunStep();
    }

    public void Continue()
    {
        if (m_IsStart) m_IsPause = false;
    }

    public void Stop()
    {
        if (!m_IsStart) return;
        RunStep();
        m_IsStart = m_IsPause = false;
        m_totalTime = 0;
    }

    public void Reset() => m_totalTime = m_StepTime = 0;

    public void RunStep()
    {
        var (step, total) = (StepTime, TotalTime);
        m_StepTime = 0;
        if (step > 0) TriggerTimerStep(step, total);
        else CLog.Warning("上报：计时器步长为0，不触发回调");
    }
}
