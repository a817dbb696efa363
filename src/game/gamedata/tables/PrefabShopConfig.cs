namespace Varnlake;

/// <summary>A good that the player may buy for the shop.</summary>
public sealed class PrefabShopConfig : BaseConfig
{
    public const int ForVideo = -1;

    public int id;

    /// <summary>Its model, and the key of what it is called.</summary>
    public string name = "", info = "";

    /// <summary>Its price, or <see cref="ForVideo"/>.</summary>
    public int Coin;

    public override object UniqueID => id;
}
