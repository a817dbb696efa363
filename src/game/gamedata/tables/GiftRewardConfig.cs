namespace Varnlake;

/// <summary>What a chest or a day holds: items, each with how many there are.</summary>
public class GiftRewardConfig : BaseConfig
{
    public int Id;
    public List<ListArrayInt> ActivityReward = [];

    /// <summary>1: a video doubles it.</summary>
    public int Twice;

    public override object UniqueID => Id;
}

/// <summary>The same for builds under a store's review.</summary>
public sealed class GiftRewardBConfig : GiftRewardConfig;
