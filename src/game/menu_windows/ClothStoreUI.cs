using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// All looks for the shop, over a display that wears the chosen one. A press tries a look on; what is owned stays on, everything
/// else comes off when the store closes.
/// </summary>
public sealed class ClothStoreUI : MenuPageUI
{
    const int NotSold = -1, RareLook = 1, Coins = 3;

    /// <summary>So far down the looks are out of sight, and so much room below them is for the tabs.</summary>
    const float Below = 1000, Tabs = 162;

    /// <summary>Seconds in which a picture covers the room, or the menu.</summary>
    const double Closes = .12;

    /// <summary>Nobody waits longer for the display, or for home.</summary>
    const double Longest = .8;

    [Part] Label CoinTxt;
    [Part] Button BtnClose;
    [Part] CanvasGroup Curtain;
    [Part] Node Shade;
    [Part] RectNode Bg, Yours;
    [Part] Toggle ToggleNormal, ToggleRarity;
    [Part] Node ScrollNormal, ScrollRarity;
    [Part] RectNode NormalContent, RarityContent, CoinIcon, ClothStoreItem;

    readonly List<ClothStoreItem> themeList = [];
    Coroutine? unveiling, asking;

    /// <summary>The player comes back to it.</summary>
    int? wanted;

    /// <summary>A won level is left by this page.</summary>
    bool isOverLevel;

    /// <summary>The room is covered again, and the looks have gone below the tabs.</summary>
    bool isRoomLeft;

    /// <summary>It clears a level of all that lies on it, and so of the window before.</summary>
    private protected override bool HasToWait => base.HasToWait || !MainUI.IsOpen && Module.IsMakingRoom;

    /// <summary>A quick player leaves before it is there.</summary>
    private protected override RectNode? Hanging => CoinIcon.Exists() ? (RectNode)CoinIcon.Parent! : null;

    private protected override bool IsGrounded => base.IsGrounded && Shade.Active;

    internal override bool HoldsNext => base.HoldsNext && !isRoomLeft;

    protected override void OnCreate()
    {
        isOverLevel = !MainUI.IsOpen;
        if (!isOverLevel) EnterRoom();
        // There are no tabs then, but there may be an advert.
        else Bg.Anchored += new Vector2(0, GamHelp.BannerHeight() - Tabs);
        unveiling = Run(isOverLevel ? ComeFromLevel() : Unveil());
        ShowCoins();
        BuildCells();
        ToggleNormal.Changed.Add(isOn => ShowList(!isOn));
        ShowList(isRare: false);
        // Where the look is that the market wears.
        ToggleRarity.IsOn = Looks.ThemeList.Any(look => look.id == Looks.ThemeID && look.level == RareLook);
        BtnClose.Node.SetVisible(isOverLevel);
        OnClick(BtnClose, onClickBtnClose);
        Listen(GameEvent.OnCoinChange, ShowCoins);
        Listen(GameEvent.RefreshSkinSelect, args => MarkSelected(args is [SkinComboConfig look, ..] ? look : null));
        Listen(GameEvent.TryBuyTheme, args => BuyWithCoins((ClothStoreItem)args![0]));
        Listen(GlobalEventType.LoginSynDataOver, ShowChosen);
        TryWanted();
        ToggleNormal.Changed.Add(static _ => ClickSound());
        AtEnd(TakeOff);
    }

    /// <summary>Nobody sees the way there, so the display needs not wait for it.</summary>
    void EnterRoom()
    {
        MsgDispatcher.SendMessage(GameEvent.SetCameraPos_Direct, CameraPos.Shop);
        MsgDispatcher.SendMessage(GameEvent.ShowShopModel, true);
        if (isOverLevel) MsgDispatcher.SendMessage(GameEvent.ShowGamePlay, false);
    }

    void BringLooks() => Bg.SlideIn(new Vector2(0, -Below), .28).RealTime();

    /// <summary>The picture of the level, as it was left, turns into the room once the display stands there.</summary>
    IEnumerator ComeFromLevel()
    {
        const double Turns = .2;
        var (page, end) = (viewObject!.Need<CanvasGroup>(), Now + Longest);
        (page.Alpha, Curtain.Alpha) = (0, 0);
        Engine.Current.View.Dissolve.Over(Turns, () =>
        {
            if (m_isDispose) return;
            page.Alpha = 1;
            EnterRoom();
            MsgDispatcher.SendMessage(GameEvent.ShopCloseOther, true);
        }, () => IsRoomReady(end));
        yield return null;
        yield return Wait.Until(() => IsRoomReady(end));
        BringLooks();
    }

    static bool IsRoomReady(double end) => BoxContent.Instance is not { IsStoreReady: false } || Now > end;

