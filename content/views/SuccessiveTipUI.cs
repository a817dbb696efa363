using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class SuccessiveTipView : WindowView<SuccessiveTipUI>
{
    const float Width = 860, Height = 980;

    protected override RectNode Make() => View(
        Group(Width, Height,
            Ground(Live("Bg", "Bg")),
            Cloth(Hue.Lagoon, Width), Cloth(Hue.Coral, Width).Called("RedCloth").Off(),
            Ribbon(Hue.Coral, "Ui.Streak", Width - 130).AtTop(-58),
            Across(34, Win(1), Win(2), Win(3)).AtTop(210),
            Text("Ui.StreakInfo", 46, 720, 3).AtTop(546),
            MainButton("Sure").AtBottom(Style.Foot).Called("BtnSure"),
            CloseButton("BtnClose")).Having(new EmptyGraphic()));

    /// <summary>The more wins, the more time.</summary>
    static RectNode Win(int wins) => Group(220, 310,
        Glow(260, .2f + .25f * wins), Picture("item_2003", 110 + 26 * wins).At(0, 66),
        Text(Hue.Coral, Live($"Seconds_{wins}", $"+{wins} s"), 52 + 8 * wins, 210).At(0, -54),
        Text(Live($"Wins_{wins}", $"Wins: {wins}"), 44, 240).At(0, -126));
}
