namespace GameFrame;

/// <summary>Carries the player's data. Without a server nothing leaves: the data is on this device in any case.</summary>
public sealed class LoginTransmitter
{
    const int UploadGameData = 4;
    const int GetPlayerData = 6;
    const int UpdatesBeforeUpload = 3;

    Dictionary<string, string> m_pendingUploads = [];
    int m_uploadCountdown;
    bool m_uploadScheduled;

    /// <summary>Takes the number of a protocol and what is to be sent; none while there is no server.</summary>
    public Action<int, object>? Transport { get; set; }

    /// <summary>A burst of saves becomes one request with the last text of each key.</summary>
    public void QueueDataUpload(string dataKey, string text)
    {
        m_pendingUploads[dataKey] = text;
        if (m_uploadScheduled) return;
        (m_uploadScheduled, m_uploadCountdown) = (true, UpdatesBeforeUpload);
    }

    public void RequestPlayerData(List<string> keys) => Send(GetPlayerData, keys);

    public void Update()
    {
        if (!m_uploadScheduled || m_uploadCountdown-- > 0) return;
        var uploads = m_pendingUploads;
        (m_uploadScheduled, m_pendingUploads) = (false, []);
        Send(UploadGameData, uploads);
    }

    void Send(int protocol, object data)
    {
        if (Transport == null) CLog.NetLog($"协议号[{protocol}]的地址为空");
        else Transport(protocol, data);
    }
}
