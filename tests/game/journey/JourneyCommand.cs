using System.Diagnostics;

namespace Varnlake.Tests.Journeys;

/// <summary>
/// Lets many people play the game from a fresh start, and prints what they earned, spent and wanted in the half hour before some
/// levels beside what the tables are meant to give: dotnet run --project tests/game -c Release -- journey [players] [first seed].
/// Other seeds are other people, so that nothing is tuned for the luck of a few.
/// </summary>
static class JourneyCommand
{
    public const string Argument = "journey";

    const int Players = 48, Few = 4;

    /// <summary>A program has one game, so each player gets a program.</summary>
    const string Careless = "careless", Curious = "curious", Restless = "restless", Reckless = "reckless";

    /// <summary>Up to which the restless play; they need long for it.</summary>
    const int RestlessLevels = 60;

    /// <summary>What the reckless do, and by how many levels one begins later than the one before.</summary>
    const int RecklessActs = 1500, LevelsApart = 12;

    /// <summary>
    /// Careless people, who go on with a lost level whenever they can pay for it. They buy neither looks nor goods: what they hold would pay
    /// for those.
    /// </summary>
    static readonly Dictionary<int, Summary> Plan = new()
    {
        [10] = new(Earned: 450, Spent: 0, Wanted: 0, Paid: 0, Holds: 450),
        [30] = new(Earned: 880, Spent: 500, Wanted: 1.5, Paid: 1.5, Holds: 850),
        [60] = new(Earned: 810, Spent: 430, Wanted: 1, Paid: 1, Holds: 1200),
    };

    /// <summary>What becomes of one player: a summary for each level of the plan, and what went wrong.</summary>
    sealed record Report(List<Summary> Sums, Dictionary<string, int> DeadEnds, HashSet<string> Errors);

    public static int Run(string[] arguments)
    {
        Log.ToConsole = false;
        if (arguments is [(Careless or Curious or Restless or Reckless) and var kind, var own])
        {
            var player = new Journey(int.Parse(own)) { IsCurious = kind == Curious };
            Console.WriteLine(JsonText.Write(kind switch
            {
                Restless => PlayWithBreaks(player),
                Reckless => PressAnything(player, int.Parse(own)),
                _ => Play(player),
            }));
            return 0;
        }
        var players = arguments is [var count, ..] ? int.Parse(count) : Players;
        var seed = arguments is [_, var first, ..] ? int.Parse(first) : 1;
        var isSound = Send(players, seed, Careless, "who only want to play: beside each figure its uncertainty, and the plan");
        isSound &= Send(Few, seed, Curious, "who take part in everything that the menu has, for which there is no plan");
        isSound &= Send(Few, seed, Restless, $"who leave, begin again, quit and crash on their way to level {RestlessLevels}");
        isSound &= Send(Few, seed, Reckless, "who press anything at any moment, and let days pass");
        return isSound ? 0 : 1;
    }

