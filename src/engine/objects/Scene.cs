using System.Runtime.InteropServices;

namespace Awning;

/// <summary>A set of root nodes that come and go together.</summary>
public sealed class Scene(string name, int index)
{
    public string Name { get; } = name;

    /// <summary>Place in the build; -1 for one out of a bundle.</summary>
    public int Index { get; } = index;
    internal List<Node> Roots { get; } = [];
    public int RootCount => Roots.Count;
    public Node RootAt(int i) => Roots[i];
}

/// <summary>A scene on its way; polled.</summary>
public sealed class SceneRequest
{
    public bool IsDone { get; internal set; }
    public float Progress => IsDone ? 1 : 0;

    /// <summary>None until it has been entered, and when it could not be read.</summary>
    public Scene? Scene { get; internal set; }
}

/// <summary>The scenes of an engine: the active one, others loaded beside it, and what is kept when they go.</summary>
public sealed class Scenes
{
    readonly Engine engine;
    readonly List<Scene> loaded = [new Scene("", 0)];

    public Scene Active { get; private set; }
    public Scene Kept { get; } = new("Kept", -1);
    public IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>Game time at which one took the place of all others.</summary>
    public double EnteredAt { get; private set; }

    internal Scenes(Engine engine)
    {
        this.engine = engine;
        Active = loaded[0];
    }

    /// <summary>Destroys all but kept nodes, then makes an empty scene the active one.</summary>
    public Scene Replace(string name, int index = -1)
    {
        var next = new Scene(name, index);
        EnteredAt = engine.Clock.Time;
        do
        {
            // What hooks of the dying make belongs to the next scene already. Another one that they enter goes too.
            if (!loaded.Contains(next)) loaded.Add(next);
            Active = next;
            Scene[] old = [.. loaded.Where(s => s != next)];
            foreach (var scene in old) Clear(scene);
            loaded.RemoveAll(old.Contains);
        }
        while (Active != next || loaded.Count != 1);
        return next;
    }

    /// <summary>An empty scene beside the others; the active one from now on when it is the first.</summary>
    public Scene Add(string name, int index = -1)
    {
        var scene = new Scene(name, index);
        loaded.Add(scene);
        if (loaded.Count == 1) Active = scene;
        return scene;
    }

    /// <summary>Enters a stored scene in the next frame, instead of the others or beside them.</summary>
    public SceneRequest Load(SceneAsset scene, bool beside = false, int index = -1)
    {
        var request = new SceneRequest();
        engine.Background.Run(static () => true, _ =>
        {
            try
            {
                var drafts = scene.Read();
                request.Scene = beside ? Add(scene.Name, index) : Replace(scene.Name, index);
                Fill(request.Scene, drafts);
            }
            finally { request.IsDone = true; }
        });
        return request;
    }

    /// <summary>All roots are there before the first created hook runs; then they wake in their order.</summary>
    public static void Fill(Scene scene, IReadOnlyList<Node> drafts)
    {
        foreach (var root in drafts) root.EnterAsDraft(scene);
        foreach (var root in drafts)
            if (root.Exists()) root.WakeFromDraft();
    }

    public void Unload(Scene scene)
    {
        if (scene == Active) Active = loaded.FindLast(s => s != scene) ?? Add("");
        Clear(scene);
        loaded.Remove(scene);
    }

    /// <summary>The node, always a root then, survives a change of scene.</summary>
    public void Keep(Node node)
    {
        if (node.OwnScene != Kept) node.Move(null, Kept, keepWorld: true);
    }

    /// <summary>Active nodes only, the first in the order of the tree.</summary>
    public Node? Find(string name) => First(n => n.Name == name);
    public Node? FindTagged(string tag) => First(n => n.Tag == tag);

    public Node? First(Func<Node, bool> test)
    {
        foreach (var scene in loaded)
            if (First(CollectionsMarshal.AsSpan(scene.Roots), test) is { } found) return found;
        return First(CollectionsMarshal.AsSpan(Kept.Roots), test);
    }

    /// <summary>Calls it for every root, kept ones last.</summary>
    public void EachRoot(Action<Node> call)
    {
        foreach (var scene in loaded)
            for (var i = 0; i < scene.Roots.Count; i++) call(scene.Roots[i]);
        for (var i = 0; i < Kept.Roots.Count; i++) call(Kept.Roots[i]);
    }

    /// <summary>At the end of the program. Nodes whose hooks bring each other back are given up after some rounds.</summary>
    internal void ClearAll()
    {
        for (var round = 0; round < 5; round++)
            foreach (var scene in (Scene[])[.. loaded, Kept]) Clear(scene);
    }

    static Node? First(ReadOnlySpan<Node> among, Func<Node, bool> test)
    {
        foreach (var node in among)
        {
            if (!node.IsActive) continue;
            if (test(node)) return node;
            if (First(node.Children, test) is { } found) return found;
        }
        return null;
    }

    /// <summary>The last root first.</summary>
    static void Clear(Scene scene)
    {
        foreach (var root in scene.Roots.ToArray().Reverse()) root.DestroyNow();
    }
}
