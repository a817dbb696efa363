namespace Awning;

/// <summary>Between moments and what clocks show somewhere at any time of the year.</summary>
public static class Regions
{
    /// <summary>What clocks show there at this moment.</summary>
    public static DateTime ToLocal(this TimeZoneInfo region, DateTime utc) =>
        DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(utc, region), DateTimeKind.Local);

    /// <summary>The moment at which clocks there show this; the next one for an hour that summer time leaves out.</summary>
    public static DateTime ToUtc(this TimeZoneInfo region, DateTime local)
    {
        var time = DateTime.SpecifyKind(local, DateTimeKind.Unspecified);
        while (region.IsInvalidTime(time)) time = time.AddMinutes(30);
        return TimeZoneInfo.ConvertTimeToUtc(time, region);
    }

    /// <summary>A moment in Unix milliseconds.</summary>
    public static long ToUnix(this DateTime utc) => new DateTimeOffset(utc, TimeSpan.Zero).ToUnixTimeMilliseconds();
}
