using System.Text;

namespace GameFrame;

/// <summary>How a request ended.</summary>
public static class WebRequestEvent
{
    public const int Success = 1, Failure = 2;
}

public sealed class WebRequestSuccessEventArgs(byte[] response) : GameFrameEventArgs
{
    byte[] response = response;

    public byte[] GetWebResponseBytes() => response;
    public override void Clear() => response = [];
}

public sealed class WebRequestFailureEventArgs(string message) : GameFrameEventArgs
{
    public string ErrorMessage { get; private set; } = message;
    public override void Clear() => ErrorMessage = "";
}

/// <summary>A request that waits or runs, with the headers of the moment in which it was made.</summary>
sealed class WebRequestTask(
    string uri, object? record, float timeout, Dictionary<string, string> headers, Action<int, GameFrameEventArgs> callback)
    : PoolTask(++My.lastId, priority: 0, callback)
{
    sealed class State
    {
        public int lastId;
    }

    static State My => RunningGame.Get<State>();

    readonly byte[]? postData = record == null ? null : Encoding.UTF8.GetBytes(JsonText.Write(record));
    readonly Dictionary<string, string> httpHead = new(headers);

    public float Timeout => timeout;
    public override string Description => uri;

    public WebRequest Send()
    {
        var request = postData == null ? WebRequest.Get(uri) : WebRequest.Post(uri, postData);
        request.Header("Content-Type", "application/json;charset=UTF-8");
        foreach (var (name, value) in httpHead) request.Header(name, value);
        return request.Send();
    }
}
