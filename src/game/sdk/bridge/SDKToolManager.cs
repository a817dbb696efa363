namespace GameFrame;

/// <summary>Small services of the platform, and what is made of them.</summary>
public sealed partial class SDKToolManager : SDKToolAndroid
{
    /// <summary>Hears the next answer. Whoever asks later takes the place of who asked before.</summary>
    Action<string>? QRcodeCallback, CheckSensitiveWordCallBack;
    Action<int, int>? ShowPhotoCameraAuthorizationCallback;

    public static SDKToolManager Instance => RunningGame.Slot<SDKToolManager>()!;

    /// <summary>A package for testing.</summary>
    public bool IsDebugVer { get; internal set; }

    /// <summary>The home page of the collection is a game of our own kind.</summary>
    public bool IsGameHomeEngineEngine => GetGameHomePageEngineStatic() == 1;

    internal bool HasInfoPage => GetAppInfoPageVersion() == 2;

    /// <summary>The game has started.</summary>
    public void EngineGameStart_Override() => EngineGameStart();

    /// <summary>Only for players who like it.</summary>
    public void VibrateStatic_Override(long milliseconds, int shakeLevel)
    {
        if (GlobalData.Vibration != 0) VibrateStatic(milliseconds, shakeLevel);
    }

    /// <summary>Unix milliseconds; 0 when the platform has none. It counts from eight hours earlier.</summary>
    public long GetServerTimeByServerTimeZone() =>
        GetServerTimeByServerTimeZoneStatic() is not 0 and var time ? time - 8 * 3_600_000 : 0;

    // ---- what answers in a later frame

    /// <param name="content">What is written in it.</param>
    /// <param name="widthPix">Of the picture, as is the height.</param>
    /// <param name="heightPix">See there.</param>
    /// <param name="padding">Around it.</param>
    /// <param name="callback">Gets the picture's file.</param>
    public void createQRcodeAsyncStatic_Override(string content, int widthPix, int heightPix, int padding, Action<string> callback)
    {
        QRcodeCallback = callback;
        CreateQRcodeAsyncStatic(content, widthPix, heightPix, padding);
    }

    internal void createQRcodeCallback(string path) => QRcodeCallback?.Invoke(path);

    public string? CheckSensitiveWord_M(string content) => CheckSensitiveWord(content);

    /// <summary>Looks for words that others should not have to read.</summary>
    /// <param name="content">A name, for example.</param>
    /// <param name="callBack">Gets those found, with commas between them.</param>
    public void CheckSensitiveWordByUrlStatic_M(string content, Action<string> callBack)
    {
        CheckSensitiveWordCallBack = callBack;
        CheckSensitiveWordByUrlStatic(content);
    }

    internal void checkSensitiveWordCallback(string data)
    {
        CLog.SdkLog("敏感词：" + data);
        CheckSensitiveWordCallBack?.Invoke(Util.TextOf(data, "word"));
    }

    /// <param name="type">Camera or pictures, as the platform numbers them.</param>
    /// <param name="Result">Gets the type and what the player has decided.</param>
    public void ShowPhotoCameraAuthorizationStatic_Override(int type, Action<int, int> Result)
    {
        ShowPhotoCameraAuthorizationCallback = Result;
        ShowPhotoCameraAuthorizationStatic(type);
    }

    internal void showPhotoCameraAuthorizationCallback(string data)
    {
        var (type, result) = (Util.NumberOf(data, "type"), Util.NumberOf(data, "result"));
        Log.Info($"解析相机/相册权限申请回调：videoFlag[{type}] result[{result}] ");
        ShowPhotoCameraAuthorizationCallback?.Invoke(type, result);
    }

    protected override void OnCreated()
    {
        RunningGame.Slot<SDKToolManager>() = this;
        IsDebugVer = AppSetting.IsIgnoreSDK || IsDebugVersion();
    }

    protected override void OnStarted()
    {
        if (IsDebugVer && !AppSetting.IsVersionPackage) ShowToast("请注意，这个包是测试包！！！！");
        InitConfig();
    }
}
