using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class LoadView : WindowView<LoadUI>
{
    protected override RectNode Make() => View(
        Backdrop(LoadingPicture.Texture),
        Text(Hue.Coral, Live("Tittle", "Varnlake"), 190, 1000).AtTop(190),
        TallBar(Hue.Sun, "Fill", 760).AtBottom(150),
        Text(Hue.Lagoon, Live("FillTxt", "Loading..."), 48).AtBottom(230),
        // The bar says enough; the figure beside it never moves.
        Text(Live("Text", "0%")).Off());

    static RectNode Backdrop(Texture picture) => new RectNode { With = { new Picture { Source = picture } } }.Stretch();
}
