using System.Collections;
using Varnlake.UI.MainMenu;

namespace Varnlake;

// From the last match to the next level: what comes up one after the other. Each window leads on when it closes, however it
// closes, and a step that fails is left out: nobody stands still after a win.
public sealed partial class GamControl
{
    const float SuccessDelay = .5f, WinSoundDelay = .5f;
    const int SkinTip = 1, SkinOffer = 2;

    /// <summary>So many wins an offer waits for one without a gift.</summary>
    const int Patience = 2;

    int successCycle = -1, successHandledCycle = -1;
    bool hasWinSound;

    /// <summary>
    /// Home leads home, and a gift or a hard level is enough for one win: what is offered besides waits for the next one. New goods are
    /// seen on the market.
    /// </summary>
    bool putsOffersOff;

    /// <summary>So is an offer.</summary>
    bool hasOffered;
    BaseUI? followed;
    Action? afterwards;

    // ---- a win counts once

    /// <summary>The last goods are gone.</summary>
    public void OnGameSuccess()
    {
        if (GameState == GameState.Success || successCycle == GameCycle) return;
        successCycle = GameCycle;
        GameState = GameState.Success;
        // Before anything that could fail.
        GameFrameEntry.GetModule<TimeModule>().AddEngineTimer(SuccessDelay, true, () =>
        {
            if (successCycle == GameCycle) MsgDispatcher.SendMessage(GameEvent.Success);
        });
        DataManagerPool.Instance.Transact(() =>
        {
            Player.NoteWin(CountWonStars(), feedsPig: ResultWindow is nameof(SuccessUI) or nameof(RankSuccessUI));
            Events.NoteWin();
        });
        ForgetLevel();
        UIModule.Close<TimeFailUI>();
    }

    void OnSuccess()
    {
        if (successHandledCycle == GameCycle) return;
        successHandledCycle = GameCycle;
        Walk(0);
    }

    // ---- the steps, each with what follows it

    Action<Action>[] WinSteps =>
    [
        AskForRating, CompleteLevel, Celebrate, TurnTimeIntoStars, ShowResult, OpenFirstCoins, OpenGifts, ShowGoodsStore, ShowNewGoods,
        OfferSkin, OpenPiggyBank, TakeBreak, GoOn,
    ];

    void Walk(int number)
    {
        var next = number + 1 < WinSteps.Length ? Once(() => Walk(number + 1)) : GoBackHome;
        try { WinSteps[number](next); }
        catch (Exception error)
        {
            Engine.Current.Failures.Report(error, $"step {number} after a win");
            next();
        }
    }

    /// <summary>Once, of players who know the game.</summary>
    void AskForRating(Action next)
    {
        var isTime = !Player.Evaluate && Player.Level >= Settings.Evaluate && Player.GetDesignMode();
        Player.Evaluate |= isTime;
        if (!isTime || !AppUserManager.Instance.ShowEvaluate_M(next)) next();
    }

    void CompleteLevel(Action next)
    {
        ChangeBgm(false);
        MsgDispatcher.SendMessage(GameEvent.OnGameSuccess);
        UIModule.Close<BlackBgUI>();
        ReportGameComplete();
        Player.CheckHardGrade();
        if (!Player.IsLevelStep && UIModule.GetUI<GameUI>() is { } display)
            Player.LearnPace(display.realCostTime, BoxContent.Instance?.AssetLoad?.createTypeCount ?? 0);
        hasWinSound = false;
        if (Player.ADSort != 0)
        {
            next();
            return;
        }
        if (!IsBeforeHardLevel) OfferAdvert();
        AfterAdvert(next);
    }

    void Celebrate(Action next)
    {
        PlayWin();
        Follow(nameof(SuccessBeforeUI), next);
    }

