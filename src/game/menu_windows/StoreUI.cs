namespace Varnlake.UI.MainMenu;

/// <summary>
/// The shop: coins for little shows, a few times a day, and boosters for coins. It is a page of the menu, and opens over a level when
/// the coins run out.
/// </summary>
public sealed partial class StoreUI : MenuPageUI
{
    [Part] Node Mask_Game, Bg, SoldOut;
    [Part] RectNode Head, CoinIcon, AllContent, StoreADCoinItem, Boosters, StoreBoosterItem;
    [Part] Button Btn_Close, BtnSet, BtnMore, BtnName;
    [Part] Label CoinTxt;

    readonly List<StoreADCoinItem> adCoinList = [];
    readonly List<StoreBoosterItem> boosterList = [];
    readonly bool openedFromMenu = MainUI.IsOpen;

    /// <summary>Over a level there is a short list, until the player asks for more.</summary>
    bool isWhole;

    /// <summary>Over a level it is a pop-up: it covers those that are there.</summary>
    public StoreUI() => (UINode, OpenAnim, CloseAnim) =
        (openedFromMenu ? EUINode.UIWindow : EUINode.UIPopup, EUIAnim.ScaleIn, EUIAnim.ScaleOut);

    private protected override RectNode? Hanging => openedFromMenu ? Head : null;

    /// <summary>What a booster is for takes three lines.</summary>
    internal override float? RoomForToast => base.RoomForToast == null ? null : -670;

    protected override void OnCreate()
    {
        (Mask_Game.Active, isWhole) = (GetArg<bool>(0), openedFromMenu);
        (Bg.Active, Btn_Close.Node.Active) = (openedFromMenu, !openedFromMenu);
        (StoreADCoinItem.Active, StoreBoosterItem.Active) = (false, false);
        if (!openedFromMenu) CoverLevelHead();
        Game.HideBanner();
        ShowFlag();
        Listen(GameEvent.OnChangeArea, ShowFlag);
        // Nobody looks for another name over a level.
        BtnName.Node.SetVisible(openedFromMenu);
        OnClick(BtnName, () => Open<ChangeNameUI>());
        AddBoosters();
        OnClick(BtnBack, GoBack);
        OnClick(BtnPig, () => Open<PigUI>((int)SavingType.Main_Panel));
        OnClick(BtnGift, () => Open<DailySignUI>());
        OnClick(BtnPlay, () => MsgDispatcher.SendMessage(GameEvent.MainMenuStart));
        ShowWish(told: 0);
        RefreshCoins();
        EverySecond(ShowOffers, gameTime: false);
        Listen(GameEvent.OnCoinChange, RefreshCoins);
        OnClick(Btn_Close, onClickBtnClose);
        OnClick(BtnMore, ShowAllCells);
        OnClick(BtnSet, OpenSettings);
        AtEnd(() =>
        {
            if (!MainUI.IsOpen) Game.ShowBanner();
        });
    }

    void ShowFlag() => BtnName.Node.Get<Image>()!.ShowFlag(Ranking.LocalPerson.area);

    /// <summary>The settings lie over those of the level, and its coins can be read.</summary>
    void CoverLevelHead()
    {
        const float FromEdge = 28, FromTop = 28;
        BtnSet.Node.SiblingIndex = 0;
        (Head.AnchorMin, Head.AnchorMax, Head.Pivot) = (new Vector2(0, 1), new Vector2(0, 1), new Vector2(0, 1));
        Head.Anchored = new Vector2(FromEdge, -FromTop);
    }

    void OpenSettings()
    {
        MyReportManage.Instance.ClickSetting();
        Open<SetUI>(SetUI.FromMenu);
    }

    /// <summary>In the place of the sheet, which comes back after it: two of nearly the same size would look like one broken one.</summary>
    internal void Open<T>(params object[] args) where T : BaseUI, new()
    {
        if (openedFromMenu) Fade(0);
        else StepBack();
        Module.Show<T>(args)!.CloseAction += () =>
        {
            if (!openedFromMenu) StepForward();
            else if (Front.Exists()) Fade(1);
        };

        // What was bought flies to its place on it.
        void Fade(float to) => Front!.Need<CanvasGroup>().FadeTo(to, .14).RealTime();
    }