    /// <summary>Until the display stands there, the picture of the menu covers the room. Only its buttons have gone.</summary>
    IEnumerator Unveil()
    {
        const double Clears = .16;
        BringLooks();
        var isLaid = Shade.Active = IsGroundLaid;
        if (!isLaid)
        {
            Root.FadeIn(Closes).RealTime();
            yield return Wait.RealSeconds(Closes);
        }
        MsgDispatcher.SendMessage(GameEvent.ShopCloseOther, true);
        var end = Now + Longest;
        yield return Wait.Until(() => IsRoomReady(end));
        Curtain.FadeTo(0, Clears);
    }

    void ShowCoins()
    {
        Game.ShowCoins(CoinTxt);
        foreach (var cell in themeList) cell.ShowPrice();
    }

    void BuildCells()
    {
        var offers = Looks.ThemeList.Where(t => t.get != NotSold && !Looks.IsStillToCome(t));
        foreach (var theme in offers.OrderBy(t => Looks.GetThemeConfig(t.id).index))
        {
            var cell = Add<ClothStoreItem>(ClothStoreItem, theme.level == RareLook ? RarityContent : NormalContent);
            cell.Init(theme);
            themeList.Add(cell);
        }
        ClothStoreItem.Active = false;
        ShowChosen();
    }

    /// <summary>The field behind may wear that of its level. What is owned may have been bought on another device.</summary>
    void ShowChosen()
    {
        foreach (var cell in themeList) cell.ShowPrice();
        var chosen = Looks.GetThemeConfig(Looks.ThemeID);
        Looks.SetSceneByTheme(chosen);
        MarkSelected(chosen);
    }

    void ShowList(bool isRare) => (ScrollNormal.Active, ScrollRarity.Active) = (!isRare, isRare);

    void MarkSelected(SkinComboConfig? look)
    {
        foreach (var cell in themeList) cell.Mark(cell.config == look);
    }

    void BuyWithCoins(ClothStoreItem cell)
    {
        var price = cell.theme.cost;
        var isShort = Player.Coin < price;
        Action? goShopping = isShort && !isOverLevel && Player.HasShop ? CoinPayment.TurnToShop : null;
        // Nobody pays for a look that he hasn't seen on. From the shop he comes back to it.
        if (goShopping == null) cell.OnClickSkin();
        if (isShort) CoinPayment.Refuse(price, goShopping, () => ComeBackFor(cell.theme.id));
        else
        {
            asking?.Stop();
            asking = Run(AskOnceSeen(cell, price));
        }
    }

    /// <summary>A question that came up at once would be in the old picture of the room, too, and be seen twice.</summary>
    IEnumerator AskOnceSeen(ClothStoreItem cell, int price)
    {
        const double Loads = .06;
        yield return Wait.RealSeconds(Loads);
        yield return Wait.Until(() => !Engine.Current.View.Dissolve.IsBusy);
        CoinPayment.AskForLook(cell.theme, () => Buy(cell, price));
    }

