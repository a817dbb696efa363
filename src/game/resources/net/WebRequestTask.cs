namespace GameFrame;

/// <summary>A request that waits or runs, with the headers of the moment in which it was made.</summary>
sealed class WebRequestTask(string uri, byte[]? postData, int priority, float timeout, object? userData,
    Action<int, GameFrameEventArgs>? callback, Dictionary<string, string> headers) : PoolTask(++My.lastId, priority, callback)
{
    sealed class State
    {
        public int lastId;
    }

    static State My => RunningGame.Get<State>();

    public string WebRequestUri => uri;
    public override string Description => uri;

    /// <summary>Real seconds.</summary>
    public float Timeout => timeout;
    public object? UserData => userData;
    public Dictionary<string, string> HttpHead { get; } = new(headers);

    /// <summary>None when something is only asked for.</summary>
    public byte[]? GetPostData() => postData;
}
