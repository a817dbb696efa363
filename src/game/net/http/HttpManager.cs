namespace GameFrame;

/// <summary>The way to the game servers.</summary>
public sealed class HttpManager : Component, IEachFrame
{
    static HttpManager? instance;

    public static HttpManager Instance => Persistent.Need(ref instance, "HttpManager");

    public LoginTransmitter LoginTransmitter { get; } = new();

    /// <summary>Goes out with everything else that is saved within the next frames.</summary>
    public void QueueDataUpload(string dataKey, string text) => LoginTransmitter.QueueDataUpload(dataKey, text);

    /// <summary>The answer comes through <see cref="DataManagerPool.OnServerData"/>.</summary>
    public void RequestPlayerData(List<string> keys) => LoginTransmitter.RequestPlayerData(keys);

    public void EachFrame() => LoginTransmitter.Update();
}
