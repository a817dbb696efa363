using System.Runtime.InteropServices;

namespace Awning;

/// <summary>
/// Clears away what loading leaves behind. The garbage collector by itself looks only when more is asked for, and a game that
/// runs steadily asks for nothing. While it is played that happens beside it; the freed memory goes back to the system when
/// nobody minds a pause.
/// </summary>
sealed partial class MemoryTrimmer(ITimeSource time)
{
    /// <summary>Bytes allocated since the last time, from which on it is worth the work.</summary>
    const long Much = 16 << 20;

    /// <summary>Bytes in a second below which nothing is being loaded.</summary>
    const long Calm = 1 << 20;

    long cleared, seen;
    double next;

    /// <summary>To be called in each frame.</summary>
    public void Check()
    {
        if (time.Seconds < next) return;
        next = time.Seconds + 1;
        var allocated = GC.GetTotalAllocatedBytes();
        var isCalm = allocated - seen < Calm;
        seen = allocated;
        if (!isCalm || allocated - cleared < Much) return;
        cleared = allocated;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false, compacting: false);
    }

    /// <summary>Everything stands for up to fifty milliseconds.</summary>
    public static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (!OperatingSystem.IsLinux()) return;
        try { ReturnFreeMemory(0); }
        catch (EntryPointNotFoundException) { } // only the usual C library keeps so much that it has this call
    }

    /// <summary>
    /// To be called before a graphics driver is loaded. One that draws in software keeps its pictures with the C library, which by itself
    /// puts large ones among small ones after a while, and gives each thread a heap of its own: what is freed there never comes back.
    /// </summary>
    public static void PrepareForDriver()
    {
        const int TrimFrom = -1, MapFrom = -3, Heaps = -8;
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            SetAllocation(Heaps, 2);
            SetAllocation(TrimFrom, 1 << 20);
            SetAllocation(MapFrom, 1 << 20);
        }
        catch (EntryPointNotFoundException) { } // as below
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetAllocation(int what, int value);

    /// <summary>What the graphics driver has freed: tens of megabytes when it draws in software.</summary>
    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int ReturnFreeMemory(nuint keep);
}
