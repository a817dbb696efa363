namespace GameFrame;

/// <summary>Platform services that concern the player as a user.</summary>
public sealed partial class AppUserManager : Component
{
    public static AppUserManager Instance => RunningGame.Slot<AppUserManager>()!;

    /// <summary>Offers a newer version when there is one.</summary>
    public void ShowUpdateDalogStatic() => CLog.SdkLog("showUpdateDalogStatic");

    protected override void OnCreated()
    {
        RunningGame.Slot<AppUserManager>() = this;
        MsgDispatcher.AddEventListener(GlobalEventType.HttpServerErrorCode, HttpServerErrorCode);
    }

    protected override void OnDestroyed() =>
        MsgDispatcher.RemoveEventListener(GlobalEventType.HttpServerErrorCode, HttpServerErrorCode);
}
