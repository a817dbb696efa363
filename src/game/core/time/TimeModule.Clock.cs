using System.Globalization;

namespace GameFrame;

// The time of day, deadlines and intervals. Durations are measured on the clock that only grows: when the date is set back, or
// summer time ends, nothing stands still. Only deadlines given as a date follow the date.
public sealed partial class TimeModule
{
    public delegate void CompleteHandler(int id);

    /// <param name="id">The timer.</param>
    /// <param name="remaining">What is left until the deadline of the same id, in the interval's unit; 0 without one.</param>
    public delegate void EveryHandle(int id, int remaining);

    const double Second = 1000, Minute = 60000;

    readonly TimerTable<Deadline> deadlines = new();
    readonly TimerTable<IntervalTimer> everySecond = new(), everyMilliSecond = new(), everyMinute = new();
    double lastSecondTick, lastMilliSecondTick, lastMinuteTick;

    /// <summary>Milliseconds since the program began, as of the last update.</summary>
    public double RealtimeSinceStartup { get; private set; }

    static Clock Clock => Engine.Current.Clock;
    double ModuleTime => (My.currentTime - My.start).TotalMilliseconds + My.serverOffset;

    public int SetCountDown(int seconds, CompleteHandler? complete, EveryHandle? every = null) =>
        AddDeadline(RealNow + seconds * Second, false, complete, every, everySecond);

    public int SetCountDownByMillisecond(int milliseconds, CompleteHandler? complete, EveryHandle? every = null) =>
        AddDeadline(RealNow + milliseconds, false, complete, every, everyMilliSecond);

    public int SetDeadLine(int seconds, CompleteHandler? complete, EveryHandle? every = null) =>
        SetDeadLineMs(seconds * Second, complete, every);

    public int SetDeadLineMs(double milliseconds, CompleteHandler? complete, EveryHandle? every = null) =>
        AddDeadline(milliseconds, true, complete, every, everySecond);

    public int SetDeadLineStr(string seconds, CompleteHandler? complete, EveryHandle? every = null) =>
        SetDeadLineMs(double.Parse(seconds, CultureInfo.InvariantCulture) * Second, complete, every);

    public int SetEverySecond(EveryHandle? every, int n) => AddInterval(everySecond, every, n);
    public int SetEveryMilliSecond(EveryHandle? every, int n) => AddInterval(everyMilliSecond, every, n);

    public int SetEveryMinute(EveryHandle? every, int n)
    {
        if (everyMinute.Count == 0) lastMinuteTick = RealNow;
        return AddInterval(everyMinute, every, n);
    }

    /// <summary>Ends the timer at once, of whatever kind it is, except loop timers.</summary>
    public void RemoveTime(int id)
    {
        deadlines.Remove(id);
        everySecond.Remove(id);
        everyMilliSecond.Remove(id);
        everyMinute.Remove(id);
        RemoveEngineTimer(id);
    }

    /// <summary>Milliseconds on the module clock, which is the server's once it has told the time.</summary>
    public double GetNowTime()
    {
        My.currentTime = Clock.Now;
        return ModuleTime;
    }

    /// <summary>Seconds on the clock of this device.</summary>
    public int GetNowTimeInt() => (int)GetNowTimeLong();

    public long GetNowTimeLong()
    {
        My.currentTime = Clock.Now;
        return SecondsTo(My.currentTime);
    }

    /// <summary>The coming midnight.</summary>
    public static int GetToDayZeroTime() => (int)SecondsTo(Clock.Now.Date.AddDays(1));

    /// <summary>The midnight after the coming one.</summary>
    public static int GetNextDayTwoTime() => (int)SecondsTo(Clock.Now.Date.AddDays(2));

    public static void SetStartTime(int year, int month, int day) => My.start = new DateTime(year, month, day);

    public void SetServerTime(double serverSeconds)
    {
        // Everything that counts seconds shows the server's time without waiting for the next one.
        if (!My.hasServerTime) lastSecondTick = double.NegativeInfinity;
        My.hasServerTime = true;
        My.serverOffset = serverSeconds * Second - (Clock.Now - My.start).TotalMilliseconds;
    }

    static double RealNow => Clock.RealTime * 1000;
    static long SecondsTo(DateTime time) => (time - My.start).Ticks / TimeSpan.TicksPerSecond;

    int AddDeadline(double at, bool isDate, CompleteHandler? complete, EveryHandle? every, TimerTable<IntervalTimer> table)
    {
        if (complete == null) return -1;
        var id = ++lastId;
        deadlines.Add(new Deadline(id, at, isDate, complete));
        if (every != null) table.Add(new IntervalTimer(id, 1, every));
        return id;
    }

    int AddInterval(TimerTable<IntervalTimer> table, EveryHandle? every, int n)
    {
        if (every == null) return -1;
        table.Add(new IntervalTimer(++lastId, n, every));
        return lastId;
    }

    void RunDeadlines()
    {
        deadlines.Settle();
        foreach (var deadline in deadlines)
        {
            if (deadline.Left(ModuleTime, RealtimeSinceStartup) > 0) continue;
            RemoveTime(deadline.Id);
            deadline.Handler(deadline.Id);
        }
    }

    void RunIntervals()
    {
        var now = RealtimeSinceStartup;
        if (now - lastSecondTick >= Second) Run(everySecond, ref lastSecondTick, Second);
        if (now > lastMilliSecondTick) Run(everyMilliSecond, ref lastMilliSecondTick, 1);
        if (everyMinute.Count > 0 && now - lastMinuteTick >= Minute) Run(everyMinute, ref lastMinuteTick, Minute);
    }

    void Run(TimerTable<IntervalTimer> table, ref double lastTick, double unit)
    {
        var delta = (RealtimeSinceStartup - lastTick) / unit;
        lastTick = RealtimeSinceStartup;
        table.Settle();
        foreach (var timer in table)
        {
            var left = deadlines.Find(timer.Id)?.Left(ModuleTime, RealtimeSinceStartup) ?? 0;
            timer.Call((int)(left / unit), delta);
        }
    }
}
