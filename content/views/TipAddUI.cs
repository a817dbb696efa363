using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class TipAddView : WindowView<TipAddUI>
{
    protected override RectNode Make() => View(Hand().Called("Hand"));
}
