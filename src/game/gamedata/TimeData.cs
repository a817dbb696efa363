using System.Collections;

namespace Varnlake;

/// <summary>
/// The time that the server knows, and things to do a little later. They are done even when whoever asked for them is gone by
/// then.
/// </summary>
public static class TimeData
{
    const float Pause = 0.5f;
    const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    sealed class State
    {
        public bool connect;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>The server has told the time since the program began, so nobody has turned the clock.</summary>
    public static bool connect { get => My.connect; internal set => My.connect = value; }

    public static void ReceiveServerTime(long serverTime)
    {
        NLogger.Log(0, "ServeTimeHandle 143");
        connect = true;
    }

    /// <summary>What clocks show here and now: by the server once it has told the time, until then by this device.</summary>
    public static DateTime GetNowDateTime()
    {
        var clock = Engine.Current.Clock;
        if (ActControl.I.timeDifference == 0) return clock.Now;
        var server = TimeHelper.ToTimestampLong(clock.Now) + ActControl.I.timeDifference;
        return DateTime.UnixEpoch.AddMilliseconds(server) + (clock.Now - clock.UtcNow);
    }

    /// <summary>02:05:59; with days 01:02:05, which are days, hours and minutes; below an hour 05:59.</summary>
    public static string GetNormolTimeFormat(int seconds)
    {
        var (hours, minutes) = (seconds % Day / Hour, seconds % Hour / Minute);
        if (seconds >= Day) return $"{seconds / Day:00}:{hours:00}:{minutes:00}";
        return (hours > 0 ? $"{hours:00}:" : "") + $"{minutes:00}:{seconds % Minute:00}";
    }

    /// <summary>After half a second in which the game stands and nobody can touch anything: an advert may open in it.</summary>
    public static void InAction(Action? action) => UpdateManager.Instance.StartCoroutine(Frozen(action));

    /// <summary>After so many real seconds; the game runs from then on.</summary>
    public static void InAction(Action? action, float seconds) => UpdateManager.Instance.StartCoroutine(Released(action, seconds));

    public static void DelayAction(Action? action) => InAction(action);
    public static void DelayAction(Action? action, float seconds) => InAction(action, seconds);

    static IEnumerator Frozen(Action? action)
    {
        using (Engine.Current.Pointer.Lock())
        {
            Engine.Current.Clock.Scale = 0;
            yield return Wait.RealSeconds(Pause);
            Engine.Current.Clock.Scale = 1;
        }
        action?.Invoke();
    }

    static IEnumerator Released(Action? action, float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        Engine.Current.Clock.Scale = 1;
        action?.Invoke();
    }
}
