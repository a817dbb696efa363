using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>A thin band along an edge of the screen. Its text waits beyond the right end.</summary>
static class AntiAddictionView
{
    public static RectNode Make()
    {
        var text = Text(Live("AntiAddictionTxt", "适度游戏益脑,沉迷游戏伤身."), 30).Tinted(Style.OnDark).Snug();
        (text.Anchor, text.Pivot, text.Anchored) = (new Vector2(1, .5f), new Vector2(0, .5f), Vector2.Zero);
        var band = Group(1080, 50, Dim(), text).Having(
            new ClipRect(), new CanvasGroup { TakesHits = false }, new AntiAddiction { AntiAddictionTxt = text });
        (band.Anchor, band.Pivot) = (new Vector2(.5f, 1), new Vector2(.5f, 1));
        return band.Off();
    }
}
