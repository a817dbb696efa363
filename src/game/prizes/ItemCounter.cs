namespace Varnlake;

/// <summary>Says how much the player has of something. What is won flies to it.</summary>
public sealed class ItemCounter : Component, INeedsRect
{
    public int item;
    public Image icon = null!;
    public Label number = null!;
}
