namespace Varnlake;

/// <summary>Which way the reward window was reached.</summary>
public enum GiftType { Complete = 0, Star = 1, Champion = 2, Barrier = 3, Egg = 4 }

/// <summary>What gifts hold, and how the player gets it.</summary>
partial class ActMode
{
    const int None = -1;

    /// <summary>None when there is no such gift.</summary>
    public GiftRewardConfig? GetRewardConfig(int id)
    {
        var gift = !Player.GetDesignMode() && Tables.dicGiftRewardB.TryGetValue(id, out var reviewed)
            ? reviewed : Tables.dicGiftReward.GetValueOrDefault(id);
        // An item without its number is nothing, and whoever shows gifts counts on both.
        gift?.ActivityReward.RemoveAll(item => item?.datas is not [_, _, ..]);
        return gift;
    }

    public void AddReward(int id) => AddReward(GetRewardConfig(id));
    public void AddReward(GiftRewardConfig? gift) => AddReward(gift?.ActivityReward ?? []);

    /// <summary>All of it, or nothing if the program ends right then.</summary>
    public void AddReward(List<BaseConfig.ListArrayInt> items) => DataManagerPool.Instance.Transact(() =>
    {
        foreach (var item in items) AddReward(item);
    });

    /// <summary>Something without a number is nothing.</summary>
    public void AddReward(BaseConfig.ListArrayInt item)
    {
        if (item?.datas is [var id, var amount, ..]) Player.AddReward(id, amount);
    }

    /// <summary>
    /// Nobody gets a booster that he doesn't know yet, unless there is nothing else in the chest. Coins alone are only for those who
    /// know none of its boosters.
    /// </summary>
    int Draw(UseItemConfig chest)
    {
        var known = Enumerable.Range(0, chest.propParams.Length).Where(place => IsKnown(GetGift(chest, place))).ToList();
        if (known.Exists(HoldsMore)) known.RemoveAll(place => !HoldsMore(place));
        return GiftOf(chest, known.Count > 0 ? known[DataHelpTool.Range(0, known.Count)] : DataHelpTool.Range(0, chest.propParams.Length));

        bool HoldsMore(int place) => GetGift(chest, place)!.ActivityReward.Count > 1;
    }

    /// <summary>A booster is presented at the beginning of its level.</summary>
    static bool IsKnown(GiftRewardConfig? gift) => gift != null && gift.ActivityReward.TrueForAll(static item =>
        Tables.dicUseItem.GetValueOrDefault(BoosterOf(item.datas[0])) is not { type: (int)ItemGroup.Prop } booster
        || Player.Level > booster.unlockedLevel);

    /// <summary>That which an item gives for a while, else the item itself.</summary>
    static int BoosterOf(int item) => GameMode.IsTimed(item) ? item - 1000 : item;

    /// <summary>What lies in a chest; none when it has no such gift.</summary>
    /// <param name="place">Of the gift, from 0.</param>
    public GiftRewardConfig? GetGift(UseItemConfig chest, int place = 0) => GetRewardConfig(GiftOf(chest, place));

    /// <summary>The number of a gift; -1 when the chest hasn't so many.</summary>
    static int GiftOf(UseItemConfig chest, int place) =>
        int.TryParse(chest.propParams.ElementAtOrDefault(place), out var gift) ? gift : None;
}
