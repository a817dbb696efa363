using GameFrame;

namespace CommonGameModule.Login;

/// <summary>Finds out with which account: that of last time, one that the platform asks for, or that of the device.</summary>
public sealed class LoginSDK : LoginStateBase
{
    const float LongestPause = 60;

    // The game stands while the platform shows its login over it.
    float pauseCountdown;

    protected override float? TimeOut => LoginTimeOut;

    public override void OnInit(IFsm<LoginProcedureBase> fsm)
    {
        base.OnInit(fsm);
        On(LoginFSMEvent.LoginCallback, answer => Receive((SdkLoginCallBackInfo)answer!));
    }

    public override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        Tell(User_LoginProgress.E_LoginSDK_Begin);
        if (Owner.SdkLoginType == SdkLoginType.CutoverLogin)
        {
            Ask();
            MsgDispatcher.SendMessage(LoginEvent.CutOverLogin);
        }
        else if (Util.ReadLoginUserInfo() is { } known)
        {
            CLog.Log(LogTAG.Login, "Login:本地保存了用户信息，跳过SDK登陆");
            Succeed(known);
        }
        else if (!Owner.IsDefaultTouristLogin && AppUserManager.Instance.ShowLogin_Override()) Ask();
        else
        {
            CLog.Log(LogTAG.Login, "Login:渠道没有登陆，采用默认游客登陆");
            Succeed(new LoginUserData { type = LoginUserData.Tourist, userId = AppInfoManager.Instance.GetDeviceId() });
        }
    }

    public override void OnUpdate(IFsm<LoginProcedureBase> fsm, float elapse, float realElapse)
    {
        if (pauseCountdown <= 0) base.OnUpdate(fsm, elapse, realElapse);
        else if (pauseCountdown <= realElapse) ResetPauseGameStatus();
        else pauseCountdown -= realElapse;
    }

    public override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        ResetPauseGameStatus();
        base.OnLeave(fsm, isShutdown);
    }

    protected override void OnTimeOut() => FailAndReturnToIdle(LoginFailCode.LoginSDK);

    void Ask()
    {
        pauseCountdown = LongestPause;
        GlobalData.PauseGame(true);
        AppUserManager.Instance.LoginComStatic((int)Owner.SdkLoginType);
    }

    void ResetPauseGameStatus()
    {
        if (pauseCountdown <= 0) return;
        pauseCountdown = 0;
        GlobalData.PauseGame(false);
    }

    /// <summary>An account without a name would be everybody's.</summary>
    void Receive(SdkLoginCallBackInfo answer)
    {
        var user = answer.Code == SdkLoginCallBackInfo.Success ? Util.ResolveUserInfo(answer.UserData) : null;
        var isGood = !string.IsNullOrEmpty(user?.userId);
        ReportManager.Instance.OnNewEvent(new login_sdk { login_result = isGood ? 1 : 0 });
        if (isGood) Succeed(user!);
        else FailAndReturnToIdle(LoginFailCode.LoginSDK);
    }

    void Succeed(LoginUserData user)
    {
        Owner.useInfo = new LoginUseInfo { sdkUserData = user };
        GoTo<LoginServer>();
    }
}
