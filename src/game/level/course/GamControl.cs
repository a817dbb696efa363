using Varnlake.UI.MainMenu;

namespace Varnlake;

public enum GameState { Main = 0, Gaming = 1, Success = 2, Pause = 3 }

/// <summary>The course of the game: which level is on, whether it runs, and the ways out of it and back.</summary>
public sealed partial class GamControl : ControlBase<GamControl>, IControl
{
    const int UsualLimit = 2;
    const string Windows = "Varnlake.UI.MainMenu";

    bool isBannerShown, isMaskMissing;

    public GameState GameState { get; set; } = GameState.Main;
    public bool IsInTheMainUI { get; set; } = true;

    /// <summary>The clock of the level stands.</summary>
    public bool lockTime { get; private set; }

    /// <summary>The player looks at the game, and not at the question whether to quit.</summary>
    public bool isFocus { get => field && !ConfirmTips.IsOpen; private set; } = true;

    /// <summary>The player can play. Whatever works against him stands otherwise.</summary>
    public bool TimeRuns => GameState == GameState.Gaming && !lockTime && isFocus;

    /// <summary>Something has come between the player and the level, such as its own beginning.</summary>
    public bool insertPause
    {
        get;
        set
        {
            field = value;
            isUntouched &= value;
        }
    } = true;

    /// <summary>How many windows may still open by themselves on this visit to the menu.</summary>
    public int LimitCount { get; set; } = UsualLimit;

    public GameMode gameModel => Player;
    public ActMode activityModel => Events;
    public OrderMode sortModel => Ranking;
    public ModelStoreMode modelShopModel => Model<ModelStoreMode>();
    public ThemeMode skinModel => Looks;
    public DailySignMode signModel => Model<DailySignMode>();
    public PopMode popModel => Model<PopMode>();

    public UIModule UIModule => GameFrameEntry.GetModule<UIModule>();
    public TimeModule TimeMoudle => GameFrameEntry.GetModule<TimeModule>();
    public LangModule LangModule => GameFrameEntry.GetModule<LangModule>();
    public Node? UICanvas => UIModule.canvas;
    public RectNode? UIRoot => UIModule.UIRoot;
    public Node? MainUIRoot => Layer(EUINode.UIMain);
    public Node? PopUIRoot => Layer(EUINode.UIPopup);
    public Node? TipUIRoot => Layer(EUINode.UITip);
    public Node? WindowUIRoot => Layer(EUINode.UIWindow);
    public Node? LoadUIRoot => UIModule.Loading;
    public Node? StoryUIRoot => Layer(EUINode.UIStory);
    public Node? MessageUIRoot => Layer(EUINode.UIMessage);

    public bool HasADS => MyCustomTool.Instance is { HasADs: true };

    public bool ActiveUpdate { get; set; }

    public void OnInit()
    {
        // What reads saves and tables comes first: after a failure all of this is done again, and must not listen twice.
        Events.FindWinChest();
        // A video that the program did not survive has left it silent.
        FollowSwitches();
        GameFrameEntry.GetModule<TimeModule>().SetEveryMilliSecond((_, _) => MaskPopups(), 1);
        InsertManager.Instance.RegistAddMessage();
        MsgDispatcher.AddEventListener(GameEvent.Success, _ => OnSuccess());
        MsgDispatcher.AddEventListener(GlobalEventType.CloseUI, OnWindowClosed);
        MsgDispatcher.AddEventListener(GlobalEventType.LoginSynDataOver, _ => LeaveOldLevel());
        MsgDispatcher.AddEventListener(GlobalEventType.GamePause, args => isFocus = args is not [true, ..]);
        MsgDispatcher.AddEventListener(GameEvent.SetInsertPause, args => insertPause = args is [true, ..]);
        MsgDispatcher.AddEventListener(GameEvent.SetVideoPause, args => MuteForVideo(args is [true, ..]));
    }

    public void Updata(float elapse, float realElapse) { }
    public void OnDispose() { }

    public void OnGamePause()
    {
        lockTime = true;
        Turn(GameState.Pause);
        MsgDispatcher.SendMessage(GameEvent.StopComboFill);
    }

    /// <summary>Whatever opens in the menu pauses, too. No level begins to run behind it when that is closed.</summary>
    public void OnGameResume()
    {
        lockTime = false;
        Turn(IsInTheMainUI ? GameState.Main : GameState.Gaming);
        MsgDispatcher.SendMessage(GameEvent.ResumeComboFill);
    }

