namespace Varnlake;

/// <summary>
/// How the opponent in a tournament level wins stars: in bursts with some seconds between them, until there are enough. Chance favors him
/// while he is behind the time that he has set himself, and leaves him when he is before it.
/// </summary>
public sealed class Rival
{
    /// <summary>Numbers of a row of the settings; the first row is for whoever has a strength without one.</summary>
    const int Row = 4;

    /// <summary>What wins where the level doesn't say it, and the largest number that makes sense.</summary>
    const int UsualStars = 15, Most = 1000;

    /// <summary>Seconds before the first star: by then the player shall have seen the racks.</summary>
    const int Look = 13;

    /// <summary>Seconds between bursts, and stars in one. The second bound is never drawn.</summary>
    readonly int time_1, time_2, addCount_1, addCount_2;
    readonly RandomSource chance;

    /// <summary>Seconds after which he wants to have won; 0 for as it comes.</summary>
    readonly float goal;

    /// <summary>Of what the player has, he has at least so much: whoever is quicker than ever sees him near, too.</summary>
    readonly float near;
    int countdown, seconds, won;

    /// <param name="championInfo">Of the level: how strong the opponent is, and the stars that win.</param>
    /// <param name="settings">Of the game.</param>
    /// <param name="hardGrade">How much better than others the player is.</param>
    /// <param name="chance">Draws times and stars.</param>
    /// <param name="playerTime">Seconds that the player is likely to need; 0 if nobody knows.</param>
    public Rival(int[] championInfo, SetConfig settings, int hardGrade, RandomSource chance, float playerTime = 0)
    {
        // The weakest one is at two thirds when the player usually wins; the strongest nearly there.
        const float Weakest = 1.6f, Stronger = .17f, Mood = .12f, Near = .62f, Nearer = .07f;
        var (strength, stars) = championInfo is [var given, > 0 and var wanted, ..] ? (given, wanted) : (0, UsualStars);
        var row = strength is 1 or 2 or 3 ? strength * Row : 0;
        int Number(int place) => (int)Math.Clamp(settings.ChampionRobotStatus.ElementAtOrDefault(row + place), 0, Most);
        var more = (int)Math.Clamp(settings.ChampionHardLevelFactor * Math.Max(0, hardGrade), 0, Most);
        (time_1, time_2, addCount_1, addCount_2) = (Number(0), Number(1) + 1, Number(2) + more, Number(3) + more + 1);
        (winCount, this.chance) = (stars, chance);
        if (playerTime <= 0) return;
        countdown = Look;
        goal = playerTime * (Weakest - Stronger * Math.Clamp(strength, 1, 3) + chance.Range(-Mood, Mood));
        near = Near + Nearer * Math.Clamp(strength, 1, 3) + chance.Range(-Nearer, Nearer);
    }

    /// <summary>With so many stars the opponent wins.</summary>
    public int winCount { get; }

    /// <summary>A second has passed.</summary>
    /// <param name="playerShare">How much of the level the player has done.</param>
    /// <returns>The stars that the opponent wins now, one after the other.</returns>
    public int Tick(float playerShare = 0)
    {
        var isLate = won < winCount * Math.Max(++seconds / goal, near * playerShare);
        if (countdown <= 0) countdown = Draw(time_1, time_2, wantsMost: !isLate);
        if (--countdown > 0) return 0;
        var burst = Draw(addCount_1, addCount_2, wantsMost: isLate);
        won += burst;
        return burst;
    }

    /// <summary>The best of a few draws.</summary>
    int Draw(int from, int to, bool wantsMost)
    {
        const int Draws = 5;
        var best = chance.Range(from, to);
        for (var i = 1; i < Draws && goal > 0; i++)
        {
            var other = chance.Range(from, to);
            best = wantsMost ? Math.Max(best, other) : Math.Min(best, other);
        }
        return best;
    }
}
