using System.Collections;
using Varnlake.UI.MainMenu;

namespace Varnlake;

// From the last match to the next level: what comes up one after the other. Each window leads on when it closes, however it
// closes, and a step that fails is left out: nobody stands still after a win.
public sealed partial class GamControl
{
    const float SuccessDelay = .5f, WinSoundDelay = .5f;
    const int SkinTip = 1, SkinOffer = 2, PiggyBank = 3;

    int successCycle = -1, successHandledCycle = -1;
    bool hasWinSound;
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
            gameModel.NoteWin(CountWonStars(), feedsPig: ResultWindow == nameof(SuccessUI));
            activityModel.NoteWin();
        });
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
        AskForRating, CompleteLevel, Celebrate, TurnTimeIntoStars, ShowResult, OpenChest, ShowGoodsStore, ShowNewGoods, OfferSkin,
        OpenPiggyBank, TakeBreak, GoOn,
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
        var isTime = !gameModel.Evaluate && gameModel.Level >= Settings.Evaluate && gameModel.GetDesignMode();
        gameModel.Evaluate |= isTime;
        if (!isTime || !AppUserManager.Instance.ShowEvaluate_M(next)) next();
    }

    void CompleteLevel(Action next)
    {
        ChangeBgm(false);
        MsgDispatcher.SendMessage(GameEvent.OnGameSuccess);
        UIModule.Close<BlackBgUI>();
        ReportGameComplete();
        gameModel.CheckHardGrade();
        activityModel.AddBarrierLevel();
        hasWinSound = false;
        if (gameModel.ADSort != 0)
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
        if (TimeIsWorthStars) MsgDispatcher.SendMessage(GameEvent.TimeToStar);
        Follow(gameModel.CurrentLevelConfig.scene == 0 && gameModel.JumpSlot ? nameof(JumpUI) : "", next);
    }

    void ShowResult(Action next)
    {
        PlayWin();
        if (!gameModel.IsStep && !gameModel.IsLevelStep) UIModule.Close<StepAddUI>();
        Follow(ResultWindow, next);
    }

    string ResultWindow => gameModel.IsChampion ? nameof(TurnamentWinUI) : gameModel.IsStep ? nameof(StepWinUI)
        : gameModel.WinUIType == 1 ? nameof(RankSuccessUI) : nameof(SuccessUI);

    void OpenChest(Action next)
    {
        PlayWin();
        if (!gameModel.IsChestReached)
        {
            next();
            return;
        }
        Unpack(activityModel.GetWinReward, next);
    }

    void ShowGoodsStore(Action next)
    {
        PlayWin();
        var isOpen = gameModel.CurrentLevelConfig.shop == 1 && gameModel.IsLevelNormal && modelShopModel.GetThreeGoods() != null;
        Follow(isOpen ? nameof(ModelStoreUI) : "", next);
    }

    void ShowNewGoods(Action next)
    {
        PlayWin();
        var isNew = gameModel.Level != 1 && IsInTable(gameModel.Level) && gameModel.OpenModelGift && gameModel.IsLevelNormal
            && gameModel.CurrentLevelConfig.unlockItems is [not LvAConfig.Milestone, _, ..];
        Follow(isNew ? nameof(ModelShowUI) : "", next);
    }

    void OfferSkin(Action next)
    {
        PlayWin();
        var (number, player) = (gameModel.Level + 1, gameModel);
        var isPossible = player.OpenSkinShop && player.IsLevelNormal && IsInTable(number);
        Follow(!isPossible ? "" : player.GetLevelConfigByID(number).skin switch
        {
            [var look, SkinTip, ..] when skinModel.IsStillToPay(look) => nameof(ClothTipUI),
            [var look, SkinOffer, ..] when skinModel.IsStillToPay(look) && skinModel.GetThreeGoods().Count > 0 => nameof(ClothStore2UI),
            _ => "",
        }, next);
    }

    void OpenPiggyBank(Action next)
    {
        var isFull = Settings.PigMax > 0 && gameModel.SavingGoldCount >= Settings.PigMax;
        Follow(gameModel.CurrentLevelConfig.purchase == PiggyBank && isFull ? nameof(PigUI) : "", next, SavingType.Main_Panel);
    }

    void TakeBreak(Action next)
    {
        PlayWin();
        if (gameModel.ADSort == 0)
        {
            next();
            return;
        }
        if (!IsBeforeHardLevel)
        {
            if (gameModel.IsWinShowInterest) OfferAdvert();
            else gameModel.IsWinShowInterest = true;
        }
        AfterAdvert(next);
    }

    void GoOn(Action _)
    {
        if (CheckBackHome()) return;
        var next = Once(BeginNextLevel);
        // It opens in the menu. Whoever has a reason not to pass there gets it here; the first one waits for the first menu.
        if (gameModel.Level > gameModel.BackHomeLimit && gameModel.IsStarBoxFull) Unpack(activityModel.GetStarReward, next);
        else next();
    }

    void BeginNextLevel()
    {
        if (gameModel.IsHard) UIModule.Show<DifficultUI>();
        ReportGameRestart(RestartType.True);
        OnGameRestart();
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
        if (!gameModel.IsStep || gameModel.StepLevel >= gameModel.StepWinInsertLevel)
            InsertManager.Instance.CallEvent(NOTFICTION.Level_Win_Next);
    }

    /// <summary>Nothing stands still for an advert that can't come.</summary>
    static void AfterAdvert(Action next)
    {
        if (GamHelp.NoAds()) next();
        else TimeData.InAction(next);
    }

    /// <summary>Nobody is disturbed on the way to a hard level.</summary>
    bool IsBeforeHardLevel =>
        gameModel.RemoveHardInsert && gameModel.CurrentLevelConfig.hard == 1 && gameModel.lastHardLevel != gameModel.Level;

    // ---- what holds the steps together

    bool IsInTable(int level) => level <= gameModel.DicLevel.Count;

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
            UIAudioManager.Instance.Play(AudioCompositeType.Parallel, [AudioParams.Win]);
        }
    }
}
