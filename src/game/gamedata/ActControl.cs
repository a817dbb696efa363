namespace Varnlake;

/// <summary>The events that run by the server's clock.</summary>
public sealed partial class ActControl : ControlBase<ActControl>
{
    /// <summary>As milliseconds; dates end soon after it.</summary>
    const long Year9000 = 221_845_392_000_000;

    /// <summary>
    /// Milliseconds that the server is ahead of this device's <see cref="TimeHelper">timestamp</see>; 0 until it has told them.
    /// </summary>
    public long timeDifference { get; internal set; }

    /// <param name="time">Of the server, in Unix milliseconds. One that no calendar has says nothing.</param>
    public void OnServerTime(long time)
    {
        if (time is <= 0 or >= Year9000) return;
        TimeData.ReceiveServerTime(time);
        timeDifference = time - TimeHelper.ToTimestampLong(Engine.Current.Clock.Now);
    }
}
