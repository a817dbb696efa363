using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// The main menu, which the player comes home to: the road of levels with the button to play, what he owns, and the ways to
/// everything else. The play field stands ready behind it.
/// </summary>
public sealed partial class MainUI : BaseUI
{
    const int RaisedForTabs = 140;

    /// <summary>What reviewers find in their purse whenever they come home.</summary>
    const int ReviewCoins = 1000, ReviewStars = 2000;

    [Part] RectNode Top, Bot, Left, Right, CoinIcon, ClickImg;
    [Part] Button BtnStart, BtnStep, BtnSet, BtnStar;
    [Part] Node UnderAgeLimitLevel;

    internal const string StepButton = nameof(BtnStep);

    /// <summary>Seconds in which whatever comes after a press on "Play" has come.</summary>
    const float Covered = .5f;

    bool isStarting, hasOffered;

    /// <summary>The player is on the way into a level: nothing comes up by itself any more.</summary>
    internal bool IsOnTheWay => isStarting || IsLeaving;

    /// <summary>It is on the screen.</summary>
    public static bool IsOpen => Module.GetUI<MainUI>() != null;

    /// <summary>What a level has to say waits until the player stands in it.</summary>
    internal override bool HoldsNext => true;

    public MainUI()
    {
        CloseAnim = EUIAnim.Customize;
        LoadMarket();
    }

    /// <summary>Pages of the tab bar open above it.</summary>
    public override void Refresh() => Root.Get<Canvas>()!.Order = 0;

    /// <summary>What the player has won in the level lands there, and a look that was put on there is new here.</summary>
    private protected override bool HasToWait => base.HasToWait || Game.IsWinnerComing && PurseUI.IsFilling || marketToCome > 0;

    protected override void OnCreate()
    {
        Module.Close<PurseUI>();
        Game.OnGamePause();
        (Game.IsInTheMainUI, Game.GameState) = (true, GameState.Main);
        AskPlatform();
        Game.HideBanner();
        TellPlayArea();
        Module.Show<BotTagUI>();
        Game.CoinPos = CoinIcon.Position;
        BindEntries();
        Events.TryShowCollectBtn();
        MsgDispatcher.SendMessage(GameEvent.ClosePropTipUI, true);
        MsgDispatcher.SendMessage(GameEvent.ShowGamePlay, false);

        if (!Player.GetDesignMode() && Player.Level != 1) FillForReview();
        // What an earlier run has brought is there, and doesn't come once more.
        if (Player.FirstLogin && Game.previousCycle < 0) Events.CollectCount_Just = 0;
        // Events that begin or end with this visit change much: that is saved once.
        DataManagerPool.Instance.Transact(ShowPlayer);
        Run(GreetWhenSeen());

        Game.ChangeBgm(true);
        Game.InvokeMainAcion();
        Events.InitHp();
        NowAndEverySecond(ShowTimes);
        EverySecond(ShowEvents, gameTime: false);
        // Whoever is new here sees the menu after his first level. Both in one frame would be a long one.
        if (Player.Level == 1) After(0, Start, gameTime: false);
    }

    /// <summary>All that is kept of the player. It may come from another computer while the menu is open.</summary>
    void ShowPlayer()
    {
        ShowLevels();
        // A table with dearer boxes must not take back what has been spent before.
        Player.RepairStars();
        ShowPurse();
        ShowName();
        ShowNextGift();
        DressMarket();
        BtnSet.Node.SetVisible(Player.Level != 1);
        BtnStar.Node.SetVisible(Player.Level != 1);
    }

    /// <summary>For the advice that the law wants to be seen, and for the player's account.</summary>
    void AskPlatform()
    {
        UnderAgeLimitLevel.Active = Player.IsChina;
        BtnMoreGames.Node.Active = SDKToolManager.Instance.CanShowOppoGameCenterStatic();
        if (Player.IsChina && Player.Level != 1) AppUserManager.Instance.ShowAntiAddiction(false, 0, "", "");
        if (Player.LoginOpen && Util.ReadLoginUserInfo() != null) LoginCtr.Instance.CheckServerConnection();
    }

