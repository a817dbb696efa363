using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// The bar below the menu. Each of its five tabs opens a page and closes that of the one before; pages that come later in the
/// game are locked and say when.
/// </summary>
public sealed class BotTagUI : BaseUI
{
    internal const int AbovePages = 100;

    /// <summary>The height of the icon of an open or locked tab.</summary>
    const int Raised = 22;

    /// <summary>How far down it is out of sight.</summary>
    const float Below = 220;

    /// <summary>Seconds in which the light of a tab comes up, and its icon.</summary>
    const double Rises = .16;

    /// <summary>Seconds for which a locked tab takes no second press.</summary>
    const float Answered = 1.5f;

    /// <summary>Seconds after which bar and menu stand where they stay.</summary>
    const float Greeting = 1.35f;

    [Part] RectNode TabBar;
    [Part] MenuTab Main, Shop, Champion, Theme, Rank;
    [Part] Button BtnChampion, BtnRank;
    [Part] Node ChampionRed;

    /// <summary>Words on the cream of the open tab are dark, those on the bar are white.</summary>
    (TextStyle Style, Color Color) onCream, onBar;
    float home;
    string tipOfPage = "";
    bool tournamentTipShown;

    internal static Node? RankTab => Module.GetUI<BotTagUI>() is { IsViewReady: true } bar ? bar.Rank.Icon.Node : null;

    /// <summary>The player is on another page than home, or on the way there.</summary>
    internal static bool IsAway => Module.GetUI<BotTagUI>() is { IsViewReady: true, Main.Toggle.IsOn: false };

    public BotTagUI() => CloseAnim = EUIAnim.Customize;

    public override void Refresh() => Root.Get<Canvas>()!.Order = AbovePages;

    protected override void OnCreate()
    {
        home = TabBar.Anchored.Y;
        Run(ComeIn());
        (onCream, onBar) = ((Main.Words.Style, Main.Words.Color), (Shop.Words.Style, Shop.Words.Color));
        Bind(Main, TagType.Main, ("Home_on", "Home_Off"), () =>
        {
            UIQueueManager.Instance.Close<StoreUI>();
            // The player may be on his way into a level, which has taken the menu's place.
            if (Game.IsInTheMainUI) Module.Show<MainUI>();
        });
        Bind(Shop, TagType.Shop, ("Store_on", "Store_Off"), () => Game.ShowShopUI(true), Leave<StoreUI>);
        EventListener.Get(Shop.Toggle).onClick = _ => Module.GetUI<StoreUI>()?.ForgetWish();
        Bind(Theme, TagType.Theme, ("Cloth_Off", "Cloth_on"), () => Module.Show<ClothStoreUI>(), Leave<ClothStoreUI>);
        Bind(Champion, TagType.Champion, ("Champion_on", "Champion_Off"), () => Module.Show<TurnamentUI>(), Leave<TurnamentUI>);
        Bind(Rank, TagType.Rank, ("phb_on", "phb_036"), () => Module.Show<RankUI>(), Leave<RankUI>);
        BindLock(BtnChampion, "Tournament", () => TournamentLevel);
        BindLock(BtnRank, "Ui.Rank", () => Settings.OpenRankLevel);

        Listen(GameEvent.CloseTagUI, args => ShowTabs(args is [false, ..] or [int and not 0, ..]));
        Listen(GameEvent.OnCoinChange, RefreshTabs);
        Listen(GameEvent.ChangeTag, args => ChangeTag(args is [TagType page, ..] ? page : TagType.None));
        // From the shop, too, a way leads into the next level.
        Listen(GameEvent.MainMenuStart, () => Main.Toggle.IsOn |= Shop.Toggle.IsOn);
        RefreshTabs();
        // On the way home these may have opened before the bar.
        if (Module.GetUI<StoreUI>() != null) Shop.Toggle.IsOn = true;
        else if (Module.GetUI<ClothStoreUI>() != null) Theme.Toggle.IsOn = true;
        else if (Module.GetUI<TurnamentUI>() != null) Champion.Toggle.IsOn = true;
        EverySecond(RefreshTabs);
    }

    /// <summary>With the menu, which the picture of the start still covers.</summary>
    IEnumerator ComeIn()
    {
        TabBar.Anchored = TabBar.Anchored with { Y = home - Below };
        if (Module.GetUI<LoadUI>() is { } cover) yield return Wait.Until(() => cover.LetsIn);
        TabBar.SlideYTo(home, .36).Ease(Ease.OutBack).Delay(.05);
        yield return Wait.Seconds(Greeting);
        // So that its page needs not wait for the server at the first visit.
        if (Player.Level >= Settings.OpenRankLevel && RankControl.I is { HasServer: true, LastSeason: null } ranking)
            ranking.SendRankQuery((int)RankType.LevelRank, 0, false);
    }

    /// <summary>A window has the whole screen for a while.</summary>
    void ShowTabs(bool isShown)
    {
        if (isShown && !IsVisible)
        {
            TabBar.StopTweens();
            TabBar.Anchored = TabBar.Anchored with { Y = home - Below };
            TabBar.SlideYTo(home, .24);
        }
        SetVisible(isShown);
    }

    /// <summary>Where it was, a level shows its boosters next.</summary>
    protected override IEnumerator CloseAnimCustomize()
    {
        if (TurnamentLoadUI.IsComing) yield return TurnamentLoadUI.WaitUntilShut();
        if (!TabBar.Exists()) yield break;
        TabBar.SlideYTo(TabBar.Anchored.Y - Below, .2).Ease(Ease.InQuad);
        yield return Wait.Seconds(.2);
    }

