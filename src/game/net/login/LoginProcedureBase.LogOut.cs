namespace GameFrame;

// Who is logged in can tell the server more about the account, or have it deleted.
public abstract partial class LoginProcedureBase
{
    public void UploadUserExt(string text)
    {
        if (IsSucssLogin && !IsLogining) HttpManager.Instance.UploadUserExtNet(text);
        else CLog.Log(LogTAG.Login, "请先登录完");
    }

    void SendLoginOut() => HttpManager.Instance.LoginTransmitter.RequestLoginOut(mode: 0, SdkUser?.userId);

    void OnReceiveLoginOut(object[]? arguments)
    {
        if (arguments is not [int state]) CLog.Error("Login:ReceiveLoginOut参数错误");
        else if (state == ResponseLoginOut.Done) Forget();
    }

    /// <summary>The account is no more. What is played from now on belongs to nobody until the next login.</summary>
    void Forget()
    {
        (useInfo, LastUseInfo, LastUid, IsSucssLogin) = (new LoginUseInfo(), null, -1, false);
        accountType = AccountType.None;
        HttpManager.Instance.SetToken(null);
        DataManagerPool.Instance.ChangeAccount("");
        Util.DeleteLoginInfo();
        UserDataPrefs.OnSave();
        Fire(LoginFSMEvent.LoginOut);
    }
}
