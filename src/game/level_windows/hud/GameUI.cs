namespace Varnlake.UI.MainMenu;

/// <summary>
/// The head-up display of a level: its clock, boosters, combos and stars. It opens once and waits outside of the screen while the
/// menu is there; every start of a level sets it back.
/// </summary>
public sealed partial class GameUI : BaseUI
{
    const float SlideTime = 0.5f, slideDistance = 800;

    /// <summary>Both sides of a duel reach down to the racks: there combos stand below these, on the floor.</summary>
    const float DuelDrop = 1272;

    [Part] RectNode Top, Bot;
    [Part] Button BtnSet;
    [Part] Label LevelTxt, CoinTxt;
    [Part] RectNode HardTag;

    Vector2 topShownPos, botShownPos, comboShownPos;

    Vector2 ComboPlace => Player.IsChampion ? comboShownPos - new Vector2(0, DuelDrop) : comboShownPos;

    /// <summary>Out of view, or on its way there.</summary>
    bool IsBotAway => Bot.Anchored.Y < botShownPos.Y - 100;

    /// <summary>Below the racks: the player looks for goods in them. What is being explained there stays readable.</summary>
    internal override float? RoomForToast => MainUI.IsOpen || Module.IsGameCovered ? null : NewsBg.Active || TipBg.Active ? -485 : -610;

    public GameUI() => UINode = EUINode.UIMain;

    protected override void OnCreate()
    {
        Module.Show<ComboNumUI>();
        (topShownPos, botShownPos, comboShownPos) = (Top.Anchored, Bot.Anchored, ProgressComboParent.Anchored);
        OnClick(BtnSet, OpenSettings);
        Listen(GameEvent.OnGameRestart, Restart);
        Listen(GameEvent.ShowGamePlay, args => ShowBars(args is [true, ..]));
        Listen(GameEvent.OnCoinChange, () =>
        {
            ShowCoins();
            InitProp();
        });
        SetUpClock();
        SetUpHurry();
        SetUpProps();
        SetUpTakeBack();
        SetUpTips();
        SetUpCombo();
        SetUpStars();
        Slide(isIn: false, seconds: 0);
        SetUpRewards();
        SetUpCollect();
        Listen(GameEvent.LeadLevelOne, ShowFirstMoves);
        ShowCoins();
        InitProp();
        // Whatever comes over the display, such as the menu.
        GetArg<Action>(0)?.Invoke();
    }

    protected override void ShowTexts()
    {
        LevelTxt.Text = Player.IsHard ? Lang("Chanllenge Match") : Player.IsChampion ? Lang("Turnament") : "lv." + Player.Level;
        // As on the road to it.
        HardTag.Active = Player.CurrentLevelConfig.uiHard == 1;
        ShowComboText();
        ShowTipText();
        ShowNewsText();
    }

    public override void Dispose()
    {
        if (AdsManager.Instance.Exists()) AdsManager.Instance.HideBanner();
        base.Dispose();
    }

    internal static void OpenSettings()
    {
        // Won or lost while the finger was on its way.
        if (Game.GameState != GameState.Gaming) return;
        Game.PauseFor(nameof(GameSetUI), 1);
        MyReportManage.Instance.ClickSetting();
    }

    /// <summary>The back key pauses a level.</summary>
    protected override bool OnBack()
    {
        if (Game.GameState != GameState.Gaming) return false;
        OpenSettings();
        return true;
    }

    void ShowCoins() => Game.ShowCoins(CoinTxt);

    // ---- a new attempt

    void Restart()
    {
        Module.Close<TipAddUI>();
        EndNews();
        ResetCombo();
        InitProp();
        if (!Player.IsLevelStep) CheckPropTip(force: false);
        ResetStars();
        StartClock();
        ForgetOffers();
        EndTip();
        (hintTipTime, refreshTipTime) = (HintPause, RefreshPause);
        ResetCollect();
        ShowBarsOfMode();
    }

    void ShowBarsOfMode()
    {
        ShowTexts();
        var isStep = Player.IsLevelStep;
        Module.Close<TurnamentAddUI>();
        Module.Close<StepAddUI>();
        Top.Active = !isStep && !Player.IsChampion && HasLimit;
        ShowProps(isStep ? [hint, refresh] : props);
        ProgressComboParent.Active = !isStep;
        if (isStep) Module.Show<StepAddUI>();
    }

    // ---- in and out of the screen

    void ShowBars(bool isShown)
    {
        Slide(isShown, SlideTime);
        if (!isShown)
        {
            // The level is over, whatever was left of the frost or still to be said.
            EndNews();
            HideTip();
            EndFreeze();
            ClearFrost();
            return;
        }
        LiftAboveBanner();
        if (!Player.IsLevelStep) CheckPropTip(force: true);
    }

    void Slide(bool isIn, float seconds)
    {
        var away = isIn ? Vector2.Zero : new Vector2(0, slideDistance);
        Slide(Top, topShownPos + away, seconds);
        Slide(ProgressComboParent, ComboPlace + away, seconds);
        Slide(Bot, botShownPos - away, seconds);
    }

    /// <summary>In the world, where a part of the upper bar stands once that has come in.</summary>
    Vector3 PlaceInTop(RectNode part)
    {
        var around = Top.Parent!;
        return part.Position + around.ToWorld(new Vector3(topShownPos, 0)) - around.ToWorld(new Vector3(Top.Anchored, 0));
    }

    static void Slide(RectNode bar, Vector2 to, float seconds)
    {
        bar.StopTweens();
        if (seconds > 0) bar.SlideTo(to, seconds);
        else bar.Anchored = to;
    }

    void LiftAboveBanner()
    {
        if (GamHelp.NoAds()) return;
        var height = GamHelp.BannerHeight();
        foreach (var part in (RectNode[])[.. props.Select(prop => prop.Whole), TakeBackBg])
            part.Anchored = part.Anchored with { Y = height + 30 };
    }
}
