namespace Varnlake.UI.MainMenu;

/// <summary>Before a level: boosters to take along, and what an event has to say.</summary>
public partial class AheadUI : PopupUI
{
    [Part] Node Bg, RedBg;
    [Part] Label TittleTxt;
    [Part] protected RectNode Sheet;
    [Part] protected Button BtnClose, BtnPlay;
    [Part] Button BtnHome;
    [Part] UIVideoBtn BtnAD;
    [Part] BoosterSlot Magnet, Clock, Star;

    float covered;

    /// <summary>A press before was meant for the window of the win, whose way on was at the same place.</summary>
    double seenAt = MainUI.IsOpen ? 0 : double.MaxValue;

    /// <summary>There is a booster to choose or to buy, a new one, or an event. What is free comes along by itself.</summary>
    internal static bool IsWorthALook => HasEvent || GameMode.ChosenBefore.Any(static booster =>
        Player.GetPropConfig(booster).unlockedLevel is var opens
        && (Player.Level == opens || Player.Level > opens && !Events.IsFree(booster) && !IsLeftAlone));

    /// <summary>
    /// Whoever has not wanted any for some levels, or has but one to choose, goes on from a win at once. He is asked where he may need
    /// them, before flames and racks that move, and finds them in the menu.
    /// </summary>
    static bool IsLeftAlone => !MainUI.IsOpen && Player.CurrentLevelConfig is { uiHard: not 1, slotMove: 0, slotFall: 0 }
        && (Player.offersDeclined >= 3 || GameMode.ChosenBefore.Count(IsKnown) < 2);

    static bool IsKnown(PropType booster) => Player.GetPropConfig(booster).unlockedLevel < Player.Level;

    private protected BoosterSlot[] Slots => [Magnet, Clock, Star];

    /// <summary>Above its title, where tips stand, too.</summary>
    internal override float? RoomForToast => 736;

    /// <summary>In a level it comes by itself.</summary>
    private protected override bool HasToWait => base.HasToWait || !MainUI.IsOpen && PurseUI.IsFilling;

    public AheadUI() => OpenAnim = EUIAnim.None;

    protected override void OnCreate()
    {
        OnClick(BtnPlay, () =>
        {
            if (Engine.Current.Clock.UnscaledTime >= seenAt) OnClickPlay();
        });
        foreach (var way in (Button[])[BtnClose, BtnHome]) OnClick(way, () => OnClickClose(isJoining: false));
        OnVideo(BtnAD, OnVideoReward);
        Magnet.Begin(PropType.Magnet);
        Clock.Begin(PropType.AddTime);
        Star.Begin(PropType.AddStar);
        foreach (var slot in Slots) OnClick(slot.Button, () => OnClickBooster(slot));
        Listen(GameEvent.OnCoinChange, RefreshBoosters);
        ShowLevelInfo();
        InitCloseState();
        if (GetArg<PropType?>(0) is { } bought) TakeAlong(bought);
        else ChooseNewBoosters();
        RefreshBoosters();
        CheckUnlockTips();
        covered = CoveredByAdvert;
        Game.HideBanner();
        AtEnd(() => { if (!Game.IsInTheMainUI) Game.ShowBanner(); });
        ComeIn();
    }

    /// <summary>Of the lower edge, from which the panel of an event comes up. In the menu there is no advert.</summary>
    protected virtual float CoveredByAdvert => Player.IsChina || Game.IsInTheMainUI ? 0 : GamHelp.BannerHeight();

    protected override void ShowTexts() => TittleTxt.Text = $"{Lang("Level")} {Player.Level}";

    protected virtual void ShowLevelInfo()
    {
        var isHard = Player.CurrentLevelConfig.uiHard == 1;
        (Bg.Active, RedBg.Active) = (!isHard, isHard);
        BtnAD.Node.Active = Player.Level >= Player.PreviewsADLevel;
    }

    /// <summary>Who has just lost may have had enough. After a win the way home is where it was a moment ago.</summary>
    protected virtual void InitCloseState()
    {
        BtnClose.Node.Active = MainUI.IsOpen || Game.previousFailCycle == Game.GameCycle;
        BtnHome.Node.Active = !BtnClose.Node.Active && WinUI.KnowsHome;
    }

