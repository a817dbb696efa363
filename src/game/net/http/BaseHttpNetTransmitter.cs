using System.Text;
using System.Text.Json;

namespace GameFrame;

/// <summary>
/// The way to one game server: its protocols by number, each with an address and with whoever takes the reply. What goes wrong
/// is told to everybody. Replies are never logged, since they hold logins.
/// </summary>
public abstract class BaseHttpNetTransmitter
{
    const int NoReply = -9999;

    readonly Dictionary<int, (string Url, Action<string>? Callback)> protocols = [];
    bool m_disposed;

    // Counts the logins that have spoken here.
    int login;

    public int Id { get; internal set; }

    /// <summary>Empty for a build without this server.</summary>
    public string BaseUrl { get; private set; } = "";

    public void SetBaseUrl(string url) => BaseUrl = url;

    public virtual void Dispose()
    {
        protocols.Clear();
        m_disposed = true;
    }

    /// <summary>Adds the protocols.</summary>
    public virtual void InitProtocol() { }

    /// <summary>Once a frame.</summary>
    public virtual void Update() { }

    public void AddHttpProtocol(int protocol, string url, Action<string>? callback)
    {
        if (!protocols.TryAdd(protocol, (url, callback))) CLog.NetLog($"[{Id}]添加协议失败，重复的协议ID[{protocol}]");
    }

    /// <summary>The same with a path on this server.</summary>
    protected void AddPath(int protocol, string path, Action<string>? callback) =>
        AddHttpProtocol(protocol, BaseUrl == "" ? "" : BaseUrl + path, callback);

    /// <summary>Without a record something is only asked for.</summary>
    public void Send(int protocol, IRequesData? record = null)
    {
        if (m_disposed) CLog.NetLog($"http发射器[{Id}]已经摧毁");
        else if (!protocols.TryGetValue(protocol, out var known)) CLog.NetLog($"[{Id}]未找到协议号[{protocol}] 的地址URL");
        else if (known.Url == "") CLog.NetLog($"[{Id}]协议号[{protocol}]的地址为空");
        else Send(protocol, known.Url, record);
    }

    protected internal void Send(int protocol, string url, IRequesData? record)
    {
        CLog.NetLog($"[{Id}]Send:[{protocol}] URL[{url}]");
        var asking = login;
        WebRequestManager.Instance.AddWebRequest(url, record, (code, end) =>
        {
            if (asking == login && code != WebRequestEvent.Start) OnWebRequest(protocol, url, end);
        }, protocol);
    }

    /// <summary>Hands the whole reply to those who wait for it.</summary>
    protected virtual void Answer(int protocol, string reply) => protocols.GetValueOrDefault(protocol).Callback?.Invoke(reply);

    /// <summary>What was asked under another login is answered to nobody: it may be about another player.</summary>
    protected internal virtual void ForgetRequests() => login++;

    /// <summary>After everybody who waits for it has been told.</summary>
    /// <param name="isGood">The server has done what it was asked.</param>
    protected virtual void OnEnd(int protocol, bool isGood) { }

    void OnWebRequest(int protocol, string url, GameFrameEventArgs end)
    {
        if (m_disposed)
        {
            CLog.NetLog($"http发射器[{Id}]已经摧毁");
            return;
        }
        var (name, isGood) = (((HttpProtocolType)protocol).ToString(), false);
        // Somebody who hears of it may fail. The request has ended all the same.
        try
        {
            isGood = end is WebRequestSuccessEventArgs success ? Receive(protocol, name, url, success.GetWebResponseBytes())
                : Fail(name, url, ((WebRequestFailureEventArgs)end).ErrorMessage);
        }
        finally { OnEnd(protocol, isGood); }
    }

    bool Receive(int protocol, string name, string url, byte[] bytes)
    {
        CLog.NetLog($"[{Id}]：[{name}]收到服务器响应:[{bytes.Length}]");
        var text = Encoding.UTF8.GetString(bytes);
        // Somebody else has answered, such as the sign-in page of a hotel.
        if (ReadReply<IResponseData>(text) is not { } reply) return Fail(name, url, "The reply does not read.");
        if (reply.code != IResponseData.Success)
        {
            CLog.Warning($"NetHtpp:[{Id}]错误的响应：协议ID[{name}]Code:{reply.code} Msg:{reply.msg}");
            Report(reply.code, name);
            MsgDispatcher.SendMessage(GlobalEventType.HttpServerErrorCode, reply.code, reply.msg ?? "");
        }
        Answer(protocol, text);
        return reply.code == IResponseData.Success;
    }

    bool Fail(string name, string url, string error)
    {
        CLog.Warning($"NetHtpp:[{Id}]协议号{name} 请求错误:{error} Url={url}");
        Report(NoReply, error);
        MsgDispatcher.SendMessage(GlobalEventType.HttpWebRequestError, error, url);
        return false;
    }

    static void Report(int code, string what) =>
        ReportManager.Instance.OnNewEvent(new login_nethttperror { login_errorcode = code, login_uid = what });

    /// <summary>None unless the whole text is a reply.</summary>
    internal static T? ReadReply<T>(string text) where T : IResponseData
    {
        try { return JsonSerializer.Deserialize<T>(text, JsonText.Options); }
        catch (JsonException) { return null; }
    }
}
