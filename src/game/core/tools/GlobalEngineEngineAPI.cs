using System.Collections;

namespace GameFrame;

/// <summary>Making and destroying objects that may be missing.</summary>
public static class GlobalEngineEngineAPI
{
    public static void Destroy(Node? thing)
    {
        if (thing.Exists()) thing.Destroy();
    }

    public static void Destroy(Node? thing, float delay)
    {
        if (thing.Exists()) thing.DestroyAfter(delay);
    }

    /// <summary>Only the component: its node stays.</summary>
    public static void Destroy(Component? part)
    {
        if (part.Exists()) part.Remove();
    }

    public static void Destroy(Component? part, float delay)
    {
        if (part.Exists()) UpdateManager.Instance.StartCoroutine(Later());

        IEnumerator Later()
        {
            yield return Wait.Seconds(delay);
            Destroy(part);
        }
    }

    public static Node Instantiate(Node thing) => thing.Copy();
    public static Node Instantiate(Node thing, Vector3 position, Quaternion rotation) => thing.Copy(position, rotation);

    /// <summary>Copies the object that the component sits on and gives the copy's component.</summary>
    public static T Instantiate<T>(T thing) where T : Component => Same(thing, thing.Node.Copy());

    public static T Instantiate<T>(T thing, Vector3 position, Quaternion rotation) where T : Component =>
        Same(thing, thing.Node.Copy(position, rotation));

    /// <summary>It need not be the first of its class there.</summary>
    static T Same<T>(T thing, Node copy) where T : Component => (T)copy.Components[thing.Node.Components.IndexOf(thing)];
}
