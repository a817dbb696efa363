using GameFrame;

namespace CommonGameModule.Login;

/// <summary>Logs the account in at the game server.</summary>
public sealed class LoginServer : LoginStateBase
{
    bool isAnswered;

    // The player may take their time over a question.
    protected override float? TimeOut => isAnswered ? null : LoginTimeOut;

    LoginUseInfo User => Owner.useInfo;

    public override void OnInit(IFsm<LoginProcedureBase> fsm)
    {
        base.OnInit(fsm);
        On(LoginFSMEvent.LoginBindResult, bind => GoOn(bind is true));
    }

    public override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        isAnswered = false;
        Await(GlobalEventType.ReceiveLogin, Receive);
        Await(GlobalEventType.HttpServerErrorCode, error =>
        {
            if (error is [HttpErrorCode.ACCOUNT_DELETED, ..]) Fail(LoginFailCode.AccountDeleted);
        });
        CLog.Log(LogTAG.Login, "Login:发送登陆请求");
        Tell(User_LoginProgress.E_LoginServer_Begin);
        ReportManager.Instance.OnNewEvent(new login_startserver());
        HttpManager.Instance.Send((int)HttpProtocolType.Login, LoginHelper.RequestOf(User.sdkUserData!));
    }

    protected override void OnTimeOut() => Fail(LoginFailCode.LoginServer);

    void Fail(LoginFailCode code)
    {
        Tell(User_LoginProgress.E_LoginServer_Failed);
        ReportManager.Instance.OnNewEvent(new login_server { login_result = 0, login_isnewplayer = 0, login_isnewdevice = 0 });
        FailAndReturnToIdle(code);
    }

    void Receive(object[]? arguments)
    {
        if (arguments is not [ResponseLoginInfo { uid: not 0 } reply])
        {
            CLog.Error("Login:ReceiveLogin参数错误");
            OnTimeOut();
            return;
        }
        isAnswered = true;
        User.Take(reply);
        Tell(User_LoginProgress.E_LoginServer_Success);
        ReportManager.Instance.OnNewEvent(new login_server
        {
            login_result = 1,
            login_isnewplayer = reply.isNewPlayer ? 1 : 0,
            login_isnewdevice = reply.isNewDevice ? 1 : 0,
        });
        if (reply.isNewPlayer) ReportManager.Instance.OnNewEvent(new login_register());
        AskOrGoOn();
    }

    /// <summary>Who has played as a guest until now may take everything along.</summary>
    void AskOrGoOn()
    {
        // The server takes what is sent for the new account now, and memory still holds the data of the old one.
        ILoginProcedure.accountType = AccountType.None;
        var leavesGuest = Owner is { SdkLoginType: SdkLoginType.CutoverLogin, LastUseInfo.IsTourist: true } && !User.IsTourist;
        if (leavesGuest && User.IsNewPlayer) Owner.ShowBindConfirmTips();
        else if (leavesGuest && Owner.AllowOldPlayerBindTourist) Owner.ShowOldUserBindConfirmTips();
        else GoOn(bind: false);
    }

    void GoOn(bool bind)
    {
        ILoginProcedure.IsLoginInvalid = false;
        if (bind)
        {
            GoTo<CutoverLoginSynData>();
            return;
        }
        ILoginProcedure.accountType = !Owner.NeedSynData ? AccountType.OnlyLogin
            : User.IsTourist ? AccountType.Tourist : AccountType.Account;
        if (Owner.NeedSynData) GoTo<LoginSynData>();
        else
        {
            GlobalData.LoginUserID = User.Uid.ToString();
            GoTo<LoginSuccess>();
            Owner.LoginComplete(true);
        }
    }
}
