using System.Diagnostics;

namespace Varnlake.Content;

/// <summary>Brings the content up to date.</summary>
static class BuildCommand
{
    public static int Run(string[] args)
    {
        var isPlain = args.Contains("--plain");
        var folder = Path.GetFullPath(args.FirstOrDefault(a => !a.StartsWith('-')) ?? Places.Output);
        var stamp = new Stamp(Places.Kept, folder, Places.Data, $"{isPlain}");
        if (stamp.IsFresh) return 0;

        var time = Stopwatch.StartNew();
        Kept.Folder = Path.Combine(Places.Kept, "kept");
        var (problems, progress) = (new Problems(), new Progress(Console.Out, !Console.IsOutputRedirected));
        GameComponents.Register();
        var package = new Package(Catalogue.BuiltIn, Catalogue.Bundles, Places.Data, typeof(GameComponents).Assembly, problems);
        var (builtIn, bundles) = new Builder(package, problems, progress).Run();
        if (problems.All.Count > 0)
        {
            progress.End($"The content can't be built: {problems.All.Count} {(problems.All.Count == 1 ? "problem" : "problems")}.");
            foreach (var problem in problems.All) Console.WriteLine("  " + problem);
            return 1;
        }
        var (written, bytes) = new Output(folder, isPlain).Write(builtIn, bundles, package.Languages);
        stamp.Save();
        Kept.CleanUp();
        progress.End($"Content built in {time.Elapsed.TotalSeconds:0.0} s: {bundles.Count} bundles, {bytes / 1e6:0.0} MB, {written} files changed.");
        foreach (var note in problems.Notes) Console.WriteLine("  " + note);
        return 0;
    }
}
