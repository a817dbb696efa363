namespace GameFrame;

/// <summary>Sends requests over the web, several at a time, and tells whoever asked how each of them ended.</summary>
public sealed class WebRequestManager : Component, IEachFrame
{
    static ref WebRequestManager? instance => ref RunningGame.Slot<WebRequestManager>();

    readonly TaskPool<WebRequestTask> tasks = new();
    readonly Dictionary<string, string> headers = [];

    public static WebRequestManager Instance => Persistent.Need(ref instance, "WebRequestManager");

    /// <summary>Real seconds that a request may take.</summary>
    public float Timeout { get; set; } = 30;

    /// <summary>Requests that have not ended yet.</summary>
    public int Count => tasks.WorkingAgentCount + tasks.WaitingTaskCount;

    /// <param name="uri">Where it goes.</param>
    /// <param name="record">Sent as JSON; without one something is only asked for.</param>
    /// <param name="callback">Gets one of the codes of <see cref="WebRequestEvent"/>, with its record.</param>
    /// <returns>The id to remove it by.</returns>
    public int AddWebRequest(string uri, object? record, Action<int, GameFrameEventArgs> callback)
    {
        if (string.IsNullOrEmpty(uri)) throw new GameFrameException("无效的web地址");
        // One for each that waits, so that none has to wait for a slow one before it.
        if (tasks.FreeAgentCount <= tasks.WaitingTaskCount && tasks.TotalAgentCount < tasks.Capacity)
            tasks.AddAgent(new WebRequestAgent());
        var task = new WebRequestTask(uri, record, Timeout, headers, callback);
        tasks.AddTask(task);
        return task.SerialId;
    }

    /// <summary>Goes out with every request that is added from now on.</summary>
    public void SetRequestHeader(string name, string value) => headers[name] = value;

    public void RemoveRequestHeader(string name) => headers.Remove(name);

    /// <summary>Ends a request without a word to its callback.</summary>
    public bool RemoveWebRequest(int serialId) => tasks.RemoveTask(serialId);

    public void EachFrame() => tasks.Update((float)Engine.Clock.Delta, (float)Engine.Clock.UnscaledDelta);

    protected override void OnDestroyed() => tasks.Shutdown();
}
