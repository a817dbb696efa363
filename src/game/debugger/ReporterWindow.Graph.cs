namespace GameFrame.Debugger;

// How the game stood over time, in place of the chosen message.
public sealed partial class ReporterWindow
{
    /// <summary>Width of a sample: as many as fit beside each other are compared.</summary>
    const float graphSize = 4;

    int currentFrame = int.MaxValue;

    /// <summary>The last one stays chosen while new ones come, until somebody looks back.</summary>
    void DrawGraph(IConsoleGui gui)
    {
        if (samples.Count == 0) return;
        var last = samples.Count - 1;
        var chosen = (int)gui.Slider(Math.Min(currentFrame, last), 0, last);
        currentFrame = chosen == last ? int.MaxValue : chosen;
        var count = Math.Min(chosen + 1, (int)(Place.X / graphSize));
        var inView = samples.GetRange(chosen + 1 - count, count);
        DrawSample(gui, samples[chosen]);
        DrawItem(gui, "Max", $"{inView.Max(s => s.memory):0.000} mb   {inView.Max(s => s.fps):0.000} fps");
        DrawItem(gui, "Min", $"{inView.Min(s => s.memory):0.000} mb   {inView.Min(s => s.fps):0.000} fps");
    }
}
