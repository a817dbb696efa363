namespace Varnlake;

public static partial class ServerConst
{
    /// <summary>Of accounts. The platform is asked for a nearer one, unless the game's settings keep to that of the build.</summary>
    public static string GetLoginRootURL() => Settings.LocalServer == 1
        ? ServerMyRootURL_Login_2 : Find(LoginDomain, ServerMyRootURL_Login_2, "获取到登录的url：", 20004);
}
