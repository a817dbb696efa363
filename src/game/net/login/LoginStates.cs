using GameFrame;

namespace CommonGameModule.Login;

/// <summary>Nobody is logged in, and nobody wants to be.</summary>
public sealed class IdelState : LoginStateBase
{
    public override void OnInit(IFsm<LoginProcedureBase> fsm)
    {
        base.OnInit(fsm);
        On(LoginFSMEvent.GoCheckServerConnection, _ => GoTo<CheckServerConnection>());
    }
}

/// <summary>Asks the server for the time, to see whether it is there.</summary>
public sealed class CheckServerConnection : LoginStateBase
{
    protected override float? TimeOut => LoginTimeOut;

    public override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        Await(GlobalEventType.ReceiveServerTime, _ => Succeed());
        if (HttpManager.Instance.LoginTransmitter.BaseUrl != "" && SDKToolManager.Instance.GetNetworkingStateStatic() != 0)
        {
            HttpManager.Instance.RequestServerTime();
            return;
        }
        CLog.Log(LogTAG.Login, "Login:App没网");
        OnTimeOut();
    }

    protected override void OnTimeOut()
    {
        Tell(User_LoginProgress.E_CheckServerConnection_Failed);
        FailAndReturnToIdle(LoginFailCode.ServerConnection);
    }

    void Succeed()
    {
        Tell(User_LoginProgress.E_CheckServerConnection_Success);
        GoTo<ServerConnectionOver>();
        Owner.SuccessToConnectionServer();
    }
}

/// <summary>The server is there; the game decides how to go on.</summary>
public sealed class ServerConnectionOver : LoginStateBase
{
    public override void OnInit(IFsm<LoginProcedureBase> fsm)
    {
        base.OnInit(fsm);
        On(LoginFSMEvent.GoLoginSdk, _ => GoTo<LoginSDK>());
        On(LoginFSMEvent.GoCutoverLogin, _ => GoTo<LoginSDK>());
    }
}

/// <summary>The player is logged in.</summary>
public sealed class LoginSuccess : LoginStateBase
{
    public override void OnInit(IFsm<LoginProcedureBase> fsm)
    {
        base.OnInit(fsm);
        On(LoginFSMEvent.GoCutoverLogin, _ => GoTo<LoginSDK>());
        On(LoginFSMEvent.LoginOut, _ => GoTo<IdelState>());
    }
}
