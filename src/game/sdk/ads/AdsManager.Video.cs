using System.Collections;

namespace GameFrame;

// Videos that are watched for a prize.
public sealed partial class AdsManager
{
    /// <summary>Seconds in which a second request is taken for a double click.</summary>
    const double VideoInterval = 4;

    Action<string, bool>? videoPlayAction;
    double ShowVideoInterval;

    /// <summary>Also report each video that was watched, under the names from older days.</summary>
    public bool IsOpenAdsRepory { get; set; }

    public bool IsCanShowVideo() => AppSetting.IsVersionPackage || IsShowVideoStatic();
    public bool isVideoReady() => AppSetting.IsVersionPackage || SDKOpenFunction.DesignMode.IsOpen() && IsVideoReadyStatic();

    /// <summary>
    /// Plays one. A request right after another plays none, but its caller is the one who hears how the first ends.
    /// </summary>
    /// <param name="videFlag">What it is for: 0 a reward, 1 going on, 2 opening something.</param>
    /// <param name="CallBack">Gets the flag, and whether it was watched to the end.</param>
    public void ShowVide(int videFlag, Action<string, bool> CallBack)
    {
        videoPlayAction = CallBack;
        if (Engine.Clock.UnscaledTime < ShowVideoInterval) return;
        ShowVideoInterval = Engine.Clock.UnscaledTime + VideoInterval;
        StartCoroutine(Play(videFlag, CallBack));
    }

    IEnumerator Play(int flag, Action<string, bool> callBack)
    {
        // Whoever presses something else meanwhile would close what the video is for, or pay for it twice.
        using var input = Engine.Pointer.Lock();
        yield return Wait.RealSeconds(.2);
        var isGranted = AppSetting.IsVersionPackage || GlobalData.JumpVideo;
        try
        {
            MsgDispatcher.SendMessage(GlobalEventType.ShowAdsVideo);
            GlobalData.IsLookVideo = !isGranted;
            if (!isGranted) ShowVideoStatic(flag);
        }
        catch (Exception error)
        {
            // Whoever waits for the answer would wait for ever.
            Engine.Failures.Report(error, nameof(ShowVide));
            EndVideo($"{flag}", isWatched: false);
            yield break;
        }
        if (AppSetting.IsVersionPackage) ShowVideoInterval = Engine.Clock.UnscaledTime;
        if (isGranted) callBack($"{flag}", true);
    }

    /// <summary>Called by the platform when a video is over.</summary>
    internal void afterVideo(string data)
    {
        var (flag, result) = (Util.TextOf(data, "videoFlag"), Util.TextOf(data, "result"));
        Log.Info($"Ads:解析视频回调：videoFlag[{flag}] result[{result}] ");
        EndVideo(flag, result == "0");
    }

    void EndVideo(string flag, bool isWatched)
    {
        GlobalData.IsLookVideo = false;
        // Nobody has told the game meanwhile that the player has gone, or is back.
        MsgDispatcher.SendMessage(GlobalEventType.GamePause, !Engine.Input.HasFocus);
        // Whoever left too early may try again at once.
        ShowVideoInterval = 0;
        if (isWatched && IsOpenAdsRepory) ReportManager.Instance.ReportVideo(flag);
        MsgDispatcher.SendMessage(GlobalEventType.AdsPlayCallBack, isWatched);
        videoPlayAction?.Invoke(flag, isWatched);
    }

    /// <summary>Called by the platform: "0" it has no videos here, "1" none just now, "2" one is ready.</summary>
    internal void setVideoButtonStatus(string data)
    {
        var status = Util.TextOf(data, "status");
        Log.Info($"Ads:收到插件视频按钮状态：status[{status}]");
        if (!KVNSDKManager.Instance.IsInstance || AppSetting.IsVersionPackage || !SDKOpenFunction.DesignMode.IsOpen()) return;
        KVNSDKManager.Instance.ChangeVideoBtnState(status == "2");
        MsgDispatcher.SendMessage(GlobalEventType.VideoButtonStatus, status);
    }
}
