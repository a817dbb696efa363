namespace Varnlake.UI.MainMenu;

/// <summary>A pack of one booster, for coins or for a little show. The level stands while it is open.</summary>
public sealed class BuyItemUI : PopupUI
{
    [Part] Label CoinTxt, TittleTxt, InfoTxt, ItemCount, HaveTxt, PriceTxt;
    [Part] Image Icon;
    [Part] RectNode Purse;
    [Part] Button BtnBuy, BtnClose;
    [Part] UIVideoBtn BtnAD;

    PropType prop;
    int amount;

    public BuyItemUI() => ClosesBeside = true;

    /// <summary>The purse stays in its place.</summary>
    private protected override Node? Moving => Front;

    protected override void OnCreate()
    {
        prop = GetArg<PropType>(0);
        var row = Player.GetPropConfig(prop);
        amount = row.PackSize;
        Game.OnGamePause();
        Icon.ShowItem((int)prop);
        ItemCount.Text = "x" + amount;
        BtnAD.ResetVideoBtnData(Player.PropADDic[prop]);
        BtnAD.Node.Active = row.HasVideo;
        CoinPayment.Place(Purse);
        ShowCoins();
        Listen(GameEvent.OnCoinChange, ShowCoins);
        Listen(GameEvent.OnGameSuccess, GoOnPlaying);
        HideForShop();
        OnClick(BtnClose, GoOnPlaying);
        OnClick(BtnBuy, Buy);
        OnVideo(BtnAD, () => Decide(Take));
    }

    protected override void ShowTexts()
    {
        var row = Player.GetPropConfig(prop);
        TittleTxt.Text = Lang(row.language);
        InfoTxt.Text = Lang(row.describe).Replace("XX", row.itemvalue.ToString());
        HaveTxt.Text = Lang("Ui.YouHave").Replace("XX", Player.GetPropData(prop).count.ToString());
        PriceTxt.Text = TellPrices();
        PriceTxt.Node.Active = PriceTxt.Text != "";
    }

    /// <summary>Some get dearer with each pack, until the game is started again.</summary>
    string TellPrices()
    {
        var (first, now, next) = (Player.GetPropPrice(prop, 0), Player.GetPropPrice(prop), Player.GetPropPrice(prop, Player.PacksBought(prop) + 1));
        string[] told = [next > now ? Tell("Ui.PriceRises", next) : "", now > first ? Tell("Ui.PriceFalls", first) : ""];
        return string.Join("\n", told.Where(static line => line != ""));

        static string Tell(string key, int price) => Lang(key).Replace("XX", price.ToString());
    }

    void ShowCoins()
    {
        Game.ShowCoins(CoinTxt);
        // It leaves in the color in which it was pressed.
        if (!IsDecided) BtnBuy.ShowPrice(Player.GetPropPrice(prop));
    }

    void Buy()
    {
        if (IsDecided) return;
        var price = Player.GetPropPrice(prop);
        if (Player.Coin < price)
        {
            // The shop may lie behind this window.
            if (Module.GetUI<StoreUI>() is { } shop) CoinPayment.SayShort(price, GoOnPlaying, () => shop.Open<BuyItemUI>(prop));
            else CoinPayment.SayShort(price, GoShopping);
            return;
        }
        Decide(() =>
        {
            Player.CoinChange(false, price);
            if (prop == PropType.Refresh) Player.RefreshPriceCount++;
            if (prop == PropType.Hint) Player.HintPriceCount++;
            Take();
            Player.ReportBuyProp(prop, amount);
        });
    }

    void Take()
    {
        Player.AddProp(prop, amount);
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
        Resume();
        // By now the window is back for which they were bought.
        Events.RewardAni((int)prop, amount, Icon.Rect);
    }

    /// <summary>Afterwards the player is asked again, with whatever stood behind this window.</summary>
    void GoShopping() => Decide(() =>
    {
        var (kind, next) = (prop, CloseAction);
        var fromOffer = Module.GetUI<AheadUI>() != null || Module.GetUI<Ahead2UI>() != null;
        if (fromOffer) Game.CloseAheadUI();
        Module.Close<BuyItemUI>();
        Game.GoShopping(() =>
        {
            if (Module.Show<BuyItemUI>(kind) is not { } again) return;
            if (fromOffer) again.CloseAction += () => Game.ShowAheadUI(kind);
            again.CloseAction += next;
        });
    });

    protected override void CloseBeside() => GoOnPlaying();

    void GoOnPlaying() => Decide(Resume);

    void Resume()
    {
        Game.OnGameResume();
        Close();
    }
}
