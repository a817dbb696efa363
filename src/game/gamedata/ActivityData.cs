namespace Varnlake;

/// <summary>
/// What is kept of lives and boosters between two runs, and of events, each of which adds its own part. Times are those of the device or
/// of the server, as <see cref="TimeData.GetNowDateTime"/> gives them; events end in milliseconds of the server.
/// </summary>
public sealed partial class ActivityData
{
    // ---- when things happened

    public string gameDayInterval = "";
    public long lastTime, timeDifference;
    public DateTime downLoadTime = DateTime.UnixEpoch, continuousExchangeTime;

    // ---- lives and boosters

    public int hp = 5;
    public DateTime lastRecoverTime = TimeData.GetNowDateTime();
    public DateTime InfiniteHpTime = Never;

    /// <summary>Seconds of play in which these boosters cost nothing.</summary>
    public int freeMagnet, freeClock, freeStars;

    /// <summary>Older versions kept when that ends.</summary>
    public DateTime propTime_Magnet = Never, propTime_AddTime = Never, propTime_AddStar = Never;

    // ---- the star box, the streak, and counts of a lifetime

    public int starBoxID = -1;
    public int successiveLevel, allPropCount, allFailCount;

    /// <summary>Marks what has not happened yet.</summary>
    internal static DateTime Never => new(2000, 1, 1);
}
