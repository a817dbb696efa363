namespace GameFrame;

/// <summary>
/// Stands between the games of a collection: ends the framework, then starts the chosen game or goes back to where games are
/// chosen. A game that is alone never comes here.
/// </summary>
public sealed class GameFrameLoad : Component, IEachFrame
{
    sealed class Visits
    {
        public int Count;
    }

    Queue<GameFrameModule>? modules;
    bool isReady;

    protected override void OnCreated() => GameFrameEntry.HaveModule<UIModule>()?.CloseAllNow();

    protected override void OnStarted()
    {
        KVNSDKManager.Instance.AdddStartGameAction(StartGame);
        Log.Info("进入到GameFrameLoad场景");
        GameFrameEntry.Shutdown();
        var (isChosen, menu) = (GlobalData.MineAppName != GlobalData.NoApp, GameFrameEntry.GameMenuSceneName);
        if (GameFrameEntry.IsGoGameMenu)
        {
            if (!isChosen) SDKToolManager.Instance.GoUnionGameHomeStatic();
            else if (menu != "") Engine.Scenes.Replace(menu);
            else Log.Error("游戏菜单场景是空的");
        }
        else if (isChosen) StartGame(GlobalData.MineAppName);
        // The first time the collection itself has just opened.
        else if (RunningGame.Get<Visits>().Count++ > 0)
            SDKToolManager.Instance.ShowUnionGameStatic(GlobalData.EngineType, GlobalData.GameName ?? "");
    }

    void StartGame(string name)
    {
        GlobalData.MineAppName = AppSetting.VireRaziName = name;
        GameFrameEntry.GetModule<VersionMondule>();
        GameFrameEntry.GetModule<AssetbundleModule>();
        GameFrameEntry.GetModule<ResourcesModule>();
        modules = GameFrameEntry.GetAllModule();
        isReady = true;
    }

    /// <summary>One module after the other, each when the one before is ready.</summary>
    public void EachFrame()
    {
        if (modules == null || !isReady) return;
        isReady = false;
        if (modules.TryDequeue(out var next))
        {
            GameFrameEntry.Initialize(next, () => isReady = true);
            return;
        }
        modules = null;
        Log.Info("模块Initialize完成");
        GameFrameEntry.Start();
        GameFrameEntry.GetModule<ResourcesModule>().LoadScene(GameConst.VireRaziMainScene, null);
        GameFrameEntry.ResourcesModuleUpdate(Engine.Clock.Delta, Engine.Clock.UnscaledDelta);
    }
}
