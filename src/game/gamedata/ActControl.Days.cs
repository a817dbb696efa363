namespace Varnlake;

/// <summary>The events that have days of their own, by their row in the plan.</summary>
public enum ActivitySystem { StarLevel = 1, Lightning = 2, Barrier = 3, StarX = 4, ContinuousExchange = 5, Collect = 6 }

/// <summary>On which days of the week events are open.</summary>
partial class ActControl
{
    const int Closed = -1, Sunday = 7;

    /// <summary>Days that are left, with today; -1 when it is closed.</summary>
    public int GetActivityOpenDay(ActivitySystem system) => DaysLeft(system, Weekday);
    public int GetBarrierOpenDay() => GetActivityOpenDay(ActivitySystem.Barrier);
    public int GetStarXOpenDay() => GetActivityOpenDay(ActivitySystem.StarX);
    public int GetCollectOpenDay() => GetActivityOpenDay(ActivitySystem.Collect);

    /// <summary>Its week begins on Sunday, but Sunday is the last day all the same.</summary>
    public int GetContinuousExchangeOpenDay() =>
        DaysLeft(ActivitySystem.ContinuousExchange, Math.Min(Weekday + 1, Sunday));

    public bool IsTimeOpen(ActivitySystem system) => GetActivityOpenDay(system) != Closed;
    public bool IsBarrierTimeOpen() => IsTimeOpen(ActivitySystem.Barrier);
    public bool IsStarXTimeOpen() => IsTimeOpen(ActivitySystem.StarX);

    /// <summary>Eggs and the exchange of stars go together.</summary>
    public bool IsCollectTimeOpen() => IsStarXTimeOpen();

    /// <summary>A chain of gifts that is closed begins anew the next time.</summary>
    public bool IsContinuousExchangeTimeOpen()
    {
        if (GetContinuousExchangeOpenDay() != Closed) return true;
        Player.ContinuousExchangekey = 0;
        return false;
    }

    public bool IsOpenLightning() => Player.Level >= Settings.LightningOpen
        && IsTimeOpen(ActivitySystem.Lightning);

    static int Weekday => TimeData.GetWeek(TimeData.severTime, milliseconds: true);

    static int DaysLeft(ActivitySystem system, int today) =>
        Tables.dicActData.GetValueOrDefault((int)system)?.DaysLeft(today) ?? Closed;
}
