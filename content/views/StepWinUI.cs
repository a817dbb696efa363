using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The moves that were left stand beside the box of stars.</summary>
sealed class StepWinView : WinView<StepWinUI>
{
    protected override RectNode[] Boxes => [Moves(), StarBox()];

    protected override RectNode Make() => View(Kit.Dark().Called("Dark"), Head());

    static RectNode Moves() => Vessel(
        Group(150, 150, Inset(150, 150), Text(Hue.Sky, Live("MovesTxt", "7"), 90, 130)).Called("StepCount"),
        Text("Ui.MovesLeft", 36, 204));
}
