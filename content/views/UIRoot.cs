namespace Varnlake.Content;

/// <summary>
/// The layers of the interface. All but the two lowest bring their own place in the draw order for the windows on them.
/// </summary>
static class UIRoot
{
    public const string Path = "UI/UIRoot";

    const int Ticks = 15;

    public static Node Make() => new RectNode
    {
        With =
        {
            new RectNode("UIMain").Stretch(),
            new RectNode("UIWindow").Stretch(),
            Layer("UIPopup", SortingLayer.UIPopup),
            Layer("UITip", SortingLayer.UITip),
            Layer("UIAlert", SortingLayer.UIAlert),
            Layer("UIStory", SortingLayer.UIStory),
            Layer("UIMessage", SortingLayer.UIMessage),
            Loading(),
        },
    }.Stretch();

    static RectNode Layer(string name, SortingLayer place) => new RectNode(name)
    {
        With = { new Canvas { OwnOrder = true, SortingLayer = place }, new HitTester() },
    }.Stretch();

    /// <summary>A ring of ticks over everything, hidden until a window takes its time to come.</summary>
    static RectNode Loading()
    {
        var ticks = Enumerable.Range(0, Ticks).Select(_ => Tick()).ToArray();
        var loading = Layer("Loading", SortingLayer.UIMessage);
        loading.LocalScale = Vector3.Zero;
        loading.Add(new Image { Color = Style.Cover });
        new RectNode("ring") { With = { new LoadImg { gms = ticks }, ticks } }.SetParent(loading);
        return loading;
    }

    /// <summary>It turns about the middle of the ring.</summary>
    static RectNode Tick() =>
        new("tick") { Size = new Vector2(14, 40), Pivot = new Vector2(.5f, -1.6f), With = { new Image { TakesHits = false } } };
}
