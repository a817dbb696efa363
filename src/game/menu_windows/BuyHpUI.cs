namespace Varnlake.UI.MainMenu;

/// <summary>
/// No life is left: all of them for coins, or one for a little show. What waited for a life then begins; whoever wants neither
/// goes home.
/// </summary>
public sealed class BuyHpUI : PopupUI
{
    [Part] Label CoinTxt, HpTxt, HpTimeTxt;
    [Part] RectNode CoinIcon, Purse;
    [Part] Button BtnBuy, BtnRestart, BtnDirect, BtnPlay;
    [Part] UIVideoBtn BtnAD;

    /// <summary>The purse stays in its place.</summary>
    private protected override Node? Moving => Front;

    /// <summary>They have come back by themselves meanwhile, or one for the level that waits: nobody has to pay any more.</summary>
    bool IsEnough => Events.Hp >= Events.HpMax || GetArg<Action>(0) != null && Events.Hp > 0;

    protected override Button? BackButton => BtnRestart.Node.IsVisible() ? BtnRestart : null;

    protected override void OnCreate()
    {
        Game.OnGamePause();
        if (!MainUI.IsOpen) Game.HideBanner();
        AtEnd(() =>
        {
            if (!MainUI.IsOpen) Game.ShowBanner();
        });
        CoinPayment.Place(Purse);
        NowAndEverySecond(ShowLives, gameTime: false);
        Listen(GameEvent.OnCoinChange, ShowCoins);
        HideForShop();
        ShowCoins();
        BtnDirect.Node.Active = false;
        BtnRestart.Node.SetVisible(!MyCustomTool.Instance.HasADs);
        if (MyCustomTool.Instance.HasADs) After(Player.TimeSlotCloseFail, () => BtnRestart.Node.SpringIn(), gameTime: false);
        OnClick(BtnBuy, OnClickCoins);
        OnClick(BtnPlay, () => Decide(() => Refill(0)));
        OnClick(BtnRestart, GoHome);
        OnVideo(BtnAD, () => Decide(() =>
        {
            MyReportManage.Instance.BuyHp_AD();
            Refill(1);
        }));
    }

    void ShowLives()
    {
        (HpTxt.Text, HpTimeTxt.Text) = (Events.GetHp(), Events.GetHpTime());
        if (IsDecided) return;
        BtnPlay.Node.Active = IsEnough;
        (BtnBuy.Node.Active, BtnAD.Node.Active) = (!IsEnough, !IsEnough && Events.HasHpAD);
    }

    void ShowCoins()
    {
        if (IsDecided) return;
        Game.ShowCoins(CoinTxt);
        BtnBuy.ShowPrice(Events.HpPrice);
    }

    // ---- lives

    void OnClickCoins()
    {
        if (IsDecided || IsEnough) return;
        if (Player.Coin >= Events.HpPrice)
        {
            Decide(Pay);
            return;
        }
        CoinPayment.Refuse(Events.HpPrice, GoShopping);
    }

    void GoShopping()
    {
        var args = _args!;
        Module.Close<BuyHpUI>();
        Game.GoShopping(() => Module.Show<BuyHpUI>(args));
    }

    void Pay()
    {
        var (before, price) = (Player.Coin, Events.HpPrice);
        DataManagerPool.Instance.Transact(() =>
        {
            Player.CoinChange(false, price);
            Events.AddHp(Events.HpMax);
            Player.OnSave();
        });
        Player.ReviveCount++;
        MyReportManage.Instance.BuyHp_Coin();
        var length = CoinPayment.Show(CoinIcon, Root, BtnBuy, CoinTxt, before, price);
        BtnDirect.Node.Active = true;
        BtnAD.Interactable = false;
        Entrance().Insert(length + .02, () => Refill(0));
    }

    void Refill(int lives)
    {
        if (lives > 0) Events.AddHp(lives);
        Game.OnGameResume();
        Game.ReportGameStart_Hp();
        var start = GetArg<Action>(0);
        Module.Close<BuyHpUI>();
        start?.Invoke();
    }

    // ---- without one

    void GoHome() => Decide(() =>
    {
        if (!MainUI.IsOpen) InsertManager.Instance.CallEvent(NOTFICTION.BuyHp_Home);
        GamControl.AfterAdvert(() =>
        {
            if (Player.IsChampion)
            {
                Module.Close<TurnamentAddUI>();
                Module.Show<TurnamentUI>();
            }
            else if (Player.IsLevelStep) Module.Close<StepAddUI>();
            Game.ClearUILimit();
            Module.Close<BuyHpUI>();
            if (MainUI.IsOpen) Game.OnGameResume();
            else Game.GoBackHome();
        }, Vanish);
    });
}
