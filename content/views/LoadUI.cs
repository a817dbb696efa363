using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class LoadView : WindowView<LoadUI>
{
    protected override RectNode Make() => View(
        Picture("load_back").Stretch(),
        Name().AtTop(180),
        TallBar(Hue.Sun, "Fill", 760).AtBottom(150),
        Text(Hue.Lagoon, Live("FillTxt", "Loading..."), 48).AtBottom(230),
        // The bar says enough; the figure beside it never moves.
        Text(Live("Text", "0%")).Off());

    static RectNode Name()
    {
        var name = Text(Hue.Coral, Live("Tittle", "Varnlake"), 190, 980);
        name.Get<Label>()!.Style = Style.Title(Hue.Coral);
        name.Add(new Bend { Rise = 44 });
        return name;
    }
}
