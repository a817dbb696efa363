namespace Varnlake.UI.MainMenu;

/// <summary>Something that the market has from a level on.</summary>
public sealed class Finery : Component
{
    public int level;

    /// <summary>A smaller stall has nothing there to carry it.</summary>
    public bool isOnLargest;
}
