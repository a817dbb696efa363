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

    /// <summary>A new week of it begins with the first gift of the chain.</summary>
    public string GetContinuousExchangeLeftTime()
    {
        var (player, days) = (GamControl.I.gameModel, GetContinuousExchangeOpenDay());
        if (!player.GetDesignMode()) return "";
        if (days == Closed) return Over;
        var end = LastMidnight(days);
        var key = $"{end.Year}{end.Month}{end.Day}";
        if (player.ContinuousExchangeDay != key)
        {
            (player.ContinuousExchangeDay, player.ContinuousExchangekey) = (key, 0);
            player.OnSave();
        }
        return Left(days, TimeData.GetTimeFormatWithoutSecond);
    }

    /// <summary>True once for each week in which stars can be exchanged.</summary>
    public bool IsStarXExpire() => IsNew(GetStarXOpenDay(), GamControl.I.activityModel.StarXTime, end => GamControl.I.activityModel.StarXTime = end);

    /// <summary>The same for collecting.</summary>
    public bool IsCollectExpire() => IsNew(GetCollectOpenDay(), GamControl.I.activityModel.CollectTime, end => GamControl.I.activityModel.CollectTime = end);

    static bool IsNew(int days, DateTime known, Action<DateTime> note)
    {
        if (days == Closed || known.Date == LastMidnight(days)) return false;
        note(LastMidnight(days));
        return true;
    }

    static DateTime LastMidnight(int days) => TimeData.GetNowDateTime().Date.AddDays(days);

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
