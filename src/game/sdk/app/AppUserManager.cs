namespace GameFrame;

/// <summary>Platform services that concern the player as a user.</summary>
public sealed partial class AppUserManager : Component
{
    public static AppUserManager Instance { get; private set; } = null!;

    /// <summary>None before the game has set up its login.</summary>
    public ILoginProcedure? LoginProcedure { get; set; }

    /// <summary>Whether the player's data is kept on the game servers too.</summary>
    public bool IsUseServer => ILoginProcedure.accountType > AccountType.None && !ILoginProcedure.IsLoginInvalid;

    /// <summary>Offers a newer version when there is one.</summary>
    public void ShowUpdateDalogStatic() => CLog.SdkLog("showUpdateDalogStatic");

    protected override void OnCreated() => Instance = this;
}
