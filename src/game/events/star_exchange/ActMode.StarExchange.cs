using Varnlake.UI.MainMenu;

namespace Varnlake;

/// <summary>The exchange of stars: offers that are taken one after the other.</summary>
partial class ActMode
{
    public bool IsStarXOpen => Player.IsStarXOpen;

    /// <summary>The chest that stars are exchanged for next.</summary>
    public int StarXID { get => Data.starXID; set => Data.starXID = value; }

    /// <summary>When it ends this week.</summary>
    public DateTime StarXTime { get => Data.starXTime; set => Data.starXTime = value; }

    /// <summary>Some of this week's offers are left.</summary>
    public bool HasStarXOffer => IsStarXOpen && StarXID < Player.StarXChestList.Count;

    /// <summary>There is something to take, of which the menu tells. Chests that cost no stars cost a video.</summary>
    public bool IsStarXCanGet => HasStarXOffer && Player.GetStarXChestConfigByID(StarXID) switch
    {
        { itemvalue: 0 } chest => Player.StarX >= chest.price,
        { itemvalue: 1 } => true,
        _ => false,
    };

    /// <summary>Each week begins with the first chest.</summary>
    internal void BeginStarXWeek()
    {
        if (!IsStarXOpen || !ActControl.I.IsStarXExpire()) return;
        StarXID = 0;
        OnSave();
    }

    /// <summary>Tells the menu whether to show the way to it.</summary>
    public void TryShowStarXBtn()
    {
        BeginStarXWeek();
        MsgDispatcher.SendMessage(GameEvent.SetStarXBtn, IsStarXOpen);
    }

    /// <summary>Takes the next offer, and the stars that it costs.</summary>
    /// <param name="anchor">Where its things fly off.</param>
    public void GetStarXReward(RectNode anchor)
    {
        if (!IsStarXOpen || StarXID >= Player.StarXChestList.Count) return;
        var offer = Player.GetStarXChestConfigByID(StarXID);
        if (offer.itemvalue == 0)
        {
            if (Player.StarX < offer.price) return;
            Player.StarX -= offer.price;
        }
        Open(offer, [anchor], "StarX", StarXID++);
    }

    /// <summary>One for which a video was watched, also when its week has ended meanwhile.</summary>
    /// <param name="number">Of the offer.</param>
    /// <param name="week">The <see cref="StarXTime"/> of its path. A new one begins with its own first offer.</param>
    /// <param name="anchor">Where its things fly off.</param>
    public void GetWatchedStarXReward(int number, DateTime week, RectNode anchor)
    {
        if (StarXTime == week && StarXID == number) StarXID++;
        Open(Player.GetStarXChestConfigByID(number), [anchor], "StarX", number);
    }
}

partial class ActivityData
{
    public int starXID;
    public DateTime starXTime;
}
