using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>A gift flies in: the large one for a video, the small one for nothing.</summary>
sealed class StickView : WindowView<StickUI>
{
    const float Width = 840;

    protected override RectNode Make() => View(
        Dark(), Glow(1100, .4f).At(0, 200),
        Window(Hue.Grape, "Ui.Gift", Width, 1000,
            Picture(Live("PropIcon", "item_3001"), 280).AtTop(190),
            Text(Live("InfoTxt", "A free hint!"), 52, 680).AtTop(490),
            Button<UIVideoBtn>(Hue.Grape, 620, 190,
                Picture("ic_video", 84).At(-230, 0),
                Text(Hue.Grape, Live("BuyTxt", "Claim"), 58, 330).At(10, 36),
                Picture(Live("MultiIcon", "item_3001"), 72).At(-70, -42),
                Text(Hue.Grape, Live("MultiCoinTxt", "3"), 50, 150).Align(TextAlign.Left).At(60, -42),
                Group(120, 110, Ground("badge"), Text(Hue.Coral, Live("MultiTxt", "x3"), 54, 100)).At(270, 60))
                .ForVideo(1016).AtBottom(216).Called("BtnAD"),
            Button<Button>(Hue.Leaf, 460, 116,
                Text(Hue.Leaf, Live("GetTxt", "Claim"), 44, 220).At(-90, 0),
                Picture(Live("SingleIcon", "item_3001"), 66).At(70, 0),
                Text(Hue.Leaf, Live("SingleCoinTxt", "1"), 44, 110).Align(TextAlign.Left).At(164, 0))
                .AtBottom(76).Called("BtnGet")).At(0, 20));
}
