namespace Varnlake.Tests.Journeys;

/// <summary>
/// Lets several people play the game from a fresh start and prints what they earned, spent and wanted in the half hour before some
/// levels: dotnet run --project tests/game -c Release -- journey
/// </summary>
static class JourneyCommand
{
    public const string Argument = "journey";

    const int Players = 8;
    static readonly int[] Levels = [10, 30, 60];

    public static int Run(string[] arguments)
    {
        Log.ToConsole = false;
        var players = arguments is [var count, ..] ? int.Parse(count) : Players;
        var sums = Levels.ToDictionary(level => level, _ => new List<Summary>());
        var deadEnds = new HashSet<string>();
        for (var seed = 1; seed <= players; seed++)
        {
            using var journey = new Journey(seed);
            foreach (var level in Levels)
            {
                journey.PlayTo(level);
                sums[level].Add(journey.Ledger.Sum());
            }
            deadEnds.UnionWith(journey.DeadEnds.Keys);
        }
        Console.WriteLine("level minute earned spent wanted could pay holds");
        foreach (var (level, all) in sums) Console.WriteLine(Line(level, all));
        if (deadEnds.Count > 0) Console.WriteLine("No way out of: " + string.Join(' ', deadEnds));
        return deadEnds.Count;
    }

    static string Line(int level, List<Summary> all)
    {
        var wanted = all.Sum(sum => sum.Wanted);
        var paid = wanted == 0 ? "-" : $"{100 * all.Sum(sum => sum.Paid) / wanted} %";
        return $"{level,5} {all.Average(sum => sum.Minute),6:F0} {all.Average(sum => sum.Earned),6:F0} {all.Average(sum => sum.Spent),5:F0}"
            + $" {(double)wanted / all.Count,6:F1} {paid,9} {all.Average(sum => sum.Holds),5:F0}";
    }
}
