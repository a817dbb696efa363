using System.Diagnostics;

namespace Awning;

/// <summary>Where real time comes from: the system's clocks, or a test's hand.</summary>
public interface ITimeSource
{
    /// <summary>Seconds that only ever grow.</summary>
    double Seconds { get; }
    DateTime UtcNow { get; }

    /// <summary>Its rules say what clocks show here at any time of the year.</summary>
    TimeZoneInfo Region { get; }
}

public sealed class SystemTime : ITimeSource
{
    readonly long start = Stopwatch.GetTimestamp();
    public double Seconds => Stopwatch.GetElapsedTime(start).TotalSeconds;
    public DateTime UtcNow => DateTime.UtcNow;
    public TimeZoneInfo Region => TimeZoneInfo.Local;
}

/// <summary>Time that moves only when told to. The wall clock can be set on its own, also backwards.</summary>
public sealed class ManualTime : ITimeSource
{
    public double Seconds { get; private set; }
    public DateTime UtcNow { get; set; } = new(2030, 5, 6, 10, 0, 0, DateTimeKind.Utc);
    public TimeZoneInfo Region { get; set; } = TimeZoneInfo.Utc;

    /// <summary>A region without summer time, so far ahead of UTC.</summary>
    public TimeSpan Zone { set => Region = TimeZoneInfo.CreateCustomTimeZone($"UTC{value}", value, null, null); }

    public void Advance(double seconds)
    {
        Seconds += seconds;
        UtcNow = UtcNow.AddSeconds(seconds);
    }
}

/// <summary>All the times of a frame, fixed when it begins. Waits, tweens and timers compare these doubles.</summary>
public sealed class Clock(ITimeSource source)
{
    /// <summary>Seconds between two physics steps.</summary>
    public const double Step = 0.02;

    /// <summary>A longer frame counts as this long in game time, so that a hiccup does not throw the game ahead.</summary>
    public const double LongestFrame = 1.0 / 3;

    /// <summary>
    /// Clocks are sums of frame lengths: without this tolerance a second would end a frame late now and then.
    /// Waits have half of it, so that one as long as a tween finds it finished.
    /// </summary>
    internal const double Grain = 1e-6;

    float nextScale = 1;
    double began, steppedAt;

    public ITimeSource Source { get; } = source;
    public long Frame { get; private set; }

    /// <summary>Game time since the start: scaled, stands while the scale is 0.</summary>
    public double Time { get; private set; }
    public double UnscaledTime { get; private set; }
    public float Delta { get; private set; }
    public float UnscaledDelta { get; private set; }

    /// <summary>The same for what is watched: no hiccup throws it ahead either.</summary>
    public float WatchedDelta => (float)Math.Min(UnscaledDelta, LongestFrame);

    /// <summary>
    /// Whether what has the pace <see cref="Pace.Slow"/> moves in this frame. In between it stays, or it would have to be drawn in each
    /// picture that something quicker beside it needs.
    /// </summary>
    public bool IsSlowStep { get; private set; }

    /// <summary>Real seconds, read at the call.</summary>
    public double RealTime => Source.Seconds;

    /// <summary>Real seconds that this frame has taken so far.</summary>
    internal double Worked => RealTime - began;
    public DateTime Now => ToLocal(Source.UtcNow);
    public DateTime UtcNow => Source.UtcNow;

    /// <summary>Speed of game time; a change holds from the next frame.</summary>
    public float Scale { get => nextScale; set => nextScale = value > 0 ? value : 0; }

    /// <summary>What clocks show here at this moment.</summary>
    public DateTime ToLocal(DateTime utc) => Source.Region.ToLocal(utc);

    /// <summary>The moment at which clocks here show this; the next one for an hour that summer time leaves out.</summary>
    public DateTime ToUtc(DateTime local) => Source.Region.ToUtc(local);

    internal void Begin(double seconds)
    {
        Frame++;
        began = RealTime;
        UnscaledDelta = (float)seconds;
        UnscaledTime += seconds;
        IsSlowStep = Pace.Slow.IsDue(UnscaledTime - steppedAt);
        if (IsSlowStep) steppedAt = UnscaledTime;
        var scaled = Math.Min(seconds, LongestFrame) * nextScale;
        Delta = (float)scaled;
        Time += scaled;
    }
}
