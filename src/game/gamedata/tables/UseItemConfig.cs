namespace Varnlake;

/// <summary>A booster, or a chest that can be won.</summary>
public sealed class UseItemConfig : BaseConfig
{
    public int id;
    public string name = "", describe = "";

    /// <summary>The group it belongs to, see <see cref="ItemGroup"/>.</summary>
    public int type;
    public int openType;

    /// <summary>What it takes to open the chest.</summary>
    public int itemvalue;
    public string[] propParams = [];
    public int unlockedLevel;
    public int price;
    public int[] chestcoins = [];
    public string[] chestItems = [];
    public string language = "";

    /// <summary>Boosters in a pack, 1 if a video pays for one, then the price of the first pack, the second and so on.</summary>
    public int[] wholesalePrice = [];

    public override object UniqueID => id;
}

/// <summary>What <see cref="UseItemConfig.type"/> tells apart.</summary>
public enum ItemGroup { Prop = 3, StarChest, WinChest, BarrierChest, StarXChest, RankChest, CollectChest }
