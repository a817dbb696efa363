namespace Varnlake.UI.MainMenu;

/// <summary>
/// A level is lost, unless the player goes on with it for coins or a video. Whoever wants to leave sees first what that costs. The
/// windows of this family say what going on brings.
/// </summary>
public abstract partial class ReviveUI : PopupUI
{
    [Part] protected RectNode Sheet, Friend, Gift;
    [Part] protected Node GiftTxt, Ask;
    [Part] Node WaysOn;
    [Part] RectNode WayOut;
    [Part("LifeCost_", 2)] Node[] LifeCosts;
    [Part] protected Label CoinTxt;
    [Part] protected Button BtnBuy;
    [Part] Button BtnHome, BtnBack, BtnAgain;
    [Part] RectNode CoinIcon;
    [Part("time_txt", 3, 1)] Label[] StreakTxts;
    [Part] Button BtnDirect;
    [Part] UIVideoBtn BtnAD, BtnFilm;
    [Part] UILangText Tittle;
    [Part] Node OriginBg;
    [Part] RetrieveBg_1 RetrieveBg_1;
    [Part] RetrieveBg_2 RetrieveBg_2;

    int cycle, giveUpClicks;

    static bool CanPay => Player.Coin >= Player.RevivePrice;

    /// <summary>
    /// A show helps once in each attempt, so that a level can still be lost. Where it doesn't help everybody it is there for those who have
    /// too few coins, and nowhere to get more.
    /// </summary>
    static bool HasShow => (Player.ReviveADOpen || !CanPay && !CoinPayment.HasMore)
        && !Player.HideVideoBtn && Game.videoReviveCycle != Game.GameCycle;

    /// <summary>The way out that is shown after a while.</summary>
    protected abstract Button GiveUp { get; }

    /// <summary>A way on that costs nothing stands in the place of the show.</summary>
    protected virtual Button? FreeWay => null;

    /// <summary>Gives the level what was paid for.</summary>
    protected abstract void Revive();

    /// <summary>Builds without adverts let nobody wait for the way out.</summary>
    protected virtual bool GivesUpAtOnce => MyCustomTool.Instance is { HasADs: false };

    protected virtual void ReportCoins() { }
    protected virtual void ReportVideo() { }

    private protected override bool SaysHowToSkip => true;

    /// <summary>The light behind it is there at once.</summary>
    private protected override Node? Moving => Sheet;

    /// <summary>Nobody gives up with the back key, whatever the button for it is called. It only takes back what was declined.</summary>
    protected override bool OnBack()
    {
        Reconsider();
        return true;
    }

    /// <summary>Above the sheet.</summary>
    internal override float? RoomForToast => 770;

    protected override void OnCreate()
    {
        cycle = Game.GameCycle;
        Game.OnGamePause();
        IgnoreHurry();
        OnClick(BtnBuy, OnClickCoins);
        OnClick(GiveUp, OnClickGiveUp);
        OnClick(BtnHome, GoHome);
        OnClick(BtnBack, Reconsider);
        OnClick(BtnAgain, () => Restart(keepsHard: true));
        foreach (var show in (UIVideoBtn[])[BtnAD, BtnFilm]) OnVideo(show, () => Decide(OnVideoEnd));
        BtnDirect.Node.Active = false;
        Listen(GameEvent.OnCoinChange, RefreshCoin);
        Listen(GameEvent.ShopCloseOther, args => { if (!IsDecided) SetVisible(args is not [true, ..]); });
        RefreshCoin();
        InitRetrieve();
        ComeIn();
    }

