namespace GameFrame.Debugger;

public sealed class TimeInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var clock = Engine.Current.Clock;
        DrawTable(gui, "Time Information",
            ("Time Scale", $"{clock.Scale} [{Pace(clock.Scale)}]"),
            ("Realtime Since Startup", clock.RealTime),
            ("Time Since Level Load", clock.Time - Engine.Current.Scenes.EnteredAt),
            ("Time", clock.Time),
            ("Fixed Time", Math.Floor(clock.Time / Clock.Step) * Clock.Step),
            ("Unscaled Time", clock.UnscaledTime),
            ("Delta Time", clock.Delta),
            ("Fixed Delta Time", Clock.Step),
            ("Unscaled Delta Time", clock.UnscaledDelta),
            ("Maximum Delta Time", Clock.LongestFrame),
            ("Frame Count", clock.Frame));
    }

    static string Pace(float scale) => scale switch
    {
        <= 0 => "Pause",
        < 1 => "Slower",
        > 1 => "Faster",
        _ => "Normal",
    };
}
