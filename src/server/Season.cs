namespace Varnlake.Server;

/// <summary>The ranking of everybody, by levels or by stars. It begins anew every second week.</summary>
static class Season
{
    const long Day = 24 * 3600 * 1000, Length = 14 * Day;

    /// <summary>The others, and levels that the best of them wins in a day.</summary>
    const int People = 199, MostLevels = 50;

    /// <summary>Few play that much. A newcomer stands as far from the top as in the ranking of the week.</summary>
    const double Slope = 1.6;
    const int StarsOfALevel = 60;

    /// <summary>So many are close behind whoever is first, each about so much further.</summary>
    const int Pursuers = 5;
    const double Behind = .03;

    public static IResponseData Count(SendPlayerUpdateInfo asked, Guest guest, Visit visit)
    {
        guest.Introduce(asked.userName, visit);
        guest.season = NumberAt(guest, visit.Now);
        (guest.levels, guest.stars) = (asked.levelSeasonTotal, asked.starSeasonTotal);
        return new IResponseData();
    }

    public static IResponseData Rank(SendQueryInfo asked, Guest guest, Visit visit)
    {
        var number = NumberAt(guest, visit.Now);
        var start = guest.seasons + number * Length;
        var byStars = asked.id == (int)RankType.StarRank;
        var own = new GetRankQueryResponseData.Entry
        {
            name = guest.name,
            score = guest.season != number ? 0 : byStars ? guest.stars : guest.levels,
        };
        var others = Others(visit, guest, number, (double)(visit.Now - start) / Day, byStars).ToList();
        var chance = new Random((int)number);
        for (var i = 0; i < Math.Min(Pursuers, others.Count); i++)
            others[i].score = Math.Max(others[i].score, (int)(own.score * (1 - Behind * (i + .4 + 1.2 * chance.NextDouble()))));
        var all = (own.score > 0 ? others.Prepend(own) : others.Append(own)).OrderByDescending(entry => entry.score).ToList();
        for (var i = 0; i < all.Count; i++) all[i].no = i + 1;
        return new GetRankQueryResponseData
        {
            data =
            {
                id = asked.id,
                endTime = start + Length,
                PlayerNo = own.no,
                playerScore = own.score,
                list = [.. all.Skip(asked.page * asked.count).Take(asked.count)],
            },
        };
    }

    /// <summary>The first one has just begun when the player comes. One that has not come yet was begun by a wrong clock.</summary>
    static long NumberAt(Guest guest, long now)
    {
        if (guest.seasons == 0 || guest.seasons > now) guest.seasons = now - now % Day - Day;
        return (now - guest.seasons) / Length;
    }

    /// <summary>Each plays at his own time of the day, for two hours.</summary>
    static IEnumerable<GetRankQueryResponseData.Entry> Others(Visit visit, Guest guest, long season, double days, bool byStars)
    {
        var chance = new Random((int)season);
        var people = visit.Tables.People.ToArray();
        chance.Shuffle(people);
        for (var i = 0; i < Math.Min(People, people.Length); i++)
        {
            var (playsAt, pace, luck) = (chance.NextDouble() * 22 / 24, Luck(), Luck());
            var played = Math.Floor(days) + Math.Clamp((days % 1 - playsAt) * 12, 0, 1);
            var levels = Math.Floor(pace * MostLevels * Math.Pow(1 - (double)i / People, Slope) * Math.Max(0, played));
            var score = (int)(byStars ? levels * StarsOfALevel * luck : levels);
            // Whose name the player has taken gives way to somebody else with the same score. Nobody but him is new then.
            var at = i;
            while (at < people.Length && !guest.IsStranger(people[at])) at += People;
            if (at < people.Length) yield return new() { name = people[at].Name, country = people[at].Area, score = score };
        }

        double Luck() => .85 + chance.NextDouble() * .3;
    }
}