    void RefreshCoin()
    {
        // What was just paid runs down by itself.
        if (IsDecided) return;
        Game.ShowCoins(CoinTxt);
        BtnBuy.ShowPrice(Player.RevivePrice, leadsOn: CoinPayment.HasMore);
        var hasShow = HasShow && FreeWay == null;
        FreeWay?.Node.Active = true;
        (BtnBuy.Node.Active, BtnAD.Node.Active, BtnFilm.Node.Active) = (CanPay || !hasShow, hasShow && !CanPay, hasShow && CanPay);
        // Alone it is no smaller than the way out.
        if (!BtnFilm.Node.Active && FreeWay == null) BtnBuy.Rect.Size = BtnBuy.Rect.Size with { X = GiveUp.Rect.Width };
        // What the coins are for where going on is free, and where more of them come from.
        BtnBuy.Node.GetBelow<UILangText>(inactiveToo: true)!.Key =
            BtnFilm.Node.Active ? "Ui.SkipShow" : !CanPay && CoinPayment.HasMore ? "Ui.Shop" : "Ui.Continue";
    }

    /// <summary>The friend gets up, and holds out what helps.</summary>
    void ComeIn()
    {
        var story = Entrance();
        Friend.Stand();
        story.Insert(.06, Friend.ScaleTo(1, .34).From(new Vector3(.5f, .3f, 1)).Ease(Ease.OutBack));
        BringGift(story);
        story.Insert(.16, Ask.Pop(.25));
        foreach (var way in (Button?[])[BtnBuy, BtnAD, BtnFilm, FreeWay])
            if (way is { Node.Active: true }) story.Insert(.22, way.Node.Pop(.34));
        story.Insert(.54, GiftTxt.Pop(.3));
        GiveUp.Node.Active = false;
        StreakEnds.Node.LocalScale = Vector3.Zero;
        // Right after the ways on, if nobody has to wait for it.
        story.Insert(Math.Max(.3, GivesUpAtOnce ? 0 : Player.TimeSlotCloseFail), ShowGiveUpButton);
    }

    protected virtual void BringGift(Sequence story) => story.Insert(.12, Gift.Pop(.4));

    void ShowGiveUpButton()
    {
        if (IsDecided) return;
        GiveUp.Node.Active = true;
        GiveUp.Node.Pop(.28);
        StreakEnds.Node.ScaleTo(1, .28).Ease(Ease.OutBack);
        if (asksAgain || !Player.GetDesignMode() || Player.Level == 1) return;
        WayOut.Anchored = WayOut.Anchored with { X = BesideHome };
        BtnHome.Node.Active = true;
        BtnHome.Node.Pop(.28);
    }

    // ---- going on

    void OnClickCoins()
    {
        if (IsDecided) return;
        if (CanPay)
        {
            Decide(ReviveWithCoins);
            return;
        }
        // Over a level the shop has nothing but ways to more coins.
        CoinPayment.SayShort(Player.RevivePrice, CoinPayment.HasMore ? OpenShop : null);
    }

    /// <summary>In the place of this window, which comes back after it.</summary>
    void OpenShop()
    {
        StepBack();
        // It is dark already.
        Game.ShowShopUI(false, StepForward);
    }

    /// <summary>Three coins fly to the button. From the payment on a press anywhere only shortens that.</summary>
    void ReviveWithCoins()
    {
        var (before, price) = (Player.Coin, Player.RevivePrice);
        Game.NotePaid();
        Player.CoinChange(false, price);
        Player.ReviveCount++;
        Player.OnSave();
        ReportCoins();

        var length = CoinPayment.Show(CoinIcon, Root, BtnBuy, CoinTxt, before, price);
        BtnDirect.Node.Active = true;
        Entrance().Insert(length + .02, PlayOn);
    }

    void OnVideoEnd()
    {
        Game.videoReviveCycle = Game.GameCycle;
        ReportVideo();
        PlayOn();
    }

    /// <summary>Only in the attempt that it was paid for.</summary>
    void PlayOn()
    {
        if (cycle == Game.GameCycle)
        {
            SendGift();
            Revive();
        }
        Close();
    }

    /// <summary>What the friend held goes where it is needed.</summary>
    protected virtual void SendGift() { }
}
