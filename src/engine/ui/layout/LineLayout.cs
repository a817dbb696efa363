/*
 * Lines children up along one axis and aligns or stretches them on the other. Measuring goes
 * through Content, placing through Place, which the base calls only when the hashed state has
 * changed or it is told to. Both take sizes from SizeOf, except that Fill shares out the room when
 * placing.
 */
namespace Awning;

/// <summary>Children one after the other; see <see cref="Row"/> and <see cref="Column"/>.</summary>
public abstract class LineLayout : LayoutGroup
{
    [Saved] float spacing;
    [Saved] ChildSize childWidth, childHeight;
    readonly int along;

    private protected LineLayout(int along) => this.along = along;

    public float Spacing { get => spacing; set { spacing = value; Changed(); } }
    public ChildSize ChildWidth { get => childWidth; set { childWidth = value; Changed(); } }
    public ChildSize ChildHeight { get => childHeight; set { childHeight = value; Changed(); } }

    ChildSize ModeOf(int axis) => axis == 0 ? childWidth : childHeight;

    /// <summary>
    /// Fill counts as preferred here, so the group can still be measured before there is room to
    /// share.
    /// </summary>
    private protected override float SizeOf(RectNode child, int axis) =>
        ModeOf(axis) == ChildSize.Own ? Layouts.Size(child, axis) : Layouts.Preferred(child, axis);

    private protected override float Content(List<RectNode> children, int axis)
    {
        float sum = 0, most = 0;
        foreach (var child in children)
        {
            var size = SizeOf(child, axis);
            sum += size + SpaceAfter(size);
            most = MathF.Max(most, size);
        }
        // Takes off the gap after the last shown child: 30, 0 and 50 with spacing 10 give 100 - 10
        // = 90. With all at zero, the sum would otherwise fall below 0.
        return axis == along ? MathF.Max(0, sum - spacing) : most;
    }

    private protected override void Place(List<RectNode> children, int axis, float room)
    {
        if (children.Count == 0) return;
        var fills = ModeOf(axis) == ChildSize.Fill;
        var gaps = axis == along ? spacing * (children.Count - 1) : 0;
        // Room 320 with three children and spacing 10 gives each (320 - 20) / 3 = 100.
        var share = axis == along ? (room - gaps) / children.Count : room;
        var at = axis == along && !fills ? (room - Content(children, axis)) * Before(axis) : 0;
        foreach (var child in children)
        {
            var size = fills ? share : SizeOf(child, axis);
            Put(child, axis, axis == along ? at : (room - size) * Before(axis), size);
            at += size + SpaceAfter(size);
        }
    }

    /// <summary>A group that has closed up, because nothing in it is shown, leaves no gap either.</summary>
    float SpaceAfter(float size) => size > 0 ? spacing : 0;

    private protected override void AddState(ref HashCode state)
    {
        state.Add(spacing);
        state.Add((childWidth, childHeight));
    }
}
