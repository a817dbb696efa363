namespace GameFrame;

/// <summary>
/// Plays a video before its window does what it promises. What it is comes from its row of the table "VideoBtnConfig"; without
/// one, or where the platform has no videos, it hides.
/// </summary>
public abstract partial class VideoBtn : Button, IKVNVideoBtn
{
    /// <summary>Seconds in which one button, and all of its kind after a video has begun, take no further click.</summary>
    protected const float VideoClickCD = 1, VideoPlayCD = 5;

    /// <summary>Its row.</summary>
    public int videoID;

    /// <summary>Report it whenever it comes into sight.</summary>
    public bool AutoCallBtnShow = true;

    protected VideoBtnData? videoBtnData;
    protected bool isOpenVideo = true;
    double videoClickCDEndTime;
    Action<bool>? videoBtnEvent, videoPlayCallBack;

    public BtnState CurBtnState { get; private set; }

    /// <summary>What all buttons of one kind have together.</summary>
    private protected sealed class Shared<TKind>
    {
        public double playCDEndTime;
    }

    /// <summary>Until when no other of its kind plays one.</summary>
    private protected abstract ref double videoPlayCDEndTime { get; }

    double Now => Engine.Clock.UnscaledTime;
    protected bool IsOffered => isOpenVideo && videoBtnData != null;
    bool IsConditional => videoBtnData?.showType == BtnShowType.Condition;

    // ---- for its window

    /// <summary>Told how each video has ended: true when it was watched to the end.</summary>
    public void AddVideoPlayCallBack(Action<bool> listener) => videoPlayCallBack += listener;

    /// <summary>Told of each click, and whether a video follows it.</summary>
    public void AddVideoBtnEvent(Action<bool> listener) => videoBtnEvent += listener;
    public void RemoveVideoBtnListeners() => videoBtnEvent = videoPlayCallBack = null;

    /// <summary>Makes it another button.</summary>
    public void ResetVideoBtnData(int id)
    {
        if (id == videoID)
        {
            CLog.Log($"设置的ID与已有的ID是一样的=[{id}]");
            return;
        }
        videoID = id;
        RefreshVideoBtnData();
        HideUnlessOffered();
    }

    /// <summary>Shows a button that is there on a condition, if a video is ready.</summary>
    public bool CheckCanShowVideo()
    {
        RefreshVideoBtnData();
        if (!IsOffered || !IsConditional) return IsOffered;
        ReportBtnCreate();
        var isReady = SDKOpenFunction.VideoIsReady.IsOpen(refresh: true);
        Node.Active = isReady;
        CurBtnState = isReady ? BtnState.Active : BtnState.ActiveNotClick;
        if (isReady) ReportBtnReady();
        return isReady;
    }

    public virtual void SetButtonState(BtnState state)
    {
        CurBtnState = state;
        if (state == BtnState.Hide) Node.Active = false;
        else SetNotClickLook(state == BtnState.ActiveNotClick);
        if (state == BtnState.Active && btnReportState == BtnReportState.Create) ReportBtnReady();
    }

    /// <summary>For buttons that look different while there is no video.</summary>
    protected virtual void SetNotClickLook(bool isNotReady) { }

    // ---- its life

    protected override void OnCreated()
    {
        RefreshVideoBtnData();
        if (videoBtnData == null || IsConditional) Node.Active = false;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (HideUnlessOffered()) return;
        if (AutoCallBtnShow) VideoBtnShow(true);
        if (!IsConditional) StartReportReady();
    }

    protected override void OnStarted()
    {
        if (!HideUnlessOffered() && !IsConditional) AskWhetherReady();
    }

    protected override void OnDestroyed() => RemoveVideoBtnListeners();

    /// <summary>From now on it hears of the platform whether a video is ready.</summary>
    private protected abstract void AskWhetherReady();

    void RefreshVideoBtnData()
    {
        isOpenVideo = SDKOpenFunction.AdsVideo.IsOpen();
        videoBtnData = VideoBtnManager.GetVideoBtnData(videoID);
        if (videoBtnData is { } row && !isSetReportData)
            (reportLable, videoParam1, videoParam2) = (row.ReportLable, row.Video_param1, row.Video_param2);
    }

    bool HideUnlessOffered()
    {
        if (!IsOffered) Node.Active = false;
        return !IsOffered;
    }

    // ---- a click

    public override void OnClick(PointerEvent e)
    {
        if (!e.IsSwipe && !RunningGame.Get<DoubleClick>().IsSecondHalf(this)) ClickVideoBtn();
    }

    public override void OnSubmit() => ClickVideoBtn();

    /// <summary>For other controls that start its video.</summary>
    public void ClickVideoBtn()
    {
        if (!Interactable || !IsOffered) return;
        PlayClickAudio();
        if (IsWaiting(videoPlayCDEndTime, "目前正处于视频播放CD中:") || IsWaiting(videoClickCDEndTime, "目前正处于视频点击CD中")) return;
        videoClickCDEndTime = Now + VideoClickCD;
        ReportVideoClick();
        var isActive = CurBtnState == BtnState.Active;
        videoBtnEvent?.Invoke(isActive);
        Click();
        if (!isActive) return;
        videoPlayCDEndTime = Now + VideoPlayCD;
        Reports.NewReportVideoPlay(reportLable, videoParam1, videoParam2);
        LittleShow.Prize = videoBtnData!.prize;
        AdsManager.Instance.ShowVide(videoBtnData.videFlag, OnVideoPlayResult);
    }

    bool IsWaiting(double until, string text)
    {
        if (Now >= until) return false;
        CLog.Log($"{text}{until - Now:0.0}");
        return true;
    }

    void PlayClickAudio()
    {
        if (videoBtnData!.AudioId != -1) UIAudioManager.PlaySound(videoBtnData.AudioId);
    }

    void OnVideoPlayResult(string videoFlag, bool ok)
    {
        // Whoever left too early may try again at once.
        videoPlayCDEndTime = 0;
        // Its window may be gone by now.
        if (IsDestroyed) return;
        if (videoBtnData!.showType == BtnShowType.MultipleShow)
        {
            btnReportState = BtnReportState.None;
            StartReportReady();
        }
        if (ok) ReportVideoSuccess();
        else Reports.NewReportVideoFail(reportLable, videoParam1, videoParam2);
        videoPlayCallBack?.Invoke(ok);
    }
}
