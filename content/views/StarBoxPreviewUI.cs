using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class StarBoxPreviewView : WindowView<StarBoxPreviewUI>
{
    protected override RectNode Make() => View(
        Window("Ui.StarBox", 800, "BtnClose",
            Group(620, 270, Glow(520, .3f), Picture("box_star", 270)),
            Across(20, CurrencyRewardView.Gift(176)).Called("Prizes"),
            Group(620, 100, TallBar(Hue.Sun, "Fill", 520, .4f).At(20, 0), Picture("item_2002", 118).At(-240, 2),
                Text(Hue.Sun, Live("FillTxt", "48/110"), 50, 360).At(20, 0)),
            Text("Ui.StarBoxInfo", Style.Body, 620, 2),
            MainButton("Sure").Called("BtnPlay")));
}
