namespace Varnlake;

/// <summary>The chests that eggs and stars open.</summary>
partial class ActMode
{
    // ---- eggs

    /// <summary>Opens the chest that eggs were gathered for.</summary>
    /// <param name="anchor">Where its things fly off.</param>
    public void GetCollectReward(RectNode anchor)
    {
        var (number, chests) = (CollectID, Player.CollectChestList);
        if (number >= chests.Count || CollectCount < chests[number].price) return;
        if (chests[number].price != 0) (CollectCount, CollectCount_Just) = (CollectCount - chests[number].price, 0);
        if (++CollectID >= chests.Count) ClearCollect();
        Open(chests[number], anchor, "Collect", number);
    }

    /// <summary>Tells the menu whether to show the way to it. Each week begins with the first chest.</summary>
    public void TryShowCollectBtn()
    {
        if (IsCollectOpen && ActControl.I.IsCollectExpire())
        {
            ClearCollect();
            OnSave();
        }
        MsgDispatcher.SendMessage(GameEvent.SetCollectBtn, IsCollectOpen);
    }

    public void LimitShowCollectUI() => TryShowCollectBtn();

    void ClearCollect() => (CollectCount, CollectCount_Just, CollectCount_Level, CollectID) = (0, 0, 0, 0);

    // ---- the exchange of stars

    /// <summary>Takes the next offer, and the stars that it costs.</summary>
    /// <param name="anchor">Where its things fly off.</param>
    public void GetStarXReward(RectNode anchor)
    {
        if (!IsStarXCanGet) return;
        var (number, offer) = (StarXID, Player.GetStarXChestConfigByID(StarXID));
        if (offer.itemvalue == 0) Player.StarX -= offer.price;
        StarXID++;
        Open(offer, anchor, "StarX", number);
    }

    void Open(UseItemConfig chest, RectNode anchor, string activity, int number)
    {
        var gift = GetRewardConfig(int.Parse(chest.propParams[0]));
        AddReward(gift);
        Player.OnSave();
        OnSave();
        RewardAni(gift?.ActivityReward ?? [], [anchor]);
        ReportPrize(activity, number);
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
    }

    static void ReportPrize(string activity, int number) => ReportManager.Instance.OnNewEvent(new item_get
    {
        game_name = "Varnlake",
        activity_name = activity,
        activity_param1 = "reward",
        mode_level = number,
    });
}
