using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// Holds a place among the pop-ups for something that is none. When its turn comes it starts that work; whoever does it closes
/// the place, and if nobody does, it closes itself. A present that was opened meanwhile is taken first.
/// </summary>
public abstract class QueuePlace : BaseUI
{
    const float Longest = 10;

    protected override void OnCreate()
    {
        Run(CloseLater());
        GetArg<Action>(0)?.Invoke();
    }

    IEnumerator CloseLater()
    {
        yield return Wait.RealSeconds(Longest);
        yield return Wait.Until(static () => !Module.UIList.Values.OfType<IPresent>().Any());
        LetNextIn();
    }

    protected abstract void LetNextIn();
}

/// <summary>For the star box of the main menu.</summary>
public sealed class EmptyQueueUI : QueuePlace
{
    protected override void LetNextIn() => UIQueueManager.Instance.Close<EmptyQueueUI>();
}

/// <summary>For its collection, which may wait at the same time.</summary>
public sealed class EmptyQueue2UI : QueuePlace
{
    protected override void LetNextIn() => UIQueueManager.Instance.Close<EmptyQueue2UI>();
}
