namespace GameFrame;

/// <summary>Names the nodes of a model that code works with.</summary>
public sealed class ModelOutlet : Component
{
    [Saved]
    public sealed class ModelOutletInfo
    {
        public string NodeName = "";
        public Node? node;
    }

    public List<ModelOutletInfo> OutletInfos = [];
    Dictionary<string, Node?>? nodeTable;

    /// <summary>Built when first read. The first node of a name counts.</summary>
    public Dictionary<string, Node?> dicOutletInfo => nodeTable ??=
        OutletInfos.DistinctBy(info => info.NodeName).ToDictionary(info => info.NodeName, info => info.node);

    public Node? GetNode(string name) => dicOutletInfo.GetValueOrDefault(name);
    public T? GetComponent<T>(string name) where T : class => GetNode(name)?.Get<T>();
}
