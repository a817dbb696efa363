namespace Varnlake;

/// <summary>
/// The time as the server knows it, texts for what is left of it, and things to do a little later. Times are moments, as Unix
/// milliseconds; only what the player reads follows the clocks here.
/// </summary>
public static partial class TimeData
{
    const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour, Month = 30 * Day;

    sealed class State
    {
        public bool connect;
        public int? curLeaveTime;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>The server has told the time since the program began, so nobody has turned the clock.</summary>
    public static bool connect { get => My.connect; internal set => My.connect = value; }

    /// <summary>What the server's clock shows, in Unix milliseconds.</summary>
    public static long severTime { get => ActControl.I.serverTime; set => ActControl.I.serverTime = value; }

    public static void ReceiveServerTime(long serverTime)
    {
        NLogger.Log(0, "ServeTimeHandle 143");
        connect = true;
    }

    /// <summary>This device's <see cref="TimeHelper">timestamp</see>.</summary>
    public static long GetCurrentLocTime() => TimeHelper.ToTimestampLong(Engine.Current.Clock.Now);

    /// <summary>What clocks show here and now: by the server once it has told the time, until then by this device.</summary>
    public static DateTime GetNowDateTime() => GetTime(severTime, milliseconds: true);

    /// <summary>What clocks show here at a moment, given in Unix time.</summary>
    public static DateTime GetTime(long count, bool milliseconds) =>
        Engine.Current.Clock.ToLocal(DateTime.UnixEpoch.AddMilliseconds(milliseconds ? count : count * 1000));

    /// <summary>
    /// For whatever counts from a moment that was noted: one that lies ahead was noted by a clock that was fast, and counts from now.
    /// </summary>
    internal static void CatchUp(ref DateTime noted, DateTime now)
    {
        if (noted > now) noted = now;
    }

    /// <summary>Monday is 1, Sunday 7.</summary>
    public static int GetWeek(long count, bool milliseconds) => ActDataConfig.NumberOf(GetTime(count, milliseconds));

    /// <summary>
    /// Whole days since the server was heard in an earlier run, -1 when it never was. It stays the same for the whole run.
    /// </summary>
    public static int GetLeaveTime()
    {
        if (My.curLeaveTime is { } known) return known;
        var before = Events.LastTime;
        My.curLeaveTime = before > 0 ? (int)TimeSpan.FromMilliseconds(severTime - before).TotalDays : 0;
        return before > 0 ? My.curLeaveTime.Value : -1;
    }
}