    static void FillForReview()
    {
        Player.CoinChange(true, ReviewCoins);
        Player.AddStar(ReviewStars);
        Player.SavingGoldCount = Settings.PigMax;
    }

    void ShowStepTip()
    {
        Game.LimitCount = 0;
        Explain(BtnStep.Node, Lang("StepInfo"), StartStep);
    }

    /// <summary>
    /// Points at something in the menu as soon as the player looks at that, and not at a page or a window over it. Whatever comes up by
    /// itself waits for the end of the tip. A tap there closes it, and so does the end of the menu.
    /// </summary>
    public void Explain(Node part, string text, Action tap) => Run(ExplainWhenSeen(part, text, tap));

    IEnumerator ExplainWhenSeen(Node part, string text, Action tap)
    {
        // Right after a window its dark would come back as soon as it has gone.
        const double Glance = .4;
        var since = Now;
        yield return Wait.Until(() =>
        {
            if (IsOnTheWay || IsGiftComing || IsBringing || !IsAtRest) since = Now;
            return Now >= since + Glance;
        });
        // All of it has landed. Its counters would go on shining over the dark.
        Module.Close<PurseUI>();
        UIQueueManager.Instance.ShowDirect<ItemTipUI>("prop_2001", Module.UIRoot!.ToLocal(part.Position), text, (Action)(() =>
        {
            // What has waited comes up on the next visit.
            UIQueueManager.Instance.CloseAll();
            tap();
        }));
        yield return Wait.Until(static () => Module.GetUI<ItemTipUI>() == null);
        // Whatever he has pressed: he knows of it now.
        Game.popModel.KeepHello(part.Name);
    }

    /// <summary>The player looks at it, and nobody has a turn.</summary>
    bool IsAtRest => IsInFront && UIQueueManager.Instance.IsFree && Module.GetUI<ItemTipUI>() == null && Now >= feastEnds;

    /// <summary>A press in the middle of the screen would reach it.</summary>
    bool IsInFront
    {
        get
        {
            var middle = Engine.Current.Screen.Size / 2;
            return IsVisible && Engine.Current.Pointer.HitAt(middle) == Engine.Current.Pointer.HitAt(middle, Root);
        }
    }

    /// <summary>In the sky between the purse and the star box, where nothing else is.</summary>
    internal override float? RoomForToast => IsInFront ? 773 : null;

    /// <summary>Or still flies to its counter. Whoever follows a tip into a level would leave it behind.</summary>
    bool IsGiftComing => PurseUI.IsFilling || IsEggPrizeDue || Player.IsStarBoxFull && !starBoxPlayed;

    /// <summary>What comes up by itself on this visit.</summary>
    void OfferWhatIsNew()
    {
        if (IsOnTheWay) return;
        var isDue = Player.ChampionOpen && Player.Level == Settings.ChampionLevel && !Player.HasEnterChampion;
        // A present is the one surprise of a visit. Whatever else waits has a mark on its button.
        var isGiven = IsEggPrizeDue || Player.IsStarBoxFull;
        if (isDue || isGiven) Game.LimitCount = 0;
        if (Player.FirstLogin && Player.Level != 1 && Player.GetDesignMode())
        {
            Game.LimitCount = isGiven ? 0 : 1;
            Game.popModel.CheckLogin();
        }
        // A week may end while the program stays open.
        else if (!Player.FirstLogin) Ranking.CheckRankReward();
        if (Game.IsStepNew) ShowStepTip();
        BringWon();
        RefreshEvents();
        ActControl.I.InitTimeSave();
        Player.FirstLogin = false;
        if (Player.GetDesignMode()) Run(SayHello());
    }

