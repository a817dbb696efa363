namespace Varnlake.Content;

/// <summary>Lets both automatic players meet the opponents of the tournament.</summary>
static class Duels
{
    /// <summary>Seconds in which the opponent plays already and the player only looks.</summary>
    const double Looking = 3;

    public static string Head =>
        "Both players win so many of a hundred duels, in so many seconds, with so many stars. The opponent goes by their usual pace, and\n"
        + "would have won after so many seconds in 10, 50 and 90 of them.\n"
        + "level stars | careless                        | careful";

    public static string Line(Trial trial, LvAConfig level, int deals)
    {
        return $"{level.id,5} {level.championInfo[1],5}"
            + $" | {Sum((board, random, hand) => new CarelessPlayer(board, random) { Hand = hand })}"
            + $" | {Sum((board, random, hand) => new CarefulPlayer(board, random) { Hand = hand })}";

        string Sum(Func<Board, Random, Action<ModelItem, BoxItem>, AutoPlayer> player)
        {
            var tries = Enumerable.Range(0, deals).Select(seed => Play(trial, level, seed, player)).ToList();
            var usual = tries.Select(t => t.Seconds).Where(double.IsFinite).DefaultIfEmpty(0).Average();
            var rivals = Enumerable.Range(0, deals).Select(seed => Seconds(trial, level, seed, (float)usual)).ToList();
            var (won, sorted) = (tries.Zip(rivals).Count(t => t.First.Seconds < t.Second), rivals.Order().ToList());
            return $"{100d * won / deals,4:F0} % {usual,5:F0} {tries.Average(t => t.Stars),4:F0}"
                + $"  {sorted[deals / 10],4} {sorted[deals / 2],4} {sorted[deals * 9 / 10],4}";
        }
    }

    /// <summary>Until the opponent has won.</summary>
    static int Seconds(Trial trial, LvAConfig level, int seed, float usual)
    {
        var rival = new Rival(level.championInfo, trial.Tables.setConfig, 0, new RandomSource(new Random(seed)), usual);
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
