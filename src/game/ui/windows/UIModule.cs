using System.Collections;

namespace GameFrame;

/// <summary>Owns the canvas of the interface, its layers and the windows on them.</summary>
public sealed partial class UIModule : GameFrameModule
{
    public const float UIScaleInTime = 0.5f;

    const string CanvasTag = "GFUICanvas", RootView = "UI/UIRoot";
    const float FixedWidth = 720;

    readonly Dictionary<string, Node?> layerNodes = [];

    // Views that came before the layers.
    readonly List<Action> early = [];
    Canvas? canvasPart;
    Node? loading;

    public override int Priority => ModulePriority.UIModule;

    /// <summary>The object of the canvas; it outlives every scene.</summary>
    public Node? canvas { get; private set; }

    /// <summary>The parent of the layers.</summary>
    public RectNode? UIRoot { get; private set; }

    /// <summary>The one through which the player sees the interface.</summary>
    public Camera? UICamera { get; private set; }

    public Canvas? Canvas => canvasPart ??= canvas.Exists() ? canvas.Get<Canvas>() : null;

    /// <summary>Shown while something is on its way.</summary>
    public Node? Loading => loading ??= UIRoot.Exists() ? UIRoot.Find("Loading") : null;

    public override void Init()
    {
        if (IsInit)
        {
            InitCallback?.Invoke();
            return;
        }
        Log.Info("开始加载UIModule");
        TakeCanvas();
        var resources = GameFrameEntry.GetModule<ResourcesModule>();
        resources.LoadPrefab(RootView, OnRootLoaded);
        // Asked for before any window, so that it arrives before any window.
        resources.Update(0, 0);
    }

    public override void Start() { }
    public override void Update(float elapse, float realElapse) { }

    public override void Shutdown()
    {
        UIQueueManager.Instance.CloseAll();
        EmptyTable(static window => window.End());
        early.Clear();
        IsInit = false;
        if (canvas.Exists()) canvas.DestroyNow();
    }

    /// <summary>The layer of that name; without it the canvas itself.</summary>
    public Node? _GetUINode(string name)
    {
        if (layerNodes.TryGetValue(name, out var known)) return known;
        var layer = UIRoot.Exists() ? UIRoot.Find(name) : null;
        if (layer == null) CLog.Error("未找到UI节点:" + name);
        // Before the root is there the answer is not final.
        if (UIRoot.Exists()) layerNodes[name] = layer ?? canvas;
        return layer ?? canvas;
    }

    public Node? GetUINode(string name) => _GetUINode(name);

    /// <summary>Makes a view and lays it over its layer; calls with none when it cannot be had.</summary>
    public void LoadUI(string path, string layer, Action<Node?, ResourcesInfo?> onLoaded) =>
        GameFrameEntry.GetModule<ResourcesModule>().LoadPrefab("UI/" + path, record =>
        {
            void Lay() => onLoaded(Place(record, _GetUINode(layer)), record);
            if (IsInit) Lay();
            else early.Add(Lay);
        });

    /// <summary>The language has changed: everything that shows a text or a picture of it shows the new one.</summary>
    public void RefreshLang()
    {
        if (!canvas.Exists()) return;
        var bound = canvas.GetAllBelow<IUILang>(inactiveToo: true);
        for (var i = bound.Count - 1; i >= 0; i--) bound[i].Refresh();
        foreach (var window in UIList.Values.ToArray()) window.TellLanguage();
    }

    /// <summary>Plays a standard motion and ends with it.</summary>
    public IEnumerator UIAnim(Node? target, EUIAnim anim)
    {
        var seconds = anim switch { EUIAnim.FadeOut => 0.35f, EUIAnim.ScaleOut => 0.2f, _ => UIScaleInTime };
        yield return UIUtils.ObjectAnim(target, anim, seconds);
    }

    /// <summary>
    /// On a screen wider than the design the interface may keep the design's width, in the middle. To be asked again whenever the
    /// canvas has got another size.
    /// </summary>
    internal void FitRoot()
    {
        if (!UIRoot.Exists() || Canvas is not { } part) return;
        var isClamped = AppSetting.IsPortrait && AppSetting.isHeightCtrWidthFixedWidth && part.Match == 1;
        var margin = isClamped ? MathF.Max(0, part.Rect.Width - FixedWidth) / 2 : 0;
        UIRoot.Stretch(left: margin, right: margin);
    }

    /// <summary>The canvas of the scene, or a new one: something to speak to the player with when the start has failed.</summary>
    internal static Node FindCanvas()
    {
        if (Engine.Current.Scenes.FindTagged(CanvasTag) is { } there) return there;
        var made = Canvas.ForScreen("UICanvas").Node;
        made.Tag = CanvasTag;
        return made;
    }

    void TakeCanvas()
    {
        (canvasPart, loading) = (null, null);
        layerNodes.Clear();
        canvas = Engine.Current.Scenes.FindTagged(CanvasTag);
        UICamera = canvas?.Find("UICamera")?.Get<Camera>();
        if (canvas == null) Log.Error("UIcanvas未找到");
        else Engine.Current.Scenes.Keep(canvas);
        if (UICamera == null) Log.Error("UI相机未找到");
    }

    void OnRootLoaded(ResourcesInfo? record)
    {
        UIRoot = Place(record, canvas);
        if (UIRoot == null)
        {
            Log.Error($"There is no view '{RootView}'.");
            StartFailure.Show(Init);
            return;
        }
        UIRoot.LocalScale = Vector3.One;
        UIRoot.Active = true;
        FitRoot();
        Ready();
        foreach (var view in early) view();
        early.Clear();
    }

    /// <summary>None when it can't be had, or knows parts that this program doesn't.</summary>
    static RectNode? Place(ResourcesInfo? record, Node? parent)
    {
        try { return Make(record, parent); }
        catch (Exception error)
        {
            Log.Error($"{record!.bundleName}: {error.Message}");
            GameFrameEntry.GetModule<ResourcesModule>().Discard(record);
            return null;
        }
    }

    /// <summary>A view that covers its parent and still sleeps: it wakes where it lies, as large as it will be.</summary>
    static RectNode? Make(ResourcesInfo? record, Node? parent)
    {
        if (record?.mainObject is not Template template) return null;
        template.Root.Active = false;
        var view = template.Instantiate(parent) as RectNode;
        if (view != null) view.Name = template.Name;
        return view?.Stretch();
    }
}
