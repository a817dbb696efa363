using System.Globalization;
using Varnlake.UI.MainMenu;

namespace Varnlake;

/// <summary>What the main menu asks for when the player comes home, and when a new day begins.</summary>
partial class ActControl
{
    bool isFirstVisit = true;

    /// <summary>Of the main menu: whether its clock runs, and whether it has dealt with the days that the player was away.</summary>
    public bool isclock = true, isLeave;

    /// <summary>Offers what has ended while the player was away. The first visit of a run is left in peace.</summary>
    public void OptimizeActivity()
    {
        // The device's clock may have been put right, or the game has been open for days.
        ToServer_SendTime();
        // Those of the last level, when the game was ended right after it.
        SendStarsToRaces();
        AskForPlaces();
        if (!isFirstVisit) OfferResults();
        Events.TryShowBarrierBtn();
        Events.TryShowStarXBtn();
        if (isOpenStarLevel() && !StarLast) MsgDispatcher.SendMessage(GameEvent.ISSTARTOPEN);
        isFirstVisit = false;
    }

    /// <summary>Others have gone on meanwhile, and the player's own place has changed with every level.</summary>
    void AskForPlaces()
    {
        if (Events.StarOpenState == StarOpenType.normal) ToServer_SendRanklRequestData(ActivitySystem.StarLevel, oldDataFlag: false);
        if (Events.IsOpenLightning == LightningType.normal) ToServer_SendRanklRequestData(ActivitySystem.Lightning, oldDataFlag: false);
        // Whoever is through stays the first, even if the server could not be reached then.
        if (Events.IsBarrierRacing && OwnLevel > 0) barrierScoreRequest(ActivitySystem.Barrier);
        barrierInfoRequest(ActivitySystem.Barrier);
    }

    void OfferResults()
    {
        if (Events.IsOpenLightning == LightningType.endnotopenbox)
            Game.FreeShowUI<ThunderRewardUI>();
        if (Events.StarOpenState == StarOpenType.last) Game.FreeShowUI<SparkleRewardUI>();
        if (Events.CheckBarrierEnd() && Events.IsBarrierRacing) Game.FreeShowUI<ObstacleRaceUI>();
    }

    /// <summary>The player was not away for so long that the prize is gone.</summary>
    public bool IsSaveDays(ActivitySystem system)
    {
        var days = TimeData.GetLeaveTime();
        CLog.Warning(days + "离线天数");
        return Tables.dicActData.GetValueOrDefault((int)system)?.clearDataDelayDay >= days;
    }

    /// <summary>Shows or hides the short race in the menu, as its days come and go.</summary>
    public void CheckLightOpenTimeRefresh()
    {
        if (Events.IsOpenLightning == LightningType.normal) return;
        if (!IsOpenLightning())
        {
            MsgDispatcher.SendMessage(GameEvent.CLOSEACIBTN, ActivitySystem.Lightning);
            return;
        }
        if (Events.IsOpenLightning == LightningType.endopenbox) Events.IsOpenLightning = LightningType.notjoin;
        else MsgDispatcher.SendMessage(GameEvent.OPENEACIBTN, ActivitySystem.Lightning);
        MsgDispatcher.SendMessage(GameEvent.LIGHTINIT);
    }

    public void AcrossTheDayRefreshStatr()
    {
        CheckLightOpenTimeRefresh();
        MsgDispatcher.SendMessage(GameEvent.OPENEACIBTN, ActivitySystem.StarLevel);
    }

    /// <summary>Notes that a new day has begun.</summary>
    public void InitTimeSave()
    {
        var today = DayText(Engine.Current.Clock.Now);
        if (Events.GameDayInterval == "") Events.GameDayInterval = today;
        if (Events.GameDayInterval == today) return;
        Events.GameDayInterval = today;
        Player.FirstOpen = false;
    }

    /// <summary>The player has chosen a name.</summary>
    public void UserCreatName(string name) => Player.Solename = name;

    static string DayText(DateTime time) => time.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
}
