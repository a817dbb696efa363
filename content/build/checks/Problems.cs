using System.Diagnostics;

namespace Varnlake.Content;

/// <summary>What keeps a build from being finished. All of it is collected, so that one run shows everything.</summary>
sealed class Problems
{
    readonly List<string> all = [];
    readonly List<string> notes = [];
    readonly HashSet<Exception> told = new(ReferenceEqualityComparer.Instance);

    /// <summary>In a fixed order.</summary>
    public IReadOnlyList<string> All
    {
        get { lock (all) return [.. all.Distinct().Order(StringComparer.Ordinal)]; }
    }

    /// <summary>What does no harm yet.</summary>
    public IReadOnlyList<string> Notes
    {
        get { lock (all) return [.. notes.Distinct().Order(StringComparer.Ordinal)]; }
    }

    public void Note(string source, string what)
    {
        lock (all) notes.Add($"{source}: {what}");
    }

    /// <param name="source">The file or the address that has to be mended.</param>
    /// <param name="what">What is wrong with it, and what to do.</param>
    public void Add(string source, string what)
    {
        lock (all) all.Add($"{source}: {what}");
    }

    /// <summary>Names the line of the content that failed. A failure that reaches several pieces is told once.</summary>
    public void Add(string source, Exception error)
    {
        lock (all)
            if (!told.Add(error)) return;
        var what = error is ContentException ? error.Message : $"{error.GetType().Name}: {error.Message}";
        Add(source, PlaceOf(error) is { } place ? $"{what} ({place})" : what);
    }

    /// <summary>Prints what there is to say and gives the exit code.</summary>
    public int Print(string whenGood, string whenBad)
    {
        var bad = All;
        Console.WriteLine(bad.Count == 0 ? whenGood : $"The content {whenBad}: {bad.Count} {(bad.Count == 1 ? "problem" : "problems")}.");
        foreach (var line in bad.Concat(Notes)) Console.WriteLine("  " + line);
        return bad.Count == 0 ? 0 : 1;
    }

    static string? PlaceOf(Exception error)
    {
        foreach (var frame in new StackTrace(error, fNeedFileInfo: true).GetFrames())
        {
            var file = frame.GetFileName()?.Replace('\\', '/') ?? "";
            var at = file.LastIndexOf("/content/", StringComparison.Ordinal);
            if (at >= 0 && !file.Contains("/content/build/")) return $"{file[(at + 1)..]}:{frame.GetFileLineNumber()}";
        }
        return null;
    }
}
