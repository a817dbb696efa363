namespace Varnlake.Content;

/// <summary>The layers of the interface. All but the two lowest bring their own place in the draw order for the windows on them.</summary>
static class UIRoot
{
    public const string Path = "UI/UIRoot";

    public static Node Make() => new RectNode
    {
        With =
        {
            Layer("UIMain"),
            Layer("UIWindow"),
            Layer("UIPopup", SortingLayer.UIPopup),
            Layer("UITip", SortingLayer.UITip),
            Layer("UIAlert", SortingLayer.UIAlert),
            Layer("UIStory", SortingLayer.UIStory),
            Layer("UIMessage", SortingLayer.UIMessage),
            Layer("Loading", SortingLayer.UIMessage),
        },
    }.Stretch();

    static RectNode Layer(string name) => new RectNode(name).Stretch();

    static RectNode Layer(string name, SortingLayer place) => new RectNode(name)
    {
        With = { new Canvas { OwnOrder = true, SortingLayer = place }, new HitTester() },
    }.Stretch();
}
