namespace GameFrame;

/// <summary>Counts frame times up to its duration, once or again and again.</summary>
sealed class FrameTimer(int id, float duration, bool useTimeScale, bool repeats, Action? callback, Action<float>? progress = null)
    : Timer(id)
{
    /// <summary>A real frame longer than this was no play but a stop of the whole program.</summary>
    public const float LongestRealFrame = 1;

    float elapsed;

    /// <summary>Whether this frame reached the duration. The count goes on before anybody is called.</summary>
    public bool Advance(float elapse, float realElapse, out float shown)
    {
        if (useTimeScale) elapsed += elapse;
        else if (realElapse <= LongestRealFrame) elapsed += realElapse;
        shown = elapsed;
        if (elapsed < duration) return false;
        if (repeats) elapsed -= duration;
        return true;
    }

    public bool Repeats => repeats;
    public Action? Callback => callback;
    public Action<float>? Progress => progress;
}
