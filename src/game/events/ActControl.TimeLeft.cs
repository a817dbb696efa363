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

    /// <summary>A new week of it begins with the first gift of the chain; an earlier one only shows that the clock was fast.</summary>
    public string GetContinuousExchangeLeftTime()
    {
        var (player, days) = (Player, GetContinuousExchangeOpenDay());
        if (!player.GetDesignMode()) return "";
        if (days == Closed) return Over;
        var end = LastMidnight(days);
        var key = $"{end.Year}{end.Month}{end.Day}";
        if (player.ContinuousExchangeDay != key)
        {
            if (end > Events.ContinuousExchangeTime) player.ContinuousExchangekey = 0;
            (player.ContinuousExchangeDay, Events.ContinuousExchangeTime) = (key, end);
            player.OnSave();
            Events.OnSave();
        }
        return Left(days, TimeData.GetTimeFormatWithoutSecond);
    }

    /// <summary>True once for each week in which stars can be exchanged.</summary>
    public bool IsStarXExpire() => IsNew(GetStarXOpenDay(), Events.StarXTime, end => Events.StarXTime = end);

    /// <summary>The same for collecting.</summary>
    public bool IsCollectExpire() => IsNew(GetCollectOpenDay(), Events.CollectTime, end => Events.CollectTime = end);

    static bool IsNew(int days, DateTime known, Action<DateTime> note)
    {
        if (days == Closed || known.Date == LastMidnight(days)) return false;
        note(LastMidnight(days));
        return true;
    }

    static DateTime LastMidnight(int days) => TimeData.GetNowDateTime().Date.AddDays(days);

    static string Left(int days, Func<int, string> format) =>
        days == Closed ? Over : format((int)Math.Ceiling(TimeData.UntilMidnight(days).TotalSeconds));
}
