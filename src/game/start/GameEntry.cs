using System.Collections;

namespace GameFrame;

/// <summary>
/// The way from the first scene to the running game, and to its end. Each step begins when the one before reports ready; what
/// a step does for its game is up to the class derived from this one. Afterwards it drives the modules, frame by frame.
/// </summary>
public abstract partial class GameEntry : Component, IEachFrame, IAppEvents
{
    enum Driven { Nothing, Resources, Everything }

    public bool isShowInitGameLog = true;
    public string AppName = "";
    public int gameId;

    /// <summary>The languages that the game brings, and the one for players who speak none of them.</summary>
    public LocalELangLibrary langLibrary = LocalELangLibrary.ZH_CN;
    public ELangType appDefaultLangType = ELangType.ZH_CN;

    Driven driven;
    Queue<Action>? steps;
    ResourcesInfo? config;

    // ---- what differs from game to game

    /// <summary>The modules run. What has to come before the configuration ends with <see cref="LoadConfig"/>.</summary>
    protected abstract void OnCoreReady();

    /// <summary>Reads the tables, then calls <see cref="EnterLogic"/>.</summary>
    protected abstract void OnConfigLoaded(ResourcesInfo resources);

    /// <summary>Registers procedures and logic controllers.</summary>
    protected abstract void Register();

    /// <summary>Enters the first procedure.</summary>
    protected abstract void StartGame();

    /// <summary>Before everything is saved for the last time.</summary>
    protected virtual void OnEnding() { }

    // ---- the steps

    protected void Begin()
    {
        AppSetting.VireRaziName = AppName;
        Engine.Scenes.Keep(Node);
        UserDataPrefs.OnInit();
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<VersionMondule>(), OnVersionReady);
    }

    void OnVersionReady()
    {
        Say("VersionMondule初始化完成");
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<AssetbundleModule>(), OnBundlesReady);
    }

    void OnBundlesReady()
    {
        Say("资源模块初始化完成，开始初始化其他次级模块");
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<ResourcesModule>());
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<UIModule>());
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<LangModule>());
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<FsmManager>());
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<VireRaziLogicModule>());
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<TimeModule>());
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<EffectModule>());
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<ObjectPoolManager>());
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<ProcedureManager>(), OnModulesReady);
    }

    void OnModulesReady()
    {
        GameFrameEntry.Start();
        Say("核心模块初始化完成");
        GamePath.Instance.FindVireRaziPath();
        driven = Driven.Resources;
        GameFrameEntry.GetModule<LangModule>().SetLocalLangLibrary(langLibrary, appDefaultLangType);
        OnCoreReady();
    }

    protected void LoadConfig()
    {
        Say("LoadingUIOpen");
        SDKToolManager.Instance.EngineGameStart_Override();
        ReadConfig();
    }

    void ReadConfig() => ResLoadHelper.LoadAsset("data/config", resources =>
    {
        if (resources?.MyAssetBundle == null)
        {
            StartFailure.Show(ReadConfig);
            return;
        }
        Say("ConfigLoadOver");
        config = resources;
        Attempt(() => OnConfigLoaded(resources));
    });

    /// <summary>Whole files that don't fit the program, as half an update leaves them, look no different to the player.</summary>
    bool Attempt(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception error)
        {
            // Of files that don't fit, the message tells all; anything else is a fault of the program.
            if (error is ContentException) Log.Error("The game can't start: " + error.Message);
            else Log.Exception(error, "The game can't start");
            GameFrameEntry.GetModule<ResourcesModule>().Discard(config!);
            StartFailure.Show(ReadConfig);
            return false;
        }
    }

    /// <summary>
    /// As many steps a frame as it has time for, so that none is felt. After a failure it goes on with the step that has failed.
    /// </summary>
    protected void EnterLogic()
    {
        Say("开始初始化进游戏前的逻辑");
        steps ??= new Queue<Action>([
            Register, AudioManager.Instance.InitAudioManager, GameFrameEntry.GetModule<VireRaziLogicModule>().InitCtrl, Drive, StartGame,
        ]);
        StartCoroutine(TakeSteps(steps));
    }

    IEnumerator TakeSteps(Queue<Action> steps)
    {
        const double Enough = .004;
        yield return null;
        var began = Engine.Clock.RealTime;
        for (; steps.TryPeek(out var step); steps.Dequeue())
        {
            if (Engine.Clock.RealTime - began > Enough)
            {
                yield return null;
                began = Engine.Clock.RealTime;
            }
            if (!Attempt(step)) yield break;
        }
    }

    void Drive()
    {
        driven = Driven.Everything;
        Say("开始游戏");
        AppInfoManager.Instance.SetGameId(gameId);
        GameFrameEntry.CommonSettings();
        ReportManager.Instance.StartVireRazi();
        MsgDispatcher.AddEventListener(GlobalEventType.ExitGame, OnExitGame);
    }

    // ---- while it runs

    public void EachFrame()
    {
        var clock = Engine.Clock;
        if (driven == Driven.Resources) GameFrameEntry.ResourcesModuleUpdate(clock.Delta, clock.UnscaledDelta);
        if (driven == Driven.Everything) GameFrameEntry.Update(clock.Delta, clock.UnscaledDelta);
    }

    public void OnFocus(bool focused)
    {
        Say("OnApplicationFocus：" + focused);
        // Whoever has traveled meanwhile finds the local time.
        if (focused) TimeZoneInfo.ClearCachedData();
        if (!EnterGame) return;
        try
        {
            if (!GlobalData.IsLookVideo) MsgDispatcher.SendMessage(GlobalEventType.GamePause, !focused);
        }
        finally
        {
            // Even when a listener has failed: the player may never come back to this window.
            if (!focused)
            {
                Save();
                Say("数据存储完成");
            }
        }
    }

    public void OnQuit() => End();

    void OnExitGame(object[]? args)
    {
        Say("客户端逻辑退出完成，开始释放资源");
        // The last chance: a destroyed entry hears nothing of the end of the program.
        End();
        AudioManager.Instance.Destroy();
        driven = Driven.Nothing;
        Node.Destroy();
        UpdateManager.Instance.Node.Destroy();
        MsgDispatcher.ClearEvent();
        EnterGame = false;
    }

    void End()
    {
        try { OnEnding(); }
        finally { Save(); }
    }

    /// <summary>Preferences and progress; neither has to suffer when the other cannot be written.</summary>
    static void Save()
    {
        try
        {
            UserDataPrefs.OnSave();
        }
        finally
        {
            DataManagerPool.Instance.SaveData();
        }
    }

    void Say(string text)
    {
        if (isShowInitGameLog) CLog.Log(text);
    }
}
