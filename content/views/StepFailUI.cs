using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The moves are used up: there are a few more.</summary>
sealed class StepFailView : ReviveView<StepFailUI>
{
    protected override string Title => "Ui.StepFail";
    protected override string Question => "Ui.StepInfo";
    protected override string GiveUp => "BtnGiveUp";
    protected override int Video => 1004;
    protected override RectNode[] Free() => [OtherWay<Button>(Hue.Sky, "Ui.TakeBack", "ic_back", "Ui.Free").Called("BtnTakeBack").Off()];
    protected override RectNode Gift() => Picture("moves", 240);
    protected override RectNode Amount() => Group(360, 80, Text(Hue.Leaf, Live("MovesCount", "Moves + 5"), 62, 360));
}
