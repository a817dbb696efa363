namespace GameFrame;

/// <summary>What a video is for: a reward, going on with a level, something new.</summary>
public enum VideFlag { Flag1 = 0, Flag2 = 1, Flag3 = 2 }

// Buttons that play a video, and how the videos end.
public sealed partial class ReportManager
{
    /// <summary>By the number of what a video is for.</summary>
    static readonly string[] VideoEvents = [ReportDefine.Videoreward, ReportDefine.Videoalive, ReportDefine.VideoUnlock];

    /// <summary>The event of a video that was watched; empty for a flag that has none.</summary>
    public static string VideoEvent(int flag) => VideoEvents.ElementAtOrDefault(flag) ?? "";

    public void TrackVideo(int type) => TrackVideoStatic(type);

    /// <summary>A video was watched, whatever it was asked for by.</summary>
    /// <param name="videFlag">A <see cref="VideFlag"/> by name or number.</param>
    public void ReportVideo(string videFlag)
    {
        if (Enum.TryParse<VideFlag>(videFlag, out var flag) && VideoEvent((int)flag) is { Length: > 0 } id) ReportWithMode(id);
    }

    public void NewReportVideoUnable(string name) => OnNewEvent(new video_unable { video_name = name });
    public void NewReportVideoNoAds(string name) => OnNewEvent(new video_noAds { video_name = name });
    public void NewReportVideoShow(string name, string param1, string param2) => Report(new video_show(), name, param1, param2);
    public void NewReportVideoClick(string name, string param1, string param2) => Report(new video_click(), name, param1, param2);
    public void NewReportVideoPlay(string name, string param1, string param2) => Report(new video_play(), name, param1, param2);
    public void NewReportVideoSuccess(string name, string param1, string param2) => Report(new video_success(), name, param1, param2);
    public void NewReportVideoFail(string name, string param1, string param2) => Report(new video_fail(), name, param1, param2);

    void Report(VideoRecord record, string name, string param1, string param2)
    {
        (record.video_name, record.video_param1, record.video_param2) = (name, param1, param2);
        OnNewEvent(record);
    }
}
