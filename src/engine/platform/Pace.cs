namespace Awning;

/// <summary>Keeps frames evenly apart. After a late one it goes on from there instead of hurrying to catch up.</summary>
sealed class Pace(ITimeSource time, double framesPerSecond = 60)
{
    readonly double length = 1 / framesPerSecond;
    double last = time.Seconds, due = time.Seconds;

    /// <summary>Seconds until the next frame is due.</summary>
    public double Left => Math.Max(0, due - time.Seconds);

    /// <summary>Begins a frame; gives the seconds since the one before.</summary>
    public double Next()
    {
        var now = time.Seconds;
        var passed = now - last;
        last = now;
        due += length;
        if (due <= now) due = now + length;
        return passed;
    }
}
