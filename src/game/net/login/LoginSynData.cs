using GameFrame;

namespace CommonGameModule.Login;

/// <summary>Brings the data here and at the server into agreement.</summary>
public sealed class LoginSynData : LoginStateBase
{
    protected override float? TimeOut => 30;

    public override void OnInit(IFsm<LoginProcedureBase> fsm)
    {
        base.OnInit(fsm);
        // Another device has logged in meanwhile: no answer will come.
        On(LoginFSMEvent.LoginOut, _ => OnTimeOut());
    }

    public override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        Await(GlobalEventType.LoginSynDataOver, _ => Succeed());
        GameDataVersionMgr.Instance.UserLogin(Owner.Uid, Owner.IsNewDevice, Owner.useInfo.IsNewPlayer);
    }

    protected override void OnTimeOut() => FailAndReturnToIdle(LoginFailCode.SynData);

    void Succeed()
    {
        ReportManager.Instance.OnNewEvent(new login_syndata_fsmsuccess());
        GoTo<LoginSuccess>();
        Owner.LoginComplete(true);
    }
}

/// <summary>Has the server give what was played as a guest to the new account. Until it has, nothing else is sent there.</summary>
public sealed class CutoverLoginSynData : LoginStateBase
{
    protected override float? TimeOut => LoginTimeOut;

    public override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        Await(GlobalEventType.ServerBindOver, Receive);
        HttpManager.Instance.RequestCutoverLoginData(
            Owner.SdkUser?.userId, Owner.LastUseInfo?.sdkUserData?.userId, Owner.LastUid);
    }

    protected override void OnTimeOut() => FailAndReturnToIdle(LoginFailCode.ServerCutoverLogin);

    void Receive(object[]? arguments)
    {
        if (arguments is not [string reply] || HttpNetAcion.Read<ResponseCutoverLoginData>(reply) is not { } bound)
        {
            CLog.Error("Login:ReceiveLogin参数错误");
            return;
        }
        ReportManager.Instance.OnNewEvent(new login_bind());
        var user = Owner.useInfo;
        (user.Param, user.LobbyHost) = (bound.param, bound.lobbyHost);
        if (bound.uid != 0) user.Uid = bound.uid;
        if (!string.IsNullOrEmpty(bound.token)) HttpManager.Instance.SetToken(user.Token = bound.token);
        ILoginProcedure.accountType = AccountType.Account;
        var isMoved = GameDataVersionMgr.Instance.MoveTo(user.Uid);
        GoTo<LoginSuccess>();
        Owner.LoginComplete(true);
        // Whoever is a guest here again begins anew.
        if (isMoved && Owner.LastUid != user.Uid) GameDataVersionMgr.Instance.DeleteData(Owner.LastUid.ToString());
    }
}
