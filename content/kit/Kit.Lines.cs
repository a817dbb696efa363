namespace Varnlake.Content;

// Things side by side and below each other. What window code switches off closes up.
static partial class Kit
{
    /// <summary>Side by side, the whole of them in the middle.</summary>
    public static RectNode Across(float gap, params Node[] pieces)
    {
        var row = Group(Length(pieces, 0, gap), pieces.Max(p => ((RectNode)p).Height), pieces);
        return row.Having(new Row { Spacing = gap, Align = new Vector2(.5f) }, new SizeFitter { Height = true });
    }

    /// <summary>Below each other, the first on top.</summary>
    public static RectNode Down(float gap, params Node[] pieces)
    {
        var column = Group(pieces.Max(p => ((RectNode)p).Width), Length(pieces, 1, gap), pieces);
        return column.Having(new Column { Spacing = gap, Align = new Vector2(.5f, 1) }, new SizeFitter { Height = true });
    }

    static float Length(Node[] pieces, int axis, float gap) =>
        pieces.Sum(p => ((RectNode)p).Size[axis]) + gap * (pieces.Length - 1);

    /// <summary>A list that scrolls, as long as window code makes it.</summary>
    /// <param name="called">What window code calls its <see cref="DynamicList"/>.</param>
    /// <param name="row">What that copies.</param>
    /// <param name="columns">So many side by side, spread over the width.</param>
    public static RectNode Scroll(string called, float width, float height, float gap, RectNode row, int columns = 1)
    {
        var across = columns < 2 ? 0 : (width - columns * row.Width) / (columns - 1);
        var content = Group(0, 0, row).Called(called);
        var scroll = Scroll(width, height, content);
        content.Having(new DynamicList
        {
            scrollView = scroll.Get<ScrollView>()!,
            prefabItem = row,
            SpacingSize = new Vector2(across, gap),
            RowOrColumnCount = columns,
        });
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new Vector2(0, 1), Vector2.One, new Vector2(0, 1));
        (content.Anchored, content.Size) = (Vector2.Zero, new Vector2(width, height));
        return scroll;
    }

    /// <summary>A window onto something higher, which hangs by its upper edge. Its height may change.</summary>
    public static RectNode Scroll(float width, float height, RectNode content)
    {
        (content.Anchor, content.Pivot, content.Anchored) = (new Vector2(.5f, 1), new Vector2(.5f, 1), Vector2.Zero);
        return Group(width, height, content).Having(new EmptyGraphic(), new ClipRect(), new ScrollView { Content = content });
    }
}