    void TurnTimeIntoStars(Action next)
    {
        var played = StarCount;
        if (TimeIsWorthStars) MsgDispatcher.SendMessage(GameEvent.TimeToStar);
        StarsOfTime = StarCount - played;
        Follow(Player.CurrentLevelConfig.scene == 0 && Player.JumpSlot ? nameof(JumpUI) : "", next);
    }

    void ShowResult(Action next)
    {
        PlayWin();
        if (!Player.IsStep && !Player.IsLevelStep) UIModule.Close<StepAddUI>();
        Follow(ResultWindow, next);
    }

    string ResultWindow => Player.IsChampion ? nameof(TurnamentWinUI) : Player.IsStep ? nameof(StepWinUI)
        : Player.WinUIType == 1 && HasRanking ? nameof(RankSuccessUI) : nameof(SuccessUI);

    /// <summary>With every win the player climbs in that of the week. He sees it when it opens, and after hard levels.</summary>
    static bool HasRanking => Player.Level == Settings.OpenRankLevel
        || Player.Level > Settings.OpenRankLevel && Player.CurrentLevelConfig.uiHard == 1;

    /// <summary>The first coins of all get a box of their own.</summary>
    void OpenFirstCoins(Action next)
    {
        if (FirstCoins == 0)
        {
            next();
            return;
        }
        var gift = new GiftRewardConfig { ActivityReward = [new() { datas = [GameMode.CoinItem, FirstCoins] }] };
        FirstCoins = 0;
        Unpack(then => Events.ShowRewardUI(gift, GiftType.Complete, then), next);
    }

    void OpenGifts(Action next)
    {
        PlayWin();
        Player.RepairStars();
        var hasGifts = !Player.IsChampion && Events.HasWonGifts;
        putsOffersOff = Player.WinBackHome || IsHardNext || hasGifts && Player.Level - Player.OfferLevel < Patience;
        hasOffered = false;
        if (hasGifts) Unpack(Events.GetWinReward, next);
        else next();
    }

    void ShowGoodsStore(Action next)
    {
        PlayWin();
        var isOpen = !putsOffersOff && Player.IsLevelNormal && Player.GetLevelConfigByID(Player.OfferLevel).shop == 1
            && modelShopModel.GetThreeGoods() != null;
        Offer(isOpen ? nameof(ModelStoreUI) : "", next);
    }

    void ShowNewGoods(Action next)
    {
        PlayWin();
        var isNew = !putsOffersOff && Player.Level != 1 && IsInTable(Player.Level) && Player.OpenModelGift && Player.IsLevelNormal
            && Player.CurrentLevelConfig.unlockItems is [not LvAConfig.Milestone, _, ..] && SkinWindow == "";
        Offer(isNew ? nameof(ModelShowUI) : "", next);
    }

    void OfferSkin(Action next)
    {
        PlayWin();
        Offer(SkinWindow, next, Player.OfferLevel + 1);
    }

    /// <summary>In which the look that comes with the next level is offered; empty for none.</summary>
    string SkinWindow
    {
        get
        {
            var number = Player.OfferLevel + 1;
            var isPossible = !putsOffersOff && Player.OpenSkinShop && Player.IsLevelNormal && IsInTable(number);
            return !isPossible ? "" : Player.GetLevelConfigByID(number).skin switch
            {
                [var look, SkinTip, ..] when Looks.IsStillToPay(look) => nameof(ClothTipUI),
                [var look, SkinOffer, ..] when Looks.IsStillToPay(look) && Looks.CanOfferAny => nameof(ClothStore2UI),
                _ => "",
            };
        }
    }

    void OpenPiggyBank(Action next)
    {
        if (putsOffersOff)
        {
            next();
            return;
        }
        if (Player.IsLevelNormal) Player.EndOffers();
        var isFull = Settings.PigMax > 0 && Player.SavingGoldCount >= Settings.PigMax;
        // Until it is full the offer waits: nothing more goes in then.
        Offer(!hasOffered && isFull && Player.TakePigOffer() ? nameof(PigUI) : "", next, SavingType.Main_Panel);
    }

