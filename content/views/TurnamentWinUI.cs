using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class TurnamentWinView : DuelEndView<TurnamentWinUI>
{
    protected override RectNode Make() => View(
        Glow(1300, .3f).At(0, 200),
        Window("Ui.YouWin", 900, 1010, Duel().AtTop(190), MainButton("Ui.Next").AtBottom(Style.Foot).Called("BtnGet"))
            .Called("Sheet"));
}
