namespace GameFrame;

/// <summary>Sees one request at a time through to its answer, or to the end of its time.</summary>
sealed class WebRequestAgent(IWebRequestAgentHelper helper) : ITaskPoolAgent<WebRequestTask>
{
    readonly IWebRequestAgentHelper helper = helper ?? throw new GameFrameException("Web request agent helper is invalid.");

    public Action<WebRequestAgent>? WebRequestAgentStart;
    public Action<WebRequestAgent, byte[]>? WebRequestAgentSuccess;
    public Action<WebRequestAgent, string>? WebRequestAgentFailure;

    public float FreeWaitTimes { get; set; }
    public WebRequestTask? Task { get; private set; }

    /// <summary>Real seconds since the start of the request, whatever became of it.</summary>
    public float WaitTime { get; private set; }

    public void Initialize()
    {
        FreeWaitTimes = 0;
        helper.WebRequestAgentHelperComplete += OnComplete;
        helper.WebRequestAgentHelperError += OnError;
    }

    public StartTaskStatus Start(WebRequestTask task)
    {
        (Task, WaitTime) = (task ?? throw new GameFrameException("Task is invalid."), 0);
        WebRequestAgentStart?.Invoke(this);
        // Whoever heard of the start may have taken it back.
        if (Task != task) return StartTaskStatus.CanResume;
        if (task.GetPostData() is { } postData) helper.Request(task.WebRequestUri, postData, task.HttpHead);
        else helper.Request(task.WebRequestUri, task.HttpHead);
        return StartTaskStatus.CanResume;
    }

    public void Update(float elapseSeconds, float realElapseSeconds)
    {
        WaitTime += Standstill.Waited(realElapseSeconds);
        if (WaitTime >= Task!.Timeout) OnError("Timeout");
    }

    public void Reset()
    {
        helper.Reset();
        (Task, WaitTime) = (null, 0);
    }

    public void Shutdown()
    {
        Reset();
        helper.WebRequestAgentHelperComplete -= OnComplete;
        helper.WebRequestAgentHelperError -= OnError;
        helper.Shutdown();
    }

    void OnComplete(byte[] response)
    {
        End();
        WebRequestAgentSuccess?.Invoke(this, response);
    }

    void OnError(string message)
    {
        End();
        WebRequestAgentFailure?.Invoke(this, message);
    }

    /// <summary>Before anybody hears of it: whatever they do then, the agent is free for the next one.</summary>
    void End()
    {
        helper.Reset();
        Task!.Done = true;
    }
}
