using System.Collections;

namespace Awning;

/// <summary>Takes parts and children in an object initializer; see <see cref="Node.With"/>.</summary>
public sealed class Holder(Node node) : IEnumerable
{
    public void Add(Component part) => node.Add(part);
    public void Add(Node child) => child.SetParent(node);
    public void Add(IEnumerable<Node> children)
    {
        foreach (var child in children) child.SetParent(node);
    }

    IEnumerator IEnumerable.GetEnumerator() => throw new NotSupportedException("It only takes things.");
}

public partial class Node
{
    /// <summary>
    /// Parts and children, in order, so that code has the shape of the screen:
    /// <c>new RectNode("coins") { Size = new(200, 68), With = { new Image(), new RectNode("icon") { ... } } }</c>.
    /// Build such branches inside <see cref="Put"/> or <see cref="Template.Make"/>: hooks then run when the branch stands whole.
    /// </summary>
    public Holder With => new(this);

    /// <summary>Builds a branch and hangs it in here. No hook runs before everything is in its place.</summary>
    public T Put<T>(Func<T> view) where T : Node
    {
        T branch;
        using (Engine.Draft()) branch = view();
        branch.SetParent(this);
        return branch;
    }
}
