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
            throw new InvalidOperationException("The content is built from its sources; this program has been moved away from them.");
        }
    }

    /// <summary>Tables and texts.</summary>
    public static string Data => Path.Combine(Root, "content");

    /// <summary>Results from earlier builds. All builds share them, whatever they are made for.</summary>
    public static string Kept => Path.Combine(Root, ".build", "content");

    public static string KeptResults => Path.Combine(Kept, "kept");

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
}
