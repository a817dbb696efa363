namespace Varnlake.UI.MainMenu;

/// <summary>Below a button at the side of the menu: its name, and what there is to know about it now.</summary>
public sealed class SideSign : Component
{
    public Node name = null!;
    public RectNode? now;

    /// <summary>For whoever knows the ways. Where nothing else is said, nothing stays.</summary>
    public void LeaveOutName()
    {
        name.Active = false;
        if (now == null)
        {
            Node.Active = false;
            return;
        }
        (Rect.Size, Rect.Anchored, now.Anchored) = (new Vector2(150, 50), Rect.Anchored with { Y = -4 }, Vector2.Zero);
        now.Get<Label>()!.Size = 31;
    }
}
