namespace GameFrame;

/// <summary>The object on which everything that talks to the platform sits. The platform knows it by its name.</summary>
public sealed partial class KVNSDKManager : Component, IEachFrame
{
    const string adsObjName = "KVNSDKManager";

    static ref KVNSDKManager? m_Instance => ref RunningGame.Slot<KVNSDKManager>();

    readonly HiddenTaps taps = new();
    Action<string>? StartGame;

    public static KVNSDKManager Instance => Persistent.Need(ref m_Instance, adsObjName);
    public static bool IsIgnoreSDK => AppSetting.IsIgnoreSDK;

    /// <summary>The platform's components are there.</summary>
    public bool IsInstance { get; private set; }

    /// <summary>Set by whoever ships the game for another kind of platform.</summary>
    public WXSdkManager? wxSdkManager { get; set; }
    public ISDK? OtherPlatformSdk { get; set; }

    /// <summary>The platform's own answer to the back key, by its code.</summary>
    public event Action<string>? BackPressed;

    public static void InitSDK()
    {
        Log.Info("初始化SDK");
        Instance.CloseAdsTips = false;
        VideoBtnManager.MarkNeedReload();
        if (Instance.IsInstance)
        {
            ReportManager.Instance.InitReportManager();
            AdsManager.Instance.Reset();
            AppUserManager.Instance.SetDriveEvaluateProcedure(null);
            return;
        }
        Instance.InitKVNSDK();
        Instance.IsInstance = true;
    }

    public void InitKVNSDK()
    {
        AddSdkComponent<AdsManager>();
        AddSdkComponent<ReportManager>();
        AddSdkComponent<AppInfoManager>();
        AddSdkComponent<AppUserManager>();
        AddSdkComponent<SDKToolManager>();
    }

    public void AddSdkComponent<T>() where T : Component, new() => Node.Need<T>();

    /// <summary>The next reader gets a new one.</summary>
    public void Shutdown()
    {
        m_Instance = null;
        Node.Destroy();
    }

    public void EachFrame()
    {
        if (IsInstance && taps.AreDone(Engine)) MsgDispatcher.SendMessage(GlobalEventType.AppChangeTestMode, 1);
    }

    /// <summary>Told which game the platform wants to start.</summary>
    public void AdddStartGameAction(Action<string> callBack) => StartGame = callBack;

    // ---- called by the platform

    internal void onBackPressedCallback(string data)
    {
        var code = Util.TextOf(data, "code");
        Log.Info("PressedCallback Code: " + code);
        if (code == "") Log.Info("callback data invalid");
        else BackPressed?.Invoke(code);
    }

    internal void onBackPressedCallbackIOS(string data) => onBackPressedCallback(data);

    internal void showEngineGame(string data)
    {
        Log.Info("收到平台层启动游戏需求:" + data);
        if (StartGame == null) Log.Info("没有启动游戏的回调");
        StartGame?.Invoke(Util.TextOf(data, "gameName"));
    }

    internal void notifyScreenSizeChanged(string data)
    {
        Log.Info("notifyScreenSizeChanged:" + data);
        AdsManager.Instance.NotifyScreenSizeChanged();
    }

    internal void applicationWillResignActive() => MsgDispatcher.SendMessage(GlobalEventType.ApplicationWillResignActive);
}
