namespace Varnlake.Server;

/// <summary>
/// The race to ten levels, which ends with the first who has them. Those who win meet faster ones the next time, so that everybody
/// wins some, however long his breaks are.
/// </summary>
static class CarRace
{
    const int Levels = BarrierInfoData.Levels;

    /// <summary>What the fastest needs; each of the others needs so many times as long as the one before.</summary>
    const double FastestHours = 3, Spread = 1.8;

    /// <summary>A first race has room for a break.</summary>
    const double ForNewcomers = .35;

    public static IResponseData Start(SendBarrierStartRequestData asked, Guest guest, Visit visit)
    {
        if (!visit.Tables.Rules.TryGetValue(asked.systemId, out var rules)) return Races.RefuseAll();
        var last = guest.races.GetValueOrDefault(asked.systemId);
        var closing = visit.Now + rules.CompetitionDuration * 60_000L;
        var room = Room.Open(asked, visit, closing, last == null ? ForNewcomers : StrengthAfter(last));
        var (chance, hours) = (room.Fill(visit, rules.CompetitionRoomSize), FastestHours / room.strength);
        foreach (var rival in room.rivals)
        {
            var seconds = (int)(hours * 3600 * (.85 + .3 * chance.NextDouble()));
            rival.Play(Levels, seconds, chance);
            // However eager they begin, the last level takes them that long.
            rival.wins[^1] = seconds;
            room.end = Math.Min(room.end, room.start + seconds * 1000L);
            hours *= Spread;
        }
        // The fastest is not always the first on the list.
        room.rivals = [.. room.rivals.OrderBy(_ => chance.Next())];
        guest.races[asked.systemId] = room;
        return new BarrierStartResponse
        {
            data = new BarrierPlayerData
            {
                competitionEndTime = closing,
                playerList = [.. Racers(room, visit.Now).Select(racer => new BarrierOnePlayer { name = racer.name, country = racer.country })],
            },
        };
    }

    public static IResponseData Count(SendBarrierScoreRequestData asked, Guest guest, Visit visit)
    {
        // The game sets its count back before it asks for the first room, and again after the prize.
        if (guest.RaceOf(asked.systemId, visit.Now) is not { } room || !room.IsOn(visit.Now)) return new BarrierScoreResponse();
        room.score = asked.score;
        // Nobody goes on once there is a winner.
        if (asked.score >= Levels) room.end = visit.Now;
        return new BarrierScoreResponse();
    }

    public static IResponseData Look(SendBarrierInfoRequestData asked, Guest guest, Visit visit)
    {
        if (guest.RaceOf(asked.systemId, visit.Now) is not { } room) return new BarrierInfoResponse();
        var racers = Racers(room, visit.Now);
        return new BarrierInfoResponse
        {
            data = new BarrierInfoData
            {
                isFinish = !room.IsOn(visit.Now),
                winnerIndexs = [.. Enumerable.Range(0, racers.Count).Where(i => racers[i].score >= Levels)],
                list = racers,
            },
        };
    }

    /// <summary>The player is the first on the list, wherever in the race.</summary>
    static List<BarrierOneInfo> Racers(Room room, long now) =>
    [
        new() { name = room.name, country = room.country, score = room.score },
        .. room.rivals.Select(rival => new BarrierOneInfo
        {
            name = rival.name,
            country = rival.country,
            score = rival.LevelsAfter(room.SecondsAt(now)),
        }),
    ];

    static double StrengthAfter(Room last) =>
        Math.Clamp(last.strength * (last.score >= Levels ? 1.6 : last.score > 0 ? .75 : 1), .15, 6);
}
