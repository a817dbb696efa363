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
    public static T Instantiate<T>(T thing) where T : Component => thing.Node.Copy().Get<T>()!;

    public static T Instantiate<T>(T thing, Vector3 position, Quaternion rotation) where T : Component =>
        thing.Node.Copy(position, rotation).Get<T>()!;
}
