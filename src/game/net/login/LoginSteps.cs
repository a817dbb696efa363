namespace GameFrame;

public enum SdkLoginType { CutoverLogin = 0, Login = 1 }

/// <summary>How far a login is, as "LoginProgress" tells it. Every failure ends with the one of the platform.</summary>
public enum User_LoginProgress
{
    E_CheckServerConnection_Begin = 0,
    E_CheckServerConnection_Failed = 1,
    E_CheckServerConnection_Success = 2,
    E_LoginSDK_Begin = 3,
    E_LoginSDK_Failed = 4,
    E_LoginServer_Begin = 6,
    E_LoginServer_Failed = 7,
    E_LoginServer_Success = 8,
}

/// <summary>Where a login has failed.</summary>
public enum LoginFailCode
{
    unknown = 0,
    ServerConnection = 1,
    LoginSDK = 2,
    LoginServer = 3,
    SynData = 4,
    SDKCutoverLogin = 5,
    ServerCutoverLogin = 6,
    CheckConnectionOften = 7,
    AccountDeleted = 8,
}

/// <summary>Messages for the rest of the game.</summary>
public static class LoginEvent
{
    public const string LoginProgress = "LoginProgress";
    public const string CutOverLogin = "CutOverLogin";
}

/// <summary>What the steps of a login wait for.</summary>
static class LoginFSMEvent
{
    public const int GoCheckServerConnection = 1;
    public const int GoLoginSdk = 2;
    public const int GoCutoverLogin = 3;
    public const int LoginCallback = 4;
    public const int LoginOut = 5;
    public const int LoginBindResult = 6;
}

/// <summary>The platform's answer to a login.</summary>
sealed record SdkLoginCallBackInfo(int Code, string UserData)
{
    public const int Success = 1;
}
