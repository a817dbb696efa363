namespace Varnlake;

/// <summary>The egg hunt: what is found in levels opens one chest after the other.</summary>
partial class ActMode
{
    /// <summary>Found in this level. They count once the level is won.</summary>
    public int CollectCount_Level { get; set; }

    /// <summary>With the last level.</summary>
    internal int EggsWon { get; private set; }

    /// <summary>What a defeat costs of them.</summary>
    internal int EggsAtStake => Player.IsCollectOpen && !Player.IsHard ? CollectCount_Level : 0;

    /// <summary>All that are held, and those that the menu has not shown yet.</summary>
    public int CollectCount { get => Data.collectCount; set => Data.collectCount = value; }
    public int CollectCount_Just { get => Data.collectCount_Just; set => Data.collectCount_Just = value; }

    /// <summary>The chest that eggs are gathered for.</summary>
    public int CollectID { get => Data.collectID; set => Data.collectID = value; }

    /// <summary>When it ends this week.</summary>
    public DateTime CollectTime { get => Data.collectTime; set => Data.collectTime = value; }

    /// <summary>Eggs come on the days of the star exchange.</summary>
    public bool IsCollectOpen => Player.IsCollectOpen && ActControl.I.IsCollectTimeOpen() && Player.GetDesignMode();

    /// <summary>Nothing is given for no egg at all, or it would never end.</summary>
    public bool IsCollectCanGet => CollectCount > 0 && Data.collectID < Player.CollectChestList.Count && IsCollectOpen
        && CollectCount >= Player.GetCollectChestConfigByID(Data.collectID).price;

    /// <summary>What lies in a chest for eggs.</summary>
    public List<BaseConfig.ListArrayInt> GetCollectGift(int number) => Player.CollectChestList.Count == 0 ? []
        : GetGift(Player.GetCollectChestConfigByID(number))?.ActivityReward ?? [];

    /// <summary>
    /// A level is won, or was played for nothing but gain, and its eggs count. The first ones of a week begin it, or the menu would take
    /// them for those of the last.
    /// </summary>
    internal void BankEggs()
    {
        var found = EggsWon = CollectCount_Level;
        if (found == 0) return;
        TryShowCollectBtn();
        (CollectCount, CollectCount_Just, CollectCount_Level) = (CollectCount + found, CollectCount_Just + found, 0);
    }

    /// <summary>Opens the chest that eggs were gathered for.</summary>
    /// <param name="anchors">Where its things fly off, in turn.</param>
    public void GetCollectReward(params RectNode[] anchors) => RewardAni(TakeEggChest()?.ActivityReward ?? [], [.. anchors]);

    private partial bool IsEggChestDue => IsCollectCanGet;

    private partial GiftRewardConfig? TakeEggChest()
    {
        var (number, chests) = (CollectID, Player.CollectChestList);
        if (number >= chests.Count || CollectCount < chests[number].price) return null;
        if (chests[number].price != 0) (CollectCount, CollectCount_Just) = (CollectCount - chests[number].price, 0);
        GoToNextChest();
        return Take(chests[number], "Collect", number);
    }

    /// <summary>
    /// What is too much for one counts for the next, and after the last for the first of a new round. Where that one costs nothing, the
    /// rounds would never end.
    /// </summary>
    void GoToNextChest()
    {
        var chests = Player.CollectChestList;
        if (++CollectID < chests.Count) return;
        if (chests[^1].price > 0) CollectID = 0;
        else ClearCollect();
    }

    /// <summary>Tells the menu whether to show the way to it. Each week begins with the first chest, once all that was earned is paid.</summary>
    public void TryShowCollectBtn()
    {
        if (IsCollectOpen && ActControl.I.IsCollectExpire())
            DataManagerPool.Instance.Transact(() =>
            {
                while (IsCollectCanGet)
                {
                    CollectCount -= Player.CollectChestList[CollectID].price;
                    PayLate(GetCollectGift(CollectID));
                    GoToNextChest();
                }
                ClearCollect();
                OnSave();
            });
        MsgDispatcher.SendMessage(GameEvent.SetCollectBtn, IsCollectOpen);
    }

    public void LimitShowCollectUI() => TryShowCollectBtn();

    void ClearCollect() => (CollectCount, CollectCount_Just, CollectCount_Level, CollectID) = (0, 0, 0, 0);
}

partial class ActivityData
{
    public int collectID;
    public DateTime collectTime;
    public int collectCount, collectCount_Just;
}
