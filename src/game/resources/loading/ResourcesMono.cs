namespace GameFrame;

/// <summary>Runs the loads of the resources module, whatever scene is open.</summary>
public sealed class ResourcesMono : Component
{
    protected override void OnCreated() => Engine.Scenes.Keep(Node);
}
