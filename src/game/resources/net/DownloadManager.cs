namespace GameFrame;

/// <summary>Brings files over the web while the game runs, several at a time. They never pass through the memory as a whole.</summary>
public sealed class DownloadManager : Component, IEachFrame
{
    static ref DownloadManager? instance => ref RunningGame.Slot<DownloadManager>();

    readonly TaskPool<DownloadTask> tasks = new();
    readonly DownloadCounter speed = new(1, 10);
    readonly HashSet<string> files = [];

    // Those that have ended are taken out when the next one comes.
    readonly List<DownloadTask> known = [];

    public event EventHandler<DownloadStartEventArgs>? DownloadStart;
    public event EventHandler<DownloadUpdateEventArgs>? DownloadUpdate;
    public event EventHandler<DownloadSuccessEventArgs>? DownloadSuccess;
    public event EventHandler<DownloadFailureEventArgs>? DownloadFailure;

    public static DownloadManager Instance => Persistent.Need(ref instance, "DownloadManager");

    /// <summary>For downloads that are added from now on: see <see cref="DownloadTask"/>.</summary>
    public int FlushSize { get; set; } = 1 << 20;
    public float Timeout { get; set; } = 300;

    /// <summary>Nothing starts, and nothing runs out of time.</summary>
    public bool Paused { get => tasks.Paused; set => tasks.Paused = value; }

    public int TotalAgentCount => tasks.TotalAgentCount;
    public int FreeAgentCount => tasks.FreeAgentCount;
    public int WorkingAgentCount => tasks.WorkingAgentCount;
    public int WaitingTaskCount => tasks.WaitingTaskCount;

    /// <summary>Bytes a second, of all together.</summary>
    public float CurrentSpeed => speed.CurrentSpeed;

    /// <param name="downloadPath">The file that it becomes.</param>
    /// <param name="downloadUri">Where it comes from.</param>
    /// <param name="priority">The larger starts earlier.</param>
    /// <param name="userData">Handed to the listeners.</param>
    /// <returns>The id to ask for it by.</returns>
    public int AddDownload(string downloadPath, string downloadUri, int priority, object? userData)
    {
        if (string.IsNullOrEmpty(downloadPath)) throw new GameFrameException("Download path is invalid.");
        if (string.IsNullOrEmpty(downloadUri)) throw new GameFrameException("Download uri is invalid.");
        if (TotalAgentCount <= tasks.Capacity && WaitingTaskCount >= FreeAgentCount)
            AddDownloadAgentHelper(Helper.CreateHelper<EngineWebRequestDownloadAgentHelper>());
        var task = new DownloadTask(downloadPath, downloadUri, priority, FlushSize, Timeout, userData);
        tasks.AddTask(task);
        known.RemoveAll(static other => !IsOpen(other));
        known.Add(task);
        return task.SerialId;
    }

    public int AddDownload(string downloadPath, string downloadUri) => AddDownload(downloadPath, downloadUri, 0, null);
    public int AddDownload(string downloadPath, string downloadUri, int priority) => AddDownload(downloadPath, downloadUri, priority, null);
    public int AddDownload(string downloadPath, string downloadUri, object? userData) => AddDownload(downloadPath, downloadUri, 0, userData);

    /// <summary>Ends a download without a word to its listeners.</summary>
    public bool RemoveDownload(int serialId) => tasks.RemoveTask(serialId);

    public void RemoveAllDownloads() => tasks.RemoveAllTasks();
    public bool HaveDownTask(int serialId) => tasks.HaveDownTask(serialId);

    /// <returns>The first one from there that has not ended; -1 without any.</returns>
    public int HaveDownTask(string downloadUri) =>
        known.Find(task => task.DownloadUri == downloadUri && IsOpen(task))?.SerialId ?? -1;

    public void ChangeDownTaskPriority(int serialId, int priority) => tasks.ChangeTaskPriority(serialId, priority);
    public TaskInfo[] GetAllDownloadInfos() => tasks.GetAllTaskInfos();

    /// <summary>One more download can run at the same time.</summary>
    public void AddDownloadAgentHelper(IDownloadAgentHelper helper) => tasks.AddAgent(new DownloadAgent(helper, files)
    {
        DownloadAgentStart = agent => Tell(DownloadStart, new DownloadStartEventArgs(agent.Task!)),
        DownloadAgentUpdate = (agent, length) =>
        {
            speed.RecordDownloadedLength(length);
            Tell(DownloadUpdate, new DownloadUpdateEventArgs(agent.Task!, agent.DownloadedLength));
        },
        DownloadAgentSuccess = (agent, length) => Tell(DownloadSuccess, new DownloadSuccessEventArgs(agent.Task!, length)),
        DownloadAgentFailure = (agent, message) => Tell(DownloadFailure, new DownloadFailureEventArgs(agent.Task!, message)),
    });

    public void EachFrame()
    {
        tasks.Update(Engine.Clock.Delta, Engine.Clock.UnscaledDelta);
        speed.Update(Engine.Clock.Delta, Engine.Clock.UnscaledDelta);
    }

    public void Shutdown() => Node.DestroyNow();
    protected override void OnDestroyed() => tasks.Shutdown();

    /// <summary>The pool takes the id from a task that it has let go of.</summary>
    static bool IsOpen(DownloadTask task) => task is { SerialId: > 0, Done: false };

    /// <summary>A listener that fails ends nothing but itself.</summary>
    void Tell<T>(EventHandler<T>? listeners, T args) where T : GameFrameEventArgs
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(this, args); }
            catch (Exception error) { Engine.Failures.Report(error, $"listener of {typeof(T).Name}"); }
        }
        args.Clear();
    }
}