    /// <summary>By way of the shop.</summary>
    static void ComeBackFor(int look)
    {
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Theme);
        if (Module.GetUI<ClothStoreUI>() is not { } store) return;
        store.wanted = look;
        if (store.themeList.Count > 0) store.TryWanted();
    }

    void TryWanted()
    {
        if (themeList.Find(cell => cell.theme.id == wanted) is not { } cell) return;
        ToggleRarity.IsOn = cell.theme.level == RareLook;
        cell.OnClickSkin();
    }

    void Buy(ClothStoreItem cell, int price)
    {
        // Meanwhile it may have come from another computer.
        if (m_isDispose || cell.theme.cost != price || Player.Coin < price) return;
        DataManagerPool.Instance.Transact(() =>
        {
            Player.CoinChange(false, price);
            cell.theme.cost = 0;
            Player.OnSave();
            Looks.OnSave();
        });
        Looks.ReportBuyTheme(cell.theme.id, isForCoins: true);
        cell.RefreshBtnState();
        new IconFlight { Count = Coins, Ring = 60 }.Start(CoinIcon, Root, cell.Place, landed =>
        {
            if (landed == 0)
            {
                PlaySound(AudioParams.Reward);
                Effects.Show(EffectParams.Burst, cell.Place);
            }
            cell.Place.Kick(1.08f);
        });
    }

    internal void TellYours()
    {
        const float Read = 1.7f;
        (Yours.Active, Yours.LocalScale) = (true, Vector3.One);
        Yours.Pop(.4).RealTime();
        After(Read, () => Yours.ScaleTo(0, .2).Ease(Ease.InBack).RealTime().Then(() => Yours.Active = false), gameTime: false);
    }

    void LeaveRoom()
    {
        MsgDispatcher.SendMessage(GameEvent.ShopCloseOther, false);
        MsgDispatcher.SendMessage(GameEvent.ShowShopModel, false);
        if (!MainUI.IsOpen) MsgDispatcher.SendMessage(GameEvent.ShowGamePlay, true);
        // On the way the player would see where the room ends.
        MsgDispatcher.SendMessage(GameEvent.SetCameraPos_Direct, MainUI.IsOpen ? CameraPos.Far : CameraPos.Near);
    }

    /// <summary>The looks drop out of sight. Behind the picture that covers the room again everything changes places.</summary>
    protected override IEnumerator ClearAway()
    {
        const double Drops = .2, OutOfSight = .17;
        yield return null;
        // The player may have turned away before everything was there.
        unveiling?.Stop();
        asking?.Stop();
        Bg.StopTweens();
        Curtain.StopTweens();
        Bg.SlideYTo(Bg.Anchored.Y - Below, Drops).Ease(Ease.InQuad).RealTime();
        if (isOverLevel)
        {
            // Home comes in over the room.
            foreach (var part in (RectNode[])[Hanging!, BtnClose.Rect]) part.SlideYTo(part.Anchored.Y + Above, Drops).Ease(Ease.InQuad).RealTime();
            var end = Now + Longest;
            yield return Wait.Until(() => Module.GetUI<MainUI>() is { CoversField: true } || Now > end);
            LeaveRoom();
            // Nothing of it can be seen any more.
            viewObject!.Need<CanvasGroup>().Alpha = 0;
            yield break;
        }
        if (NextPage != null) LiftHanging();
        Darken(NextPage != null);
        Curtain.FadeTo(1, Closes).RealTime();
        yield return Wait.RealSeconds(Closes);
        LeaveRoom();
        // The buttons of the menu come as the looks go.
        if (MainUI.IsOpen && NextPage == null) viewObject!.Need<CanvasGroup>().FadeTo(0, Drops).RealTime();
        yield return Wait.RealSeconds(OutOfSight - Closes);
        isRoomLeft = true;
        yield return Wait.RealSeconds(Drops - OutOfSight);
    }

    /// <summary>Softly where the picture can be seen already.</summary>
    void Darken(bool isDark)
    {
        if (isDark == Shade.Active) return;
        var dark = Shade.Get<Image>()!;
        if (Curtain.Alpha == 0) Shade.Active = isDark;
        else if (!isDark) dark.FadeTo(0, Closes).RealTime().Then(() => Shade.Active = false);
        else
        {
            Shade.Active = true;
            dark.FadeTo(dark.Color.A, Closes).From(0).RealTime();
        }
    }

    /// <summary>What was only tried on.</summary>
    static void TakeOff()
    {
        Looks.SetSceneByTheme(Looks.GetThemeConfig(Looks.ThemeID));
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
        MyReportManage.Instance.ThreeSkinType();
    }
}

/// <summary>A look, and what it costs.</summary>
public sealed class ClothStoreItem : BaseItem
{
    [Part] Button SkinBtn, BtnBuy;
    [Part] Node SelectImg;
    [Part] Image SkinPic;
    [Part] UIVideoBtn BtnAD;
    [Part] Label ADTxt;

    public SkinComboConfig config = null!;

    public Theme theme => Looks.GetTheme(config.id);
    public RectNode Place => Root;

    public void Init(Theme offer)
    {
        config = Looks.GetThemeConfig(offer.id);
        SkinPic.ShowLook(config.icon);
        OnClick(SkinBtn, OnClickSkin);
        OnClick(BtnBuy, OnClickBuy);
        OnVideo(BtnAD, Watched);
    }

    public void Mark(bool isOn) => SelectImg.SetVisible(isOn);

    /// <summary>A look that has just become the player's is put on at once, and there is cheering.</summary>
    public void RefreshBtnState()
    {
        ShowPrice();
        if (!Looks.CheckThemeOpen(theme)) return;
        OnClickSkin();
        Celebrate();
        Game.UIModule.GetUI<ClothStoreUI>()?.TellYours();
    }

    /// <summary>A look is the largest thing that one can buy.</summary>
    internal static void Celebrate()
    {
        Effects.Show(EffectParams.Joy, new Vector3(0, 300, 0), Game.UIModule.UIRoot, (int)SortingLayer.UIPopup, EffectParams.OverAll);
        PlaySound(AudioParams.CaiDai);
    }

    public void ShowPrice()
    {
        var isOpen = Looks.CheckThemeOpen(theme);
        BtnBuy.Node.Active = !isOpen && theme.get == Theme.ForCoins;
        BtnAD.Node.Active = !isOpen && theme.get == Theme.ForVideos;
        BtnBuy.ShowPrice(theme.cost);
        ADTxt.Node.Parent!.Active = config.cost > 1;
        ADTxt.Text = $"{config.cost - theme.cost}/{config.cost}";
    }

    void OnClickBuy() => MsgDispatcher.SendMessage(GameEvent.TryBuyTheme, this);

    internal void OnClickSkin()
    {
        Root.Kick(1.04f);
        if (Looks.CheckThemeOpen(theme)) Looks.ThemeID = theme.id;
        Looks.SetSceneByTheme(config);
        MsgDispatcher.SendMessage(GameEvent.RefreshSkinSelect, config);
    }

    void Watched()
    {
        if (--theme.cost == 0) Looks.ReportBuyTheme(theme.id, isForCoins: false);
        Looks.OnSave();
        RefreshBtnState();
    }
}
