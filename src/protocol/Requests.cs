namespace GameFrame;

/// <summary>Something that is sent to a game server: its fields become the body.</summary>
public interface IRequesData;

public sealed class RequestLogin : IRequesData
{
    /// <summary>Kind of an account that was made from nothing but the device.</summary>
    public const string Tourist = "0";

    /// <summary>The account as the platform knows it.</summary>
    public string? userId;
    public string? userCategory, userExt, phone;

    /// <summary>The kind of the account.</summary>
    public string? channel;

    /// <summary>A <see cref="LoginExt"/> as text.</summary>
    public string? env;
    public string? packVersion, deviceID, packId, os;
}

/// <summary>Where the game runs.</summary>
public sealed class LoginExt
{
    public string? os, network, device, appver, deviceModel, nickName, platform, channel, country;
}

/// <summary>Keys of the player's data.</summary>
public sealed class RequestList : IRequesData
{
    public List<string> keys = [];
}

public sealed class RequestOtherList : IRequesData
{
    public long uid;
    public List<string> keys = [];
}

public sealed class RequestSendGameData : IRequesData
{
    /// <summary>By their keys.</summary>
    public Dictionary<string, string> Datas = [];
}

/// <summary>Gives what was played as a guest to an account.</summary>
public sealed class CutoverLoginData : IRequesData
{
    public string? userId, guestUserId;
    public long guestUid;
    public bool keepGuestUserId;
    public string? attachment;
}

public sealed class LoginOutData : IRequesData
{
    public int mode;
    public string? userId;
}

public sealed class UploadUserExtData : IRequesData
{
    public string? userExt;
}
