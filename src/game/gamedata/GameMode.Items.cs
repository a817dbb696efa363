namespace Varnlake;

/// <summary>Boosters: how many there are, what they cost and what becomes of them.</summary>
partial class GameMode
{
    /// <summary>Boosters that are chosen before a level. They may be free for some time.</summary>
    internal static readonly PropType[] ChosenBefore = [PropType.Magnet, PropType.AddTime, PropType.AddStar];

    const int FirstGift = 3, UsualPrice = 500;

    /// <summary>One more to try of those that are pressed in a level.</summary>
    const int ToTry = 1;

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

    /// <summary>Bought with coins in this run; the next ones cost more.</summary>
    public int HintPriceCount, RefreshPriceCount, ReviveCount;

    /// <summary>A booster was used in this level.</summary>
    public bool hasUseProp;

    public List<PropData> PropList => Data.propList;
    public bool UseMagnet { get => Data.useMagnet; set => Data.useMagnet = value; }
    public bool UseAddTime { get => Data.useAddTime; set => Data.useAddTime = value; }
    public bool UseAddStar { get => Data.useAddStar; set => Data.useAddStar = value; }

    /// <summary>The player would like to begin a level with it.</summary>
    internal ref bool Wants(PropType booster) =>
        ref booster == PropType.Magnet ? ref Data.useMagnet : ref booster == PropType.AddTime ? ref Data.useAddTime : ref Data.useAddStar;

    /// <summary>The player has some, or it is free for a while.</summary>
    internal bool Has(PropType booster) => GetPropData(booster).count > 0 || Events.IsFree(booster);

    /// <summary>The level will have it.</summary>
    internal bool Brings(PropType booster) =>
        (Events.IsFree(booster) || Wants(booster) && GetPropData(booster).count > 0) && Level >= GetPropConfig(booster).unlockedLevel;

    public UseItemConfig HintConfig => GetPropConfig(PropType.Hint);
    public UseItemConfig RefreshConfig => GetPropConfig(PropType.Refresh);
    public UseItemConfig FreezeConfig => GetPropConfig(PropType.Freeze);
    public UseItemConfig StickConfig => GetPropConfig(PropType.Stick);

    public UseItemConfig GetPropConfig(PropType prop) => Tables.dicUseItem[(int)prop];

    /// <summary>A booster that is new to the player comes as a gift.</summary>
    public PropData GetPropData(PropType prop)
    {
        var known = Data.propList.Find(data => data.type == (int)prop);
        if (known == null)
            Data.propList.Add(known = new PropData { type = (int)prop, count = FirstGift + (prop <= PropType.Stick ? ToTry : 0) });
        return known;
    }

    public void AddProp(PropType prop, int amount)
    {
        GetPropData(prop).count += amount;
        OnSave();
        ReportGain("GetProp", prop, amount);
    }

    /// <summary>The level brings the booster, and the player has not taken its card.</summary>
    internal bool IsNew(PropType prop) => IsLevelNormal && Level == GetPropConfig(prop).unlockedLevel && !GetPropData(prop).isShown;

    internal void NoteShown(PropType prop)
    {
        GetPropData(prop).isShown = true;
        OnSave();
    }

    internal void NoteTaught(PropType prop)
    {
        GetPropData(prop).isTaught = true;
        OnSave();
    }

    public void UseOneProp(PropType prop)
    {
        var data = GetPropData(prop);
        data.count--;
        data.isTaught = true;
        ReportManager.Instance.OnNewEvent(new item_cost
        {
            item_id = data.type,
            item_number = 1,
            item_count = data.count,
            mode_level = Level,
            game_name = ModeName,
        });
        var total = ++Events.AllPropCount;
        if (total is 30 or 40 or 50 or 60 or 80)
            ReportManager.Instance.OnNewEvent(new item_cost { activity_name = "AllPropCost", item_count = total });
        OnSave();
    }

    public void ClearProp()
    {
        foreach (var prop in Enum.GetValues<PropType>()) GetPropData(prop).count = 0;
    }

    public void ReportBuyProp(PropType prop, int amount) => ReportGain("BuyProp", prop, amount);

    public int GetPropPrice(PropType prop) => GetPropPrice(prop, PacksBought(prop));

    /// <param name="prop">The booster.</param>
    /// <param name="bought">Packs of it since the start of the game, each of which makes the next one dearer.</param>
    public int GetPropPrice(PropType prop, int bought) => prop switch
    {
        PropType.Hint => HintConfig.PackPrice(bought),
        PropType.Refresh => RefreshConfig.PackPrice(bought),
        _ => UsualPrice,
    };

    public int PacksBought(PropType prop) =>
        prop switch { PropType.Hint => HintPriceCount, PropType.Refresh => RefreshPriceCount, _ => 0 };

    public int RevivePrice => Settings.RevivePrice[Math.Min(Settings.RevivePrice.Length - 1, ReviveCount)];

    void ReportGain(string reason, PropType prop, int amount) => ReportManager.Instance.OnNewEvent(new item_get
    {
        activity_name = reason,
        item_id = (int)prop,
        item_number = amount,
        item_count = GetPropData(prop).count,
    });
}
