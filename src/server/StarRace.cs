namespace Varnlake.Server;

/// <summary>
/// Races for stars, the long and the short one. Whoever plays on can win them, with some others close behind him; whoever joins and
/// leaves it at that comes in last.
/// </summary>
static class StarRace
{
    /// <summary>Levels that win a race of one hour. In longer ones people also sleep and work.</summary>
    const double LevelsInAnHour = 12, Stamina = .29;

    /// <summary>How steeply it goes down from the first place.</summary>
    const double Slope = 3;

    /// <summary>What a level brings to people, with its combos and the time that was left.</summary>
    const int FewestStars = 45, MostStars = 105;

    const double StarsOfALevel = (FewestStars + MostStars) / 2.0;

    /// <summary>Stars that the fastest win at least for each of the player's, and how much that varies.</summary>
    static readonly (double Least, double More)[] Followers = [(.87, .13), (.8, .14), (.74, .18), (.68, .2), (.62, .22), (.58, .24)];

    /// <summary>So much more than his pace one of them may win at the start; then he tires. The first of them always does.</summary>
    const double Sprint = .5, Head = .7;

    /// <summary>A long race has been on for a while when the player joins. In a short one all have just begun.</summary>
    const double LongestLead = 30 * 3600, Long = 6 * 3600, PartBefore = .5;

    /// <summary>Levels that the fastest has won by then. Whoever comes in has somebody to catch up with.</summary>
    const double LevelsAhead = 2.6;

    public static IResponseData Join(SendStartStarLvRequestData asked, Guest guest, Visit visit)
    {
        var last = guest.RaceOf(asked.systemId, visit.Now);
        if (last != null && last.IsOn(visit.Now)) return Joined(GetStartStarLvRequestData.HasJoined, last);
        if (EndOf(asked.systemId, visit) is not { } end) return Races.RefuseAll();
        guest.Introduce(asked.userName, visit);
        if (last != null) guest.earlier[asked.systemId] = last;
        var room = Room.Open(asked, visit, end, last == null ? Room.ForNewcomers : StrengthAfter(last));
        var chance = room.Fill(visit, guest, visit.Tables.Rules[asked.systemId].CompetitionRoomSize);
        var seconds = (end - visit.Now) / 1000.0;
        // In a short one nobody takes a break.
        var isLong = seconds > Long;
        for (var i = 0; i < room.rivals.Count; i++)
        {
            var levels = LevelsToWin(seconds) * room.strength * Math.Pow(1 - (double)i / room.rivals.Count, Slope);
            var lead = Math.Min(LongestLead, seconds * PartBefore) * (1 + chance.NextDouble()) / 2;
            // They race on to the end as well.
            var (rival, wins) = (room.rivals[i], Math.Max(1, (int)Math.Round(levels)));
            if (i == 0) lead = Math.Max(lead, LevelsAhead * seconds / Math.Max(wins - LevelsAhead, LevelsAhead));
            if (isLong) rival.Play(wins, seconds + lead, chance);
            else rival.PlayEvenly(wins, seconds + lead, chance);
            rival.BeginBefore(lead);
            rival.stars = [.. rival.wins.Select(_ => chance.Next(FewestStars, MostStars))];
            if (i >= Followers.Length) continue;
            (rival.pace, rival.sprint) = (Followers[i].Least + Followers[i].More * chance.NextDouble(),
                Sprint * (i == 0 ? Head + (1 - Head) * chance.NextDouble() : chance.NextDouble()));
        }
        guest.races[asked.systemId] = room;
        return Joined(IResponseData.Success, room);
    }

    /// <summary>Also after the end, for as long as there is no other race.</summary>
    public static IResponseData Rank(SendRankinglRequestData asked, Guest guest, Visit visit)
    {
        var room = guest.RaceOf(asked.systemId, visit.Now);
        // The game calls a race over in its last minute.
        if (asked.oldDataFlag && room?.IsOn(visit.Now + 2 * 60_000) == true) room = guest.earlier.GetValueOrDefault(asked.systemId);
        // Nobody runs in it.
        if (room == null) return new GetRankinglRequestData();
        var (list, own) = Standing(room, visit.Now);
        return new GetRankinglRequestData
        {
            no = own.no,
            data = { no = own.no, score = own.score, competitionEndTime = room.end, list = list },
        };
    }

    /// <summary>What comes after the end doesn't count.</summary>
    public static IResponseData Count(SendStarCountData asked, Guest guest, Visit visit)
    {
        if (guest.RaceOf(asked.systemId, visit.Now) is not { } room) return Races.RefuseStranger();
        if (!room.IsOn(visit.Now) || asked.score <= room.score) return new IResponseData();
        var won = asked.score - room.score;
        // Older versions did not count them.
        if (room.levels == 0) room.levels = (int)(room.score / StarsOfALevel);
        (room.score, room.levels) = (asked.score, room.levels + 1);
        PlayAlong(room, visit.Now);
        KeepUp(room, visit.Now, won);
        return new IResponseData();
    }

