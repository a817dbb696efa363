namespace Awning;

/// <summary>
/// Code for a shader takes a driver as long as several frames, but most keep it on the disk. So a worker thread goes through the warm-up
/// first, with a renderer of its own, and the main thread follows without being held up.
/// </summary>
sealed class DriverRehearsal
{
    volatile int left = int.MaxValue;

    /// <param name="workers">Have other things to do in between.</param>
    /// <param name="open">Makes the renderer, on their thread.</param>
    public DriverRehearsal(ISharedContext workers, Func<GlRenderer> open) => Task.Run(() =>
    {
        try
        {
            GlRenderer? renderer = null;
            while (left > 0 && workers.Use(() => left = (renderer ??= open()).Rehearse())) { }
            workers.Use(() => renderer?.FreeParts());
        }
        catch (Exception error) { Log.Exception(error, nameof(DriverRehearsal)); }
        left = 0;
    });

    /// <summary>By some steps, for the driver takes its time to write.</summary>
    public bool IsAheadOf(int steps) => left == 0 || left < steps - 9;
}
