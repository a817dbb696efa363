namespace Varnlake;

/// <summary>The events that run by the server's clock.</summary>
public sealed partial class ActControl : ControlBase<ActControl>
{
    /// <summary>As milliseconds; dates end soon after it.</summary>
    const long Year9000 = 221_845_392_000_000;

    /// <summary>How far the server is ahead of this device, once it has told the time.</summary>
    TimeSpan? ahead;
    (DateTime Utc, double Real) last;

    /// <summary>What the server's clock shows at this moment, in Unix milliseconds. Until it has told them, this device's.</summary>
    public long serverTime => new DateTimeOffset(UtcNow + (ahead ?? default), default).ToUnixTimeMilliseconds();

    /// <summary>
    /// Milliseconds that the server is ahead of this device's <see cref="TimeHelper">timestamp</see>; 0 until it has told them.
    /// </summary>
    public long timeDifference => ahead == null ? 0 : serverTime - TimeHelper.ToTimestampLong(Engine.Current.Clock.Now);

    /// <summary>Whole days since the server was last heard in an earlier run; -1 when it never was.</summary>
    public int LeaveTime { get; private set; }

    /// <param name="time">Of the server, in Unix milliseconds. One that no calendar has says nothing.</param>
    public void OnServerTime(long time)
    {
        if (time is <= 0 or >= Year9000) return;
        ahead = DateTime.UnixEpoch.AddMilliseconds(time) - UtcNow;
        TimeData.ReceiveServerTime(time);
        LeaveTime = TimeData.GetLeaveTime();
        GamControl.I.activityModel.LastTime = time;
    }

    /// <summary>The device's, which somebody may set back while the game runs: the server's goes on all the same.</summary>
    DateTime UtcNow
    {
        get
        {
            var (utc, real) = (Engine.Current.Clock.UtcNow, Engine.Current.Clock.RealTime);
            var back = last.Utc.AddSeconds(real - last.Real) - utc;
            if (back.TotalSeconds > 2) ahead += back;
            last = (utc, real);
            return utc;
        }
    }
}
