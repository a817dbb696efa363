namespace GameFrame;

/// <summary>Stays with the game from scene to scene and says who its tester is.</summary>
public sealed class LoginTest : Component
{
    public string DeviceId = "", userType = "";

    /// <summary>The one that was made last.</summary>
    public static ref LoginTest? Ins => ref RunningGame.Slot<LoginTest>();

    protected override void OnCreated()
    {
        Ins = this;
        Engine.Scenes.Keep(Node);
    }
}
