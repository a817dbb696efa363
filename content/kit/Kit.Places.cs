namespace Varnlake.Content;

// Where a piece sits. Distances are in canvas units; a piece always turns and grows about its own middle.
static partial class Kit
{
    /// <summary>From the middle of what holds it, y up.</summary>
    public static RectNode At(this RectNode piece, float x, float y)
    {
        piece.Anchored = new Vector2(x, y);
        return piece;
    }

    /// <summary>So far inside an edge, and from the middle of that edge.</summary>
    public static RectNode AtTop(this RectNode piece, float inside, float x = 0) => piece.Pin(.5f, 1, x, inside);
    public static RectNode AtBottom(this RectNode piece, float inside, float x = 0) => piece.Pin(.5f, 0, x, inside);
    public static RectNode AtLeft(this RectNode piece, float inside, float y = 0) => piece.Pin(0, .5f, inside, y);
    public static RectNode AtRight(this RectNode piece, float inside, float y = 0) => piece.Pin(1, .5f, inside, y);

    /// <summary>So far inside both edges of a corner.</summary>
    public static RectNode AtTopLeft(this RectNode piece, float x, float y) => piece.Pin(0, 1, x, y);
    public static RectNode AtTopRight(this RectNode piece, float x, float y) => piece.Pin(1, 1, x, y);

    /// <summary>Distances count inwards from an edge, and as they are from a middle.</summary>
    static RectNode Pin(this RectNode piece, float right, float top, float x, float y)
    {
        piece.Anchor = new Vector2(right, top);
        // Only a column hangs by its edge: it gets longer as it gets more rows.
        var hangs = top != .5f && piece.Get<Column>() != null;
        if (hangs) piece.Pivot = piece.Pivot with { Y = top };
        var way = new Vector2(right == 1 ? -1 : 1, top == 1 ? -1 : 1);
        var half = new Vector2(right == .5f ? 0 : piece.Width / 2, top == .5f || hangs ? 0 : piece.Height / 2);
        return piece.At(way.X * (x + half.X), way.Y * (y + half.Y));
    }

    public static RectNode Turned(this RectNode piece, float degrees)
    {
        piece.LocalAngles = new Vector3(0, 0, degrees);
        return piece;
    }

    public static RectNode Scaled(this RectNode piece, float scale)
    {
        piece.LocalScale = new Vector3(scale);
        return piece;
    }

    /// <summary>Not there until window code switches it on.</summary>
    public static RectNode Off(this RectNode piece)
    {
        piece.Active = false;
        return piece;
    }
}
