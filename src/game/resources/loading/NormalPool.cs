namespace GameFrame.ObjectPool;

/// <summary>Scene objects that are made of templates, by the template's name. Idle ones lie hidden below the root.</summary>
public sealed class NormalPool
{
    // Of the resources module; each stays loaded as long as the pool.
    readonly Dictionary<string, ResourcesInfo> templates = [];

    IObjectPool<NormalPoolObject>? pool;
    Node? root;
    string name = "";
    bool usesResources;

    /// <param name="poolName">Also of the object pool below.</param>
    /// <param name="capacity">More idle ones are not kept.</param>
    /// <param name="expireTime">Seconds that an idle one is kept.</param>
    /// <param name="root">Belongs to the pool from now on.</param>
    /// <param name="useResources">Templates come from the resources module, else from that of the bundles.</param>
    public void CreateObjectPool(string poolName, int capacity, float expireTime, Node root, bool useResources)
    {
        (name, this.root, usesResources) = (poolName, root, useResources);
        pool = GameFrameEntry.GetModule<ObjectPoolManager>().CreateSingleSpawnObjectPool<NormalPoolObject>(poolName);
        (pool.AutoReleaseInterval, pool.Capacity, pool.ExpireTime, pool.Priority) = (expireTime, capacity, expireTime, 0);
        templates.Clear();
    }

    /// <summary>An idle one at once, else a new one when its template is there. Without one nobody is called.</summary>
    public void Spawn(string objAssetName, Action<Node> result)
    {
        if (pool!.Spawn(objAssetName) is { } idle) result(idle.Thing);
        else if (!usesResources) GameFrameEntry.GetModule<AssetbundleModule>().SynLoadPrefab(objAssetName, Give);
        // Somebody else may have unloaded it.
        else if (templates.TryGetValue(objAssetName, out var known) && known.MyAssetBundle != null) Give(known.Instantiate(false));
        else
            GameFrameEntry.GetModule<ResourcesModule>().LoadPrefab(objAssetName, loaded =>
            {
                if (loaded?.MyAssetBundle == null) return;
                if (pool != null) templates[objAssetName] = loaded;
                Give(loaded.Instantiate(false));
            });

        void Give(Node? made)
        {
            if (Register(objAssetName, made) is { } ready) result(ready);
        }
    }

    /// <summary>The same to be awaited; always by the module of the bundles.</summary>
    public async Task<Node?> Spawn(string objAssetName) =>
        pool!.Spawn(objAssetName)?.Thing
        ?? Register(objAssetName, await GameFrameEntry.GetModule<AssetbundleModule>().LoadPrefab(objAssetName));

    /// <summary>From now on it belongs to the pool, which may destroy it.</summary>
    public void UnSpawn(Node thing)
    {
        // One that went with its scene has left the pool by itself.
        if (!thing.Exists()) return;
        if (thing.Parent == root) CLog.Warning($"[{name}] got an object back twice.");
        else pool!.Unspawn(thing);
    }

    /// <summary>With everything in it, in use or not.</summary>
    public void DestroyObjectPool()
    {
        GameFrameEntry.HaveModule<ObjectPoolManager>()?.DestroyObjectPool<NormalPoolObject>(name);
        pool = null;
        if (root.Exists()) root.Destroy();
        foreach (var template in templates.Values) GameFrameEntry.GetModule<ResourcesModule>().UnloadUnusedBundle(template);
        templates.Clear();
    }

    Node? Register(string objAssetName, Node? made)
    {
        if (!made.Exists()) return null;
        if (pool == null)
        {
            // The pool has gone while the template was on its way.
            made.Destroy();
            return null;
        }
        made.Active = true;
        pool.Register(new NormalPoolObject(objAssetName, made, root!), spawned: true);
        return made;
    }
}

/// <summary>Comes back under the parent that it had when it was given back; without one, at the top of the scene.</summary>
public sealed class NormalPoolObject(string name, Node thing, Node root) : ObjectBase(name, thing)
{
    Node? lastParent;

    internal Node Thing => (Node)Target;
    internal override bool IsGone => !Thing.Exists();

    public override void OnSpawn()
    {
        // A new one stays where it was made.
        if (Thing.Parent == root) Thing.SetParent(lastParent.Exists() ? lastParent : null);
        Thing.Active = true;
    }

    public override void OnUnspawn()
    {
        if (!Thing.Exists()) return;
        lastParent = Thing.Parent;
        Thing.Active = false;
        Thing.SetParent(root);
    }

    public override void Release()
    {
        if (Thing.Exists()) Thing.Destroy();
    }
}
