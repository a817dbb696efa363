namespace Awning;

/// <summary>
/// A node of the interface: a rectangle held by anchors in its parent. Anchors, pivot, position, size and corner offsets
/// are views of one state; setting one keeps the others. Its size and place follow the parent at once.
/// </summary>
public class RectNode : Node
{
    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f);
    Vector2 anchored;
    Vector2 excess;
    float depth;
    Vector2 size, anchorPoint;

    public RectNode(string name = "Rect", Node? parent = null) : base(name, parent) { }

    /// <summary>Lower left anchor, 0 to 1 of the parent.</summary>
    public Vector2 AnchorMin { get { Alive(); return anchorMin; } set => Resize(ref anchorMin, value); }

    /// <summary>Upper right anchor, 0 to 1 of the parent.</summary>
    public Vector2 AnchorMax { get { Alive(); return anchorMax; } set => Resize(ref anchorMax, value); }

    /// <summary>
    /// Both anchors at one point of the parent: the rectangle keeps its size. (0.5, 1) hangs it on the upper edge.
    /// </summary>
    public Vector2 Anchor
    {
        get => AnchorMin;
        set => AnchorMin = AnchorMax = value;
    }

    /// <summary>The point of the rectangle, 0 to 1, that is its position and the center of turns and scales.</summary>
    public Vector2 Pivot { get { Alive(); return pivot; } set => Set(ref pivot, value); }

    /// <summary>Pivot from the anchors' point, in canvas units.</summary>
    public Vector2 Anchored { get { Alive(); return anchored; } set => Set(ref anchored, value); }

    public Vector3 Anchored3D
    {
        get => new(Anchored, depth);
        set { Set(ref depth, value.Z); Anchored = new Vector2(value.X, value.Y); }
    }

    /// <summary>
    /// What the rectangle has beyond the span of its anchors: its size where they meet, 0 when stretched to them.
    /// </summary>
    public Vector2 Excess { get { Alive(); return excess; } set => Resize(ref excess, value); }

    /// <summary>Width and height as they are now, whatever the anchors.</summary>
    public Vector2 Size
    {
        get { Alive(); Refresh(); return size; }
        set { Refresh(); Excess += value - size; }
    }

    public float Width { get => Size.X; set => Size = new Vector2(value, Size.Y); }
    public float Height { get => Size.Y; set => Size = new Vector2(Size.X, value); }

    void Resize(ref Vector2 field, Vector2 value)
    {
        Alive();
        if (field == value) return;
        Engine.LayoutChanged();
        Set(ref field, value);
    }

    /// <summary>Lower left corner from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => Anchored - Excess * pivot;
        set
        {
            var change = value - OffsetMin;
            Excess -= change;
            Anchored += change * (Vector2.One - pivot);
        }
    }

    /// <summary>Upper right corner from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => Anchored + Excess * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            Excess += change;
            Anchored += change * pivot;
        }
    }

    /// <summary>In its own space: the pivot is the origin.</summary>
    public Box Box
    {
        get
        {
            var all = Size;
            var low = -pivot * all;
            return new Box(low, low + all);
        }
    }

    public override Vector3 LocalPosition
    {
        get { Alive(); Refresh(); return new Vector3(anchorPoint + anchored, depth); }
        set
        {
            Refresh();
            Set(ref depth, value.Z);
            Anchored = new Vector2(value.X, value.Y) - anchorPoint;
        }
    }

    /// <summary>Anchors at the corners of the parent: covers it but for these margins.</summary>
    public RectNode Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        (OffsetMin, OffsetMax) = (new Vector2(left, bottom), new Vector2(-right, -top));
        return this;
    }

    /// <summary>The whole state as numbers, for files.</summary>
    internal float[] Stored
    {
        get =>
        [
            anchorMin.X, anchorMin.Y, anchorMax.X, anchorMax.Y, pivot.X, pivot.Y,
            anchored.X, anchored.Y, excess.X, excess.Y, depth,
        ];
        set
        {
            Vector2 At(int i) => new(value[i], value[i + 1]);
            (anchorMin, anchorMax, pivot, anchored, excess, depth) = (At(0), At(2), At(4), At(6), At(8), value[10]);
            Moved();
        }
    }

    protected override void TakeFrom(Node other)
    {
        base.TakeFrom(other);
        var o = (RectNode)other;
        (anchorMin, anchorMax, pivot, anchored, excess, depth) =
            (o.anchorMin, o.anchorMax, o.pivot, o.anchored, o.excess, o.depth);
    }

    protected override Vector3 Place()
    {
        var (frame, low) = Parent is RectNode above ? (above.size, -above.pivot * above.size) : (Vector2.Zero, Vector2.Zero);
        var from = low + anchorMin * frame;
        var span = (anchorMax - anchorMin) * frame;
        size = span + excess;
        anchorPoint = from + span * pivot;
        return new Vector3(anchorPoint + anchored, depth);
    }
}
