namespace Awning;

/// <summary>
/// How far a content can move in its viewport. One that is smaller counts as large as the viewport, around its pivot.
/// </summary>
readonly struct ScrollRoom
{
    /// <summary>Ways to the right and up, to the left and down; below 0 when it has been pulled over that end.</summary>
    readonly Vector2 ahead, back;

    public ScrollRoom(RectNode content, RectNode viewport)
    {
        var (box, view, scale, at) = (content.Box, viewport.Box, content.LocalScale, content.LocalPosition);
        var place = new Vector2(at.X, at.Y);
        var (a, b) = (place + box.Min * new Vector2(scale.X, scale.Y), place + box.Max * new Vector2(scale.X, scale.Y));
        var missing = Vector2.Max(Vector2.Zero, view.Size - (b - a));
        ahead = view.Min - (a - missing * content.Pivot);
        back = b + missing * (Vector2.One - content.Pivot) - view.Max;
    }

    /// <summary>Less than this is the noise of the last digits.</summary>
    public const float Grain = 0.01f;

    /// <summary>Way in the direction of a speed.</summary>
    public float Way(int axis, float direction) => direction > 0 ? ahead[axis] : back[axis];

    /// <summary>How far it lies over an end once moved by this much: positive over the right or upper one.</summary>
    public float Over(int axis, float moved = 0)
    {
        if (ahead[axis] - moved < -Grain) return moved - ahead[axis];
        return back[axis] + moved < -Grain ? back[axis] + moved : 0;
    }

    /// <summary>0 at the left and lower end, 1 at the other. With nothing to scroll it is the beginning: left and top.</summary>
    public Vector2 Position
    {
        get
        {
            var whole = ahead + back;
            return new Vector2(whole.X > Grain ? ahead.X / whole.X : 0, whole.Y > Grain ? ahead.Y / whole.Y : 1);
        }
    }

    /// <summary>The movement that leads to a normalized position.</summary>
    public Vector2 MoveTo(Vector2 position) => ahead - position * (ahead + back);
}
