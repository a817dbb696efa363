namespace Awning;

public enum ChildSize
{
    /// <summary>What the child has.</summary>
    Own,

    /// <summary>What its text or its own layout wants.</summary>
    Preferred,

    /// <summary>The whole room, shared evenly along a row or column.</summary>
    Fill,
}

/// <summary>
/// Places the children of its rectangle. Inactive ones close up, those scaled to nothing keep their place.
/// A placed child is held by the parent's upper left corner.
/// </summary>
public abstract class LayoutGroup : LayoutPart, IMeasured
{
    [Saved] Border padding;
    [Saved] Vector2 align = new(0, 1);
    readonly List<RectNode> children = [];
    readonly int[] seen = new int[2];

    /// <summary>Kept free inside the edges.</summary>
    public Border Padding { get => padding; set { padding = value; Changed(); } }

    /// <summary>Where the children go when there is more room, 0 to 1 like a pivot: (0, 1) is the upper left.</summary>
    public Vector2 Align { get => align; set { align = value; Changed(); } }

    public float PreferredWidth => Measure(0);
    public float PreferredHeight => Measure(1);

    float Measure(int axis)
    {
        Collect();
        return Around(axis) + (children.Count == 0 ? 0 : Content(children, axis));
    }

    /// <summary>What the children need, without padding.</summary>
    private protected abstract float Content(List<RectNode> children, int axis);

    /// <summary>Places them along an axis by calling <see cref="Put"/>.</summary>
    private protected abstract void Place(List<RectNode> children, int axis, float room);

    /// <summary>The size a child will get, as far as it depends on the child.</summary>
    private protected abstract float SizeOf(RectNode child, int axis);

    internal override void Apply(int axis, bool anew)
    {
        Collect();
        // A child that was moved by hand stays there until something changes that matters here.
        var state = new HashCode();
        state.Add(Rect.Size);
        state.Add(padding);
        state.Add(align);
        AddState(ref state);
        foreach (var child in children)
        {
            state.Add(child);
            state.Add(SizeOf(child, axis));
        }
        var now = state.ToHashCode();
        if (now == seen[axis] && !anew) return;
        seen[axis] = now;
        Place(children, axis, Layouts.Size(Rect, axis) - Around(axis));
    }

    protected override void OnEnabled() => Array.Clear(seen);

    private protected abstract void AddState(ref HashCode state);

    /// <summary>From the left, or from the top, inside the padding.</summary>
    private protected void Put(RectNode child, int axis, float from, float size)
    {
        from += axis == 0 ? padding.Left : padding.Top;
        var (min, max, at) = (child.AnchorMin, child.AnchorMax, child.Anchored);
        min[axis] = max[axis] = axis;
        (child.AnchorMin, child.AnchorMax) = (min, max);
        Layouts.SetSize(child, axis, size);
        at[axis] = axis == 0 ? from + child.Pivot.X * size : -from - (1 - child.Pivot.Y) * size;
        child.Anchored = at;
    }

    /// <summary>Share of free room that goes before the children.</summary>
    private protected float Before(int axis) => axis == 0 ? align.X : 1 - align.Y;

    float Around(int axis) => axis == 0 ? padding.Left + padding.Right : padding.Bottom + padding.Top;

    void Collect()
    {
        children.Clear();
        foreach (var child in Node.Children)
            if (child is RectNode rect && child.Active && child.Get<IgnoreLayout>() == null) children.Add(rect);
    }
}
