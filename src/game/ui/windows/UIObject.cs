namespace GameFrame;

/// <summary>Base of windows and of the parts they are made of: a plain object that drives a view through its hooks.</summary>
public abstract class UIObject
{
    protected readonly Dictionary<string, Node?> objectList = [];
    protected Node? viewObject;
    protected RectNode? viewRect;
    protected bool m_isVisible = true;
    protected bool m_isDispose;

    public bool IsVisible => m_isVisible;

    // ---- hooks, in the order in which a new view meets them

    protected virtual void Normalize() => viewObject!.LocalScale = Vector3.One;

    /// <summary>The place to look the parts up.</summary>
    protected virtual void InitializeComponent() { }
    protected virtual void Initialize() { }
    protected virtual void VisibleBefore(bool visible) { }

    protected virtual void VisibleImp(bool visible)
    {
        if (viewObject.Exists()) SetVisible(viewObject, visible);
    }

    protected virtual void InitializeSkin() { }
    protected virtual void OnCreate() { }

    public virtual void Dispose()
    {
        viewObject = viewRect = null;
        objectList.Clear();
        m_isDispose = true;
    }

    // ---- for derived classes

    /// <summary>Takes a view and runs the hooks.</summary>
    protected void initView(Node view)
    {
        viewObject = view;
        Normalize();
        viewRect = view as RectNode;
        if (view.Get<IUIoutlet>() is { } outlet)
            foreach (var info in outlet.OutletInfos) objectList.Add(info.Name, info.Object);
        FillParts();
        view.Active = true;
        InitializeComponent();
        Initialize();
        VisibleBefore(m_isVisible);
        VisibleImp(m_isVisible);
        InitializeSkin();
        OnCreate();
    }

    /// <summary>Every field with <see cref="PartAttribute"/>.</summary>
    void FillParts()
    {
        foreach (var part in PartField.Of(GetType()))
        {
            if (Get(part.Name) is not { } node) continue;
            if (part.In(node) is { } found) part.Set(this, found);
            else CLog.Error($"{GetType().Name}: '{part.Name}' is no {part.Type.Name}");
        }
    }

    public void SetVisible(bool visible)
    {
        VisibleBefore(visible);
        VisibleImp(visible);
        m_isVisible = visible;
    }

    public Node? Get(string name)
    {
        if (objectList.TryGetValue(name, out var part)) return part;
        CLog.Error("未找到GameObject对象,请在UIOutlet中设置:" + name);
        return null;
    }

    public T? Get<T>(string name) where T : class => Get(name)?.Get<T>();

    /// <summary>Hidden parts have no size; they keep their place and go on working.</summary>
    static void SetVisible(Node part, bool visible)
    {
        part.Active = true;
        part.LocalScale = visible ? Vector3.One : Vector3.Zero;
    }
}
