namespace GameFrame;

// Anybody may listen to the replies of what HttpManager sends itself.
public static partial class HttpNetAcion
{
    static Dictionary<int, List<Action<string>>> Handlers => HttpManager.Instance.Shared.Handlers;

    /// <summary>The game's own, for what the login server is asked.</summary>
    internal static void RegisterDefaultActions()
    {
        foreach (var (protocol, _, handler) in LoginTransmitter.Protocols)
            if (handler != null && HttpUrl.IsFixed(protocol)) AddResponseAction((int)protocol, handler);
    }

    /// <summary>They are called in the order in which they came.</summary>
    public static void AddResponseAction(int protocol, Action<string> handler)
    {
        if (!Handlers.TryGetValue(protocol, out var handlers)) Handlers[protocol] = handlers = [];
        handlers.Add(handler);
    }

    public static void SetResponseActcion(int protocol, Action<string> handler) => AddResponseAction(protocol, handler);

    public static void RemoveResponseActcion(int protocol, Action<string> handler)
    {
        if (GetResponseActions(protocol) is not { } handlers) CLog.NetLog("NetHtpp:移除失败，集合为空");
        else handlers.RemoveAll(known => known == handler);
    }

    public static List<Action<string>>? GetResponseActions(int protocol) => Handlers.GetValueOrDefault(protocol);

    public static void ClearResponseActions() => Handlers.Clear();
}

/// <summary>Sends for <see cref="HttpManager"/>, and tells all who listen.</summary>
sealed class SharedTransmitter : BaseHttpNetTransmitter
{
    public Dictionary<int, List<Action<string>>> Handlers { get; } = [];

    /// <summary>Addresses besides those of the login server.</summary>
    public Dictionary<int, string> Urls { get; } = [];

    protected override void Answer(int protocol, string reply)
    {
        if (!Handlers.TryGetValue(protocol, out var handlers))
        {
            CLog.Warning($"NetHtpp:协议号{protocol} 没有找到相应的处理函数了");
            return;
        }
        foreach (var handler in handlers.ToArray()) handler(reply);
    }
}
