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
        var held = Math.Max(used, GC.GetGCMemoryInfo().TotalCommittedBytes);
        DrawTable(gui, "Profiler Information",
            ("Supported", sources.Any()),
            ("Enabled", sources.Any(static source => source.IsEnabled())),
            ("Mono Used Size", GetByteLengthString(used)),
            ("Mono Heap Size", GetByteLengthString(held)),
            ("Total Allocated Memory", GetByteLengthString(Environment.WorkingSet)));
    }
}
