using System.Collections;

namespace GameFrame;

// How what lies on a window comes in.
public abstract partial class BaseUI
{
    /// <summary>
    /// A time line for the parts of the window. A press anywhere finishes it, calls included: whoever is in a hurry is never held
    /// up.
    /// </summary>
    protected Sequence Entrance()
    {
        var story = StartSequence();
        Run(FinishByPress(story));
        return story;
    }

    /// <summary>Faster and faster, but not with a jump. Before the window goes all has to be in its place.</summary>
    IEnumerator FinishByPress(Sequence story)
    {
        const double Rush = .1;
        while (story.IsRunning && !Engine.Current.Input.IsPressed) yield return null;
        if (story.IsRunning && SaysHowToSkip) Run(NoteClick());
        for (var (time, shown) = (0.0, 0.0); story.IsRunning && !IsLeaving && time < 1;)
        {
            time = Math.Min(1, time + Engine.Current.Clock.UnscaledDelta / Rush);
            var next = time * time;
            story.Hurry((next - shown) / (1 - shown));
            shown = next;
            yield return null;
        }
        story.Finish();
    }

    /// <summary>Words that ask for a click stand where buttons will come up. A double click there must hit none of them.</summary>
    private protected virtual bool SaysHowToSkip => false;

    /// <summary>Nobody has to press away what he has read and can't answer.</summary>
    /// <param name="way">What its button does.</param>
    private protected void GoesByItself(Action way)
    {
        const float Read = 6;
        After(Read, () =>
        {
            if (!IsLeaving && !IsDecided) IgnoreHurry();
            way();
        });
    }

    /// <summary>For windows that come up in the midst of play.</summary>
    private protected static void IgnoreHurry() => UpdateManager.Instance.StartCoroutine(KeepLatePresses());

    /// <summary>A press that comes a moment late was still meant for what was there before.</summary>
    static IEnumerator KeepLatePresses()
    {
        const double Late = .7;
        using var input = Engine.Current.Pointer.Lock();
        yield return Wait.RealSeconds(Late);
    }

    static IEnumerator NoteClick()
    {
        var pressed = Engine.Current.Input.Position;
        while (!Engine.Current.Input.IsReleased) yield return null;
        RunningGame.Get<DoubleClick>().BeginAnywhere(pressed);
    }
}
