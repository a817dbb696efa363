using Varnlake.UI.MainMenu;

namespace Varnlake;

/// <summary>Events that go on from level to level: eggs, stars to exchange, and the obstacle race.</summary>
partial class ActMode
{
    /// <summary>Levels to win in a race.</summary>
    const int RaceLevels = 10;

    /// <summary>The last day on which the game was opened.</summary>
    public string GameDayInterval { get => Data.gameDayInterval; set => Data.gameDayInterval = value; }

    // ---- eggs and stars

    /// <summary>The chest that eggs are gathered for.</summary>
    public int CollectID { get => Data.collectID; set => Data.collectID = value; }

    /// <summary>Eggs come on the days of the star exchange.</summary>
    public bool IsCollectOpen => Player.IsCollectOpen && ActControl.I.IsCollectTimeOpen() && Player.GetDesignMode();

    public bool IsCollectCanGet => Data.collectID < Player.CollectChestList.Count && IsCollectOpen
        && CollectCount >= Player.GetCollectChestConfigByID(Data.collectID).price;

    public bool IsStarXOpen => ActControl.I.IsStarXTimeOpen() && Player.Level >= Player.StarXLevel;

    /// <summary>The chest that stars are exchanged for next.</summary>
    public int StarXID { get => Data.starXID; set => Data.starXID = value; }

    /// <summary>Chests that cost no stars cost a video.</summary>
    public bool IsStarXCanGet => IsStarXOpen && StarXID < Player.StarXChestList.Count && Player.GetStarXChestConfigByID(StarXID) switch
    {
        { itemvalue: 0 } chest => Player.StarX >= chest.price,
        { itemvalue: 1 } => true,
        _ => false,
    };

    /// <summary>Tells the menu whether to show the way to it. Each week begins with the first chest.</summary>
    public void TryShowStarXBtn()
    {
        if (IsStarXOpen && ActControl.I.IsStarXExpire())
        {
            StarXID = 0;
            OnSave();
        }
        MsgDispatcher.SendMessage(GameEvent.SetStarXBtn, IsStarXOpen);
    }

    public void LimitShowStarXUI()
    {
        TryShowStarXBtn();
        if (IsStarXCanGet) GamControl.I.LimitShowUI<StarConvertUI>();
    }

    // ---- the obstacle race

    public bool IsBarrierRaceOpen =>
        ActControl.I.IsBarrierTimeOpen() && Player.Level >= Player.BarrierLevel && Player.GetDesignMode();

    public bool IsBarrierRacing => Data.isBarrierRacing;

    /// <summary>Everybody in the room.</summary>
    public List<BarrierPlayer> BarrierPlayerList { get => Data.barrierPlayerList; set => Data.barrierPlayerList = value; }

    /// <summary>Tells the menu whether to show the way to it.</summary>
    public void TryShowBarrierBtn() => MsgDispatcher.SendMessage(GameEvent.SetBarrierBtn, IsBarrierRaceOpen);

    /// <summary>A level was won; those of the tournament don't count.</summary>
    public void AddBarrierLevel()
    {
        if (!IsBarrierRacing || !IsBarrierRaceOpen || Player.IsChampion) return;
        foreach (var racer in Data.barrierPlayerList.Where(racer => racer.isPlayer)) racer.currentLevel++;
        RankRacers();
        OnSave();
    }

    /// <summary>All in the room, with their places.</summary>
    public List<BarrierPlayer> GetSortBarrierPlayerList()
    {
        RankRacers();
        return Data.barrierPlayerList;
    }

    /// <summary>Somebody is through.</summary>
    public bool CheckBarrierEnd()
    {
        RankRacers();
        return Data.barrierPlayerList.Exists(racer => racer.currentLevel >= RaceLevels);
    }

    /// <summary>Who has won more levels is ahead; among equals the one who came last.</summary>
    void RankRacers()
    {
        var order = Enumerable.Reverse(Data.barrierPlayerList).OrderByDescending(racer => racer.currentLevel);
        var rank = 0;
        foreach (var racer in order) racer.rank = rank++;
    }
}
