namespace GameFrame;

/// <summary>A frame that took longer was no play, and no waiting: the whole program stood, as in a window that was put away.</summary>
static class Standstill
{
    const float LongestFrame = 1;

    /// <param name="frame">Its real seconds.</param>
    public static bool Was(float frame) => frame > LongestFrame;

    /// <summary>What of a frame counts for somebody who waits for an answer: it may have come meanwhile.</summary>
    public static float Waited(float frame) => Was(frame) ? 0 : frame;
}
