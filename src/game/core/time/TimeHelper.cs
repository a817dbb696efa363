using System.Collections;
using System.Globalization;

namespace GameFrame;

/// <summary>
/// Conversions between dates, timestamps and texts. Timestamps count from 08:00 local time on the first day of 1970,
/// which makes them Unix time on a device in the zone UTC+8.
/// </summary>
public static class TimeHelper
{
    const string NotificationFormat = "yyyy-MM-dd HH:mm";

    public static readonly DateTime Origin = new(1970, 1, 1, 8, 0, 0, DateTimeKind.Local);

    static readonly int[] PartsOfTime = new int[4];

    public static int ToTimestamp(DateTime time) => (int)((time - Origin).Ticks / TimeSpan.TicksPerSecond);
    public static long ToTimestampLong(DateTime time) => (time - Origin).Ticks / TimeSpan.TicksPerMillisecond;

    public static DateTime ToDateTime(int seconds) => Origin.AddSeconds(seconds);
    public static DateTime ToDateTime(long milliseconds) => Origin.AddMilliseconds(milliseconds);

    public static string ToDateTimeString(int seconds) => ToDateTime(seconds).ToLongDateString();
    public static string ToDateTimeString(long milliseconds) => ToDateTime(milliseconds).ToLongDateString();

    public static string ToLongTimeString(int seconds) => ToDateTime(seconds).ToString("F");
    public static string ToLongTimeString(long milliseconds) => ToDateTime(milliseconds).ToString("F");

    /// <summary>3725 becomes 1:02:05.</summary>
    public static string ToHHMMSS(int seconds) => $"{seconds / 3600}:{seconds / 60 % 60:00}:{seconds % 60:00}";

    /// <summary>Days, hours, minutes and seconds, in an array that the next call writes again.</summary>
    public static int[] ToDDHHMMSSByArray(int seconds)
    {
        PartsOfTime[0] = seconds / 86400;
        PartsOfTime[1] = seconds % 86400 / 3600;
        PartsOfTime[2] = seconds % 3600 / 60;
        PartsOfTime[3] = seconds % 60;
        return PartsOfTime;
    }

    /// <summary>5042 becomes 5.042 and 65042 becomes 1:05.042.</summary>
    public static string MSecondToString(int milliseconds)
    {
        var (minutes, seconds) = (milliseconds / 60000, milliseconds % 60000 / 1000);
        return minutes == 0
            ? $"{seconds}.{milliseconds % 1000:000}"
            : $"{minutes}:{seconds:00}.{milliseconds % 1000:000}";
    }

    /// <summary>The first two numbers as 05:09; empty text for none.</summary>
    public static string ToMMSS(int[]? time) => time is { Length: > 0 } ? $"{time[0]:00}:{time[1]:00}" : "";

    public static string ToSDKNotificationformat(DateTime time) =>
        time.ToString(NotificationFormat, CultureInfo.InvariantCulture);

    /// <summary>When a notification is due that far from now; negative amounts do not count.</summary>
    public static string ToSDKNotificationData(float days, float hours, float minutes, float seconds) =>
        ToSDKNotificationformat(Engine.Current.Clock.Now
            .AddDays(Math.Max(0, days))
            .AddHours(Math.Max(0, hours))
            .AddMinutes(Math.Max(0, minutes))
            .AddSeconds(Math.Max(0, seconds)));

    /// <summary>Calls the action after so many seconds of game time.</summary>
    public static void Delay(float seconds, Action action) =>
        UpdateManager.Instance.Node.Need<TimerHelper>().StartCoroutine(WaitThen(seconds, action));

    /// <summary>When a notification is due at a fixed hour, so many days from today.</summary>
    public static string ToSDKNotificationFixedData(int days, int hour, int minute, int second) =>
        ToSDKNotificationformat(Engine.Current.Clock.Now.Date.AddDays(Math.Max(0, days)) + new TimeSpan(hour, minute, second));

    static IEnumerator WaitThen(float seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }
}

/// <summary>Carries the delayed calls, which end with the update hub.</summary>
public sealed class TimerHelper : Component;
