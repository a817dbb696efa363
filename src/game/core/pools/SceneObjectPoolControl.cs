namespace GameFrame;

/// <summary>
/// Keeps objects that come and go, such as the rows of lists, for their next use: one pool for each template. Templates are told
/// apart by identity.
/// </summary>
public sealed class SceneObjectPoolControl : ControlBase<SceneObjectPoolControl>, IControl
{
    readonly Dictionary<Node, Queue<Node>> freeLists = [];
    readonly Dictionary<Node, Node> spawnedFrom = [];
    Node? poolRoot;

    public bool ActiveUpdate { get; set; }

    /// <param name="template">One that has a pool keeps it as it is.</param>
    /// <param name="count">So many are made at once.</param>
    public void CreatePool(Node? template, int count)
    {
        if (!template.Exists())
        {
            CLog.Error("prefab 加载错误，请检查");
            return;
        }
        DropOrphans();
        if (!freeLists.TryAdd(template, [])) return;
        var wasActive = template.Active;
        // Copies of a sleeping template do not wake before they are wanted.
        template.Active = false;
        for (var i = 0; i < count; i++) freeLists[template].Enqueue(template.Copy(poolRoot));
        template.Active = wasActive;
    }

    public Node Spawn(Node template, Node? parent = null) => Spawn(template, parent, Vector3.Zero, Vector3.One);

    public Node Spawn(Node template, Vector3 position, Vector3 scale, Quaternion rotation) =>
        Spawn(template, null, position, scale, rotation);

    public Node Spawn(Node template, Node? parent, Vector3 position, Vector3 scale) =>
        Spawn(template, parent, position, scale, Quaternion.Identity);

    /// <summary>
    /// The one that has rested longest, or a new one. Without a pool it is always new, and nobody takes it back.
    /// </summary>
    public Node Spawn(Node template, Node? parent, Vector3 position, Vector3 scale, Quaternion rotation)
    {
        var isPooled = freeLists.TryGetValue(template, out var free);
        var made = TakeFrom(free) ?? template.Copy(parent);
        if (made.Parent != parent) made.SetParent(parent);
        (made.LocalPosition, made.LocalScale, made.LocalRotation) = (position, scale, rotation);
        made.Active = true;
        if (isPooled) spawnedFrom[made] = template;
        return made;
    }

    public void Recycle(Node? made)
    {
        if (instance == null || !poolRoot.Exists() || !made.Exists()) return;
        if (!spawnedFrom.Remove(made, out var template))
        {
            CLog.Warning("没回收物体，请检查代码" + made.Name);
            // One that rests here already would be handed out until the end of the frame.
            made.DestroyNow();
            return;
        }
        if (!freeLists.TryGetValue(template, out var free))
        {
            made.Destroy();
            return;
        }
        free.Enqueue(made);
        made.SetParent(poolRoot);
        made.Active = false;
    }

    public void OnInit()
    {
        poolRoot = new Node("Pool") { Active = false };
        Engine.Current.Scenes.Keep(poolRoot);
    }

    public void Updata(float elapse, float realElapse) { }

    public void OnDispose()
    {
        instance = null;
        if (poolRoot.Exists()) poolRoot.Destroy();
    }

    static Node? TakeFrom(Queue<Node>? free)
    {
        while (free != null && free.TryDequeue(out var made))
            if (made.Exists()) return made;
        return null;
    }

    /// <summary>A template that lies in a window goes with it. Nobody will ever ask for its copies again.</summary>
    void DropOrphans()
    {
        foreach (var (template, free) in freeLists)
        {
            if (template.Exists()) continue;
            freeLists.Remove(template);
            while (TakeFrom(free) is { } made) made.Destroy();
        }
        foreach (var made in spawnedFrom.Keys)
            if (!made.Exists()) spawnedFrom.Remove(made);
    }
}
