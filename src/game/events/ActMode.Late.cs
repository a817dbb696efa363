using Varnlake.UI.MainMenu;

namespace Varnlake;

/// <summary>What was won in an event that ended before the player came for it. It is his all the same.</summary>
partial class ActMode
{
    internal void PayLate(List<BaseConfig.ListArrayInt> won)
    {
        AddReward(won);
        Data.latePrizes.AddRange(won);
        OnSave();
    }

    /// <summary>He has them, and doesn't know yet.</summary>
    internal bool HasLatePrizes => Data.latePrizes.Count > 0;

    /// <summary>The menu tells him, once: on a later visit, or in a later run, if he was in a hurry.</summary>
    internal void ShowLatePrizes()
    {
        if (HasLatePrizes) UIQueueManager.Instance.ShowDirect<LatePrizesUI>((Action)Unpack);
    }

    void Unpack()
    {
        var gift = new GiftRewardConfig { ActivityReward = Sum(Data.latePrizes) };
        Data.latePrizes.Clear();
        OnSave();
        ShowRewardUI(gift, GiftType.Star, UIQueueManager.Instance.Close<LatePrizesUI>);
    }
}

partial class ActivityData
{
    /// <summary>Paid already, but not shown yet.</summary>
    public List<BaseConfig.ListArrayInt> latePrizes = [];
}
