using System.Collections;

namespace Varnlake;

// From the last match to the next level: what comes up one after the other. Each window leads on when it closes, however it
// closes, and one that can't open is left out: nobody stands still after a win.
public sealed partial class GamControl
{
    const float SuccessDelay = .5f, WinSoundDelay = .5f;
    const int SkinTip = 1, SkinOffer = 2, PiggyBank = 3;
    const string AllDone = "1";

    int successCycle = -1, successHandledCycle = -1;
    bool hasWinSound;

    // ---- a win counts once

    /// <summary>The last goods are gone.</summary>
    public void OnGameSuccess()
    {
        if (GameState == GameState.Success || successCycle == GameCycle) return;
        successCycle = GameCycle;
        GameState = GameState.Success;
        UIModule.CloseForName("TimeFailUI");
        GameFrameEntry.GetModule<TimeModule>().AddEngineTimer(SuccessDelay, true, () => MsgDispatcher.SendMessage(GameEvent.Success));
    }

    void OnSuccess()
    {
        if (successHandledCycle == GameCycle) return;
        successHandledCycle = GameCycle;
        var asksForRating = !gameModel.Evaluate && gameModel.Level >= Settings.Evaluate && gameModel.GetDesignMode();
        if (!asksForRating)
        {
            CompleteLevel();
            return;
        }
        gameModel.Evaluate = true;
        if (!AppUserManager.Instance.ShowEvaluate_M(CompleteLevel)) CompleteLevel();
    }

    void CompleteLevel()
    {
        ChangeBgm(false);
        MsgDispatcher.SendMessage(GameEvent.OnGameSuccess);
        UIModule.CloseForName("BlackBgUI");
        ReportGameComplete();
        gameModel.CheckHardGrade();
        activityModel.AddBarrierLevel();
        hasWinSound = false;
        if (gameModel.ADSort != 0)
        {
            Celebrate();
            return;
        }
        if (!IsBeforeHardLevel) OfferAdvert();
        TimeData.InAction(Celebrate);
    }

    void OfferAdvert()
    {
        if (!gameModel.IsStep || gameModel.StepLevel >= gameModel.StepWinInsertLevel)
            InsertManager.Instance.CallEvent(NOTFICTION.Level_Win_Next);
    }

    /// <summary>Nobody is disturbed on the way to a hard level.</summary>
    bool IsBeforeHardLevel =>
        gameModel.RemoveHardInsert && gameModel.CurrentLevelConfig.hard == 1 && gameModel.lastHardLevel != gameModel.Level;

    // ---- the steps

    void Celebrate() => Follow("SuccessBeforeUI", TurnTimeIntoStars);

    void TurnTimeIntoStars()
    {
        var (player, level) = (gameModel, gameModel.CurrentLevelConfig);
        if (player.Level != 1 && !player.IsChampion && !player.IsLevelStep) MsgDispatcher.SendMessage(GameEvent.TimeToStar);
        if (level.scene == 0 && player.JumpSlot) Follow("JumpUI", ShowResult);
        else ShowResult();
    }

    void ShowResult()
    {
        PlayWin();
        if (!gameModel.IsStep && !gameModel.IsLevelStep) UIModule.CloseForName("StepAddUI");
        Follow(gameModel.IsChampion ? "TurnamentWinUI" : gameModel.IsStep ? "StepWinUI"
            : gameModel.WinUIType == 1 ? "RankSuccessUI" : "SuccessUI", OpenChest);
    }

    void OpenChest()
    {
        PlayWin();
        var (_, ahead, _, _, _, _, percent) = gameModel.GetModelProgress(gameModel.Level + 1);
        if (percent == 100 && ahead == AllDone && gameModel.IsLevelNormal) activityModel.GetWinReward(Once(ShowGoodsStore));
        else ShowGoodsStore();
    }

    void ShowGoodsStore()
    {
        PlayWin();
        if (gameModel.CurrentLevelConfig.shop == 1 && gameModel.IsLevelNormal && modelShopModel.GetThreeGoods() != null)
            Follow("ModelStoreUI", ShowNewGoods);
        else ShowNewGoods();
    }

    void ShowNewGoods()
    {
        PlayWin();
        var isNew = gameModel.Level != 1 && IsInTable(gameModel.Level) && gameModel.OpenModelGift && gameModel.IsLevelNormal
            && gameModel.CurrentLevelConfig.unlockItems is [not AllDone, _, ..];
        if (isNew) Follow("ModelShowUI", OfferSkin);
        else OfferSkin();
    }

    void OfferSkin()
    {
        PlayWin();
        var next = gameModel.Level + 1;
        var skin = gameModel.GetLevelConfigByID(next).skin;
        var isWanted = skin is [var theme, _, ..] && skinModel.IsStillToPay(theme);
        var window = !isWanted || !gameModel.OpenSkinShop || !IsInTable(next) || !gameModel.IsLevelNormal ? ""
            : skin[1] == SkinTip ? "ClothTipUI"
            : skin[1] == SkinOffer && skinModel.GetThreeGoods().Count > 0 ? "ClothStore2UI" : "";
        if (window != "") Follow(window, OpenPiggyBank);
        else OpenPiggyBank();
    }

    void OpenPiggyBank()
    {
        var isFull = (int)gameModel.GetSavingPotCount()[0] >= Settings.PigMax;
        if (gameModel.CurrentLevelConfig.purchase == PiggyBank && isFull) Follow("PigUI", TakeBreak, SavingType.Main_Panel);
        else TakeBreak();
    }

    void TakeBreak()
    {
        PlayWin();
        if (gameModel.ADSort == 0)
        {
            GoOn();
            return;
        }
        if (!IsBeforeHardLevel)
        {
            if (gameModel.IsWinShowInterest) OfferAdvert();
            else gameModel.IsWinShowInterest = true;
        }
        TimeData.InAction(Once(GoOn));
    }

    void GoOn()
    {
        if (!CheckBackHome()) EnterNextLevel();
    }

    // ---- what holds them together

    bool IsInTable(int level) => level <= gameModel.DicLevel.Count;

    /// <summary>Opens the window; when it is gone, or if it can't come, the next step follows.</summary>
    void Follow(string name, Action next, params object[] args)
    {
        next = Once(next);
        var window = UIModule.Open(Windows, name, args);
        // One that failed is out of the table already.
        if (window == null || UIModule.GetUI(name) != window)
        {
            next();
            return;
        }
        window.CloseAction += next;
        (followed, afterwards) = (window, next);
    }

    BaseUI? followed;
    Action? afterwards;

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