    /// <summary>From any page back home.</summary>
    protected override bool OnBack()
    {
        var isHome = Main.Toggle.IsOn;
        Main.Toggle.IsOn = true;
        return !isHome;
    }

    // ---- tabs

    void Bind(MenuTab tab, TagType page, (string On, string Off) sprites, Action open, Action? leave = null)
    {
        (tab.Page, tab.Sprites) = (page, sprites);
        tab.Words.Node.SetVisible(tab.Toggle.IsOn);
        tab.Toggle.Changed.Add(isOn =>
        {
            if (isOn)
            {
                Player.TagType = page;
                // What was explained lies on the page before.
                Module.Close<ItemTipUI>();
                Module.GetUI<ToastUI>()?.Dismiss(tipOfPage);
                // A star box or a prize on its way holds the place among the pop-ups. It waits for the next visit.
                UIQueueManager.Instance.Close<EmptyQueue2UI>();
                UIQueueManager.Instance.Close<EmptyQueueUI>();
                ClickSound();
                open();
            }
            else leave?.Invoke();
            Dress(tab);
            Light((RectNode)tab.Toggle.Node.Find("Light")!, isOn);
            (tab.Words.Style, tab.Words.Color) = isOn ? onCream : onBar;
            tab.Words.Node.SetVisible(isOn);
        });
    }

    static void Dress(MenuTab tab) =>
        Dress(tab.Icon, tab.Toggle.IsOn ? tab.Sprites.On : tab.Sprites.Off, "home", tab.Toggle.IsOn);

    static void Dress(Image icon, string sprite, string atlas, bool isRaised)
    {
        icon.SetSprite(sprite, atlas);
        icon.Rect.StopTweens();
        icon.Rect.SlideYTo(isRaised ? Raised : 0, Rises).RealTime();
    }

    /// <summary>Below the bar the screen ends.</summary>
    static void Light(RectNode light, bool isOn)
    {
        light.StopTweens();
        if (isOn && !light.Active) light.Anchored = light.Anchored with { Y = -Below };
        light.Active = true;
        light.SlideYTo(isOn ? 0 : -Below, Rises).RealTime().Then(() => light.Active = isOn);
    }

    static void Leave<T>() where T : MenuPageUI => Module.GetUI<T>()?.onClickBtnClose();

    void ChangeTag(TagType page)
    {
        foreach (var tab in (MenuTab[])[Main, Shop, Champion, Theme, Rank])
            if (tab.Page == page) tab.Toggle.IsOn = true;
    }

    // ---- what is locked, and what waits

    /// <summary>Whoever has been there may always come back.</summary>
    static int TournamentLevel => Player.HasEnterChampion ? 1 : Settings.ChampionLevel;

    void RefreshTabs()
    {
        Shop.Toggle.Node.Active = Player.HasShop;
        Theme.Toggle.Node.Active = Player.OpenSkinShop;
        Champion.Toggle.Node.Active = Player.ChampionOpen && Player.GetDesignMode();
        Lock(Rank, BtnRank, "Ui.Rank", Settings.OpenRankLevel);
        Lock(Champion, BtnChampion, "Tournament", TournamentLevel);
        ChampionRed.SetVisible(TurnamentUI.HasPrize);
        if (tournamentTipShown || !Champion.Toggle.Node.Active || Player.Level != Settings.ChampionLevel || Player.HasEnterChampion) return;
        tournamentTipShown = true;
        Run(ShowTournamentTip());
    }

    static void Lock(MenuTab tab, Button cover, string name, int opens)
    {
        var isOpen = Player.Level >= opens;
        if (tab.Toggle.Interactable == isOpen && cover.Node.IsVisible() != isOpen) return;
        tab.Toggle.Interactable = isOpen;
        cover.Node.SetVisible(!isOpen);
        if (isOpen) Dress(tab);
        else Dress(tab.Icon, "lock", "starconvert", isRaised: true);
        tab.Words.Text = isOpen ? Lang(name) : $"Lv{opens}";
        tab.Words.Node.SetVisible(!isOpen || tab.Toggle.IsOn);
    }

    /// <summary>A toast about the page that is open. It goes with that, and for the next one.</summary>
    internal void Tell(string tip)
    {
        Module.GetUI<ToastUI>()?.Dismiss(tipOfPage);
        tipOfPage = tip;
        ToastManager.Instance.Show(tip);
    }

    /// <summary>Its tab says only when it opens, and shows a lock.</summary>
    void BindLock(Button cover, string name, Func<int> opens) => OnClick(cover, () =>
    {
        Tell(Pair(Lang(name), Lang("ChampionLockTip").Replace("XX", opens().ToString())));
        cover.Interactable = false;
        After(Answered, () => cover.Interactable = true, gameTime: false);
    });

    /// <summary>The tournament has just opened, and nobody has been there. The hand waits until the menu has settled.</summary>
    IEnumerator ShowTournamentTip()
    {
        Player.Ckey = Math.Max(1, Player.Ckey);
        yield return Wait.Seconds(Greeting);
        if (!Champion.Toggle.IsOn && Game.popModel.IsFirstHello(Champion.Icon.Node.Name))
            Module.GetUI<MainUI>()?.Explain(Champion.Icon.Node, Lang("TournamentInfo"), () => Champion.Toggle.IsOn = true);
    }
}

/// <summary>A tab of the bar: its icon, which is another one while its page is open, and its name.</summary>
public sealed class MenuTab : PartGroup
{
    [Part("Tog_*")] public Toggle Toggle = null!;
    [Part("*Icon")] public Image Icon = null!;
    [Part("*Txt")] public Label Words = null!;

    public TagType Page;
    public (string On, string Off) Sprites;
}
