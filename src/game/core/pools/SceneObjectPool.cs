using GameFrame;

namespace Varnlake;

/// <summary>Reuses objects made of the program's built-in templates, by name.</summary>
public sealed class SceneObjectPool
{
    readonly Dictionary<string, Queue<Node>> idle = [];
    readonly Dictionary<string, Template?> templates = [];

    public static SceneObjectPool Instance => RunningGame.Get<SceneObjectPool>();
    public static SceneObjectPool GetInstance() => Instance;

    /// <summary>The one that has been idle longest, else a new one. Fails when there is no such built-in template.</summary>
    /// <param name="name">Of the object and its template.</param>
    /// <param name="position">In the world.</param>
    /// <param name="folder">Of the template, with a "/" at its end.</param>
    public Node GetObj(string name, Vector3 position, string folder)
    {
        while (idle.TryGetValue(name, out var waiting) && waiting.TryDequeue(out var old))
        {
            // It may have gone with its scene.
            if (!old.Exists()) continue;
            old.Active = true;
            old.Position = position;
            return old;
        }
        if (!templates.TryGetValue(name, out var template))
            templates[name] = template = Engine.Current.Bundles.BuiltIn<Template>(folder + name);
        if (template == null) throw new GameFrameException($"There is no built-in template {folder}{name}.");
        var made = template.Root.Copy(position, Quaternion.Identity);
        made.Name = name;
        return made;
    }

    /// <summary>Kept under the name that it has now.</summary>
    public void RecycleObj(Node thing)
    {
        thing.Active = false;
        if (!idle.TryGetValue(thing.Name, out var waiting)) idle[thing.Name] = waiting = [];
        waiting.Enqueue(thing);
    }
}
