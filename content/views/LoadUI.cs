using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class LoadView : WindowView<LoadUI>
{
    protected override RectNode Make() => View(
        MarketScene.Morning().Stretch().Called("Back"),
        GameName().Called("Tittle"),
        Group(800, 300, TallBar(Hue.Sun, "Fill", 760).AtBottom(110), Text(Hue.Lagoon, Live("FillTxt", "Loading..."), 48).AtBottom(190))
            .AtBottom(0).Called("Foot"),
        // The bar says enough; the figure beside it never moves.
        Text(Live("Text", "0%")).Off());
}
