/*
 * Carries the news of a download from DownloadManager to its listeners, one record type for each
 * stage. The manager builds a record from the running task, hands the same instance to each
 * listener in turn and then calls Clear. A listener that needs a value later must copy it during
 * the call.
 */
namespace GameFrame;

/// <summary>What the listeners of a download are told. Emptied right after.</summary>
public abstract class DownloadBaseEventArgs : GameFrameEventArgs
{
    public int SerialId { get; private set; }
    public string DownloadPath { get; private set; }
    public string DownloadUri { get; private set; }

    /// <summary>Bytes that have come; 0 after a failure.</summary>
    public long CurrentLength { get; private set; }

    /// <summary>As it was given along with the download.</summary>
    public object? UserData { get; private set; }

    private protected DownloadBaseEventArgs(DownloadTask task, long currentLength) =>
        (SerialId, DownloadPath, DownloadUri, CurrentLength, UserData) =
        (task.SerialId, task.DownloadPath, task.DownloadUri, currentLength, task.UserData);

    /// <summary>
    /// Dropping UserData keeps a record that somebody still holds from keeping that object alive.
    /// </summary>
    public override void Clear() => (SerialId, DownloadPath, DownloadUri, CurrentLength, UserData) = (0, "", "", 0, null);
}

public sealed class DownloadStartEventArgs : DownloadBaseEventArgs
{
    internal DownloadStartEventArgs(DownloadTask task) : base(task, 0) { }
}

public sealed class DownloadUpdateEventArgs : DownloadBaseEventArgs
{
    /// <summary>
    /// The length is the agent's total so far, not the size of the latest chunk, which goes to the
    /// speed counter only.
    /// </summary>
    internal DownloadUpdateEventArgs(DownloadTask task, long currentLength) : base(task, currentLength) { }
}

public sealed class DownloadSuccessEventArgs : DownloadBaseEventArgs
{
    internal DownloadSuccessEventArgs(DownloadTask task, long length) : base(task, length) { }
}

public sealed class DownloadFailureEventArgs : DownloadBaseEventArgs
{
    public string ErrorMessage { get; private set; }

    internal DownloadFailureEventArgs(DownloadTask task, string message) : base(task, 0) => ErrorMessage = message;

    public override void Clear()
    {
        // The shared fields are emptied only by the base, so an override has to call it.
        base.Clear();
        ErrorMessage = "";
    }
}
