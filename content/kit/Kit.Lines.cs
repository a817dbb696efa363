namespace Varnlake.Content;

// Things side by side and below each other. What window code hides closes up.
static partial class Kit
{
    /// <summary>Side by side, the whole of them in the middle.</summary>
    public static RectNode Across(float gap, params Node[] pieces) => new("across")
    {
        Size = new Vector2(Length(pieces, 0, gap), pieces.Max(p => ((RectNode)p).Height)),
        With = { new Row { Spacing = gap, Align = new Vector2(.5f) }, pieces },
    };

    /// <summary>Below each other, the first on top.</summary>
    public static RectNode Down(float gap, params Node[] pieces) => new("down")
    {
        Size = new Vector2(pieces.Max(p => ((RectNode)p).Width), Length(pieces, 1, gap)),
        With = { new Column { Spacing = gap, Align = new Vector2(.5f, 1) }, pieces },
    };

    static float Length(Node[] pieces, int axis, float gap) => pieces.Sum(p => ((RectNode)p).Size[axis]) + gap * (pieces.Length - 1);

    /// <summary>
    /// A list that scrolls, as long as window code makes it. <paramref name="called"/> is its <see cref="DynamicList"/>, and the row
    /// is what it copies.
    /// </summary>
    public static RectNode Scroll(string called, float width, float height, float gap, RectNode row)
    {
        var view = new ScrollView();
        var list = new DynamicList { scrollView = view, prefabItem = row, SpacingSize = new Vector2(0, gap) };
        var content = new RectNode(called) { AnchorMin = new Vector2(0, 1), AnchorMax = Vector2.One, Pivot = new Vector2(0, 1), Size = new Vector2(width, height), With = { list, row } };
        view.Content = content;
        return new RectNode("scroll") { Size = new Vector2(width, height), With = { new EmptyGraphic(), new ClipRect(), view, content } };
    }
}
