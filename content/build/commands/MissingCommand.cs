namespace Varnlake.Content;

/// <summary>Names what the game's code asks for and nobody has made yet.</summary>
static class MissingCommand
{
    public static int Run()
    {
        using var engine = new Engine();
        GameComponents.Register();
        Kept.Folder = Places.KeptResults;
        var package = new Package(Catalogue.BuiltIn, Catalogue.Bundles, Places.Data, typeof(GameComponents).Assembly, new Problems());
        var missing = Needs.Missing(package, File.ReadAllText(Path.Combine(Places.Data, "needed.txt"))).ToList();
        Console.WriteLine(missing.Count == 0 ? "Nothing is missing." : $"Missing: {missing.Count}");
        foreach (var line in missing) Console.WriteLine("  " + line);
        return 0;
    }
}
