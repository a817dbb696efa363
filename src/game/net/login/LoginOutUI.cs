namespace GameFrame;

/// <summary>
/// The way to delete one's account: a notice to be read first, two questions, and how it went. The login makes it, gives it what
/// to do and tells it the outcome.
/// </summary>
public sealed class LoginOutUI : Component, IEachFrame
{
    const float TimeToRead = 15, LongestWait = 30;

    [Part] Node LogoutProtocolPanel, confirmPanel1, confirmPanel2, LogoutSuc, LogoutFail;
    [Part] Node LogoutTimer, LoginUIRoot;
    [Part] Button BtnCancel, BtnLogout, Btnyszc;
    [Part] Button BtnConfirmPanel1True, BtnConfirmPanel1Cancel, BtnConfirmPanel2Logout, BtnConfirmPanel2Cancel;
    [Part] Button BtnQuitGame, BtnLogoutFailClose;
    [Part] Toggle ToggleChoise;
    [Part] Label LogoutTimerText;
    [Part] Column TipsgGroup;

    Action? logout;
    float remaining, waited;

    /// <param name="action">Asks the server; the answer comes by <see cref="LoginOutComplete"/>.</param>
    public void Show(Action? action)
    {
        logout = action;
        remaining = TimeToRead;
        // Agreed to once is not agreed to for ever.
        ToggleChoise.IsOn = false;
        Get<FrontView>()!.Show();
        Turn(LogoutProtocolPanel);
        ShowTime();
        ShowWayOn();
    }

    public void LoginOutComplete(bool success)
    {
        // An answer that came too late still has to be told.
        if (success) Node.Active = true;
        Turn(success ? LogoutSuc : LogoutFail);
    }

    public void EachFrame()
    {
        if (LoginUIRoot.Active && (waited += Standstill.Waited(Engine.Clock.UnscaledDelta)) >= LongestWait) LoginOutComplete(false);
        if (remaining <= 0) return;
        var before = (int)remaining;
        remaining -= Engine.Clock.Delta;
        if (remaining <= 0) ShowWayOn();
        if (remaining <= 0 || (int)remaining != before) ShowTime();
    }

    protected override void OnCreated()
    {
        PartField.Fill(this, new OutletObjects(Node).GetGameObject);
        UIObject.OnClick(BtnLogout, () => Turn(confirmPanel1));
        UIObject.OnClick(BtnConfirmPanel1True, () => Turn(confirmPanel2));
        UIObject.OnClick(BtnConfirmPanel2Logout, Ask);
        UIObject.OnClick(BtnQuitGame, Engine.Quit);
        Button[] waysOut = [BtnCancel, BtnConfirmPanel1Cancel, BtnConfirmPanel2Cancel, BtnLogoutFailClose];
        foreach (var way in waysOut) UIObject.OnClick(way, () => Node.Active = false);
        Node.Need<FrontView>().WaysOut = waysOut;
        ToggleChoise.AddChange((_, _) => ShowWayOn());
        SDKOpenFunction.ShowPolicy.BindFunctionBtn(Btnyszc);
        // Their tips are short, and would look lost.
        if (!AppSetting.IsPortrait && LangModule.LangTypeStatic is ELangType.ZH_CN or ELangType.ZH_TW or ELangType.KO)
            TipsgGroup.Spacing = 40;
    }

    /// <summary>The answer may be there before the call returns.</summary>
    void Ask()
    {
        Turn(LoginUIRoot);
        waited = 0;
        logout?.Invoke();
    }

    /// <summary>To one of the panels, or to the cover while the server thinks; there is nothing to press then.</summary>
    void Turn(Node to)
    {
        foreach (var panel in (Node[])[LogoutProtocolPanel, confirmPanel1, confirmPanel2, LogoutSuc, LogoutFail, LoginUIRoot])
            panel.Active = panel == to;
        if (to != LoginUIRoot) to.SpringIn();
    }

    void ShowTime()
    {
        var words = GameFrameLang.Get("Logout.uninstall");
        LogoutTimerText.Text = remaining > 0 ? $"{words}({(int)remaining})" : words;
    }

    /// <summary>The button comes once there was time to read, and only to those who agree.</summary>
    void ShowWayOn()
    {
        var isFree = remaining <= 0 && ToggleChoise.IsOn;
        BtnLogout.Node.Active = isFree;
        LogoutTimer.Active = !isFree;
    }
}
