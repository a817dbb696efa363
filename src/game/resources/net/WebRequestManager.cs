using System.Text;

namespace GameFrame;

/// <summary>
/// Sends requests over the web, several at a time, and tells whoever asked how each of them began and ended, by the codes of
/// <see cref="WebRequestEvent"/> and their records.
/// </summary>
public sealed class WebRequestManager : Component, IEachFrame
{
    static ref WebRequestManager? instance => ref RunningGame.Slot<WebRequestManager>();

    readonly TaskPool<WebRequestTask> tasks = new();
    readonly Dictionary<string, string> headers = [];

    public static WebRequestManager Instance => Persistent.Need(ref instance, "WebRequestManager");

    /// <summary>Real seconds that a request may take; for those that are added from now on.</summary>
    public float Timeout { get; set; } = 30;

    /// <summary>How many requests run at once at most.</summary>
    public int WorkingTaskCapacity { get => tasks.Capacity; set => tasks.Capacity = value; }

    public int TotalAgentCount => tasks.TotalAgentCount;
    public int FreeAgentCount => tasks.FreeAgentCount;
    public int WorkingAgentCount => tasks.WorkingAgentCount;
    public int WaitingTaskCount => tasks.WaitingTaskCount;

    /// <summary>Requests that have not ended yet.</summary>
    public int Count => WorkingAgentCount + WaitingTaskCount;

    // ---- requests. Without a body something is only asked for; the larger priority starts earlier

    /// <returns>The id to remove it by.</returns>
    public int AddWebRequest(string uri, byte[]? postData, int priority, object? userData, Action<int, GameFrameEventArgs>? callback)
    {
        if (string.IsNullOrEmpty(uri)) throw new GameFrameException("无效的web地址");
        if (FreeAgentCount == 0 && HasRoom()) AddWebRequestAgentHelper(MakeHelper());
        var task = new WebRequestTask(uri, postData, priority, Timeout, userData, callback, headers);
        tasks.AddTask(task);
        return task.SerialId;
    }

    public int AddWebRequest(string uri, Action<int, GameFrameEventArgs>? callback) => AddWebRequest(uri, null, 0, null, callback);
    public int AddWebRequest(string uri, object? userData, Action<int, GameFrameEventArgs>? callback) =>
        AddWebRequest(uri, null, 0, userData, callback);
    public int AddWebRequest(string uri, int priority, Action<int, GameFrameEventArgs>? callback) =>
        AddWebRequest(uri, null, priority, null, callback);
    public int AddWebRequest(string uri, byte[]? postData, Action<int, GameFrameEventArgs>? callback) =>
        AddWebRequest(uri, postData, 0, null, callback);
    public int AddWebRequest(string uri, byte[]? postData, int priority, Action<int, GameFrameEventArgs>? callback) =>
        AddWebRequest(uri, postData, priority, null, callback);
    public int AddWebRequest(string uri, string? postData, Action<int, GameFrameEventArgs>? callback, object? userData) =>
        AddWebRequest(uri, string.IsNullOrEmpty(postData) ? null : Encoding.UTF8.GetBytes(postData), 0, userData, callback);

    /// <summary>The record is sent as JSON.</summary>
    public int AddWebRequest(string uri, object? record, int priority, Action<int, GameFrameEventArgs>? callback) =>
        AddWebRequest(uri, Body(record), priority, null, callback);

    /// <summary>The record is sent as JSON. Of that only the length is logged: it may hold a login, or a whole save.</summary>
    public int AddWebRequest(string uri, object? record, Action<int, GameFrameEventArgs>? callback, object? userData)
    {
        var body = Body(record);
        CLog.Log($"AddWebRequest:{body?.Length}");
        return AddWebRequest(uri, body, 0, userData, callback);
    }

    static byte[]? Body(object? record) => record == null ? null : Encoding.UTF8.GetBytes(JsonText.Write(record));

    /// <summary>Ends a request without a word to its callback.</summary>
    public bool RemoveWebRequest(int serialId) => tasks.RemoveTask(serialId);

    public void RemoveAllWebRequests() => tasks.RemoveAllTasks();
    public TaskInfo[] GetAllWebRequestInfos() => tasks.GetAllTaskInfos();

    // ---- headers go out with every request that is added from now on

    public void SetRequestHeader(string name, string value) => headers[name] = value;
    public void RemoveRequestHeader(string name) => headers.Remove(name);
    public void ClearRequestHeader() => headers.Clear();

    // ---- the work

    /// <summary>One more request can run at the same time, unless there are enough.</summary>
    public void AddWebRequestAgentHelper(IWebRequestAgentHelper helper)
    {
        if (!HasRoom()) return;
        tasks.AddAgent(new WebRequestAgent(helper)
        {
            WebRequestAgentStart = agent => Tell(agent, WebRequestEvent.Start, new WebRequestStartEventArgs(agent.Task!)),
            WebRequestAgentSuccess = (agent, response) =>
                Tell(agent, WebRequestEvent.Success, new WebRequestSuccessEventArgs(agent.Task!, response)),
            WebRequestAgentFailure = (agent, message) =>
                Tell(agent, WebRequestEvent.Failure, new WebRequestFailureEventArgs(agent.Task!, message)),
        });
    }

    /// <summary>What has come reaches those who wait for it. The frames do so; whoever holds them up has to.</summary>
    public void Deliver()
    {
        foreach (var helper in Node.GetAllBelow<EngineWebRequestAgentHelper>()) helper.EachFrame();
        EachFrame();
    }

    public void EachFrame() => tasks.Update(Engine.Clock.Delta, Engine.Clock.UnscaledDelta);

    public void Shutdown() => Node.DestroyNow();
    protected override void OnDestroyed() => tasks.Shutdown();

    EngineWebRequestAgentHelper MakeHelper()
    {
        var helper = Helper.CreateHelper<EngineWebRequestAgentHelper>();
        helper.Node.SetParent(Node);
        return helper;
    }

    bool HasRoom()
    {
        if (TotalAgentCount < WorkingTaskCapacity) return true;
        CLog.DefaultLog($"当前任务池最大任务代理数量为[{WorkingTaskCapacity}],已达到最大上线");
        return false;
    }

    /// <summary>A callback that fails ends nothing but itself.</summary>
    void Tell(WebRequestAgent agent, int code, GameFrameEventArgs args)
    {
        try { agent.Task!.ResultCallBack?.Invoke(code, args); }
        catch (Exception error) { Engine.Failures.Report(error, $"callback of {args.GetType().Name}"); }
        args.Clear();
    }
}
