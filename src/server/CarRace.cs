namespace Varnlake.Server;

/// <summary>
/// The race to ten levels, which ends with the first who has them. The others play when the player does, so that it can be won in a few
/// minutes a day as well as in an evening. Two of them keep close to him; those who win meet faster ones the next time.
/// </summary>
static class CarRace
{
    const int Levels = BarrierInfoData.Levels;

    /// <summary>Levels that the fastest of them wins for each of the player's.</summary>
    const double Least = .88, Most = 1.14;

    /// <summary>How strong they are in a first race.</summary>
    const double ForNewcomers = .96;

    /// <summary>The next one is nearly as fast; then each wins a good deal fewer than the one before, with bad luck even less.</summary>
    const double Close = .95, Slower = .82, BadLuck = .14;

    /// <summary>In the time of an attempt that the player loses they win so much of a level.</summary>
    const double PartOfLoss = .22;

    /// <summary>So much more than his pace somebody may win at the start; then he tires.</summary>
    const double Sprint = .6;

    /// <summary>After so many days the fastest is through even if the player has given up.</summary>
    const double Days = 6.5;

    public static IResponseData Start(SendBarrierStartRequestData asked, Guest guest, Visit visit)
    {
        if (!visit.Tables.Rules.TryGetValue(asked.systemId, out var rules)) return Races.RefuseAll();
        guest.Introduce(asked.userName, visit);
        var last = guest.races.GetValueOrDefault(asked.systemId);
        var closing = visit.Now + rules.CompetitionDuration * 60_000L;
        var room = Room.Open(asked, visit, closing, last == null ? ForNewcomers : StrengthAfter(last));
        var chance = room.Fill(visit, guest, rules.CompetitionRoomSize);
        var pace = room.strength * (Least + (Most - Least) * chance.NextDouble());
        var days = Math.Min(Days, (closing - visit.Now) / 86_400_000.0);
        for (var i = 0; i < room.rivals.Count; i++)
        {
            var rival = room.rivals[i];
            (rival.pace, rival.sprint) = (pace, Sprint * chance.NextDouble());
            rival.PlayEvenly(Levels, days * 86_400, chance);
            var luck = BadLuck * chance.NextDouble();
            (pace, days) = (pace * (i == 0 ? Close : Slower - luck), days / Slower);
        }
        FindEnd(room);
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
        (room.score, room.lost) = (asked.score, asked.lost);
        // Nobody goes on once there is a winner.
        if (asked.score >= Levels) room.end = visit.Now;
        else KeepUp(room, visit.Now);
        return new BarrierScoreResponse();
    }

    /// <summary>The player has won a level, or lost one, and the others win theirs.</summary>
    static void KeepUp(Room room, long now)
    {
        var (chance, played) = (new Random((int)(now / 1000)), room.score + PartOfLoss * Math.Max(0, room.lost));
        foreach (var rival in room.rivals)
            rival.KeepUp((int)(played * rival.PaceAt((double)room.score / Levels)), room.SecondsAt(now), chance);
        FindEnd(room);
    }

    static void FindEnd(Room room)
    {
        foreach (var rival in room.rivals) room.end = Math.Min(room.end, room.start + rival.wins[^1] * 1000L);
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

    /// <summary>It changes little: whoever plays well shall go on winning most of them.</summary>
    static double StrengthAfter(Room last) =>
        Math.Clamp(last.strength * (last.score >= Levels ? 1.02 : last.score > 0 ? .95 : 1), .92, 1.04);
}
