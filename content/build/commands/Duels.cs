namespace Varnlake.Content;

/// <summary>Lets both automatic players meet the opponents of the tournament.</summary>
static class Duels
{
    /// <summary>Seconds in which the opponent plays already and the player only looks.</summary>
    const double Looking = 3;

    public static string Head =>
        "The opponent of a tournament level needs so many stars, and so many seconds in 10, 50 and 90 of a hundred deals.\n"
        + "level stars   10  50  90 | careless won, seconds, stars | careful won, seconds, stars";

    public static string Line(Trial trial, LvAConfig level, int deals)
    {
        var rivals = Enumerable.Range(0, deals).Select(seed => Seconds(trial, level, seed)).ToList();
        var sorted = rivals.Order().ToList();
        return $"{level.id,5} {level.championInfo[1],5}  {sorted[deals / 10],3} {sorted[deals / 2],3} {sorted[deals * 9 / 10],3}"
            + $" | {Sum((board, random, hand) => new CarelessPlayer(board, random) { Hand = hand })}"
            + $" | {Sum((board, random, hand) => new CarefulPlayer(board, random) { Hand = hand })}";

        string Sum(Func<Board, Random, Action<ModelItem, BoxItem>, AutoPlayer> player)
        {
            var tries = rivals.Select((limit, seed) => (Limit: limit, Player: Play(trial, level, seed, player))).ToList();
            var won = tries.Count(t => t.Player.Seconds < t.Limit);
            var seconds = tries.Select(t => t.Player.Seconds).Where(double.IsFinite).DefaultIfEmpty(double.NaN).Average();
            return $"{100d * won / deals,10:F0} % {seconds,8:F0} {tries.Average(t => t.Player.Stars),6:F0}";
        }
    }

    /// <summary>Until the opponent has won.</summary>
    static int Seconds(Trial trial, LvAConfig level, int seed)
    {
        var rival = new Rival(level.championInfo, trial.Tables.setConfig, 0, new RandomSource(new Random(seed)));
        var (seconds, stars) = (0, 0);
        for (; stars < rival.winCount; seconds++) stars += rival.Tick();
        return seconds;
    }

    /// <returns>When the level was won, never for one that got stuck; and the stars, more of them for quick matches.</returns>
    static (double Seconds, int Stars) Play(
        Trial trial, LvAConfig level, int seed, Func<Board, Random, Action<ModelItem, BoxItem>, AutoPlayer> make)
    {
        var (board, settings) = (trial.Deal(level, seed), trial.Tables.setConfig);
        var (combo, last, stars) = (0, 0d, 0);
        AutoPlayer player = null!;
        player = make(board, new Random(seed), (good, to) =>
        {
            var before = board.totalCount;
            board.Drop(good, to);
            for (var left = before; left > board.totalCount; left--) Match();
        });
        return (player.Play() ? player.Seconds + Looking : double.PositiveInfinity, stars);

        void Match()
        {
            var (first, less, least) = (settings.COMBO_DURATION[0], settings.COMBO_DURATION[1], settings.COMBO_DURATION[2]);
            if (player.Seconds - last > Math.Max(least, first - less * combo)) combo = 0;
            (combo, last) = (combo + 1, player.Seconds);
            stars += (int)settings.ComboDic[Math.Min(combo, settings.ComboDic.Length - 1)];
        }
    }
}
