using System.Collections.Concurrent;

namespace Varnlake.Content;

/// <summary>Makes the files of a package: first every bundle on its own, then what ties them together.</summary>
sealed class Builder(Package package, Problems problems, Progress progress)
{
    readonly ConcurrentDictionary<string, byte[]> files = new();
    readonly ConcurrentDictionary<string, string[]> needs = new();
    readonly AssetChecks checks = new(package, problems);
    byte[] builtIn = [];

    /// <summary>Bundles by the name that the game asks for. Worth nothing when there were problems.</summary>
    public (byte[] BuiltIn, IReadOnlyDictionary<string, byte[]> Bundles) Run()
    {
        if (!package.IsReadable) return ([], files);
        NameChecks.Run(package, problems);
        TableChecks.Run(package, problems);
        progress.Begin(package.Bundles.Count + 1);
        Workshop.Each<Piece?>([.. package.Bundles, null], piece =>
        {
            if (piece != null) MakeBundle(piece);
            else MakeBuiltIn();
            progress.Step(piece?.Path ?? "what comes with the program");
        });
        files[Package.Game] = Manifest();
        return (builtIn, files);
    }

    void MakeBundle(Piece piece)
    {
        var needed = new SortedSet<string>(StringComparer.Ordinal);
        var bundle = new BundleWriter(piece.Bundle, asset => AddressOf(asset, needed)) { Encode = Png.Of };
        Guarded(piece, () =>
        {
            foreach (var asset in piece.Assets)
            {
                checks.Run(piece, asset);
                bundle.Add(asset);
            }
            files[piece.Bundle] = bundle.ToBytes();
            needs[piece.Bundle] = [.. needed];
        });
    }

    /// <summary>One store for all that comes with the program. It can't lean on any bundle.</summary>
    void MakeBuiltIn()
    {
        var store = new BundleWriter("builtin") { Encode = Png.Of };
        foreach (var piece in package.BuiltIn)
            Guarded(piece, () =>
            {
                checks.Run(piece, piece.Assets[0]);
                store.Add(piece.Assets[0], piece.Path);
            });
        Guarded(package.BuiltIn[0], () => builtIn = store.ToBytes());
    }

    void Guarded(Piece piece, Action make)
    {
        try { make(); }
        catch (Exception error) { problems.Add(piece.Path, error); }
    }

    /// <summary>None for what has no address: it comes along.</summary>
    string? AddressOf(Asset asset, ISet<string> needed)
    {
        if (Piece.Of(asset) is not { } home) return null;
        var main = home.Assets[0];
        string address;
        if (package.BuiltIn.Contains(home)) address = "builtin:" + home.Path;
        else if (package.Bundles.Contains(home))
        {
            needed.Add(home.Bundle);
            address = $"asset:{home.Bundle}|{main.Name}";
        }
        else throw new ContentException($"'{home.Path}' is shown, but it is not in the catalogue.");
        return asset == main ? address : $"sprite:{asset.Name}|{address}";
    }

    /// <summary>For each bundle all that have to be loaded with it, also those that it needs only through others.</summary>
    byte[] Manifest()
    {
        var all = needs.Keys.Order(StringComparer.Ordinal).ToDictionary(name => name, Reach);
        return new BundleWriter(Package.Game).Add(new DependencyManifest("AssetBundleManifest", all)).ToBytes();
    }

    string[] Reach(string bundle)
    {
        var reached = new SortedSet<string>(StringComparer.Ordinal);
        var open = new Stack<string>([bundle]);
        while (open.TryPop(out var at))
            foreach (var need in needs.GetValueOrDefault(at, []))
                if (need != bundle && reached.Add(need)) open.Push(need);
        return [.. reached];
    }
}
