using KVNSDK.Permission;

namespace GameFrame;

// The home screen, and the other games of a collection.
public static partial class GameFrameEntry
{
    const string LoaderScene = "GameFrameLoad";
    const int Absent = 0, Present = 1, Downloading = 2;

    sealed class Collection
    {
        public readonly HashSet<string> Downloads = [];
        public int homeEntries;
        public string GameMenuSceneName = "";
        public bool IsGoGameMenu;
    }

    static Collection Games => RunningGame.Get<Collection>();

    /// <summary>Read by the loader scene: where to go when this game has gone.</summary>
    public static ref string GameMenuSceneName => ref Games.GameMenuSceneName;
    public static ref bool IsGoGameMenu => ref Games.IsGoGameMenu;

    /// <summary>To be called each time the home screen opens.</summary>
    public static void EnterHomeUI()
    {
        Games.homeEntries++;
        PermissionMgr.TryRequestDefined(Games.homeEntries, (float)Engine.Current.Clock.Time);
        AppUserManager.Instance.ShowUpdateDalogStatic();
    }

    // ---- asset packs

    /// <returns>0 absent, 1 there or not needed, 2 on its way.</returns>
    public static int GetGameAssetState(string name)
    {
        if (My.gameInfos == null)
        {
            CLog.Warning("GameInfo集合未null");
            return Absent;
        }
        if (GetAssetPackType(name) == 0)
        {
            CLog.DefaultLog("[" + name + "]不进行资源分包");
            return Present;
        }
        if (!HasAssetPack(name)) return Games.Downloads.Contains(name) ? Downloading : Absent;
        Games.Downloads.Remove(name);
        return Present;
    }

    public static void DownGameAsset(string name)
    {
        if (GetAssetPackType(name) == 0)
        {
            CLog.DefaultLog("[" + name + "]不进行资源分包,不触发下载");
            return;
        }
        if (HasAssetPack(name))
        {
            CLog.DefaultLog("本地拥有[" + name + "]资源包,不进行重复下载");
            return;
        }
        CLog.DefaultLog("本地未拥有[" + name + "]资源包");
        CLog.DefaultLog(Games.Downloads.Add(name) ? "开始下载[" + name + "]资源" : "[" + name + "] 重新下载");
        SDKToolManager.Instance.DownloadGoogleAsset(name);
    }

    static bool HasAssetPack(string name) => !string.IsNullOrEmpty(SDKToolManager.Instance.GetGoogleAssetPath(name));

    // ---- leaving for another game

    public static void StartGame(string appName, string gameMenuScene) => TransitionAnima.I.Hide(() =>
    {
        if (gameMenuScene != "") GameMenuSceneName = gameMenuScene;
        MsgDispatcher.SendMessage(GlobalEventType.ReadyExitGame);
        AdsManager.Instance?.HideBanner();
        Leave(toMenu: false, appName);
    });

    public static void BackToGameGameMenu() => TransitionAnima.I.Hide(() =>
    {
        AdsManager.Instance?.HideBanner();
        MsgDispatcher.SendMessage(GlobalEventType.ReadyExitGame);
        Leave(toMenu: true, SDKToolManager.Instance.IsGameHomeEngineEngine ? "0" : GlobalData.NoApp);
    });

    /// <param name="engineType">1 is our own kind, which <see cref="StartGame"/> starts.</param>
    /// <param name="gameName">The game to go to.</param>
    public static void StartOtherEngineGame(int engineType, string gameName)
    {
        if (engineType == 1)
        {
            CLog.Error("引擎类型[1]的游戏请使用StartGame启动：" + gameName);
            return;
        }
        MsgDispatcher.SendMessage(GlobalEventType.ReadyExitGame);
        (GlobalData.EngineType, GlobalData.GameName) = (engineType, gameName);
        Leave(toMenu: false, GlobalData.NoApp);
    }

    static void Leave(bool toMenu, string appName)
    {
        IsGoGameMenu = toMenu;
        GlobalData.MineAppName = appName;
        Engine.Current.Scenes.Replace(LoaderScene);
        new Node(LoaderScene).Add<GameFrameLoad>();
    }
}
