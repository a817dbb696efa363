using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Nothing to see: the racks play.</summary>
sealed class JumpView : WindowView<JumpUI>
{
    protected override RectNode Make() =>
        View(Anywhere().Called("BtnBg"));
}
