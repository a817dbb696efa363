namespace GameFrame;

/// <summary>Hides objects that are only there for testing.</summary>
public sealed class ReleaseVerSwitch : Component
{
    protected override void OnStarted() => Node.Active = !GlobalData.IsReleaseVersion;
}
