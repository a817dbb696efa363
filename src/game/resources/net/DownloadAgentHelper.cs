namespace GameFrame;

/// <summary>Transfers one file at a time, and tells of it on the main thread: of each piece, and once of the end.</summary>
public interface IDownloadAgentHelper
{
    event Action<ArraySegment<byte>>? DownloadAgentHelperUpdateBytes;

    /// <summary>With the length of the piece that was told before.</summary>
    event Action<int>? DownloadAgentHelperUpdateLength;

    /// <summary>With the length of all pieces.</summary>
    event Action<long>? DownloadAgentHelperComplete;

    /// <summary>With what went wrong, and whether that makes the pieces worthless.</summary>
    event Action<string, bool>? DownloadAgentHelperError;

    void Download(string uri, object? userData);
    void Download(string uri, long fromPosition, object? userData);
    void Download(string uri, long fromPosition, long toPosition, object? userData);

    /// <summary>Ends the transfer without a word.</summary>
    void Reset();
    void Shutdown();
}

/// <summary>By the engine's way to the web.</summary>
public sealed class EngineWebRequestDownloadAgentHelper : Component, IEachFrame, IDownloadAgentHelper
{
    const int RangeNotSatisfiableErrorCode = 416;

    WebDownload? request;
    long received;

    public event Action<ArraySegment<byte>>? DownloadAgentHelperUpdateBytes;
    public event Action<int>? DownloadAgentHelperUpdateLength;
    public event Action<long>? DownloadAgentHelperComplete;
    public event Action<string, bool>? DownloadAgentHelperError;

    public void Download(string uri, object? userData) => Begin(uri, null, null);
    public void Download(string uri, long fromPosition, object? userData) => Begin(uri, fromPosition, null);
    public void Download(string uri, long fromPosition, long toPosition, object? userData) => Begin(uri, fromPosition, toPosition);

    /// <summary>Scenes come and go while it works.</summary>
    protected override void OnCreated() => Engine.Scenes.Keep(Node);

    void Begin(string uri, long? from, long? to)
    {
        if (DownloadAgentHelperUpdateBytes == null || DownloadAgentHelperUpdateLength == null
            || DownloadAgentHelperComplete == null || DownloadAgentHelperError == null)
            CLog.Error("Download agent helper handler is invalid.");
        else (request, received) = (new WebDownload(uri, from, to), 0);
    }

    public void EachFrame()
    {
        if (request is not { } current) return;
        // Others are coming meanwhile, which have time until the next frame.
        for (var left = current.Waiting; left > 0 && request == current && current.TryTake(out var piece); left--)
        {
            received += piece.Length;
            DownloadAgentHelperUpdateBytes?.Invoke(piece);
            // Writing it may have failed.
            if (request == current) DownloadAgentHelperUpdateLength?.Invoke(piece.Length);
        }
        if (request != current || !current.IsDone) return;
        if (current.Error == "") DownloadAgentHelperComplete?.Invoke(received);
        else DownloadAgentHelperError?.Invoke(current.Error, current.Status == RangeNotSatisfiableErrorCode);
    }

    public void Reset()
    {
        request?.Dispose();
        request = null;
    }

    public void Shutdown()
    {
        Reset();
        if (this.Exists()) Node.Destroy();
    }
}