    /// <summary>The boosters are laid out one by one, and the way on comes last.</summary>
    void ComeIn()
    {
        var story = Entrance();
        story.Insert(0, Sheet.FrameIn());
        for (var i = 0; i < Slots.Length; i++)
        {
            var (tile, at) = (Slots[i].Button.Rect, .06 + i * .07);
            story.Insert(at, tile.SlideTo(tile.Anchored, .3).From(tile.Anchored + new Vector2(0, 110)).Ease(Ease.OutBounce));
            story.Insert(at, tile.Pop(.2));
            story.Insert(at, () => PlaySound(AudioParams.SelectItem));
        }
        const double PlayComes = .26, PlayIsThere = .34, Press = .15;
        story.Insert(PlayComes, BtnPlay.Node.Pop(PlayIsThere));
        // Such a press brings it up at once, and must be over first.
        story.Insert(PlayComes + PlayIsThere, () => seenAt = Math.Min(seenAt, Engine.Current.Clock.UnscaledTime + Press));
        story.Insert(.2, BtnClose.Node.Pop(.2));
    }

    // ---- boosters

    /// <summary>Those that are not pointed at are for the player to choose: they cost one.</summary>
    void ChooseNewBoosters()
    {
        foreach (var slot in Slots) slot.IsChosen = slot is { IsNew: true, IsKnown: false };
    }

    /// <summary>The player comes back from the shop: whatever was chosen before stays so.</summary>
    void TakeAlong(PropType bought)
    {
        var slot = Slots.First(slot => slot.Prop == bought);
        slot.IsChosen = slot.Stock.count > 0;
    }

    void RefreshBoosters()
    {
        foreach (var slot in Slots) slot.Refresh();
    }

    void OnClickBooster(BoosterSlot slot)
    {
        if (slot.IsLocked)
            TellHere(Lang("ChampionLockTip").Replace("XX", slot.Config.unlockedLevel.ToString()));
        else if (!slot.IsFree && slot.Stock.count <= 0) Buy(slot);
        else
        {
            slot.IsChosen = slot.IsFree || !slot.IsChosen;
            RefreshBoosters();
            slot.Stamp();
        }
    }

    /// <summary>What was bought comes along.</summary>
    void Buy(BoosterSlot slot)
    {
        StepBack();
        if (Module.Show<BuyItemUI>(slot.Prop) is not { } shop)
        {
            StepForward();
            return;
        }
        shop.CloseAction += () =>
        {
            if (m_isDispose) return;
            StepForward();
            TakeAlong(slot.Prop);
            RefreshBoosters();
        };
    }

    /// <summary>One of each, and all of them come along at once.</summary>
    void OnVideoReward()
    {
        if (IsLeaving) return;
        foreach (var slot in Slots)
        {
            Player.AddProp(slot.Prop, 1);
            slot.IsChosen = true;
        }
        RefreshBoosters();
        OnClickPlay();
    }

    // ---- the ways out

    protected override Button? BackButton => BtnHome.Node.Active ? BtnHome : null;

    void OnClickPlay()
    {
        if (!CloseOnce()) return;
        var offered = Slots.Where(static slot => !slot.IsFree).ToList();
        if (offered.Count > 0) Player.offersDeclined = offered.Exists(static slot => slot.IsTaken) ? 0 : Player.offersDeclined + 1;
        // It comes by itself, and the player has not asked for one that he pays for.
        foreach (var slot in Slots) slot.IsChosen &= !slot.IsFree;
        Game.BeginOffered(TakeBoosters);
    }

    /// <summary>Whoever had to get a life first does not see them any more.</summary>
    void TakeBoosters()
    {
        if (m_isDispose) return;
        foreach (var slot in Slots.Where(slot => slot.IsTaken)) BoosterInHand.Take(slot.Icon, slot.Prop);
    }

    /// <param name="isJoining">It makes room for the window of an event.</param>
    protected virtual void OnClickClose(bool isJoining)
    {
        var hasWon = BtnHome.Node.Active;
        if (!CloseOnce()) return;
        if (MainUI.IsOpen) Player.BackToNormalLevels();
        else
        {
            Game.IsWinnerComing |= hasWon;
            InsertManager.Instance.CallEvent(NOTFICTION.Level_Pause_Home);
            Game.GoBackHome();
        }
    }

    /// <summary>False for whatever is pressed after the first.</summary>
    bool CloseOnce()
    {
        if (IsLeaving) return false;
        Close();
        return true;
    }
}
