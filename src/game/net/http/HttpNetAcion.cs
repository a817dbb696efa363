namespace GameFrame;

/// <summary>What the replies of the login server set off. One that holds an error is only logged.</summary>
public static partial class HttpNetAcion
{
    public static void ServerTimeNetAction(string reply)
    {
        if (Read<ResponseServerTime>(reply) is not { } time) return;
        MsgDispatcher.SendMessage(GlobalEventType.ReceiveServerTime, time.nowTime);
        foreach (var model in DataManagerPool.Instance.Models) model.SynServerTime(time.nowTime);
    }

    public static void LoginNetAction(string reply)
    {
        if (Read<ResponseLoginInfo>(reply) is not { } login) return;
        HttpManager.Instance.SetToken(login.token);
        MsgDispatcher.SendMessage(GlobalEventType.ReceiveLogin, login);
    }

    public static void UpLoadPlayerDataNetAction(string reply)
    {
        if (Read<ResponseDataVersion>(reply) is { } uploaded) GameDataVersionMgr.Instance.OnDataUploaded(uploaded.version);
    }

    public static void GetPlayerDataNetAction(string reply)
    {
        if (Read<ResponsePlayerData>(reply) is not { } player) return;
        GameDataVersionMgr.Instance.OnServerRecords(
            [.. player.data.Select(item => new PlayerDataEntry(item.Key, item.Value, VersionOf(player, item.Key)))]);
    }

    public static void GetOtherPlayerDataNetAction(string reply)
    {
        if (Read<OtherPlayerDataResponse>(reply) is { } other)
            MsgDispatcher.SendMessage(GlobalEventType.ReceiveGetOtherGameData, other.uid, other.data);
    }

    public static void ReceiveGameDataVersion(string reply)
    {
        if (Read<ResponseDataVersion>(reply) is { } server) GameDataVersionMgr.Instance.SetServerVersions(server.version);
    }

    public static void ReceiveCutoverLoginData(string reply)
    {
        if (Read<ResponseCutoverLoginData>(reply) != null) MsgDispatcher.SendMessage(GlobalEventType.ServerBindOver, reply);
    }

    public static void LoginOutNetAction(string reply) =>
        MsgDispatcher.SendMessage(
            GlobalEventType.ReceiveLoginOut, Read<ResponseLoginOut>(reply)?.state ?? ResponseLoginOut.Refused);

    public static void DataUploadedNetAction(string reply)
    {
        if (IsGood(BaseHttpNetTransmitter.ReadReply<IResponseData>(reply)))
            MsgDispatcher.SendMessage(GlobalEventType.ReceiveDataUploaded);
    }

    public static void ReceiveUserAttachment(string reply)
    {
        if (Read<ResponseGetAttachement>(reply) is { } attachments)
            MsgDispatcher.SendMessage(GlobalEventType.ReceiveUserAttachment, attachments.list);
    }

    /// <summary>What the reply holds; nothing when the server has refused, or has forgotten it.</summary>
    internal static T? Read<T>(string reply) where T : class
    {
        var read = BaseHttpNetTransmitter.ReadReply<ResponseData<T>>(reply);
        if (!IsGood(read)) return null;
        if (read!.data == null) CLog.Error(typeof(T).Name + "错误");
        return read.data;
    }

    static bool IsGood(IResponseData? reply)
    {
        if (reply is { code: IResponseData.Success }) return true;
        CLog.Error("NetHtpp:错误的响应 Code:" + reply?.code);
        return false;
    }

    static int VersionOf(ResponsePlayerData player, string key)
    {
        if (player.version.TryGetValue(key, out var version)) return version;
        CLog.Warning("GameData:[" + key + "]数据的服务器版本未找到");
        return 0;
    }
}
