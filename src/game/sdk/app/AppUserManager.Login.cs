namespace GameFrame;

// Accounts of the platform. A desktop has none: there the player is known by the installation.
public sealed partial class AppUserManager
{
    const string GameActHelper = "com.mirelth.game.GameActHelper";

    /// <summary>None before the game has set up its login.</summary>
    public ILoginProcedure? LoginProcedure { get; set; }

    /// <summary>Hears of the platform's answer to a login, too.</summary>
    public Action<int, string>? LoginCallBack { get; private set; }

    /// <summary>Whether the player's data is kept on the game servers too.</summary>
    public bool IsUseServer => ILoginProcedure.accountType > AccountType.None && !ILoginProcedure.IsLoginInvalid;

    bool HasPlatform => !AppSetting.IsIgnoreSDK && Engine.Platform.Has(GameActHelper);

    /// <summary>Whether the platform has accounts to log in with.</summary>
    public bool ShowLogin() => HasPlatform && Engine.Platform.Call<bool>(GameActHelper, "showLogin");

    /// <summary>A build for a store's review does not offer them.</summary>
    public bool ShowLogin_Override() => !AppSetting.IsVersionPackage && ShowLogin();

    /// <summary>Opens the platform's login, or its change of account. The answer comes to <see cref="loginCallback"/>.</summary>
    public void LoginComStatic(int inOrOut)
    {
        if (HasPlatform) Engine.Platform.Call(GameActHelper, "loginComStatic", inOrOut);
        CLog.SdkLog($"loginComStatic: inOrOut[{inOrOut}]");
    }

    public void LoginComStatic_Override(int inOrOut, Action<int, string> callBack)
    {
        LoginCallBack = callBack;
        LoginComStatic(inOrOut);
    }

    /// <summary>Called by the platform. The account is not for the log.</summary>
    public void loginCallback(string data)
    {
        var answer = Util.DataParse(data);
        if (answer.Count == 0) CLog.Warning("登录回调数据解析异常");
        _ = int.TryParse(answer.GetValueOrDefault("code")?.ToString(), out var code);
        var user = answer.GetValueOrDefault("userInfo")?.ToString() ?? "";
        CLog.SdkLog("Login:收到登陆回调" + code);
        if (LoginProcedure == null) CLog.Warning("登录流程为null");
        else LoginProcedure.loginCallback(code, user);
        LoginCallBack?.Invoke(code, user);
    }

    /// <summary>Some errors mean that the server no longer knows the player.</summary>
    void HttpServerErrorCode(object[]? arguments)
    {
        if (arguments is not [int code, _, ..]) return;
        if (code is not (HttpErrorCode.TOKEN_NO or HttpErrorCode.TOKEN_INVALID or HttpErrorCode.TOKEN_Replaced)) return;
        ILoginProcedure.IsLoginInvalid = true;
        LoginProcedure?.LoginInvalid();
        LoginProcedure?.LoginInvalid(code);
    }
}
