namespace GameFrame;

// How long the game is played, as a whole and in each kind of play.
public sealed partial class ReportManager
{
    PlayTimer gameTimer = null!, modeTimer = null!;

    protected override void OnCreated()
    {
        (gameTimer, modeTimer) = (new PlayTimer(NewReportGamePlayTime), new PlayTimer(NewReportGameModelPlayTime));
        m_levelReport = new LevelReport(this);
        InitReportManager();
    }

    /// <summary>Also after a game of a collection has ended, which ends all listeners.</summary>
    public void InitReportManager()
    {
        StopListening();
        MsgDispatcher.AddEventListener(GlobalEventType.VireRaziExitLogic, VireRaziExitLogic);
        MsgDispatcher.AddEventListener(GlobalEventType.GameFocus, GameFocus);
        MsgDispatcher.AddEventListener(GlobalEventType.NewGamePause, GamePause);
    }

    protected override void OnDestroyed() => StopListening();

    void StopListening()
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.VireRaziExitLogic, VireRaziExitLogic);
        MsgDispatcher.RemoveEventListener(GlobalEventType.GameFocus, GameFocus);
        MsgDispatcher.RemoveEventListener(GlobalEventType.NewGamePause, GamePause);
    }

    public void EachFrame()
    {
        var delta = Engine.Clock.UnscaledDelta;
        gameTimer.Update(delta);
        modeTimer.Update(delta);
        m_levelReport.Update(delta);
    }

    // ---- seconds of a step, and all so far

    public void NewReportGamePlayTime(int times, int TotleTimes)
    {
        ReportGameTimes(ReportDefine.playtime, times * 1000, Game);
        NewReportGamePlayTime(times);
    }

    public void NewReportGamePlayTime(int times) => OnNewEvent(new gaming { _duration = times });

    public void NewReportGameModelPlayTime(int times, int TotleTimes)
    {
        OnNewEvent(new mode_gaming { _duration = times });
        ReportGameTimes(ReportDefine.playtimeGameModel + Game, times * 1000, Mode);
    }

    public void ReportGameModelPlayTime(int times) => NewReportGameModelPlayTime(times, times);

    // ---- the game and its kinds of play

    /// <summary>The game was started.</summary>
    public void StartVireRazi()
    {
        CashDataUtility.ReadCashData();
        OnEvenToOnlyOnce(ReportDefine.playpeople, Game);
        if (isUseNewReport) CountGame();
        gameTimer.Start();
    }

    void CountGame()
    {
        var known = CashDataUtility.SDKGlobalCashData;
        var before = known.lastGameName;
        known.lastGameName = Game;
        if (!known.GameIsplayed.Contains(Game)) known.GameIsplayed.Add(Game);
        OnNewEventOnlyOnce(new start_first { game_total = known.GameIsplayed.Count });
        OnNewEvent(new start { game_name_last = before });
        CashDataUtility.SaveGlobalCashData();
    }

    public void StartGameModel(VireRaziModel model) => StartGameModel(model.ToString());

    /// <summary>Another kind of play; "None" for none.</summary>
    public void StartGameModel(string name)
    {
        if (string.IsNullOrEmpty(name))
        {
            CLog.Error("切换模式失败，模式名称为空字符串");
            return;
        }
        if (Mode != "None")
        {
            CLog.ReportLog($"离开模式[{Mode}]");
            modeTimer.Stop();
        }
        var isUsual = Enum.TryParse<VireRaziModel>(name, out var model);
        if (!isUsual) CLog.ReportLog($"不属于正常模式：[{name}]");
        AppSetting.vireRaziModel = isUsual ? model : VireRaziModel.Customize;
        AppSetting.vireRaziModelName = name;
        OnEvenToOnlyOnce(ReportDefine.playpeopleGameModel + Game, name);
        NewStartGameModel(name);
        AdsManager.Instance.GameName = $"{Game},{name}";
        CLog.ReportLog($"开始模式[{name}]");
        if (name != "None") modeTimer.Start();
    }

    public void NewStartGameModel(string name) => OnNewEvent(new mode_start { mode_name = name });

    void GamePause(object[]? arguments)
    {
        var isPaused = arguments is [true, ..];
        foreach (var timer in new[] { gameTimer, modeTimer })
            if (isPaused) timer.Pause();
            else timer.Continue();
        if (m_levelReport.isGamePaused) CLog.ReportLog("游戏主动暂停了关卡，暂时屏蔽通用暂停功能");
        else m_levelReport.GamePause(isPaused);
    }

    void GameFocus(object[]? arguments) => m_levelReport.GameFocus(arguments is [true, ..]);

    void VireRaziExitLogic(object[]? arguments)
    {
        gameTimer.Stop();
        modeTimer.Stop();
        m_levelReport.Stop();
        RemoveModeTimers();
    }
}
