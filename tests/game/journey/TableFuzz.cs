/*
 * Puts mistakes into the game's tables on purpose and plays a few levels with them to find those
 * that stop the player. Run deals the cases out in groups, and several threads take these from one
 * queue. Each thread has a TablePlayer, whose child program reaches Answer and there calls Play,
 * so that a crash or an endless loop ends only the child. Narrow then plays parts of a harmful
 * group until the guilty cases are left. The tests call Play directly, within their own program.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;
using static Varnlake.Known;

namespace Varnlake.Tests.Journeys;

/// <summary>
/// Puts values into the tables that nobody would, and sees whether people still get from level to level:
/// dotnet run --project tests/game -c Release -- tables [level] [pattern of tables and columns]
/// </summary>
static class TableFuzz
{
    public const string Argument = "tables", Helper = "helper";

    /// <summary>Cases that are tried at once.</summary>
    const int Group = 24;

    /// <summary>From this level on people look into the events, too.</summary>
    const int Events = 40;

    /// <summary>
    /// An empty Column means the rows themselves, and Value is then one of RowsToDrop; otherwise
    /// Value is JSON that goes into this column of every row.
    /// </summary>
    public sealed record Case(string Table, string Column, string Value);

    /// <summary>As a table would have them.</summary>
    static readonly Dictionary<Type, string[]> Values = new()
    {
        [typeof(bool)] = ["true", "false"],
        [typeof(int)] = ["0", "1", "-1", "7", "2147483647", "-2147483648"],
        [typeof(float)] = ["0", "-1", "1e30"],
        [typeof(double)] = ["0", "-1", "1e300"],
        [typeof(string)] = ["\"\"", "\"?\""],
        [typeof(int[])] = ["[]", "[0]", "[-1,-1]", "[2147483647,1,2]"],
        [typeof(double[])] = ["[]", "[0]", "[-1,-1]", "[1e300,1,2]"],
        [typeof(string[])] = ["[]", "[null]", "[\"?\"]", "[\"1\"]", "[\"?\",\"?\"]"],
        [typeof(List<BaseConfig.ListArrayInt>)] =
            ["[]", "[null]", .. new[] { "", "2001", "-5,0,1", "2001,2147483647,2147483647" }.Select(items => $"[{{\"datas\":[{items}]}}]")],
    };

    static readonly string[] RowsToDrop = ["all", "the first", "all but the first"];

    public static int Run(string[] arguments)
    {
        // The helper answers on standard output, where a line of the log would be taken for an
        // answer.
        Log.ToConsole = false;
        if (arguments is [Helper]) return Answer();
        // The pattern is matched against the whole text of the record, so dicLvA.*theme works
        // across table and column, and a value can be matched as well.
        var (level, pattern) = (int.Parse(arguments.ElementAtOrDefault(0) ?? $"{Events}"), arguments.ElementAtOrDefault(1) ?? "");
        var groups = Groups(AllCases().Where(one => Regex.IsMatch(one.ToString(), pattern))).ToList();
        var (waiting, found) = (new ConcurrentQueue<Case[]>(groups), 0);
        // A program has one game.
        var workers = Enumerable.Range(0, Math.Max(1, Environment.ProcessorCount / 2)).Select(_ => new Thread(Work)).ToList();
        workers.ForEach(worker => worker.Start());
        workers.ForEach(worker => worker.Join());
        Console.WriteLine($"{groups.Sum(cases => cases.Length)} mistakes were made, {found} do harm at level {level}.");
        return found > 0 ? 1 : 0;

        void Work()
        {
            using var player = new TablePlayer();
            while (waiting.TryDequeue(out var cases))
            {
                // The group is played again without the guilty until nothing does harm, as one
                // mistake can hide others.
                while (player.Play(cases, level) is { } harm)
                {
                    (var guilty, harm) = Narrow(cases, harm, some => player.Play(some, level));
                    Interlocked.Increment(ref found);
                    Console.WriteLine($"{string.Join(" with ", guilty.Select(one => $"{one.Table}.{one.Column} = {one.Value}"))}: {harm}");
                    cases = [.. cases.Except(guilty)];
                }
                Console.Error.WriteLine($"{waiting.Count} of {groups.Count} groups are left.");
            }
        }
    }

    /// <summary>Most harm is done by one mistake, some only by several together.</summary>
    static (Case[] Cases, string Harm) Narrow(Case[] cases, string harm, Func<Case[], string?> play)
    {
        // In each round cases and guilty together do harm, while guilty alone is taken to do none.
        Case[] guilty = [];
        while (true)
        {
            // The shortest beginning that does harm together with those.
            var (fine, bad) = (0, cases.Length);
            // The first fine cases do no harm with guilty, the first bad ones do. If case 10 of 24
            // is to blame, middle is 12, 6, 9 and 10, which ends with fine at 9 and bad at 10, so
            // cases[9] is guilty.
            while (bad - fine > 1)
            {
                var middle = (fine + bad) / 2;
                if (play([.. cases[..middle], .. guilty]) is { } found) (bad, harm) = (middle, found);
                else fine = middle;
            }
            guilty = [cases[bad - 1], .. guilty];
            cases = cases[..(bad - 1)];
            if (cases.Length == 0) return (guilty, harm);
            if (play(guilty) is { } alone) return (guilty, alone);
        }
    }

    /// <summary>No group has a column twice, nor rows that another case drops: each case counts.</summary>
    static IEnumerable<Case[]> Groups(IEnumerable<Case> cases)
    {
        // The fixed seed gives the same groups in every run with the same cases. A column's first
        // value goes into one round, its second into the next, so the six values of an int column
        // are spread over six rounds. Each round is shuffled and cut into groups.
        var chance = new Random(1);
        return cases.GroupBy(one => (one.Table, one.Column)).SelectMany(values => values.Index())
            .GroupBy(one => (one.Item.Column == "", one.Index), one => one.Item)
            .SelectMany(round => round.OrderBy(_ => chance.Next()).Chunk(Group));
    }

    /// <summary>Plays what a <see cref="TablePlayer"/> asks for, one line after the other.</summary>
    static int Answer()
    {
        while (Console.ReadLine() is { } question)
        {
            var (cases, level) = JsonText.ReadObject<TablePlayer.Question>(question)!;
            // No harm gives an empty line, which TablePlayer reads as none. Line breaks are taken
            // out, or the rest of a message would pass for the answer to the next question.
            Console.WriteLine(Play(cases, level)?.ReplaceLineEndings(" "));
        }
        return 0;
    }

    static IEnumerable<Case> AllCases()
    {
        foreach (var table in typeof(ConfigMgr).GetFields())
        {
            foreach (var rows in table.FieldType == typeof(SetConfig) ? [] : RowsToDrop) yield return new(table.Name, "", rows);
            foreach (var column in RowOf(table).GetFields(BindingFlags.Public | BindingFlags.Instance))
                if (!column.Name.Equals("id", StringComparison.OrdinalIgnoreCase))
                    foreach (var value in Values.GetValueOrDefault(column.FieldType, ["0", "99"])) yield return new(table.Name, column.Name, value);
        }
    }

    /// <summary>
    /// Climbs from the table's class to the Dictionary it derives from and takes the type of its
    /// values. SetConfig counts as its own single row.
    /// </summary>
    static Type RowOf(FieldInfo table)
    {
        if (table.FieldType == typeof(SetConfig)) return table.FieldType;
        var type = table.FieldType;
        while (type.GetGenericTypeDefinition() != typeof(Dictionary<,>)) type = type.BaseType!;
        return type.GenericTypeArguments[1];
    }

    // ---- the tables

    /// <summary>What the game refuses is taken back, as it does with what is set online.</summary>
    static void Change(ConfigMgr tables, Case one)
    {
        var table = typeof(ConfigMgr).GetField(one.Table)!;
        var undo = one.Column == "" ? DropRows((IDictionary)table.GetValue(tables)!, one.Value) : SetColumn(tables, table, one);
        if (!tables.IsSound) undo();
    }

    static Action DropRows(IDictionary rows, string which)
    {
        var known = rows.Keys.Cast<object>().Select(key => (Key: key, Row: rows[key])).ToList();
        foreach (var (key, _) in which == "all" ? known : which == "the first" ? known.Take(1) : known.Skip(1)) rows.Remove(key);
        return () =>
        {
            // Rows that were not dropped are still there, and Add throws on a key that exists.
            rows.Clear();
            foreach (var (key, row) in known) rows.Add(key, row);
        };
    }

    static Action SetColumn(ConfigMgr tables, FieldInfo table, Case one)
    {
        var column = RowOf(table).GetField(one.Column)!;
        var value = JsonSerializer.Deserialize(one.Value, column.FieldType, JsonText.Options);
        var rows = table.GetValue(tables) is IDictionary all ? all.Values.Cast<object>() : [tables.setConfig];
        // The old values are listed before any is overwritten, since each row may have had its
        // own, whereas the new value is one object that all rows share.
        var known = rows.Select(row => (Row: row, Value: column.GetValue(row))).ToList();
        foreach (var (row, _) in known) column.SetValue(row, value);
        return () =>
        {
            foreach (var (row, old) in known) column.SetValue(row, old);
        };
    }

    // ---- the player

    /// <returns>What keeps people from going on; none if nothing does.</returns>
    public static string? Play(Case[] cases, int level)
    {
        try
        {
            using var journey = new Journey(seed: 1, tables => Array.ForEach(cases, one => Change(tables, one))) { IsCurious = level >= Events };
            Player.Level = level;
            journey.StartAgain(isKilled: true);
            // These wins are only declared. After them a level is really played, unless
            // Player.IsStep, and then one is lost by time and entered again.
            for (var wins = 0; wins < 3; wins++) journey.End(game => game.OnGameSuccess());
            journey.EnterLevel();
            if (!Player.IsStep) journey.PlayTo(Player.Level + 1);
            journey.End(game => game.OnTimeoutFail());
            journey.EnterLevel();
            return journey.DeadEnds.Count + journey.Exceptions.Count == 0 ? null
                : string.Join("; ", journey.DeadEnds.Keys.Select(window => "no way out of " + window).Concat(journey.Exceptions));
        }
        catch (Exception error) { return error.Message; }
    }
}
