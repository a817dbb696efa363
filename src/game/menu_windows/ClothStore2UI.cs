namespace Varnlake.UI.MainMenu;

/// <summary>Up to three looks for the shop, to try on and to take at once.</summary>
public sealed class ClothStore2UI : OffersUI
{
    readonly List<ClothStore2Item> cells = [];

    protected override int ShowOffers()
    {
        foreach (var theme in Looks.GetThreeGoods())
        {
            var cell = AddOffer<ClothStore2Item>();
            cell.Init(theme);
            cells.Add(cell);
        }
        Listen(GameEvent.RefreshSkinSelect, () => cells.ForEach(cell => cell.CloseSelect()));
        AtEnd(() => Looks.SetSceneByTheme(Looks.GetThemeConfig(Looks.ThemeID)));
        AtEnd(() => BlackMaskUI.Darken(true));
        return cells.Count;
    }
}

public sealed class ClothStore2Item : OfferItem
{
    [Part] Image Icon;
    [Part] Button BtnClick;
    [Part] Node Select;

    int id;

    Theme theme => Looks.GetTheme(id);

    public void Init(Theme offer)
    {
        id = offer.id;
        Icon.ShowLook(Looks.GetThemeConfig(theme.id).icon);
        CloseSelect();
        SetPrice(theme.cost, theme.get == Theme.ForVideos);
        OnClick(BtnClick, TryOn);
    }

    public void CloseSelect() => Select.SetVisible(false);

    protected override void Ask(Action buy) => CoinPayment.AskForLook(theme, buy);

    protected override bool Buy()
    {
        if (Player.Coin < theme.cost) return false;
        DataManagerPool.Instance.Transact(() =>
        {
            Player.CoinChange(false, theme.cost);
            Own(isForCoins: true);
            Player.OnSave();
        });
        return true;
    }

    /// <summary>One show is enough here.</summary>
    protected override void Unlock() => Own(isForCoins: false);

    void Own(bool isForCoins)
    {
        theme.cost = 0;
        Looks.ThemeID = theme.id;
        Looks.ReportBuyTheme(theme.id, isForCoins);
    }

    protected override Node Shown => Icon.Node;

    protected override void MarkTaken()
    {
        base.MarkTaken();
        TryOn();
        ClothStoreItem.Celebrate();
    }

    void TryOn()
    {
        Looks.SetSceneByTheme(Looks.GetThemeConfig(theme.id));
        BlackMaskUI.Darken(false);
        MsgDispatcher.SendMessage(GameEvent.RefreshSkinSelect);
        Select.SetVisible(true);
    }
}
