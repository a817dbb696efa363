namespace Varnlake;

// What is left of the races that the server runs.
public static partial class TimeData
{
    /// <summary>2d5h, 3h7m or 5:07; nothing in the last minute and after it, and for events other than the star race.</summary>
    /// <param name="end">In Unix milliseconds of the server.</param>
    /// <param name="system">An <see cref="ActivitySystem"/>.</param>
    public static string? TimeContrast(long end, int system)
    {
        var isStarRace = system == (int)ActivitySystem.StarLevel;
        if (isStarRace && Events.StarOpenState == StarOpenType.notjoin) return TheStarCountDown();
        if (Events.StarOpenState is StarOpenType.hide or StarOpenType.notjoin) return null;
        var left = TimeSpan.FromMilliseconds(end - severTime);
        if (left.TotalMinutes < 1)
        {
            if (end != 0 && Events.StarOpenState != StarOpenType.last) Events.StarOpenState = StarOpenType.last;
            return null;
        }
        if (!isStarRace) return null;
        return left.Days > 0 ? $"{left.Days}d{left.Hours}h"
            : left.Hours > 0 ? $"{left.Hours}h{left.Minutes}m"
            : $"{left.Minutes}:{left.Seconds:00}";
    }

    /// <summary>Until the last day of the star race is over; empty in its last hour.</summary>
    public static string? TheStarCountDown()
    {
        var events = ActControl.I;
        events.StarLast = false;
        // The day may have changed since anybody asked.
        events.isOpenStarLevel();
        var left = UntilMidnight(events.staRremainingDay + 1);
        if (left.Days == 7) return Fill("ZZdXXhYYmin", left, days: 0);
        if (left.TotalHours < 1)
        {
            events.StarLast = true;
            return "";
        }
        var text = Fill("ZZdXXhYYm", left, left.Days);
        // Nobody reads "0d".
        return left.Days == 0 ? text.Split('d', 2)[^1] : text;
    }

    /// <summary>12:05. A race that is over waits for its chest to be opened.</summary>
    public static string? LightTimeContrast(long end, int system)
    {
        if (Events.IsOpenLightning is LightningType.endnotopenbox or LightningType.endopenbox) return null;
        var left = TimeSpan.FromMilliseconds(end - severTime);
        if (left.TotalSeconds >= 1 || !connect) return $"{Math.Max(0, (int)left.TotalMinutes)}:{Math.Max(0, left.Seconds):00}";
        if (end != 0 && Events.IsOpenLightning == LightningType.normal)
        {
            Events.IsOpenLightning = LightningType.endnotopenbox;
            MsgDispatcher.SendMessage(GameEvent.LIGHTINIT);
        }
        return null;
    }

    static string Fill(string key, TimeSpan left, int days) => GameFrameEntry.GetModule<LangModule>().Get(key)
        .Replace("XX", $"{left.Hours}").Replace("YY", $"{left.Minutes}").Replace("ZZ", $"{days}");
}
