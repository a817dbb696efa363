using System.Collections;

namespace GameFrame;

// What the makers are told of it: that it was there, that a video was ready, and how the video ended.
public abstract partial class VideoBtn
{
    const int WasShown = 1, WasReady = 2, WasClicked = 3;

    protected string reportLable = "", videoParam1 = "", videoParam2 = "";
    protected BtnReportState btnReportState;

    /// <summary>Its window has named it; the table doesn't count any more.</summary>
    bool isSetReportData;

    static ReportManager Reports => ReportManager.Instance;

    public void SetVideoBtnData(string label, string param1, string param2)
    {
        (reportLable, videoParam1, videoParam2) = (label, param1, param2);
        isSetReportData = true;
    }

    public void VideoBtnShow(bool shown)
    {
        var isReady = AdsManager.Instance.isVideoReady();
        if (!shown) Reports.NewReportVideoUnable(reportLable);
        else if (isReady) Reports.NewReportVideoShow(reportLable, videoParam1, videoParam2);
        else Reports.NewReportVideoNoAds(reportLable);
    }

    /// <summary>A button that is gone within a second doesn't count.</summary>
    void StartReportReady()
    {
        StartCoroutine(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Seconds(1);
            ReportBtnCreate();
            if (SDKOpenFunction.VideoIsReady.IsOpen()) ReportBtnReady();
        }
    }

    /// <summary>For buttons that count a video which their row has no label for.</summary>
    protected virtual void OnNoReportLable() { }

    void ReportBtnCreate() => Track(WasShown, BtnReportState.Create);
    void ReportBtnReady() => Track(WasReady, BtnReportState.Ready);

    void Track(int step, BtnReportState state)
    {
        Reports.TrackVideo(step);
        btnReportState = state;
    }

    void ReportVideoClick()
    {
        Reports.TrackVideo(WasClicked);
        Reports.NewReportVideoClick(reportLable, videoParam1, videoParam2);
    }

    void ReportVideoSuccess()
    {
        Reports.NewReportVideoSuccess(reportLable, videoParam1, videoParam2);
        var (game, name) = (AppSetting.VireRaziName, ReportManager.VideoEvent(videoBtnData!.videFlag));
        Reports.ReportEvent(name, game, 1);
        if (videoBtnData.ReportLable == "") OnNoReportLable();
        else Reports.ReportEvent(name == "" ? "" : $"{name}_{game}", videoBtnData.ReportLable, 1);
    }
}
