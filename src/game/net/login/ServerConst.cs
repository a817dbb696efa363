namespace Varnlake;

/// <summary>Where the game's servers are. A build without servers leaves all of it empty.</summary>
public static class ServerConst
{
    /// <summary>Rankings and events.</summary>
    public static string ServerMyRootURL_Login => GameConst.Setting("Varnlake.ActivityServer", "");

    /// <summary>Accounts and the players' data.</summary>
    public static string ServerMyRootURL_Login_2 => GameConst.Setting("Varnlake.LoginServer", "");
}
