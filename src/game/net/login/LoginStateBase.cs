using GameFrame;

namespace CommonGameModule.Login;

/// <summary>
/// A step of the login. Most wait for a message, and fail when it does not come in time. That time is real: nothing is stored
/// while a login is under way, so a paused game must not make it last.
/// </summary>
public abstract class LoginStateBase : FsmState<LoginProcedureBase>
{
    protected const float LoginTimeOut = 10;

    readonly List<(string Message, MsgDispatcher.EventHandler Handler)> awaited = [];
    float timer;

    protected IFsm<LoginProcedureBase> Machine { get; private set; } = null!;
    protected LoginProcedureBase Owner => Machine.Owner;

    /// <summary>Seconds; none for a state that stays until something happens.</summary>
    protected virtual float? TimeOut => null;

    protected virtual void OnTimeOut() { }

    public override void OnInit(IFsm<LoginProcedureBase> fsm) => Machine = fsm;

    public override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        timer = 0;
        ReportManager.Instance.OnNewEvent(new login_enterfsm { login_fsmname = GetType().FullName });
        CLog.LogProcedure($"Enter '{GetType().FullName}' procedure.");
    }

    public override void OnUpdate(IFsm<LoginProcedureBase> fsm, float elapse, float realElapse)
    {
        timer += Standstill.Waited(realElapse);
        if (timer >= TimeOut) OnTimeOut();
    }

    public override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        foreach (var (message, handler) in awaited) MsgDispatcher.RemoveEventListener(message, handler);
        awaited.Clear();
        ReportManager.Instance.OnNewEvent(new login_leavefsm { login_fsmname = GetType().FullName });
        CLog.LogProcedure($"Leave '{GetType().FullName}' procedure.");
    }

    /// <summary>Until this state is left.</summary>
    protected void Await(string message, MsgDispatcher.EventHandler handler)
    {
        awaited.Add((message, handler));
        MsgDispatcher.AddEventListener(message, handler);
    }

    protected void On(int step, Action<object?> handler) => SubscribeEvent(step, (_, _, data) => handler(data));

    protected void GoTo<T>() where T : LoginStateBase => ChangeState<T>(Machine);

    /// <summary>Who only wanted into another account is still logged in.</summary>
    protected void FailAndReturnToIdle(LoginFailCode code)
    {
        Tell(User_LoginProgress.E_LoginSDK_Failed);
        var isSwitch = Owner is { IsLogining: true, SdkLoginType: SdkLoginType.CutoverLogin };
        CLog.Log(LogTAG.Login, (isSwitch ? "Login:切换登陆流程失败：" : "Login:登陆流程失败：") + code);
        if (isSwitch && Owner.IsSucssLogin) GoTo<LoginSuccess>();
        else GoTo<IdelState>();
        Owner.LoginFail(isSwitch && code != LoginFailCode.AccountDeleted ? LoginFailCode.SDKCutoverLogin : code);
    }

    internal static void Tell(User_LoginProgress progress) =>
        MsgDispatcher.SendMessage(LoginEvent.LoginProgress, (int)progress);
}
