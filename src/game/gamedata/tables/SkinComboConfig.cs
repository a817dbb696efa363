namespace Varnlake;

/// <summary>A look of the shop: one piece of each kind, and what it costs.</summary>
public sealed class SkinComboConfig : BaseConfig
{
    /// <summary>The same as its place in the table.</summary>
    public int id;

    /// <summary>The picture in the store.</summary>
    public int icon;
    public int wall, floor, slot, baseboard, widget, effect;

    /// <summary>Its place in the store, and 1 for the list of rare ones.</summary>
    public int index, level;

    /// <summary>How it is paid for: <see cref="Theme.Free"/>, <see cref="Theme.ForCoins"/> or <see cref="Theme.ForVideos"/>.</summary>
    public int get;

    /// <summary>Coins or videos.</summary>
    public int cost;

    public override object UniqueID => id;
}
