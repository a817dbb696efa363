namespace GameFrame;

// Where effects lie that are put nowhere else.
public sealed partial class EffectModule
{
    const int AboveWindows = 100;

    RectNode? uiEffectRoot, lineEffectRoot;
    Node? worldEffectRoot;

    public Node UIEffectRoot =>
        uiEffectRoot.Exists() ? uiEffectRoot
        : uiEffectRoot = new RectNode("_UIEffectRoot", GameFrameEntry.GetModule<UIModule>().canvas);

    /// <summary>Outlives every scene.</summary>
    public Node WorldEffectRoot
    {
        get
        {
            if (worldEffectRoot.Exists()) return worldEffectRoot;
            worldEffectRoot = new Node("__WorldEffectRoot");
            Engine.Current.Scenes.Keep(worldEffectRoot);
            return worldEffectRoot;
        }
    }

    /// <summary>Lines are drawn over all windows.</summary>
    public RectNode LineEffectRoot
    {
        get
        {
            if (lineEffectRoot.Exists()) return lineEffectRoot;
            lineEffectRoot = new RectNode("_LineEffectRoot", GameFrameEntry.GetModule<UIModule>().UIRoot);
            lineEffectRoot.Add(new Canvas { OwnOrder = true, Order = AboveWindows, SortingLayer = SortingLayer.Top });
            return lineEffectRoot;
        }
    }

    /// <summary>Where a point of the world lies on the layer of the lines, as the player sees it.</summary>
    public Vector2 WorldToRectLocalPoint(Vector3 world)
    {
        if (GameFrameEntry.GetModule<UIModule>().UICamera is not { } camera) return Vector2.Zero;
        var seen = camera.ToScreen(world);
        return LineEffectRoot.TryLocal(new Vector2(seen.X, seen.Y), camera.Lens, out var local) ? local : Vector2.Zero;
    }

    void DestroyRoots()
    {
        foreach (var root in (ReadOnlySpan<Node?>)[uiEffectRoot, worldEffectRoot, lineEffectRoot])
            if (root.Exists()) root.DestroyNow();
        (uiEffectRoot, worldEffectRoot, lineEffectRoot) = (null, null, null);
    }
}
