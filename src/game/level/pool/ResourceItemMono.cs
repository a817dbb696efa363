namespace Varnlake;

/// <summary>On everything that the pool makes: where it came from, and how it stood when it was new.</summary>
public sealed class ResourceItemMono : Component
{
    /// <summary>Empty on copies that somebody else made.</summary>
    public string AssetBundleName { get; private set; } = "";
    public ResourcesInfo? ResInfo { get; private set; }
    public Vector3 InitScale { get; private set; }

    /// <summary>Angles in the world.</summary>
    public Vector3 InitRotation { get; private set; }

    // ---- while it waits in the pool

    internal bool IsIdle { get; set; }

    /// <summary>The next one of its kind to be handed out after it.</summary>
    internal ResourceItemMono? Before { get; set; }

    public void SetData(string bundleName, ResourcesInfo info)
    {
        (AssetBundleName, ResInfo) = (bundleName, info);
        (InitScale, InitRotation) = (Node.LocalScale, Node.WorldAngles);
    }

    public void Bind(string bundleName, ResourcesInfo info) => SetData(bundleName, info);
}
