namespace Varnlake;

/// <summary>How long events are still open.</summary>
partial class ActControl
{
    const string Over = "00:00:00";

    /// <summary>Days of the star race that are left after today.</summary>
    public int staRremainingDay { get; private set; }

    /// <summary>The star race is in its last hour.</summary>
    public bool StarLast { get; internal set; }

    public string GetStarXLeftTime() => Left(GetStarXOpenDay(), TimeData.GetTimeFormatWithoutSecond);
    public string GetCollectLeftTime() => Left(GetCollectOpenDay(), TimeData.GetTimeFormatWithoutSecond);
    public string GetBarrierLeftTime() => Left(GetBarrierOpenDay(), TimeData.GetNormolTimeFormat);

    static string Left(int days, Func<int, string> format) =>
        days == Closed ? Over : format((int)Math.Ceiling(TimeData.UntilMidnight(days).TotalSeconds));

    /// <summary>Whether the star race can be seen, and in which state that leaves it.</summary>
    public bool isOpenStarLevel()
    {
        var (events, days) = (GamControl.I.activityModel, GetActivityOpenDay(ActivitySystem.StarLevel));
        if (GamControl.I.gameModel.Level < ConfigMgr.Instance.setConfig.StarLevelOpen)
        {
            events.StarOpenState = StarOpenType.hide;
            return false;
        }
        if (days == Closed) return IsStarRaceToBeClosed(events);
        staRremainingDay = days - 1;
        events.StarIsOpen = true;
        events.StarOpenState = events.StarEndTime > serverTime ? StarOpenType.normal : StarOpenType.notjoin;
        return true;
    }

    /// <summary>Whoever has raced still finds the result.</summary>
    static bool IsStarRaceToBeClosed(ActMode events)
    {
        var hasRaced = events.StarOpenState == StarOpenType.normal || events.StarEndTime > 0;
        if (events.StarOpenState == StarOpenType.hide || !hasRaced) return false;
        events.StarOpenState = StarOpenType.last;
        return true;
    }
}
