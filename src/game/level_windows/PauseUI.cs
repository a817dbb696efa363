namespace Varnlake.UI.MainMenu;

/// <summary>
/// What the settings of the menu and the pause of a level have in common: switches, pages of the platform, and the ways out of a
/// level.
/// </summary>
public abstract class PauseUI : PopupUI
{
    /// <summary>The argument with which menus open it; any other, or none, is a level.</summary>
    public const int FromMenu = 0;

    [Part] Button BtnClose, BtnContinue, BtnRestart, BtnHome;
    [Part] Button BtnVoice, BtnShake, BtnMusic;
    [Part] Slider Volume, MusicVolume;
    [Part] BarFill VolumeFill, MusicVolumeFill;
    [Part] Node VoiceOn, VoiceOff, ShakeOn, ShakeOff, MusicOn, MusicOff;
    [Part] Button BtnPrivacy, BtnAggrement, BtnGDPR, BtnFeedBack;

    bool wasPaused, hasTurned;

    protected override void OnCreate()
    {
        wasPaused = !IsInLevel && Game.GameState == GameState.Pause;
        Game.OnGamePause();
        ShowWaysOut();
        ShowSwitches();
        SetUp(Volume, VolumeFill, GlobalData.Volume, volume =>
        {
            GlobalData.Volume = volume;
            if (!Player.Voice) Player.Voice = true;
        });
        SetUp(MusicVolume, MusicVolumeFill, GlobalData.MusicVolume, volume =>
        {
            GlobalData.MusicVolume = volume;
            if (Player.Music) return;
            Player.Music = true;
            Game.SetBgm(true);
        });
        // The switches are kept at once.
        AtEnd(() =>
        {
            if (hasTurned) UserDataPrefs.OnSave();
        });
        // The whole row.
        BtnShake.Node.Parent!.Active = DeviceFacts.SupportsVibration;
        OnClick(BtnVoice, () => { Player.Voice = !Player.Voice; ShowSwitches(); });
        OnClick(BtnShake, () => { Player.Vibrates = !Player.Vibrates; ShowSwitches(); });
        OnClick(BtnMusic, () => { Player.Music = !Player.Music; ShowSwitches(); Game.SetBgm(true); });
        SDKOpenFunction.ShowPolicy.BindFunctionBtn(BtnPrivacy);
        SDKOpenFunction.ShowUserProtocol.BindFunctionBtn(BtnAggrement);
        SDKOpenFunction.GDPRUser.BindFunctionBtn(BtnGDPR);
        SDKOpenFunction.ShowFeedback.BindFunctionBtn(BtnFeedBack);

        OnClick(BtnClose, Close);
        OnClick(BtnContinue, Continue);
        OnClick(BtnRestart, Restart);
        OnClick(BtnHome, GoHome);
        Listen(GameEvent.OnGameSuccess, Close);
    }

    /// <summary>Whoever pulls at a slider wants to hear something: its switch goes on.</summary>
    void SetUp(Slider slider, BarFill fill, float volume, Action<float> change)
    {
        slider.Value = fill.Fill = volume;
        slider.AddChange(volume =>
        {
            (fill.Fill, hasTurned) = (volume, true);
            change(volume);
            ShowSwitches();
        });
    }

    private protected bool IsInLevel => GetArg<int?>(0) != FromMenu;

    void ShowWaysOut()
    {
        BtnContinue.Node.Active = IsInLevel;
        // The menu would only send him back into the first level.
        BtnHome.Node.Active = IsInLevel && Player.Level > 1;
        BtnRestart.Node.Active = IsInLevel && !Player.IsChampion;
    }

    void ShowSwitches()
    {
        Show(VoiceOn, VoiceOff, Player.Voice);
        Show(ShakeOn, ShakeOff, Player.Vibrates);
        Show(MusicOn, MusicOff, Player.Music);
        Light(Volume.Node.Parent!, Player.Voice);
        Light(MusicVolume.Node.Parent!, Player.Music);
        // Without sound there is no music either.
        Light(BtnMusic.Node.Parent!, Player.Voice);
        Game.FollowSwitches();
        GlobalData.Vibration = Player.Vibrates ? 1 : 0;
    }

    static void Light(Node part, bool isOn) => part.Need<CanvasGroup>().Alpha = isOn ? 1 : .45f;

    private protected static void Show(Node on, Node off, bool isOn)
    {
        on.SetVisible(isOn);
        off.SetVisible(!isOn);
    }

    // ---- ways out

    protected override void Close() => Leave(NOTFICTION.Level_Pause_Close, Resume);
    protected void Continue() => Leave(NOTFICTION.Level_Pause_Continue, Resume);

    /// <summary>Some windows ask first.</summary>
    protected virtual void Restart() => Leave(NOTFICTION.Level_Pause_Restart, BeginAnew);
    protected virtual void GoHome() => Leave(NOTFICTION.Level_Pause_Home, LeaveLevel);

    /// <summary>
    /// Whatever comes first decides, also what happens by itself. The window goes at once, what follows it when an advert has had its
    /// chance.
    /// </summary>
    protected void Leave(NOTFICTION way, Action then) => Decide(() =>
    {
        InsertManager.Instance.CallEvent(way);
        GamControl.AfterAdvert(then, Vanish);
    });

    void Resume()
    {
        GoOnPlaying();
        CloseSettings();
    }

    /// <summary>A level may stand for another window, from whose shop the settings were opened.</summary>
    protected void GoOnPlaying()
    {
        if (!wasPaused) Game.OnGameResume();
    }

    protected void CloseSettings()
    {
        base.Close();
        MyReportManage.Instance.CloseSetting();
    }

    void BeginAnew()
    {
        Game.LeaveLevel();
        Game.OnGameResume();
        Game.TryAgain(RestartType.False);
        if (OffersBoosters) Game.ShowAheadUI();
        else Game.EnterGame();
        base.Close();
        MyReportManage.Instance.SettingRestart();
    }

    /// <summary>Before the next attempt.</summary>
    protected virtual bool OffersBoosters => Player.IsPreviousOpen;

    /// <summary>Home costs nothing: the level waits.</summary>
    protected virtual bool KeepsLevel => !Player.IsChampion && !Player.IsFirstLevel;

    void LeaveLevel()
    {
        base.Close();
        if (!KeepsLevel || !Game.PutAside()) Game.LeaveLevel();
        if (Player.IsChampion)
        {
            Player.IsBattleLost |= !Game.isUntouched;
            Player.OnSave();
            Module.Close<TurnamentAddUI>();
            Module.Show<TurnamentUI>();
            Game.GoBackHome();
        }
        else Game.BreakOff();
        MyReportManage.Instance.SettingHome();
    }
}
