namespace Varnlake;

/// <summary>Makes the chains as wide as the rack that they lie on.</summary>
public sealed class ChainCover : Component, ILateFrame
{
    /// <summary>What there is in several widths.</summary>
    public List<ModelView> parts = [];

    /// <summary>For each width the shapes of all parts, and how many cells racks of that width have.</summary>
    public List<Mesh> shapes = [];
    public List<int> cells = [];

    BoxItem? rack;

    // The pool wakes the chains before it hangs them on their rack.
    public void LateFrame()
    {
        var now = Node.GetAbove<BoxItem>();
        if (now == rack || now == null) return;
        rack = now;
        var width = Math.Max(0, cells.IndexOf(now.frontMax));
        for (var i = 0; i < parts.Count; i++) parts[i].Mesh = shapes[width * parts.Count + i];
    }
}
