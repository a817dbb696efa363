namespace GameFrame;

/// <summary>What every reply of a game server begins with.</summary>
public class IResponseData
{
    public const int Success = 0;

    public string? msg;
    public int code;
}

/// <summary>A reply that holds something.</summary>
public sealed class ResponseData<T> : IResponseData where T : class
{
    public T? data;
}

// ---- what replies hold

public sealed class ResponseServerTime
{
    public long nowTime;
}

public sealed class ResponseLoginInfo
{
    /// <summary>Under which the server keeps the player; never 0.</summary>
    public long uid;
    public string? shortId;
    public bool isNewPlayer, isDataUploaded, isNewDevice;
    public string? userId, token, userExt, openId;
    public int lobby;
    public int[]? haroute;
    public string? lobbyHost, param;
}

/// <summary>Numbers of the copies on the server, by key.</summary>
public sealed class ResponseDataVersion
{
    public Dictionary<string, int> version = [];
}

public sealed class ResponsePlayerData
{
    public Dictionary<string, string?> data = [];
    public Dictionary<string, int> version = [];
}

public sealed class OtherPlayerDataResponse
{
    public long uid;
    public Dictionary<string, string?> data = [];
}

/// <summary>The account that now has what was played as a guest.</summary>
public sealed class ResponseCutoverLoginData
{
    public long uid;
    public string? userId, token, param, lobbyHost;
}

public sealed class ResponseLoginOut
{
    public const int Done = 2, Refused = -1;

    public long timeUnReg, uid;
    public int state;
    public string? userId;
}

public sealed class ResponseGetAttachement
{
    public List<UserAttachmentInfo> list = [];
}

public sealed class UserAttachmentInfo
{
    public string? attachment, userId;
}
