namespace Varnlake;

/// <summary>Chests, and rewards of all kinds.</summary>
partial class GameMode
{
    /// <summary>What can be won, beside the boosters of <see cref="PropType"/>. A heart is a minute of lives without end.</summary>
    public const int CoinItem = 2001, StarItem = 2002, ClockItem = 2003, KeyItem = 2004, HeartItem = 2006, EggItem = 2007;

    /// <summary>Boosters that are free for a while.</summary>
    public const int FreeMagnet = 4005, FreeTime = 4006, FreeStars = 4007;

    /// <summary>The icons of rewards, which lie in "RewardIcon/".</summary>
    public readonly Dictionary<int, string> propDic = new()
    {
        [CoinItem] = "2001_big",
        [StarItem] = "Star",
        [ClockItem] = "Clock",
        [KeyItem] = "Key",
        [2005] = "2005",
        [HeartItem] = "2006",
        [EggItem] = "2007",
        [(int)PropType.Hint] = "3001",
        [(int)PropType.Refresh] = "3002",
        [(int)PropType.Freeze] = "3003",
        [(int)PropType.Stick] = "3004",
        [(int)PropType.Magnet] = "3005",
        [(int)PropType.AddTime] = "3006",
        [(int)PropType.AddStar] = "3007",
        [FreeMagnet] = "4005",
        [FreeTime] = "4006",
        [FreeStars] = "4007",
    };

    /// <summary>The videos that double what was in a box.</summary>
    public readonly Dictionary<GiftType, int> RewardADDic = new()
    {
        [GiftType.Complete] = 1014,
        [GiftType.Star] = 1006,
        [GiftType.Champion] = 1024,
        [GiftType.Barrier] = 1027,
    };

    readonly Dictionary<int, List<UseItemConfig>> chests = [];

    /// <summary>Holds for a while, as the booster 3005 does for free by 4005.</summary>
    public static bool IsTimed(int item) => item / 1000 == 4;

    public static int CoinsIn(GiftRewardConfig? gift) =>
        gift?.ActivityReward.Sum(static item => item?.datas is [CoinItem, var amount, ..] ? amount : 0) ?? 0;

    /// <summary>Takes anything that can be won, by its id. A key is one, whatever the amount.</summary>
    public void AddReward(int id, int amount)
    {
        switch (id)
        {
            case CoinItem: CoinChange(true, amount); return;
            case KeyItem:
                Ckey++;
                OnSave();
                break;
            case HeartItem: Events.AddInfiniteTime(amount); break;
            case FreeMagnet: Events.AddPropTime_Magnet(amount); break;
            case FreeTime: Events.AddPropTime_AddTime(amount); break;
            case FreeStars: Events.AddPropTime_AddStar(amount); break;
            case >= 3000 and < 4000: AddProp((PropType)id, amount); break;
        }
        Tell(GameEvent.OnCoinChange);
    }

    // ---- chests, which begin anew after the last one

    public List<UseItemConfig> WinChestList => Chests(ItemGroup.WinChest);
    public List<UseItemConfig> StarXChestList => Chests(ItemGroup.StarXChest);
    public List<UseItemConfig> RankChestList => Chests(ItemGroup.RankChest);
    public List<UseItemConfig> CollectChestList => Chests(ItemGroup.CollectChest);

    public UseItemConfig GetStarChestConfig => GetStarChestConfigByID(StarBoxLevel);
    public UseItemConfig GetWinChestConfig => Chest(ItemGroup.WinChest, WinBoxLevel);
    public UseItemConfig GetBarrierChestConfig => Chest(ItemGroup.BarrierChest, BarrierBoxLevel);
    public UseItemConfig GetStarChestConfigByID(int number) => Chest(ItemGroup.StarChest, number);
    public UseItemConfig GetStarXChestConfigByID(int number) => Chest(ItemGroup.StarXChest, number);
    public UseItemConfig GetCollectChestConfigByID(int number) => Chest(ItemGroup.CollectChest, number);

    public int WinBoxLevel { get => Data.winBoxLevel; set => Data.winBoxLevel = value; }

    /// <summary>The chest on the road waits to be opened.</summary>
    public bool HasWonChest { get => Data.hasWonChest; set => Data.hasWonChest = value; }

    /// <summary>The levels whose chests have brought something for the stall that the player still has to see there.</summary>
    internal IReadOnlyList<int> NewFinery => Data.newFinery;

    void WinChest(int level)
    {
        Data.hasWonChest = true;
        if (!Data.newFinery.Contains(level)) Data.newFinery.Add(level);
    }

    internal void PutUpFinery()
    {
        Data.newFinery.Clear();
        OnSave();
    }

    public int BarrierBoxLevel { get => Data.barrierBoxLevel; set => Data.barrierBoxLevel = value; }

    public int StarBoxLevel
    {
        get => Data.starBoxLevel;
        set
        {
            Data.starBoxLevel = value;
            Data.costStar = CostStar;
        }
    }

    /// <summary>Stars for all chests up to the next one, and for those that have been opened.</summary>
    public int TargetStar => StarsFor(StarBoxLevel + 1);
    public int CostStar => StarsFor(StarBoxLevel);

    /// <summary>On the way to the next chest, and how many it wants.</summary>
    public int StarsCollected => Star - CostStar;
    public int StarsWanted => TargetStar - CostStar;

    public bool IsStarBoxFull => Chests(ItemGroup.StarChest).Count > 0 && Star >= TargetStar;

    /// <summary>When the table asks more for the boxes that are open already: the stars toward the next one stay.</summary>
    public void RepairStars()
    {
        // Old saves don't know what was paid. Where the count wouldn't turn negative it was as much as today.
        if (Data.costStar == 0 && Star >= CostStar) Data.costStar = CostStar;
        if (CostStar <= Data.costStar) return;
        Star += CostStar - Data.costStar;
        Data.costStar = CostStar;
    }

    int StarsFor(int chests)
    {
        var all = Chests(ItemGroup.StarChest);
        if (all.Count == 0) return 0;
        var (round, begun) = (0L, 0L);
        for (var i = 0; i < all.Count; i++)
        {
            if (i == chests % all.Count) begun = round;
            round += all[i].itemvalue;
        }
        return (int)Math.Clamp(chests / all.Count * round + begun, 0, int.MaxValue);
    }

    /// <summary>One with nothing in it, where the table has none of the group.</summary>
    UseItemConfig Chest(ItemGroup group, int number)
    {
        var all = Chests(group);
        return all.Count == 0 ? new UseItemConfig() : all[Math.Max(0, number) % all.Count];
    }

    List<UseItemConfig> Chests(ItemGroup group)
    {
        if (!chests.TryGetValue((int)group, out var all))
            chests[(int)group] = all = Tables.dicUseItem.Values.Where(item => item.type == (int)group).ToList();
        return all;
    }
}
