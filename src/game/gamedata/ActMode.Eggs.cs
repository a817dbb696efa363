namespace Varnlake;

// Eggs found in levels.
partial class ActMode
{
    /// <summary>What lies in a chest for eggs.</summary>
    public List<BaseConfig.ListArrayInt> GetCollectGift(int number) => Player.CollectChestList.Count == 0 ? []
        : GetRewardConfig(int.Parse(Player.GetCollectChestConfigByID(number).propParams[0]))?.ActivityReward ?? [];

    /// <summary>
    /// A level is won, and its eggs count. The first ones of a week begin it, or the menu would take them for those of the last.
    /// </summary>
    void BankEggs()
    {
        if (CollectCount_Level == 0) return;
        var found = CollectCount_Level;
        TryShowCollectBtn();
        (CollectCount, CollectCount_Just, CollectCount_Level) = (CollectCount + found, CollectCount_Just + found, 0);
    }
}
