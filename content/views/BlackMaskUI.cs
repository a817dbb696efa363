using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class BlackMaskView : WindowView<BlackMaskUI>
{
    protected override RectNode Make() => View(Dark());
}
