namespace Awning;

/// <summary>The frame limiter keeps frames evenly apart. After a late one it goes on from there instead of hurrying to catch up.</summary>
sealed class FrameLimiter(ITimeSource time, double framesPerSecond = 60)
{
    readonly double length = 1 / framesPerSecond;

    // The first frame counts as if one had come before it: one without length would be infinitely fast.
    double last = time.Seconds - 1 / framesPerSecond, due = time.Seconds;

    /// <summary>Seconds until the next frame is due.</summary>
    public double Left => Math.Max(0, due - time.Seconds);

    /// <summary>Begins a frame; gives the seconds since the one before. One that comes early is an extra one between two others.</summary>
    public double Next()
    {
        var now = time.Seconds;
        var passed = now - last;
        last = now;
        if (now > due - length / 16) due += length;
        if (due <= now) due = now + length;
        return passed;
    }
}