    /// <summary>A level that is won stays so, whatever opens and closes over it.</summary>
    void Turn(GameState state)
    {
        if (GameState != GameState.Success) GameState = state;
    }

    // ---- windows that open by themselves

    public void ClearUILimit() => LimitCount = UsualLimit;
    public void AddLimitCount() => LimitCount--;

    /// <summary>Opens when its turn comes, whatever came before.</summary>
    public void FreeShowUI<T>(params object[] args) where T : BaseUI, new()
    {
        LimitCount--;
        UIQueueManager.Instance.Offer<T>(IsPlayerBusy, args);
    }

    /// <summary>Only if the player has not had enough of them.</summary>
    public void LimitShowUI<T>(params object[] args) where T : BaseUI, new()
    {
        if (--LimitCount >= 0) UIQueueManager.Instance.Offer<T>(IsPlayerBusy, args);
    }

    /// <summary>
    /// What was won flies to its counter, or the player has opened something at home. A window that comes by itself would hide it.
    /// </summary>
    bool IsPlayerBusy() => PurseUI.IsFilling || MainUI.IsBringing
        || MainUI.IsOpen && (BotTagUI.IsAway
            || UIModule.UIList.Values.Any(static window => window is { StandsAlone: true, IsAsleep: false }));

    /// <summary>The shop, and what comes after it.</summary>
    public void ShowShopUI(bool isInMenu, Action? then)
    {
        if (!Player.HasShop) return;
        if (UIModule.Show<StoreUI>(isInMenu) is { } shop) shop.CloseAction += then;
    }

    /// <summary>The shop when its turn comes.</summary>
    public void ShowShopUI(bool isInMenu)
    {
        if (Player.HasShop) UIQueueManager.Instance.Show<StoreUI>(isInMenu);
    }

    /// <summary>For this the player comes to the shop.</summary>
    public Wish? Wish { get; set; }

    /// <summary>
    /// For whoever lacks coins. He is asked again when he comes back, unless he has turned to another page of the menu or plays.
    /// </summary>
    public void GoShopping(Action askAgain)
    {
        if (!MainUI.IsOpen)
        {
            // At once, so that it stays dark from one window to the other.
            ShowShopUI(isInMenu: false, askAgain);
            return;
        }
        // A moment later the menu knows to which of its pages the player has turned.
        ShowShopUI(isInMenu: true, () => TimeMoudle.AddEngineTimer(0, false, () =>
        {
            if (Player.TagType is TagType.None or TagType.Main && UIModule.GetUI<MainUI>() is not { IsOnTheWay: true }) askAgain();
        }));
        MsgDispatcher.SendMessage(GameEvent.ChangeTag, TagType.Shop);
    }

    // ---- the banner

    /// <summary>A strip for adverts at the lower edge, where the platform has any.</summary>
    public void ShowBanner()
    {
        if (isBannerShown) return;
        isBannerShown = true;
        if (HasADS) AdsManager.Instance?.ShowBanner(1, true);
        else AdsManager.Instance?.HideBanner();
        if (!GamHelp.NoAds()) UIModule.Show<BotWhiteUI>();
    }

    public void HideBanner()
    {
        isBannerShown = false;
        UIModule.Close<BotWhiteUI>();
        AdsManager.Instance?.HideBanner();
    }

    /// <summary>It is dark below the pop-ups exactly as long as there is one, and between one and the next, or the menu.</summary>
    void MaskPopups()
    {
        if (!UIModule.IsGameCovered)
        {
            isMaskMissing = false;
            if (!UIModule.IsSomebodyComing && UIModule.GetUI<MainUI>() is not { IsViewReady: false }) UIModule.Close<BlackMaskUI>();
        }
        // One that can't be opened is not asked for again in every frame.
        else if (!isMaskMissing && UIModule.GetUI<BlackMaskUI>() == null && UIModule.Show<BlackMaskUI>() is { } mask)
            mask.Otherwise = () => isMaskMissing = true;
    }

    /// <summary>The name that others see in the rankings.</summary>
    public void ShaderModelName(string name) => Ranking.LocalPerson.name = name;

    Node? Layer(EUINode layer) => UIModule._GetUINode(layer.ToString());

    static T Model<T>() where T : DataManagerBase => DataManagerPool.Instance.GetModel<T>()!;
}
