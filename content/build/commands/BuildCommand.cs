using System.Diagnostics;

namespace Varnlake.Content;

/// <summary>Brings the content up to date.</summary>
static class BuildCommand
{
    public const string Plain = "--plain", For = "--for";

    public static int Run(string[] args)
    {
        var isPlain = args.Contains(Plain);
        var system = args.SkipWhile(a => a != For).ElementAtOrDefault(1);
        var folder = Path.GetFullPath(args.FirstOrDefault(a => a != Plain && a != For && a != system) ?? Places.Output);
        var stamp = new Stamp(Places.Kept, folder, Places.Data, with: (isPlain ? Plain : "") + system);
        if (stamp.IsFresh) return 0;

        // Two builds at once would leave files of both; the second one finds the work done.
        using var turn = new Mutex(initiallyOwned: false, stamp.Name);
        try { turn.WaitOne(); }
        catch (AbandonedMutexException) { /* The other one was killed. */ }
        try { return stamp.IsFresh ? 0 : Build(new Output(folder, isPlain, system), stamp); }
        finally { turn.ReleaseMutex(); }
    }

    static int Build(Output output, Stamp stamp)
    {
        var time = Stopwatch.StartNew();
        var (problems, progress) = (new Problems(), new Progress(Console.Out, isTerminal: !Console.IsOutputRedirected));
        if (Make(problems, progress) is not var (builtIn, bundles, languages) || problems.All.Count > 0)
            return problems.Print("", "can't be built");

        var (written, bytes) = output.Write(builtIn, bundles, languages);
        stamp.Save();
        BuildCache.CleanUp();
        var made = $"{bundles.Count} bundles, {bytes / 1e6:0.0} MB, {written} files changed";
        return problems.Print($"Content built in {time.Elapsed.TotalSeconds:0.0} s: {made}.", "");
    }

    static (byte[], IReadOnlyDictionary<string, byte[]>, LocalELangLibrary)? Make(Problems problems, Progress progress)
    {
        try
        {
            var package = Places.Package(problems);
            StartChecks.Run(package, problems);
            var (builtIn, bundles) = new Builder(package, problems, progress).Run();
            return (builtIn, bundles, package.Languages);
        }
        catch (Exception error)
        {
            problems.Add("content", error);
            return null;
        }
        finally { progress.End(); }
    }
}
