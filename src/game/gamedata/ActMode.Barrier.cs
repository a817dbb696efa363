using Varnlake.UI.MainMenu;

namespace Varnlake;

/// <summary>The way into the obstacle race, and its prizes.</summary>
partial class ActMode
{
    const int Opponents = 4;

    /// <summary>From now on levels count. Until the server has found a room the player is alone on the road.</summary>
    public void StartBarrier()
    {
        (Data.isBarrierRacing, Data.barrierStartTime, Data.barrierStartLevel) = (true, TimeData.GetNowDateTime(), Player.Level);
        MyReportManage.Instance.StartBarrier();
        ClearBarrierLevel();
        var self = new BarrierPlayer { name = GamControl.I.sortModel.LocalPerson.name, isPlayer = true };
        BarrierPlayerList = [self, .. Enumerable.Range(0, Opponents).Select(_ => Shadow())];
        ActControl.I.barrierStartRequest(ActivitySystem.Barrier);
        TryShowBarrierBtn();
        OnSave();
        UIQueueManager.Instance.Show<ObstacleRaceUI>();
    }

    /// <summary>Holds a place on the road for somebody who is still to come, and is not seen.</summary>
    static BarrierPlayer Shadow() => new() { name = "", robotGrade = RobotGrade.Hard, area = DataHelpTool.Range(1, 24) };

    /// <summary>The player begins anew.</summary>
    public void ClearBarrierLevel()
    {
        foreach (var racer in BarrierPlayerList.Where(racer => racer.isPlayer)) racer.currentLevel = 0;
        OnSave();
        ActControl.I.barrierScoreRequest(ActivitySystem.Barrier);
    }

    /// <summary>Ends the race. The first three places win something; then the next race can begin.</summary>
    public void GetBarrierReward()
    {
        if (!IsBarrierRacing) return;
        var place = GetSortBarrierPlayerList().Find(racer => racer.isPlayer)?.rank ?? int.MaxValue;
        Data.isBarrierRacing = false;
        if (Player.GetBarrierChestConfig.propParams.ElementAtOrDefault(place) is not { } prize)
        {
            OnSave();
            DirectShowBarrierUI();
            return;
        }
        var gift = int.Parse(prize);
        Player.BarrierBoxLevel++;
        AddReward(gift);
        Player.OnSave();
        OnSave();
        ReportPrize("Barrier", place);
        ShowRewardUI(gift, GiftType.Barrier, DirectShowBarrierUI);
        MsgDispatcher.SendMessage(GameEvent.OnCoinChange);
    }

    // ---- its windows: the race, or the way into it

    public void FreeShowBarrierUI()
    {
        TryShowBarrierBtn();
        if (!IsBarrierRaceOpen) return;
        if (IsBarrierRacing) Course.FreeShowUI<ObstacleRaceUI>();
        else Course.FreeShowUI<ObstacleUI>();
    }

    public void LimitShowBarrierUI()
    {
        TryShowBarrierBtn();
        if (!IsBarrierRaceOpen) return;
        if (IsBarrierRacing) Course.LimitShowUI<ObstacleRaceUI>();
        else Course.LimitShowUI<ObstacleUI>();
    }

    public void DirectShowBarrierUI()
    {
        TryShowBarrierBtn();
        if (IsBarrierRaceOpen && IsBarrierRacing) UIQueueManager.Instance.ShowDirect<ObstacleRaceUI>();
        else if (IsBarrierRaceOpen) UIQueueManager.Instance.ShowDirect<ObstacleUI>();
        // The way to the level led through here.
        else if (!Course.IsInTheMainUI) Course.ShowAheadUI_Queue();
    }
}
