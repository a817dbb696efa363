namespace Awning;

/// <summary>A scene as it is stored. Every entry makes its nodes anew.</summary>
public sealed class SceneAsset(string name, Func<IReadOnlyList<Node>> read) : Asset(name)
{
    /// <summary>Drafts of all roots, with references between them.</summary>
    public IReadOnlyList<Node> Read()
    {
        using var draft = Engine.Current.Draft();
        return read();
    }
}
