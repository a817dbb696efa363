namespace GameFrame;

/// <summary>Where the player's data is kept besides this device. Answers come later, to <see cref="GameDataVersionMgr"/>.</summary>
public interface IDataServer
{
    /// <summary>The number of the server's copy of each key.</summary>
    void RequestAllSyncData();
    void RequestPlayerData(List<string> keys);
    void QueueDataUpload(string dataKey, string text);
}
