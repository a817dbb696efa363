using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The head that the shout after a win and the windows behind it have in common.</summary>
static class WinCrown
{
    const float Width = 900, Top = 550, Overlap = 58;

    /// <param name="called">By the window, as a <see cref="WinHead"/>.</param>
    /// <param name="height">Of the paper below it; 0 has none.</param>
    public static RectNode Make(string called, float height, params Node[] onPaper)
    {
        var head = new WinHead
        {
            glow = Glow(1500).At(0, 470),
            ribbon = Ribbon(Hue.Coral, "Ui.Win", Width - 130).At(0, Top + Overlap - Frames.RibbonHeight / 2f).Called("Tittle"),
            stars =
            [
                Shows.Of("Anim_1").Scaled(1.5f).At(-250, 590), Shows.Of("Anim_3").Scaled(1.5f).At(250, 590),
                Shows.Of("Anim_2").Scaled(2.1f).At(0, 580),
            ],
        };
        Node[] paper = height == 0 ? [] : [Notice(Hue.Lagoon, Width, height, onPaper).At(0, Top - height / 2).Called("Sheet")];
        return Group(0, 0, [head.glow, .. paper, head.ribbon, .. head.stars]).Having(head).Called(called);
    }
}
