using System.Collections;

namespace GameFrame;

/// <summary>The game's way to adverts: banners, those that come in between, and videos that are watched for a prize.</summary>
public sealed partial class AdsManager : AdsAndroid
{
    const string Normal = "0", Timed = "1";

    public static AdsManager Instance => RunningGame.Slot<AdsManager>()!;

    /// <summary>The name under which adverts are counted.</summary>
    public string? GameName { get; set; } = "SDKTest";

    /// <summary>Seconds that the program must have run before an advert comes in between.</summary>
    public float FirstInterstTimes { get; private set; }

    /// <summary>Told whether an advert has come in between, and when it is gone.</summary>
    public event Action<bool>? InterstPlayCallBack;
    public event Action? InterstCloseCallBack;

    /// <summary>For a new start of the game: a video that the last one did not live to see is nobody's any more.</summary>
    internal void Reset() => IsOpenAdsRepory = GlobalData.IsLookVideo = false;

    public void SetFirstInterstTimes(float tiems) => FirstInterstTimes = tiems;
    public void ShowBanner(int Pos, bool filterHighMemorySDK) => ShowBannerStatic(Pos, filterHighMemorySDK);
    public void HideBanner() => HideBannerStatic();

    // ---- adverts in between

    public void ShowInterst(bool IsPauseGame)
    {
        if (!CheckCanShowInterst()) return;
        ShowInterstitialStatic(GameName);
        if (IsPauseGame) StartCoroutine(HoldGame());
    }

    public void ShowInterstNew(string interName, bool IsPauseGame) => ShowInterst(interName, Normal, IsPauseGame);
    public void ShowTimerInterst(string interName, bool IsPauseGame) => ShowInterst(interName, Timed, IsPauseGame);

    public bool IsCanShowInters(string mtype = Normal) => CheckCanShowInterst() && IsInterstitialReadyStatic(GameName, mtype);
    public bool IsCanShowTimerInters() => IsCanShowInters(Timed);

    /// <summary>Says so to everybody when one may come, also when somebody only asks.</summary>
    public bool CheckCanShowInterst()
    {
        float duration = SDKToolManager.Instance.GetDurationTimeStatic();
        if (FirstInterstTimes > duration)
        {
            CLog.AdsLog($"Ads:App运行时长为[{duration}],设置的插屏第一次显示时间为[{FirstInterstTimes}] 是否显示插屏[{false}]");
            return false;
        }
        MsgDispatcher.SendMessage(GlobalEventType.ShowInterst);
        return true;
    }

    void ShowInterst(string interName, string mtype, bool isPaused)
    {
        if (!CheckCanShowInterst()) return;
        ShowInterstitialResult(GameName, interName, mtype);
        if (isPaused && IsInterstitialReadyStatic(GameName, mtype)) StartCoroutine(HoldGame());
    }

    /// <summary>Until the advert covers it, the game stands and takes no press.</summary>
    IEnumerator HoldGame()
    {
        using var input = Engine.Pointer.Lock();
        var speed = Engine.Clock.Scale;
        try
        {
            Engine.Clock.Scale = 0;
            yield return Wait.RealSeconds(.5);
        }
        finally
        {
            // What somebody else has set meanwhile holds.
            if (Engine.Clock.Scale == 0) Engine.Clock.Scale = speed;
        }
    }

    // ---- called by the platform

    internal void showInterstitialResult(string data)
    {
        CLog.AdsLog("Ads:收到插屏打开结果回调：" + data);
        InterstPlayCallBack?.Invoke(Util.TextOf(data, "result") == "1");
    }

    internal void showInterstitialClose()
    {
        CLog.AdsLog("Ads:收到插屏关闭回调");
        InterstCloseCallBack?.Invoke();
    }

    protected override void OnCreated() => RunningGame.Slot<AdsManager>() = this;
}
