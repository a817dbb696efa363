namespace GameFrame;

/// <summary>
/// What the game tells its makers. A desktop collects nothing: a report ends as a line of the log, and while that is off it is
/// not even put into words.
/// </summary>
public sealed partial class ReportManager : BaseOfInstance<ReportManager>
{
    sealed class State
    {
        public int mode_Level;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>The level that was begun last.</summary>
    public static int mode_Level { get => My.mode_Level; private set => My.mode_Level = value; }

    public void StartVireRazi() => ReportEvent("playpeople", AppSetting.VireRaziName, 0);
    public void ReportGMLogOpen() => OnNewEvent(new activity_start { activity_name = "gmtool_showlog" });

    public void NewReportGameStart(game_start start)
    {
        mode_Level = start.mode_level ?? 0;
        ReportEvent("starttimes", AppSetting.VireRaziName, 0);
        OnNewEvent(start);
    }

    public void NewReportGameFail(game_fail fail)
    {
        ReportEvent("overtimes", AppSetting.VireRaziName, 0);
        OnNewEvent(fail);
    }

    public void NewReportGameComplete(game_complete complete)
    {
        ReportEvent("overtimes", AppSetting.VireRaziName, 0);
        OnNewEvent(complete);
    }

    /// <summary>An event without properties. It happened once unless there is a count.</summary>
    public void ReportEvent(string key, string label, int count) => Send(count == 0 ? [key, label] : [key, label, count]);

    /// <summary>An event with properties: a new record, filled by the caller.</summary>
    public void OnNewEvent(NewReportJsonProperties record) => Send(record);

    static void Send(params object[] report)
    {
        if (!AppSetting.IsIgnoreSDK) CLog.ReportLog(report);
    }
}
