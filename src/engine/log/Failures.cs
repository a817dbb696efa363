namespace Awning;

/// <summary>
/// Keeps failures small: an error in one hook, coroutine, tween or listener is written with its stack, and the frame goes on.
/// The same error from the same place is written once a second, with a count of what was left out.
/// </summary>
public sealed class Failures(Clock clock)
{
    const int Most = 500;

    readonly Dictionary<(string Where, string What), (double Written, int Skipped)> seen = [];

    /// <summary>All failures since the start, also those not written.</summary>
    public int Count { get; private set; }

    public void Report(Exception error, string where)
    {
        Count++;
        var key = (where, error.GetType().Name + error.Message);
        var known = seen.TryGetValue(key, out var last);
        if (known && clock.RealTime - last.Written < 1)
        {
            seen[key] = (last.Written, last.Skipped + 1);
            return;
        }
        // Messages may tell a number that changes all the time.
        if (seen.Count > Most) seen.Clear();
        seen[key] = (clock.RealTime, 0);
        Log.Exception(error, known && last.Skipped > 0 ? $"{where} ({last.Skipped} more before)" : where);
    }
}
