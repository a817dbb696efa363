namespace Varnlake;

/// <summary>Whether each piece of the shop is chosen by itself, or all of them with a look.</summary>
public enum SkinChangeType { Single = 0, Theme = 1 }

public enum SkinType { Wall = 0, Floor = 1, Slot = 2 }

/// <summary>A look of the shop, and what the player still has to pay for it.</summary>
public sealed class Theme
{
    public const int Free = 0, ForCoins = 1, ForVideos = 2;

    public int id, level;

    /// <summary>One of the three above.</summary>
    public int get;

    /// <summary>Coins or videos that are left.</summary>
    public int cost;
}

/// <summary>What is kept of the player's shop: the pieces chosen, and those that are owned.</summary>
public sealed class SkinData
{
    public int wallID, floorID, slotID, baseID, widgetID, effectID;
    public int themeID;
    public List<int> wallList = [0], floorList = [0], slotList = [0];
    public List<Theme> themeList = [];
}
