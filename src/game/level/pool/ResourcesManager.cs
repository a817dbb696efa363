namespace Varnlake;

public enum LoadResourceType { Prefab = 1 }

/// <summary>
/// Racks, goods and effects of levels, kept for their next use by the name of their bundle: no level is loaded and copied anew.
/// What is handed out belongs to whoever asked, until it is given back. It comes as it was given back: asleep and without size.
/// </summary>
public sealed class ResourcesManager
{
    const int Roomy = 50, Batch = 40;
    const string Goods = "Item";

    sealed class State
    {
        public Node? nodeRoot;
    }

    static State My => RunningGame.Get<State>();

    // The one that was given back last; each knows the one before it.
    readonly Dictionary<string, ResourceItemMono> idle = [];

    public static ResourcesManager Instance => RunningGame.Get<ResourcesManager>();

    static Node? Root => My.nodeRoot.Exists() ? My.nodeRoot : null;

    /// <summary>What nobody uses waits below it.</summary>
    public static void SetNodeRoot(Component root) => My.nodeRoot = root.Node;

    /// <summary>An idle one at once, else a new one when it is loaded.</summary>
    /// <param name="kind">Only a <see cref="LoadResourceType.Prefab"/> is ever loaded.</param>
    /// <param name="bundleName">Of the template, without "Prefabs/".</param>
    /// <param name="callback">Its new owner.</param>
    /// <param name="missing">Called instead when there is no such template.</param>
    public void GetResourceByBundleName(
        LoadResourceType kind, string bundleName, Action<Node> callback, Action? missing = null)
    {
        if (Take(bundleName) is { } thing) callback(thing);
        else if (kind == LoadResourceType.Prefab) Load(bundleName, callback, missing);
    }

    public void PreloadResource(LoadResourceType kind, string bundleName) => PreloadResourceList(kind, [bundleName]);

    public void PreloadResourceList(LoadResourceType kind, IReadOnlyList<string> bundleNames)
    {
        if (kind != LoadResourceType.Prefab) return;
        foreach (var name in bundleNames) PreloadPrefab(name);
    }

    /// <summary>Makes one for later.</summary>
    /// <param name="bundleName">Of the template, without "Prefabs/".</param>
    /// <param name="loaded">May look at it, but does not own it.</param>
    public void PreloadPrefab(string bundleName, Action<Node>? loaded = null) => Load(bundleName, made =>
    {
        RecycleResource(made);
        loaded?.Invoke(made);
    });

    /// <summary>Takes it back. What does not come from here is destroyed.</summary>
    public void RecycleResource(Node? thing)
    {
        if (!thing.Exists()) return;
        if (thing.Get<ResourceItemMono>() is not { AssetBundleName: not "" } item) thing.DestroyNow();
        else if (!item.IsIdle) Park(thing, item);
    }

    public void RecycleItem(Component? good)
    {
        if (good.Exists()) RecycleResource(good.Node);
    }

    /// <summary>Lets go of idle goods, some kinds at a time, once there are many.</summary>
    public void ClearResourcesDic()
    {
        if (idle.Count < Roomy) return;
        var kinds = 0;
        foreach (var (name, last) in idle)
        {
            if (last.Exists() && last.Node.Tag != Goods) continue;
            while (Take(name) is { } thing) thing.Destroy();
            if (++kinds == Batch) return;
        }
    }

    public void ShowPool() => CLog.Error(idle.Count);

    void Park(Node thing, ResourceItemMono item)
    {
        item.Before = idle.GetValueOrDefault(item.AssetBundleName);
        item.IsIdle = true;
        idle[item.AssetBundleName] = item;
        thing.StopTweens();
        thing.SetParent(Root);
        (thing.LocalPosition, thing.LocalScale, thing.LocalAngles) = (Vector3.Zero, Vector3.Zero, item.InitRotation);
        thing.Active = false;
    }

    Node? Take(string bundleName)
    {
        while (idle.TryGetValue(bundleName, out var item))
        {
            if (item.Before != null) idle[bundleName] = item.Before;
            else idle.Remove(bundleName);
            (item.Before, item.IsIdle) = (null, false);
            if (item.Exists()) return item.Node;
        }
        return null;
    }

    static void Load(string bundleName, Action<Node> callback, Action? missing = null) =>
        ResLoadHelper.LoadPrefab(bundleName, resources =>
    {
        if (resources?.Instantiate() is not { } made)
        {
            missing?.Invoke();
            return;
        }
        made.Name = bundleName;
        made.Add<ResourceItemMono>().SetData(bundleName, resources);
        if (Root is { } root) made.SetParent(root, keepWorld: true);
        callback(made);
    });
}
