using GameFrame;

namespace Varnlake.Content;

// Pieces that are as large as what is in them. What window code switches off leaves no gap.
public static partial class Kit
{
    const float BelowRibbon = 212, AboveFoot = 52, Gap = 20;

    /// <summary>A window with its rows one below the other, and the cross to close it by.</summary>
    public static RectNode Window(Shown title, float width, string close, params Node[] rows)
    {
        var sheet = Window(title, width, 0, CloseButton().AtTopRight(-30, -30).Called(close));
        foreach (var part in sheet.Children) part.Add(new IgnoreLayout());
        sheet.Add(new Column { Padding = new Border(0, AboveFoot, 0, BelowRibbon), Spacing = Gap, Align = new Vector2(.5f, 1) });
        sheet.Add(new SizeFitter { Height = true });
        return sheet.Holding(rows);
    }

    /// <summary>Side by side in the middle, as many as there are.</summary>
    public static RectNode Beside(float width, params Node[] pieces) => new RectNode("beside")
    {
        Size = new Vector2(width, 0),
        With = { new Row { Spacing = Gap, Align = new Vector2(.5f) }, new SizeFitter { Height = true } },
    }.Holding(pieces);

    /// <summary>In columns of one size, row after row.</summary>
    public static RectNode Tiled(int columns, Vector2 cell, params Node[] pieces) => new RectNode("tiled")
    {
        Size = new Vector2(columns * (cell.X + Gap) - Gap, 0),
        With = { new Grid { Cell = cell, Spacing = new Vector2(Gap), Columns = columns, Align = new Vector2(.5f, 1) }, new SizeFitter { Height = true } },
    }.Holding(pieces);

    static RectNode Holding(this RectNode piece, Node[] inside)
    {
        foreach (var part in inside) part.SetParent(piece);
        return piece;
    }
}
