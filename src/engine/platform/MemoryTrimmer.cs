using System.Runtime;
using System.Runtime.InteropServices;

namespace Awning;

/// <summary>
/// Clears away what loading leaves behind. The garbage collector by itself looks only when more is asked for: a game that runs
/// steadily asks for nothing, and a window that opens would have to wait for it. While it is played that happens beside it; the freed
/// memory goes back to the system when nobody minds a pause.
/// </summary>
sealed partial class MemoryTrimmer
{
    /// <summary>Bytes allocated since the last time, from which on it is worth the work: for all memory, and for what is new in it.</summary>
    const long Much = 16 << 20, Some = 1 << 20;

    /// <summary>Seconds between two looks, and bytes in them below which nothing is being loaded.</summary>
    const double Beat = .1;
    const long Calm = 1 << 18;

    readonly Engine engine;
    long cleared, seen, collectedAt, moved;
    int collections;
    double next;
    bool hasSurvivors, hasFreed;

    public MemoryTrimmer(Engine engine)
    {
        this.engine = engine;
        // Else it may stop everything to put all memory in order, just when a window opens.
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
    }

    /// <summary>To be called in each frame.</summary>
    public void Check()
    {
        if (engine.Clock.Source.Seconds < next) return;
        next = engine.Clock.Source.Seconds + Beat;
        var allocated = GC.GetTotalAllocatedBytes() + engine.Bundles.LeftToCollector;
        var isCalm = allocated - seen < Calm;
        // Decoration may stumble.
        var isAtRest = engine.LastChange(Pace.Full) == moved;
        (seen, moved) = (allocated, engine.LastChange(Pace.Full));
        if (GC.CollectionCount(0) != collections) (collections, collectedAt) = (GC.CollectionCount(0), allocated);
        if (!isCalm) return;
        // Beside the game, but it begins and ends with a pause: it waits for a moment without motion, though not for ever.
        if (allocated - cleared >= (isAtRest ? Much : 2 * Much))
        {
            (cleared, hasFreed) = (allocated, true);
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false, compacting: false);
        }
        // A few milliseconds while nothing happens. What survives moves on the next time: else all of it would some day do so at once.
        else if (isAtRest && (hasSurvivors || allocated - collectedAt >= Some))
        {
            GC.Collect(hasSurvivors ? 1 : 0);
            hasSurvivors = !hasSurvivors;
        }
        // Pictures and models that went with it. The C library would keep their place, and after fifty levels that is 10 MB.
        else if (isAtRest && hasFreed)
        {
            hasFreed = false;
            Task.Run(ReturnFreeMemory);
        }
    }

    /// <summary>Everything stands for up to fifty milliseconds.</summary>
    public static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        ReturnFreeMemory();
    }

    /// <summary>What the graphics driver has freed: tens of megabytes when it draws in software.</summary>
    static void ReturnFreeMemory()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { ReturnFreeMemory(0); }
        catch (EntryPointNotFoundException) { } // only the usual C library keeps so much that it has this call
    }

    /// <summary>
    /// To be called before a graphics driver is loaded. One that draws in software keeps its pictures with the C library, which by itself
    /// puts large ones among small ones after a while, and gives each thread a heap of its own: what is freed there never comes back.
    /// What a frame takes must not go back each time, though: such a driver needs megabytes for one with many textures, and fetching
    /// them again takes longer than drawing it.
    /// </summary>
    public static void PrepareForDriver()
    {
        const int TrimFrom = -1, MapFrom = -3, Heaps = -8;
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            SetAllocation(Heaps, 2);
            SetAllocation(TrimFrom, 8 << 20);
            SetAllocation(MapFrom, 1 << 20);
        }
        catch (EntryPointNotFoundException) { } // as above
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetAllocation(int what, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int ReturnFreeMemory(nuint keep);
}
