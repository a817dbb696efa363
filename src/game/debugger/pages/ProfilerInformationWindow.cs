using System.Diagnostics;
using System.Diagnostics.Tracing;

namespace GameFrame.Debugger;

/// <summary>Whether the program can be measured from outside, whether somebody does, and its memory.</summary>
public sealed class ProfilerInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var sources = EventSource.GetSources();
        var used = GC.GetTotalMemory(forceFullCollection: false);
        // The collector knows what it held when it last ran, which may be less than there is by now.
        var collector = GC.GetGCMemoryInfo();
        var held = Math.Max(used, collector.TotalCommittedBytes);
        var allocated = Environment.WorkingSet;
        using var process = Process.GetCurrentProcess();
        var reserved = Math.Max(allocated, process.PrivateMemorySize64);
        DrawTable(gui, "Profiler Information",
            ("Supported", sources.Any()),
            ("Enabled", sources.Any(static source => source.IsEnabled())),
            ("Enable Binary Log", false),
            ("Area Count", sources.Count()),
            ("Max Used Memory", GetByteLengthString(0)),
            ("Mono Used Size", GetByteLengthString(used)),
            ("Mono Heap Size", GetByteLengthString(held)),
            ("Used Heap Size", GetByteLengthString(collector.HeapSizeBytes)),
            ("Total Allocated Memory", GetByteLengthString(allocated)),
            ("Total Reserved Memory", GetByteLengthString(reserved)),
            ("Total Unused Reserved Memory", GetByteLengthString(reserved - allocated)),
            // The driver doesn't tell.
            ("Allocated Memory For Graphics Driver", GetByteLengthString(0)),
            ("Temp Allocator Size", GetByteLengthString(0)));
    }
}
