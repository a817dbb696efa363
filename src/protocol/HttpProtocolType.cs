namespace GameFrame;

/// <summary>What can be asked of the login server.</summary>
public enum HttpProtocolType
{
    Heart = 1,
    ServerTime = 2,
    Login = 3,
    UpLoadPlayerData = 4,
    GetAllPlayerData = 5,
    GetPlayerData = 6,
    DeletePlayerData = 7,
    GetOtherPlayerData = 8,
    UploadCommonData = 9,
    GetCommonData = 10,
    DeleteCommonData = 11,
    Version = 12,
    UserIsExists = 13,
    CutoverLogin = 14,
    LoginOut = 15,
    UploadUserExt = 16,
    LoginForcedBind = 17,
    DataUploaded = 18,
    GetUserAttachment = 19,
}

/// <summary>Answers of the server that end a login.</summary>
public static class HttpErrorCode
{
    public const int TOKEN_NO = 1004;
    public const int TOKEN_INVALID = 1006;
    public const int TOKEN_Replaced = 1019;

    /// <summary>To a login. The account will never be there again.</summary>
    public const int ACCOUNT_DELETED = 410;
}
