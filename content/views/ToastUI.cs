using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class ToastView : WindowView<ToastUI>
{
    /// <summary>
    /// Above the sheets of most windows, which may just show what it speaks of. The tip is higher than what is seen of it: that is the
    /// room between two.
    /// </summary>
    protected override RectNode Make() => View(
        Group(800, 112, Toast(Live("text", "Not enough coins"), 700).Having(new PopIn())).At(0, 520).Called("objTip"));
}
