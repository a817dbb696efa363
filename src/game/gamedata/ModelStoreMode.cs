namespace Varnlake;

/// <summary>What is kept of the goods that the player has bought: their numbers, in the order of buying.</summary>
public sealed class ModelShopData
{
    public List<int> unlockList = [];
}

/// <summary>Goods that only the goods store brings into the levels.</summary>
[ModelRegister("Varnlake")]
public sealed class ModelStoreMode : RecordMode<ModelShopData>
{
    bool isListening;

    /// <summary>Bought since the last win: the next level shows them.</summary>
    public List<string> addList = [];

    protected override string OldKey => "ModelShopModel";

    public List<int> UnlockList { get => Data.unlockList; set => Data.unlockList = value; }

    static ConfigTable<PrefabShopConfig> Shop => Tables.dicPrefabShop;

    public override void UpdateDataCallBack(string text)
    {
        base.UpdateDataCallBack(text);
        if (isListening) return;
        isListening = true;
        MsgDispatcher.AddEventListener(GameEvent.OnGameSuccess, _ => addList.Clear());
    }

    /// <summary>Up to three, best two for coins and one for a video; none when everything is bought.</summary>
    public List<PrefabShopConfig>? GetThreeGoods()
    {
        var closed = Shop.Values.Where(good => !UnlockList.Contains(good.id)).ToList();
        if (closed.Count == 0) return null;
        return DataHelpTool.DrawThree(
            closed.FindAll(good => good.Coin != PrefabShopConfig.ForVideo),
            closed.FindAll(good => good.Coin == PrefabShopConfig.ForVideo));
    }

    /// <summary>False when there are not enough coins.</summary>
    public bool BuyModel(PrefabShopConfig good)
    {
        if (Player.Coin < good.Coin) return false;
        DataManagerPool.Instance.Transact(() =>
        {
            Player.CoinChange(false, good.Coin);
            GetReward(good);
            Player.OnSave();
        });
        MyReportManage.Instance.Pay("BuyModel", 1);
        return true;
    }

    /// <summary>It belongs to the player from now on. Saves.</summary>
    public void GetReward(PrefabShopConfig good)
    {
        if (!UnlockList.Contains(good.id)) UnlockList.Add(good.id);
        addList.Add(good.name);
        OnSave();
    }

    /// <summary>The names of all that are bought and still sold.</summary>
    public List<string> HasBuyModelList() => [.. UnlockList.Where(Shop.ContainsKey).Select(id => Shop[id].name)];
}
