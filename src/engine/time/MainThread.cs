namespace Awning;

/// <summary>
/// Brings continuations of awaited tasks back to the main thread, in step 2 of a frame.
/// A finished task goes on inside the call, so a cached answer costs no frame.
/// </summary>
sealed class MainThread(Failures failures) : SynchronizationContext
{
    readonly Lock gate = new();
    List<(SendOrPostCallback Call, object? State)> posted = [], running = [];

    public int Id { get; } = Environment.CurrentManagedThreadId;

    public override void Post(SendOrPostCallback d, object? state)
    {
        lock (gate) posted.Add((d, state));
    }

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Environment.CurrentManagedThreadId == Id) d(state);
        else throw new InvalidOperationException("Other threads may post, but not wait for the main thread.");
    }

    public override SynchronizationContext CreateCopy() => this;

    public void Run()
    {
        lock (gate) (posted, running) = (running, posted);
        foreach (var (call, state) in running)
        {
            try { call(state); }
            catch (Exception e) { failures.Report(e, "continuation"); }
        }
        running.Clear();
    }
}

public static class Tasks
{
    /// <summary>Starts something nobody waits for: its error goes to the log.</summary>
    public static void Forget(this Task task, string what = "task") =>
        task.ContinueWith(t => Log.Exception(t.Exception!.GetBaseException(), what),
            CancellationToken.None,
            TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously,
            TaskScheduler.Default);
}
