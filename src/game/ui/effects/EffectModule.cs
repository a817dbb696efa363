namespace GameFrame;

/// <summary>Where effects lie, and the ways between them and the world.</summary>
public sealed class EffectModule : GameFrameModule
{
    const int AboveWindows = 100;

    RectNode? lineEffectRoot;

    public override int Priority => 20;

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

    /// <summary>Where a point of the world lies on the layer of the lines.</summary>
    public Vector2 WorldToRectLocalPoint(Vector3 world)
    {
        var local = LineEffectRoot.ToLocal(world);
        return new Vector2(local.X, local.Y);
    }

    public override void Init() => Ready();
    public override void Start() { }
    public override void Update(float elapse, float realElapse) { }

    public override void Shutdown()
    {
        if (lineEffectRoot.Exists()) lineEffectRoot.DestroyNow();
        IsInit = false;
    }
}
