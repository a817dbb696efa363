namespace Varnlake;

/// <summary>Boosters, chests, and rewards of all kinds.</summary>
partial class GameMode
{
    const int FirstGift = 3, UsualPrice = 500;

    /// <summary>The videos that pay for boosters.</summary>
    public readonly Dictionary<PropType, int> PropADDic = new()
    {
        [PropType.Hint] = 1010,
        [PropType.Refresh] = 1011,
        [PropType.Freeze] = 1012,
        [PropType.Stick] = 1013,
        [PropType.Magnet] = 1030,
        [PropType.AddTime] = 1031,
        [PropType.AddStar] = 1032,
    };

    /// <summary>The icons of rewards, which lie in "RewardIcon/".</summary>
    public readonly Dictionary<int, string> propDic = new()
    {
        [2001] = "2001_big",
        [2002] = "Star",
        [2003] = "Clock",
        [2004] = "Key",
        [2005] = "2005",
        [2006] = "2006",
        [2007] = "2007",
        [3001] = "3001",
        [3002] = "3002",
        [3003] = "3003",
        [3004] = "3004",
        [3005] = "3005",
        [3006] = "3006",
        [3007] = "3007",
        [4005] = "4005",
        [4006] = "4006",
        [4007] = "4007",
    };

    Dictionary<ItemGroup, List<UseItemConfig>>? chests;

    /// <summary>Bought with coins in this run; the next ones cost more.</summary>
    public int HintPriceCount, RefreshPriceCount, ReviveCount;

    /// <summary>A booster was used in this level.</summary>
    public bool hasUseProp;

    // ---- boosters

    public List<PropData> PropList => Data.propList;
    public bool UseMagnet { get => Data.useMagnet; set => Data.useMagnet = value; }
    public bool UseAddTime { get => Data.useAddTime; set => Data.useAddTime = value; }
    public bool UseAddStar { get => Data.useAddStar; set => Data.useAddStar = value; }

    public UseItemConfig HintConfig => GetPropConfig(PropType.Hint);
    public UseItemConfig RefreshConfig => GetPropConfig(PropType.Refresh);
    public UseItemConfig FreezeConfig => GetPropConfig(PropType.Freeze);
    public UseItemConfig StickConfig => GetPropConfig(PropType.Stick);

    public UseItemConfig GetPropConfig(PropType prop) => Tables.dicUseItem[(int)prop];

    /// <summary>A booster that is new to the player comes as a gift of three.</summary>
    public PropData GetPropData(PropType prop)
    {
        var known = Data.propList.Find(data => data.type == (int)prop);
        if (known == null) Data.propList.Add(known = new PropData { type = (int)prop, count = FirstGift });
        return known;
    }

    public void AddProp(PropType prop, int amount)
    {
        GetPropData(prop).count += amount;
        OnSave();
        ReportGain("GetProp", prop, amount);
    }

    public void UseOneProp(PropType prop)
    {
        var data = GetPropData(prop);
        data.count--;
        ReportManager.Instance.OnNewEvent(new item_cost
        {
            item_id = data.type,
            item_number = 1,
            item_count = data.count,
            mode_level = Level,
            game_name = ModeName,
        });
        var total = ++GamControl.I.activityModel.AllPropCount;
        if (total is 30 or 40 or 50 or 60 or 80)
            ReportManager.Instance.OnNewEvent(new item_cost { activity_name = "AllPropCost", item_count = total });
        OnSave();
    }

    public void ClearProp()
    {
        foreach (var prop in Enum.GetValues<PropType>()) GetPropData(prop).count = 0;
    }

    public void ReportBuyProp(PropType prop, int amount) => ReportGain("BuyProp", prop, amount);

    public int GetPropPrice(PropType prop) => prop switch
    {
        PropType.Hint => PriceOf(HintConfig, HintPriceCount),
        PropType.Refresh => PriceOf(RefreshConfig, RefreshPriceCount),
        _ => UsualPrice,
    };

    public int RevivePrice => Settings.RevivePrice[Math.Min(Settings.RevivePrice.Length - 1, ReviveCount)];

    /// <summary>The prices come after the size of the pack and whether a video pays for it.</summary>
    static int PriceOf(UseItemConfig prop, int bought) =>
        prop.wholesalePrice[Math.Min(prop.wholesalePrice.Length - 1, bought + 2)];

    void ReportGain(string reason, PropType prop, int amount) => ReportManager.Instance.OnNewEvent(new item_get
    {
        activity_name = reason,
        item_id = (int)prop,
        item_number = amount,
        item_count = GetPropData(prop).count,
    });

    // ---- chests, which begin anew after the last one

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

    int StarsFor(int chests) => Enumerable.Range(0, chests).Sum(number => GetStarChestConfigByID(number).itemvalue);

    UseItemConfig Chest(ItemGroup group, int number)
    {
        var all = Chests(group);
        return all[number % all.Count];
    }

    List<UseItemConfig> Chests(ItemGroup group)
    {
        chests ??= Tables.dicUseItem.Values.GroupBy(item => (ItemGroup)item.type).ToDictionary(g => g.Key, g => g.ToList());
        return chests.GetValueOrDefault(group, []);
    }

    // ---- rewards

    /// <summary>Takes anything that can be won, by its id. A key is one, whatever the amount.</summary>
    public void AddReward(int id, int amount)
    {
        var activities = GamControl.I.activityModel;
        switch (id)
        {
            case 2001: CoinChange(true, amount); return;
            case 2004: Ckey++; break;
            case 2006: activities.AddInfiniteTime(amount); break;
            case 4005: activities.AddPropTime_Magnet(amount); break;
            case 4006: activities.AddPropTime_AddTime(amount); break;
            case 4007: activities.AddPropTime_AddStar(amount); break;
            case >= 3000 and < 4000: AddProp((PropType)id, amount); break;
        }
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
    }
}
