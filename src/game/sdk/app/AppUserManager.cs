/*
 * Puts the user manager into the running game's slot and listens for HTTP server errors from
 * creation until destruction.
 */
namespace GameFrame;

/// <summary>Platform services that concern the player as a user.</summary>
public sealed partial class AppUserManager : AppUserAndroid
{
    public static AppUserManager Instance => RunningGame.Slot<AppUserManager>()!;

    protected override void OnCreated()
    {
        RunningGame.Slot<AppUserManager>() = this;
        MsgDispatcher.AddEventListener(GlobalEventType.HttpServerErrorCode, HttpServerErrorCode);
    }

    /// <summary>
    /// Must name the same event and handler as OnCreated, or that listener stays registered.
    /// </summary>
    protected override void OnDestroyed() =>
        MsgDispatcher.RemoveEventListener(GlobalEventType.HttpServerErrorCode, HttpServerErrorCode);
}
