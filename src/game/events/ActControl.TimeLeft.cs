namespace Varnlake;

/// <summary>How long events are still open.</summary>
partial class ActControl
{
    const string Over = "00:00:00";

    /// <summary>In its two largest units.</summary>
    public string GetLeftTime(ActivitySystem system) => Left(GetActivityOpenDay(system), TimeData.GetTimeFormatWithoutSecond);
    public string GetStarXLeftTime() => GetLeftTime(ActivitySystem.StarX);
    public string GetCollectLeftTime() => GetLeftTime(ActivitySystem.Collect);

    /// <summary>On the last day every second counts.</summary>
    public string GetBarrierLeftTime() => GetBarrierOpenDay() is > 1 ? GetLeftTime(ActivitySystem.Barrier)
        : Left(GetBarrierOpenDay(), TimeData.GetNormolTimeFormat);

    /// <summary>A later week of it begins with the first gift of the chain.</summary>
    public string GetContinuousExchangeLeftTime()
    {
        if (!Player.GetDesignMode()) return "";
        var days = GetContinuousExchangeOpenDay();
        if (days == Closed) return Over;
        var end = LastMidnight(days);
        var key = $"{end.Year}{end.Month}{end.Day}";
        // Saves from before the week was kept as a time know it by its key alone, which two weeks of a year may share.
        var isKnown = Events.ContinuousExchangeTime == default && Player.ContinuousExchangeDay == key;
        if (IsNew(days, Events.ContinuousExchangeTime, time => Events.ContinuousExchangeTime = time) && !isKnown)
        {
            (Player.ContinuousExchangeDay, Player.ContinuousExchangekey) = (key, 0);
            Player.OnSave();
            Events.OnSave();
        }
        return Left(days, TimeData.GetTimeFormatWithoutSecond);
    }

    /// <summary>True once for each week in which stars can be exchanged.</summary>
    public bool IsStarXExpire() => IsNew(GetStarXOpenDay(), Events.StarXTime, end => Events.StarXTime = end);

    /// <summary>The same for collecting.</summary>
    public bool IsCollectExpire() => IsNew(GetCollectOpenDay(), Events.CollectTime, end => Events.CollectTime = end);

    /// <summary>
    /// Only a later week is new: the clock may have been turned back for a while. One that was noted under a clock far ahead is put
    /// right, and takes nothing away.
    /// </summary>
    static bool IsNew(int days, DateTime known, Action<DateTime> note)
    {
        const int FarAhead = 60;
        if (days == Closed) return false;
        var end = LastMidnight(days);
        var isLater = end > known.Date;
        if (isLater || known.Date > end.AddDays(FarAhead)) note(end);
        return isLater;
    }

    static DateTime LastMidnight(int days) => TimeData.GetNowDateTime().Date.AddDays(days);

    static string Left(int days, Func<int, string> format) =>
        days == Closed ? Over : format((int)Math.Ceiling(TimeData.UntilMidnight(days).TotalSeconds));
}
