namespace Varnlake;

/// <summary>What they hear of events.</summary>
partial class MyReportManage
{
    // ---- events that are begun

    /// <param name="active">The player wanted to; else the window came by itself.</param>
    public void OpenStarMatch(bool active) => Start(SettingsName, "StarMatch", param: active ? "active" : "passive");
    public void OpenLightMatch(bool active) => Start(SettingsName, "LightMatch", param: active ? "active" : "passive");
    public void OpenChampionUI() => Start(SettingsName, "Champion");
    public void OpenCollectUI() => Start(GameName, "Collect", Events.CollectID);
    public void OpenSuccessiveTipUI() => Start(GameName, "Successive", Math.Clamp(Events.SuccessiveLevel, 0, ActMode.LongestStreak));
    public void StartBarrier() => Start(GameName, "Barrier");

    static void Start(string game, string activity, int? level = null, string? param = null) => Reports.OnNewEvent(
        new activity_start { game_name = game, activity_name = activity, mode_level = level, activity_param1 = param });

    // ---- windows of events that are looked at

    public void OpenLightMatchUI() => Enter("LightMatch");
    public void OpenBarrierUI() => Enter("Barrier");
    public void OpenStarMatchUI() => Enter("StarMatch");
    public void OpenStarXUI() => Enter("StarX");
    public void BackHomeActive() => Enter("BackHomeActive", $"{Player.Level}");

    static void Enter(string activity, string? param = null) =>
        Reports.OnNewEvent(new activity_enter { game_name = GameName, activity_name = activity, activity_param1 = param });
}
