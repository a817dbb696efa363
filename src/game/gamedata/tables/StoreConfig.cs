namespace Varnlake;

/// <summary>Something that the shop sells.</summary>
public sealed class StoreConfig : BaseConfig
{
    /// <summary>A <see cref="Type"/>.</summary>
    public const int CoinsForVideo = 6;

    public int id;
    public string productInfo = "", productID = "";

    public int Type;
    public int price;
    public string Money = "";
    public int coinCount;
    public int TL;

    /// <summary>Boosters that come with it, each with its number.</summary>
    public List<ListArrayInt> GetProp = [];
    public string Hot = "";
    public int extra;
    public string Title = "", Interval = "";
    public int Lite;
    public string Icon = "", Tag = "";
    public bool InMarketing;
    public string LangKey = "";

    public override object UniqueID => id;
}
