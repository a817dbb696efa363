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
                Across(10, Text(Hue.Grape, Live("BuyTxt", "Claim"), 50).Snug(),
                    Picture(Live("MultiIcon", "item_3001"), 76), Text(Hue.Grape, Live("MultiCoinTxt", "3"), 50).Snug()).At(0, 34),
                ShowPrice(600, 42).At(0, -46),
                Group(112, 92, Ground("badge"), Text(Hue.Coral, Live("MultiTxt", "x3"), 50, 96)).At(304, 80))
                .ForVideo(1016).AtBottom(216).Called("BtnAD"),
            Button<Button>(Hue.Leaf, 460, 116,
                Across(10, Text(Hue.Leaf, Live("GetTxt", "Claim"), 44).Snug(),
                    Picture(Live("SingleIcon", "item_3001"), 66), Text(Hue.Leaf, Live("SingleCoinTxt", "1"), 44).Snug()))
                .AtBottom(76).Called("BtnGet")).At(0, 20));
}
