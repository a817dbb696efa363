namespace Awning;

// The walk through the tree that finds everything drawn and what holds for it.
public sealed partial class DrawOrder
{
    /// <summary>What a branch hands down to everything in it.</summary>
    struct Place
    {
        public Canvas? Canvas;
        public int Eye, Clip, Mask, Group, Model, Stand;
        public SortingLayer Layer;
        public int Order;

        /// <summary>Among the models of the scene, also when on a canvas there.</summary>
        public bool InScene => Canvas == null || Model == SceneModel;
    }

    /// <summary>All that stands in the scene hides each other by depth.</summary>
    internal const int SceneModel = 1;

    void WalkAll(List<Node> roots, in Place top)
    {
        foreach (var root in roots)
            if (root.IsActive) Walk(root, top);
    }

    void Walk(Node node, in Place above)
    {
        var at = above;
        Mask? mask = null;
        foreach (var part in node.Components)
        {
            if (part is Canvas canvas && !Enter(canvas, ref at)) return;
            if (!part.IsLive) continue;
            if (part is CanvasGroup group) at.Group = Chain(groups, group, at.Group, at.Eye);
            else if (part is Mask found) mask = found;
        }
        // A model in the interface is the whole branch that hangs in a rectangle.
        if (at.Model == 0 && at.Canvas != null && node is not RectNode) at.Model = ++models + SceneModel;
        var below = at;
        foreach (var part in node.Components)
        {
            if (!part.IsLive) continue;
            if (part is Graphic graphic)
            {
                Add(graphic, at, isShape: mask is { IsVisible: false });
                if (mask != null && CanMask(at)) below.Mask = Chain(masks, graphic, at.Mask, at.Eye);
            }
            else if (part is Visual visual)
            {
                below.Stand = Chain(stands, visual, at.Stand, at.Eye);
                Add(visual, at, below.Stand);
            }
            else if (part is LayoutPart layout) Layouts.Add(layout);
            else if (part is ClipRect clip && at.Canvas != null) below.Clip = Chain(clips, clip, at.Clip, at.Eye);
        }
        // Not what is being destroyed: a hook of it may ask what lies under the pointer.
        foreach (var child in node.Children)
            if (child.IsActive) Walk(child, below);
    }

    /// <summary>False when nothing below can be seen.</summary>
    bool Enter(Canvas canvas, ref Place at)
    {
        if (!canvas.IsLive) return false;
        var isFirst = at.Canvas == null;
        at.Canvas = canvas;
        if (isFirst)
        {
            at.Eye = EyeOf(canvas);
            at.Model = canvas.Kind == CanvasKind.World ? SceneModel : 0;
            at.Stand = at.Model == 0 ? -1 : Chain(stands, canvas, at.Stand, at.Eye);
        }
        if (!isFirst && !canvas.OwnOrder) return true;
        // Inside an overlay its own order already told it from other overlays.
        (at.Layer, at.Order) = isFirst && canvas.IsOverlay ? (SortingLayer.Default, 0) : (canvas.SortingLayer, canvas.Order);
        (at.Clip, at.Mask) = (-1, -1);
        return at.Eye >= 0;
    }

    int EyeOf(Canvas canvas)
    {
        if (canvas.IsOverlay) return eyes.IndexOf(new Eye(null, canvas));
        return eyes.IndexOf(new Eye(canvas.Camera.Exists() ? canvas.Camera : engine.View.FirstCamera, null));
    }

    // There are eight mask bits. What lies deeper is cut by the eight above it.
    bool CanMask(in Place at) => at.Canvas != null && (at.Mask < 0 || masks[at.Mask].Depth < 8);

    static int Chain<T>(List<Link<T>> list, T part, int above, int eye)
    {
        list.Add(new Link<T>(part, above, above < 0 ? 1 : list[above].Depth + 1, eye));
        return list.Count - 1;
    }

    void Add(Graphic graphic, in Place at, bool isShape)
    {
        if (at.Canvas == null) return;
        var item = ItemOf(graphic, at);
        item.IsShape = isShape;
        if (item.Model != SceneModel) item.Model = 0;
        if (!graphic.Maskable) item.Clip = item.Mask = -1;
        Add(item, at.Layer, at.Order, first: false);
    }

    void Add(Visual visual, in Place at, int stand)
    {
        var item = ItemOf(visual, at);
        item.Stand = stand;
        var (layer, order) = visual.OwnOrder ? (visual.SortingLayer, visual.Order) : (at.Layer, at.Order);
        if (!at.InScene)
        {
            if (item.Model == 0) item.Model = ++models + SceneModel;
            Add(item, layer, order, first: false);
            return;
        }
        // An order of its own counts more than where it stands.
        item.Model = visual.OwnOrder ? -1 - ((int)layer << 20 | order & 0xFFFFF) : SceneModel;
        for (item.Eye = 0; item.Eye < eyes.Count; item.Eye++)
            if (eyes[item.Eye].Camera?.Shows(visual.Node.Layer) == true) Add(item, layer, order, visual.IsSolid);
    }

    static DrawItem ItemOf(Component part, in Place at) => new()
    {
        Part = part,
        Canvas = at.Canvas,
        Eye = at.Eye,
        Clip = at.Clip,
        Mask = at.Mask,
        Group = at.Group,
        Model = at.Model,
        Stand = at.Stand,
    };
}
