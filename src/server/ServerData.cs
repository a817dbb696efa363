namespace Varnlake.Server;

// What the server keeps. Times are moments, in Unix milliseconds.

/// <summary>Somebody who takes part in races.</summary>
sealed class Guest
{
    public string name = "";

    /// <summary>All that he went by lately. Nobody else does in his races and rankings.</summary>
    public List<string> names = [];

    /// <summary>By the event: the race that is on, or the last one, and that before it.</summary>
    public Dictionary<int, Room> races = [], earlier = [];

    /// <summary>When the player's first season began.</summary>
    public long seasons;

    /// <summary>Won in this season.</summary>
    public int levels, stars;

    /// <summary>In which they were won.</summary>
    public long season;

    public void Introduce(string? called, Visit visit)
    {
        name = called ?? "";
        names.Meet(name);
        foreach (var room in races.Values) room.KeepApart(this, visit);
    }

    public bool IsStranger(PersonNameConfig person) => !names.Contains(person.Name);

    /// <summary>One that begins in the future was opened by a clock that was wrong: it begins now, and takes as long.</summary>
    public Room? RaceOf(int system, long now)
    {
        var room = races.GetValueOrDefault(system);
        if (room?.start > now) (room.start, room.end) = (now, now + room.end - room.start);
        return room;
    }
}

static class Acquaintance
{
    const int Most = 100;

    /// <summary>Only those that came last stay known: anybody may send new ones for ever.</summary>
    /// <returns>False for one that is new, or was forgotten.</returns>
    public static bool Meet(this List<string> known, string name)
    {
        var isKnown = known.Remove(name);
        known.Add(name);
        if (known.Count > Most) known.RemoveAt(0);
        return isKnown;
    }
}

/// <summary>A race with everybody in it.</summary>
sealed class Room
{
    public const double ForNewcomers = .7;

    public long start, end;

    /// <summary>How strong the others are. Whoever is new meets others who are.</summary>
    public double strength = ForNewcomers;
    public string name = "";
    public int country;

    /// <summary>The player's, the levels that he has won for it in a race for stars, and the attempts that he has lost.</summary>
    public int score, levels, lost;

    /// <summary>Stars of his best level in it.</summary>
    public int best;
    public List<Opponent> rivals = [];

    public static Room Open(SendStartStarLvRequestData asked, Visit visit, long end, double strength) =>
        new() { start = visit.Now, end = end, strength = strength, name = asked.userName ?? "", country = asked.country };

    public bool IsOn(long now) => now < end;

    /// <summary>Since the start. The race stands still at its end.</summary>
    public double SecondsAt(long now) => (Math.Min(now, end) - start) / 1000.0;

    /// <summary>A rival whose name the player has taken since the start goes by another one.</summary>
    public void KeepApart(Guest guest, Visit visit)
    {
        foreach (var rival in rivals.Where(rival => rival.name == guest.name))
            rival.name = visit.Tables.People.Where(guest.IsStranger).OrderBy(person => person.Area != rival.country)
                .FirstOrDefault(person => !rivals.Exists(other => other.name == person.Name))?.Name ?? rival.name;
    }

    /// <summary>Others come in until there are so many, the player included.</summary>
    /// <returns>The luck of this race.</returns>
    public Random Fill(Visit visit, Guest guest, int size)
    {
        var chance = new Random((int)(start / 1000));
        var people = visit.Tables.People.Where(guest.IsStranger).ToArray();
        chance.Shuffle(people);
        // In a small room two with one badge would look like the same. One is the player's.
        rivals = [.. people.DistinctBy(person => person.Area).OrderBy(person => person.Area == country).Concat(people).Distinct().Take(size - 1)
            .Select(person => new Opponent { name = person.Name, country = person.Area })];
        return chance;
    }
}

/// <summary>Somebody made up, with every level he is going to win.</summary>
sealed class Opponent
{
    public string name = "";
    public int country;

    /// <summary>Seconds after the start of the race, and the stars that each level brings.</summary>
    public List<int> wins = [], stars = [];

    /// <summary>Levels or stars for each that the player wins; 0 for who goes his own way.</summary>
    public double pace;

    /// <summary>What he wins beyond his pace at the start. Towards the end it is used up.</summary>
    public double sprint;

    /// <param name="part">Of the race that is over.</param>
    public double PaceAt(double part) => pace + sprint * Math.Max(0, 1 - part);

    /// <summary>Wins that many levels, a few in a row and then none for a while. Who joins a race begins soon.</summary>
    public void Play(int levels, double seconds, Random chance)
    {
        const int Shortest = 80, Longest = 220, Soon = 1200;
        while (wins.Count < levels)
        {
            var row = Math.Min(chance.Next(2, 6), levels - wins.Count);
            var latest = Math.Max(0, seconds - row * Longest);
            var time = (int)(chance.NextDouble() * (wins.Count == 0 ? Math.Min(Soon, latest) : latest));
            for (var i = 0; i < row; i++) wins.Add(time += chance.Next(Shortest, Longest));
        }
        wins.Sort();
        // Nobody plays two levels at once.
        for (var i = 1; i < wins.Count; i++) wins[i] = Math.Max(wins[i], wins[i - 1] + Shortest);
    }

    /// <summary>The same with about as much time before each.</summary>
    public void PlayEvenly(int levels, double seconds, Random chance) =>
        wins = [.. Enumerable.Range(1, levels).Select(level => (int)(seconds / levels * (level - chance.NextDouble() / 2)))];

    /// <summary>What is missing to so many levels is won within the next minutes.</summary>
    public void KeepUp(int levels, double seconds, Random chance)
    {
        const int Shortest = 15, Longest = 90;
        var time = (int)seconds;
        for (var i = LevelsAfter(seconds); i < Math.Min(levels, wins.Count); i++)
            wins[i] = Math.Min(wins[i], time += chance.Next(Shortest, Longest));
    }

    /// <summary>The same for so many stars, however many levels that takes.</summary>
    /// <param name="fewest">That a level brings.</param>
    /// <param name="most">One more than any of them does.</param>
    public void KeepUpStars(int goal, double seconds, int fewest, int most, Random chance)
    {
        const int Shortest = 15, Longest = 90, MostLevels = 500;
        var (time, missing) = ((int)seconds, goal - StarsAfter(seconds));
        for (var next = LevelsAfter(seconds); missing >= fewest && next < MostLevels; next++)
        {
            if (next == wins.Count)
            {
                wins.Add(int.MaxValue);
                stars.Add(chance.Next(fewest, most));
            }
            wins[next] = Math.Min(wins[next], time += chance.Next(Shortest, Longest));
            if (stars[next] < fewest) stars[next] = chance.Next(fewest, most);
            stars[next] = Math.Min(stars[next], missing);
            missing -= stars[next];
        }
    }

    /// <summary>So much earlier than the player came into the race.</summary>
    public void BeginBefore(double seconds) => wins = [.. wins.Select(win => win - (int)seconds)];

    public int LevelsAfter(double seconds) => wins.Count(win => win <= seconds);
    public int StarsAfter(double seconds) => stars.Take(LevelsAfter(seconds)).Sum();
}
