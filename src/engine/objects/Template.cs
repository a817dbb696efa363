namespace Awning;

/// <summary>A prefab: a branch of nodes to make copies of. Windows, models and effects are made so. It is never active itself.</summary>
public sealed class Template(string name, Node root) : Asset(name)
{
    public Node Root { get; } = root;

    /// <summary>A new copy under a parent, or in the scene.</summary>
    public Node Instantiate(Node? parent = null) =>
        IsDestroyed ? throw new MissingObjectException(Name) : Root.Copy(parent);

    /// <summary>Nodes made inside the call stay drafts: no hook runs. The one that is returned is the root.</summary>
    public static Template Make(string name, Func<Node> view)
    {
        using (Engine.Current.Draft())
        {
            var root = view();
            root.Name = name;
            return new Template(name, root);
        }
    }

    protected override void OnUnload() => Root.DestroyNow();
}
