using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Counters for what was won. That of the coins lies where the menu has it.</summary>
sealed class PurseView : WindowView<PurseUI>
{
    protected override RectNode Make() => View(
        Counter("item_2001", Live("CoinTxt", "1240"), 270).AtTopLeft(66, 41).Called("Purse"),
        Counter("item_3001", Live("BoosterTxt", "3"), 168).AtTopLeft(66, 153).Called("Booster"))
        .Having(new CanvasGroup { TakesHits = false });
}
