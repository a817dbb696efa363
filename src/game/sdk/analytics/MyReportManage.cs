namespace Varnlake;

/// <summary>What the game tells its makers about the use of its windows.</summary>
public sealed class MyReportManage : BaseOfInstance<MyReportManage>
{
    public void CloseSetting() => Use("CloseSetting");
    public void SettingRestart() => Use("SettingRestart");
    public void SettingHome() => Use("SettingHome");
    public void Hp_Reduce() => Use("Hp_Reduce");

    static void Use(string activity) => CLog.ReportLog($"item_use: VL_mode {activity}");
}
