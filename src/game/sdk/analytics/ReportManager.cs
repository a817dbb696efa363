namespace GameFrame;

/// <summary>Reports with a label, those with properties, or both.</summary>
public enum UseReportType { OldReport = 0, NewReport = 1, ALL = 2 }

/// <summary>
/// What the game tells its makers. Each report is a line of the log, as long as that is on, and then goes to the platform; a
/// desktop keeps it to itself.
/// </summary>
public sealed partial class ReportManager : ReportAndroid, IEachFrame
{
    static ref ReportManager? instance => ref RunningGame.Slot<ReportManager>();

    public static ReportManager Instance => Persistent.Need(ref instance, nameof(KVNSDKManager));

    static string Game => AppSetting.VireRaziName;
    static string Mode => AppSetting.vireRaziModelName;

    sealed class State
    {
        public UseReportType useReportType = UseReportType.ALL;
    }

    public static ref UseReportType useReportType => ref RunningGame.Get<State>().useReportType;
    public static bool isUseOldReport => useReportType != UseReportType.NewReport;
    public static bool isUseNewReport => useReportType != UseReportType.OldReport;

    // ---- events with a label

    /// <summary>It happened once unless there is a count.</summary>
    public void ReportEvent(string key, string label, int count)
    {
        if (!isUseOldReport) return;
        CLog.ReportLog(count == 0 ? [key, label] : [key, label, count]);
        if (count == 0) OnEvent(key, label);
        else OnEvent(key, label, count);
    }

    /// <summary>Counted only the first time on this device.</summary>
    public void OnEvenToOnlyOnce(string event_id, string label, int n = 1)
    {
        if (!isUseOldReport) return;
        CLog.ReportLog($"上报：OnEvenToOnlyOnce:key[<b>{event_id}</b>]--label[{label}]--count[{n}]");
        OnEventOnlyOnce(event_id, label, n);
    }

    /// <summary>After how many seconds the game could be played, and whether for the first time.</summary>
    public void ReportGameStartTimes()
    {
        var seconds = (int)Engine.Clock.UnscaledTime;
        var event_id = GlobalData.IsFirstStart != 0 ? ReportDefine.StartGametimes : ReportDefine.FirsStartGametimes;
        if (isUseOldReport) OnEvent("OpenTime", event_id + seconds);
        if (GlobalData.IsFirstStart != 0) return;
        GlobalData.IsFirstStart = 1;
        UserDataPrefs.OnSave();
    }

    public void ReportGameTimes(string key, int ms, string? label)
    {
        if (!isUseOldReport) return;
        if (string.IsNullOrEmpty(label)) OnEventDuration(key, ms);
        else OnEventDuration(key, label, ms);
    }

    /// <summary>The event, and the same once more for the kind of play that is on.</summary>
    void ReportWithMode(string key)
    {
        ReportEvent(key, Game, 0);
        if (Mode != "None") ReportEvent($"{key}_{Game}", Mode, 0);
    }

    // ---- events with properties: a new record, filled by the caller

    public void OnNewEvent(NewReportJsonProperties record)
    {
        if (!isUseNewReport) return;
        Trace($"上报：OnNewEvent:{record}");
        OnNewEvent(record.GetEventKey(), record.ToJson());
    }

    public void OnNewEventOnlyOnce(NewReportJsonProperties record)
    {
        if (!isUseNewReport) return;
        Trace($"上报：OnNewEventOnlyOnce:{record}");
        OnNewEventOnlyOnce(record.GetEventKey(), record.ToJson());
    }

    /// <summary>Put into words only when somebody reads it.</summary>
    static void Trace(FormattableString line) => CLog.ReportLog(line);

    // ---- what only makers do

    public void ReportGMToolOpen() => OnNewEvent(new activity_start { activity_name = "gmtool_open" });
    public void ReportGMLogOpen() => OnNewEvent(new activity_start { activity_name = "gmtool_showlog" });
    public void ReportGetDType() => OnNewEvent(new activity_start { activity_name = "GetDomain_illegal" });

    // ---- windows and lessons

    public void NewReportOpenUI(string UIName, string? LastUIName) =>
        OnNewEvent(new ui_open { ui_name = UIName, ui_name_last = LastUIName });
    public void NewReportCloseUI(string UIName) => OnNewEvent(new ui_close { ui_name = UIName });

    public void NewReportGuideStart(int guide_id, string guideModule, int mode_level) =>
        Report(new guide_start(), CashDataUtility.SDKCashData.StartguideCount, guide_id, guideModule, mode_level);
    public void NewReportGuideComplete(int guide_id, string guideModule, int mode_level) =>
        Report(new guide_complete(), CashDataUtility.SDKCashData.CompleteguideCount, guide_id, guideModule, mode_level);
    public void NewReportGuideSkip(int guide_id, string guideModule, int mode_level) =>
        Report(new guide_skip(), CashDataUtility.SDKCashData.CompleteguideCount, guide_id, guideModule, mode_level);

    void Report(GuideRecord record, List<GuideCashData> counts, int guide, string module, int level)
    {
        if (!isUseNewReport) return;
        var times = ++CashData.GetGuideCashData(guide, counts).count;
        (record.guide_id, record.guide_count, record.mode_name, record.mode_level) = ($"{guide}", times, module, level);
        OnNewEvent(record);
        CashDataUtility.SaveCashData();
    }
}
