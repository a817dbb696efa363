namespace Awning;

/// <summary>Turns the picture that the player sees softly into the next one, whatever has changed in it.</summary>
public sealed class Dissolve
{
    readonly Engine engine;
    readonly List<(double Seconds, Action Change, Func<bool>? IsReady)> changes = [];
    readonly List<DrawCommand> last = [];
    double length, since;
    Func<bool>? isWhole;
    bool isKept, isFading;

    internal Dissolve(Engine engine) => this.engine = engine;

    /// <summary>Something that has changed is not fully seen yet.</summary>
    public bool IsBusy => isFading || changes.Count > 0;

    /// <param name="seconds">That it takes.</param>
    /// <param name="change">Done at the end of this frame, once the old picture is kept.</param>
    /// <param name="isReady">The old picture stays until then, for what takes a few frames to stand there.</param>
    public void Over(double seconds, Action change, Func<bool>? isReady = null)
    {
        changes.Add((seconds, change, isReady));
        engine.VisualVersion++;
    }

    /// <summary>While it fades each frame has another picture.</summary>
    internal void Go()
    {
        if (isFading) engine.VisualVersion++;
    }

    /// <summary>What has to be drawn last in the picture that is being made. A change keeps what is seen, also while an earlier one fades.</summary>
    internal List<DrawCommand> Draw()
    {
        last.Clear();
        if (isFading) Fade();
        isKept = changes.Count > 0;
        if (isKept) last.Add(new DrawCommand { Sheet = SheetUse.KeepAll });
        return last;
    }

    void Fade()
    {
        if (IsWhole()) isWhole = null;
        else since = engine.Clock.UnscaledTime;
        var faded = 1 - (float)((engine.Clock.UnscaledTime - since) / length);
        isFading = faded > 0;
        if (isFading) last.Add(new DrawCommand { Sheet = SheetUse.ReturnAll, Faded = faded });
    }

    /// <summary>Whoever can't tell doesn't keep the old picture for it.</summary>
    bool IsWhole()
    {
        try { return isWhole?.Invoke() != false; }
        catch (Exception e)
        {
            engine.Failures.Report(e, nameof(Dissolve));
            return true;
        }
    }

    /// <summary>After the picture.</summary>
    internal void Change()
    {
        if (!isKept) return;
        (isKept, isFading, since) = (false, true, engine.Clock.UnscaledTime);
        (length, isWhole) = (changes[^1].Seconds, changes[^1].IsReady ?? isWhole);
        var due = changes.ToArray();
        // What they ask for meanwhile is the next picture's.
        changes.Clear();
        foreach (var (_, change, _) in due)
        {
            try { change(); }
            catch (Exception e) { engine.Failures.Report(e, nameof(Dissolve)); }
        }
    }
}
