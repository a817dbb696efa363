using Varnlake.UI.MainMenu;

namespace Varnlake;

/// <summary>The car race: who is first to win ten levels. The server fills the room and tells how far the others are.</summary>
partial class ActMode
{
    const int Opponents = 4;

    /// <summary>Whoever has won so many is through.</summary>
    public const int RaceLevels = BarrierInfoData.Levels;

    public bool IsBarrierRaceOpen =>
        ActControl.I.IsBarrierTimeOpen() && (Player.Level >= Player.BarrierLevel || IsBarrierRacing) && Player.GetDesignMode();

    /// <summary>Kept with the next save, as when and at which level it began.</summary>
    public bool IsBarrierRacing { get => Data.isBarrierRacing; set => Data.isBarrierRacing = value; }
    public int BarrierStartLevel { get => Data.barrierStartLevel; set => Data.barrierStartLevel = value; }

    /// <summary>Attempts lost in this race: others win meanwhile.</summary>
    public int BarrierLosses => Data.barrierLosses;

    public DateTime BarrierStartTime
    {
        get => Data.barrierStartTime == ActivityData.Never ? Data.barrierStartTime = TimeData.GetNowDateTime() : Data.barrierStartTime;
        set => Data.barrierStartTime = value;
    }

    /// <summary>Everybody in the room.</summary>
    public List<BarrierPlayer> BarrierPlayerList
    {
        get => Data.barrierPlayerList;
        set
        {
            Data.barrierPlayerList = value;
            MsgDispatcher.SendMessage(GameEvent.BarrierRoom);
        }
    }

    /// <summary>Tells the menu whether to show the way to it.</summary>
    public void TryShowBarrierBtn() => MsgDispatcher.SendMessage(GameEvent.SetBarrierBtn, IsBarrierRaceOpen);

    // ---- the course of a race

    /// <summary>From now on levels count. Until the server has found a room the player is alone on the road.</summary>
    public void StartBarrier()
    {
        JoinBarrier();
        UIQueueManager.Instance.ShowDirect<ObstacleRaceUI>();
    }

    /// <summary>The same without its window, for whoever is on his way into a level.</summary>
    public void JoinBarrier()
    {
        Player.Solename ??= Ranking.LocalPerson.name;
        (IsBarrierRacing, BarrierStartTime, BarrierStartLevel) = (true, TimeData.GetNowDateTime(), Player.Level);
        MyReportManage.Instance.StartBarrier();
        ClearBarrierLevel();
        var self = new BarrierPlayer { name = Ranking.LocalPerson.name, isPlayer = true };
        BarrierPlayerList = [self, .. Enumerable.Range(0, Opponents).Select(_ => Shadow())];
        ActControl.I.barrierStartRequest(ActivitySystem.Barrier);
        TryShowBarrierBtn();
        OnSave();
    }

    /// <summary>Holds a place on the road for somebody who is still to come, and is not seen.</summary>
    static BarrierPlayer Shadow() => new() { name = "", robotGrade = RobotGrade.Hard, area = DataHelpTool.Range(1, 24) };

    /// <summary>The player begins anew.</summary>
    public void ClearBarrierLevel()
    {
        foreach (var racer in BarrierPlayerList.Where(racer => racer.isPlayer)) racer.currentLevel = 0;
        Data.barrierLosses = 0;
        OnSave();
        ActControl.I.barrierScoreRequest(ActivitySystem.Barrier);
    }

    /// <summary>Levels of the tournament don't count, nor do those after the end.</summary>
    bool CountsInBarrier => IsBarrierRacing && IsBarrierRaceOpen && !Player.IsChampion && !CheckBarrierEnd();

    /// <summary>An attempt was lost.</summary>
    void AddBarrierLoss()
    {
        if (!CountsInBarrier) return;
        Data.barrierLosses++;
        ActControl.I.barrierScoreRequest(ActivitySystem.Barrier);
    }

    /// <summary>A level was won.</summary>
    public void AddBarrierLevel()
    {
        if (CountsInBarrier)
        {
            foreach (var racer in BarrierPlayerList.Where(racer => racer.isPlayer)) racer.currentLevel++;
            RankRacers();
            OnSave();
            ActControl.I.barrierScoreRequest(ActivitySystem.Barrier);
        }
        ActControl.I.barrierInfoRequest(ActivitySystem.Barrier);
    }

