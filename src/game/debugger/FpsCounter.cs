namespace GameFrame.Debugger;

/// <summary>Frames a second, averaged over an interval and kept until the next has passed.</summary>
public sealed class FpsCounter
{
    float m_UpdateInterval, m_Accumulator, m_TimeLeft;
    int m_Frames;

    public FpsCounter(float updateInterval) => UpdateInterval = updateInterval;

    public float CurrentFps { get; private set; }

    /// <summary>In seconds. A new one starts the count again.</summary>
    public float UpdateInterval
    {
        get => m_UpdateInterval;
        set
        {
            if (value <= 0)
            {
                CLog.Error("FpsCounter:Update interval is invalid.");
                return;
            }
            m_UpdateInterval = value;
            (m_Frames, m_Accumulator, m_TimeLeft, CurrentFps) = (0, 0, 0, 0);
        }
    }

    public void Update(float frameTime, float unscaledFrameTime)
    {
        m_Frames++;
        m_Accumulator += unscaledFrameTime;
        m_TimeLeft -= unscaledFrameTime;
        if (m_TimeLeft > 0) return;
        CurrentFps = m_Accumulator > 0 ? m_Frames / m_Accumulator : 0;
        (m_Frames, m_Accumulator) = (0, 0);
        m_TimeLeft += m_UpdateInterval;
    }
}
