namespace GameFrame;

/// <summary>Sees one request at a time through to its answer, or to the end of its time.</summary>
sealed class WebRequestAgent : ITaskPoolAgent<WebRequestTask>
{
    WebRequest? request;
    float waitTime;

    public float FreeWaitTimes { get; set; }
    public WebRequestTask? Task { get; private set; }

    public void Initialize() => FreeWaitTimes = 0;

    public StartTaskStatus Start(WebRequestTask task)
    {
        (Task, request, waitTime) = (task, task.Send(), 0);
        return StartTaskStatus.CanResume;
    }

    public void Update(float elapseSeconds, float realElapseSeconds)
    {
        waitTime += realElapseSeconds;
        if (!request!.IsDone)
        {
            if (waitTime >= Task!.Timeout) End(WebRequestEvent.Failure, new WebRequestFailureEventArgs("Timeout"));
        }
        else if (request.Error == "") End(WebRequestEvent.Success, new WebRequestSuccessEventArgs(request.Body));
        else End(WebRequestEvent.Failure, new WebRequestFailureEventArgs(request.Error));
    }

    public void Reset()
    {
        request?.Dispose();
        (Task, request) = (null, null);
    }

    public void Shutdown() => Reset();

    void End(int code, GameFrameEventArgs args)
    {
        request!.Dispose();
        // First: a callback that fails must not be called again.
        Task!.Done = true;
        Task.ResultCallBack?.Invoke(code, args);
        args.Clear();
    }
}
