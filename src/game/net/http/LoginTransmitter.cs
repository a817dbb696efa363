using static GameFrame.HttpProtocolType;

namespace GameFrame;

/// <summary>The way to the server that knows the accounts and keeps the players' data.</summary>
public sealed class LoginTransmitter : BaseHttpNetTransmitter
{
    const int UpdatesBeforeUpload = 3;
    const double SecondsBeforeRepeat = 30;

    internal static readonly (HttpProtocolType Protocol, string Path, Action<string>? Callback)[] Protocols =
    [
        (ServerTime, "/sys/nowTime", HttpNetAcion.ServerTimeNetAction),
        (Login, "/auth/login", HttpNetAcion.LoginNetAction),
        (UpLoadPlayerData, "/data/private/update", HttpNetAcion.UpLoadPlayerDataNetAction),
        (GetAllPlayerData, "/data/private/getall", null),
        (GetPlayerData, "/data/private/get", HttpNetAcion.GetPlayerDataNetAction),
        (DeletePlayerData, "/data/private/delete", null),
        (HttpProtocolType.GetOtherPlayerData, "/data/visit/get", HttpNetAcion.GetOtherPlayerDataNetAction),
        (UploadCommonData, "/data/public/update", null),
        (GetCommonData, "/data/public/get", null),
        (DeleteCommonData, "/data/public/delete", null),
        (HttpProtocolType.Version, "/data/private/version", HttpNetAcion.ReceiveGameDataVersion),
        (UserIsExists, "/data/private/exists", null),
        (CutoverLogin, "/data/bind", HttpNetAcion.ReceiveCutoverLoginData),
        (LoginOut, "/data/unreg", HttpNetAcion.LoginOutNetAction),
        (UploadUserExt, "/data/user/ext", null),
        (LoginForcedBind, "/auth/unsafe/bind", HttpNetAcion.ReceiveCutoverLoginData),
        (DataUploaded, "/data/user/uploaded", HttpNetAcion.DataUploadedNetAction),
        (HttpProtocolType.GetUserAttachment, "/data/attachment/get", HttpNetAcion.ReceiveUserAttachment),
    ];

    Dictionary<string, string> m_pendingUploads = [], underWay = [];
    int m_uploadCountdown;
    double nextUpload;

    public override void InitProtocol()
    {
        foreach (var (protocol, path, callback) in Protocols) AddPath((int)protocol, path, callback);
    }

    // ---- the player and the account

    public void RequestServerTime() => Send(ServerTime);
    public void RequestLoginOut(int mode, string? userId) => Send(LoginOut, new LoginOutData { mode = mode, userId = userId });
    public void UploadUserExtNet(string userExt) => Send(UploadUserExt, new UploadUserExtData { userExt = userExt });
    public void GetUserAttachment() => Send(HttpProtocolType.GetUserAttachment);

    public void RequestCutoverLoginData(string? userId, string? guestUserId, long guestUid) =>
        Send(CutoverLogin, new CutoverLoginData { userId = userId, guestUserId = guestUserId, guestUid = guestUid });

    /// <summary>Also when the account has data of its own.</summary>
    public void RequestCutoverLoginData(
        string? userId, string? guestUserId, long guestUid, bool keepGuestUserId, string? attachment) =>
        Send(LoginForcedBind, new CutoverLoginData
        {
            userId = userId,
            guestUserId = guestUserId,
            guestUid = guestUid,
            keepGuestUserId = keepGuestUserId,
            attachment = attachment,
        });

    // ---- the data

    /// <summary>Asks for the numbers of everything that is kept on the server.</summary>
    public void RequestAllSyncData() =>
        RequestGameDataVersion([.. DataManagerPool.Instance.Models.Where(model => model.AutoSyn).Select(model => model.DataKey)]);

    public void RequestGameDataVersion(List<string> keys) => Send(HttpProtocolType.Version, new RequestList { keys = keys });
    public void RequestPlayerData(List<string> keys) => Send(GetPlayerData, new RequestList { keys = keys });
    public void GetOtherPlayerData(long uid, List<string> keys) =>
        Send(HttpProtocolType.GetOtherPlayerData, new RequestOtherList { uid = uid, keys = keys });
    public void RequestDataUploaded() => Send(DataUploaded);
    public void UploadGameData(Dictionary<string, string> datas) =>
        Send(UpLoadPlayerData, new RequestSendGameData { Datas = datas });

    /// <summary>Debounced: a burst of saves becomes one request with the last text of each key.</summary>
    public void QueueDataUpload(string dataKey, string text)
    {
        if (m_pendingUploads.Count == 0) m_uploadCountdown = UpdatesBeforeUpload;
        m_pendingUploads[dataKey] = text;
    }

    /// <summary>Something is on its way, or will be within the next frames.</summary>
    public bool IsUploading => m_pendingUploads.Count + underWay.Count > 0 && Engine.Current.Clock.UnscaledTime >= nextUpload;

    /// <summary>One upload after the other: an older text must not arrive after a newer one.</summary>
    public override void Update()
    {
        if (m_pendingUploads.Count > 0 && IsUploading && m_uploadCountdown-- <= 0) FlushPendingUpload();
    }

    public void FlushPendingUpload()
    {
        if (m_pendingUploads.Count == 0 || underWay.Count > 0 || !IsUploading) return;
        (underWay, m_pendingUploads) = (m_pendingUploads, []);
        GameDataVersionMgr.Instance.OnUploading(underWay);
        UploadGameData(underWay);
    }

    /// <summary>What the server has not taken may be half of a purchase: it goes out with the next upload, unless there is something newer.</summary>
    protected override void OnEnd(int protocol, bool isGood)
    {
        if (protocol != (int)UpLoadPlayerData) return;
        if (!isGood)
        {
            foreach (var (key, text) in underWay) m_pendingUploads.TryAdd(key, text);
            nextUpload = Engine.Current.Clock.UnscaledTime + SecondsBeforeRepeat;
        }
        underWay = [];
    }

    /// <summary>What has not reached the server lies on this device, and goes there with the account's next login.</summary>
    protected internal override void ForgetRequests()
    {
        base.ForgetRequests();
        (underWay, m_pendingUploads, nextUpload) = ([], [], 0);
    }

    void Send(HttpProtocolType protocol, IRequesData? record = null) => Send((int)protocol, record);
}
