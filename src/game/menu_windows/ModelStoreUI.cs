namespace Varnlake.UI.MainMenu;

/// <summary>Goods that no level brings: whoever buys them meets them from then on.</summary>
public sealed class ModelStoreUI : OffersUI
{
    protected override int ShowOffers()
    {
        var goods = Game.modelShopModel.GetThreeGoods() ?? [];
        foreach (var good in goods) AddOffer<ModelStoreItem>().Init(good);
        return goods.Count;
    }
}

public sealed class ModelStoreItem : OfferItem
{
    [Part] Label Info;
    [Part] RectNode ModelParent;

    /// <summary>On the question.</summary>
    static readonly Vector2 Room = new(280, 230);

    PrefabShopConfig good = null!;

    static ModelStoreMode Store => Game.modelShopModel;

    public void Init(PrefabShopConfig offer)
    {
        good = offer;
        Info.Text = Lang(offer.info);
        SetPrice(offer.Coin, offer.Coin == PrefabShopConfig.ForVideo);
        ShownGood.Put(offer.name, ModelParent);
    }

    /// <summary>Nobody has tried them before, and the way on lies near.</summary>
    protected override void Ask(Action buy) => CoinPayment.Ask("Ui.GoodsAsk", good.Coin, buy, place => ShownGood.Put(good.name, place, Room));

    protected override bool Buy() => Store.BuyModel(good);
    protected override void Unlock() => Store.GetReward(good);

    protected override Node Shown => ModelParent;

    protected override void MarkTaken()
    {
        base.MarkTaken();
        ModelParent.SetVisible(false);
    }
}
