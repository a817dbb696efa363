/*
 * Shows the clock's times, steps and frame counts, read at every draw. WholeSteps derives the
 * fixed times from the running ones, and Pace puts a word beside the time scale. Some rows share
 * one source, such as the delta and the smooth delta.
 */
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
            ("Fixed Time", WholeSteps(clock.Time)),
            ("Unscaled Time", clock.UnscaledTime),
            ("Fixed Unscaled Time", WholeSteps(clock.UnscaledTime)),
            ("Delta Time", clock.Delta),
            ("Fixed Delta Time", Clock.Step),
            ("Unscaled Delta Time", clock.UnscaledDelta),
            ("Fixed Unscaled Delta Time", Clock.Step),
            ("Smooth Delta Time", clock.Delta),
            ("Maximum Delta Time", Clock.LongestFrame),
            ("Maximum Particle Delta Time", Clock.LongestFrame),
            ("Frame Count", clock.Frame),
            ("Rendered Frame Count", clock.Frame),
            ("Capture Framerate", 0),
            ("Capture Delta Time", 0),
            ("In Fixed Time Step", false));
    }

    /// <summary>
    /// Rounds down to whole steps: if a step were 0.02 seconds, 1.05 seconds would hold 52 of them
    /// and give 1.04.
    /// </summary>
    static double WholeSteps(double seconds) => Math.Floor(seconds / Clock.Step) * Clock.Step;

    /// <summary>
    /// Zero and less are caught first, so "Slower" is left for scales between 0 and 1. Exactly 1
    /// gives "Normal".
    /// </summary>
    static string Pace(float scale) => scale switch
    {
        <= 0 => "Pause",
        < 1 => "Slower",
        > 1 => "Faster",
        _ => "Normal",
    };
}