    /// <summary>Those of a new day come also while the shop is open. Reviewers see none.</summary>
    void ShowOffers()
    {
        Player.CheckADCoin();
        var isOpen = Player.ADCoinCount != 0 && Player.GetDesignMode();
        if (isOpen && adCoinList.Count == 0) AddOffers();
        foreach (var cell in adCoinList) cell.SetActive(isOpen && (isWhole || !cell.IsExtra));
        BtnMore.Node.Active = isOpen && !isWhole && adCoinList.Exists(cell => cell.IsExtra);
        SoldOut.Active = !isOpen;
        foreach (var cell in adCoinList) cell.RefreshState();
    }

    void AddOffers()
    {
        foreach (var offer in Tables.dicStore.Values.Where(offer => offer.Type == StoreConfig.CoinsForVideo))
        {
            var cell = Add<StoreADCoinItem>(StoreADCoinItem, AllContent);
            cell.Init(offer, SendCoins);
            adCoinList.Add(cell);
        }
    }

    /// <summary>A level sells its own.</summary>
    void AddBoosters()
    {
        if (!openedFromMenu) return;
        foreach (var prop in Player.PropADDic.Keys)
        {
            var cell = Add<StoreBoosterItem>(StoreBoosterItem, Boosters);
            cell.Init(prop, () => Open<BuyItemUI>(prop));
            boosterList.Add(cell);
        }
    }

    void ShowAllCells()
    {
        isWhole = true;
        ShowOffers();
    }

    void RefreshCoins()
    {
        Game.ShowCoins(CoinTxt);
        foreach (var cell in boosterList) cell.RefreshState();
        ShowOffers();
        ShowWays();
    }

    /// <summary>They fly to their counter, which runs on with them.</summary>
    void SendCoins(RectNode coins, int before)
    {
        var flight = new IconFlight { Count = 5 };
        CoinTxt.CountTo(before, Player.Coin, flight.Length);
        flight.Start(CoinIcon, Root, CoinIcon, landed =>
        {
            if (landed == 0) PlaySound(AudioParams.Reward);
            CoinIcon.Kick();
        }, coins);
    }
}

/// <summary>Some coins for a little show.</summary>
public sealed class StoreADCoinItem : BaseItem
{
    [Part] Label countTxt, cdTxt;
    [Part] UIVideoBtn BtnAD;
    [Part] Node BtnGrey, LeftToday;
    [Part] Image CoinIcon_2, LeftCoin;

    static readonly Color Taken = Color.Black.WithAlpha(.16f);

    /// <summary>One for each time that there are coins today.</summary>
    readonly List<Image> left = [];

    /// <summary>Not in the short list.</summary>
    public bool IsExtra { get; private set; }

    /// <param name="won">Told of the coins that have come: where they lie, and how many there were before.</param>
    public void Init(StoreConfig offer, Action<RectNode, int> won)
    {
        IsExtra = offer.Lite == 0;
        if (!string.IsNullOrEmpty(offer.Icon)) CoinIcon_2.SetSprite(offer.Icon, "store", true);
        left.Add(LeftCoin);
        while (left.Count < Player.ADCoinsADay) left.Add(LeftCoin.Node.Copy(LeftCoin.Node.Parent!).Get<Image>()!);
        if (Player.ADCoinsADay == 1)
        {
            // There is nothing to count.
            LeftToday.Active = false;
            BtnAD.Rect.Anchored = BtnAD.Rect.Anchored with { Y = 0 };
        }
        OnVideo(BtnAD, () =>
        {
            var before = Player.Coin;
            Player.GetADCoin();
            won(CoinIcon_2.Rect, before);
        });
    }

    public void RefreshState()
    {
        var isReady = Player.CheckADCoin();
        countTxt.Text = "x" + Player.ADCoin;
        for (var i = 0; i < left.Count; i++) left[i].Color = i < Player.ADCoinCount ? Color.White : Taken;
        (BtnAD.Node.Active, BtnGrey.Active) = (isReady, !isReady);
        if (!isReady) cdTxt.Text = TimeData.GetNormolTimeFormat(Player.ADCoinCD());
    }
}
