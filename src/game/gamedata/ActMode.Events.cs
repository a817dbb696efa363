using Varnlake.UI.MainMenu;

namespace Varnlake;

/// <summary>Events that go on from level to level: eggs, and stars to exchange.</summary>
partial class ActMode
{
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
}
