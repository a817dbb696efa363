using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

sealed class BlackMaskView : WindowView<BlackMaskUI>
{
    protected override RectNode Make() => View(Dark().Having(new Button()).Called("Beside"));
}

sealed class BlackBgView : WindowView<BlackBgUI>
{
    protected override RectNode Make() => View(Dark());
}

sealed class QueueMaskView : WindowView<QueueMaskUI>
{
    protected override RectNode Make() => View(Dark());
}

/// <summary>Window code lifts the strip to the height of the advert: its own upper edge.</summary>
sealed class BotWhiteView : WindowView<BotWhiteUI>
{
    protected override RectNode Make()
    {
        var strip = Group(1080, 1920).Having(new Image { Color = Color.White, TakesHits = false });
        (strip.AnchorMin, strip.AnchorMax, strip.Pivot) = (new Vector2(.5f, 0), new Vector2(.5f, 0), new Vector2(.5f, 1));
        return View(strip.Called("bg"));
    }
}
