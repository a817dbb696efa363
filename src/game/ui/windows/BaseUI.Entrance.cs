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

    static IEnumerator FinishByPress(Sequence story)
    {
        while (story.IsRunning)
        {
            if (Engine.Current.Input.IsPressed) story.Finish();
            yield return null;
        }
    }
}
