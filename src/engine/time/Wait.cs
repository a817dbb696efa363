namespace Awning;

/// <summary>
/// What a coroutine can wait for, besides <c>null</c> (the next frame), a <see cref="Task"/>, a <see cref="Coroutine"/>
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

    /// <summary>Kept by the coroutine, for one wait may serve many.</summary>
    internal virtual double Due(Clock clock) => 0;
    internal abstract bool IsOver(Clock clock, double due);

    sealed class FrameEnd : Wait
    {
        internal override bool IsOver(Clock clock, double due) => false;
    }

    sealed class ForSeconds(double seconds, bool real) : Wait
    {
        internal override double Due(Clock clock) => Now(clock) + seconds - Clock.Grain / 2;
        internal override bool IsOver(Clock clock, double due) => Now(clock) >= due;
        double Now(Clock clock) => real ? clock.UnscaledTime : clock.Time;
    }

    sealed class ForTest(Func<bool> test) : Wait
    {
        internal override bool IsOver(Clock clock, double due) => test();
    }
}
