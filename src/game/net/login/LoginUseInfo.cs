namespace GameFrame;

/// <summary>The player who is logged in, or being so: the account, and what the game server has said about it.</summary>
public sealed class LoginUseInfo
{
    public long Uid;
    public bool IsNewPlayer, IsNewDevice;
    public string? UserId, Token, userExt, OpenId;
    public int[]? haroute;
    public int Lobby;
    public string? LobbyHost, Param;
    public LoginUserData? sdkUserData;

    internal bool IsTourist => sdkUserData?.type == LoginUserData.Tourist;

    internal void Take(ResponseLoginInfo reply)
    {
        (Uid, IsNewPlayer, IsNewDevice) = (reply.uid, reply.isNewPlayer, reply.isNewDevice);
        (UserId, Token, userExt, OpenId) = (reply.userId, reply.token, reply.userExt, reply.openId);
        (haroute, Lobby, LobbyHost, Param) = (reply.haroute, reply.lobby, reply.lobbyHost, reply.param);
    }
}
