namespace Varnlake.UI.MainMenu;

/// <summary>
/// Settings: sound, vibration, music and the player's name. In a level it is the pause, too, with the ways out of that.
/// </summary>
public sealed class SetUI : PopupUI
{
    /// <summary>The argument with which menus open it; any other, or none, is a level.</summary>
    public const int FromMenu = 0;

    [Part] Button BtnClose, BtnContinue, BtnRestart, BtnHome, BtnName;
    [Part] Button BtnVoice, BtnShake, BtnMusic;
    [Part] Node VoiceOn, VoiceOff, ShakeOn, ShakeOff, MusicOn, MusicOff;
    [Part] Button BtnPrivacy, BtnAggrement, BtnGDPR, BtnFeedBack;
    [Part] Button BtnSave, BtnFacebook, BtnGoogle;
    [Part] Node Accounts;
    [Part] Label NameTxt;
    [Part] Image NameIcon;
    [Part] Node NameRed;

    bool isLeaving;

    static GamControl Game => GamControl.I;
    static GameMode Player => Game.gameModel;

    protected override void OnCreate()
    {
        Game.OnGamePause();
        ShowWaysOut();
        ShowSwitches();
        ShowName();
        Accounts.Active = Player.LoginOpen;

        OnClick(BtnVoice, () => { Player.Voice = !Player.Voice; ShowSwitches(); });
        OnClick(BtnShake, () => { Player.Vibrates = !Player.Vibrates; ShowSwitches(); });
        OnClick(BtnMusic, () => { Player.Music = !Player.Music; ShowSwitches(); Game.SetBgm(true); });
        OnClick(BtnName, ChangeName);
        SDKOpenFunction.ShowPolicy.BindFunctionBtn(BtnPrivacy);
        SDKOpenFunction.ShowUserProtocol.BindFunctionBtn(BtnAggrement);
        SDKOpenFunction.GDPRUser.BindFunctionBtn(BtnGDPR);
        SDKOpenFunction.ShowFeedback.BindFunctionBtn(BtnFeedBack);
        foreach (var account in (Button[])[BtnSave, BtnFacebook, BtnGoogle]) OnClick(account, LogIn);

        OnClick(BtnClose, Close);
        OnClick(BtnContinue, () => Leave(NOTFICTION.Level_Pause_Continue, Continue));
        OnClick(BtnRestart, () => Leave(NOTFICTION.Level_Pause_Restart, Restart));
        OnClick(BtnHome, () => Leave(NOTFICTION.Level_Pause_Home, GoHome));
        Listen(GameEvent.OnGameSuccess, Close);
    }

    // ---- what it shows

    void ShowWaysOut()
    {
        var isInLevel = GetArg<int?>(0) != FromMenu;
        BtnContinue.Node.Active = BtnHome.Node.Active = isInLevel;
        BtnRestart.Node.Active = isInLevel && !Player.IsChampion;
    }

    void ShowSwitches()
    {
        Show(VoiceOn, VoiceOff, Player.Voice);
        Show(ShakeOn, ShakeOff, Player.Vibrates);
        Show(MusicOn, MusicOff, Player.Music);
        Game.FollowSwitches();
        GlobalData.Vibration = Player.Vibrates ? 1 : 0;
    }

    static void Show(Node on, Node off, bool isOn)
    {
        on.SetVisible(isOn);
        off.SetVisible(!isOn);
    }

    void ShowName()
    {
        NameTxt.Text = Game.sortModel.LocalPerson.name;
        NameIcon.SetSprite("land_" + Game.sortModel.LocalPerson.area, "success");
        NameRed.SetVisible(!Game.sortModel.HasChangeName);
    }

    // ---- what it does

    protected override void Close() => Leave(NOTFICTION.Level_Pause_Close, Continue);

    void ChangeName()
    {
        Close();
        Module.Show<ChangeNameUI>();
    }

    static void Open(string window) => Module.Open(typeof(SetUI).Namespace!, window);

    /// <summary>Whoever has an account already may choose another.</summary>
    static void LogIn()
    {
        var isKnown = Util.ReadLoginUserInfo() != null;
        if (!LoginCtr.Instance.CheckServerConnection()) ToastManager.Instance.Show("Varnlake.Login.ConnectFail");
        if (isKnown) LoginCtr.Instance.ChooseChangeUser();
    }

    /// <summary>
    /// Whatever comes first decides; what is pressed or happens after it comes too late. The window goes at once, what follows
    /// it when an advert has had its chance.
    /// </summary>
    void Leave(NOTFICTION way, Action then)
    {
        if (isLeaving) return;
        isLeaving = true;
        Vanish();
        InsertManager.Instance.CallEvent(way);
        TimeData.InAction(then);
    }

    void Continue()
    {
        Game.OnGameResume();
        Module.Close<SetUI>();
        MyReportManage.Instance.CloseSetting();
    }

    void Restart()
    {
        Game.OnGameFail();
        Game.OnGameResume();
        Game.ReportGameRestart(RestartType.False);
        Game.OnGameRestart();
        if (Player.IsPreviousOpen) Game.ShowAheadUI();
        else Game.EnterGame();
        Module.Close<SetUI>();
        MyReportManage.Instance.SettingRestart();
    }

    void GoHome()
    {
        Module.Close<SetUI>();
        if (Player.IsChampion)
        {
            Module.CloseForName("TurnamentAddUI");
            Open("TurnamentUI");
        }
        else
        {
            if (Player.IsLevelStep) Module.CloseForName("StepAddUI");
            Game.ClearUILimit();
        }
        Game.GoBackHome();
        MyReportManage.Instance.SettingHome();
    }
}
