namespace GameFrame;

/// <summary>Starts any game of the framework, with the help of the start component beside it.</summary>
public sealed class GameStartEntry : GameEntry
{
    /// <summary>None: the one on the same object.</summary>
    public IGameStart? gameStart;

    protected override void OnCreated()
    {
        gameStart ??= Get<IGameStart>();
        if (gameStart == null)
        {
            CLog.Error("游戏启动失败，缺少游戏启动入口脚本");
            return;
        }
        gameStart.Entry = this;
        if (AppSetting.IsGameColletion)
        {
            AppName = GlobalData.MineAppName;
            appDefaultLangType = GlobalData.appDefaultLangType;
            langLibrary = GlobalData.localELangLibrary;
        }
        Begin();
    }

    protected override void OnCoreReady() => gameStart!.InitPatchManager();
    protected override void OnConfigLoaded(ResourcesInfo resources) => gameStart!.InitConfig(resources);

    protected override void Register()
    {
        gameStart!.SetLayerCollisionMatrix();
        gameStart.MnieGameProjectSetting();
        gameStart.RegisterProcedure();
        gameStart.RegisterLogicCtr();
    }

    protected override void StartGame() => gameStart!.StartGame();

    internal void GoOnWithConfig() => LoadConfig();
    internal void GoOnWithLogic() => EnterLogic();
}

/// <summary>What a game adds to its start.</summary>
public abstract class IGameStart : Component
{
    internal GameStartEntry Entry { get; set; } = null!;

    /// <summary>The core runs. Updates itself if it has to, then calls <see cref="LoadingUIShow"/>.</summary>
    public abstract void InitPatchManager();

    /// <summary>Reads its tables, then calls <see cref="InitConfigOver"/>.</summary>
    public abstract void InitConfig(ResourcesInfo resources);
    public abstract void StartGame();

    public virtual void MnieGameProjectSetting() { }
    public virtual void RegisterProcedure() { }
    public virtual void RegisterLogicCtr() { }
    public virtual void SetLayerCollisionMatrix() { }

    public void LoadingUIShow() => Entry.GoOnWithConfig();
    public void InitConfigOver() => Entry.GoOnWithLogic();
}
