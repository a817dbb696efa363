namespace Varnlake.UI.MainMenu;

// The buttons of both races for stars.
public sealed partial class MainUI
{
    [Part] Button BtnLightning, BtnStarChallenge;
    [Part] Label LightingTimeTxt, finsished_txt;
    [Part] Node LightingRed, StarRaceRed;

    /// <summary>A chest that the player has won lies on the button.</summary>
    [Part] Node LightingOpen;

    Entry Lightning => new(BtnLightning, OpenLightning, ShowLightning, Settings.LightningOpen);
    Entry StarRace => new(BtnStarChallenge, OpenStarRace, ShowStarRace, Settings.StarLevelOpen);

    static void OpenLightning()
    {
        switch (Events.IsOpenLightning)
        {
            case LightningType.endnotopenbox or LightningType.endopenbox:
                UIQueueManager.Instance.Show<ThunderRewardUI>();
                break;
            case LightningType.normal:
                MyReportManage.Instance.OpenLightMatch(true);
                UIQueueManager.Instance.Show<ThunderStartUI>();
                break;
            default:
                UIQueueManager.Instance.Show<ThunderUI>();
                break;
        }
    }

    static void OpenStarRace()
    {
        switch (Events.StarOpenState)
        {
            case StarOpenType.normal:
                MyReportManage.Instance.OpenStarMatch(true);
                UIQueueManager.Instance.Show<SparkleStartUI>();
                break;
            case StarOpenType.last:
                UIQueueManager.Instance.Show<SparkleRewardUI>();
                break;
            default:
                UIQueueManager.Instance.Show<SparkleUI>();
                break;
        }
    }

    void ShowLightning()
    {
        var race = Race.Lightning;
        BeginLightningAnew();
        var time = Events.IsOpenLightning == LightningType.normal ? race.TimeLeft : race.TimeToJoin;
        // It may just have ended by that.
        var (state, isOpen) = (Events.IsOpenLightning, ActControl.I.IsOpenLightning());
        var hasChest = state == LightningType.endnotopenbox;
        LightingOpen.Active = race.HasChest;
        Show(BtnLightning, isOpen && state != LightningType.close || hasChest, LightingTimeTxt, race.IsOver ? Lang("MainMenuUI_Finish") : time,
            state == LightningType.normal || hasChest, LightingRed, hasChest);
    }

    /// <summary>Whoever has taken his chest waits until the days of that race are over.</summary>
    static void BeginLightningAnew()
    {
        var isTaken = Events.IsOpenLightning is LightningType.endopenbox or LightningType.close;
        if (Events.IsOpenLightning == LightningType.not || isTaken && ActControl.I.serverTime >= Events.LightAEndTime)
            Events.IsOpenLightning = LightningType.notjoin;
    }

    void ShowStarRace()
    {
        var (isOpen, time) = (ActControl.I.isOpenStarLevel(), Race.Stars.TimeLeft);
        var (state, isOver) = (Events.StarOpenState, Race.Stars.IsOver);
        // In its last hour nobody joins any more.
        Show(BtnStarChallenge, isOpen && state != StarOpenType.hide && (isOver || time != ""), finsished_txt,
            isOver ? Lang("MainMenuUI_Finish") : time, isOver || state == StarOpenType.normal, StarRaceRed, isOver);
    }

    /// <summary>Whoever has not played for days begins anew, and finds what he had won.</summary>
    static void ForgetOldRaces()
    {
        if (ActControl.I.isLeave || !TimeData.connect) return;
        ActControl.I.isLeave = true;
        // They may have ended meanwhile.
        ActControl.I.isOpenStarLevel();
        _ = Race.Lightning.TimeLeft;
        foreach (var race in (Race[])[Race.Lightning, Race.Stars])
            if (race.IsOver && !ActControl.I.IsSaveDays(race.System)) race.Settle(race.LastPlace, Events.PayLate);
        if (Events.IsOpenLightning == LightningType.endopenbox && !ActControl.I.IsSaveDays(ActivitySystem.Lightning))
            Events.IsOpenLightning = LightningType.notjoin;
        if (ActControl.I.IsSaveDays(ActivitySystem.StarLevel) || Events.StarEndTime > ActControl.I.serverTime) return;
        (Events.StarNode, Events.ActivStarCount, Events.StarAEndTime, Events.StarEndTime) = ("", 0, 0, 0);
        (Events.LightningState, Events.StarOpenState) = (LightningType.notjoin, StarOpenType.notjoin);
    }
}
