namespace Varnlake;

/// <summary>What the game tells its makers about the use of its windows and of lives.</summary>
public sealed class MyReportManage : BaseOfInstance<MyReportManage>
{
    const int Life = 2006;

    static GameMode Player => GamControl.I.gameModel;

    public void CloseSetting() => Use("CloseSetting");
    public void SettingRestart() => Use("SettingRestart");
    public void SettingHome() => Use("SettingHome");

    public void Hp_Reduce() => ReportManager.Instance.OnNewEvent(
        new item_cost { game_name = Player.ModeName, mode_level = Player.Level, activity_param1 = "ReduceHp", item_id = Life });

    // ---- the windows around a level

    public void OpenSuccessiveTipUI() => ReportManager.Instance.OnNewEvent(new activity_start
    {
        game_name = "Varnlake",
        activity_name = "Successive",
        mode_level = Math.Clamp(GamControl.I.activityModel.SuccessiveLevel, 0, 3),
    });

    public void OpenDifficultUI() =>
        ReportManager.Instance.OnNewEvent(new game_unlock { game_name = Player.ModeName, mode_level = Player.HardLevel });

    public void BackHomeActive() => ReportManager.Instance.OnNewEvent(
        new activity_enter { game_name = "Varnlake", activity_name = "BackHomeActive", activity_param1 = $"{Player.Level}" });

    public void TimeFailRevive_Coin() => Revive("TimeRevive_Coin");
    public void TimeFailRevive_AD() => Revive("TimeRevive_AD");

    static void Revive(string way) =>
        ReportManager.Instance.OnNewEvent(new item_cost { game_name = Player.ModeName, activity_param1 = way });

    static void Use(string activity) =>
        ReportManager.Instance.OnNewEvent(new item_use { game_name = "VL_mode", activity_name = activity });
}
