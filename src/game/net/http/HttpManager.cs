using System.Diagnostics;

namespace GameFrame;

/// <summary>Keeps the ways to the game servers, and the login under which they are spoken to.</summary>
public sealed class HttpManager : Component, IEachFrame, IAppEvents, IDataServer
{
    const string Token = "token";

    /// <summary>Seconds for which the end of the program waits for the last save to arrive.</summary>
    const double Patience = 2;

    static ref HttpManager? instance => ref RunningGame.Slot<HttpManager>();

    readonly List<BaseHttpNetTransmitter> transmitters = [];
    IProtocolVerify? verifier;
    bool isInit;
    string? speaking;

    public static HttpManager Instance => Persistent.Need(ref instance, "HttpManager");

    /// <summary>Knows no protocol before <see cref="Init"/>, and no address in a build without a server.</summary>
    public LoginTransmitter LoginTransmitter { get; private set; } = new();

    internal SharedTransmitter Shared { get; } = new();

    /// <summary>The first call counts.</summary>
    /// <param name="rootUrl">The login server.</param>
    /// <param name="protocolVerify">Lets more requests pass in <see cref="Send"/>.</param>
    public void Init(string rootUrl, IProtocolVerify? protocolVerify = null)
    {
        if (isInit) return;
        (isInit, verifier) = (true, protocolVerify);
        Shared.SetBaseUrl(rootUrl);
        HttpNetAcion.RegisterDefaultActions();
        LoginTransmitter = CreateTransmotter<LoginTransmitter>(rootUrl);
        LoginTransmitter.InitProtocol();
    }

    /// <summary>The caller lets it add its protocols.</summary>
    public T CreateTransmotter<T>(string rootUrl) where T : BaseHttpNetTransmitter, new()
    {
        var transmitter = new T { Id = transmitters.Count + 1 };
        transmitter.SetBaseUrl(rootUrl);
        transmitters.Add(transmitter);
        return transmitter;
    }

    /// <summary>None when nobody has this number.</summary>
    public BaseHttpNetTransmitter? GetTransmotter(int id) => transmitters.Find(transmitter => transmitter.Id == id);

    /// <summary>For protocols that anybody may add or listen to: see <see cref="HttpUrl"/> and <see cref="HttpNetAcion"/>.</summary>
    public void Send(int protocol, IRequesData? record = null)
    {
        var url = HttpUrl.GetUrl(protocol);
        if (string.IsNullOrEmpty(url)) CLog.Warning($"NetHtpp:协议号[{protocol}]对应的URL为空");
        else if (VerifyRequest(protocol, record)) Shared.Send(protocol, url, record);
        else CLog.Warning($"NetHtpp:[{record}]请求数据不合法协议号[{protocol}]的规则");
    }

    bool VerifyRequest(int protocol, IRequesData? record) =>
        verifier?.VerifyProtocolByRequestData(protocol, record) == true || (HttpProtocolType)protocol switch
        {
            HttpProtocolType.UpLoadPlayerData => record is RequestSendGameData,
            HttpProtocolType.Version => record is RequestList,
            HttpProtocolType.CutoverLogin => record is CutoverLoginData,
            _ => true,
        };

    /// <summary>
    /// From now on another login speaks; none without a token. What waits to be sent belongs to the one before and leaves first.
    /// </summary>
    public void SetToken(string? token)
    {
        Shared.ForgetRequests();
        // A login that was broken off. What is on its way is still the same player's, and the next upload has to wait for it.
        if (token == speaking) return;
        speaking = token;
        LoginTransmitter.FlushPendingUpload();
        LoginTransmitter.ForgetRequests();
        if (string.IsNullOrEmpty(token)) WebRequestManager.Instance.RemoveRequestHeader(Token);
        else WebRequestManager.Instance.SetRequestHeader(Token, token);
    }

    public void RequestServerTime() => LoginTransmitter.RequestServerTime();
    public void RequestAllSyncData() => LoginTransmitter.RequestAllSyncData();

    /// <summary>The answer comes through <see cref="DataManagerPool.OnServerData"/>.</summary>
    public void RequestPlayerData(List<string> keys) => LoginTransmitter.RequestPlayerData(keys);

    /// <summary>Goes out with everything else that is saved within the next frames.</summary>
    public void QueueDataUpload(string dataKey, string text) => LoginTransmitter.QueueDataUpload(dataKey, text);

    public void RequestCutoverLoginData(string? userId, string? guestUserId, long guestUid) =>
        LoginTransmitter.RequestCutoverLoginData(userId, guestUserId, guestUid);

    public void UploadUserExtNet(string userExt)
    {
        if (userExt == "") CLog.NetLog("字段不能为空");
        else LoginTransmitter.UploadUserExtNet(userExt);
    }

    public void EachFrame()
    {
        // A transmitter may be made in the middle of it.
        for (var i = 0; i < transmitters.Count; i++) transmitters[i].Update();
    }

    /// <summary>Who comes back may have played elsewhere. The server refuses this device then, which logs it in again.</summary>
    public void OnFocus(bool focused)
    {
        if (focused && ILoginProcedure.IsUseServer && !DataManagerPool.IsStorageDisabled) RequestAllSyncData();
    }

    /// <summary>Everything has just been saved for the last time, and the player may go on with another device.</summary>
    public void OnQuit()
    {
        for (var waited = Stopwatch.StartNew(); LoginTransmitter.IsUploading && waited.Elapsed.TotalSeconds < Patience; Thread.Sleep(1))
        {
            EachFrame();
            Engine.Background.Deliver();
            WebRequestManager.Instance.Deliver();
        }
    }

    /// <summary>As before <see cref="Init"/>: nothing is known, and nobody hears of what is still under way.</summary>
    public void Dispose()
    {
        OnDestroyed();
        HttpUrl.ClearUrls();
        HttpNetAcion.ClearResponseActions();
        transmitters.Clear();
        (LoginTransmitter, isInit) = (new(), false);
    }

    protected override void OnDestroyed()
    {
        foreach (var transmitter in transmitters) transmitter.Dispose();
    }
}
