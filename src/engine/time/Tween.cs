namespace Awning;

/// <summary>
/// Something that plays over time: one value on its way, or a <see cref="Sequence"/> of several.
/// It plays by itself from the frame after its creation and ends with its target.
/// </summary>
public abstract class Tween
{
    double delay, pausedAt;
    int legs = 1;
    bool backAndForth, started, done, stopped;
    Action? onStart, onEnd;

    protected Tween(object target)
    {
        if (!target.Exists()) throw new MissingObjectException($"{target}");
        Target = target;
        Owner = Engine.Current.Tweens;
        Owner.Add(this);
    }

    internal Tweens Owner { get; }

    /// <summary>What it moves; a node and its rectangle are one target, components and materials each their own.</summary>
    public object Target { get; }

    /// <summary>Seconds of one leg.</summary>
    public abstract double Duration { get; }

    /// <summary>Seconds from its beginning, with delay, to its next callback: that of its start or that of its end.</summary>
    internal virtual double NextCall =>
        !IsRunning || started && legs == int.MaxValue ? double.PositiveInfinity : started ? Length : delay;

    /// <summary>With delay and all legs.</summary>
    public double Length => delay + Duration * legs;
    public bool IsRunning => !done && !IsStopped;
    public bool IsPaused { get; private set; }

    /// <summary>Also when its target is gone: then it ends silently.</summary>
    internal bool IsStopped => stopped || !Target.Exists();
    internal bool IsMember { get; set; }
    private protected bool HasStarted => started;

    /// <summary>It would go on for ever where nobody looks.</summary>
    internal bool IsShaded => legs == int.MaxValue && Place is { } node && node.Engine.View.IsShaded(node);
    Node? Place => Target is Component part ? part.IsAttached ? part.Node : null : Target as Node;
    private protected double Wait => delay;

    /// <summary>What swells and shrinks without end asks for attention, no more. A quick beat would stutter.</summary>
    internal Pace Pace => legs == int.MaxValue && Scales && Duration >= QuickBeat ? Pace.Slow : Pace.Full;
    const double QuickBeat = .3;

    /// <summary>
    /// Moves only as often as its pace wants: else it would have to be drawn in each picture that something quicker beside it needs.
    /// </summary>
    internal bool InSteps => started && Pace != Pace.Full;

    /// <summary>It moves the size of its node, so <see cref="Motions.StopScaling"/> ends it.</summary>
    internal bool Scales { get; init; }

    /// <summary>What a node will measure that begins smaller; none for all other motions.</summary>
    internal Vector3? GrowsTo { get; set; }
    internal Ease Curve { get; private set; }
    internal bool UsesRealTime { get; private set; }
    internal double BornAt { get; set; }
    internal long BornIn { get; set; }

    // ---- how it plays

    public Tween Ease(Ease kind) { Curve = kind; return this; }

    /// <summary>Starts later; the start value is read then.</summary>
    public Tween Delay(double seconds) { delay = seconds; return this; }

    /// <summary>Goes on while the game stands.</summary>
    public Tween RealTime()
    {
        UsesRealTime = true;
        BornAt = Owner.Now(this);
        return this;
    }

    /// <summary>That many legs; int.MaxValue never ends. Back and forth, every second one is played backwards.</summary>
    public Tween Legs(int count, bool backAndForth = false)
    {
        if (backAndForth && this is Sequence) throw new NotSupportedException("A sequence only plays forwards.");
        (legs, this.backAndForth) = (Math.Max(1, count), backAndForth);
        return this;
    }

    public Tween Endless(bool backAndForth = false) => Legs(int.MaxValue, backAndForth);

    /// <summary>Called just before the start value is read.</summary>
    public Tween OnStart(Action call) { onStart += call; return this; }

    /// <summary>Called after the last leg, never when stopped or when the target is gone.</summary>
    public Tween Then(Action call) { onEnd += call; return this; }

    /// <summary>Where it is; no callback.</summary>
    public void Stop() => stopped = true;

    /// <summary>
    /// The rest of it in the next frame, with all its calls in their order: for a player who does not want to wait.
    /// </summary>
    public void Finish() => BornAt = Math.Min(BornAt, Owner.Now(this) - Length);

    /// <summary>That part of what is left, in the next frame. Called in each frame it shows the rest quickly, without a jump.</summary>
    public void Hurry(double part) => BornAt -= part * Math.Max(0, BornAt + Length - Owner.Now(this));

