namespace GameFrame;

/// <summary>A part of a view that code finds by name.</summary>
[Saved]
public sealed class OutletInfo
{
    public string Name = "";

    /// <summary>What the part is for whoever edits the view; not read by the game.</summary>
    public string ComponentType = "";
    public Node? Object;
}

/// <summary>A component that names the parts of the object it sits on.</summary>
public interface IUIoutlet
{
    Node OwnerObject { get; }
    List<OutletInfo> OutletInfos { get; }
}

/// <summary>The named parts of an object. Asking for one that is missing gives a warning and none.</summary>
public sealed class OutletObjects
{
    readonly Dictionary<string, Node?> parts = [];
    string rootName = "";

    public OutletObjects(Node? root)
    {
        if (!root.Exists()) return;
        rootName = root.Name;
        if (root.Get<IUIoutlet>() is not { } outlet)
        {
            CLog.Warning("[" + rootName + "]对象未挂载Outlet组件");
            return;
        }
        foreach (var info in outlet.OutletInfos)
            if (!parts.TryAdd(info.Name, info.Object)) CLog.Warning("[" + rootName + "]Outlet名称重复:" + info.Name);
    }

    public Node? GetGameObject(string name)
    {
        if (parts.TryGetValue(name, out var part)) return part;
        CLog.Warning("在[" + rootName + "]未找到GameObject对象,请在UIOutlet中设置:" + name);
        return null;
    }

    public T? GetComponen<T>(string name) where T : class => GetGameObject(name)?.Get<T>();

    public void Dispose()
    {
        rootName = "";
        parts.Clear();
    }
}
