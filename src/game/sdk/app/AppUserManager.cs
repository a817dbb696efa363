namespace GameFrame;

/// <summary>Platform services that concern the player as a user.</summary>
public sealed partial class AppUserManager : AppUserAndroid
{
    public static AppUserManager Instance { get; private set; } = null!;

    protected override void OnCreated()
    {
        Instance = this;
        MsgDispatcher.AddEventListener(GlobalEventType.HttpServerErrorCode, HttpServerErrorCode);
    }

    protected override void OnDestroyed() =>
        MsgDispatcher.RemoveEventListener(GlobalEventType.HttpServerErrorCode, HttpServerErrorCode);
}
