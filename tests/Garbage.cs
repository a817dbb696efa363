/// <summary>Counts what steady work leaves for the garbage collector.</summary>
static class Garbage
{
    /// <summary>
    /// Bytes that the work allocates each time. The runtime itself takes a little now and then while it optimizes hot code,
    /// so the quietest of a few rounds counts; real garbage is in each of them.
    /// </summary>
    public static long Of(Action work)
    {
        var least = long.MaxValue;
        for (var round = 0; round < 6 && least > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }

    /// <summary>The same over a hundred calls, a frame each.</summary>
    public static long OfFrames(Action frame) => Of(() =>
    {
        for (var i = 0; i < 100; i++) frame();
    });
}
