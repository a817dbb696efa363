using System.Collections.Concurrent;

namespace Varnlake.Content;

/// <summary>Makes the files of a package: first every bundle on its own, then what ties them together.</summary>
sealed class Builder(Package package, Problems problems, Progress progress)
{
    /// <summary>The store of what comes with the program is no bundle to others.</summary>
    const string BuiltIn = "builtin";

    readonly ConcurrentDictionary<string, byte[]> files = new();
    readonly ConcurrentDictionary<string, string[]> needs = new();

    /// <summary>By the name that the game asks for. Where something went wrong the problems say so, and the files are worth nothing.</summary>
    public (byte[] BuiltIn, IReadOnlyDictionary<string, byte[]> Bundles) Run()
    {
        NameChecks.Run(package, problems);
        TableChecks.Run(package, problems);
        progress.Begin(package.Bundles.Count + 1);
        // The store comes last in the list, for it is small.
        Workshop.Each<IReadOnlyList<Piece>>([.. package.Bundles.Select(b => new[] { b }), package.BuiltIn], pieces =>
        {
            Make(pieces, isBuiltIn: pieces == package.BuiltIn);
            progress.Step(pieces == package.BuiltIn ? BuiltIn : pieces[0].Path);
        });
        files.Remove(BuiltIn, out var builtIn);
        files[Package.Game] = Manifest();
        return (builtIn ?? [], files);
    }

    void Make(IReadOnlyList<Piece> pieces, bool isBuiltIn)
    {
        var name = isBuiltIn ? BuiltIn : pieces[0].Bundle;
        var needed = new SortedSet<string>(StringComparer.Ordinal);
        var bundle = new BundleWriter(name, asset => isBuiltIn ? null : AddressOf(asset, needed))
        {
            Encode = static picture =>
            {
                var (width, height, pixels) = (picture.Width, picture.Height, picture.Pixels.ToArray());
                return Kept.Bytes(() => PngFile.Write(width, height, pixels));
            },
        };
        var at = pieces[0];
        try
        {
            foreach (var piece in pieces)
            {
                at = piece;
                foreach (var asset in piece.Assets)
                {
                    AssetChecks.Run(piece, asset, package, problems);
                    bundle.Add(asset, isBuiltIn ? piece.Path : null);
                }
            }
            files[name] = bundle.ToBytes();
            if (!isBuiltIn) needs[name] = [.. needed];
        }
        catch (Exception error) { problems.Add(at.Path, error); }
    }

    /// <summary>None for what has no address: it comes along.</summary>
    string? AddressOf(Asset asset, ISet<string> needed)
    {
        if (Piece.Of(asset) is not { } home) return null;
        var isBuiltIn = package.IsBuiltIn(home);
        if (!isBuiltIn && !package.IsBundle(home)) throw new ContentException($"'{home.Path}' is shown, but it is not in the catalogue.");
        var main = home.Assets[0];
        if (!isBuiltIn) needed.Add(home.Bundle);
        var address = isBuiltIn ? "builtin:" + home.Path : $"asset:{home.Bundle}|{main.Name}";
        return asset == main ? address : $"sprite:{asset.Name}|{address}";
    }

    /// <summary>For each bundle all that have to be loaded before it, also those that it needs only through others.</summary>
    byte[] Manifest()
    {
        foreach (var (name, direct) in needs)
            if (direct.FirstOrDefault(d => needs.GetValueOrDefault(d, []).Length > 0) is { } deep)
                problems.Note(name, $"it needs {deep}, which needs others again; such bundles may stay in memory longer than they are used.");
        var all = needs.Keys.Order(StringComparer.Ordinal).ToDictionary(name => name, name => Reach(name).Order(StringComparer.Ordinal).ToArray());
        return new BundleWriter(Package.Game).Add(new DependencyManifest("AssetBundleManifest", all)).ToBytes();
    }

    HashSet<string> Reach(string bundle)
    {
        var reached = new HashSet<string>();
        var open = new Stack<string>([bundle]);
        while (open.TryPop(out var at))
            foreach (var need in needs.GetValueOrDefault(at, []))
                if (need != bundle && reached.Add(need)) open.Push(need);
        return reached;
    }
}
