namespace Varnlake.Content;

/// <summary>Lists the parts of a view for the class that works with it.</summary>
static class Outlets
{
    /// <summary>
    /// Finds every field of the class that is marked as <see cref="PartAttribute">a part</see> among the nodes, by name, and
    /// refuses a view that lacks one. Branches with a list of their own, such as rows of a list, keep their names to themselves.
    /// </summary>
    public static T Name<T>(T root, Type owner, params IEnumerable<string> more) where T : Node
    {
        // A view of the kit lists its parts already.
        var outlet = root.Need<UIOutlet>();
        var named = Collect(root, []).ToLookup(n => n.Name);
        var wrong = new List<string>();
        foreach (var part in PartField.Of(owner))
            if (Take(outlet, named, part.Name, wrong) is { } node && part.In(node) == null)
                wrong.Add($"'{part.Name}' has to be a {part.Type.Name}");
        foreach (var name in more) Take(outlet, named, name, wrong);
        if (wrong.Count > 0) throw new ContentException($"The view of {owner.Name} does not fit it: {string.Join(", ", wrong)}.");
        return root;
    }

    static Node? Take(UIOutlet outlet, ILookup<string, Node> named, string name, List<string> wrong)
    {
        var found = named[name].ToList();
        if (found.Count != 1)
        {
            wrong.Add(found.Count == 0 ? $"no node is called '{name}'" : $"{found.Count} nodes are called '{name}'");
            return null;
        }
        if (!outlet.OutletInfos.Exists(o => o.Name == name))
            outlet.OutletInfos.Add(new OutletInfo { Name = name, Object = found[0] });
        return found[0];
    }

    static List<Node> Collect(Node above, List<Node> into)
    {
        foreach (var node in above.Children)
        {
            into.Add(node);
            if (node.Get<UIOutlet>() == null) Collect(node, into);
        }
        return into;
    }
}
