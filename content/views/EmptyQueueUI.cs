using Varnlake.UI.MainMenu;

namespace Varnlake.Content;

// Places among the pop-ups show nothing.

sealed class EmptyQueueView : WindowView<EmptyQueueUI>
{
    protected override RectNode Make() => new();
}

sealed class EmptyQueue2View : WindowView<EmptyQueue2UI>
{
    protected override RectNode Make() => new();
}

sealed class LatePrizesView : WindowView<LatePrizesUI>
{
    protected override RectNode Make() => new();
}