    /// <summary>
    /// Nobody runs alone, however fast he is. Where he wins many stars at once, so do they; but they need some levels to make up for a
    /// single stroke of luck.
    /// </summary>
    static void KeepUp(Room room, long now, int won)
    {
        const double AtOnce = 1.4;
        // Without the best level: that is the stroke of luck, or was one.
        var usual = room.levels > 2 ? (room.score - won - room.best) / (room.levels - 2) : 0;
        room.best = Math.Max(room.best, won);
        var most = AtOnce * Math.Max(StarsOfALevel, usual);
        var luck = Math.Max(1, Math.Min(won, most) / StarsOfALevel);
        var (chance, seconds) = (new Random((int)(now / 1000)), room.SecondsAt(now));
        // In levels, for some players win many times the usual stars. Without a connection several arrive as one.
        var length = (room.end - room.start) / 1000.0;
        var part = Math.Max(room.levels / (room.strength * LevelsToWin(length)), seconds / length);
        foreach (var rival in room.rivals.Where(rival => rival.pace > 0))
        {
            var goal = Math.Min(room.score * rival.PaceAt(part), rival.StarsAfter(seconds) + most);
            rival.KeepUpStars((int)goal, seconds, (int)(FewestStars * luck), (int)(MostStars * luck), chance);
        }
    }

    /// <summary>
    /// Whoever plays sees others play: some of those next to him win their next level now. They don't win more of them for it, and some
    /// are kept for later.
    /// </summary>
    static void PlayAlong(Room room, long now)
    {
        const int Neighbors = 8, Players = 4, Soon = 300;
        var (chance, seconds) = (new Random((int)(now / 1000)), room.SecondsAt(now));
        var near = room.rivals.Where(rival => rival.pace == 0 && rival.LevelsAfter(seconds) < rival.wins.Count)
            .OrderBy(rival => Math.Abs(rival.StarsAfter(seconds) - room.score)).Take(Neighbors).ToArray();
        chance.Shuffle(near);
        foreach (var rival in near.Take(Players))
        {
            var next = rival.LevelsAfter(seconds);
            rival.wins[next] = Math.Min(rival.wins[next], (int)seconds + chance.Next(1, Soon));
        }
    }

    static GetStartStarLvRequestData Joined(int code, Room room) => new()
    {
        code = code,
        data =
        {
            competitionEndTime = room.end,
            nameList = [.. room.rivals.Select(rival => rival.name)],
            playerList = [.. room.rivals.Select(rival => new GetStartStarLvRequestData.serverPlayer { name = rival.name, country = rival.country })],
        },
    };

    /// <summary>Among equals the player is ahead, but not without a star.</summary>
    static (List<GetRankinglRequestData.Entry> All, GetRankinglRequestData.Entry Own) Standing(Room room, long now)
    {
        var own = new GetRankinglRequestData.Entry { name = room.name, country = room.country, score = room.score };
        var rivals = room.rivals.Select(rival => new GetRankinglRequestData.Entry
        {
            name = rival.name,
            country = rival.country,
            score = rival.StarsAfter(room.SecondsAt(now)),
        });
        var all = (room.score > 0 ? rivals.Prepend(own) : rivals.Append(own)).OrderByDescending(entry => entry.score).ToList();
        for (var i = 0; i < all.Count; i++) all[i].no = i + 1;
        return (all, own);
    }

    /// <summary>People who play about as much meet each other: the next ones stand nearer to the player than the last ones.</summary>
    static double StrengthAfter(Room last)
    {
        const double Fewest = .15, Most = 3;
        if (last.levels == 0) return last.strength;
        var own = last.levels / LevelsToWin((last.end - last.start) / 1000.0);
        var luck = .7 + .35 * new Random((int)(last.end / 1000)).NextDouble();
        return Math.Clamp((last.strength + 2 * own) / 3 * luck, Fewest, Most);
    }

    static double LevelsToWin(double seconds)
    {
        var hours = seconds / 3600;
        return LevelsInAnHour * (hours < 1 ? hours : Math.Pow(hours, Stamina));
    }

    /// <summary>After its time, at the latest at the midnight after the last open day; none on other days.</summary>
    static long? EndOf(int system, Visit visit)
    {
        var today = visit.Region.ToLocal(visit.Utc).Date;
        if (!visit.Tables.Rules.TryGetValue(system, out var rules)
            || visit.Tables.Days.GetValueOrDefault(system)?.DaysLeft(ActDataConfig.NumberOf(today)) is not { } days) return null;
        var closing = visit.Region.ToUtc(today.AddDays(days)).ToUnix();
        return Math.Min(closing, visit.Now + rules.CompetitionDuration * 60_000L);
    }
}
