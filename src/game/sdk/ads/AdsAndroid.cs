using static GameFrame.AndroidClass;

namespace GameFrame;

/// <summary>What the platform offers in adverts, method by method. Its answers come later, to <see cref="AdsManager"/>.</summary>
public abstract class AdsAndroid : Component
{
    public void ShowBannerStatic(int pos) => AdsManagerTemplate.Tell([pos]);
    public void ShowBannerStatic(int pos, bool filterHighMemorySDK) => AdsManagerTemplate.Tell([pos, filterHighMemorySDK]);
    public void HideBannerStatic() => AdsManagerTemplate.Tell();

    /// <summary>How large the banner is there, so that windows can leave room for it.</summary>
    public float GetBannerSizeScale(int pos) => AdsManagerTemplate.Ask<float>([pos]);

    public void ShowInterstitialStatic(string? game) => AdsManagerTemplate.Tell([game]);

    /// <param name="game">The name under which it is counted.</param>
    /// <param name="interName">The occasion.</param>
    /// <param name="mtype">"0", or "1" for those that come after a time.</param>
    public bool ShowInterstitialResult(string? game, string interName, string mtype) =>
        AndroidClass.AdsManager.Ask<bool>([game, interName, mtype]);
    public bool IsInterstitialReadyStatic(string? game, string mtype) => AndroidClass.AdsManager.Ask<bool>([game, mtype]);

    public bool IsShowVideoStatic() => AdsManagerTemplate.Ask<bool>();
    public bool IsVideoReadyStatic() => AdsManagerTemplate.Ask<bool>();
    public void ShowVideoStatic(int flag) => AdsManagerTemplate.Tell([flag]);
    public int GetVideoStatus() => AdsManagerTemplate.Ask<int>();

    public int GetDrawVideoButtonStatusStatic() => AndroidClass.AdsManager.Ask<int>();
    public void ShowDrawVideoStatic() => AndroidClass.AdsManager.Tell();

    // ---- adverts that the platform draws into a window

    public int GetAdsStatusStatic(int scene, int id) => Engine2dAdsViewHelper.Ask<int>([scene, id]);
    public int ShowAdsStatic(
        int scene, int id, int[] rootRect, int[] pictureRect, int[] footerRect,
        int[] titleColor, int[] actionBackgroundColor, int[] actionColor) => Engine2dAdsViewHelper.Ask<int>(
            [scene, id, rootRect, pictureRect, footerRect, titleColor, actionBackgroundColor, actionColor]);
    public void RemoveAdsWidgetStatic(int index) => Engine2dAdsViewHelper.Tell([index]);
    public void SetAdsVisibleStatic(int index, bool visible) => Engine2dAdsViewHelper.Tell([index, visible]);
    public bool DelayShowBigAdsStatic() => GameActHelper.Ask<bool>();
    public void RequestGameOverBigAdsStatic() => FeedAdsGameHelper.Tell();
}
