namespace Varnlake;

/// <summary>What the game tells its makers about the use of its windows, of lives and of events.</summary>
public sealed class MyReportManage : BaseOfInstance<MyReportManage>
{
    const int Life = 2006;
    const string Settings = "VL_mode", Events = "Varnlake";

    static GameMode Player => GamControl.I.gameModel;
    static ReportManager Reports => ReportManager.Instance;

    // ---- the settings and the shop of looks

    public void ClickSetting() => Use("ClickSetting");
    public void CloseSetting() => Use("CloseSetting");
    public void SettingRestart() => Use("SettingRestart");
    public void SettingHome() => Use("SettingHome");

    public void ThreeSkinType()
    {
        var look = GamControl.I.skinModel;
        Reports.OnNewEvent(new item_use
        {
            game_name = Settings,
            activity_name = "CloseSkin",
            activity_mode1 = $"{look.WallID}",
            activity_mode2 = $"{look.FloorID}",
            activity_mode3 = $"{look.SlotID}",
        });
    }

    static void Use(string activity) => Reports.OnNewEvent(new item_use { game_name = Settings, activity_name = activity });

    // ---- lives, and going on after a defeat

    public void BuyHp_AD() => GetLife("Hp_Coin_AD");
    public void BuyHp_Coin() => GetLife("Hp_Coin");

    static void GetLife(string way) => Reports.OnNewEvent(
        new item_get { game_name = Events, item_id = Life, activity_name = way, mode_level = Player.Level });

    public void Hp_Reduce() => Reports.OnNewEvent(
        new item_cost { game_name = Player.ModeName, mode_level = Player.Level, activity_param1 = "ReduceHp", item_id = Life });

    public void TimeFailRevive_AD() => Revive("TimeRevive_AD");
    public void TimeFailRevive_Coin() => Revive("TimeRevive_Coin");

    /// <summary>Nobody wants to know of these.</summary>
    public void StepFailRevive_AD() { }
    public void StepFailRevive_Coin() { }

    static void Revive(string way) => Reports.OnNewEvent(new item_cost { game_name = Player.ModeName, activity_param1 = way });

    // ---- events that are begun

    /// <param name="active">The player wanted to; else the window came by itself.</param>
    public void OpenStarMatch(bool active) => Start(Settings, "StarMatch", param: active ? "active" : "passive");
    public void OpenLightMatch(bool active) => Start(Settings, "LightMatch", param: active ? "active" : "passive");
    public void OpenChampionUI() => Start(Settings, "Champion");
    public void OpenCollectUI() => Start(Events, "Collect", GamControl.I.activityModel.CollectID);
    public void OpenSuccessiveTipUI() => Start(Events, "Successive", Math.Clamp(GamControl.I.activityModel.SuccessiveLevel, 0, 3));
    public void StartBarrier() => Start(Events, "Barrier");

    static void Start(string game, string activity, int? level = null, string? param = null) => Reports.OnNewEvent(
        new activity_start { game_name = game, activity_name = activity, mode_level = level, activity_param1 = param });

    // ---- windows of events that are looked at

    public void OpenLightMatchUI() => Enter("LightMatch");
    public void OpenBarrierUI() => Enter("Barrier");
    public void OpenStarMatchUI() => Enter("StarMatch");
    public void OpenStarXUI() => Enter("StarX");
    public void BackHomeActive() => Enter("BackHomeActive", $"{Player.Level}");

    static void Enter(string activity, string? param = null) =>
        Reports.OnNewEvent(new activity_enter { game_name = Events, activity_name = activity, activity_param1 = param });

    // ---- other kinds of levels

    public void EnterChampion() => Reports.NewReportGameStart(new game_start
    {
        game_name = Events,
        activity_name = "Champion",
        mode_level = Player.ChampionLevel,
        mode_level_progress = Player.ChampionAddLevel,
    });

    public void ChampionReward() => Reports.OnNewEvent(new item_get { activity_name = "Champion", mode_level = Player.ChampionLevel });
    public void OpenDifficultUI() => Reports.OnNewEvent(new game_unlock { game_name = Player.ModeName, mode_level = Player.HardLevel });
}
