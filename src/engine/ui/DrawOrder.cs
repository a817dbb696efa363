using System.Runtime.InteropServices;

namespace Awning;

/// <summary>One thing that is drawn, with what its place in the tree decides about it.</summary>
public struct DrawItem
{
    /// <summary>A <see cref="Graphic"/> or a <see cref="Visual"/>.</summary>
    public Component Part { get; internal set; }

    /// <summary>The nearest one above; none in the open scene.</summary>
    public Canvas? Canvas { get; internal set; }

    // Indices into the lists of the order; -1 is none.
    internal int Eye, Clip, Mask, Group, Stand;

    /// <summary>Depth is tested among items of the same model; 0 is without depth.</summary>
    internal int Model;

    /// <summary>Only the shape of a mask: it can be hit, but isn't drawn itself.</summary>
    internal bool IsShape;
}

/// <summary>
/// Everything that is drawn, from the back to the front: by camera, layer, order and place in the tree.
/// Drawing follows it and the pointer walks it backwards. It is sorted anew only after a change of the tree or of the sorting.
/// </summary>
public sealed partial class DrawOrder
{
    /// <summary>Whose eyes a picture is seen with: a camera, or an overlay canvas with its own flat view.</summary>
    internal readonly record struct Eye(Camera? Camera, Canvas? Overlay)
    {
        public Lens Lens => Camera?.Lens ?? Overlay!.Lens;
        public int Order => Camera?.Order ?? Overlay!.Order;
    }

    /// <summary>A part that holds for a whole branch, and the index of the next one above it.</summary>
    internal readonly record struct Link<T>(T Part, int Above, int Depth, int Eye);

    readonly Engine engine;
    readonly List<Eye> eyes = [];
    readonly List<Link<ClipRect>> clips = [];
    readonly List<Link<Graphic>> masks = [];
    readonly List<Link<CanvasGroup>> groups = [];
    readonly List<Link<Component>> stands = [];
    DrawItem[] items = new DrawItem[64];
    ulong[] keys = new ulong[64];
    int count, models;
    long version = -1;

    internal DrawOrder(Engine engine) => this.engine = engine;

    /// <summary>Back to front. Valid until the tree changes.</summary>
    public ReadOnlySpan<DrawItem> Items
    {
        get
        {
            Update();
            return items.AsSpan(0, count);
        }
    }

    /// <summary>From the top of the tree down.</summary>
    internal List<LayoutPart> Layouts { get; } = [];
    internal ReadOnlySpan<Eye> Eyes => CollectionsMarshal.AsSpan(eyes);
    internal ReadOnlySpan<Link<ClipRect>> Clips => CollectionsMarshal.AsSpan(clips);
    internal ReadOnlySpan<Link<Graphic>> Masks => CollectionsMarshal.AsSpan(masks);
    internal ReadOnlySpan<Link<CanvasGroup>> Groups => CollectionsMarshal.AsSpan(groups);

    /// <summary>
    /// What stands at a depth of its own: models, sprites, canvases in the scene. The next one above is what it hangs on.
    /// </summary>
    internal ReadOnlySpan<Link<Component>> Stands => CollectionsMarshal.AsSpan(stands);

    internal void Update()
    {
        if (version == engine.OrderVersion) return;
        version = engine.OrderVersion;
        var before = count;
        count = models = 0;
        clips.Clear();
        masks.Clear();
        groups.Clear();
        stands.Clear();
        Layouts.Clear();
        FindEyes();
        var top = new Place { Clip = -1, Mask = -1, Group = -1, Stand = -1 };
        for (var i = 0; i < engine.Scenes.Loaded.Count; i++) WalkAll(engine.Scenes.Loaded[i].Roots, top);
        WalkAll(engine.Scenes.Kept.Roots, top);
        keys.AsSpan(0, count).Sort(items.AsSpan(0, count));
        if (count < before) Array.Clear(items, count, before - count);
    }

    void FindEyes()
    {
        eyes.Clear();
        foreach (var camera in engine.View.Cameras) Insert(new Eye(camera, null), 0);
        var overlays = eyes.Count;
        foreach (var canvas in engine.View.Canvases)
            if (canvas.IsOverlay && canvas.Root == canvas) Insert(new Eye(null, canvas), overlays);
    }

    // Of the same order the later one is drawn later.
    void Insert(Eye eye, int from)
    {
        var at = eyes.Count;
        while (at > from && eyes[at - 1].Order > eye.Order) at--;
        eyes.Insert(at, eye);
    }

    void Add(in DrawItem item, SortingLayer layer, int order, bool first)
    {
        if (count == items.Length)
        {
            Array.Resize(ref items, count * 2);
            Array.Resize(ref keys, count * 2);
        }
        const int Middle = 1 << 19;
        var place = (ulong)(Math.Clamp(order, -Middle, Middle - 1) + Middle);
        // 8 bits camera, 4 layer, 20 order, 1 solid first, 31 place in the tree.
        keys[count] = (ulong)item.Eye << 56 | (ulong)layer << 52 | place << 32 | (first ? 0 : 1UL) << 31 | (uint)count;
        items[count++] = item;
    }
}
