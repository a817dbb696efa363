namespace Varnlake.UI.MainMenu;

/// <summary>Holds a place among the pop-ups for the window that shows them: another box may be opened there just before.</summary>
public sealed class LatePrizesUI : QueuePlace
{
    protected override void LetNextIn() => UIQueueManager.Instance.Close<LatePrizesUI>();
}
