using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Varnlake.Content;

/// <summary>What keeps a build from being finished. All of it is collected, so that one run shows everything.</summary>
sealed class Problems
{
    static readonly string[] Below = ["..", "src/", "content/build/"];

    /// <summary>Here a name only arrives. The slip is in the view that asks for it.</summary>
    static readonly string[] OnTheWay = ["content/Atlases.cs", "content/kit/"];

    readonly List<string> all = [];
    readonly List<string> warnings = [];
    readonly HashSet<Exception> told = new(ReferenceEqualityComparer.Instance);

    /// <summary>In a fixed order.</summary>
    public IReadOnlyList<string> All
    {
        get { lock (all) return [.. all.Distinct().Order(StringComparer.Ordinal)]; }
    }

    /// <param name="source">The file or the address that has to be mended.</param>
    /// <param name="what">What is wrong with it, and what to do.</param>
    public void Add(string source, string what)
    {
        lock (all) all.Add($"{source}: {what}");
    }

    /// <summary>What can be played with, but looks bad.</summary>
    public void Warn(string source, string what)
    {
        lock (all) warnings.Add($"{source}: {what}");
    }

    /// <summary>Names the line of the content that failed. A failure that reaches several pieces is told once.</summary>
    public void Add(string source, Exception error)
    {
        // Lists of content are static: the slip of one line comes as the failure of its class.
        while (error is TypeInitializationException or AggregateException && error.InnerException is { } inner) error = inner;
        lock (all)
            if (!told.Add(error)) return;
        var what = error is ContentException ? error.Message : $"{error.GetType().Name}: {error.Message}";
        Add(source, PlaceOf(error) is { } place ? $"{what} ({place})" : what);
    }

    /// <summary>Prints what there is to say and gives the exit code.</summary>
    public int Print(string whenGood, string whenBad)
    {
        var bad = All;
        var count = $"{bad.Count} {(bad.Count == 1 ? "problem" : "problems")}";
        Console.WriteLine(bad.Count == 0 ? whenGood : $"The content {whenBad}: {count}.");
        // Build tools recognize errors and warnings by this form.
        string Mark(string kind) => Console.IsOutputRedirected ? $"  {kind} : " : "  ";
        foreach (var line in bad) Console.WriteLine(Mark("error") + line);
        foreach (var line in warnings.Distinct().Order(StringComparer.Ordinal)) Console.WriteLine(Mark("warning") + line);
        return bad.Count == 0 ? 0 : 1;
    }

    /// <summary>The first line on the way up that belongs to the content, not to the builder or what lies below.</summary>
    static string? PlaceOf(Exception error)
    {
        string[] others = error is ContentException ? [.. Below, .. OnTheWay] : Below;
        foreach (var frame in new StackTrace(error, fNeedFileInfo: true).GetFrames())
        {
            var file = Path.GetRelativePath(Root(), frame.GetFileName() ?? "/").Replace('\\', '/');
            if (!Path.IsPathRooted(file) && !others.Any(file.StartsWith)) return $"{file}:{frame.GetFileLineNumber()}";
        }
        return null;
    }

    static string Root([CallerFilePath] string here = "") => Path.GetFullPath(Path.Combine(here, "..", "..", "..", ".."));
}
