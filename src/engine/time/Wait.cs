namespace Awning;

/// <summary>
/// What a routine can wait for, besides <c>null</c> (the next frame), a <see cref="Task"/>, a <see cref="Routine"/>
/// and a plain iterator. A wait never ends in the frame it began in.
/// </summary>
public abstract class Wait
{
    /// <summary>The end of this frame, after drawing; begun there, that of the next.</summary>
    public static readonly Wait EndOfFrame = new FrameEnd();

    /// <summary>Seconds of game time.</summary>
    public static Wait Seconds(double seconds) => new ForSeconds(seconds, real: false);

    /// <summary>Seconds that go on while the game stands.</summary>
    public static Wait RealSeconds(double seconds) => new ForSeconds(seconds, real: true);

    /// <summary>Tested once a frame.</summary>
    public static Wait Until(Func<bool> test) => new ForTest(test);

    internal virtual void Begin(Clock clock) { }
    internal abstract bool IsOver(Clock clock);

    sealed class FrameEnd : Wait
    {
        internal override bool IsOver(Clock clock) => false;
    }

    sealed class ForSeconds(double seconds, bool real) : Wait
    {
        // Clocks are sums of frame lengths: without this grain a wait of a second ends a frame late now and then.
        const double Grain = 1e-6;
        double due;
        internal override void Begin(Clock clock) => due = (real ? clock.UnscaledTime : clock.Time) + seconds - Grain;
        internal override bool IsOver(Clock clock) => (real ? clock.UnscaledTime : clock.Time) >= due;
    }

    sealed class ForTest(Func<bool> test) : Wait
    {
        internal override bool IsOver(Clock clock) => test();
    }
}
