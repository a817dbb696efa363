using Varnlake.UI.MainMenu;

namespace Varnlake;

// Where a win leads: to the next level, into another mode, or home.
public sealed partial class GamControl
{
    /// <summary>Counts the level, then decides.</summary>
    /// <returns>Whether the player is on the way home. If not, the next level is to begin.</returns>
    public bool CheckBackHome()
    {
        gameModel.LeaveWonLevel();
        LimitCount = UsualLimit;
        if (CheckChampionEntry() || CheckSkinReward() || CheckCollectReward() || CheckStepOpen() || CheckWinBackHome()) return true;
        // These three want the player to stay in the levels.
        return !CheckHardLevel() && !gameModel.PropTipLevel && gameModel.Level > gameModel.BackHomeLimit
            && (CheckTargetStar() || CheckBarrierRaceEnd() || CheckMainMilestone());
    }

    bool CheckChampionEntry()
    {
        var player = gameModel;
        var isBack = player.IsChampion || player.ChampionBackCycle == GameCycle;
        var isNew = player.ChampionOpen && !player.HasEnterChampion && player.Level == Settings.ChampionLevel
            && player.GetDesignMode();
        if (!isBack && !isNew) return false;
        if (isBack)
        {
            player.TagType = TagType.Champion;
            UIModule.Show<TurnamentUI>();
        }
        LimitCount = 0;
        LeaveWon();
        return true;
    }

    /// <summary>The look that the next level brings waits in its store.</summary>
    bool CheckSkinReward()
    {
        var player = gameModel;
        if (!player.WinBackHome || !IsInTable(player.Level)
            || player.CurrentLevelConfig.skin is not [var theme, ..] || !skinModel.IsStillToPay(theme)) return false;
        player.WinBackHome = false;
        Follow(nameof(ClothStoreUI), Once(() =>
        {
            ReportGameRestart(RestartType.True);
            OnGameRestart();
            EnterGame();
        }));
        return true;
    }

    bool CheckCollectReward() => activityModel.IsCollectCanGet && GoHomeAlone();

    bool CheckStepOpen() => gameModel.IsStepOpen && gameModel.Level >= gameModel.StepStartLevel && !gameModel.HasEnterStep
        && gameModel.GetDesignMode() && GoHomeAlone();

    bool CheckWinBackHome()
    {
        if (!gameModel.WinBackHome) return false;
        gameModel.WinBackHome = false;
        InsertManager.Instance.CallEvent(NOTFICTION.Level_Win_Home);
        GoBackHome();
        return true;
    }

    bool CheckHardLevel()
    {
        var player = gameModel;
        player.IsHard = false;
        if (player.CurrentLevelConfig.hard != 1 || player.lastHardLevel == player.Level || !player.IsLevelNormal) return false;
        (player.lastHardLevel, player.IsHard) = (player.Level, true);
        return true;
    }

    /// <summary>The star box is full.</summary>
    bool CheckTargetStar()
    {
        var player = gameModel;
        if (MyCustomTool.Instance is { IsTest: true }) return false;
        player.RepairStars();
        if (!player.IsStarBoxFull || !player.IsLevelNormal) return false;
        LeaveWon();
        return true;
    }

    bool CheckBarrierRaceEnd()
    {
        if (!activityModel.CheckBarrierEnd() || !activityModel.IsBarrierRacing) return false;
        FreeShowUI<ObstacleRaceUI>();
        LeaveWon();
        return true;
    }

    bool CheckMainMilestone()
    {
        if (gameModel.GetLevelConfigByID(gameModel.Level - 1).main != 1 || !gameModel.IsLevelNormal) return false;
        LeaveWon();
        return true;
    }

    // ---- ways home

    /// <summary>An advert has its turn only when there was none on the way.</summary>
    void LeaveWon()
    {
        if (!gameModel.IsWinShowInterest) InsertManager.Instance.CallEvent(NOTFICTION.Level_Win_Home);
        gameModel.IsWinShowInterest = false;
        GoBackHome();
    }

    /// <summary>Something waits in the menu that nothing else may cover.</summary>
    bool GoHomeAlone()
    {
        LimitCount = 0;
        InsertManager.Instance.CallEvent(NOTFICTION.Level_Win_Home);
        GoBackHome();
        return true;
    }
}
