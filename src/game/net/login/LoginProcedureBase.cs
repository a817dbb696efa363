using CommonGameModule.Login;

namespace GameFrame;

/// <summary>
/// Takes the player from the title to being known at the game server, with the same data here and there: is the server there,
/// which account, log in, compare the data. Each of these is a state. While it runs the game goes on; a login that fails, at
/// whatever point, leaves the player with the account and the data from before.
/// </summary>
public abstract partial class LoginProcedureBase : ILoginProcedure
{
    const float SecondsBetweenChecks = 10;

    FsmManager? m_FsmManager;
    IFsm<LoginProcedureBase>? m_Fsm;
    double m_nextCheckTime;
    (LoginUseInfo User, AccountType Account, bool IsInvalid) before;

    /// <summary>Players without a stored account are never asked for one.</summary>
    public bool IsDefaultTouristLogin { get; set; }

    /// <summary>Whether the run gets the player in, or from one account into another.</summary>
    public SdkLoginType SdkLoginType { get; private set; } = SdkLoginType.Login;
    public LoginUseInfo useInfo { get; internal set; } = new();

    /// <summary>Who played before the change of account, and under which number.</summary>
    public LoginUseInfo? LastUseInfo { get; private set; }
    public long LastUid { get; private set; }

    /// <summary>Somebody is logged in.</summary>
    public bool IsSucssLogin { get; private set; }

    public LoginUserData? SdkUser => useInfo.sdkUserData;
    public override long Uid => useInfo.Uid;
    public override string? Account => SdkUser?.userId;
    public bool IsNewDevice => useInfo.IsNewDevice;

    /// <summary>Nothing goes on before a server has answered, or has taken too long.</summary>
    protected bool IsWaiting => m_Fsm?.CurrentState is CommonGameModule.Login.CheckServerConnection or LoginServer;

    /// <summary>Whether the server keeps the player's data. A game that says no stores it by itself, also here.</summary>
    public virtual bool NeedSynData => true;

    /// <summary>Whether a guest's data may also go to an account that has some.</summary>
    public virtual bool AllowOldPlayerBindTourist => false;

    public override void Init(string url, string appVersion)
    {
        HttpManager.Instance.Init(url);
        LoginHelper.SetAppVersion(appVersion);
        AppUserManager.Instance.LoginProcedure = this;
        m_FsmManager = GameFrameEntry.GetModule<FsmManager>();
        m_Fsm = m_FsmManager.CreateFsm(this,
            new IdelState(), new CheckServerConnection(), new ServerConnectionOver(), new LoginSDK(), new LoginServer(),
            new LoginSynData(), new CutoverLoginSynData(), new LoginSuccess());
        m_Fsm.Start<IdelState>();
        MsgDispatcher.AddEventListener(GlobalEventType.ReceiveLoginOut, OnReceiveLoginOut);
        MsgDispatcher.AddEventListener(GlobalEventType.HttpWebRequestError, OnRequestFailed);
    }

    /// <summary>Also ends a login that is under way: what was played meanwhile can be saved again.</summary>
    public virtual void Dispose()
    {
        if (m_Fsm == null) return;
        if (IsLogining) PutBack();
        MsgDispatcher.RemoveEventListener(GlobalEventType.ReceiveLoginOut, OnReceiveLoginOut);
        MsgDispatcher.RemoveEventListener(GlobalEventType.HttpWebRequestError, OnRequestFailed);
        m_FsmManager!.DestroyFsm(m_Fsm);
        (m_FsmManager, m_Fsm) = (null, null);
    }

    // ---- what a game adds

    /// <summary>The server is there; a game may log in now.</summary>
    public abstract void SuccessToConnectionServer();
    public virtual void FailToConnectionServer(LoginFailCode code) { }
    public abstract void LoginSuccess();

    /// <summary>
    /// Asks whether the new account shall get what was played as a guest. Whoever overrides it answers by
    /// <see cref="AnswerBind"/>, at once or later; the login waits for it.
    /// </summary>
    public virtual void ShowBindConfirmTips()
    {
        CLog.Warning("Login:触发了游客绑定新账号逻辑，登录流程中断，请用户进行是否绑定选择");
        AnswerBind(false);
    }

