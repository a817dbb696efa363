namespace Varnlake.Content;

/// <summary>Whether the words of a view fit into it in each language that is shipped.</summary>
static class Captions
{
    /// <summary>Letters may get that much smaller before a caption looks lost in its piece.</summary>
    const float Smallest = .7f;

    /// <summary>One line for each caption and language that does not fit.</summary>
    public static IEnumerable<string> TooLong(Node view, Texts texts)
    {
        foreach (var words in view.GetAllBelow<UILangText>(inactiveToo: true))
        {
            if (words.Get<Label>() is not { } label || Room(label.Rect) is not ({ X: > 0 } and var room)) continue;
            var before = label.Text;
            foreach (var language in texts.Languages)
            {
                if (texts.Find(language, words.Key) is not { } text) continue;
                label.Text = text;
                if (Over(label, room) is > 1.02f and var over)
                    yield return $"'{words.Key}' is {(over - 1) * 100:0} % too long for its place in '{language}'.";
            }
            label.Text = before;
        }
    }

    /// <summary>How many times its room a caption takes when its letters are as small as they may get.</summary>
    static float Over(Label label, Vector2 room)
    {
        if (!label.Wraps) return label.PreferredWidth * (label.Shrinks ? Smallest : 1) / room.X;
        var size = label.Size;
        label.Size = size * Smallest;
        var over = label.PreferredHeight / room.Y;
        label.Size = size;
        return over;
    }

    /// <summary>What is as wide as its contents, be it a caption or a row with one, shares the room of what holds it.</summary>
    static Vector2 Room(RectNode part)
    {
        var isFitted = part.Get<SizeFitter>() is { } fitter && (fitter.Width || part.Get<Row>() != null);
        if (!isFitted || part.Parent is not RectNode above) return part.Size;
        var room = Room(above);
        if (above.Get<Row>() is not { } row) return room;
        foreach (var beside in above.Children)
            if (beside != part && beside is RectNode other) room.X -= other.Width + row.Spacing;
        return room;
    }
}
