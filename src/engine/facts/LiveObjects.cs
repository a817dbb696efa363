namespace Awning;

/// <summary>An object in memory as it was when asked for. The size in bytes is an estimate.</summary>
public readonly record struct ObjectFacts(string Name, string Class, long Size);

/// <summary>
/// Finds all nodes, components and assets in memory, also inactive and kept ones and drafts inside templates.
/// Scenes are walked when somebody asks; only assets are listed, weakly, when they are made.
/// </summary>
static class LiveObjects
{
    static readonly Lock Gate = new();
    static readonly List<WeakReference<Asset>> Assets = [];
    static int nextSweep = 256;

    public static void Add(Asset asset)
    {
        lock (Gate)
        {
            Assets.Add(new WeakReference<Asset>(asset));
            if (Assets.Count < nextSweep) return;
            Assets.RemoveAll(static a => !a.TryGetTarget(out var there) || there.IsDestroyed);
            nextSweep = Math.Max(256, Assets.Count * 2);
        }
    }

    public static List<ObjectFacts> Find(Engine engine, Type kind)
    {
        var found = new List<ObjectFacts>();
        void Take(IEngineObject thing, string name)
        {
            if (!kind.IsInstanceOfType(thing)) return;
            var size = MemorySize.Of(thing) + ((thing as Asset)?.SizeElsewhere ?? 0);
            found.Add(new ObjectFacts(name, thing.GetType().Name, size));
        }
        void Walk(Node node)
        {
            Take(node, node.Name);
            foreach (var part in node.Components) Take(part, node.Name);
            foreach (var child in node.Children) Walk(child);
        }
        engine.Scenes.EachRoot(Walk);
        foreach (var asset in LoadedAssets())
        {
            Take(asset, asset.Name);
            if (asset is Template { Root.IsDestroyed: false } template && template.Root.Engine == engine) Walk(template.Root);
        }
        return found;
    }

    static List<Asset> LoadedAssets()
    {
        var loaded = new List<Asset>();
        lock (Gate)
            foreach (var known in Assets)
                if (known.TryGetTarget(out var asset) && !asset.IsDestroyed) loaded.Add(asset);
        return loaded;
    }
}
