namespace Varnlake.Desktop;

// There are no adverts. Where a phone plays a video, the market's theater gives a little show.
public sealed partial class DesktopPlatform
{
    const int Ready = 2;

    void AddAdverts()
    {
        Add(true, "isShowVideoStatic");
        // Only a button for one asks that.
        methods.Add("isVideoReadyStatic", _ =>
        {
            LittleShow.Prepare();
            return true;
        });
        Add(Ready, "getVideoStatus");
        Do("showVideoStatic", a => Play((int)a[0]!));
        Add(false, "showInterstitialResult", "isInterstitialReadyStatic", "delayShowBigAdsStatic");
        Add(0, "getAdsStatusStatic", "getDrawVideoButtonStatusStatic");
        Add(0f, "getBannerSizeScale");
        Add(-1, "showAdsStatic");
        Add(null, "showBannerStatic", "hideBannerStatic", "showInterstitialStatic", "showDrawVideoStatic", "removeAdsWidgetStatic",
            "setAdsVisibleStatic", "requestGameOverBigAdsStatic", "trackVideoStatic");
    }

    void Play(int flag) => LittleShow.Play(isWatched =>
        Reply("afterVideo", new { videoFlag = $"{flag}", result = isWatched ? "0" : "1" }));
}
