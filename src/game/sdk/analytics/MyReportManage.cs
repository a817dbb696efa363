/*
 * Sends item records through ReportManager: a fixed activity name for each use of the settings
 * window, and an item cost when a life is lost.
 */
namespace Varnlake;

/// <summary>What the game tells its makers about the use of its windows and of lives.</summary>
public sealed class MyReportManage : BaseOfInstance<MyReportManage>
{
    const int Life = 2006;

    static GameMode Player => GamControl.I.gameModel;

    public void ClickSetting() => Use("ClickSetting");
    public void CloseSetting() => Use("CloseSetting");
    public void SettingRestart() => Use("SettingRestart");
    public void SettingHome() => Use("SettingHome");

    /// <summary>
    /// Mode and level are read at the moment of the call; game_name gets the mode's name instead of
    /// its default.
    /// </summary>
    public void Hp_Reduce() => ReportManager.Instance.OnNewEvent(
        new item_cost { game_name = Player.ModeName, mode_level = Player.Level, activity_param1 = "ReduceHp", item_id = Life });

    static void Use(string activity) =>
        ReportManager.Instance.OnNewEvent(new item_use { game_name = "VL_mode", activity_name = activity });
}