    /// <summary>The same for an account that has data already.</summary>
    public virtual void ShowOldUserBindConfirmTips()
    {
        CLog.Warning("Login:触发了游客绑定已有数据账号逻辑，登录流程中断，请用户进行是否绑定选择");
        AnswerBind(false);
    }

    protected void AnswerBind(bool bind) => Fire(LoginFSMEvent.LoginBindResult, bind);

    // ---- ways in

    /// <summary>Starts a run.</summary>
    /// <returns>False when the last one found no server a moment ago.</returns>
    public bool CheckServerConnection()
    {
        CLog.Log(LogTAG.Login, "检查服务器连接时得状态：" + m_Fsm?.CurrentState?.GetType().Name);
        if (Engine.Current.Clock.Time < m_nextCheckTime)
        {
            FailToConnectionServer(LoginFailCode.CheckConnectionOften);
            return false;
        }
        LoginStateBase.Tell(User_LoginProgress.E_CheckServerConnection_Begin);
        Fire(LoginFSMEvent.GoCheckServerConnection);
        return true;
    }

    /// <summary>Goes on once the server is there.</summary>
    public void Login()
    {
        if (m_Fsm?.CurrentState is not ServerConnectionOver) return;
        ReportManager.Instance.OnNewEvent(new login_request());
        Begin(SdkLoginType.Login, LoginFSMEvent.GoLoginSdk);
    }

    /// <summary>Into another account.</summary>
    public void CutoverLogin()
    {
        if (!AppUserManager.Instance.ShowLogin_Override())
        {
            CLog.Log(LogTAG.Login, "Login:当前渠道不支持登陆");
            return;
        }
        // Anywhere else nothing would follow, and the game would stop saving for good.
        if (m_Fsm?.CurrentState is not (ServerConnectionOver or CommonGameModule.Login.LoginSuccess)) return;
        useInfo.sdkUserData ??= Util.ReadLoginUserInfo();
        if (useInfo.sdkUserData == null) CLog.Warning("上一个用户未登录到SDK，不能进行切换登陆");
        else if (!long.TryParse(GlobalData.LoginUserID, out var uid)) CLog.Warning("上一个用户UID为空，不能进行切换登陆");
        else
        {
            (LastUseInfo, LastUid) = (useInfo, uid);
            Begin(SdkLoginType.CutoverLogin, LoginFSMEvent.GoCutoverLogin);
        }
    }

    public override void loginCallback(int code, string userData) =>
        Fire(LoginFSMEvent.LoginCallback, new SdkLoginCallBackInfo(code, userData));

    /// <summary>The server has dropped the player, who may log in again.</summary>
    public override void LoginInvalid() => Fire(LoginFSMEvent.LoginOut);

    // ---- ways out

    public virtual void LoginFail(LoginFailCode code)
    {
        var asked = Account;
        LoginComplete(false);
        // Who has only tried to get into it still has their own.
        if (code == LoginFailCode.AccountDeleted && (Util.ReadLoginUserInfo() is not { } own || own.userId == asked))
            Forget(GameDataVersionMgr.Instance.LeaveAccount);
        if (code != LoginFailCode.ServerConnection) return;
        m_nextCheckTime = Engine.Current.Clock.Time + SecondsBetweenChecks;
        FailToConnectionServer(code);
    }

    public virtual void LoginComplete(bool success)
    {
        if (!success)
        {
            if (IsLogining) PutBack();
            ReportManager.Instance.OnNewEvent(new login_fail());
            return;
        }
        IsLogining = false;
        IsSucssLogin = true;
        Util.SaveLoginUserInfo(useInfo.sdkUserData!);
        UserDataPrefs.OnSave();
        LoginSuccess();
        ReportManager.Instance.OnNewEvent(new login_success());
    }

    void Begin(SdkLoginType type, int step)
    {
        before = (useInfo, accountType, IsLoginInvalid);
        SdkLoginType = type;
        IsLogining = true;
        Fire(step);
    }

    /// <summary>The account from before the run speaks to the server again.</summary>
    void PutBack()
    {
        GameDataVersionMgr.Instance.CloseSynData();
        (useInfo, accountType, IsLoginInvalid) = before;
        HttpManager.Instance.SetToken(useInfo.Token);
        IsLogining = false;
        GameDataVersionMgr.Instance.UploadChanges();
    }

    void Fire(int step, object? data = null) => m_Fsm?.FireEvent(this, step, data);
}
