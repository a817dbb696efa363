namespace GameFrame;

/// <summary>Layers of the interface, from back to front.</summary>
public enum EUINode { UIMain = 0, UIWindow = 1, UIPopup = 2, UITip = 3, UIAlert = 4, UIStory = 5, UIMessage = 6 }

/// <summary>Owns the canvas of the interface with its layers.</summary>
public sealed class UIModule : GameFrameModule
{
    const string CanvasTag = "GFUICanvas";

    Node? canvas;

    public override int Priority => 40;
    public RectNode? UIRoot { get; private set; }

    /// <summary>The one through which the player sees the interface.</summary>
    public Camera? UICamera => canvas.Exists() ? canvas.GetBelow<Camera>() : null;

    public override void Init()
    {
        if (!IsInit) MakeRoot();
        Ready();
    }

    public override void Start() { }
    public override void Update(float elapse, float realElapse) { }

    public override void Shutdown()
    {
        if (canvas.Exists()) canvas.DestroyNow();
        IsInit = false;
    }

    /// <summary>The layer of that name; without it the canvas itself.</summary>
    public Node? GetUINode(string name)
    {
        if (UIRoot.Exists() && UIRoot.Find(name) is { } layer) return layer;
        CLog.Error("未找到UI节点:" + name);
        return canvas.Exists() ? canvas : null;
    }

    /// <summary>The one of the scene, or a new one.</summary>
    internal static Node FindCanvas()
    {
        var found = Engine.Current.Scenes.FindTagged(CanvasTag) ?? Canvas.ForScreen("UICanvas").Node;
        found.Tag = CanvasTag;
        return found;
    }

    void MakeRoot()
    {
        canvas = FindCanvas();
        Engine.Current.Scenes.Keep(canvas);
        UIRoot = new RectNode("UIRoot", canvas).Stretch();
        foreach (var layer in Enum.GetValues<EUINode>())
        {
            var node = new RectNode(layer.ToString(), UIRoot).Stretch();
            node.Add<HitTester>();
            // Windows of the two lowest layers bring their own place in the order.
            if (layer > EUINode.UIWindow) node.Add(new Canvas { OwnOrder = true, SortingLayer = SortingLayers.Find(node.Name) });
        }
    }
}
