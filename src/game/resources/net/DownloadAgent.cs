namespace GameFrame;

/// <summary>
/// Sees one download at a time through: into a file beside the one it will be, which takes its place when it is whole. What an earlier
/// run has left there may be part of another version, so it begins anew.
/// </summary>
/// <param name="helper">Does the transfer.</param>
/// <param name="files">Those that agents are writing; shared by all of them.</param>
sealed class DownloadAgent(IDownloadAgentHelper helper, HashSet<string> files) : ITaskPoolAgent<DownloadTask>
{
    readonly IDownloadAgentHelper helper = helper ?? throw new GameFrameException("Download agent helper is invalid.");

    FileStream? file;
    long unflushed;

    public Action<DownloadAgent>? DownloadAgentStart;

    /// <summary>With the bytes that have come since the last time.</summary>
    public Action<DownloadAgent, int>? DownloadAgentUpdate;
    public Action<DownloadAgent, long>? DownloadAgentSuccess;
    public Action<DownloadAgent, string>? DownloadAgentFailure;

    public float FreeWaitTimes { get; set; }
    public DownloadTask? Task { get; private set; }

    /// <summary>Real seconds since the start.</summary>
    public float WaitTime { get; private set; }

    /// <summary>Bytes, as the helper counts them and as they were written.</summary>
    public long DownloadedLength { get; private set; }
    public long SavedLength { get; private set; }

    string Unfinished => Task!.DownloadPath + ".download";

    public void Initialize()
    {
        FreeWaitTimes = 0;
        helper.DownloadAgentHelperUpdateBytes += OnBytes;
        helper.DownloadAgentHelperUpdateLength += OnLength;
        helper.DownloadAgentHelperComplete += OnComplete;
        helper.DownloadAgentHelperError += OnError;
    }

    public StartTaskStatus Start(DownloadTask task)
    {
        if (task == null) throw new GameFrameException("Task is invalid.");
        // Two at once would write into each other's file.
        if (!files.Add(task.DownloadPath)) return StartTaskStatus.HasToWait;
        Task = task;
        try
        {
            if (Path.GetDirectoryName(task.DownloadPath) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
            file = new FileStream(Unfinished, FileMode.Create, FileAccess.Write, FileShare.None);
            DownloadAgentStart?.Invoke(this);
            // Whoever heard of the start may have taken it back.
            if (Task == task) helper.Download(task.DownloadUri, task.UserData);
            return StartTaskStatus.CanResume;
        }
        catch (Exception error)
        {
            CLog.DownloadLog("exception=", error);
            OnError(error.Message, false);
            return StartTaskStatus.UnknownError;
        }
    }

    public void Update(float elapseSeconds, float realElapseSeconds)
    {
        WaitTime += Standstill.Waited(realElapseSeconds);
        if (WaitTime < Task!.Timeout) return;
        CLog.DownloadLog("任务超时了=", WaitTime);
        OnError("Timeout", false);
    }

    public void Reset()
    {
        Close();
        if (Task != null) files.Remove(Task.DownloadPath);
        (Task, unflushed, WaitTime, DownloadedLength, SavedLength) = (null, 0, 0, 0, 0);
    }

    public void Shutdown()
    {
        Reset();
        helper.DownloadAgentHelperUpdateBytes -= OnBytes;
        helper.DownloadAgentHelperUpdateLength -= OnLength;
        helper.DownloadAgentHelperComplete -= OnComplete;
        helper.DownloadAgentHelperError -= OnError;
        helper.Shutdown();
    }

    void OnBytes(ArraySegment<byte> bytes)
    {
        try
        {
            file!.Write(bytes);
            SavedLength += bytes.Count;
            unflushed += bytes.Count;
            if (unflushed < Task!.FlushSize) return;
            file.Flush();
            unflushed = 0;
        }
        catch (Exception error) { OnError(error.Message, false); }
    }

    void OnLength(int length)
    {
        DownloadedLength += length;
        DownloadAgentUpdate?.Invoke(this, length);
    }

    void OnComplete(long length)
    {
        try
        {
            if (length != SavedLength) throw new GameFrameException("Internal download error.");
            // A loss of power must not leave half of it under its own name.
            file!.Flush(flushToDisk: true);
            Close();
            SafeFile.Move(Unfinished, Task!.DownloadPath);
        }
        catch (Exception error)
        {
            OnError(error.Message, false);
            return;
        }
        (DownloadedLength, Task.Done) = (length, true);
        DownloadAgentSuccess?.Invoke(this, length);
    }

    void OnError(string message, bool deleteDownloading)
    {
        Close();
        if (deleteDownloading) File.Delete(Unfinished);
        Task!.Done = true;
        DownloadAgentFailure?.Invoke(this, message);
    }

    void Close()
    {
        helper.Reset();
        var last = file;
        file = null;
        // On a full disk even this fails.
        try { last?.Dispose(); }
        catch (IOException error) { CLog.DownloadLog("exception=", error); }
    }
}
