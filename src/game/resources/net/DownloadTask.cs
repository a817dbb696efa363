namespace GameFrame;

/// <summary>A file that is to come over the web, or is coming.</summary>
sealed class DownloadTask(string path, string uri, int priority, int flushSize, float timeout, object? userData)
    : PoolTask(++My.lastId, priority, null)
{
    sealed class State
    {
        public int lastId;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>Where it will lie. What was there before stays until the new file is whole.</summary>
    public string DownloadPath => path;
    public string DownloadUri => uri;
    public override string Description => path;

    /// <summary>After so many bytes they leave the memory of the program.</summary>
    public int FlushSize => flushSize;

    /// <summary>Real seconds for all of it, even if it keeps coming.</summary>
    public float Timeout => timeout;
    public object? UserData => userData;
}
