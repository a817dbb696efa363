namespace Varnlake.UI.MainMenu;

/// <summary>
/// Up to three offers between two levels, put down one after the other. The window goes when all are taken, or by its button, which
/// comes after them.
/// </summary>
public abstract class OffersUI : PopupUI
{
    const float Thought = 2;

    [Part] Label CoinTxt;
    [Part] Button BtnNext;
    [Part] Node Hurry;
    [Part] protected RectNode Content, Offer;

    readonly List<Node> cards = [];
    int remaining;

    private protected override bool SaysHowToSkip => true;

    /// <summary>Makes the cards.</summary>
    /// <returns>How many there are.</returns>
    protected abstract int ShowOffers();

    protected T AddOffer<T>() where T : OfferItem, new()
    {
        var card = Add<T>(Offer, Content);
        card.GoShopping = OpenShop;
        cards.Add(card.Root);
        return card;
    }

    /// <summary>In the place of this window, which comes back after it.</summary>
    void OpenShop()
    {
        StepBack();
        Game.ShowShopUI(false, StepForward);
    }

    protected override void OnCreate()
    {
        remaining = ShowOffers();
        Offer.Active = false;
        PutDown();
        ShowCoins();
        Listen(GameEvent.OnCoinChange, ShowCoins);
        Listen(GameEvent.BuyModelShopItem, () =>
        {
            if (--remaining <= 0) Close();
        });
        HideForShop();
        BtnNext.Node.SetVisible(MyCustomTool.Instance.IsTest);
        OnClick(BtnNext, Close);
    }

    void PutDown()
    {
        const double First = .35, Apart = .45;
        var story = Entrance();
        for (var i = 0; i < cards.Count; i++) story.Insert(First + i * Apart, cards[i].Pop(.36));
        if (MyCustomTool.Instance.IsTest) return;
        // Nobody is held up: a press brings it at once.
        story.Insert(First, () => Hurry.Active = true);
        story.Insert(Thought, () =>
        {
            Hurry.Active = false;
            BtnNext.Node.SpringIn();
        });
    }

    void ShowCoins() => Game.ShowCoins(CoinTxt);
}

/// <summary>A card with something to buy for coins, or to get for a little show.</summary>
public abstract class OfferItem : BaseItem
{
    const float Gone = .5f;

    [Part] Node ADBG, BuyBG;
    [Part] UIVideoBtn BtnAD;
    [Part] Button BtnBuy;

    /// <summary>What stays in the place of a card, with the same picture.</summary>
    [Part] Node Taken;

    /// <summary>Whether the player is sure, where that is worth a question.</summary>
    protected virtual void Ask(Action buy) => buy();

    /// <summary>Takes the coins; false when there are too few.</summary>
    protected abstract bool Buy();

    /// <summary>The show has been watched.</summary>
    protected abstract void Unlock();

    /// <summary>The picture of what is offered.</summary>
    protected abstract Node Shown { get; }

    internal Action? GoShopping { get; set; }

    int price;

    protected void SetPrice(int coins, bool isForShow)
    {
        price = coins;
        (ADBG.Active, BuyBG.Active) = (BtnAD.Node.Active, BtnBuy.Node.Active) = (isForShow, !isForShow);
        ShowPrice();
        Listen(GameEvent.OnCoinChange, ShowPrice);
        OnClick(BtnBuy, () => Ask(() =>
        {
            if (Buy()) MarkTaken();
            else Refuse();
        }));
        OnVideo(BtnAD, () =>
        {
            Unlock();
            MarkTaken();
        });
    }

    void ShowPrice() => BtnBuy.ShowPrice(price);

    void Refuse() => CoinPayment.Refuse(price, GoShopping);

    protected virtual void MarkTaken()
    {
        (BtnAD.Interactable, BtnBuy.Interactable) = (false, false);
        Shown.Copy(Taken);
        // It covers the card before that goes. The others stay where the player is about to press.
        Taken.SetParent(Root.Parent, keepWorld: true);
        Taken.Active = true;
        Taken.FadeIn(.16).RealTime();
        Effects.Show(EffectParams.Burst, Root);
        PlaySound(AudioParams.Reward);
        After(Gone, () => Root.SetVisible(false), gameTime: false);
        MsgDispatcher.SendMessage(GameEvent.BuyModelShopItem);
    }
}
