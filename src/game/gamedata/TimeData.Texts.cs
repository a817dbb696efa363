namespace Varnlake;

// What is left of a time, as the player reads it.
public static partial class TimeData
{
    /// <summary>02:05:59; with days 01:02:05, which are days, hours and minutes; below an hour 05:59.</summary>
    public static string GetNormolTimeFormat(int seconds)
    {
        var (hours, minutes) = (seconds % Day / Hour, seconds % Hour / Minute);
        if (seconds >= Day) return $"{seconds / Day:00}:{hours:00}:{minutes:00}";
        return (hours > 0 ? $"{hours:00}:" : "") + $"{minutes:00}:{seconds % Minute:00}";
    }

    /// <summary>02d05h, 03h07m or 07m.</summary>
    public static string GetTimeFormatWithoutSecond(int seconds)
    {
        var (days, hours, minutes) = (seconds / Day, seconds % Day / Hour, seconds % Hour / Minute);
        return days > 0 ? $"{days:00}d{hours:00}h" : hours > 0 ? $"{hours:00}h{minutes:00}m" : $"{minutes:00}m";
    }

    /// <summary>In the player's language, in the two largest units; nothing for whole minutes below an hour.</summary>
    /// <param name="seconds">What is left.</param>
    /// <param name="withMonths">Of 30 days each.</param>
    public static string? GetCorrespondingTimeStr(int seconds, bool withMonths)
    {
        var (days, hours, minutes) = (seconds / Day, seconds % Day / Hour, seconds % Hour / Minute);
        if (withMonths && seconds >= Month) return Say("MonthAndDay", seconds / Month, seconds % Month / Day);
        if (days > 0) return Say("DayAndHour", days, hours);
        if (hours > 0) return Say("HourAndMin", hours, minutes);
        return seconds % Minute == 0 ? null : Say("MinAndSecond", minutes, seconds % Minute);
    }

    /// <summary>Until midnight, as <see cref="GetNormolTimeFormat"/> has it.</summary>
    public static string DayLeftTime() => GetNormolTimeFormat((int)Math.Ceiling(UntilMidnight(days: 1).TotalSeconds));
    public static string ToDayCountDown(int first, int second) => DayLeftTime();

    /// <summary>Until midnight, always with seconds.</summary>
    public static string ToDayCountDown()
    {
        var left = UntilMidnight(days: 1);
        return (left.TotalHours >= 1 ? $"{(int)left.TotalHours:00}:" : "") + $"{left.Minutes:00}:{left.Seconds:00}";
    }

    /// <summary>Real time: a day on which clocks are changed is an hour shorter or longer.</summary>
    internal static TimeSpan UntilMidnight(int days)
    {
        var end = Engine.Current.Clock.ToUtc(GetNowDateTime().Date.AddDays(days));
        return end - DateTime.UnixEpoch.AddMilliseconds(severTime);
    }

    static string Say(string key, params object?[] numbers) => GameFrameEntry.GetModule<LangModule>().GetFormat(key, numbers);
}
