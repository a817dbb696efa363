using System.Runtime.InteropServices;

namespace Awning;

/// <summary>An object of the scene graph: a name, a place, children and components.</summary>
public partial class Node : IEngineObject
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    string name;
    string tag = "";
    int layer;
    bool active = true, isActive, isEnding;
    Node? parent;
    Scene? scene;

    /// <summary>
    /// A node without parent belongs to the active scene at once; inside <see cref="Template.Make"/> it stays a draft.
    /// </summary>
    public Node(string name = "Node", Node? parent = null)
    {
        Engine = Engine.Current;
        this.name = name;
        if (parent != null) Join(parent);
        else if (Engine.IsDrafting) IsTemplate = true;
        else Enter(Engine.Scenes.Active);
        if (parent == null || parent.IsActive) UpdateActive();
    }

    public Engine Engine { get; }
    public bool IsDestroyed { get; private set; }

    /// <summary>Root of an object template: never active itself, only copied.</summary>
    public bool IsTemplate { get; internal set; }

    public string Name { get => Alive().name; set { Alive(); name = value; } }
    public string Tag { get => Alive().tag; set { Alive(); tag = value; } }

    /// <summary>0 to 31, for cameras and ray casts. Children have their own.</summary>
    public int Layer
    {
        get => Alive().layer;
        set
        {
            Alive();
            layer = Math.Clamp(value, 0, 31);
            Engine.OrderChanged();
        }
    }

    /// <summary>Its own switch; see <see cref="IsActive"/> for what holds with all parents.</summary>
    public bool Active
    {
        get => Alive().active;
        set
        {
            Alive();
            if (active == value) return;
            active = value;
            Engine.LayoutChanged();
            UpdateActive();
        }
    }

    /// <summary>On, with all its parents on.</summary>
    public bool IsActive => Alive().isActive;

    internal string DebugName => name;
    internal Scene? OwnScene => scene;

    /// <summary>The scene of its topmost parent; none for templates.</summary>
    public Scene? Scene => Alive().parent?.Scene ?? scene;

    public Node? Parent { get => Alive().parent; set => SetParent(value); }
    public int ChildCount => Alive().children.Count;

    /// <summary>Direct children, inactive ones too. Don't add or remove any while you walk it.</summary>
    public ReadOnlySpan<Node> Children => CollectionsMarshal.AsSpan(Alive().children);
    public ReadOnlySpan<Component> Components => CollectionsMarshal.AsSpan(Alive().components);
    public Node ChildAt(int index) => Alive().children[index];

    /// <summary>Place among its siblings; later ones are drawn over earlier ones.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Engine.OrderChanged();
        }
    }

    List<Node> Siblings => Alive().parent?.children ?? scene?.Roots ?? [this];

    /// <summary>Keeps its place in the parent, unless the place in the world shall stay.</summary>
    public void SetParent(Node? to, bool keepWorld = false)
    {
        Alive();
        if (to != parent || to == null && scene == null) Move(to, Engine.Scenes.Active, keepWorld);
    }

    /// <summary>Below another node, or to the top of a scene.</summary>
    internal void Move(Node? to, Scene top, bool keepWorld)
    {
        Engine.CheckThread();
        if (isEnding) throw new InvalidOperationException($"'{name}' is being destroyed and can't go anywhere.");
        for (var above = to?.Alive(); above != null; above = above.parent)
            if (above == this) throw new InvalidOperationException($"'{name}' can't be put below itself.");
        var (position, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        Hang(to, top);
        if (keepWorld)
        {
            WorldScale = scale;
            Rotation = rotation;
            Position = position;
        }
        UpdateActive();
    }

    void Hang(Node? to, Scene top)
    {
        Leave();
        IsTemplate = false;
        if (to != null) Join(to);
        else Enter(top);
        Moved();
    }

    void Join(Node to)
    {
        parent = to.Alive();
        to.children.Add(this);
        Engine.OrderChanged();
    }

    internal void Enter(Scene into)
    {
        scene = into;
        into.Roots.Add(this);
        Engine.OrderChanged();
    }

    internal void EnterAsDraft(Scene into)
    {
        IsTemplate = false;
        Enter(into);
    }

    internal void WakeFromDraft() => UpdateActive();

    void Leave()
    {
        parent?.children.Remove(this);
        scene?.Roots.Remove(this);
        parent = null;
        scene = null;
        Engine.OrderChanged();
    }

    void UpdateActive()
    {
        var now = active && !isEnding && !IsTemplate && (parent?.isActive ?? scene != null);
        if (now == isActive) return;
        isActive = now;
        for (var i = 0; i < components.Count && isActive == now;)
        {
            var part = components[i];
            if (now) part.Wake();
            else part.Sleep();
            i = After(components, i, part);
        }
        for (var i = 0; i < children.Count && isActive == now;)
        {
            var child = children[i];
            child.UpdateActive();
            i = After(children, i, child);
        }
    }

    /// <summary>Where to go on. When a hook has changed the list it is from the start: those already told do nothing.</summary>
    static int After<T>(List<T> list, int i, T told) where T : class => i < list.Count && list[i] == told ? i + 1 : 0;

    // ---- components

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Adds one made with its fields set, so that its created hook finds them.</summary>
    public T Add<T>(T component) where T : Component
    {
        Alive();
        Engine.CheckThread();
        component.Attach(this);
        components.Add(component);
        Engine.VisualVersion++;
        if (isActive) component.Wake();
        return component;
    }

    /// <summary>The first component of this class or interface, or none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var c in Components)
            if (c is T found) return found;
        return null;
    }

    /// <summary>Like <see cref="Get"/>, added when missing.</summary>
    public T Need<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Here first, then depth first below.</summary>
    public T? GetBelow<T>(bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !IsActive) return null;
        if (Get<T>() is { } here) return here;
        foreach (var child in Children)
            if (child.GetBelow<T>(inactiveToo) is { } found) return found;
        return null;
    }

    public List<T> GetAllBelow<T>(bool inactiveToo = false) where T : class
    {
        var found = new List<T>();
        CollectBelow(found, inactiveToo);
        return found;
    }

    /// <summary>Adds to a list that the caller keeps, so that nothing is allocated.</summary>
    public void CollectBelow<T>(List<T> into, bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !IsActive) return;
        foreach (var c in Components)
            if (c is T found) into.Add(found);
        foreach (var child in Children) child.CollectBelow(into, inactiveToo);
    }

    /// <summary>Here first, then upwards.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = Alive(); at != null; at = at.parent)
            if (at.Get<T>() is { } found) return found;
        return null;
    }

    internal void Remove(Component c)
    {
        c.End();
        components.Remove(c);
        Engine.Calls.Forget();
        Engine.VisualVersion++;
    }

    // ---- search

    /// <summary>By direct steps "a/b", inactive children included. A child whose whole name holds the "/" is found too.</summary>
    public Node? Find(string path)
    {
        foreach (var child in Children)
        {
            if (child.name == path) return child;
            var rest = child.name.Length + 1;
            if (path.Length > rest && path[rest - 1] == '/' && path.StartsWith(child.name, StringComparison.Ordinal)
                && child.Find(path[rest..]) is { } found) return found;
        }
        return null;
    }

    // ---- end

    /// <summary>At the end of the frame; until then it lives, counts as a child and gets its calls.</summary>
    public void Destroy() => Engine.DestroyQueue.Add(Alive(), 0);

    /// <summary>After so many seconds of game time.</summary>
    public void DestroyAfter(double seconds) => Engine.DestroyQueue.Add(Alive(), seconds);

    /// <summary>With children and components, before the call returns.</summary>
    public void DestroyNow()
    {
        // A hook may ask for what is under way.
        if (isEnding) return;
        Engine.CheckThread();
        isEnding = true;
        UpdateActive();
        End();
        Leave();
        Engine.Calls.Forget();
    }

    void End()
    {
        isEnding = true;
        EndComponents();
        for (var i = 0; i < children.Count;)
        {
            var child = children[i];
            if (!child.isEnding) child.End();
            i = After(children, i, child);
        }
        // Some may have come from hooks of the children.
        EndComponents();
        IsDestroyed = true;
    }

    void EndComponents()
    {
        for (var i = 0; i < components.Count;)
        {
            var part = components[i];
            part.End();
            i = After(components, i, part);
        }
    }

    protected internal Node Alive() => IsDestroyed ? throw new MissingObjectException(name) : this;

    public override string ToString() => IsDestroyed ? $"{name} (destroyed)" : name;
}
