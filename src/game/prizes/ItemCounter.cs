namespace Varnlake;

/// <summary>
/// Says how much the player has of something. What is won flies to it. Without a number it is a place that counts by itself, and
/// asks <see cref="UI.MainMenu.PurseUI.OnTheWay"/> what has not landed yet.
/// </summary>
public sealed class ItemCounter : Component, INeedsRect
{
    public int item;
    public Image icon = null!;
    public Label? number;
}
