namespace GameFrame;

/// <summary>The object on which everything that talks to the platform sits.</summary>
public sealed partial class KVNSDKManager : Component
{
    const string adsObjName = "KVNSDKManager";

    static ref KVNSDKManager? m_Instance => ref RunningGame.Slot<KVNSDKManager>();

    /// <summary>What the platform has answered so far.</summary>
    internal readonly Dictionary<SDKOpenFunction, bool> dicFunctionState = [];

    public static KVNSDKManager Instance => Persistent.Need(ref m_Instance, adsObjName);

    /// <summary>The platform's components are there.</summary>
    public bool IsInstance { get; private set; }

    public static void InitSDK()
    {
        Log.Info("初始化SDK");
        CloseAdsTips = false;
        VideoBtnManager.MarkNeedReload();
        if (Instance.IsInstance) return;
        Instance.InitKVNSDK();
        Instance.IsInstance = true;
    }

    public void InitKVNSDK()
    {
        AddSdkComponent<AdsManager>();
        AddSdkComponent<AppInfoManager>();
        AddSdkComponent<AppUserManager>();
        AddSdkComponent<SDKToolManager>();
    }

    public void AddSdkComponent<T>() where T : Component, new() => Node.Need<T>();

    /// <summary>Asked of the platform once, and again on a refresh.</summary>
    public bool GetSDKOpenFunctionState(SDKOpenFunction sDKOpenFunction, bool IsRefresh)
    {
        if (IsRefresh || !dicFunctionState.ContainsKey(sDKOpenFunction))
            dicFunctionState[sDKOpenFunction] = GetState(sDKOpenFunction);
        return dicFunctionState[sDKOpenFunction];
    }

    static bool GetState(SDKOpenFunction function) => function switch
    {
        SDKOpenFunction.AdsVideo => AdsManager.Instance.IsCanShowVideo(),
        SDKOpenFunction.VideoIsReady => AdsManager.Instance.isVideoReady(),
        SDKOpenFunction.DesignMode => AppInfoManager.Instance.GetDesignModeStatic() == 0,
        _ => false,
    };
}
