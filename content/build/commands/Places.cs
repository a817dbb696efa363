namespace Varnlake.Content;

/// <summary>Where the builder finds the sources and leaves its results.</summary>
static class Places
{
    /// <summary>The folder of all sources, above wherever this program was built to.</summary>
    static string Root
    {
        get
        {
            for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
                if (File.Exists(Path.Combine(at.FullName, "Varnlake.slnx"))) return at.FullName;
            throw new InvalidOperationException("The content is built from its sources, and they are not above this program.");
        }
    }

    /// <summary>Tables and texts.</summary>
    public static string Data => Path.Combine(Root, "content");

    /// <summary>What builds remember. All of them share it, whatever they are made for.</summary>
    public static string Kept => Path.Combine(Root, ".build", "content");

    /// <summary>Pictures to look at.</summary>
    public static string Pictures => Path.Combine(Root, ".build", "pictures");

    /// <summary>Beside the game that was built together with this program.</summary>
    public static string Output
    {
        get
        {
            var here = new DirectoryInfo(AppContext.BaseDirectory);
            return Path.Combine(here.Parent!.Parent!.FullName, "Varnlake.Desktop", here.Name, "StreamingAssets");
        }
    }

    /// <summary>All content of the game, ready to be made.</summary>
    public static Package Package(Problems problems)
    {
        UseGame();
        var game = typeof(GameComponents).Assembly;
        return new Package(Catalogue.BuiltIn, Catalogue.Bundles, Data, game, problems, Catalogue.Tables);
    }

    /// <summary>Templates may hold the game's components, and results of earlier builds are used.</summary>
    public static void UseGame()
    {
        GameComponents.Register();
        BuildCache.Folder = Path.Combine(Kept, "kept");
    }
}