    /// <returns>False when somebody got stuck.</returns>
    static bool Send(int players, int firstSeed, string kind, string about)
    {
        var reports = new Report[players];
        var half = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };
        Parallel.For(0, players, half, at => reports[at] = Start(kind, firstSeed + at));
        Console.WriteLine($"{players} players {about}");
        Print(reports, isPlanned: kind == Careless);
        return reports.All(report => report.DeadEnds.Count + report.Errors.Count == 0);
    }

    static Report Play(Journey player)
    {
        using var journey = player;
        var sums = new List<Summary>();
        foreach (var level in Plan.Keys)
        {
            journey.PlayTo(level);
            sums.Add(journey.Ledger.Sum());
        }
        return new Report(sums, journey.DeadEnds, journey.Errors);
    }

    static Report PlayWithBreaks(Journey player)
    {
        using var journey = player;
        for (var level = 1; level < RestlessLevels; journey.PlayTo(++level)) journey.TakeBreak();
        return new Report([], journey.DeadEnds, journey.Errors);
    }

    static Report PressAnything(Journey player, int seed)
    {
        using var journey = player;
        journey.BeginAt(1 + seed * LevelsApart % 96);
        journey.PlayRecklessly(RecklessActs);
        return new Report([], journey.DeadEnds, journey.Errors);
    }

    static Report Start(string kind, int seed)
    {
        string[] arguments = [typeof(JourneyCommand).Assembly.Location, Argument, kind, $"{seed}"];
        using var player = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        var report = player.StandardOutput.ReadToEnd();
        player.WaitForExit();
        if (player.ExitCode != 0) throw new InvalidOperationException($"The {kind} player {seed} got stuck.");
        return JsonText.ReadObject<Report>(report)!;
    }

    // ---- what comes out

    static void Print(Report[] reports, bool isPlanned)
    {
        if (reports[0].Sums.Count > 0)
            Console.WriteLine("level |          earned |           spent |          wanted |       could pay |           holds | minute");
        foreach (var (at, (level, plan)) in Plan.Index().Take(reports[0].Sums.Count))
        {
            List<Summary> sums = [.. reports.Select(report => report.Sums[at])];
            Console.WriteLine(Line(level, sums, isPlanned ? plan : null));
            Console.WriteLine($"        coins: {Most(sums, sum => sum.Causes, "F0")}");
            Console.WriteLine($"        boosters: {sums.Average(sum => sum.Boosters.Values.Sum()):F0}: {Most(sums, sum => sum.Boosters, "F1")}"
                + $"; by {Most(sums, sum => sum.Gifts, "F1")}");
            if (sums.Exists(sum => sum.Wanted > 0)) Console.WriteLine($"        lost levels: {Most(sums, sum => sum.Lost, "F2")}");
        }
        foreach (var ends in reports.SelectMany(report => report.DeadEnds).GroupBy(end => end.Key))
            Console.WriteLine($"No way out of {ends.Key}: {ends.Sum(end => end.Value)} times");
        foreach (var error in reports.SelectMany(report => report.Errors).Distinct()) Console.WriteLine($"Error: {error}");
    }

    static string Line(int level, List<Summary> sums, Summary? plan)
    {
        var (paid, wanted) = (sums.Sum(sum => sum.Paid), sums.Sum(sum => sum.Wanted));
        var chance = wanted == 0 ? 0 : Math.Sqrt(sums.Sum(sum => Math.Pow(sum.Paid - paid / wanted * sum.Wanted, 2))) / wanted;
        var planned = plan == null ? "" : Share(plan.Paid, plan.Wanted);
        return $"{level,5} |{Cell(sum => sum.Earned, "F0")} |{Cell(sum => sum.Spent, "F0")} |{Cell(sum => sum.Wanted, "F1")}"
            + $" | {Share(paid, wanted),5} ±{100 * chance,-3:F0} {planned,5} |{Cell(sum => sum.Holds, "F0")}"
            + $" | {sums.Average(sum => sum.Minute),6:F0}";

        string Cell(Func<Summary, double> figure, string format)
        {
            var (mean, error) = Estimate(sums.ConvertAll(sum => figure(sum)));
            return $"{mean.ToString(format),5} ±{error.ToString(format),-3} {(plan == null ? "" : figure(plan).ToString(format)),5}";
        }
    }

    /// <summary>Of each player on average, the largest first.</summary>
    static string Most<T>(List<Summary> sums, Func<Summary, Dictionary<T, int>> figures, string format) where T : notnull =>
        string.Join(", ", sums.SelectMany(figures).GroupBy(figure => figure.Key, figure => figure.Value)
            .Select(same => (same.Key, Mean: (double)same.Sum() / sums.Count)).OrderByDescending(same => Math.Abs(same.Mean))
            .Select(same => $"{same.Key} {same.Mean.ToString(format)}"));

    static string Share(double part, double whole) => whole == 0 ? "-" : $"{100 * part / whole:F0} %";

    /// <returns>The mean, and by how much it may be off by chance: in two of three runs it is less.</returns>
    static (double Mean, double Error) Estimate(List<double> values)
    {
        var mean = values.Average();
        var variance = values.Sum(value => (value - mean) * (value - mean)) / Math.Max(1, values.Count - 1);
        return (mean, Math.Sqrt(variance / values.Count));
    }
}
