using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The game is seen through it.</summary>
sealed class ADMaskView : WindowView<ADMaskUI>
{
    protected override RectNode Make() => View(Group(0, 0).Having(new EmptyGraphic()).Stretch());
}
