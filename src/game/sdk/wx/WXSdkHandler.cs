namespace GameFrame;

/// <summary>What a messenger offers the small games that run inside it. Whoever ships the game there brings one.</summary>
public abstract class WXSdkHandler
{
    public abstract void Update();
    public abstract void CreateBanner(WXCreateBannerAdParam[] AdParam);
    public abstract void CreateInterstitial(WXCreateInterstitialAdParam[] AdParam);
    public abstract void CreateVideo(WXCreateRewardedVideoAdParam[] AdParam);
    public abstract void ShowBanner();
    public abstract void HideBanner();
    public abstract void ShowInterstitial();
    public abstract void ShowVideo(Action<string, bool> CallBack);
    public abstract bool AdsIsReady();
    public abstract void ReportEventNow(string eventStr, string labelStr);
    public abstract void ReportEventCount(string eventStr, string labelStr, int type);
    public abstract void OnNewEvent(string eventId, string jsonProperties);
    public abstract void ShareAppMessage(string title, string imgURL);
    public abstract string? GetOnlineConfigParams(string paramKey);
    public abstract void ShowToast(string msg);
    public abstract WXAccountInfo? GetAccountInfoSync();
    public virtual void Login(int inOrOut, Action<int, string> LoginCallBack) { }
}

public sealed record WXCreateBannerAdParam(string adUnitId, int adIntervals, int FixedHeight, object? style);
public sealed record WXCreateInterstitialAdParam(string adUnitId);
public sealed record WXCreateRewardedVideoAdParam(string adUnitId, bool multiton);

public enum WXEnvVersion { develop = 0, trial = 1, release = 2 }
public sealed record MiniProgram(string appId, WXEnvVersion envVersion, string version);
public sealed record Plugin(string appId, string version);
public sealed record WXAccountInfo(MiniProgram miniProgram, Plugin plugin);
