using Varnlake.UI.MainMenu;

namespace Varnlake;

// Where a win leads: to the next level, into another mode, or home.
public sealed partial class GamControl
{
    /// <summary>Counts the level, then decides.</summary>
    /// <returns>Whether the player is on the way home. If not, the next level is to begin.</returns>
    public bool CheckBackHome()
    {
        Player.LeaveWonLevel();
        LimitCount = UsualLimit;
        var isOnWayHome = CheckChampionEntry() || CheckCollectReward() || CheckStepOpen() || CheckWinBackHome();
        // Whoever goes home first meets the hard level on his way out.
        if (!isOnWayHome) Player.IsHardDue = CheckHardLevel();
        // These three want the player to stay in the levels.
        return isOnWayHome || !Player.IsHardDue && !Player.PropTipLevel && Player.Level > Player.BackHomeLimit
            && (CheckBarrierRaceEnd() || CheckMainMilestone());
    }

    bool CheckChampionEntry()
    {
        var isBack = Player.IsChampion || Player.ChampionBackCycle == GameCycle;
        var isNew = Player.ChampionOpen && !Player.HasEnterChampion && Player.Level == Settings.ChampionLevel
            && Player.GetDesignMode();
        if (!isBack && !isNew) return false;
        if (isBack)
        {
            Player.TagType = TagType.Champion;
            UIModule.Show<TurnamentUI>();
        }
        LimitCount = 0;
        LeaveWon();
        return true;
    }

    bool CheckCollectReward() => Events.IsCollectCanGet && GoHomeAlone();

    bool CheckStepOpen() => IsStepNew && GoHomeAlone();

    /// <summary>Levels with few moves have opened. The player was neither there nor told of them in the menu.</summary>
    internal bool IsStepNew => Player.IsStepOpen && Player.Level >= Player.StepStartLevel && !Player.HasEnterStep
        && Player.GetDesignMode() && popModel.IsFirstHello(MainUI.StepButton);

    bool CheckWinBackHome()
    {
        if (!Player.WinBackHome) return false;
        Player.WinBackHome = false;
        LeaveForHome();
        return true;
    }

    /// <summary>The player comes home from a level that he has won, and nobody there has greeted him yet.</summary>
    internal bool IsWinnerComing { get; set; }

    void LeaveForHome()
    {
        InsertManager.Instance.CallEvent(NOTFICTION.Level_Win_Home);
        IsWinnerComing = true;
        GoBackHome();
    }

    /// <summary>Before the level after this one. It comes with a question of its own.</summary>
    bool IsHardNext => Player.IsLevelNormal && Player.lastHardLevel != Player.Level + 1
        && Player.GetLevelConfigByID(Player.Level + 1).hard == 1;

    bool CheckHardLevel()
    {
        Player.IsHard = false;
        if (Player.CurrentLevelConfig.hard != 1 || Player.lastHardLevel == Player.Level || !Player.IsLevelNormal) return false;
        (Player.lastHardLevel, Player.IsHard) = (Player.Level, true);
        return true;
    }

    bool CheckBarrierRaceEnd()
    {
        if (!Events.CheckBarrierEnd() || !Events.IsBarrierRacing) return false;
        FreeShowUI<ObstacleRaceUI>();
        LeaveWon();
        return true;
    }

    bool CheckMainMilestone()
    {
        if (Player.GetLevelConfigByID(Player.Level - 1).main != 1 || !Player.IsLevelNormal) return false;
        LeaveWon();
        return true;
    }

    // ---- ways home

    /// <summary>An advert has its turn only when there was none on the way.</summary>
    void LeaveWon()
    {
        if (!Player.IsWinShowInterest) InsertManager.Instance.CallEvent(NOTFICTION.Level_Win_Home);
        (Player.IsWinShowInterest, IsWinnerComing) = (false, true);
        GoBackHome();
    }

    /// <summary>Something waits in the menu that nothing else may cover.</summary>
    bool GoHomeAlone()
    {
        LimitCount = 0;
        LeaveForHome();
        return true;
    }
}
