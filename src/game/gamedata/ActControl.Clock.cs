namespace Varnlake;

/// <summary>The server's clock, which goes on here between its answers.</summary>
partial class ActControl
{
    /// <summary>How far the server is ahead of this device, once it has told the time.</summary>
    TimeSpan? ahead;
    (DateTime Utc, double Real) last;

    /// <summary>What the server's clock shows at this moment, in Unix milliseconds. Until it has told them, this device's.</summary>
    public long serverTime
    {
        get => (UtcNow + (ahead ?? default)).ToUnix();
        internal set => ahead = DateTime.UnixEpoch.AddMilliseconds(value) - UtcNow;
    }

    /// <summary>
    /// Milliseconds that the server is ahead of this device's <see cref="TimeHelper">timestamp</see>; 0 until it has told them.
    /// </summary>
    public long timeDifference => ahead == null ? 0 : serverTime - TimeHelper.ToTimestampLong(Engine.Current.Clock.Now);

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
