namespace GameFrame;

/// <summary>Events of the game for its makers. They go no further than the log.</summary>
public sealed class ReportManager : Component
{
    public static ReportManager Instance { get; private set; } = null!;

    public void StartVireRazi() => CLog.ReportLog("playpeople: " + AppSetting.VireRaziName);
    public void ReportGMLogOpen() => CLog.ReportLog("activity_start: gmtool_showlog");

    protected override void OnCreated() => Instance = this;
}
