using System.Collections;

namespace Awning;

/// <summary>
/// A running iterator. It ends by itself, by <see cref="Stop"/> or with its host; finally blocks run in each case.
/// </summary>
public sealed class Coroutine
{
    readonly Coroutines all;
    readonly IEnumerator steps;
    object? wait;
    Coroutine? inner;
    double due;
    long waitingSince;
    long endedIn = long.MaxValue;
    bool isStepping, stopAfterStep;

    internal Coroutine(Coroutines all, IEnumerator steps, Component? host)
    {
        (this.all, this.steps, Host) = (all, steps, host);
    }

    internal Component? Host { get; }
    internal bool WaitsForFrameEnd => wait == Wait.EndOfFrame;
    public bool IsRunning => endedIn == long.MaxValue;

    public void Stop()
    {
        if (!IsRunning) return;
        if (isStepping)
        {
            stopAfterStep = true;
            return;
        }
        End();
    }

    void End()
    {
        endedIn = all.Clock.Frame;
        inner?.Stop();
        try { (steps as IDisposable)?.Dispose(); }
        catch (Exception e) { all.Report(e, this); }
    }

    /// <summary>Goes on when its wait is over.</summary>
    internal void Resume()
    {
        if (!IsRunning || WaitsForFrameEnd || waitingSince == all.Clock.Frame) return;
        bool over;
        try { over = IsOver(); }
        catch (Exception e)
        {
            all.Report(e, this);
            End();
            return;
        }
        if (over) Advance();
    }

    /// <summary>Runs up to the next wait.</summary>
    internal void Advance()
    {
        inner = null;
        isStepping = true;
        bool more;
        try { more = steps.MoveNext(); }
        catch (Exception e)
        {
            all.Report(e, this);
            more = false;
        }
        isStepping = false;
        if (!more || stopAfterStep)
        {
            if (IsRunning) End();
            return;
        }
        wait = steps.Current;
        waitingSince = all.Clock.Frame;
        if (wait is IEnumerator nested)
        {
            wait = inner = all.Start(nested, Host);
            // Its first step may have ended this one.
            if (!IsRunning) inner.Stop();
        }
        if (wait is Wait timed) due = timed.Due(all.Clock);
    }

    bool IsOver() => wait switch
    {
        null => true,
        Wait w => w.IsOver(all.Clock, due),
        Coroutine r => r.endedIn < all.Clock.Frame,
        Task t => t.IsCompleted,
        _ => true,
    };

    public override string ToString() =>
        steps.GetType().Name.Trim('<') is var name && name.IndexOf('>') is > 0 and var end ? name[..end] : name;
}

/// <summary>All running coroutines, resumed in the order they were started.</summary>
public sealed class Coroutines
{
    readonly List<Coroutine> running = [];
    readonly Engine engine;

    internal Coroutines(Engine engine) => this.engine = engine;

    internal Clock Clock => engine.Clock;
    public int Count => running.Count;

    /// <summary>Runs to its first wait inside the call. Without a host it lives until it ends.</summary>
    public Coroutine Start(IEnumerator steps, Component? host = null)
    {
        if (host != null)
        {
            _ = host.Node;
            host.HasCoroutines = true;
        }
        var coroutine = new Coroutine(this, steps, host);
        running.Add(coroutine);
        coroutine.Advance();
        return coroutine;
    }

    public void StopAll(Component host)
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i].Host == host) running[i].Stop();
    }

    internal void Run()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++) running[i].Resume();
        running.RemoveAll(static r => !r.IsRunning);
    }

    internal void RunEndOfFrame()
    {
        // Waits begun in this very phase belong to the next frame: each coroutine goes on once, new ones don't.
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (running[i] is { IsRunning: true, WaitsForFrameEnd: true } coroutine) coroutine.Advance();
    }

    internal void Report(Exception e, Coroutine coroutine) =>
        engine.Failures.Report(e, $"coroutine {coroutine}{(coroutine.Host == null ? "" : $" of {coroutine.Host}")}");
}
