using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>A booster comes into the game: it stands in the light, a few of it for the player.</summary>
sealed class UnlockItemTipView : WindowView<UnlockItemTipUI>
{
    protected override RectNode Make() => View(
        Glow(1200, .5f).At(0, 110),
        Group(900, 1100,
            Ribbon(Hue.Coral, "Ui.NewProp", 760).AtTop(0).Having(new PopIn { delay = .06f }),
            Picture(Live("Icon", "item_3001"), 400).At(0, 130).Having(new PopIn { delay = .16f }),
            Text(Hue.Sun, Live("CountTxt", "+4"), 96, 240).At(190, -40).Having(new PopIn { delay = .34f }),
            Group(760, 150, Ground("card"), Text(Live("InfoTxt", "Clears one set for you."), 48, 690, 2)).At(0, -190)
                .Having(new PopIn { delay = .26f })).At(0, -80),
        Anywhere().Called("BtnGet"));
}
