namespace GameFrame;

/// <summary>Services that live on an object of their own, known by its name and kept when scenes change.</summary>
static class Persistent
{
    /// <summary>The known one while it exists; else it is found in the scene or made.</summary>
    public static T Need<T>(ref T? known, string name) where T : Component, new()
    {
        if (known.Exists()) return known;
        var scenes = Engine.Current.Scenes;
        var node = scenes.Find(name) ?? new Node(name);
        scenes.Keep(node);
        return known = node.Need<T>();
    }
}
