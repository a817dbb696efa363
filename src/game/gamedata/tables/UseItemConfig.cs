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

    /// <summary>What it holds goes by the row's group; the names below tell it apart.</summary>
    public int[] wholesalePrice = [];

    public override object UniqueID => id;

    /// <summary>0 where the row is too short.</summary>
    int Number(int at) => wholesalePrice.ElementAtOrDefault(at);

    // ---- boosters: the size of a pack, 1 if a video pays for one, then the price of the first pack, the second and so on

    public int PackSize => Math.Max(1, Number(0));
    public bool HasVideo => Number(1) == 1;

    /// <param name="bought">Packs that the player has bought before. The last price stays.</param>
    public int PackPrice(int bought) => Number(Math.Min(wholesalePrice.Length - 1, bought + 2));

    // ---- offers for stars: the pictures

    public string Ground => $"cube_{Number(0)}";
    public string Arrow => $"dir_{Number(1)}";

    // ---- prizes of the week: from place to place

    public bool IsForPlace(int place) => wholesalePrice is [var first, var last, ..] && first <= place && place <= last;
}

/// <summary>What <see cref="UseItemConfig.type"/> tells apart.</summary>
public enum ItemGroup { Prop = 3, StarChest, WinChest, BarrierChest, StarXChest, RankChest, CollectChest }
