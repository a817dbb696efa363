using Varnlake.UI.MainMenu;

namespace Varnlake;

/// <summary>What was won in an event that ended before the player came for it. It is his all the same.</summary>
partial class ActMode
{
    readonly List<BaseConfig.ListArrayInt> late = [];

    internal void PayLate(List<BaseConfig.ListArrayInt> won)
    {
        AddReward(won);
        late.AddRange(won);
    }

    /// <summary>The menu tells him, once.</summary>
    internal void ShowLatePrizes()
    {
        if (late.Count == 0) return;
        var all = late.GroupBy(item => item.datas[0], item => item.datas[1])
            .Select(item => new BaseConfig.ListArrayInt { datas = [item.Key, item.Sum()] });
        var gift = new GiftRewardConfig { ActivityReward = [.. all] };
        late.Clear();
        UIQueueManager.Instance.ShowDirect<LatePrizesUI>(
            (Action)(() => Windows.Show<CurrencyRewardUI>(gift, GiftType.Star, (Action)UIQueueManager.Instance.Close<LatePrizesUI>)));
    }
}
