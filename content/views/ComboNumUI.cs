using Varnlake.UI.MainMenu;
using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>Texts that float up over the racks: white edges keep them readable on everything.</summary>
sealed class ComboNumView : WindowView<ComboNumUI>
{
    protected override RectNode Make() => View(
        Floating(Live("Num", "Great!"), 92, 700).Off(),
        Floating(Live("StarNum", "+6"), 84, 300, Picture("item_2002", 96).At(0, 4)).Off());

    static RectNode Floating(Shown words, float size, float width, params Node[] inside)
    {
        var text = Text(Hue.Grape, words, size, width).Having(new CanvasGroup { TakesHits = false });
        text.Get<Label>()!.Style = TextStyle.Toy(Color.White) with { Plump = .03f, Outline = .13f };
        text.With.Add(inside);
        return text;
    }
}
