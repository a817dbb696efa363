namespace GameFrame;

/// <summary>A name that is too long for its place gets narrower before its letters get smaller.</summary>
public sealed class NarrowName : Component, IEachFrame
{
    const float Narrowest = .76f;

    string shown = "";
    float room;

    public void EachFrame()
    {
        var label = Get<Label>()!;
        if (label.Text == shown) return;
        shown = label.Text;
        if (room == 0) room = label.Rect.Width;
        var part = Math.Clamp(room / Math.Max(1, label.PreferredWidth), Narrowest, 1);
        label.Rect.Size = label.Rect.Size with { X = room / part };
        Node.LocalScale = new Vector3(part, 1, 1);
    }
}
