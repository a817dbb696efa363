using System.Runtime.CompilerServices;
using GameFrame;

namespace Varnlake.Content;

// How window code finds the parts of a view.
public static partial class Kit
{
    // Beside the nodes, not in them: a stored view has its outlet and nothing else.
    static readonly ConditionalWeakTable<Node, string> Names = [];

    /// <summary>Window code finds it by this name.</summary>
    public static RectNode Called(this RectNode piece, string name)
    {
        piece.Name = name;
        Names.AddOrUpdate(piece, name);
        return piece;
    }

    /// <summary>A text or a picture that window code sets: found by the name, shown as the sample until then.</summary>
    public static Shown Live(string name, string sample = "") => new("", name, sample);

    /// <summary>The root of a window's view. It knows everything below that has a name.</summary>
    public static RectNode View(params Node[] inside) => Group(inside).Stretch().WithOutlet();

    /// <summary>A row or card that window code copies and fills. Its parts have names of their own, apart from those of the window.</summary>
    public static RectNode Item(float width, float height, params Node[] inside) => Group(width, height, inside).WithOutlet();

    /// <summary>Things that belong together, without a look of their own.</summary>
    public static RectNode Group(float width, float height, params Node[] inside)
    {
        var group = Group(inside);
        group.Size = new Vector2(width, height);
        return group;
    }

    static RectNode Group(Node[] inside) => new("group") { With = { inside } };

    static RectNode WithOutlet(this RectNode root)
    {
        var outlet = new UIOutlet();
        Collect(root, outlet.OutletInfos);
        root.Add(outlet);
        return root;
    }

    static void Collect(Node from, List<OutletInfo> into)
    {
        foreach (var child in from.Children)
        {
            if (Names.TryGetValue(child, out var name))
            {
                if (into.Any(known => known.Name == name)) throw new ContentException($"Two parts of a view are called '{name}'.");
                into.Add(new OutletInfo { Name = name, Object = child });
            }
            if (child.Get<UIOutlet>() == null) Collect(child, into);
        }
    }
}
