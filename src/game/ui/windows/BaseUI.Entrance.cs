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

    /// <summary>Quickly, but not with a jump. Before the window goes all has to be in its place.</summary>
    IEnumerator FinishByPress(Sequence story)
    {
        const double Rush = .1;
        while (story.IsRunning && !Engine.Current.Input.IsPressed) yield return null;
        for (var end = Now + Rush; story.IsRunning && !IsLeaving && Now < end;)
        {
            story.Hurry(end - Now);
            yield return null;
        }
        story.Finish();
    }
}
