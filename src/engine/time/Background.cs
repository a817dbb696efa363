namespace Awning;

/// <summary>
/// Reading and decoding off the main thread, by the thread pool. Results come back at the start of a frame;
/// those asked for in order never overtake each other.
/// </summary>
public sealed class Background
{
    sealed record Job(Task Work, Action<Task> Done, bool Ordered, long NotBefore);

    readonly List<Job> jobs = [];
    readonly AutoResetEvent arrived = new(false);
    readonly Engine engine;

    internal Background(Engine engine) => this.engine = engine;

    /// <summary>Without window the work runs inside the call and is delivered this many frames later.</summary>
    public int HeadlessDelay { get; set; } = 1;
    public int Running => jobs.Count;

    /// <summary>The work must only touch plain data. A failure reaches whoever awaits the task.</summary>
    public Task<T> Run<T>(Func<T> work, bool ordered = false)
    {
        var answer = new TaskCompletionSource<T>();
        Run(work, task =>
        {
            if (task.IsCompletedSuccessfully) answer.SetResult(task.Result);
            else answer.SetException(task.Exception!.InnerExceptions);
        }, ordered);
        return answer.Task;
    }

    /// <summary>Calls back on the main thread with the finished task, also when it failed.</summary>
    public void Run<T>(Func<T> work, Action<Task<T>> done, bool ordered = false)
    {
        engine.CheckThread();
        var task = engine.IsHeadless ? Inline(work) : Task.Run(work);
        task.ContinueWith(_ => arrived.Set(), TaskContinuationOptions.ExecuteSynchronously);
        jobs.Add(new Job(task, t => done((Task<T>)t), ordered, engine.Clock.Frame + (engine.IsHeadless ? HeadlessDelay : 0)));
    }

    static Task<T> Inline<T>(Func<T> work)
    {
        try { return Task.FromResult(work()); }
        catch (Exception e) { return Task.FromException<T>(e); }
    }

    /// <summary>
    /// Waits so many seconds at most for a result. Whoever gets it often asks for the next thing then, and a start that spends a whole
    /// frame on each takes half as long again.
    /// </summary>
    /// <returns>Whether there is one. If not, part of a millisecond may be left.</returns>
    internal bool Await(double seconds) => jobs.Count > 0 && seconds > .001 && arrived.WaitOne((int)(seconds * 1000));

    /// <summary>Results that have come. Whoever holds up the frames has to call it.</summary>
    public void Deliver()
    {
        arrived.Reset();
        var held = false;
        var count = jobs.Count;
        for (var i = 0; i < count; i++)
        {
            var job = jobs[i];
            var ready = job.Work.IsCompleted && engine.Clock.Frame >= job.NotBefore && !(job.Ordered && held);
            if (!ready)
            {
                held |= job.Ordered;
                continue;
            }
            jobs.RemoveAt(i--);
            count--;
            try { job.Done(job.Work); }
            catch (Exception e) { engine.Failures.Report(e, "background result"); }
        }
    }
}
