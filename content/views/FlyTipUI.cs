using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>"+50" where something was won.</summary>
sealed class FlyTipView : WindowView<FlyTipUI>
{
    protected override RectNode Make() => View(Text(Hue.Sun, Live("Count", "+50"), 76, 300).Off());
}
