namespace GameFrame;

/// <summary>The way to a messenger that the game runs in. Elsewhere there is no handler, and nothing of it does anything.</summary>
public sealed class WXSdkManager
{
    WXSdkHandler? adsHandler;

    public void Init(WXSdkHandler handler) => adsHandler = handler;

    public void Update() => adsHandler?.Update();
    public void CreateBanner(params WXCreateBannerAdParam[] AdParam) => adsHandler?.CreateBanner(AdParam);
    public void CreateInterstitial(params WXCreateInterstitialAdParam[] AdParam) => adsHandler?.CreateInterstitial(AdParam);
    public void CreateVideo(params WXCreateRewardedVideoAdParam[] AdParam) => adsHandler?.CreateVideo(AdParam);
    public void ShowBanner() => adsHandler?.ShowBanner();
    public void HideBanner() => adsHandler?.HideBanner();
    public void ShowInterstitial() => adsHandler?.ShowInterstitial();
    public void ShowVideo(Action<string, bool> CallBack) => adsHandler?.ShowVideo(CallBack);
    public void ReportEventNow(string eventStr, string labelStr) => adsHandler?.ReportEventNow(eventStr, labelStr);
    public void ReportEventCount(string eventStr, string labelStr, int type) => adsHandler?.ReportEventCount(eventStr, labelStr, type);
    public void OnNewEvent(string eventId, string jsonProperties) => adsHandler?.OnNewEvent(eventId, jsonProperties);
    public void ShareAppMessage(string title, string imgURL) => adsHandler?.ShareAppMessage(title, imgURL);
    public string? GetOnlineConfigParams(string paramKey) => adsHandler?.GetOnlineConfigParams(paramKey);
    public void ShowToast(string msg) => adsHandler?.ShowToast(msg);
    public WXAccountInfo? GetAccountInfoSync() => adsHandler?.GetAccountInfoSync();
    public void Login(int inOrOut, Action<int, string> LoginCallBack) => adsHandler?.Login(inOrOut, LoginCallBack);

    public bool AdsIsReady()
    {
        if (adsHandler == null) Log.Warning("微信广告实例未初始化");
        return adsHandler?.AdsIsReady() == true;
    }

    /// <summary>Sent once on this device, also over later runs.</summary>
    public void OnNewEventOnlyOnce(string eventId, string jsonProperties)
    {
        var sent = CashDataUtility.SDKCashData.OnceReportKeys;
        if (sent.Contains(eventId))
        {
            CLog.SdkLog($"WX：单次上报事件[{eventId}]已经上报过");
            return;
        }
        OnNewEvent(eventId, jsonProperties);
        sent.Add(eventId);
        CashDataUtility.SaveCashData();
    }
}
