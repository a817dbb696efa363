namespace Varnlake;

/// <summary>The events that run by the server's clock.</summary>
public sealed class ActControl : ControlBase<ActControl>
{
    /// <summary>
    /// Milliseconds that the server is ahead of this device's <see cref="TimeHelper">timestamp</see>; 0 until it has told them.
    /// </summary>
    public long timeDifference { get; internal set; }

    /// <param name="time">Of the server, in Unix milliseconds.</param>
    public void OnServerTime(long time)
    {
        TimeData.ReceiveServerTime(time);
        timeDifference = time - TimeHelper.ToTimestampLong(Engine.Current.Clock.Now);
    }
}
