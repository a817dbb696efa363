namespace Varnlake.Content;

static partial class Kit
{
    const float BelowAwning = 188, AboveFoot = 88;

    /// <summary>
    /// A window that is as high as its rows, one below the other, with a cross to close it by. What window code switches off
    /// leaves no gap.
    /// </summary>
    /// <param name="close">What window code calls the cross; none is a window without one.</param>
    public static RectNode Window(Shown title, float width, string? close, params Node[] rows) =>
        Window(Hue.Lagoon, title, width, close, rows);

    /// <summary>In the color of what it is about.</summary>
    public static RectNode Window(Hue frame, Shown title, float width, string? close, params Node[] rows) =>
        Grow(Window(frame, title, width, 0, close == null ? [] : [CloseButton(close)]), rows);

    /// <summary>A question or a message, as high as its rows.</summary>
    public static RectNode Notice(Hue frame, float width, params Node[] rows) => Grow(Notice(frame, width, height: 0), rows);

    static RectNode Grow(RectNode sheet, Node[] rows)
    {
        foreach (var part in sheet.Children) part.Add(new IgnoreLayout());
        sheet.Add(new Column { Padding = new Border(0, AboveFoot, 0, BelowAwning), Spacing = 32, Align = new Vector2(.5f, 1) });
        sheet.Add(new SizeFitter { Height = true });
        foreach (var row in rows) row.SetParent(sheet);
        return sheet;
    }
}