    void TakeBreak(Action next)
    {
        PlayWin();
        if (Player.ADSort == 0)
        {
            next();
            return;
        }
        if (!IsBeforeHardLevel)
        {
            if (Player.IsWinShowInterest) OfferAdvert();
            else Player.IsWinShowInterest = true;
        }
        AfterAdvert(next);
    }

    void GoOn(Action _)
    {
        if (CheckBackHome()) return;
        if (Player.IsHard) UIModule.Show<DifficultUI>();
        BuildLevel();
        EnterNextLevel();
    }

    /// <summary>Opens a box, and goes on even if what was in it can't be shown.</summary>
    /// <param name="next">Counts once.</param>
    void Unpack(Action<Action> box, Action next)
    {
        box(next);
        if (UIModule.GetUI<CurrencyRewardUI>() is { } window) Follow(window, next);
        else next();
    }

    // ---- adverts

    void OfferAdvert()
    {
        if (!Player.IsStep || Player.StepLevel >= Player.StepWinInsertLevel)
            InsertManager.Instance.CallEvent(NOTFICTION.Level_Win_Next);
    }

    /// <summary>Nothing stands still for an advert that can't come.</summary>
    /// <param name="next">What follows it.</param>
    /// <param name="meanwhile">Lets the player see an answer at once if one may come.</param>
    public static void AfterAdvert(Action next, Action? meanwhile = null)
    {
        if (GamHelp.NoAds())
        {
            next();
            return;
        }
        meanwhile?.Invoke();
        TimeData.InAction(next);
    }

    /// <summary>Nobody is disturbed on the way to a hard level.</summary>
    bool IsBeforeHardLevel =>
        Player.RemoveHardInsert && Player.CurrentLevelConfig.hard == 1 && Player.lastHardLevel != Player.Level;

    // ---- what holds the steps together

    /// <summary>Only one of them comes after a win. All of them have their places in the menu, too.</summary>
    void Offer(string name, Action next, params object[] args)
    {
        if (hasOffered) name = "";
        hasOffered |= name != "";
        Follow(name, next, args);
    }

    bool IsInTable(int level) => level <= Player.DicLevel.Count;

    /// <summary>Opens the window; when it is gone, or if it can't come, the next step follows.</summary>
    /// <param name="name">Empty for none.</param>
    void Follow(string name, Action next, params object[] args)
    {
        var window = name == "" ? null : UIModule.Open(Windows, name, args);
        // One that failed is out of the table already.
        if (window == null || UIModule.GetUI(name) != window)
        {
            next();
            return;
        }
        Follow(window, next);
    }

    void Follow(BaseUI window, Action next)
    {
        window.CloseAction += next;
        (followed, afterwards) = (window, next);
    }

    /// <summary>A window that went without a word leads on as well.</summary>
    void OnWindowClosed(object[]? args)
    {
        if (followed == null || args is not [BaseUI window, ..] || window != followed) return;
        var next = afterwards;
        (followed, afterwards) = (null, null);
        next?.Invoke();
    }

    /// <summary>Only the first call counts, and only as long as the won level is the last one.</summary>
    Action Once(Action step)
    {
        var (cycle, isDone) = (GameCycle, false);
        return () =>
        {
            if (isDone || cycle != GameCycle) return;
            isDone = true;
            step();
        };
    }

    /// <summary>The first step is heard a little later; the next ones sweep away its ribbons.</summary>
    void PlayWin()
    {
        if (hasWinSound)
        {
            StoryUIRoot?.Find("Ribbon(Clone)")?.Destroy();
            return;
        }
        hasWinSound = true;
        UpdateManager.Instance.StartCoroutine(Later());

        static IEnumerator Later()
        {
            yield return Wait.RealSeconds(WinSoundDelay);
            UIAudioManager.PlaySound(AudioParams.Win);
        }
    }
}
