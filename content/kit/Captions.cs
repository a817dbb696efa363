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
            if (words.Get<Label>() is not { } label || Room(label) is not ({ X: > 0 } and var room)) continue;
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

    /// <summary>A caption that is as wide as its words shares the room of what holds it.</summary>
    static Vector2 Room(Label label)
    {
        if (label.Get<SizeFitter>() is not { Width: true } || label.Rect.Parent is not RectNode above) return label.Rect.Size;
        var room = above.Size;
        var gap = above.Get<Row>()?.Spacing ?? 0;
        foreach (var beside in above.Children)
            if (beside != label.Node && beside is RectNode other) room.X -= other.Width + gap;
        return room;
    }
}
