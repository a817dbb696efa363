using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class WelcomeView : WindowView<WelcomeUI>
{
    protected override RectNode Make() => View(
        Picture("load_back").Stretch(),
        GameName(),
        IconButton(Hue.Lagoon, "ic_gear").AtTopRight(26, 24).Called("BtnSet").Having(new PopIn { delay = 0.1f }),
        Button(Hue.Leaf, "Ui.Play", 460, 170).AtBottom(178).Called("BtnPlay").Having(new PopIn { from = 0 }),
        Text(Hue.Sky, "Ui.Welcome", 42, 640, 2).AtTop(590));
}
