/*
 * Defines the codes and records with which WebRequestManager answers the callback of a request.
 * The callback receives the code and a record typed only as GameFrameEventArgs, so the code tells
 * which class to cast to. After the callback returns or throws, the manager calls Clear on the
 * record, so its values must be read during the call.
 */
namespace GameFrame;

/// <summary>What the callback of a request is told: once that it starts, then once how it ended.</summary>
public static class WebRequestEvent
{
    public const int Start = 0, Success = 1, Failure = 2;
}

/// <summary>Emptied right after the callback.</summary>
public abstract class WebRequestBaseEventArgs : GameFrameEventArgs
{
    public int SerialId { get; private set; }
    public string WebRequestUri { get; private set; }

    /// <summary>As it was given along with the request.</summary>
    public object? UserData { get; private set; }

    private protected WebRequestBaseEventArgs(WebRequestTask task) =>
        (SerialId, WebRequestUri, UserData) = (task.SerialId, task.WebRequestUri, task.UserData);

    public override void Clear() => (SerialId, WebRequestUri, UserData) = (0, "", null);
}

public sealed class WebRequestStartEventArgs : WebRequestBaseEventArgs
{
    internal WebRequestStartEventArgs(WebRequestTask task) : base(task) { }
}

public sealed class WebRequestSuccessEventArgs : WebRequestBaseEventArgs
{
    byte[] response;

    internal WebRequestSuccessEventArgs(WebRequestTask task, byte[] response) : base(task) => this.response = response;

    /// <summary>
    /// Hands out the array itself, not a copy.
    /// </summary>
    public byte[] GetWebResponseBytes() => response;

    public override void Clear()
    {
        base.Clear();
        // Only the reference is replaced, so an array that the callback kept still holds its
        // bytes.
        response = [];
    }
}

public sealed class WebRequestFailureEventArgs : WebRequestBaseEventArgs
{
    public string ErrorMessage { get; private set; }

    /// <summary>
    /// The message comes from the helper, or is "Timeout" when the agent ended the request itself.
    /// </summary>
    internal WebRequestFailureEventArgs(WebRequestTask task, string message) : base(task) => ErrorMessage = message;

    public override void Clear()
    {
        base.Clear();
        ErrorMessage = "";
    }
}
