namespace GameFrame;

// Who is logged in can tell the server more about the account, or have it deleted.
public abstract partial class LoginProcedureBase
{
    LoginOutUI? logoutWindow;

    /// <summary>Opens the window in which players can have their account deleted.</summary>
    /// <param name="resources">Those of this build when there are none.</param>
    public void LogOut(ResourceCollection? resources = null)
    {
        if (!logoutWindow.Exists()) logoutWindow = LogoutView(resources)?.Instantiate().Get<LoginOutUI>();
        if (logoutWindow == null) CLog.Error("未找到内置资源:LogoutUI");
        else logoutWindow.Show(SendLoginOut);
    }

    static Template? LogoutView(ResourceCollection? resources)
    {
        var (bundles, isPortrait) = (Engine.Current.Bundles, AppSetting.IsPortrait);
        resources ??= bundles.BuiltIn<ResourceCollection>(nameof(ResourceCollection));
        var own = isPortrait ? resources?.LoginoutUIV : resources?.LoginoutUIH;
        if (own == null || resources!.domainGroup == DomainGroup.None)
            return bundles.BuiltIn<Template>(isPortrait ? "LogoutUIV" : "LogoutUIH");
        CLog.Log($"注销登录采取域名[{resources.domainGroup}]的资源[{own.Name}]");
        return own;
    }

    public void UploadUserExt(string text)
    {
        if (IsSucssLogin && !IsLogining) HttpManager.Instance.UploadUserExtNet(text);
        else CLog.Log(LogTAG.Login, "请先登录完");
    }

    void SendLoginOut() =>
        HttpManager.Instance.Send((int)HttpProtocolType.LoginOut, new LoginOutData { mode = 0, userId = SdkUser?.userId });

    /// <summary>Nobody has heard the question.</summary>
    void OnRequestFailed(object[]? arguments)
    {
        if (arguments is [_, string url] && url == HttpUrl.GetUrl((int)HttpProtocolType.LoginOut)) OnReceiveLoginOut([ResponseLoginOut.Refused]);
    }

    void OnReceiveLoginOut(object[]? arguments)
    {
        if (arguments is not [int state])
        {
            CLog.Error("Login:ReceiveLoginOut参数错误");
            return;
        }
        if (state == ResponseLoginOut.Done) Forget(GameDataVersionMgr.Instance.DeleteAccount);
        if (logoutWindow.Exists() && state is ResponseLoginOut.Done or ResponseLoginOut.Refused)
            logoutWindow.LoginOutComplete(state == ResponseLoginOut.Done);
    }

    /// <summary>The account is no more. What is played from now on belongs to nobody until the next login.</summary>
    /// <param name="leave">Takes the data out of it. If it can't, the next start tries again.</param>
    void Forget(Func<bool> leave)
    {
        (useInfo, LastUseInfo, LastUid, IsSucssLogin) = (new LoginUseInfo(), null, -1, false);
        accountType = AccountType.None;
        HttpManager.Instance.SetToken(null);
        var hasLeft = leave();
        UserDataPrefs.OnSave();
        // Without a login, and still in the folder of the account, the player would never get out of it.
        if (hasLeft) Util.DeleteLoginInfo();
        Fire(LoginFSMEvent.LoginOut);
    }
}
