namespace Varnlake;

/// <summary>What the game tells its makers about the use of its windows and of lives.</summary>
public sealed partial class MyReportManage : BaseOfInstance<MyReportManage>
{
    const string SettingsName = "VL_mode", GameName = "Varnlake";

    static ReportManager Reports => ReportManager.Instance;

    // ---- the settings and the shop of looks

    public void ClickSetting() => Use("ClickSetting");
    public void CloseSetting() => Use("CloseSetting");
    public void SettingRestart() => Use("SettingRestart");
    public void SettingHome() => Use("SettingHome");

    public void ThreeSkinType()
    {
        Reports.OnNewEvent(new item_use
        {
            game_name = SettingsName,
            activity_name = "CloseSkin",
            activity_mode1 = $"{Looks.WallID}",
            activity_mode2 = $"{Looks.FloorID}",
            activity_mode3 = $"{Looks.SlotID}",
        });
    }

    static void Use(string activity) => Reports.OnNewEvent(new item_use { game_name = SettingsName, activity_name = activity });

    // ---- lives, and going on after a defeat

    public void BuyHp_AD() => GetLife("Hp_Coin_AD");
    public void BuyHp_Coin() => GetLife("Hp_Coin");

    static void GetLife(string way) => Reports.OnNewEvent(
        new item_get { game_name = GameName, item_id = GameMode.HeartItem, activity_name = way, mode_level = Player.Level });

    public void Hp_Reduce() => Reports.OnNewEvent(
        new item_cost { game_name = Player.ModeName, mode_level = Player.Level, activity_param1 = "ReduceHp", item_id = GameMode.HeartItem });

    public void TimeFailRevive_AD() => Revive("TimeRevive_AD");
    public void TimeFailRevive_Coin() => Revive("TimeRevive_Coin");

    /// <summary>Nobody wants to know of these.</summary>
    public void StepFailRevive_AD() { }
    public void StepFailRevive_Coin() { }

    static void Revive(string way) => Reports.OnNewEvent(new item_cost { game_name = Player.ModeName, activity_param1 = way });

    /// <summary>With coins or otherwise.</summary>
    public void Pay(string what, int count) => Reports.OnNewEvent(
        new item_cost { game_name = Player.ModeName, activity_name = what, item_count = count });

    // ---- other kinds of levels

    public void EnterChampion() => Reports.NewReportGameStart(new game_start
    {
        game_name = GameName,
        activity_name = "Champion",
        mode_level = Player.ChampionLevel,
        mode_level_progress = Player.ChampionAddLevel,
    });

    public void ChampionReward() => Reports.OnNewEvent(new item_get { activity_name = "Champion", mode_level = Player.ChampionLevel });
    public void OpenDifficultUI() => Reports.OnNewEvent(new game_unlock { game_name = Player.ModeName, mode_level = Player.HardLevel });
}
