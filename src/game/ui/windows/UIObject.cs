namespace GameFrame;

/// <summary>
/// Base of windows and of the items they are made of: a plain object that drives a view through its hooks. Parts of the view go
/// into the fields marked with <see cref="PartAttribute"/>; whatever it starts by the methods of its other half ends with it.
/// </summary>
public abstract partial class UIObject
{
    protected readonly Dictionary<string, Node?> objectList = [];
    protected Node? viewObject;
    protected RectNode? viewRect;
    protected bool m_isVisible = true;
    protected bool m_isDispose;

    public bool IsVisible => m_isVisible;

    /// <summary>The last part of the namespace and the class: MainMenu/SetUI.</summary>
    public virtual string UIPath => (GetType().Namespace ?? "").Split('.')[^1] + "/" + GetType().Name;

    /// <summary>The whole view. Fails before it is there.</summary>
    internal RectNode Root => viewRect ?? throw new MissingObjectException(GetType().Name);

    /// <summary>The same as <see cref="viewObject"/>, for those who only move it.</summary>
    protected Node? viewNode => viewObject;

    // ---- hooks, in the order in which a new view meets them

    protected virtual void Normalize() => viewObject!.LocalScale = Vector3.One;

    /// <summary>The place to look up what no field can hold.</summary>
    protected virtual void InitializeComponent() { }
    protected virtual void Initialize() { }
    protected virtual void VisibleBefore(bool visible) { }

    protected virtual void VisibleImp(bool visible)
    {
        if (viewObject.Exists()) viewObject.SetVisible(visible);
    }

    protected virtual void InitializeSkin() { }

    /// <summary>The place to show and to bind everything.</summary>
    protected virtual void OnCreate() { }

    public virtual void Dispose()
    {
        m_isDispose = true;
        EndAll();
        viewObject = viewRect = null;
        objectList.Clear();
    }

    /// <summary>Takes a view and runs the hooks.</summary>
    protected void initView(Node view)
    {
        m_isDispose = false;
        viewObject = view;
        Normalize();
        viewRect = view as RectNode;
        if (view.Get<IUIoutlet>() is { } outlet)
            foreach (var info in outlet.OutletInfos) objectList.Add(info.Name, info.Object);
        view.Active = true;
        PartField.Fill(this, name => objectList.GetValueOrDefault(name));
        InitializeComponent();
        Initialize();
        VisibleBefore(m_isVisible);
        VisibleImp(m_isVisible);
        InitializeSkin();
        OnCreate();
    }

    // ---- the whole, and parts by name

    /// <summary>Hidden it has no size, but keeps its place and goes on working.</summary>
    public void SetVisible(bool visible)
    {
        VisibleBefore(visible);
        VisibleImp(visible);
        m_isVisible = visible;
    }

    /// <summary>Asleep it does nothing and takes no place in a layout.</summary>
    public void SetActive(bool active)
    {
        if (viewObject.Exists()) viewObject.Active = active;
    }

    public Node? Get(string name)
    {
        if (objectList.TryGetValue(name, out var part)) return part;
        CLog.Error("未找到GameObject对象,请在UIOutlet中设置:" + name);
        return null;
    }

    public T? Get<T>(string name) where T : class => Get(name)?.Get<T>();

    /// <summary>By the way from a parent down; no parent is the view.</summary>
    public T? GetComponen<T>(string path, Node? parent = null) where T : class
    {
        var from = parent.Exists() ? parent : viewObject;
        if (from?.Find(path) is { } child) return child.Get<T>();
        CLog.Error($"父对象[{from?.Name}],子路径[{path}]下未找到[{typeof(T).Name}]类型的对象");
        return null;
    }

    public T? GetComponen<T>(string path, Component parent) where T : class => GetComponen<T>(path, parent.Node);

    public void ShowObject(params Node?[] parts)
    {
        foreach (var part in parts)
            if (part.Exists()) part.SetVisible(true);
    }

    public void HideAllObject()
    {
        foreach (var part in objectList.Values)
            if (part.Exists()) part.SetVisible(false);
    }
}
