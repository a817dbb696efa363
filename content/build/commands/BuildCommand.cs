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
        Kept.Folder = Places.KeptResults;
        var (problems, progress) = (new Problems(), new Progress(Console.Out, !Console.IsOutputRedirected));
        GameComponents.Register();
        var package = new Package(Catalogue.BuiltIn, Catalogue.Bundles, Places.Data, typeof(GameComponents).Assembly, problems);
        var (builtIn, bundles) = new Builder(package, problems, progress).Run();
        progress.End();
        if (problems.All.Count > 0) return problems.Print("", "can't be built");
        var (written, bytes) = new Output(folder, isPlain).Write(builtIn, bundles, package.Languages);
        stamp.Save();
        Kept.CleanUp();
        return problems.Print($"Content built in {time.Elapsed.TotalSeconds:0.0} s: {bundles.Count} bundles, {bytes / 1e6:0.0} MB, {written} files changed.", "");
    }
}
