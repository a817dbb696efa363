namespace Varnlake;

/// <summary>What some places of a race win.</summary>
public sealed class SystemListRewardConfig : BaseConfig
{
    public const int StarRace = 1, LightningRace = 2;

    public int id;

    /// <summary>The race.</summary>
    public int SystenId;

    /// <summary>The first and the last place.</summary>
    public int[] Interval = [];

    /// <summary>Items with their number. The first are coins.</summary>
    public List<ListArrayInt> Rewards = [];

    /// <summary>The picture of the chest.</summary>
    public string BoxIcon = "";

    public override object UniqueID => id;
}

/// <summary>The prizes of the races, by place.</summary>
public sealed class SystemListRewardManager : BaseOfInstance<SystemListRewardManager>
{
    public List<SystemListRewardConfig> GetDiscountGiftList() => Of(SystemListRewardConfig.StarRace);
    public List<SystemListRewardConfig> GetLightningGiftList() => Of(SystemListRewardConfig.LightningRace);

    static List<SystemListRewardConfig> Of(int race) =>
        [.. Tables.dicSystemListReward.Values.Where(row => row.SystenId == race)];
}