    /// <summary>All in the room, with their places.</summary>
    public List<BarrierPlayer> GetSortBarrierPlayerList()
    {
        RankRacers();
        return BarrierPlayerList;
    }

    /// <summary>The player goes by the name that he has now, whatever it was at the start.</summary>
    internal static SortPerson PersonOf(BarrierPlayer racer) =>
        racer.isPlayer ? Ranking.LocalPerson : new SortPerson { name = racer.name, area = racer.area };

    /// <summary>Somebody is through.</summary>
    public bool CheckBarrierEnd()
    {
        RankRacers();
        return BarrierPlayerList.Exists(racer => racer.currentLevel >= RaceLevels);
    }

    /// <summary>Who has won more levels is ahead; among equals the one who came last.</summary>
    void RankRacers()
    {
        var order = Enumerable.Reverse(BarrierPlayerList).OrderByDescending(racer => racer.currentLevel);
        var rank = 0;
        foreach (var racer in order) racer.rank = rank++;
    }

    /// <summary>What the player's place wins as the race stands; nothing from the fourth on.</summary>
    internal bool HasBarrierPrize => GetGift(Player.GetBarrierChestConfig, BarrierPlace) != null;

    int BarrierPlace => GetSortBarrierPlayerList().Find(racer => racer.isPlayer)?.rank ?? int.MaxValue;

    /// <summary>Ends the race. The first three places win something; then the next race can begin.</summary>
    public void GetBarrierReward()
    {
        if (!IsBarrierRacing) return;
        var place = BarrierPlace;
        IsBarrierRacing = false;
        if (GiftOf(Player.GetBarrierChestConfig, place) is not (not None and var gift))
        {
            OnSave();
            LeaveRace();
            return;
        }
        DataManagerPool.Instance.Transact(() =>
        {
            Player.BarrierBoxLevel++;
            AddReward(gift);
            Player.OnSave();
            OnSave();
        });
        ReportPrize("Barrier", place);
        ShowRewardUI(GetRewardConfig(gift), GiftType.Barrier, LeaveRace, place: place + 1);
    }

    /// <summary>The next one waits at its button. The way into a level that has led through here goes on.</summary>
    static void LeaveRace()
    {
        if (!Game.IsInTheMainUI) Game.ShowAheadUI_Queue();
    }

    // ---- its windows: the race, or the way into it

    public void FreeShowBarrierUI() => OfferBarrier(Game.FreeShowUI<ObstacleRaceUI>, Game.FreeShowUI<ObstacleUI>);
    public void LimitShowBarrierUI() => OfferBarrier(Game.LimitShowUI<ObstacleRaceUI>, Game.LimitShowUI<ObstacleUI>);

    /// <summary>Before all others that wait. Where the way into a level leads through here, it goes on in any case.</summary>
    public void DirectShowBarrierUI()
    {
        OfferBarrier(UIQueueManager.Instance.ShowDirect<ObstacleRaceUI>, UIQueueManager.Instance.ShowDirect<ObstacleUI>);
        if (!IsBarrierRaceOpen && !Game.IsInTheMainUI) Game.ShowAheadUI_Queue();
    }

    void OfferBarrier(Action<object[]> race, Action<object[]> entry)
    {
        TryShowBarrierBtn();
        if (IsBarrierRaceOpen) (IsBarrierRacing ? race : entry)([]);
    }

    /// <summary>The player wants to see it.</summary>
    public void QueueBarrierUI()
    {
        if (IsBarrierRacing) UIQueueManager.Instance.Show<ObstacleRaceUI>();
        else UIQueueManager.Instance.Show<ObstacleUI>();
    }
}

partial class ActivityData
{
    public bool isBarrierRacing;
    public DateTime barrierStartTime = Never;
    public int barrierStartLevel, barrierLosses;
    public List<BarrierPlayer> barrierPlayerList = [];
}

public enum RobotGrade { Easy = 0, Normal = 1, Hard = 2 }

/// <summary>Somebody in the room of a race.</summary>
public sealed class BarrierPlayer
{
    public string name = "OtherPlayer";
    public bool isPlayer;
    public RobotGrade robotGrade;

    /// <summary>Levels won in the race, and the place that makes; 0 is the first.</summary>
    public int currentLevel, rank;

    /// <summary>The flag.</summary>
    public int area;
}