    public void Pause()
    {
        if (IsPaused) return;
        IsPaused = true;
        pausedAt = Owner.Now(this);
    }

    public void Resume()
    {
        if (!IsPaused) return;
        IsPaused = false;
        BornAt += Owner.Now(this) - pausedAt;
    }

    // ---- playing

    /// <summary>Shows the state after so many seconds. A failure ends it, and it alone.</summary>
    internal void Play(double elapsed)
    {
        try { Advance(elapsed - delay); }
        catch (Exception e) { Fail(e); }
    }

    void Fail(Exception e)
    {
        Stop();
        Owner.Report(e, this);
    }

    void Advance(double time)
    {
        if (!IsRunning || time < -Clock.Grain) return;
        if (!started)
        {
            started = true;
            Owner.Call(onStart, this);
            if (IsStopped) return;
            Begin();
        }
        var over = legs != int.MaxValue && time >= Duration * legs - Clock.Grain;
        var leg = over ? legs - 1 : Duration <= 0 ? 0 : (long)Math.Max(0, time / Duration);
        var part = over || Duration <= 0 ? 1 : Math.Max(0, time / Duration - leg);
        Show(leg, backAndForth && leg % 2 == 1 ? 1 - part : part);
        if (!over || IsStopped) return;
        done = true;
        Owner.Call(onEnd, this);
    }

    /// <summary>Plays again from the start with the values it had.</summary>
    internal virtual void Rewind() => done = false;

    /// <summary>Shows its start again, if it ever began.</summary>
    internal void PutBack()
    {
        if (!started || IsStopped) return;
        try { ShowStart(); }
        catch (Exception e) { Fail(e); }
    }

    private protected virtual void ShowStart() => Show(0, 0);

    protected virtual void Begin() { }

    /// <param name="part">Of the leg: 0 is its start, 1 its end.</param>
    protected abstract void Show(long leg, double part);

    internal virtual void StopOn(object target, bool onlyScaling)
    {
        if (ReferenceEquals(Target, target) && (Scales || !onlyScaling)) Stop();
    }

    internal virtual Vector3? GrowthOf(Node node) => IsRunning && ReferenceEquals(Target, node) ? GrowsTo : null;
}

/// <summary>All playing tweens, moved in the order they were made: of two on one property the later wins.</summary>
public sealed class Tweens(Clock clock, Failures failures)
{
    readonly List<Tween> playing = [];

    public int Count => playing.Count;

    internal double Now(Tween t) => t.UsesRealTime ? clock.UnscaledTime : clock.Time;

    internal void Add(Tween tween)
    {
        tween.BornAt = Now(tween);
        tween.BornIn = clock.Frame;
        playing.Add(tween);
    }

    /// <summary>
    /// Ends all tweens of a target without callbacks, also those inside sequences; the rest of a sequence runs on.
    /// </summary>
    /// <param name="target">A node or a component.</param>
    /// <param name="onlyScaling">Leaves those that do anything else.</param>
    public void StopAll(object target, bool onlyScaling = false)
    {
        for (var i = 0; i < playing.Count; i++) playing[i].StopOn(target, onlyScaling);
    }

    /// <summary>The size that it will have when it has grown; none if it doesn't grow now.</summary>
    internal Vector3? GrowthOf(Node node)
    {
        foreach (var tween in playing)
            if (tween.GrowthOf(node) is { } size) return size;
        return null;
    }

    internal void Run()
    {
        var count = playing.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = playing[i];
            if (tween.IsMember || tween.IsPaused || tween.BornIn == clock.Frame) continue;
            if (tween.IsRunning && tween.IsShaded) tween.BornAt += tween.UsesRealTime ? clock.UnscaledDelta : clock.Delta;
            else if (clock.IsSlowStep || !tween.InSteps) Play(tween);
        }
        playing.RemoveAll(static t => t.IsMember || !t.IsRunning);
    }

    void Play(Tween tween)
    {
        Engine.Current.Pace = tween.Pace;
        tween.Play(Now(tween) - tween.BornAt);
        Engine.Current.Pace = Pace.Full;
    }

    internal void Call(Action? calls, Tween tween)
    {
        foreach (var call in Delegate.EnumerateInvocationList(calls))
        {
            try { call(); }
            catch (Exception e) { failures.Report(e, $"tween callback of {tween.Target}"); }
        }
    }

    internal void Report(Exception e, Tween tween) => failures.Report(e, $"tween of {tween.Target}");
}
