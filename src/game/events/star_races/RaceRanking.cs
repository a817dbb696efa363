namespace Varnlake.UI.MainMenu;

/// <summary>All who run in a race, the first on top.</summary>
sealed class RaceRanking(Race race) : DynamicListProvider<GetRankinglRequestData.Entry>
{
    int first = 1;

    public Race Race => race;
    public GetRankinglRequestData.Entry? Player { get; private set; }

    /// <summary>Where the player is in the list; -1 when he is not.</summary>
    public int PlayerIndex => Player == null ? -1 : IndexOf(Player);

    /// <summary>The player's row lies over the list, which only keeps a place free for it.</summary>
    public bool HasOwnRow { get; set; }

    /// <summary>The player is passing others.</summary>
    public bool IsClimbing { get; set; }

    /// <summary>Somebody wants to know what is in the chest of a row.</summary>
    public Action<ThunderDataItem>? OnChest { get; init; }

    public int PlaceOf(int index) => first + index;

    /// <summary>The player is known to himself by his own name. Others are called "You" by mistake.</summary>
    public void Take(GetRankinglRequestData.Data standing)
    {
        datas.Clear();
        datas.AddRange(standing.list);
        first = standing.list.Min(entry => entry.no);
        Player = standing.list.Find(entry => entry.no == standing.no);
        foreach (var entry in datas)
            if (entry == Player) (entry.name, entry.country) = (Ranking.LocalPerson.name, Ranking.LocalPerson.area);
            else if (entry.name == "You") entry.name = Ranking.GetRandomPlayerName();
        UpdateList();
    }

    /// <summary>The player changes places with all between here and there.</summary>
    public void MovePlayer(int to)
    {
        var from = PlayerIndex;
        if (from == to) return;
        datas.RemoveAt(from);
        datas.Insert(to, Player!);
        for (var i = Math.Min(from, to); i <= Math.Max(from, to); i++) UpdateItemData(i);
    }
}
