using System.Diagnostics.Tracing;

namespace GameFrame.Debugger;

/// <summary>Whether the program can be measured from outside, whether somebody does, and its memory.</summary>
public sealed class ProfilerInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var sources = EventSource.GetSources();
        DrawTable(gui, "Profiler Information",
            ("Supported", sources.Any()),
            ("Enabled", sources.Any(static source => source.IsEnabled())),
            ("Mono Used Size", GetByteLengthString(GC.GetTotalMemory(forceFullCollection: false))),
            ("Mono Heap Size", GetByteLengthString(GC.GetGCMemoryInfo().TotalCommittedBytes)),
            ("Total Allocated Memory", GetByteLengthString(Environment.WorkingSet)));
    }
}
