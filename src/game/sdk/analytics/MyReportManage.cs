namespace Varnlake;

/// <summary>What the game tells its makers about the use of its windows and of lives.</summary>
public sealed class MyReportManage : BaseOfInstance<MyReportManage>
{
    public void CloseSetting() => Use("CloseSetting");
    public void SettingRestart() => Use("SettingRestart");
    public void SettingHome() => Use("SettingHome");

    static void Use(string activity) =>
        ReportManager.Instance.OnNewEvent(new item_use { game_name = "VL_mode", activity_name = activity });
}
