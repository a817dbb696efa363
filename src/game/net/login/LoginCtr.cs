namespace Varnlake;

/// <summary>The login of this game.</summary>
public sealed class LoginCtr : LoginProcedureBase
{
    public static LoginCtr Instance => RunningGame.Get<LoginCtr>();

    /// <summary>Into another account.</summary>
    public void ChooseChangeUser() => CutoverLogin();

    public long GetLoginUid() => Uid;

    public override void SuccessToConnectionServer()
    {
        CLog.Log(LogTAG.Login, "服务器验证成功");
        Login();
    }

    public override void LoginFail(LoginFailCode code)
    {
        base.LoginFail(code);
        if (code == LoginFailCode.ServerConnection)
            SDKToolManager.Instance.ShowToast(new Lang("Varnlake.Login.ConnectFail").Value);
    }

    public override void LoginSuccess()
    {
        CLog.Log(LogTAG.Login, "登录成功！");
        GameEntry.EnterGame = true;
    }

    public override void Dispose()
    {
        base.Dispose();
        RunningGame.Slot<LoginCtr>() = null;
    }
}
