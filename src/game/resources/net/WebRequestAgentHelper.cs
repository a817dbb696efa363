namespace GameFrame;

/// <summary>Carries one request at a time, and tells of its end once, on the main thread.</summary>
public interface IWebRequestAgentHelper
{
    /// <summary>With the bytes of the answer.</summary>
    event Action<byte[]>? WebRequestAgentHelperComplete;

    /// <summary>With what went wrong.</summary>
    event Action<string>? WebRequestAgentHelperError;

    void Request(string uri, Dictionary<string, string> headers);
    void Request(string uri, byte[] postData, Dictionary<string, string> headers);

    /// <summary>Ends the request without a word.</summary>
    void Reset();
    void Shutdown();
}

/// <summary>By the engine's way to the web.</summary>
public sealed class EngineWebRequestAgentHelper : Component, IEachFrame, IWebRequestAgentHelper
{
    WebRequest? request;

    public event Action<byte[]>? WebRequestAgentHelperComplete;
    public event Action<string>? WebRequestAgentHelperError;

    public void Request(string uri, Dictionary<string, string> headers) => Send(WebRequest.Get(uri), headers);
    public void Request(string uri, byte[] postData, Dictionary<string, string> headers) => Send(WebRequest.Post(uri, postData), headers);

    void Send(WebRequest next, Dictionary<string, string> headers)
    {
        if (WebRequestAgentHelperComplete == null || WebRequestAgentHelperError == null)
        {
            CLog.Error("Web request agent helper handler is invalid.");
            return;
        }
        next.Header("Content-Type", "application/json;charset=UTF-8");
        foreach (var (name, value) in headers) next.Header(name, value);
        request = next.Send();
    }

    public void EachFrame()
    {
        if (request is not { IsDone: true } ended) return;
        if (ended.Error == "") WebRequestAgentHelperComplete?.Invoke(ended.Body);
        else WebRequestAgentHelperError?.Invoke(ended.Error);
    }

    public void Reset()
    {
        request?.Dispose();
        request = null;
    }

    public void Shutdown()
    {
        CLog.Log("摧毁下载辅助器");
        Reset();
        if (this.Exists()) Node.Destroy();
    }
}
