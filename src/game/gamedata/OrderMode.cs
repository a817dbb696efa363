namespace Varnlake;

/// <summary>Somebody in a ranking.</summary>
public sealed class SortPerson
{
    /// <summary>There are so many.</summary>
    public const int Flags = PersonNameConfig.Flags;

    public string name = "You";

    /// <summary>In the table of made-up names; the player has none.</summary>
    public int nameID = -1;

    /// <summary>The place in the ranking, from 1.</summary>
    public int rank = OrderMode.Places;

    /// <summary>The flag.</summary>
    public int area;

    /// <summary>What is shown of it: nobody but the player wears his.</summary>
    public int Badge => this == Ranking.LocalPerson ? area : BadgeOf(area);

    /// <summary>Of anybody else with that flag.</summary>
    internal static int BadgeOf(int area) => area == Ranking.LocalPerson.area ? (area + 1) % Flags : area;
}

/// <summary>Where the player stood before a win.</summary>
/// <param name="Haste">Stars that those ahead had beyond the usual.</param>
/// <param name="IsMore">It only brought more stars for the win before.</param>
/// <param name="At">When it was.</param>
public sealed record WeekClimb(int Place, int Stars, double Haste, bool IsMore = false, DateTime At = default);

/// <summary>What is kept of the player among others.</summary>
public sealed class SortData
{
    public SortPerson localPerson = new() { name = "", rank = 0 };

    /// <summary>Midnight of the day on which the ranking of the week began for the first time.</summary>
    public DateTime orderStartTime = new(2000, 1, 1);

    /// <summary>The name of the first opponent; the others follow in the table.</summary>
    public int nameOffset = 1;

    /// <summary>Weeks that had passed when the present one began, and the last one that was paid for; -1 for none.</summary>
    public int lastWeek, rewardedWeek = -1;

    /// <summary>Won in this week; -1 for nobody knows.</summary>
    public int weekStars = -1;

    /// <summary>Stars that those ahead have beyond the usual.</summary>
    public double weekHaste;

    /// <summary>One for each win of the week.</summary>
    public List<WeekClimb> weekClimbs = [];

    /// <summary>The player went by them before.</summary>
    public List<string> formerNames = [];

    /// <summary>When the season of the server's rankings ends or ended, and the end for which the totals have begun anew.</summary>
    public long seasonEnd, clearedSeason;

    /// <summary>Where the player last saw himself: by <see cref="RankType"/>, in the week by 0.</summary>
    public Dictionary<int, int> seenPlaces = [];
}

/// <summary>The player among others: name and flag, and the ranking of the week, which needs no server.</summary>
[ModelRegister("Varnlake")]
public sealed partial class OrderMode : RecordMode<SortData>
{
    protected override string OldKey => "SortModel";

    /// <summary>Weeks begin by themselves.</summary>
    protected internal override string PlayedIn(string text) => "";

    /// <summary>Whom the player meets in the tournament, and what he has won so far in this level.</summary>
    public SortPerson? ChampionPerson { get; set; }
    public float ChampionRobotStar { get; set; }

    /// <summary>Of the stars that he needs.</summary>
    public float ChampionRobotShare { get; set; }

    /// <summary>In the world: where stars of a tournament level fly to.</summary>
    public Vector3 ChampionStarPos { get; set; }

    public SortPerson LocalPerson
    {
        get => Data.localPerson;
        set => (Data.localPerson, people) = (value, null);
    }

    /// <summary>Of the ranking of the week: when the first one began, how many had passed when this one did, and the first name in it.</summary>
    public DateTime StartTime { get => Data.orderStartTime; set => Data.orderStartTime = value; }
    public int LastWeek { get => Data.lastWeek; set => Data.lastWeek = value; }

    public int NameOffset
    {
        get => Data.nameOffset;
        set => (Data.nameOffset, people) = (value, null);
    }

    /// <summary>As kept with the next save; 0 until the server has told it.</summary>
    public long SeasonEnd { get => Data.seasonEnd; set => Data.seasonEnd = value; }
    public long ClearedSeason { get => Data.clearedSeason; set => Data.clearedSeason = value; }

    /// <summary>Notes where the player has just seen himself; kept with the next save.</summary>
    /// <param name="ranking">A <see cref="RankType"/>; 0 is the week.</param>
    /// <param name="place">From 1.</param>
    /// <returns>Where he was the last time; 0 for never.</returns>
    public int SeePlace(int ranking, int place)
    {
        var before = Data.seenPlaces.GetValueOrDefault(ranking);
        Data.seenPlaces[ranking] = place;
        return before;
    }

    /// <summary>Where he has seen himself; 0 for never.</summary>
    public int LastPlace(int ranking) => Data.seenPlaces.GetValueOrDefault(ranking);

    /// <summary>In the next season everybody begins anew.</summary>
    public void ForgetSeason()
    {
        foreach (var ranking in Enum.GetValues<RankType>()) Data.seenPlaces.Remove((int)ranking);
    }

    /// <summary>A name like those of the others in the rankings.</summary>
    public string GetRandomPlayerName()
    {
        var (names, chance) = (Tables.dicPersonName, Engine.Current.Random);
        return names.GetValueOrDefault(chance.Range(0, names.Count - 2))?.Name ?? $"Player_{chance.Range(0, 1000)}";
    }

    public string GetRandomName() => GetRandomPlayerName();
    public string GetThunderName(string _) => GetRandomPlayerName();

    public SortPerson GetRandomPerson() => PersonList[Engine.Current.Random.Range(0, PersonList.Count)];

    public override void UpdateDataCallBack(string text)
    {
        base.UpdateDataCallBack(text);
        people = null;
        // New here, or from a version without places.
        if (LocalPerson.rank is < 1 or > Places) DrawOpponents();
    }

    /// <summary>Nobody is without a name.</summary>
    public override void OnSave()
    {
        if (string.IsNullOrEmpty(LocalPerson.name)) (LocalPerson.name, people) = (GetRandomPlayerName(), null);
        base.OnSave();
    }
}
