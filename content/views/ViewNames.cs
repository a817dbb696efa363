namespace Varnlake.Content;

/// <summary>
/// Enters the parts of a view in its outlet, so that nobody has to keep a list: all below it that were given a name, down to the next
/// outlet, which keeps its own. A name that several have is nobody's.
/// </summary>
static class ViewNames
{
    /// <summary>What nodes are called that nobody named.</summary>
    static readonly string[] Unnamed = ["Rect", "Node"];

    public static UIOutlet Enter(Node view)
    {
        var outlet = view.Need<UIOutlet>();
        Collect(view);
        return outlet;
    }

    static void Collect(Node branch)
    {
        if (branch.Get<UIOutlet>() is { } outlet)
        {
            var named = new List<Node>();
            foreach (var child in branch.Children) Add(child, named);
            outlet.OutletInfos = [.. named.GroupBy(part => part.Name).Where(same => same.Count() == 1).Select(same => Entry(same.First()))];
        }
        foreach (var child in branch.Children) Collect(child);
    }

    static void Add(Node part, List<Node> named)
    {
        if (!Unnamed.Contains(part.Name)) named.Add(part);
        if (part.Get<UIOutlet>() != null) return;
        foreach (var child in part.Children) Add(child, named);
    }

    static OutletInfo Entry(Node part) => new() { Name = part.Name, Object = part, ComponentType = MainPart(part) };

    /// <summary>What whoever reads the list takes it for: a button rather than its picture.</summary>
    static string MainPart(Node part)
    {
        var parts = part.Components.ToArray();
        return (parts.FirstOrDefault(one => one is Control) ?? parts.FirstOrDefault(one => one is Graphic))?.GetType().Name ?? part.GetType().Name;
    }
}