    /// <summary>The stars and eggs of the last level, and the prizes that they open. Each has its turn.</summary>
    void BringWon()
    {
        if (IsEggPrizeDue) FlyStars(() =>
        {
            ShowPurse();
            if (IsOnTheWay) return;
            BringEggs(() => { });
            InitStarBox();
        });
        else BringEggs(() =>
        {
            if (!IsOnTheWay) InitStarBox();
        });
    }

    /// <summary>The player has thought better of a level, or comes back from another page. What he was too quick for comes now.</summary>
    void TurnBack()
    {
        isStarting = false;
        After(Return, () =>
        {
            if (IsOnTheWay || !hasOffered || !UIQueueManager.Instance.IsFree || MenuPageUI.NextPage != null) return;
            BringWon();
        }, gameTime: false);
    }

    /// <summary>Racks may stand between these four points of the screen. In a level there is an advert at its foot, but not here.</summary>
    void TellPlayArea()
    {
        var home = Bot.Anchored + new Vector2(0, RaisedForTabs);
        Bot.Anchored = home + new Vector2(0, GamHelp.BannerHeight());
        Player.GameArea = [OnScreen(Top), OnScreen(Bot), OnScreen(Left), OnScreen(Right)];
        Bot.Anchored = home;

        Vector3 OnScreen(Node part) => Module.UICamera!.ToScreen(part.Position);
    }

    // ---- into a level

    void Start() => WithALife(Player.Mode, () =>
    {
        isStarting = true;
        UIQueueManager.Instance.CloseAll();
        // What is pressed before the next window covers the menu would come up beside it.
        var all = Root.Need<CanvasGroup>();
        all.Interactable = false;
        After(Covered, () => all.Interactable = !IsLeaving, gameTime: false);
        Game.Play();
    });

    void StartStep() => WithALife(GameMode.StepMode, () =>
    {
        UIQueueManager.Instance.CloseAll();
        (Player.IsStep, Player.HasEnterStep, Game.IsInTheMainUI) = (true, true, false);
        Game.Play();
    });

    /// <summary>At once, or as soon as the player has got a life for it. A level that he has left has had one.</summary>
    static void WithALife(string mode, Action start)
    {
        if (Events.HasLife || Player.IsChampion || GamControl.IsLeft(mode)) start();
        else Module.Show<BuyHpUI>(start);
    }

    // ---- and out of the menu

    /// <summary>The level takes over while the menu is still on its way out.</summary>
    protected override void CloseBefore()
    {
        // The player may be home again by now.
        if (Module.GetUI<MainUI>() is { } next && next != this) return;
        Module.Close<BotTagUI>();
        // One that the player had just turned to would lie over the level, and without the tabs there is no way out of it.
        if (MenuPageUI.NextPage is { } page) Module.CloseForName(page.GetType().Name);
        MsgDispatcher.SendMessage(GlobalEventType.MakeRoom);
        // What the menu explains goes with it. A tip of the level is there, too, but out of sight.
        if (Module.GetUI<ItemTipUI>() is { IsVisible: true }) Module.Close<ItemTipUI>();
        Game.IsInTheMainUI = false;
        Game.OnGameResume();
        Game.ShowBanner();
        MsgDispatcher.SendMessage(GameEvent.SetCameraPos_Direct, CameraPos.Far);
        MsgDispatcher.SendMessage(GameEvent.SetCameraPos, CameraPos.Near);
        MsgDispatcher.SendMessage(GameEvent.ShowGamePlay, true);
        MsgDispatcher.SendMessage(GameEvent.ClosePropTipUI, false);
        if (Player.IsChina && !Player.HasShop) AppUserManager.Instance.CloseAntiAddiction();
        Events.CollectCount_Just = 0;
    }

    protected override IEnumerator CloseAnimCustomize() => TurnamentLoadUI.IsComing ? TurnamentLoadUI.WaitUntilShut() : GoIn();
}
