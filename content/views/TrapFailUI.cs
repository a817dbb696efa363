using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>No set is left to be made: the goods can be shuffled.</summary>
sealed class TrapFailView : ReviveView<TrapFailUI>
{
    protected override string Title => "Ui.TrapFail";
    protected override string Question => "Ui.TrapInfo";
    protected override string GiveUp => "BtnClose";
    protected override int Video => 1007;
    protected override RectNode Gift() => Picture("item_3002", 260);
    protected override RectNode Amount() => Group(0, 0);
}
