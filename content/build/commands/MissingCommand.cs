namespace Varnlake.Content;

/// <summary>Names what the game's code asks for and nobody has made yet.</summary>
static class MissingCommand
{
    public static int Run()
    {
        using var engine = new Engine();
        var list = File.ReadAllText(Path.Combine(Places.Data, "needed.txt"));
        var missing = new Needs(Places.Package(new Problems())).Missing(list).ToList();
        Console.WriteLine(missing.Count == 0 ? "Nothing is missing." : $"Missing ({missing.Count}):");
        foreach (var line in missing) Console.WriteLine("  " + line);
        return 0;
    }
}
