namespace GameFrame;

/// <summary>Where the requests go that <see cref="HttpManager"/> sends itself: those of the login server, and what is added.</summary>
public static class HttpUrl
{
    static SharedTransmitter Shared => HttpManager.Instance.Shared;

    /// <summary>Of the login server; empty in a build without one.</summary>
    public static string RootUrl => Shared.BaseUrl;

    /// <summary>None for what nobody has added.</summary>
    public static string? GetUrl(int protocol) => !IsFixed((HttpProtocolType)protocol) ? Shared.Urls.GetValueOrDefault(protocol)
        : RootUrl == "" ? "" : RootUrl + LoginTransmitter.Protocols.First(known => (int)known.Protocol == protocol).Path;

    /// <param name="protocol">Its number. The first address of each counts.</param>
    /// <param name="url">The address.</param>
    /// <param name="withRoot">It is a path on the login server.</param>
    public static void AddUrl(int protocol, string url, bool withRoot)
    {
        if (!Shared.Urls.TryAdd(protocol, withRoot ? RootUrl + url : url)) CLog.Error("重复定义的协议Url" + protocol);
    }

    public static void ClearUrls() => Shared.Urls.Clear();

    internal static bool IsFixed(HttpProtocolType protocol) =>
        protocol is >= HttpProtocolType.ServerTime and <= HttpProtocolType.LoginForcedBind;
}

/// <summary>A game's own opinion on what may be sent.</summary>
public interface IProtocolVerify
{
    bool VerifyProtocolByRequestData(int protocol, IRequesData? record);
}
