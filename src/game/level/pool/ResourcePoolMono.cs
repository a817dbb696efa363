namespace Varnlake;

/// <summary>Its node holds what the pool of level objects keeps, from scene to scene.</summary>
public sealed class ResourcePoolMono : Component
{
    protected override void OnCreated()
    {
        Engine.Scenes.Keep(Node);
        ResourcesManager.SetNodeRoot(this);
    }
}
