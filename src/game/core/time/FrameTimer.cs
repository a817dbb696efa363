namespace GameFrame;

/// <summary>Counts frame times up to its duration, once or again and again.</summary>
sealed class FrameTimer(int id, float duration, bool useTimeScale, bool repeats, Action? callback, Action<float>? progress = null)
    : Timer(id)
{
    float elapsed;

    public bool Repeats => repeats;

    public bool Counts(float realElapse) => useTimeScale || !Standstill.Was(realElapse);

    /// <summary>True when the duration is reached; the next repetition has begun then.</summary>
    public bool Advance(float elapse, float realElapse)
    {
        elapsed += useTimeScale ? elapse : realElapse;
        if (elapsed < duration) return false;
        if (repeats) elapsed -= duration;
        return true;
    }

    /// <summary>Whoever waits for the end is called even when the progress fails.</summary>
    public void Call(bool isDue)
    {
        try
        {
            progress?.Invoke(elapsed);
        }
        finally
        {
            if (isDue) callback?.Invoke();
        }
    }
}
