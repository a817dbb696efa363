namespace GameFrame;

// Accounts of the platform. Where it has none, the player is known by the installation.
public sealed partial class AppUserManager
{
    /// <summary>None before the game has set up its login.</summary>
    public ILoginProcedure? LoginProcedure
    {
        get => ILoginProcedure.Current;
        set => ILoginProcedure.Current = value;
    }

    /// <summary>Hears of the platform's answer to a login, too.</summary>
    public Action<int, string>? LoginCallBack { get; private set; }

    /// <summary>Whether the player's data is kept on the game servers too.</summary>
    public bool IsUseServer => ILoginProcedure.IsUseServer;

    /// <summary>A build for a store's review does not offer them.</summary>
    public bool ShowLogin_Override() => !AppSetting.IsVersionPackage && ShowLogin();

    public void Login(int inOrOut) => LoginComStatic(inOrOut);

    /// <param name="inOrOut">See <see cref="AppUserAndroid.LoginComStatic"/>.</param>
    /// <param name="callBack">Hears of this answer and all later ones.</param>
    public void LoginComStatic_Override(int inOrOut, Action<int, string> callBack)
    {
        LoginCallBack = callBack;
        LoginComStatic(inOrOut);
    }

    /// <summary>Answers of the platform's own server, which nobody here waits for.</summary>
    internal void loginAppServerCallback(string data) { }
    internal void loginUploadUserDataCallback(string data) { }
    internal void loginGetUserDataCallback(string data) { }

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
