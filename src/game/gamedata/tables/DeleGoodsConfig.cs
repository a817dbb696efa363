namespace Varnlake;

/// <summary>A good in the catalogue, which goes by texts.</summary>
public sealed class DeleGoodsConfig : BaseConfig
{
    public string id = "", title = "", title2 = "";
    public int select;
    public string model = "";
    public int[] belong = [];

    public override object UniqueID => id;
}
