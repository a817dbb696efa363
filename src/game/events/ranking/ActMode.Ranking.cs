namespace Varnlake;

/// <summary>What the ranking of the week wins.</summary>
partial class ActMode
{
    /// <summary>For the player's place; none for most of them. Of rows that meet in a place the later one counts.</summary>
    public GiftRewardConfig? GetRankRewardConfig()
    {
        var place = Ranking.LocalPerson.rank;
        var row = Player.RankChestList.LastOrDefault(row => row.IsForPlace(place));
        return row?.propParams is [var gift, ..] && int.TryParse(gift, out var id) ? GetRewardConfig(id) : null;
    }

    public void AddRankReward()
    {
        ReportManager.Instance.OnNewEvent(new item_get
        {
            game_name = "Varnlake",
            activity_name = "RankReward",
            item_count = Ranking.LocalPerson.rank,
        });
        AddReward(GetRankRewardConfig());
    }
}
